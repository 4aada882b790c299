/*
 * Makes the table of small signs: ticks, crosses, information marks, eyes, hearts, filters and
 * edit pens. Shapes used more than once stand at the top as constants, noteSign builds one sign in
 * two colours, and the rest is written in the table itself. Line drawings go through lines or
 * inkLines; filled ones are given as a view box with markup or through drawn. Many filled signs
 * are a single path in which the inner figure is a hole, so the ground behind the icon shows
 * through it.
 */
import { theme } from "../../theme";
import { drawn, inkLines, lines, round } from "./draw";
import type { IconTable } from "./entry";

/**
 * Meant for a box of 20 with a line of 1.5. The handle starts at 13.8, 13.8, about 7.2 from the
 * centre of the glass, while its radius is 6.9; half the line's width on either side closes that
 * gap, so a much thinner line would part the two. It is separate from outline.magnifier, which the
 * search icons in files.ts use, and a change here does not reach those.
 */
const magnifier =
	'<circle cx="8.7" cy="8.7" r="6.9"/><path d="m13.8 13.8 4.6 4.6"/>';
/**
 * Drawn for a box of 24, with the dots 4.7 apart around the middle at 12. newMoreIcon has a box of
 * 20 and so scales it by .83333, which is 20 / 24. The scale works on the line as well: its 1.5
 * comes out as about 1.25, thinner than in TabMenuMoreIcon.
 */
const more =
	'<circle cx="12" cy="12" r="10"/><circle cx="7.3" cy="12" r="1.2"/><circle cx="12" cy="12" r="1.2"/><circle cx="16.7" cy="12" r="1.2"/>';
/**
 * Both halves mirror each other around x = 16, the middle of the 32 wide box; the left one is
 * written with absolute points and the right one with relative ones, so an edit has to be worked
 * out for each. emptyheartIcon and heartIcon use the same path, and heartIcon adds a line of 1.8
 * to its filling. Without that line the full heart would be .9 smaller all round, and a switch
 * between the two would show a jump.
 */
const heartShape =
	"M16 25.5C9.5 21 6 17.4 6 13.5 6 7.7 13.4 6.2 16 11.3c2.6-5.1 10-3.6 10 2.2 0 3.9-3.5 7.5-10 12z";

/**
 * One path holds the disc, the dot and the stem, and evenodd turns the last two into holes. The
 * dot is an arc that ends .001 beside its start: an arc that ends exactly where it starts is not
 * drawn at all, while this one goes almost all the way round. It spans 10.5 to 16.74 down. The
 * stem has half circles of radius 2.64 as its ends and spans 19.38 to 35.22, which leaves 2.64
 * between dot and stem.
 */
const noteSign = (colour: string) =>
	drawn(
		"0 0 45.9995 45.9995",
		() =>
			`<path fill="${colour}" fill-rule="evenodd" d="M23 0a23 23 0 1 1 0 46 23 23 0 0 1 0-46zM23 10.5a3.12 3.12 0 1 0 .001 0zM20.36 22.02a2.64 2.64 0 0 1 5.28 0v10.56a2.64 2.64 0 0 1 -5.28 0z"/>`,
	);

/** The bar by which a sheet is drawn down. */
const handle = lines("0 0 95 2", "#ACA9BB", 2, '<path d="M1 1h93"/>');

/**
 * lineIcon and newSwipeIcon hold the very same object, so changing one in place would change both.
 * In eyeicon three outlines lie inside each other: evenodd fills the eye, leaves the ring between
 * radius 4 and 2.4 open, and fills the middle again. The dot in aboutTalvoIconNewDesign is a line
 * of length .01 that is seen as a dot because its ends are rounded. infoIcon and
 * infoCircleFilledIcon use the same .001 arc as noteSign, at their own sizes. In
 * confirmationCircleIcon the gradient's id g and url(#g) must be renamed together.
 */
export const marks: IconTable = {
	dotIcon: {
		viewBox: "0 0 10 10",
		svg: '<circle cx="5" cy="5" r="5" fill="#000000"/>',
	},
	tickIcon: lines("0 0 34 24", "#FFFFFF", 5, '<path d="m3 12.5 9 8.5L31 3"/>'),
	greentickValue: lines(
		"0 0 12 9",
		theme.colors.green,
		1.7,
		'<path d="m1.2 4.7 3 3L10.8 1.2"/>',
	),
	bluetickIcon: lines(
		"0 0 24 24",
		"#26A9E0",
		2,
		'<path d="m4 12.7 5.3 5.3L20 6.5"/>',
	),
	checkedIconWhite: lines(
		"0 0 14 14",
		"#FFFFFF",
		1,
		'<path d="M7 1a6 6 0 1 0 6 6M4.3 6.7 6.7 9.1 12.7 2"/>',
	),
	greenCheck: {
		viewBox: "0 0 14 14",
		svg: '<path fill-rule="evenodd" d="M7 0a7 7 0 1 1 0 14 7 7 0 0 1 0-14zM4.34 6.66L6.07 8.38L9.78 4.28A.7 .7 0 0 1 10.82 5.22L6.62 9.87A.7 .7 0 0 1 5.61 9.89L3.36 7.64A.7 .7 0 0 1 4.34 6.66z" fill="white"/>',
	},
	confirmationCircleIcon: {
		viewBox: "0 0 45 45",
		svg: '<defs><linearGradient id="g" x1="1" y1="0" x2="0" y2="1"><stop stop-color="#23A9E1"/><stop offset="1" stop-color="#4EE765"/></linearGradient></defs><circle cx="22.5" cy="22.5" r="22.5" fill="url(#g)"/><path d="m13.7 23.2 6.1 6.1 11.7-12.5" fill="none" stroke="#fff" stroke-width="3.6" stroke-linecap="round" stroke-linejoin="round"/>',
	},
	curveBg: {
		viewBox: "0 0 335 131",
		svg: '<path d="M16 44h82c16 0 22-8 30-18 10-13 21-26 39.5-26S197 13 207 26c8 10 14 18 30 18h82a16 16 0 0 1 16 16v55a16 16 0 0 1-16 16H16a16 16 0 0 1-16-16V60a16 16 0 0 1 16-16z" fill="#FFFFFF"/>',
	},
	whiteCrossIcon: lines(
		"0 0 15 15",
		"#FFFFFF",
		2,
		'<path d="m2.2 2.2 10.6 10.6m0-10.6L2.2 12.8"/>',
	),
	redCrossicon: {
		viewBox: "0 0 22 22",
		svg: '<circle cx="11" cy="11" r="10.5" fill="#DD282B" stroke="#DD282B" stroke-width="0.6" stroke-miterlimit="10"/><path d="m7.5 7.5 7 7m0-7-7 7" fill="none" stroke="white" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/>',
	},
	profileTermsAndConditions: lines(
		"0 0 20 21",
		"#ACA9BB",
		1.2,
		'<rect x="1.5" y="2" width="17" height="17" rx="4"/><path d="m7 7.5 6 6m0-6-6 6"/>',
	),
	addButtonIconWhite: lines(
		"0 0 20 20",
		"#FFFFFF",
		1.1,
		'<circle cx="10" cy="10" r="9.2"/><path d="M10 5.7v8.6M5.7 10h8.6"/>',
	),
	TabMenuMoreIcon: inkLines("0 0 24 24", "#71706e", 1.5, more),
	newMoreIcon: lines(
		"0 0 20 20",
		"#939598",
		1.5,
		`<g transform="scale(.83333)">${more}</g>`,
	),
	aboutTalvoIconNewDesign: lines(
		"0 0 20 21",
		"#ACA9BB",
		1.2,
		'<circle cx="10" cy="10.5" r="9"/><path d="M10 9.5v5.5"/><path d="M10 6.3h.01" stroke-width="1.7"/>',
	),
	errorInfo: noteSign("#E02020"),
	yellowInfoIcon: noteSign("#F4CD0F"),
	infoIcon: {
		viewBox: "0 0 14 14",
		svg: '<path fill-rule="evenodd" d="M7 0a7 7 0 1 1 0 14 7 7 0 0 1 0-14zM7 3.25a.94 .94 0 1 0 .001 0zM6.21 6.71a.79 .79 0 0 1 1.58 0v3.17a.79 .79 0 0 1 -1.58 0z" fill="#FFE694"/>',
	},
	infoCircleFilledIcon: {
		viewBox: "0 0 21 21",
		svg: '<path fill-rule="evenodd" d="M10.5 1a9.5 9.5 0 1 1 0 19 9.5 9.5 0 0 1 0-19zM10.5 5.3a1.3 1.3 0 1 0 .001 0zM9.4 10.1a1.1 1.1 0 0 1 2.2 0v4.4a1.1 1.1 0 0 1 -2.2 0z" fill="#FAC643"/>',
	},
	info: {
		viewBox: "0 0 56 56",
		svg: '<path d="M13 3h30a9 9 0 0 1 9 9v25a9 9 0 0 1-9 9h-8.5l-5 6.2a2 2 0 0 1-3 0l-5-6.2H13a9 9 0 0 1-9-9V12a9 9 0 0 1 9-9z" fill="#F9973E"/><path d="M13 3h30c2.3 0 4.4.9 6 2.3L7.5 44.1A9 9 0 0 1 4 37V12a9 9 0 0 1 9-9z" fill="#FCA84C"/><path d="M28 13v13.5" stroke="#FFFFFF" stroke-width="5" stroke-linecap="round"/><circle cx="28" cy="35.5" r="3" fill="#FFFFFF"/>',
	},
	searchicon: drawn(
		"0 0 20 20",
		() =>
			`<g opacity="0.4"><g fill="none" stroke="currentColor" stroke-width="1.5" ${round}>${magnifier}</g></g>`,
	),
	serachLab: lines("0 0 20 20", "#FFFFFF", 1.5, magnifier),
	greySearchIcon: lines("0 0 20 20", "#ACA9BB", 1.5, magnifier),
	eyeicon: {
		viewBox: "0 0 18 12",
		svg: '<path fill-rule="evenodd" d="M9 0c3.9 0 7 2 9 6-2 4-5.1 6-9 6S2 10 0 6c2-4 5.1-6 9-6zM9 2a4 4 0 1 1 0 8 4 4 0 0 1 0-8zM9 3.6a2.4 2.4 0 1 1 0 4.8 2.4 2.4 0 0 1 0-4.8z" fill="#FFFFFF"/>',
	},
	openEyeIcon: lines(
		"0 0 17 16",
		"#fff",
		1.2,
		'<path d="M1 8c1.8-3.3 4.3-5 7.5-5S14.2 4.7 16 8c-1.8 3.3-4.3 5-7.5 5S2.8 11.3 1 8z"/><circle cx="8.5" cy="8" r="2.3"/>',
	),
	smallSizeSearchFilterIcon: lines(
		"0 0 23 22",
		"#0080FF",
		1.5,
		'<path d="M3.5 7h2.7M11.7 7h7.8M3.5 15h7.8M16.8 15h2.7"/><circle cx="9" cy="7" r="2.6"/><circle cx="14" cy="15" r="2.6"/>',
	),
	blackFilterIcon: lines(
		"0 0 15 16",
		"#000",
		1.2,
		'<path d="M.6 2.8h8M12.8 2.8h1.6M.6 7.5h1.6M6.4 7.5h8M.6 12.2h8M12.8 12.2h1.6"/><circle cx="10.7" cy="2.8" r="1.9"/><circle cx="4.3" cy="7.5" r="1.9"/><circle cx="10.7" cy="12.2" r="1.9"/>',
	),
	favIcon: lines(
		"0 0 20 18",
		"#ACA9BB",
		1.4,
		'<path d="M10 16.8C4.3 12.8 1 9.7 1 6.2 1 1 7.7-.4 10 4.2 12.3-.4 19 1 19 6.2c0 3.5-3.3 6.6-9 10.6z"/>',
	),
	emptyheartIcon: lines(
		"0 0 32 32",
		"#E05D26",
		1.8,
		`<path d="${heartShape}"/>`,
	),
	heartIcon: drawn(
		"0 0 32 32",
		() =>
			`<path fill="#E05D26" stroke="#E05D26" stroke-width="1.8" stroke-linejoin="round" d="${heartShape}"/>`,
	),
	newNotifcationIcon: lines(
		"0 0 19 19",
		"#000000",
		1.00625,
		'<path d="M9.5 3a5 5 0 0 0-5 5c0 3.5-.8 4.7-1.7 5.7-.3.3-.1.8.3.8h12.8c.4 0 .6-.5.3-.8-.9-1-1.7-2.2-1.7-5.7a5 5 0 0 0-5-5zM9.5 3V1.2M7.7 17.2h3.6"/>',
	),
	bellIcon: {
		viewBox: "0 0 20 20",
		svg: '<path d="M10 1c.7 0 1.2.5 1.2 1.2v.4a5.7 5.7 0 0 1 4.5 5.6c0 3.6.8 4.9 1.9 6 .6.6.2 1.6-.6 1.6H3c-.8 0-1.2-1-.6-1.6 1.1-1.1 1.9-2.4 1.9-6a5.7 5.7 0 0 1 4.5-5.6v-.4C8.8 1.5 9.3 1 10 1zM7.6 17h4.8a2.4 2.4 0 0 1-4.8 0z" fill="#26A9E0"/>',
	},
	lineIcon: handle,
	newSwipeIcon: handle,
	editIcon: lines(
		"0 0 13.8538022 13.8538029",
		"#26A9E0",
		0.9,
		'<path d="m.8 13 .9-3.6L10 1.1c.6-.6 1.4-.6 2 0l.7.7c.6.6.6 1.4 0 2L4.4 12.1zM8.5 2.6l2.7 2.7M1.7 9.4l2.7 2.7M3.3 10.5 9.6 4.2"/>',
	),
	newEditIcon: {
		viewBox: "0 0 52 52",
		svg: '<circle cx="19" cy="19" r="19" fill="#F2FBFF"/><path d="m11.3 26.7 1-4.7L22.7 11.6a2 2 0 0 1 2.8 0l.9.9a2 2 0 0 1 0 2.8L16 25.7zM20.8 13.5l3.7 3.7" fill="none" stroke="#26A9E0" stroke-width="1.22142857" stroke-linecap="round" stroke-linejoin="round"/>',
	},
	profileEditIconNewDesign: inkLines(
		"0 0 16 16",
		"#FFFFFF",
		1.3,
		'<path d="M7.5 2.5H3A1.7 1.7 0 0 0 1.3 4.2V13A1.7 1.7 0 0 0 3 14.7h8.8a1.7 1.7 0 0 0 1.7-1.7V8.5M5.5 10.5l.6-2.8 6-6a1.2 1.2 0 0 1 1.7 0l.5.5a1.2 1.2 0 0 1 0 1.7l-6 6z"/>',
	),
	changePasswordIconNewDesign: lines(
		"0 0 18 18",
		"#000",
		0.8,
		'<circle cx="12" cy="6" r="5"/><circle cx="13.3" cy="4.7" r="1.3"/><path d="M7.7 8.5 1 15.2V17h2.7v-1.7h1.7v-1.7h1.7v-1.7l2.4-1.6"/>',
	),
};
