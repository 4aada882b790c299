/*
 * Makes the table of chevrons, arrows, crosses and swipe bars by pairing a few shared paths with a
 * box, a colour and a line width. A shape is drawn for one box only, so path and box have to be
 * chosen together: open and close for the 16 by 10 box, forward and back for 16 by 16, the crosses
 * for 12 by 12 or 24 by 24. Entries that need a filled shape, such as downArrawIcon and
 * backgoundBlueRightArrow, carry their own markup. Everything is built once, when the module
 * loads.
 */
import { theme } from "../../theme/theme";
import { inkLines, lines } from "./draw";
import type { IconTable } from "./entry";
import { outline } from "./outlines";

/**
 * Taken from the theme at load and written into the markup then, so the table keeps these values
 * for as long as the module lives.
 */
const { primary, titleBlue, newgray, thinGray, white, black } = theme.colors;

/** The signs that open and close a section. */
const fold = "0 0 16 10";
/**
 * A chevron pointing down, from 3, 2.8 through 8, 7.8 to 13, 2.8. It is as wide and as high as
 * close, so a section that swaps one for the other does not make its sign jump in size.
 */
const open = '<path d="m3 2.8 5 5 5-5"/>';
/**
 * Points up: 3, 7.3 through 8, 2.3 to 13, 7.3. The tip is 2.3 from the top, which leaves room for
 * half of the line of 2 and for its corner.
 */
const close = '<path d="m3 7.3 5-5 5 5"/>';

/** Small arrows that lead on, or back. */
const way = "0 0 16 16";
/**
 * The shaft stops at 13.5, a little short of the tip at 13.7, so its end stays hidden inside the
 * head and does not stick out of the point.
 */
const forward = '<path d="M2.3 8h11.2M9 3.3 13.7 8 9 12.7"/>';
/**
 * The exact mirror of forward in the 16 wide box: each x becomes 16 - x, so 13.7 turns into 2.3
 * and 9 into 7. Change one and the other has to follow, or arrows shown side by side stop
 * matching.
 */
const back = '<path d="M13.7 8H2.5M7 3.3 2.3 8 7 12.7"/>';

/**
 * The second stroke starts with a relative move from the end of the first: from 9.5, 9.5 up to
 * 9.5, 2.5, then down to 2.5, 9.5. Altering the first stroke thus shifts the second. The cross is
 * centred on 6, 6, for a box of 12.
 */
const smallCross = '<path d="m2.5 2.5 7 7m0-7-7 7"/>';
/**
 * Centred on 12, 12 for a box of 24, with both strokes given from their own absolute start.
 */
const bigCross = '<path d="M5.5 5.5l13 13M18.5 5.5l-13 13"/>';

/**
 * Some names share one look, as DropDownIcon and chevrondown do, because callers ask by name. A
 * new name must not stand in another theme's table as well; iconSet.test.ts checks that. Both
 * swipe bars are 44 long and lie in the middle of their boxes: 28 to 72 in a width of 100, and 8
 * to 52 in a width of 60.
 */
export const folds: IconTable = {
	BlueDropDownDownArrow: inkLines(fold, primary, 2, open),
	blueDropDownUpArrow: inkLines(fold, primary, 2, close),
	darkDropDownDownArrow: inkLines(fold, titleBlue, 2, open),
	darkDropDownUpArrow: inkLines(fold, titleBlue, 2, close),
	blackDropDownDownArrow: inkLines(fold, black, 2, open),
	blackDropDownUpArrow: inkLines(fold, black, 2, close),
	greyDropDownUpArrow: inkLines(fold, newgray, 2, close),
	primaryArrowDownIcon: inkLines(fold, primary, 2, open),
	primaryArrowDownDownIcon: inkLines(fold, primary, 2, close),
	DropDownIcon: inkLines(fold, newgray, 2, open),
	chevrondown: inkLines(fold, newgray, 2, open),
	lightgreyArrow: inkLines(fold, thinGray, 1.8, open),
	downArrawIcon: {
		viewBox: "0 0 14 8",
		svg: '<g fill="#FFFFFF"><path d="M1.7 .4 7 5.5l5.3-5.1a1.05 1.05 0 0 1 1.45 1.5l-6 5.8a1.05 1.05 0 0 1-1.5 0l-6-5.8A1.05 1.05 0 0 1 1.7 .4z"/></g>',
	},
	whiteDownIcon: inkLines("0 0 24 24", white, 2.2, outline.down),

	RightPointingBlueArrow: inkLines(way, primary, 1.8, forward),
	RightPointingArrow: inkLines(way, titleBlue, 1.8, forward),
	LeftPointingArrow: inkLines(way, titleBlue, 1.8, back),
	right_arrow: inkLines(way, newgray, 1.8, forward),
	right_arrow_blue: inkLines(way, primary, 1.8, forward),
	right_arrow_white: inkLines(way, white, 1.8, forward),
	backgoundBlueRightArrow: {
		viewBox: "0 0 20 20",
		svg: `<g fill="${primary}"><circle cx="10" cy="10" r="10"/><path d="m8.3 5.8 4.2 4.2-4.2 4.2" fill="none" stroke="#FFFFFF" stroke-width="1.9" stroke-linecap="round" stroke-linejoin="round"/></g>`,
	},
	circleArrowIcon: inkLines(
		"0 0 24 24",
		primary,
		1.6,
		`${outline.ring}<path d="M8 12h8M12.8 8.5l3.5 3.5-3.5 3.5"/>`,
	),

	CloseIcon: inkLines("0 0 24 24", newgray, 2, bigCross),
	searchcross: inkLines("0 0 24 24", newgray, 2.3, bigCross),
	blackCrossIcon: inkLines("0 0 24 24", black, 1.9, bigCross),
	aptCrossIcon: inkLines("0 0 24 24", newgray, 1.9, bigCross),
	greyCrossIcon: inkLines("0 0 12 12", newgray, 1.6, smallCross),

	// Asked at several heights over half a sheet's width: the bar keeps its middle.
	ShipToLocationSwipeIcon: lines(
		"0 0 100 5",
		"#D8DEE6",
		4,
		'<path d="M28 2.5h44"/>',
	),
	ModalSwipeIcon: lines("0 0 60 5", "#D8DEE6", 4, '<path d="M8 2.5h44"/>'),
};
