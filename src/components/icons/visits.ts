/*
 * Builds one table of icons in three manners: finished markup with a view box of its own, line
 * drawings in a given colour, and tinted drawings with a pale fill under a primary outline. Shared
 * outlines are extended by joining strings, so a calendar with a tick is the plain calendar
 * followed by the path of the tick. The order in such a string is the order of painting, and later
 * parts cover earlier ones. Entries made through drawn pass a function that returns the markup,
 * while the literal ones hold the string itself.
 */
import { theme } from "../../theme/theme";
import { drawn, inkLines, round } from "./draw";
import type { IconTable } from "./entry";
import { markShape } from "./logo";
import { outline } from "./outlines";

/**
 * Colour alone tells some entries apart: gryClndr, scheduleIcon and sessionCalendarIcon are the
 * same calendar in newgray, thinGray and primary. The values are read once, when the module loads,
 * so assigning other theme colours later leaves these icons as they were.
 */
const { primary, newgray, thinGray } = theme.colors;
/**
 * Base colour of the two green shields. insured paints the whole shield in it and then lays the
 * darker shade over the right half, from x = 12 outwards. The shade #109A72 stands beside it in
 * the entries, so a change of this green usually calls for a matching change there.
 */
const green = "#19BA8A";

/**
 * Outlines and the paths added to them line up only because both use these coordinates. The tick
 * of vistCalendar, for instance, runs from 8.5, 15.3 down to 10.9, 17.6 and up to 15.5, 13, which
 * is below the middle of the box. Entries such as record_icon, on 16 by 20, cannot trade paths
 * with these without a scale.
 */
const box = "0 0 24 24";
/**
 * Lines only, in a single colour. The default width is 1.7; reschduleIcon takes 1.6 for its denser
 * drawing, and nextDaySlotCalendarIcon takes 1.9.
 */
const sign = (colour: string, shapes: string, width = 1.7) =>
	inkLines(box, colour, width, shapes);
/**
 * Fill and stroke are set on the group, and a shape inherits both unless it says otherwise: the
 * pill in mytalvoPresciption sets a white fill and keeps the primary outline. SVG fills an open
 * path as though its ends were joined, so marks added on top should be straight strokes, which
 * enclose nothing. An open curve would gain a pale patch.
 */
const tinted = (shapes: string) =>
	drawn(
		box,
		() =>
			`<g fill="#D3EEF9" stroke="${primary}" stroke-width="1.5" ${round}>${shapes}</g>`,
	);

/**
 * The calendar's edge is left open at the lower right: it starts at 20.7, 10.5, runs over the top
 * and down the left side, and ends at 10, 20.8. The gap holds two arcs of radius 4, each ending at
 * the corner of its arrowhead, near 21, 15 and 14, 20. A closed edge would run through the arrows.
 * Being open, the path is meant for sign, not for tinted.
 */
const calendarAgain =
	'<path d="M20.7 10.5V7.8a3 3 0 0 0-3-3H6.3a3 3 0 0 0-3 3v10a3 3 0 0 0 3 3H10M8 2.8v4M16 2.8v4M3.3 10h17.4M13.5 17.3a4 4 0 0 1 7.3-2.2M21.8 18a4 4 0 0 1-7.3 2.2M21.3 12.5v2.7h-2.7M14 22.8v-2.7h2.7"/>';

/** A shield with a cross: readable beside a label and as the emblem of a page. */
const insured = (colour: string, shade: string) =>
	drawn(
		box,
		() =>
			`<g fill="${colour}"><path d="M12 1.5c2.8 2.1 5.8 3 9.1 3.1.5 8.1-1.9 14.1-9.1 17.9C4.8 18.7 2.4 12.7 2.9 4.6 6.2 4.5 9.2 3.6 12 1.5z"/><path fill="${shade}" d="M12 1.5c2.8 2.1 5.8 3 9.1 3.1.5 8.1-1.9 14.1-9.1 17.9z"/><path d="M12 7.5v8.6M7.7 11.8h8.6" fill="none" stroke="#FFFFFF" stroke-width="2.5" stroke-linecap="round"/></g>`,
	);

/** Appointments, records, places and insurance. */
export const visits: IconTable = {
	TabMenuHomeIcon: {
		viewBox: "0 0 23 21",
		svg: '<g fill="#939598" fill-rule="nonzero"><path d="M1.5 10.3 11.5 1.5l10 8.8M4.3 8.5v8.7a2.3 2.3 0 0 0 2.3 2.3h2.6v-6.2h4.6v6.2h2.6a2.3 2.3 0 0 0 2.3-2.3V8.5" fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/></g>',
	},
	TabMenuDiscountIcon: {
		viewBox: "0 0 23 24",
		svg: '<g fill="#939598"><path fill-rule="evenodd" d="M11.5 .5l2.7 2 3.4-.3 1.3 3.1 2.9 1.7-.8 3.3 1.5 2.9-2.3 2.4-.2 3.4-3.3.8-1.9 2.8-3.3-.9-3.3.9-1.9-2.8-3.3-.8-.2-3.4L.5 13.2 2 10.3 1.2 7l2.9-1.7 1.3-3.1 3.4.3zm0 2.2L9.3 4.3l-2.8-.2-1 2.5-2.4 1.5.6 2.7-1.2 2.4 1.9 2 .2 2.7 2.7.7 1.5 2.3 2.7-.7 2.7.7 1.5-2.3 2.7-.7.2-2.7 1.9-2-1.2-2.4.6-2.7-2.4-1.5-1-2.5-2.8.2zM8 7a2.5 2.5 0 1 1 0 5 2.5 2.5 0 0 1 0-5zm0 1.5a1 1 0 1 0 0 2 1 1 0 0 0 0-2zM15 12.5a2.5 2.5 0 1 1 0 5 2.5 2.5 0 0 1 0-5zm0 1.5a1 1 0 1 0 0 2 1 1 0 0 0 0-2zM15.1 7.3a.8 .8 0 0 1 1.1 1.1l-8.3 8.8a.8 .8 0 0 1-1.1-1.1z"/></g>',
	},
	TabMenuCalenderIcon: {
		viewBox: "0 0 20 20",
		svg: '<g fill="#939598" fill-rule="nonzero"><path fill-rule="evenodd" d="M5 0a.8 .8 0 0 1 .8 .8V2h6.4V.8a.8 .8 0 0 1 1.6 0V2H15a3 3 0 0 1 3 3v3.6a6.5 6.5 0 0 0-1.5-.7V7h-15v7.5A1.5 1.5 0 0 0 3 16h4.6c.1 .5 .3 1 .5 1.5H3a3 3 0 0 1-3-3V5a3 3 0 0 1 3-3h1.2V.8A.8 .8 0 0 1 5 0zM14 9a5.5 5.5 0 1 1 0 11 5.5 5.5 0 0 1 0-11zm0 1.5a4 4 0 1 0 0 8 4 4 0 0 0 0-8zm0 1.1a.7 .7 0 0 1 .7 .7v2l1.3.9a.7 .7 0 0 1-.8 1.2l-1.6-1.1a.7 .7 0 0 1-.3-.6v-2.4a.7 .7 0 0 1 .7-.7z"/><circle cx="3.4" cy="8.9" r="0.85"/><circle cx="5.9" cy="8.9" r="0.85"/><circle cx="8.4" cy="8.9" r="0.85"/><circle cx="10.9" cy="8.6" r="0.85"/><circle cx="3.4" cy="11.4" r="0.85"/><circle cx="5.9" cy="11.4" r="0.85"/><circle cx="3.4" cy="13.9" r="0.85"/><circle cx="5.9" cy="13.9" r="0.85"/></g>',
	},
	blueLogoIcon: {
		viewBox: "0 0 147 41",
		svg: `<g stroke="none" fill="none" fill-rule="evenodd"><g fill="${primary}"><path transform="translate(0 1) scale(0.63)" d="${markShape}"/><path d="M51 6h22a2.5 2.5 0 0 1 0 5h-8.4v23.4a2.6 2.6 0 0 1-5.2 0V11H51a2.5 2.5 0 0 1 0-5z"/><path d="M82.5 14.5c2.6 0 4.9 1 6.6 2.7v-.1a2.4 2.4 0 0 1 4.8 0v17.3a2.4 2.4 0 0 1-4.8 0v-.1a9.3 9.3 0 0 1-6.6 2.7c-5.7 0-10-4.9-10-11.25s4.3-11.25 10-11.25zm.8 4.7c-3.4 0-5.9 2.8-5.9 6.55s2.5 6.55 5.9 6.55 5.9-2.8 5.9-6.55-2.5-6.55-5.9-6.55z"/><path d="M101 4a2.5 2.5 0 0 1 2.5 2.5v27.9a2.5 2.5 0 0 1-5 0V6.5A2.5 2.5 0 0 1 101 4z"/><path d="M107.4 18a2.5 2.5 0 0 1 4.6-2l4.9 12.7 4.9-12.7a2.5 2.5 0 0 1 4.6 2l-7 17a2.7 2.7 0 0 1-5 0z"/><path d="M135.5 14.5a11.25 11.25 0 1 1 0 22.5 11.25 11.25 0 0 1 0-22.5zm0 4.7a6.55 6.55 0 1 0 0 13.1 6.55 6.55 0 0 0 0-13.1z"/></g></g>`,
	},
	mapIcon: {
		viewBox: "0 0 12 16",
		svg: '<g fill="#FFFFFF" fill-rule="nonzero"><path d="M6 0a6 6 0 0 1 6 6c0 3-2 6.1-5.3 9.7a1 1 0 0 1-1.4 0C2 12.1 0 9 0 6a6 6 0 0 1 6-6zM6 3.6a2.4 2.4 0 1 0 0 4.8 2.4 2.4 0 0 0 0-4.8z" fill-rule="evenodd"/></g>',
	},
	markerValue: {
		viewBox: "0 0 50 50",
		svg: `<g transform="translate(1 1)"><circle cx="24" cy="24" r="12" fill="#7A95F6"/><circle cx="24" cy="24" r="6" fill="${primary}" stroke="#FFFFFF" stroke-width="2"/><circle cx="24" cy="24" r="23.5" fill="#C6D1F8" opacity="0.702706473" stroke="${primary}" stroke-width="0.5"/></g>`,
	},

	gryClndr: sign(newgray, outline.calendar),
	calenderIcon: tinted(outline.calendar),
	scheduleIcon: sign(thinGray, outline.calendar),
	sessionCalendarIcon: sign(primary, outline.calendar),
	vistCalendar: sign(
		primary,
		`${outline.calendar}<path d="m8.5 15.3 2.4 2.3 4.6-4.6"/>`,
	),
	nextDaySlotCalendarIcon: sign(
		primary,
		`${outline.calendar}<path d="M8.5 15.3h7M12.8 12.7l2.7 2.6-2.7 2.6"/>`,
		1.9,
	),
	reschduleIcon: sign(primary, calendarAgain, 1.6),

	record_icon: inkLines(
		"0 0 16 20",
		primary,
		1.5,
		'<path d="M3.3 1h6.5L15 6.2v10.5A2.3 2.3 0 0 1 12.7 19H3.3A2.3 2.3 0 0 1 1 16.7V3.3A2.3 2.3 0 0 1 3.3 1zM9.8 1v5.2H15M4.5 10.5h7M4.5 14.5h4.5"/>',
	),
	reports_Ikon: tinted(outline.sheet + outline.writing),
	reportIcon: tinted(
		`${outline.sheet}<path d="M8 17.5V15M12 17.5v-6M16 17.5v-4"/>`,
	),
	mytalvoFile: tinted(
		'<path d="M3 7a2.5 2.5 0 0 1 2.5-2.5h3.7l2.3 2.5h7A2.5 2.5 0 0 1 21 9.5v8a2.5 2.5 0 0 1-2.5 2.5h-13A2.5 2.5 0 0 1 3 17.5z"/><path d="M12 10.5v6M9 13.5h6"/>',
	),
	mytalvoPresciption: tinted(
		`${outline.sheet}<rect x="7" y="13" width="10" height="4" rx="2" fill="#FFFFFF"/><path d="M12 13v4M8 9.3h3"/>`,
	),

	MapIcon: drawn(
		box,
		() =>
			`<g fill="${primary}"><ellipse cx="12" cy="20.8" rx="6.5" ry="1.9" fill="#D3EEF9"/><path d="M12 1.5a7.8 7.8 0 0 1 7.8 7.8c0 3.6-2.6 7.5-7.1 11.6a1 1 0 0 1-1.4 0C6.8 16.8 4.2 12.9 4.2 9.3A7.8 7.8 0 0 1 12 1.5z"/><circle cx="12" cy="9.3" r="3.2" fill="#FFFFFF"/></g>`,
	),
	locationMarkerIcon: sign(primary, outline.pin),

	insuranceNew: insured(primary, "#1587C2"),
	insuranceIcon: insured(green, "#109A72"),
	kidsVacinationInsuranceIcon: insured(green, "#109A72"),
};
