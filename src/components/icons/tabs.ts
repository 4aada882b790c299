/*
 * Builds the SVG pictures of five tabs, each in a version at rest and one for the current tab, and
 * exports them as one table keyed by icon name. Three tabs share a helper that takes a flag and
 * picks the colours itself; the other two receive their colours from the table. The grey and the
 * blue are shared by both ways.
 */
import { drawn, round } from "./draw";
import type { IconEntry, IconTable } from "./entry";

/**
 * At rest the middle sets no fill of its own: it inherits this grey from the outer group and is
 * thinned to 0.2 opacity.
 */
const grey = "#ACA9BB";
/**
 * The middle of a current tab does not inherit this blue, because its group sets the pale #B2F0FB.
 * The table hands the same pair to pharmacy and more.
 */
const blue = "#26A9E0";

/** A tab's sign: lines in one colour around a soft middle, grey or, for the current tab, blue. */
const sign = (current: boolean, middle: string, lines: string): IconEntry =>
	drawn(
		"0 0 24 24",
		() =>
			`<g fill="${current ? blue : grey}"><g ${current ? 'fill="#B2F0FB"' : 'fill-opacity="0.2"'}>${middle}</g><g fill="none" stroke="currentColor" stroke-width="1.3" ${round}>${lines}</g></g>`,
	);

/**
 * The soft square spans 8 to 16 across and 10 to 18 down, so its centre is 12, 14, where the two
 * strokes of the cross meet. Moving one means moving the other.
 */
const home = (current: boolean) =>
	sign(
		current,
		'<rect x="8" y="10" width="8" height="8" rx="1.8"/>',
		'<path d="m1.8 10.8 8.9-7.9a2 2 0 0 1 2.6 0l8.9 7.9M4.3 8.8v10.2c0 1.2.8 2 2 2h11.4c1.2 0 2-.8 2-2V8.8M12 11.7v4.6M9.7 14h4.6"/>',
	);

/**
 * The even-odd rule turns the cross into a hole in the heart, whichever way the two outlines run.
 * The five binding strokes stand 3.3 apart, from 5.4 to 18.6.
 */
const appointments = (current: boolean) =>
	sign(
		current,
		'<path fill-rule="evenodd" d="M12 19.3c-3.5-2.4-5.2-4.2-5.2-6.2 0-2.9 3.7-3.7 5.2-1.2 1.5-2.5 5.2-1.7 5.2 1.2 0 2-1.7 3.8-5.2 6.2zM11.4 12.7v1.3h-1.3v1.2h1.3v1.3h1.2v-1.3h1.3V14h-1.3v-1.3z"/>',
		'<rect x="2.2" y="3.8" width="19.6" height="18" rx="3"/><path d="M5.4 1.8v3.8M8.7 1.8v3.8M12 1.8v3.8M15.3 1.8v3.8M18.6 1.8v3.8M2.2 8.3h19.6"/>',
	);

/**
 * This cross is an outline, not two strokes, so it sets a width of 0.9 over the inherited 1.3. It
 * shares the centre 12, 15.8 with the soft square.
 */
const medicalFile = (current: boolean) =>
	sign(
		current,
		'<rect x="8.2" y="12" width="7.6" height="7.6" rx="1.6"/>',
		'<path d="M5.5 8.3V3.5c0-1 .7-1.7 1.7-1.7h7.3l4 4v2.5M14.5 1.8v2.5c0 .9.6 1.5 1.5 1.5h2.5M8.5 6h3M1.8 10.3c0-1.2.8-2 2-2h4.4c.6 0 1 .2 1.4.6l.8.8c.4.4.8.6 1.4.6h8.4c1.2 0 2 .8 2 2v7.9c0 1.2-.8 2-2 2H3.8c-1.2 0-2-.8-2-2z"/><path d="M11.2 13.4h1.6v1.6h1.6v1.6h-1.6v1.6h-1.6v-1.6H9.6V15h1.6z" stroke-width="0.9"/>',
	);

/** A staff with two wings, and a snake around it. */
const pharmacy = (staff: string, wings: string) =>
	drawn(
		"0 0 24 24",
		() =>
			`<g><path fill="${wings}" d="M11.3 8.6C9 9.6 6.8 9.7 5 8.7c1-.1 1.7-.4 2.3-.9C5 8 3 7.3 1.9 5.9c1 .1 1.9 0 2.7-.3C2.5 5.2 1 4 .5 2.5c3.6 1.7 8 1 10.8 2.7zM12.7 8.6c2.3 1 4.5 1.1 6.3.1-1-.1-1.7-.4-2.3-.9 2.3.2 4.3-.5 5.4-1.9-1 .1-1.9 0-2.7-.3 2.1-.4 3.6-1.6 4.1-3.1-3.6 1.7-8 1-10.8 2.7z"/><g fill="none" stroke="${staff}" stroke-width="1.4" ${round}><circle cx="12" cy="2.3" r="1.5"/><path d="M12 3.9v19.3M8.3 11.8c.2-1.3 1.5-1.8 3.2-1.5 2.3.4 4.4 1.2 4.4 2.9 0 2.8-7.4 1.8-7.4 4.5 0 2 5.3 1.3 5.3 3.3 0 .8-.8 1.2-1.8 1.3"/></g></g>`,
	);

/** Four squares, the last of which stands on its corner. */
const more = (viewBox: string, squares: string, turned: string) =>
	drawn(
		viewBox,
		() =>
			`<g><g fill="none" stroke="${squares}" stroke-width="1.5"><rect x="2.5" y="2" width="7.8" height="7.8" rx="2.3"/><rect x="13.7" y="2" width="7.8" height="7.8" rx="2.3"/><rect x="2.5" y="13.2" width="7.8" height="7.8" rx="2.3"/></g><rect x="13.8" y="13.3" width="7.6" height="7.6" rx="1.9" transform="rotate(45 17.6 17.1)" fill="${turned}"/></g>`,
	);

/**
 * The shapes of more are alike in both entries, but the view box is 23 or 24 high. The turned
 * square fits either: its corner reaches at most 17.1 + 5.4 = 22.5.
 */
export const tabIcons: IconTable = {
	homeServiceIcon: home(false),
	activeHomeIcon: home(true),
	appntTabIcon: appointments(false),
	activeAppntIcon: appointments(true),
	medicalTabIcon: medicalFile(false),
	activeMedIcon: medicalFile(true),
	PharmaIcon: pharmacy(grey, "#EEEEF1"),
	activePharmaIcon: pharmacy(blue, "#B2F0FB"),
	tabMoreIcon: more("0 0 24 23", grey, "#EEEEF1"),
	activeTabMoreIcon: more("0 0 24 24", blue, "#B2F0FB"),
};
