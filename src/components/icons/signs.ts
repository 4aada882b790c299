/*
 * Builds the table of signs for ticks, warnings, actions, waiting times and ratings, mostly by
 * pairing a shared outline with a theme colour. The usual path is through sign, which fixes the
 * box and supplies a stroke width. Signs with filled parts are drawn separately, as are those in
 * boxes of another size. Several keys have the same outline and colour and differ at most in
 * stroke width, so a change to an outline reaches all of its users.
 */
import { theme } from "../../theme/theme";
import { drawn, inkLines, lines, round } from "./draw";
import type { IconTable } from "./entry";
import { outline } from "./outlines";

/**
 * These colours are read once, at module load, and become part of the entries. Signs drawn in
 * white need a darker ground behind them to be seen.
 */
const { primary, titleBlue, newgray, thinGray, white, red } = theme.colors;
const green = "#19BA8A";
const amber = "#F5A623";

/**
 * The outline shapes are used here without any fitting, so this box also sets the coordinates in
 * which new shapes have to be written, with the middle at (12, 12).
 */
const box = "0 0 24 24";
/**
 * The width comes last here, unlike in inkLines, so that it can be left out. newdeleteicon
 * therefore gets 1.7, while deleteIcon asks for 1.8 with the same bin and colour.
 */
const sign = (colour: string, shapes: string, width = 1.7) =>
	inkLines(box, colour, width, shapes);

/** A filled disc with a white sign on it. */
const seal = (colour: string, shapes: string) =>
	drawn(
		box,
		() =>
			`<g fill="${colour}"><circle cx="12" cy="12" r="11"/><g fill="none" stroke="#FFFFFF" stroke-width="2.4" ${round}>${shapes}</g></g>`,
	);
/**
 * It has no paint of its own and relies on the inner group of seal, which sets a white stroke and
 * turns the fill off. Without that reset the tick would inherit the colour of the disc as its
 * fill.
 */
const sealTick = '<path d="m7 12.5 3.5 3.5L17 8.8"/>';

/**
 * Drawn for a box of 12 by 9 and so not usable with sign. Its points stay at least 1.2 from the
 * edges, which leaves room for half of the 1.9 stroke, 0.95, but for little more.
 */
const smallTick = '<path d="m1.3 4.7 3.3 3.1L10.7 1.3"/>';
/**
 * The dot of the exclamation mark is a line only 0.1 long, made round by its caps. With a stroke
 * of 2.3 the caps add 1.15 at each end: the bar ends at 14.95 and the dot begins at 16.15, so a
 * much wider stroke would join the two.
 */
const warning = (colour: string) =>
	drawn(
		box,
		() =>
			`<g fill="${colour}"><path d="M9.9 3.4 1.7 17.8a2.4 2.4 0 0 0 2.1 3.6h16.4a2.4 2.4 0 0 0 2.1-3.6L14.1 3.4a2.4 2.4 0 0 0-4.2 0z"/><path d="M12 8.8v5M12 17.3v.1" fill="none" stroke="#FFFFFF" stroke-width="2.3" stroke-linecap="round"/></g>`,
	);

/**
 * Joins markup to markup, so shapes must be complete elements and not path data. They come after
 * the sheet and use its coordinates.
 */
const sheetWith = (shapes: string) => outline.sheet + shapes;

/** Ticks, notes, warnings and what can be done with a thing. */
export const signs: IconTable = {
	whiteTickValue: inkLines("0 0 12 9", white, 1.9, smallTick),
	tickValue: inkLines(box, primary, 2.4, outline.tick),
	CheckBox: inkLines(box, primary, 3, outline.tick),
	greenTickIcon: inkLines(box, green, 2.6, outline.tick),
	ashTickIkon: inkLines(box, newgray, 2.6, outline.tick),
	checkCircleIcon: seal(green, sealTick),
	greyCheckCircleIcon: seal("#C4C4C4", sealTick),
	verifiedSCHS: drawn(
		box,
		() =>
			`<g fill="${primary}"><path d="m12 1.3 2.7 2 3.3-.3 1.3 3.1 2.9 1.7-.6 3.3 1.1 3.1-2.5 2.2-.8 3.3-3.3.3-2.7 2-1.4-.6-1.4.6-2.7-2-3.3-.3-.8-3.3-2.5-2.2 1.1-3.1-.6-3.3 2.9-1.7L6 3l3.3.3z"/><path d="m7.5 12 3.2 3.2 5.8-6.2" fill="none" stroke="#FFFFFF" stroke-width="2.2" ${round}/></g>`,
	),

	infoIKon: sign(primary, outline.info),
	newInfo: sign(red, outline.info, 1.8),
	cancelInfo: sign(red, outline.info),
	greenInfoIcon: sign(green, outline.info, 1.8),
	reportInfoIcon: sign(white, sheetWith('<path d="M12 12.5v5M12 9.5v.1"/>')),
	warningIcon: warning(amber),
	warningSign: warning(amber),
	reportProblemIKON: inkLines(
		box,
		primary,
		1.5,
		`${outline.bubble}<path d="M12 7v4M12 13.8v.1"/>`,
	),
	commentIkon: sign(
		newgray,
		`${outline.bubble}<path d="M7.5 8.7h9M7.5 12.3h5.5"/>`,
		1.6,
	),

	plus_icon: inkLines(box, primary, 2.4, outline.plus),
	dotsIcon: drawn(
		box,
		() =>
			`<g fill="${newgray}"><circle cx="12" cy="4.5" r="2.3"/><circle cx="12" cy="12" r="2.3"/><circle cx="12" cy="19.5" r="2.3"/></g>`,
	),
	SearchLocationIcon: sign(newgray, outline.magnifier, 1.9),
	eyeIcon: sign(primary, outline.eye),
	newediticon: sign(primary, outline.pencil),
	newdeleteicon: sign(red, outline.bin),
	deleteIcon: sign(red, outline.bin, 1.8),
	BinIcon: sign(primary, outline.bin),
	newCopyIcon: sign(green, outline.copy, 1.8),
	copyIcon: sign(primary, outline.copy),
	newDownloadIkon: sign(primary, outline.download, 1.9),
	downloadBlueIcon: sign(primary, outline.download),
	shareBlueIcon: sign(primary, outline.share),
	dwndReport: sign(primary, outline.download, 1.9),
	viewReport: sign(primary, outline.eye, 1.9),
	viewReportIcon: sign(primary, sheetWith(outline.writing)),
	whiterebookIcon: sign(
		white,
		`${outline.again}<path d="M12 8v4.5l3 1.8"/>`,
		1.8,
	),
	viewCartV3Icon: sign(white, outline.basket, 2),
	voucherIkon: sign(primary, outline.ticket),
	saveCardIcon: sign(
		primary,
		'<path d="M21.7 11V8a3 3 0 0 0-3-3H5.3a3 3 0 0 0-3 3v8a3 3 0 0 0 3 3h7M2.3 9.7h19.4M6 15h3M18.5 14.5v6.5M15.3 17.8h6.5"/>',
		1.6,
	),
	greenBellIkon: sign(green, outline.bell, 1.8),
	HeadPhoneIcon: sign(primary, outline.headset, 2),
	arEnChangeIcon: sign(primary, outline.globe, 1.6),
	soudiIkon: drawn(
		box,
		() =>
			`<g><circle cx="12" cy="12" r="11" fill="#0B7A43"/><g fill="none" stroke="#FFFFFF" stroke-width="1.5" ${round}><path d="M6 9.5v-2M8.5 9.5h2.5V7M13 9.5V6.5M15 9.5h3V7.5M6.5 14.5h10.5M15.3 13v3"/></g></g>`,
	),

	RatingsIcon: sign(thinGray, outline.thumb),
	RatingsBlueIcon: sign(primary, outline.thumb),
	RateserviceIKON: drawn(
		box,
		() =>
			`<g><g fill="none" stroke="${primary}" stroke-width="1.5" ${round}>${outline.bubble}</g><path d="m12 5.8 1.5 3.1 3.3.4-2.4 2.3.6 3.3-3-1.6-3 1.6.6-3.3-2.4-2.3 3.3-.4z" fill="${amber}"/></g>`,
	),
	MedicalHeartIcon: drawn(box, () => `<g fill="#F0525A">${outline.heart}</g>`),

	StopWatch: sign(amber, outline.stopwatch, 1.8),
	stopWatchIcon: sign(newgray, outline.stopwatch, 1.8),
	stopWatchBlueIKON: sign(primary, outline.stopwatch, 2),
	tatIcon: sign(primary, outline.clock, 2),
	remClockIkon: sign(primary, outline.clock),
	ExpiredIcon: sign(
		red,
		'<path d="M6.5 3h11M6.5 21h11M8 3c0 5 1.3 6.5 4 9-2.7 2.5-4 4-4 9M16 3c0 5-1.3 6.5-4 9 2.7 2.5 4 4 4 9M10.5 18h3"/>',
		1.9,
	),
	MedicineIcon: sign(primary, outline.capsule, 1.9),
	OutForDelivery: sign(
		green,
		'<circle cx="5.8" cy="17.8" r="2.7"/><circle cx="18.5" cy="17.8" r="2.7"/><path d="M8.5 17.8h7.3l.5-4.5L14 5.5h-3M3.2 16c.3-3 2.3-4.5 5.3-4.5h2.8v6M3 4h5.5v5H3zM14.8 8.5l4 6.5"/>',
		1.8,
	),
	disableConstructImage: inkLines(
		"0 0 22 28",
		"#939598",
		1.8,
		'<rect x="2" y="6" width="18" height="17.5" rx="3.5"/><path d="M7 3.5v4.5M15 3.5v4.5M2 11.5h18M11 14.5v6M8 17.5h6"/>',
	),
	licenseIkon: lines(
		"0 0 93 22",
		green,
		1.6,
		'<rect x="1" y="1" width="91" height="20" rx="10"/><path d="m7.5 11.3 2.7 2.7 5-5.5"/><path d="M23 8.5h58M23 13.5h36" stroke="#B9C7D3" stroke-width="2.6"/>',
	),
	ministryOfHealthIcon: drawn(
		"0 0 40 42",
		() =>
			`<g><path d="M19 40C8.500 38.500 2 30.500 2 19c9.500 1.500 16 8.500 17 21z" fill="${green}"/><path d="M21 40c10.500-1.500 17-9.500 17-21-9.500 1.500-16 8.500-17 21z" fill="${primary}"/><path d="M17 2h6v6.500h6.500v6H23V21h-6v-6.500h-6.500v-6H17z" fill="${green}" stroke="${green}" stroke-width="1.5" stroke-linejoin="round"/></g>`,
	),
	titleTestIcon: sign(titleBlue, outline.flask),
};
