import { theme } from "../../theme/theme";
import { drawn, gridLines, inkLines, lines } from "./draw";
import type { IconTable } from "./entry";
import { markShape } from "./logo";
import { outline } from "./outlines";

const { primary } = theme.colors;
const row = "0 0 36 36";

const watermark = (viewBox: string, place: string) =>
	drawn(
		viewBox,
		() =>
			`<g opacity="0.0826590402"><path d="${markShape}" transform="${place}" fill="${primary}"/></g>`,
	);

const eye = "0 0 26 16";
const openEye =
	'<path d="M1 8c3.2-4.7 7.2-7 12-7s8.8 2.3 12 7c-3.2 4.7-7.2 7-12 7S4.2 12.7 1 8z"/><circle cx="13" cy="8" r="3.7"/><circle cx="13" cy="8" r="1.3" fill="#A5A5A5" stroke="none"/>';

/** Another service's sign on its white disc. */
const service = (sign: string) =>
	drawn(
		"0 0 42 42",
		() =>
			`<g stroke="#D8D8D8" stroke-width="1"><circle cx="21" cy="21" r="20" fill="#FFFFFF"/><g stroke="none">${sign}</g></g>`,
	);

const flagOf = (blue: string, pale: string, red: string) =>
	`<path fill="${blue}" d="M0 0h496v336H0z"/><path d="M0 0l496 336M496 0 0 336" stroke="${pale}" stroke-width="66"/><path d="M0 0l496 336M496 0 0 336" stroke="${red}" stroke-width="24"/><path d="M248 0v336M0 168h496" stroke="${pale}" stroke-width="112"/><path d="M248 0v336M0 168h496" stroke="${red}" stroke-width="66"/>`;

/** Signing in, and what people keep about themselves. */
export const account: IconTable = {
	TalvoWaterMark1: watermark(
		"0 0 117 157",
		"rotate(-10 58.5 78.5) translate(2.5 24.5) scale(1.75)",
	),
	TalvoWaterMark2: watermark(
		"0 0 81 165",
		"rotate(-50 40.5 82.5) translate(2.1 45.3) scale(1.2)",
	),
	PasswordIcon: lines(eye, "#A5A5A5", 1.5, openEye),
	PasswordClosedIcon: lines(
		eye,
		"#A5A5A5",
		1.5,
		`${openEye}<rect x="12.3" y="-1.7" width="1.4" height="19.4" rx="0.7" transform="rotate(-45 13 8)" fill="#A5A5A5" stroke="none"/>`,
	),
	GoogleOvalIcon: service(
		'<g fill="none" stroke-width="3.8"><path d="M14.4 24.8a7.6 7.6 0 0 1 0-7.6" stroke="#FBBB00"/><path d="M21 21h9.4M28.6 21a7.6 7.6 0 0 1-2.7 5.8" stroke="#518EF8"/><path d="M26.2 26.55a7.6 7.6 0 0 1-11.8-1.75" stroke="#28B446"/><path d="M14.4 17.2a7.6 7.6 0 0 1 11.8-1.7" stroke="#F14336"/></g>',
	),
	FacebookOvalIcon: service(
		'<path fill="#385C8E" d="M22.8 32v-9.7h3.3l.5-3.8h-3.8v-2.4c0-1.1.3-1.9 1.9-1.9h2v-3.4c-.4 0-1.5-.2-2.9-.2-2.9 0-4.9 1.8-4.9 5v2.9h-3.3v3.8h3.3V32z"/>',
	),
	TwitterOvalIcon: service(
		'<path fill="#03A9F4" d="M10.5 27.5c2.3.3 4.5-.3 6.2-1.7-2-.1-3.5-1.3-4.1-3 .7.1 1.3.1 1.9-.1-2.1-.5-3.5-2.3-3.5-4.3.6.3 1.3.5 2 .6-2-1.4-2.5-3.9-1.3-5.9 2.3 2.7 5.5 4.4 9 4.5-.7-3.1 1.5-5.6 4.3-5.6 1.3 0 2.4.5 3.2 1.4 1-.2 1.9-.6 2.7-1.1-.3 1-1 1.9-1.9 2.4.9-.1 1.7-.3 2.5-.7-.6.9-1.3 1.6-2.2 2.3.3 7.3-5.3 12.9-12.3 12.9-2.4 0-4.7-.6-6.5-1.7z"/>',
	),

	addFamilyMember: gridLines(row, primary, outline.addPerson),
	addnewfamilymember: gridLines("0 0 15 15", primary, outline.addPerson),
	profilePatientList: gridLines("0 0 21 20", primary, outline.addPerson),
	editfamilyMember: gridLines("0 0 14 15", primary, outline.pencil),
	country: gridLines(row, primary, outline.flag),
	profileCountry: gridLines("0 0 18 20", primary, outline.flag, 1.8, 23),
	changePassword: gridLines(row, primary, outline.padlock),
	profileChangePassword: gridLines(
		"0 0 22 21",
		primary,
		'<path d="M20.2 8A9.2 9.2 0 1 0 21.2 12M20.8 3.3V8h-4.7"/><rect x="8" y="11" width="8" height="6" rx="1.6"/><path d="M9.8 11V9.7a2.2 2.2 0 0 1 4.4 0V11"/>',
		1.7,
	),
	logOut: gridLines(row, primary, outline.leave),
	profileLogout: gridLines("0 0 20 20", primary, outline.leave),
	SignInandUp: gridLines(
		row,
		primary,
		'<circle cx="9.5" cy="7.8" r="4.3"/><path d="M2 20.8c.5-4.2 3.3-6.5 7.5-6.5 1 0 1.9.1 2.7.3M14.5 17.7H22M19 14.5l3.2 3.2-3.2 3.2"/>',
	),
	disableprofileImage: inkLines(
		"0 0 18 22",
		"#797979",
		1.8,
		'<circle cx="9" cy="5.8" r="4.7"/><path d="M1 20.9c.4-5 3.3-7.6 8-7.6s7.6 2.6 8 7.6z"/>',
	),
	// The flag is wider than its box, and is cut only by the place that it is given.
	british: drawn(
		"0 0 400 600",
		() =>
			`<g transform="translate(-48 132)"><defs><clipPath id="flag"><rect width="496" height="336" rx="44"/></clipPath><clipPath id="low"><path d="M0 168h496v168H0z"/></clipPath></defs><g clip-path="url(#flag)">${flagOf("#29337A", "#FFFFFF", "#E51D35")}<g clip-path="url(#low)">${flagOf("#1B265B", "#D9ECED", "#AF0026")}<path d="M0 326h182v10H0zM314 326h182v10H314z" fill="#111D49"/></g></g></g>`,
	),
};
