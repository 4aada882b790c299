/*
 * Draws icons through both components and reads the resulting page: the view box tells which
 * drawing was chosen, the stroke which colour it got. The table of cases covers names that exist;
 * the last test covers a name that neither table has, where an empty place of the asked size must
 * remain.
 */
import { expect, test } from "vitest";
import { draw } from "../../../tests/drawn";
import { type IconProps, IKON, TalvoIcon } from ".";

/**
 * Takes the first svg in the whole document, so a test should have just one icon on the page when
 * it calls this.
 */
const shown = () => document.querySelector("svg");
/** What the lines of the drawing are painted with, on the shape itself or on a group around it. */
const line = () =>
	shown()
		?.querySelector("path")
		?.closest('[stroke]:not([stroke="none"])')
		?.getAttribute("stroke");

/**
 * A row holds the end of the test's title, the component, its props, then the expected view box
 * and line colour. The last two rows ask for the same name, uploadIcon, and tell the tables apart
 * by the box: 25 by 28 against 20 by 20. The colour #26A9E0 reaches the main table's drawing
 * through the theme's primary colour, so changing the theme changes this row.
 */
const cases: [string, typeof IKON, IconProps, string, string][] = [
	[
		"takes its caller's colour where screens recolour it",
		IKON,
		{ name: "backBtnIcon", fill: "white" },
		"0 0 25 18",
		"white",
	],
	[
		"keeps a colour that is part of the drawing",
		IKON,
		{ name: "backgroundBlur", fill: "#000" },
		"0 0 24 24",
		"#fff",
	],
	[
		"of the main table is drawn by IKON",
		IKON,
		{ name: "uploadIcon" },
		"0 0 25 28",
		"#26A9E0",
	],
	[
		"with the same name in the smaller table is drawn by TalvoIcon",
		TalvoIcon,
		{ name: "uploadIcon" },
		"0 0 20 20",
		"#706E7C",
	],
];

// Vitest spreads a row over the arguments and puts its first item in place of %s, which is why the
// function itself ignores that item.
test.each(cases)("an icon %s", (_, Icon, props, viewBox, colour) => {
	draw(<Icon {...props} />);
	expect(shown()?.getAttribute("viewBox")).toBe(viewBox);
	expect(line()).toBe(colour);
});

// Both components are tried because they look names up differently: IKON through findIcon,
// TalvoIcon in logo and then in ExtraIconSet. The width is given as text and the height as a
// number, and both have to come out as pixels.
test.each([IKON, TalvoIcon])(
	"a name without a drawing leaves its place empty",
	(Icon) => {
		// Letter case counts.
		draw(<Icon name="BACKBTNICON" width="13" height={20} />);
		expect(shown()).toBeNull();
		// The first element inside the container that the icon was drawn into, here the empty
		// view.
		const place = document.querySelector<HTMLElement>("body > div > *");
		expect(place?.style.width).toBe("13px");
		expect(place?.style.height).toBe("20px");
	},
);
