import { theme } from "../../theme/theme";
import { drawn, gridLines, inkLines, round } from "./draw";
import type { IconTable } from "./entry";
import { outline } from "./outlines";

const { primary, newgray, white, red } = theme.colors;
const green = "#19BA8A";
const pale = "#D3EEF9";

const box = "0 0 24 24";
const sign = (colour: string, shapes: string, width = 1.7) =>
	inkLines(box, colour, width, shapes);

/** A larger sign: its shapes are filled with a pale tint of their line. */
const tinted = (shapes: string, colour: string = primary, tint = pale) =>
	drawn(
		box,
		() =>
			`<g fill="${tint}" stroke="${colour}" stroke-width="1.5" ${round}>${shapes}</g>`,
	);

/** A row's sign in a page of verified details: the page gives the tint, the lines stay blue. */
const verified = (shapes: string) =>
	drawn(
		box,
		() =>
			`<g fill="#F1F9FF"><g stroke="${primary}" stroke-width="1.6" ${round}>${shapes}</g></g>`,
	);

const plusAt = (x: number, y: number, size = 3) =>
	`<path d="M${x} ${y - size}v${2 * size}M${x - size} ${y}h${2 * size}"/>`;

const woman =
	'<path d="M12 2.8c-4 0-6.2 2.8-6.2 6.5 0 2.7.2 4.4-1 6.3 2 1.4 4.5 2.1 7.2 2.1s5.2-.7 7.2-2.1c-1.2-1.9-1-3.6-1-6.3 0-3.7-2.2-6.5-6.2-6.5z"/><ellipse cx="12" cy="9.7" rx="3.1" ry="3.9"/><path d="M5.2 16.3c-1.2 1.2-1.8 2.8-2 5.2h17.6c-.2-2.4-.8-4-2-5.2"/>';
const man =
	'<path d="M7.5 9.3c0-3.8 1.6-6.3 4.5-6.3s4.5 2.5 4.5 6.3-2 6-4.5 6-4.5-2.2-4.5-6zM7.6 7.8c3 .2 5.4-.5 6.9-2 .5 1 1.2 1.7 2 2M4 21.5c.3-3.3 2-5.2 5.3-6l2.7 2.8 2.7-2.8c3.3.8 5 2.7 5.3 6"/>';

/** Chosen or not, a gender keeps its measures. */
const gender = (colour: string, shapes: string) =>
	gridLines("0 0 18 25", colour, shapes, 1.8, 22.4);

const bag =
	'<path d="M7.5 4.5h9a2 2 0 0 1 2 2v8.5a2.5 2.5 0 0 1-2.5 2.5H8A2.5 2.5 0 0 1 5.5 15V6.5a2 2 0 0 1 2-2zM10 4.5v-2h4v2M9 17.5V19a2.5 2.5 0 0 0 2.5 2.5H14"/><path d="M12 13.7c-1.6 0-2.5-1-2.5-2.3S12 7.5 12 7.5s2.5 2.6 2.5 3.9-.9 2.3-2.5 2.3z"/>';
const donation =
	'<path d="M12 2.5c2.6 2.9 3.9 4.9 3.9 6.8a3.9 3.9 0 0 1-7.8 0c0-1.9 1.3-3.9 3.9-6.8z"/><path d="M2.5 15h3.2l3.8 1.3h3.3a1.7 1.7 0 0 1 0 3.4H9.5M14.3 18.5l4.6-2.3a1.7 1.7 0 0 1 1.7 2.9L14.5 22h-5l-4-1.5h-3"/>';
const kidney =
	'<path d="M9.3 4.5C5.5 4 3 7 3 11s2 7.5 4.7 7.5c2 0 2.8-1.7 2.2-3.5-.6-2-.4-3.3.6-4.8C11.7 8.3 11.5 4.9 9.3 4.5zM14.7 4.5c3.8-.5 6.3 2.5 6.3 6.5s-2 7.5-4.7 7.5c-2 0-2.8-1.7-2.2-3.5.6-2 .4-3.3-.6-4.8-1.2-1.9-1-5.3 1.2-5.7z"/><path d="M10 12.5h4M12 12.5v9"/>';
const stretching =
	'<circle cx="14.5" cy="4.8" r="2.3"/><path d="M4 9.5l6.5-1.8 3 5L18.5 15M13.5 12.7 9 15.5l-1.5 6M18.5 9l-6-1.2M9 15.5h-5.5"/>';
const nurse =
	'<path d="M7 4.5 12 2.3l5 2.2-.8 3.3H7.8zM12 4v2.3M10.9 5.2h2.2"/><path d="M7.8 7.8v2.4a4.2 4.2 0 0 0 8.4 0V7.8M4 21.5c.4-4 3-6 8-6s7.6 2 8 6z"/>';
const bones =
	'<rect x="3.5" y="2.5" width="17" height="19" rx="2.5"/><path d="M12 6v12M8 8.5c1.5-1 2.5-1 4-.5 1.5-.5 2.5-.5 4 .5M7.5 12c1.8-1 3-1 4.5-.5 1.5-.5 2.7-.5 4.5.5M8 15.5c1.5-1 2.5-1 4-.5 1.5-.5 2.5-.5 4 .5"/>';
const vitamins =
	'<path d="M7 7.5h10v11.7a2.3 2.3 0 0 1-2.3 2.3H9.3A2.3 2.3 0 0 1 7 19.2zM6 2.5h12v5H6z"/><path d="M14.5 12.5c-3 0-5 1.3-5 4.3 3 0 5-1.3 5-4.3zM9.5 17.5l2.5-2.7"/>';
const bottle =
	'<path d="M6.5 8h11v11a2.5 2.5 0 0 1-2.5 2.5H9A2.5 2.5 0 0 1 6.5 19zM7.5 2.8h9V8h-9z"/><path d="M12 11.5v6M9 14.5h6"/>';
const tubes =
	'<path d="M5 3.5v13a2.7 2.7 0 0 0 5.4 0v-13M3.5 3.5H12M5 10h5.4M13.6 3.5v13a2.7 2.7 0 0 0 5.4 0v-13M12 3.5h8.5M13.6 13H19"/>';

/** People's details, tests and treatments. */
export const care: IconTable = {
	addPatientBlueIcon: sign(primary, outline.addPerson, 1.8),
	AddPatientIcon: sign(primary, outline.addPerson),
	newpatienticon: sign(primary, outline.person),
	newemailicon: sign(primary, outline.envelope),
	newphoneicon: sign(primary, outline.handset),
	mobileNewSvg: sign(primary, outline.phone, 2),
	newbloodicon: sign(primary, outline.drop + plusAt(12, 14.5, 2.6)),
	newinsuranceicon: sign(primary, outline.shield + outline.smallPlus),
	relationshipIcon: sign(primary, outline.people, 1.9),
	bottomTabPatientIcon: sign(
		primary,
		'<path d="M3 7.5a2.5 2.5 0 0 1 2.5-2.5h3.7l2.3 2.5h7A2.5 2.5 0 0 1 21 10v7.5a2.5 2.5 0 0 1-2.5 2.5h-13A2.5 2.5 0 0 1 3 17.5zM12 17v-6M9.3 13.5 12 10.8l2.7 2.7"/>',
	),
	employeeIcon: sign(newgray, outline.identity),
	fullNameIcon: verified(outline.person),
	globeLightIkon: verified(outline.globe),
	iqamaIdNumberIkon: verified(outline.identity),
	calendarLightIkon: verified(outline.calendar),
	gendarIkon: verified(
		'<circle cx="8.5" cy="10" r="4.5"/><path d="M8.5 14.5V21M6 18h5"/><circle cx="15.5" cy="10.5" r="4.5"/><path d="m18.7 7.3 3-3M18.5 4h3.3v3.3"/>',
	),
	maleIcon: gender(primary, man),
	femaleIcon: gender(primary, woman),
	unslctmaleIcon: gender("#8A8888", man),
	unslctfemaleIcon: gender("#8A8888", woman),
	femaleGenderIconWhite: gender(white, woman),

	doctorIcon: sign(newgray, outline.stethoscope),
	calendarIcon: sign(newgray, outline.calendar),
	expIcon: sign(
		newgray,
		`${outline.case}<path d="M2.8 12.5h18.4M12 11.5v2.5"/>`,
	),
	spokenLanguage: sign(
		newgray,
		`${outline.bubble}<path d="M7.5 8.7h9M7.5 12.3h5.5"/>`,
	),

	testIcon: sign(primary, outline.tube, 1.9),
	packageIcon: sign(primary, outline.box, 1.8),
	covidVaccine: sign(primary, outline.syringe, 1.8),
	vaccinationIKon: sign(white, outline.syringe, 1.6),
	labTestIcon: tinted(outline.flask),
	labDetailIcon: sign(primary, tubes, 1.8),
	covidIcon: sign(green, outline.virus, 1.8),
	smartreportsIcon: inkLines(
		box,
		white,
		1.5,
		'<path d="M19.3 13.5v5.3a2.5 2.5 0 0 1-2.5 2.5H7a2.5 2.5 0 0 1-2.5-2.5V5.3A2.5 2.5 0 0 1 7 2.8h6"/><path d="M8.3 17.5v-3M12 17.5v-5.5M15.7 17.5v-2M18 2c.5 2.7 1.3 3.5 4 4-2.7.5-3.5 1.3-4 4-.5-2.7-1.3-3.5-4-4 2.7-.5 3.5-1.3 4-4z"/>',
	),

	treatmentIcon: tinted(
		'<path d="M6.5 3H4.3v5.5a5 5 0 0 0 10 0V3h-2.2M9.3 13.5v2.2a5 5 0 0 0 10 0v-2.2" fill="none"/><circle cx="19.3" cy="11" r="2.3"/>',
	),
	physiorefrealFlow: tinted(
		stretching.replaceAll("<path", '<path fill="none"'),
	),
	nurseRefrealFlow: tinted(nurse),
	labReferralFlow: tinted(outline.flask),
	covidreficon: tinted(outline.virus, green, "#D6F8E4"),
	radioreficon: tinted(bones),
	vitaminreficon: tinted(vitamins, "#EE9A2B", "#FFF0D6"),
	hemodialysisreficon: tinted(kidney, "#E5606B", "#FDE3E4"),
	followUpIcon: sign(
		primary,
		'<path d="M20.7 11V7.8a3 3 0 0 0-3-3H6.3a3 3 0 0 0-3 3v10a3 3 0 0 0 3 3H10M8 2.8v4M16 2.8v4M3.3 10h17.4M21.5 15.3a4.5 4.5 0 1 0 .2 3.6M21.8 12.5v3h-3"/>',
		1.6,
	),
	medicalIKON: sign(
		white,
		`${outline.case}<path d="M12 10.5v6.5M8.8 13.8h6.5"/>`,
		1.6,
	),
	prescriptionIKON: sign(
		white,
		`${outline.sheet}<path d="M8 17.3l5.3-5.3a1.9 1.9 0 0 1 2.7 2.7L10.7 20M10.5 14.7l2.7 2.7"/>`,
		1.6,
	),
	treatmentReferalIcon: sign(
		primary,
		'<circle cx="8" cy="7" r="3.7"/><path d="M1.8 19.5c.4-3.9 2.7-6 6.2-6 1.6 0 3 .5 4 1.3M14.5 17.8h7M18.5 14.5l3.3 3.3-3.3 3.3M18 4v6M15 7h6"/>',
		1.6,
	),

	blooddonation: sign(red, donation, 1.6),
	wholeblooddonation: sign(red, bag, 1.6),
	eligible: drawn(
		"0 0 80 80",
		() =>
			`<g><circle cx="40" cy="40" r="38" fill="#E3F8EE"/><path d="M40 14c12 13.5 18 23 18 32a18 18 0 0 1-36 0c0-9 6-18.5 18-32z" fill="#F0525A"/><path d="m32 46 6 6 11-12" fill="none" stroke="#FFFFFF" stroke-width="4.5" ${round}/></g>`,
	),
	inEligible: drawn(
		"0 0 80 80",
		() =>
			`<g><circle cx="40" cy="40" r="38" fill="#FDECEC"/><path d="M40 14c12 13.5 18 23 18 32a18 18 0 0 1-36 0c0-9 6-18.5 18-32z" fill="#C4CFDA"/><path d="m34 41 12 12m0-12L34 53" fill="none" stroke="#FFFFFF" stroke-width="4.5" stroke-linecap="round"/></g>`,
	),
	questionare: drawn(
		"0 0 80 80",
		() =>
			`<g><circle cx="40" cy="40" r="38" fill="#EAF7FC"/><rect x="23" y="19" width="34" height="44" rx="5" fill="#FFFFFF"/><rect x="32" y="15" width="16" height="9" rx="3.5" fill="${primary}"/><g fill="none" stroke="${green}" stroke-width="2.6" ${round}><path d="m28.5 33 2 2 3.5-4M28.5 43l2 2 3.5-4M28.5 53l2 2 3.5-4"/></g><path d="M39 33.5h12M39 43.5h12M39 53.5h8" fill="none" stroke="#B9C7D3" stroke-width="3" stroke-linecap="round"/></g>`,
	),

	homeVisitNew: tinted(
		`${outline.house}<path d="M12 17.5c-2.7-1.9-4-3.3-4-4.9a2.1 2.1 0 0 1 4-1 2.1 2.1 0 0 1 4 1c0 1.6-1.3 3-4 4.9z" fill="#FFFFFF"/>`,
	),
	pharmacyHomeDesign: tinted(bottle, green, "#D6F8E4"),
	lifeCycleHabitsIcon: sign(
		green,
		'<path d="M12 7.5c-1.5-1.3-3.3-1.5-4.8-.8C4.7 7.9 4 10.5 4.5 13.5c.6 4 3 7.8 5.5 7.8.8 0 1.3-.5 2-.5s1.2.5 2 .5c2.5 0 4.9-3.8 5.5-7.8.5-3-.2-5.6-2.7-6.8-1.5-.7-3.3-.5-4.8.8zM12 7.5c0-2.5 1-4 3-4.8"/>',
		1.8,
	),
	lifeCycleHealthGoalIcon: sign(primary, outline.target, 1.9),
	travelcon: tinted(
		'<path d="M21 3c-1.2-1.2-3-1-4.2.2L13.5 6.5 5 4.3 3.3 6l7 3.7L6.8 13.3l-3-.5-1.3 1.3 4.2 2.2L9 20.5l1.3-1.3-.5-3 3.6-3.5 3.7 7 1.7-1.7L16.7 9.5l3.3-3.3c1.2-1.2 2.2-2 1-3.2z"/>',
	),
};
