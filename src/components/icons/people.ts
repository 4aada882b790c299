/*
 * Builds the table of drawings that show people: patients, staff, children, profiles and gender
 * signs. Figures needed in several colours or sizes are kept as markup strings or as functions
 * that take colours, and are handed with a view box to lines, inkLines or drawn to make an entry;
 * others are written out as plain viewBox and svg objects. Coordinates inside a shared figure fit
 * one particular view box, so the figure and the box passed with it have to change together. Theme
 * colours are read while the module loads, so entries keep the values found then.
 */
import { theme } from "../../theme";
import { drawn, inkLines, lines, round } from "./draw";
import type { IconTable } from "./entry";

/** A head and shoulders in a coat, as patients are shown in lists. */
const patient =
	'<path d="M3.4 5.7C2.9 2.5 4 .8 6 .8s3.2 1.7 2.6 4.9M3.5 4.6c1.6-.1 2.6-.7 3-1.6.3.8 1 1.4 2 1.6"/><path d="M3.5 4.6v.7c0 1.9 1 3.1 2.5 3.1s2.5-1.2 2.5-3.1v-.7M4.7 8.1v1.4L6 10.7l1.3-1.2V8.1"/><path d="M4.7 9.4C2.2 9.8.8 11 .8 13.2v2.2h10.4v-2.2c0-2.2-1.4-3.4-3.9-3.8M2.8 13.5v1.9M9.2 13.5v1.9M8.3 11.3v1.4M7.6 12h1.4"/>';
/**
 * Fits the box 10.3190657 wide that both of its users pass: the head is centred at x = 5.16, half
 * that width, and the shoulders run from .7 to 9.62, which leaves the same .7 free on either side
 * for the thickness of the line. The shoulder path is left open, so no line is drawn along the
 * bottom; closing it with z would add one at y = 13.6. The string sets no colour or line width of
 * its own, so both come from the call to lines.
 */
const person =
	'<circle cx="5.16" cy="3.7" r="3"/><path d="M.7 13.6v-1.1c0-2.8 1.7-4.2 4.46-4.2s4.46 1.4 4.46 4.2v1.1"/>';

/** A person in outline whose badge holds a minus. */
const personRemoved = lines(
	"0 0 14 14",
	"#EF4A4A",
	0.95,
	'<circle cx="5.7" cy="3.7" r="2.8"/><path d="M7 13H.8c0-3.6 1.7-5.2 4.9-5.2.6 0 1.1.1 1.6.2"/><circle cx="10.5" cy="10.5" r="2.9"/><path d="M9.2 10.5h2.6" stroke-width="0.7"/>',
);

/** A person in the hub of a cog. */
const profile = (cog: string, figure: string) =>
	drawn(
		"0 0 28 28",
		() =>
			`<g><path fill="${cog}" fill-rule="evenodd" d="M11.68 2.23L12.36 0.3A13.8 13.8 0 0 1 15.64 0.3L16.32 2.23A12 12 0 0 1 19.04 3.11L19.04 3.11L20.72 1.95A13.8 13.8 0 0 1 23.38 3.88L22.8 5.84A12 12 0 0 1 24.48 8.15L24.48 8.15L26.52 8.2A13.8 13.8 0 0 1 27.54 11.33L25.91 12.57A12 12 0 0 1 25.91 15.43L25.91 15.43L27.54 16.67A13.8 13.8 0 0 1 26.52 19.8L24.48 19.85A12 12 0 0 1 22.8 22.16L22.8 22.16L23.38 24.12A13.8 13.8 0 0 1 20.72 26.05L19.04 24.89A12 12 0 0 1 16.32 25.77L16.32 25.77L15.64 27.7A13.8 13.8 0 0 1 12.36 27.7L11.68 25.77A12 12 0 0 1 8.96 24.89L8.96 24.89L7.28 26.05A13.8 13.8 0 0 1 4.62 24.12L5.2 22.16A12 12 0 0 1 3.52 19.85L3.52 19.85L1.48 19.8A13.8 13.8 0 0 1 0.46 16.67L2.09 15.43A12 12 0 0 1 2.09 12.57L2.09 12.57L0.46 11.33A13.8 13.8 0 0 1 1.48 8.2L3.52 8.15A12 12 0 0 1 5.2 5.84L5.2 5.84L4.62 3.88A13.8 13.8 0 0 1 7.28 1.95L8.96 3.11A12 12 0 0 1 11.68 2.23zM14 4.2a9.8 9.8 0 1 1 0 19.6 9.8 9.8 0 0 1 0-19.6z"/><g fill="none" stroke="${figure}" ${round}><circle cx="14" cy="14" r="9.8"/><circle cx="14" cy="14" r="7.4"/><g stroke-width="1.2"><circle cx="14" cy="11.9" r="2.2"/><path d="M9.9 18.3c.6-2 2-3 4.1-3s3.5 1 4.1 3"/></g></g></g>`,
	);

/** A small child, 10 wide and 15 high; the colours and opacities are those of the shoulders. */
const child = (
	shoulders: string,
	opacity: string,
	leftOpacity: string,
	highlight: string,
) =>
	`<path d="M0 15c0-3.3 1.7-5 5-5s5 1.7 5 5z" fill="${shoulders}" opacity="${opacity}"/><path d="M0 15c0-3.1 1.5-4.8 4.4-5-1.3 1.1-2 2.8-2 5z" fill="${shoulders}" opacity="${leftOpacity}"/><path d="M3.4 10.3h3.2L5 12.2z" fill="${highlight}"/><path d="M3.9 8.7h2.2v1.9c-.6.7-1.6.7-2.2 0z" fill="#FFC08A"/><g fill="#FFC899"><circle cx="1.3" cy="5.9" r="1"/><circle cx="8.7" cy="5.9" r="1"/><path d="M1.5 5.3C1.5 2.8 3 1.7 5 1.7s3.5 1.1 3.5 3.6C8.5 8 7 9.7 5 9.7S1.5 8 1.5 5.3z"/></g><path d="M5 1.7c2 0 3.5 1.1 3.5 3.6C8.5 8 7 9.7 5 9.7c1.5-.9 2.2-2.5 2.2-4.5C7.2 3.3 6.5 2.2 5 1.7z" fill="#FFC08A"/><path d="M1.4 5.3C1.2 2.7 2.6 1.1 4.8 1 4.5.7 4.6.2 5.1.1c.5 0 .7.3.6.8 1.8.2 3 1.8 2.9 4.4-.4-1.2-1.1-1.9-2.2-2.1-1.2.7-3.2.5-4 .2-.5.4-.8 1-1 1.9z" fill="#575757"/><g fill="#575757"><circle cx="3.5" cy="5.7" r=".42"/><circle cx="6.5" cy="5.7" r=".42"/></g><ellipse cx="5" cy="7.7" rx="1.25" ry=".95" fill="#D3D3D3"/><circle cx="5" cy="7.7" r=".5" fill="#FFFFFF"/>`;

/**
 * deleteAccIcon and removeIcon hold the same object, so altering one in place alters the other. In
 * the profile icons the cog and its hub run in the same direction, so without the evenodd rule the
 * hub would be filled in. The child's left shoulder lies over the full shoulders and their
 * opacities add up: in kidInjectionIcon 0.479 and 0.422 together cover about 0.70. There the
 * child, 10 by 15, is scaled by 1.29 to 12.9 by 19.35 and still fits the height of 20 after its
 * shift of .4.
 */
export const people: IconTable = {
	ptIcon: lines("0 0 12 16", "#B5B5B5", 0.569105691, patient),
	ptIconWhite: lines("0 0 12 16", theme.colors.white, 0.569105691, patient),
	ptIconblue: lines("0 0 12 16", theme.colors.primary, 0.569105691, patient),
	patientIcon: lines("0 0 10.3190657 14.2038191", "#979797", 1.1, person),
	labPatient: lines("0 0 10.3190657 14.2038191", "#979797", 1.1, person),
	patient: {
		viewBox: "0 0 20 22",
		svg: '<g><g fill="#A4E6D7"><circle cx="10" cy="5.8" r="4.8"/><path d="M7 12.2 10 16l3-3.8c4 .6 6 3.1 6 7.3 0 .9-.6 1.5-1.5 1.5h-15C1.6 21 1 20.4 1 19.5c0-4.2 2-6.7 6-7.3z"/></g></g>',
	},
	personal: {
		viewBox: "0 0 22 22",
		svg: '<circle cx="9.5" cy="5.5" r="4.5" fill="#26A9E0"/><path d="M1 19.2c0-4.7 3.3-7.7 8.5-7.7s8.5 3 8.5 7.7c0 .8-.5 1.3-1.3 1.3H2.3c-.8 0-1.3-.5-1.3-1.3z" fill="#C4E9FB" opacity="0.842197527"/><path d="m18.3 11.3 2.4 2.4-6.2 6.2-3 .6.6-3zM19 10.6l.6-.6c.6-.6 1.2-.6 1.8 0l.6.6-.6 2.4z" fill="#00B37A"/>',
	},
	newprofileIcon: {
		viewBox: "0 0 52 52",
		svg: '<circle cx="26" cy="26" r="26" fill="#26A9E0"/><g fill="#FFFFFF"><circle cx="26" cy="18.5" r="7.3"/><path d="M21 28.3 26 34l5-5.7c5.8.9 8.7 4.5 8.7 10.2 0 .9-.6 1.5-1.5 1.5H13.8c-.9 0-1.5-.6-1.5-1.5 0-5.7 2.9-9.3 8.7-10.2z"/></g>',
	},
	profileTabIcon: profile("#eeeef1", "#aca9bb"),
	activeProfileIcon: profile("#B2F0FB", "#26A9E0"),
	newpatientIcon: lines(
		"0 0 30 30",
		"#26A9E0",
		1.7,
		'<circle cx="15" cy="11" r="4.5"/><path d="M6.5 26c0-5 3-8 8.5-8s8.5 3 8.5 8zM8.6 13.5A3.5 3.5 0 1 1 9.8 6.8M5.6 23H1.7c0-3.7 1.7-6 5-6.5M21.4 13.5a3.5 3.5 0 1 0-1.2-6.7M24.4 23h3.9c0-3.7-1.7-6-5-6.5"/>',
	),
	myDoctorIconNewDesign: lines(
		"0 0 18 18",
		"#000",
		0.8,
		'<path d="M5.3 5c0-2.7 1.4-4.2 3.7-4.2s3.7 1.5 3.7 4.2c0 2.6-1.5 4.5-3.7 4.5S5.3 7.6 5.3 5zM5.3 4.5c2.5.2 4.5-.4 5.5-1.7.3.9 1 1.5 1.9 1.7M7.3 9v1.7M10.7 9v1.7M7.3 10.3C3.3 11 1.2 13.2 1.2 17.2h15.6c0-4-2.1-6.2-6.1-6.9L9 13.5z"/><path d="M5.2 11.2v2.1M4 15.7v-.9a1.2 1.2 0 0 1 2.4 0v.9M12.8 11.2v1.9"/><circle cx="12.8" cy="14.1" r="1"/>',
	),
	nurseIkon: lines(
		"0 0 11.6449783 13.7143666",
		"#26A9E0",
		0.540312267,
		'<path d="M2.4 5.2 1.7 2.3C3 1 4.3.5 5.8.5s2.8.5 4.1 1.8l-.7 2.9c-2.1-1-4.7-1-6.8 0zM5.8 1.7v1.8M4.9 2.6h1.8"/><path d="M3 4.9v2.7c0 2 1.1 3.5 2.8 3.5s2.8-1.5 2.8-3.5V4.9M3 7.2c2.2-.1 3.7-.9 4.3-2.3.2.9.7 1.6 1.3 1.9M2.4 5.2C1.4 6.5 1.9 8.3 1.2 9.9c-.4.9-.9 1.3-.9 2 .9.8 2.7.9 4 .4v-1.7M9.2 5.2c1 1.3.5 3.1 1.2 4.7.4.9.9 1.3.9 2-.9.8-2.7.9-4 .4v-1.7"/>',
	),
	bottomTabProfileIcon: lines(
		"0 0 22 22",
		"#626262",
		1.5,
		'<circle cx="11" cy="6.3" r="4.6"/><path d="M2.3 20.2c.4-4.4 3.4-6.5 8.7-6.5s8.3 2.1 8.7 6.5"/>',
	),
	patientPlusIconNewDesign: inkLines(
		"0 0 18 18",
		"#000",
		1.1,
		'<circle cx="7.7" cy="4.8" r="3.7"/><path d="M8 16.2H1.2c0-3.9 2.4-5.9 6.5-5.9.7 0 1.3.1 1.9.2"/><path d="M12.5 9.7h2.2v2.7h2.7v2.2h-2.7v2.7h-2.2v-2.7H9.8v-2.2h2.7z" stroke-width=".8"/>',
	),
	deleteAccIcon: personRemoved,
	removeIcon: personRemoved,
	genderIcon: lines(
		"0 0 15 16",
		"#626262",
		1.1,
		'<circle cx="5" cy="8.8" r="3.5"/><path d="M5 12.3v3M3.3 13.9h3.4"/><circle cx="9.3" cy="6" r="3.5"/><path d="m11.8 3.5 2.4-2.4M11.7 1.1h2.5v2.5"/>',
	),
	newgendericon: lines(
		"0 0 18 21",
		"#ACA9BB",
		1.4,
		'<circle cx="8.5" cy="9" r="4"/><path d="m11.4 6.1 3-3M11 3.1h3.4v3.4M8.5 13v5.5M6 16h5"/>',
	),
	anyGenderIconWhite: lines(
		"0 0 16 15",
		"#fff",
		1.1,
		'<circle cx="5.3" cy="7.8" r="3.5"/><path d="M5.3 11.3v3.1M3.6 12.9H7"/><circle cx="9.8" cy="5.3" r="3.5"/><path d="m12.3 2.8 2.3-2.2M12.2.6h2.5v2.5"/>',
	),
	maleGenderIconWhite: lines(
		"0 0 12 15",
		"#fff",
		0.95,
		'<path d="M3.2 4c0-2.2 1-3.4 2.8-3.4S8.8 1.8 8.8 4c0 2.3-1.1 3.9-2.8 3.9S3.2 6.3 3.2 4zM3.2 3.8c2 .1 3.5-.4 4.2-1.5.2.7.7 1.2 1.4 1.4M4.5 8.8 6 11.3l1.5-2.5M4.5 8.8C1.9 9.4.6 11.2.6 14.4h10.8c0-3.2-1.3-5-3.9-5.6"/>',
	),
	childsvg: drawn("0 0 10 15", () =>
		child("#26A9E0", "0.654285249", "1", "#26A9E0"),
	),
	kidInjectionIcon: drawn(
		"0 0 17.673724 20",
		() =>
			`<g transform="translate(.2 .4) scale(1.29)">${child("#2652F3", "0.478659494", "0.421678089", "#BECCFF")}</g><g transform="translate(11.2 14) rotate(-45)"><path d="M3.5 0h4.6" stroke="#E3F2FF" stroke-width=".7" stroke-linecap="round"/><path d="M2.7-.9h1.5v1.8H2.7z" fill="#86C1FD"/><path d="M-1-1.7h3.2c.4 0 .7.3.7.7V1c0 .4-.3.7-.7.7H-1z" fill="#84F4A9"/><path d="M-1 0h3.9v1c0 .4-.3.7-.7.7H-1z" fill="#5DE989"/><path d="M-4.5-1.7H-1v3.4h-3.5z" fill="#99CAF7"/><path d="M-4.5 0H-1v1.7h-3.5z" fill="#85C1F7"/><path d="M-7-.6h2.5V.6H-7z" fill="#99CAF7"/><rect x="-5.3" y="-2.6" width="1" height="5.2" rx=".5" fill="#E3F2FF"/><rect x="-7.6" y="-1.7" width="1" height="3.4" rx=".5" fill="#E3F2FF"/><path d="M-2.8-1.7v1.4M-1-1.7v1.4M.8-1.7v1.4" stroke="#FFF" stroke-width=".45"/></g>`,
	),
	referalUserIcon: {
		viewBox: "0 0 45 45",
		svg: '<rect width="45" height="45" rx="9" fill="#EDF8FF"/><g fill="#A4E6D7"><circle cx="10" cy="25.5" r="3.8"/><path d="M3.5 38c0-4.6 2.3-7.2 6.5-7.2s6.5 2.6 6.5 7.2z"/></g><g fill="#ABE3FA"><circle cx="35" cy="25.5" r="3.8"/><path d="M28.5 38c0-4.6 2.3-7.2 6.5-7.2s6.5 2.6 6.5 7.2z"/></g><path d="M17.5 6H25l4.5 4.5V22a1.5 1.5 0 0 1-1.5 1.5H17.5A1.5 1.5 0 0 1 16 22V7.5A1.5 1.5 0 0 1 17.5 6z" fill="#CCF0FF"/><path d="m25 6 4.5 4.5h-3A1.5 1.5 0 0 1 25 9z" fill="#26A9E0"/><path d="M19 14.5h7.5M19 18.3h7.5" stroke="#4EE765" stroke-width="1.6" stroke-linecap="round"/><path d="M10 19v-3.2a3 3 0 0 1 3-3M11.5 10.8l2 2-2 2M32.5 12.8a3 3 0 0 1 3 3V19M33.5 17.3l2 2 2-2" fill="none" stroke="#26A9E0" stroke-width="1.3" stroke-linecap="round" stroke-linejoin="round"/>',
	},
	profilePrivacyPolicy: lines(
		"0 0 20 21",
		"#ACA9BB",
		1.2,
		'<circle cx="7.2" cy="9.7" r="3.3"/><path d="M1 19.3c.3-3.3 2.4-4.9 6.2-4.9s5.9 1.6 6.2 4.9"/><rect x="12.2" y="5.2" width="6.8" height="5.5" rx="1.2"/><path d="M13.7 5.2V3.7a1.9 1.9 0 0 1 3.8 0v1.5M15.6 7.5v1"/>',
	),
	unslctgenderIcon: lines(
		"0 0 25 24",
		"#8A8888",
		1.8,
		'<circle cx="8.8" cy="12.5" r="6.3"/><path d="M8.8 18.8v5.3M5.8 21.6h6"/><circle cx="15.3" cy="9.7" r="6.3"/><path d="M19.8 5.2 24 1M19.6 1H24v4.4"/>',
	),
};
