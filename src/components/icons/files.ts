/*
 * Builds one table of drawings for files and lists, where a key is an icon's name and the value is
 * a view box with its markup. Most entries come from the helpers in ./draw, which get a box, a
 * colour, often a line width, and the shapes; filterIcon is written out whole. One shape serves
 * several names: outline.slatBin stands under four of them, with other boxes and colours. The
 * small builders at the top, pdf and sliders, run while the table is being made, so their results
 * are ready strings or functions that give one.
 */
import { theme } from "../../theme/theme";
import { drawn, fitted, gridLines, inkLines, lines, round } from "./draw";
import type { IconTable } from "./entry";
import { outline } from "./outlines";

/**
 * Read once, when the module loads. The drawings below are built with the value it has then, so a
 * later change to the theme's colours does not reach them.
 */
const { primary } = theme.colors;

/** A page that says what kind of file it is. */
const pdf = (colour: string, corner: string) =>
	drawn(
		"0 0 15 20",
		() =>
			`<g><g fill="none" stroke="${colour}" stroke-width="1.1" ${round}><path d="${corner}"/><path d="M2.9 15.4v-4.1h1a1.25 1.25 0 0 1 0 2.5h-1M6.3 11.3h.6a2.05 2.05 0 0 1 0 4.1h-.6zM12.2 11.3h-1.7v4.1M10.5 13.4h1.4" stroke-width=".95"/></g></g>`,
	);
/**
 * Runs from .8 to 14.2 across and from .8 to 19.2 down. With the 1.1 line of pdf, half of which
 * falls outside the path, .25 stays free at each side of the 15 by 20 box. The second subpath is
 * the folded corner: it ends at 14.2, 5.7, just where the slanted edge meets the right side, so
 * the two must be moved together.
 */
const page =
	"M9.3.8H2.8a2 2 0 0 0-2 2v14.4a2 2 0 0 0 2 2h9.4a2 2 0 0 0 2-2V5.7zM9.3.8v3.4c0 .8.7 1.5 1.5 1.5h3.4";
/**
 * The same outer size as page, with corners of 2.8 in place of 2, so it fits the same box and
 * leaves the letters drawn by pdf where they are.
 */
const roundPage =
	"M9.3.8H3.6A2.8 2.8 0 0 0 .8 3.6v12.8a2.8 2.8 0 0 0 2.8 2.8h7.8a2.8 2.8 0 0 0 2.8-2.8V5.7zM9.3.8v2.9c0 1.1.9 2 2 2h2.9";

/** Lines with a knob on each, for a box of 20 by 15. */
const sliders = (...knobs: number[]) =>
	knobs
		.map((x, row) => {
			// Rows lie at 2.6, 7.5 and 12.4. With a knob of radius 1.9 and a line of 1.4, the
			// three rows fill the height of 15 exactly: 2.6 - 1.9 - .7 is 0 and 12.4 + 1.9 + .7 is
			// 15. A fourth knob would land at 17.3, below the box. For searchFilterIcon the scale
			// of 1.35 makes the 20 wide box 27 wide and 20.25 high, and the shift of 1.9 sets that
			// in the middle of 24.
			const y = 2.6 + 4.9 * row;
			// The line is broken around the knob so that it does not show through the open circle.
			// For x = 6 it runs from .8 to 4.1 and again from 7.9 to 19.2. Keep x between 2.7 and
			// 17.3, or one of the two pieces turns back on itself.
			return `<circle cx="${x}" cy="${y}" r="1.9"/><path d="M.8 ${y}H${x - 1.9}M${x + 1.9} ${y}H19.2"/>`;
		})
		.join("");

/**
 * Also the box of videocallRecords and allDetails, which are no search icons, so a change here
 * resizes those too. In searchBtnIcon it is both the view box and the box given to fitted, and the
 * two have to agree.
 */
const searchBox = "0 0 20 20";
/**
 * Its points reach 20 across and 20.5 down, well past the 15 by 14 box of newUploadIcon. It
 * therefore has to go through gridLines; put into that box unscaled, most of it would be cut off.
 */
const tray =
	'<path d="M4 14.5v3.3a2.7 2.7 0 0 0 2.7 2.7h10.6a2.7 2.7 0 0 0 2.7-2.7v-3.3M12 15.5V3.5M7.3 8.2 12 3.5l4.7 4.7"/>';

/** Files, and what is done with lists of them: add, find, choose, throw away. */
export const files: IconTable = {
	PdfIcon: pdf("#FF2C44", page),
	PDFIcon: pdf("#FF2C44", roundPage),
	PdfIconBlack: pdf(primary, page),
	PinIcon: gridLines("0 0 15 15", "#000000", outline.clip),
	uploadIcon: lines(
		"0 0 25 28",
		primary,
		1.6,
		'<path d="M12.5 25.5H4.2A3.2 3.2 0 0 1 1 22.3V4.2A3.2 3.2 0 0 1 4.2 1h9.3L20 7.5v4.3M13.5 1v4.5a2 2 0 0 0 2 2H20M5.3 11.5h5.5M5.3 15.5h4.5M5.3 19.5H9"/><circle cx="18" cy="20.7" r="6.2"/><path d="M18 23.8v-6M15.5 20.2l2.5-2.5 2.5 2.5"/>',
	),
	newUploadIcon: gridLines("0 0 15 14", primary, tray, 1.9, 17),
	precriptionIcon: lines(
		"0 0 20 25",
		"#F04B4D",
		1.2,
		'<path d="M3.8 20.5h-.6A2.4 2.4 0 0 1 .8 18.1V5.2a2.4 2.4 0 0 1 2.4-2.4h1.6M10.8 2.8h1.6a2.4 2.4 0 0 1 2.4 2.4v.8"/><rect x="4.8" y=".8" width="6" height="3.6" rx="1.2"/><rect x="5" y="7" width="14.2" height="17.2" rx="2.4"/><path d="M11.3 9.2h1.6v1.6h1.6v1.6h-1.6V14h-1.6v-1.6H9.7v-1.6h1.6z" stroke-width=".9"/><path d="M11.5 16.5h5M11.5 19.1h5M11.5 21.7h3.5"/><path d="M7.8 15.9H9v1.2H7.8zM7.8 18.5H9v1.2H7.8zM7.8 21.1H9v1.2H7.8z" stroke-width=".7"/>',
	),
	videocallRecords: drawn(
		searchBox,
		() =>
			`<g fill="#000000"><path d="M5 7V2.7C5 1.8 5.7 1 6.7 1h5.6L15.5 4.2V7h-1.4V5.5h-2.3c-.5 0-.9-.4-.9-.9V2.4H6.7c-.2 0-.3.1-.3.3V7z"/><path fill-rule="evenodd" d="M2.8 6h4.7l1.7 2h8a1.8 1.8 0 0 1 1.8 1.8v7.4a1.8 1.8 0 0 1-1.8 1.8H2.8A1.8 1.8 0 0 1 1 17.2V7.8A1.8 1.8 0 0 1 2.8 6zM8.7 10v2.2H6.5v2.6h2.2V17h2.6v-2.2h2.2v-2.6h-2.2V10zM9.7 11h.6v2.2h2.2v.6h-2.2V16h-.6v-2.2H7.5v-.6h2.2z"/></g>`,
	),

	// A caller lays it over pictures, in white.
	ScheduleDeleteIcon: inkLines(
		"0 0 16 20",
		"#81909F",
		1.7,
		fitted("0 0 16 20", outline.slatBin, 19),
	),
	DeleteIcon: gridLines("0 0 14 16", "#000000", outline.slatBin, 1.7, 16.6),
	deleteRedIcon: gridLines("0 0 17 20", "#F04B4D", outline.slatBin, 1.7, 20.3),
	redDleteIcon: gridLines("0 0 8 10", "#FFFFFF", outline.slatBin, 1.7, 9.5),

	searchBtnIcon: drawn(
		searchBox,
		() =>
			`<g fill="#000000"><g opacity="0.4" fill="none" stroke="currentColor" stroke-width="1.9" ${round}>${fitted(searchBox, outline.magnifier)}</g></g>`,
	),
	myreportsearchicon: gridLines(searchBox, "#000000", outline.magnifier, 1.9),
	record_appointment_search_icon: gridLines(
		searchBox,
		"#9B9B9B",
		outline.magnifier,
		1.9,
	),

	filterIcon: {
		viewBox: "0 0 15 11",
		svg: '<g><g fill="#000000"><rect width="15" height="1.7" rx=".85"/><rect x="2.5" y="4.65" width="10" height="1.7" rx=".85"/><rect x="5.85" y="9.3" width="3.3" height="1.7" rx=".85"/></g></g>',
	},
	filterRecordIcon: lines("0 0 20 15", primary, 1.4, sliders(6, 14, 9)),
	filter_icon: lines("0 0 20 15", primary, 1.4, sliders(15, 5, 10)),
	filterBtn: lines(
		"0 0 30 30",
		primary,
		1.4,
		`<g transform="scale(1.15)">${sliders(15, 5, 10)}</g>`,
	),
	searchFilterIcon: lines(
		"0 0 27 24",
		primary,
		1.4,
		`<g transform="translate(0 1.9) scale(1.35)">${sliders(5, 15, 8.5)}</g>`,
	),
	allDetails: gridLines(
		searchBox,
		primary,
		'<path d="M5 2.8v7.7M5 15.7v5.5M12 2.8v2.7M12 10.7v10.5M19 2.8v9.7M19 17.7v3.5"/><circle cx="5" cy="13.1" r="2.6"/><circle cx="12" cy="8.1" r="2.6"/><circle cx="19" cy="15.1" r="2.6"/>',
	),
};
