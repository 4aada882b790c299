import { theme } from "../../theme/theme";
import { drawn, fitted, gridLines, inkLines, lines, round } from "./draw";
import type { IconTable } from "./entry";
import { logo } from "./logo";
import { outline } from "./outlines";

const { primary, white, red } = theme.colors;
const grey = "#706E7C";
const pale = "#ACA9BB";

const grid = "0 0 24 24";
const box = "0 0 20 20";
const sign = (colour: string, shapes: string, width = 1.8) =>
	inkLines(grid, colour, width, shapes);

const thinDown = (colour: string) =>
	lines("0 0 20 10", colour, 1.4, '<path d="m1.5 1.2 8.5 7.6 8.5-7.6"/>');
const thinForward = '<path d="m8.2 3.5 8 8.5-8 8.5"/>';

/** A disc with a way forward cut out of it. */
const next = (viewBox: string, under = "") =>
	drawn(viewBox, () => {
		const radius = Number(viewBox.split(" ")[2]) / 2;
		const disc = (fill: string) =>
			`<path transform="scale(${radius / 10})" fill="${fill}" fill-rule="evenodd" d="M10 0a10 10 0 1 1 0 20 10 10 0 0 1 0-20zM9.3 5.7l3.6 3.6a1 1 0 0 1 0 1.4l-3.6 3.6a1 1 0 0 1-1.4-1.4L10.8 10 7.9 7.1a1 1 0 0 1 1.4-1.4z"/>`;
		return `<g><defs><linearGradient id="way" x1="0" y1="1" x2="1" y2="0"><stop stop-color="#4BE172"/><stop offset="1" stop-color="#27AAE1"/></linearGradient></defs>${under && disc(under)}${disc("url(#way)")}</g>`;
	});

/** The sign of the riyal. */
const riyal = (viewBox: string, colour: string, scale = 1) =>
	drawn(
		viewBox,
		() =>
			`<g stroke="${colour}" transform="scale(${scale})"><path d="M5.8.6v10.3c0 .9-.4 1.4-1.3 1.6l-4 .9M9.1 1.5v9.8l4.4-.95M.7 9.6l12.9-2.75M8.4 15l5.1-1.1" fill="none" stroke-width="1.6" stroke-linejoin="round"/></g>`,
	);

const personWithout = (colour: string) =>
	sign(
		colour,
		'<circle cx="9.5" cy="7.8" r="4.3"/><path d="M2 20.8c.5-4.2 3.3-6.5 7.5-6.5 1.7 0 3.2.4 4.4 1.1M15.8 15.8l5 5m0-5-5 5"/>',
	);

export const ExtraIconSet: IconTable = {
	...logo,
	greenFilledTickIcon: {
		viewBox: "0 0 25 24",
		svg: '<path fill="#19BA8A" fill-rule="evenodd" d="M12.5 1a11 11 0 1 0 0 22 11 11 0 0 0 0-22zm5.8 7.9-6.9 7.5a1 1 0 0 1-1.45.03l-3.35-3.3a1 1 0 1 1 1.4-1.43l2.62 2.58 6.2-6.74a1 1 0 0 1 1.48 1.36z"/>',
	},
	blueFilledTickIcon: {
		viewBox: box,
		svg: '<g><circle cx="10" cy="10" r="10" fill="#26A9E0"/><path fill="white" stroke="white" stroke-width="0.4" d="M14.7 6.7a.8.8 0 0 1 0 1.1l-5.3 5.6a.8.8 0 0 1-1.2 0l-2.8-2.8a.8.8 0 0 1 1.2-1.1l2.2 2.2 4.7-5a.8.8 0 0 1 1.2 0z"/></g>',
	},
	doneIcon: {
		viewBox: "0 0 41 41",
		svg: `<g><circle cx="20.5" cy="20.5" r="19.5" fill="#fff" stroke="${pale}" stroke-width="2"/><path d="m12.5 21 5.8 5.7 10.5-11.7" fill="none" stroke="${pale}" stroke-width="2" ${round}/></g>`,
	},
	greenCheckIcon: drawn(
		"0 0 14 10",
		() =>
			`<g><path d="m1 5.3 3.8 3.7L13 1" fill="none" stroke="#4FE765" stroke-opacity="0.5" stroke-width="1.4" ${round}/></g>`,
	),
	whiteCheckIcon: lines(
		"0 0 14 11",
		"#fff",
		1.4,
		'<path d="m1 5.8 3.8 3.7L13 1.5"/>',
	),
	TickIkon: inkLines(
		"0 0 12 9",
		white,
		1.9,
		'<path d="m1.3 4.7 3.3 3.1L10.7 1.3"/>',
	),
	acceptTerms: {
		viewBox: grid,
		svg: `<g><rect x="1" y="1" width="22" height="22" rx="4" fill="#fff"/><rect x="1" y="1" width="22" height="22" rx="4" fill="#26A9E0"/><path d="m6.5 12.5 3.8 3.7 7.2-8" fill="none" stroke="#fff" stroke-width="2.2" ${round}/></g>`,
	},

	NextIcon: next(box),
	chevronCircleRightIcon: next(grid, "#26A9E0"),
	dropDownIcon: thinDown(grey),
	greyDropdownArrow: thinDown(pale),
	searchBack: lines("0 0 6 10", "#9B9B9B", 1.3, '<path d="m1 1 4 4-4 4"/>'),
	primaryRightArrow: lines(grid, "#26A9E0", 1.6, thinForward),
	gradientRightArrowIcon: drawn(
		"0 0 11 20",
		() =>
			`<g><defs><linearGradient id="up" x1="0" y1="1" x2="0" y2="0"><stop stop-color="#00B59C"/><stop offset="1" stop-color="#9CFFAC"/></linearGradient></defs><path d="m1.2 1.2 8.6 8.8-8.6 8.8" fill="none" stroke="url(#up)" stroke-width="1.6" ${round}/></g>`,
	),
	leftArrow: inkLines(
		"0 0 15 12",
		grey,
		1.6,
		'<path d="M14 6H1.5M6 1.2 1.2 6 6 10.8"/>',
	),
	leftArrowRangeIcon: inkLines(
		"0 0 16 16",
		grey,
		1.7,
		'<path d="M14 8H2.5M6.8 3.5 2.3 8l4.5 4.5"/>',
	),
	upArrowIcon: inkLines("0 0 15 15", grey, 1.6, '<path d="m2.5 10 5-5 5 5"/>'),
	greyCrossIcon: lines(
		"0 0 10 10",
		grey,
		1.4,
		'<path d="m1.2 1.2 7.6 7.6m0-7.6-7.6 7.6"/>',
	),
	redCrossCircleIcon: sign(
		red,
		`${outline.ring}<path d="m8.7 8.7 6.6 6.6m0-6.6-6.6 6.6"/>`,
	),
	moreIcon: {
		viewBox: box,
		svg: `<g fill="${grey}"><circle cx="3.5" cy="10" r="1.9"/><circle cx="10" cy="10" r="1.9"/><circle cx="16.5" cy="10" r="1.9"/></g>`,
	},
	dotsIcon: {
		viewBox: "0 0 15 15",
		svg: `<g fill="${grey}"><circle cx="7.5" cy="2.5" r="1.6"/><circle cx="7.5" cy="7.5" r="1.6"/><circle cx="7.5" cy="12.5" r="1.6"/></g>`,
	},

	SearchIcon: lines(grid, "white", 1.8, outline.magnifier),
	whiteSearchIcon: gridLines(box, "white", outline.magnifier, 1.9),
	searchIkon: inkLines(box, pale, 1.9, fitted(box, outline.magnifier)),
	PredictiveSearchIcon: drawn(
		box,
		() =>
			`<g><g opacity="0.4" fill="none" stroke="currentColor" stroke-width="1.9" ${round}>${fitted(box, outline.magnifier)}</g></g>`,
	),
	whitefilterIcon: sign(
		white,
		'<path d="M3 7h9.7M18.3 7H21M3 17h2.7M11.3 17H21"/><circle cx="15.5" cy="7" r="2.8"/><circle cx="8.5" cy="17" r="2.8"/>',
	),

	closeEyeIcon: gridLines(
		"0 0 37 36",
		"#fff",
		outline.eye + outline.slash,
		1.7,
	),
	openEyeIcon: gridLines("0 0 17 16", "#fff", outline.eye, 1.8, 17.8),
	NotificationIcon: lines(grid, "white", 1.8, outline.bell),
	bellRedIcon: sign(red, outline.bell + outline.slash),
	SupportIcon: gridLines("0 0 13 15", white, outline.headset, 1.9, 16.8),
	newLocMapIcon: {
		viewBox: "0 0 14 16",
		svg: '<g><path fill="#4FE765" fill-rule="evenodd" d="M7 .3a6.2 6.2 0 0 1 6.2 6.2c0 3.2-2 6-5.5 9a1.1 1.1 0 0 1-1.4 0C2.8 12.5.8 9.7.8 6.5A6.2 6.2 0 0 1 7 .3zM7 4.2a2.3 2.3 0 1 0 0 4.6 2.3 2.3 0 0 0 0-4.6z"/></g>',
	},
	calendarIcon: lines(grid, pale, 1.7, outline.calendar),
	clockBlueIcon: sign(primary, outline.clock),
	medIcon: lines(grid, pale, 1.7, outline.capsule),
	healthIcon: sign(
		primary,
		`${outline.heart}<path d="M5.5 12h3.2l1.8-3.2 2.7 5.7 1.6-2.5h3.7" stroke-width="1.5"/>`,
	),
	refillIcon: inkLines(
		"0 0 32 32",
		primary,
		1.4,
		fitted(
			"0 0 32 32",
			'<path d="M20.5 9A9.2 9.2 0 0 0 4.2 7.2M3.5 15a9.2 9.2 0 0 0 16.3 1.8M4 3v4.3h4.3M20 21v-4.3h-4.3"/><rect x="6.7" y="9.5" width="10.6" height="5" rx="2.5" transform="rotate(-45 12 12)"/><path d="m10.3 10.3 3.4 3.4"/>',
		),
	),

	infoIcon: sign(primary, outline.info),
	noteIcon: sign(primary, outline.sheet + outline.writing),
	invoiceIcon: sign(
		grey,
		'<path d="M5 3.2l2.3 1.5L9.7 3.2 12 4.7l2.3-1.5 2.4 1.5L19 3.2v17.6l-2.3-1.5-2.4 1.5-2.3-1.5-2.3 1.5-2.4-1.5L5 20.8zM8.7 9h3.5M8.7 12.3h6.6M8.7 15.6h6.6"/>',
	),
	vatIcon: inkLines(
		"0 0 37 44",
		primary,
		2,
		'<path d="m3 3.5 5.2 3.3 5.1-3.3 5.2 3.3 5.2-3.3 5.1 3.3L34 3.5v37l-5.2-3.3-5.1 3.3-5.2-3.3-5.2 3.3-5.1-3.3L3 40.5z"/><path d="m24 15-11 14"/><circle cx="13.5" cy="17" r="2.7"/><circle cx="23.5" cy="27" r="2.7"/>',
	),
	pdfIcon: sign(
		red,
		`${outline.sheet}<path d="M7.5 17.4v-4.6h1a1.4 1.4 0 0 1 0 2.8h-1M11 12.8h.5a2.3 2.3 0 0 1 0 4.6H11zM17.2 12.8h-1.7v4.6M15.5 15.1h1.4" stroke-width="1.1"/>`,
		1.6,
	),
	editableIcon: sign(primary, outline.pencil),
	deleteIcon: sign(red, outline.slatBin),
	chooseIcon: gridLines(box, grey, outline.clip, 1.7),
	uploadIcon: gridLines(
		box,
		grey,
		'<path d="M12 16.2V3.2M6.8 8.3 12 3.2l5.2 5.1M3.8 16v2.3A2.7 2.7 0 0 0 6.5 21h11a2.7 2.7 0 0 0 2.7-2.7V16"/>',
	),
	referralIcon: gridLines(
		box,
		pale,
		`${outline.ring}<path d="M8 16.3v-2.8a3 3 0 0 1 3-3h5.3M13.5 7.5l3 3-3 3"/>`,
		1.7,
	),

	audioIcon: inkLines(
		"0 0 19 15",
		white,
		1.9,
		fitted("0 0 19 15", outline.microphone, 18),
	),
	micIcon: inkLines(
		"0 0 15 12",
		red,
		2,
		fitted("0 0 15 12", outline.microphone, 14.4),
	),
	lockUpIcon: inkLines(
		"0 0 15 12",
		grey,
		2,
		fitted("0 0 15 12", outline.padlock, 14.2),
	),
	playAudioIcon: {
		viewBox: "0 0 22 22",
		svg: `<g fill="${primary}"><path d="M6 4.2c0-1.4 1.5-2.2 2.7-1.5l10.1 6.8a1.8 1.8 0 0 1 0 3L8.7 19.3A1.8 1.8 0 0 1 6 17.8z"/></g>`,
	},
	redPauseIcon: {
		viewBox: "0 0 18 18",
		svg: `<g fill="${red}"><rect x="3.5" y="2.5" width="3.8" height="13" rx="1.4"/><rect x="10.7" y="2.5" width="3.8" height="13" rx="1.4"/></g>`,
	},
	sendIcon: {
		viewBox: "0 0 16 16",
		svg: `<g fill="${primary}"><path d="M2.2 2.2 14.5 7.2a.9.9 0 0 1 0 1.6L2.2 13.8c-.7.3-1.4-.4-1.1-1.1l1.5-3.9L8.5 8 2.6 7.2 1.1 3.3c-.3-.7.4-1.4 1.1-1.1z"/></g>`,
	},
	magicalChatIcon: sign(
		grey,
		'<path d="M13.5 3.8H6a3 3 0 0 0-3 3v7.7a3 3 0 0 0 3 3h1v3.7l5-3.7h6a3 3 0 0 0 3-3v-2.5M18.7 1.8l.9 2.6 2.6.9-2.6.9-.9 2.6-.9-2.6-2.6-.9 2.6-.9zM7.5 9.5h5M7.5 13h8"/>',
	),
	removeUserIcon: personWithout("#C4C4C4"),
	redRemoveUserIcon: personWithout(red),

	sarIcon: riyal("0 0 14 16", "#26A9E0"),
	darkSarIcon: riyal("0 0 13 14", "#00315E", 0.885),
	walletSarIcon: riyal("0 0 14 16", "#19BA8A"),
};
