/*
 * Builds a table of health drawings, keyed by icon name, out of SVG markup. An entry is either a
 * plain object holding viewBox and svg, or the result of drawn or lines, which take the view box
 * first and the markup, or a function returning it, last. Shapes used more than once are kept
 * apart as path data or small functions, so two blood bags share one body and two cases one
 * outline. The theme's primary colour is read once, while the module loads, so assigning a new one
 * to the theme later does not recolour an entry already built.
 */
import { theme } from "../../theme/theme";
import { drawn, fitted, lines, round } from "./draw";
import type { IconTable } from "./entry";
import { outline } from "./outlines";

/**
 * Path data alone, without an element or a colour, so that each user picks its own fill and
 * transform. The shape is symmetrical about x = 0 and runs from -8 to 8 across, with the notch at
 * y = -5.2 and the point at y = 7. A translate therefore sets where its middle line falls, not a
 * corner. On the donor card, translate(8 11.2) scale(0.4) makes it 6.4 wide, from x = 4.8 to 11.2,
 * with the point at y = 14. Moving the path off its origin would shift it wherever it is placed.
 */
export const heart =
	"M0 7C-5.7 2.9-8-.2-8-3.1c0-4.7 5.9-6.1 8-2.1 2.1-4 8-2.6 8 2.1C8-.2 5.7 2.9 0 7z";
/**
 * Also bare path data around its own origin: 13 wide, from y = -9.5 at the tip to y = 9 at the
 * foot, where a half circle of radius 6.5 closes it. In newbloodcardicon, translate(74 37)
 * scale(3.7) makes it span about 50 to 98 across and 1.9 to 70.3 down, which just fits the 104
 * wide view box. A scale on the same path also thins or thickens its stroke: the small drop of
 * bloodTypeIkon asks for 1.2 at scale .66 and gets about 0.79. Check those sums before changing
 * either the shape or a scale.
 */
export const drop =
	"M0-9.5C3.5-5 6.5-1.3 6.5 2.5a6.5 6.5 0 0 1-13 0C-6.5-1.3-3.5-5 0-9.5z";

/** The full and the empty bag differ in what runs through them. */
const packet = (contents: string, blood: string) =>
	drawn(
		"0 0 20 20",
		() =>
			`<defs><linearGradient id="bag" x2="0.2" y2="0.2"><stop stop-color="#E3DFEE"/><stop offset="1" stop-color="#E5E6E7"/></linearGradient><linearGradient id="label" x2="1" y2="1"><stop stop-color="#F0F1F1"/><stop offset="1" stop-color="#E5E6E7"/></linearGradient><linearGradient id="rule" x2="1" y2="0"><stop stop-color="#DDE0E0"/><stop offset="1" stop-color="#D5D6D8"/></linearGradient><linearGradient id="port" x2="0" y2="1"><stop stop-color="#D0D3D3"/><stop offset="1" stop-color="#AAAEB1"/></linearGradient>${blood}</defs><path d="M11.7 2.8V2.5c0-2.3 4-2.3 4 .2v12c0 2.7 3 2.7 3 0V11" fill="none" stroke="${contents}" stroke-width="1.1" stroke-linecap="round"/><path d="M4.2 1.7h1.7v3H4.2zM7.4 1.7h1.7v3H7.4zM10.7 2h1.9v2.7h-1.9z" fill="url(#port)"/><rect x="2" y="3.7" width="12.5" height="15" rx="2.7" fill="url(#bag)"/><rect x="3.1" y="5.1" width="10.3" height="12.5" rx="1.8" fill="${contents}"/><rect x="5" y="7" width="6.5" height="8.2" rx=".7" fill="url(#label)"/><path d="M6 8.1h4.5v.5H6zM6 9.3h4.5v.5H6zM6 10.5h4.5v.5H6zM6 11.7h4.5v.5H6zM6 12.9h4.5v.5H6zM6 14.1h2.7v.5H6z" fill="url(#rule)"/>`,
	);

/**
 * One outline for both the coloured and the grey case, so a change of shape reaches the two
 * together and only the colour is passed in. The body runs from x = .8 to 16.2 and down to y =
 * 13.3 in a 17 by 14 box; that margin is needed because a stroke lies half outside its path and
 * would be cut off at the edge. Handle, body and the upright of the plus share the middle line x =
 * 8.5, so widening one means moving its start by half the difference.
 */
const medicalCase = (colour: string) =>
	lines(
		"0 0 17 14",
		colour,
		1.3,
		'<rect x=".8" y="3.4" width="15.4" height="9.9" rx="2.2"/><path d="M5.6 3.3v-.9A1.6 1.6 0 0 1 7.2.8h2.6a1.6 1.6 0 0 1 1.6 1.6v.9M8.5 6v4.6M6.2 8.3h4.6"/>',
	);

/**
 * Keys are the names icons are looked up by, so odd spellings such as bloodTypeIkon must stay as
 * they are. A fill of url(#id) needs its gradient in the same markup: fillBloodPacket passes both
 * the reference to blood and the gradient, while emptyBloodPacket passes a plain colour. Two
 * entries define a gradient called g; inlined in one page they share that id, so keep them equal.
 * Given to painted, a drawing that opens with a bare group, such as nurseTasksIkon, keeps its
 * colours, but a fill replaces the outer fill="none" of weightLossPensIcon and floods its unfilled
 * shapes.
 */
export const medical: IconTable = {
	fillBloodPacket: packet(
		"url(#blood)",
		'<linearGradient id="blood" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#DD464E"/><stop offset="1" stop-color="#C82E37"/></linearGradient>',
	),
	emptyBloodPacket: packet("#CFCCCC", ""),
	donationPerYear: lines(
		"0 0 13.9999945 13.3437391",
		"#B5B5B5",
		0.8203125,
		'<path d="M6.2 2A5.4 5.4 0 1 0 10.9 10.1L6.2 7.4z"/><path d="M7.9.7a5.5 5.5 0 0 1 4.76 8.25L7.9 6.2z"/>',
	),
	donationSessionTitleIcon: drawn(
		"0 0 22 22",
		() =>
			`<rect width="22" height="22" rx="5" fill="#EDF8FF"/><g transform="translate(13 7.3) scale(0.58)"><path d="${drop}" fill="#FF6B6B"/><path d="M0-.6v6M-3 2.4h6" stroke="#FFF" stroke-width="1.9"/><path d="M.95-.6H0v6h.95V3.35H3v-1.9H.95z" fill="#FCF2F2"/></g><path d="M2 16.2l2.6-2.2c.7-.6 1.4-.8 2.3-.8h4.5c1.5 0 1.6 2 .1 2.2l-2.3.2h3.7l3.7-2c1.4-.7 2.4.8 1.2 1.8l-4.5 3.4c-.6.5-1.3.7-2.2.7H7.7L5.5 21.2 2 18.5z" fill="#FFDECF"/><path d="M8 15.6l1.2 0h2.3c1.5-.2 1.4-2.2-.1-2.2H8.6c.9.3 1.5.6 1.5 1.2-.1.5-.9.8-2.1 1z" fill="#FFBDA8"/>`,
	),
	donorCard: drawn(
		"0 0 16 20",
		() =>
			`<path d="M8 .3c2.2 1.8 4.5 2.5 7.5 2.6.6 8-1.7 13.4-7.5 16.8C2.2 16.3-.1 10.9.5 2.9 3.5 2.8 5.8 2.1 8 .3z" fill="#26A9E0"/><path d="M8 2.5c1.8 1.2 3.5 1.8 5.7 2 .3 6.3-1.5 10.2-5.7 13-4.2-2.8-6-6.7-5.7-13 2.2-.2 3.9-.8 5.7-2z" fill="#FFF"/><path d="M6 6.2h4" stroke="#26A9E0" stroke-width="1.1" stroke-linecap="round"/><g transform="translate(8 11.2) scale(0.4)"><path d="${heart}" fill="#26A9E0"/></g>`,
	),
	bloodTypeIkon: drawn(
		"0 0 22 22",
		() =>
			`<defs><linearGradient id="g" x1="1" y1="1" x2="0" y2="0"><stop offset="0.54" stop-color="#1EB4EB"/><stop offset="1" stop-color="#92F4FE"/></linearGradient></defs><path transform="translate(8.7 10.3) scale(1.06)" d="${drop}" fill="url(#g)"/><path d="M8.7 9.7v6.6M5.4 13h6.6" stroke="#FFF" stroke-width="1.6" stroke-linecap="round"/><path transform="translate(17 15.8) scale(.66)" d="${drop}" fill="url(#g)" stroke="#FFF" stroke-width="1.2"/><path d="M15.2 17.4h3.6" stroke="#FFF" stroke-width="1.3" stroke-linecap="round"/>`,
	),
	newbloodcardicon: drawn(
		"0 0 104 128",
		() =>
			`<path transform="translate(74 37) scale(3.7)" d="${drop}" fill="#F73333"/><path d="M74 32v30M59 47h30" stroke="white" stroke-width="7" stroke-linecap="round"/><path transform="translate(29 91) scale(3.7)" d="${drop}" fill="#F7C0C0"/><path d="M29 86v30M14 101h30" stroke="#F73333" stroke-width="7" stroke-linecap="round"/>`,
	),
	bloodGroupIcon: lines(
		"0 0 15 16",
		"#626262",
		1.1,
		'<path d="M6.3 2.2C9 5.5 11.1 7.7 11.1 10.3a4.8 4.8 0 0 1-9.6 0C1.5 7.7 3.6 5.5 6.3 2.2zM6.5 12.7a2.5 2.5 0 0 0 2.3-2.4M12.2 1.2v4M10.2 3.2h4"/>',
	),
	nurseTasksIkon: {
		viewBox: "0 0 15 15",
		svg: '<g><g fill="#4FE765"><path fill-rule="evenodd" d="M3.3 1.2a1.1 1.1 0 0 1 2.2 0h1.2c.8 0 1.3.5 1.3 1.3v4.7c0 .8-.5 1.3-1.3 1.3H2.1C1.3 8.5.8 8 .8 7.2V2.5c0-.8.5-1.3 1.3-1.3zM2.3 3.5v2.8h4.2V3.5z"/><path d="M4.4 8.3v2.9a2.45 2.45 0 0 0 4.9 0V3.3a1.65 1.65 0 0 1 3.3 0v2.2" fill="none" stroke="#4FE765" stroke-width=".8" stroke-linecap="round"/><rect x="8.5" y="4.7" width="1.6" height="3.7" rx=".6"/><rect x="11.65" y="4.7" width="1.9" height="2.7" rx=".6"/><path d="M12.6 9.2c.9 1.2 1.4 1.9 1.4 2.7a1.4 1.4 0 0 1-2.8 0c0-.8.5-1.5 1.4-2.7z"/></g></g>',
	},
	servicetype: lines(
		"0 0 13.9988453 13.9999727",
		"#808080",
		0.546875,
		'<circle cx="7" cy="3.4" r="2.9"/><path d="M7 2.1v2.6M5.7 3.4h2.6M4.5 13.4h5M5.2 13.4v-1.9c0-.8-.3-1.4-.8-1.9L2.9 8c-.6-.6-1.4.1-.9.8l1.2 1.6M8.8 13.4v-1.9c0-.8.3-1.4.8-1.9L11.1 8c.6-.6 1.4.1.9.8l-1.2 1.6M5.2 13.4c-2.7-1.3-4.6-3-4.6-5.4V5.8c0-.9 1.3-.9 1.3 0v2.1M8.8 13.4c2.7-1.3 4.6-3 4.6-5.4V5.8c0-.9-1.3-.9-1.3 0v2.1"/>',
	),
	consIcon: lines(
		"0 0 14 14",
		"#808080",
		0.520312,
		'<circle cx="7" cy="7" r="6.3"/><path d="M5.9 3.5h2.2v2.4h2.4v2.2H8.1v2.4H5.9V8.1H3.5V5.9h2.4z"/>',
	),
	requestedIcon: lines(
		"0 0 13.6500002 11.088178",
		"#808080",
		0.4703125,
		'<path d="M6.8 10.6C2.9 8 .9 5.9.9 3.7.9.6 5 -.4 6.8 2.3 8.6-.4 12.7.6 12.7 3.7c0 2.2-2 4.3-5.9 6.9zM.3 5.7h3.6l1-2.2 1.6 4.2 1.5-4.4 1.1 2.4h4.25"/>',
	),
	chronicNIkon: {
		viewBox: "0 0 22 22",
		svg: '<defs><linearGradient id="g" x1="1" y1="1" x2="0" y2="0"><stop offset="0.54" stop-color="#1EB4EB"/><stop offset="1" stop-color="#92F4FE"/></linearGradient><linearGradient id="p" x1="0" y1="1" x2="0" y2="0"><stop stop-color="#C9F1FF"/><stop offset="0.5028" stop-color="#E8F4FF"/></linearGradient></defs><g fill="none" stroke="#1EB4EB" stroke-width="1.7" stroke-linecap="round"><path d="M4.5 2.5H3.7c-1 0-1.7.7-1.7 1.7v3.3a5 5 0 0 0 10 0V4.2c0-1-.7-1.7-1.7-1.7h-.8" stroke="url(#g)"/><path d="M7 13v2.8c0 6.3 11 6.3 11 0v-3.5" stroke="url(#g)"/></g><g fill="url(#p)"><rect x="3.9" y="1.2" width="1.9" height="2.6" rx=".8"/><rect x="8.2" y="1.2" width="1.9" height="2.6" rx=".8"/><rect x="5.7" y="11" width="2.6" height="3.2" rx="1"/><circle cx="18" cy="9.8" r="3.2"/></g>',
	},
	presMedicineIcon: {
		viewBox: "0 0 19.53125 20",
		svg: `<path d="M2.5.5H7v4H2.5c-.6 0-1-.4-1-1v-2c0-.6.4-1 1-1z" fill="#457899"/><path d="M7 .5h4.5c.6 0 1 .4 1 1v2c0 .6-.4 1-1 1H7z" fill="#365C75"/><path d="M3.2 1.5h.7v2h-.7zM5 1.5h.7v2H5z" fill="#365C75"/><path d="M8.3 1.5H9v2h-.7zM10.1 1.5h.7v2h-.7z" fill="#274254"/><path d="M2.7 4.5H7v2H2.7z" fill="#C3DAFD"/><path d="M7 4.5h4.3v2H7z" fill="#A1B8D8"/><path d="M2.7 6H7v13.5H2.5c-1 0-1.8-.8-1.8-1.8V8.2C.7 7 1.5 6 2.7 6z" fill="#E4F3FF"/><path d="M7 6h4.3c1.2 0 2 1 2 2.2v9.5c0 1-.8 1.8-1.8 1.8H7z" fill="#C3DAFD"/><path d="M.7 9H7v7.5H.7z" fill="#FF5C5C"/><path d="M7 9h6.3v7.5H7z" fill="#FF3838"/><path d="M6.3 10.5H7V15h-.7v-1.6H4.7v-1.4h1.6z" fill="#E4F3FF"/><path d="M7 10.5h.7V12h1.6v1.4H7.7V15H7z" fill="#C3DAFD"/>
<g transform="translate(15.7 10) rotate(-60) scale(.8)"><path d="M0-2.5h3a2.5 2.5 0 0 1 2.5 2.5H0z" fill="#E4F3FF"/><path d="M0 0h5.5A2.5 2.5 0 0 1 3 2.5H0z" fill="#C3DAFD"/><path d="M0-2.5h-3A2.5 2.5 0 0 0-5.5 0H0z" fill="#5CA2FA"/><path d="M0 0h-5.5A2.5 2.5 0 0 0-3 2.5h3z" fill="#3D6DEF"/></g><g transform="translate(14.3 17.5) scale(.85)"><path d="M0-2.5h3a2.5 2.5 0 0 1 2.5 2.5H0z" fill="#E4F3FF"/><path d="M0 0h5.5A2.5 2.5 0 0 1 3 2.5H0z" fill="#C3DAFD"/><path d="M0-2.5h-3A2.5 2.5 0 0 0-5.5 0H0z" fill="#FF5C5C"/><path d="M0 0h-5.5A2.5 2.5 0 0 0-3 2.5h3z" fill="#FF3838"/></g>`,
	},
	schedule: {
		viewBox: "0 0 30 30",
		svg: '<circle cx="15" cy="15" r="15" fill="#F5F5F5"/><g stroke="#26A9E0" stroke-width="1" stroke-linecap="round" stroke-linejoin="round"><path d="M9 9.5h9c1.1.5 1.8 1.5 1.8 2.7v9.6c0 .9-.7 1.6-1.6 1.6H8.8c-.9 0-1.6-.7-1.6-1.6v-9.6c0-1.2.7-2.2 1.8-2.7z" fill="#fff"/><path d="M7.2 13.3h12.6v7H7.2z" fill="#B2F0FB"/><rect x="8" y="5.8" width="11" height="3.7" rx="1" fill="#fff"/><path d="M13.5 14.8v4M11.5 16.8h4" fill="none"/><g transform="translate(19.8 20.7) rotate(-38)"><path d="M0-2.3h3a2.3 2.3 0 0 1 0 4.6H0z" fill="#B2F0FB"/><path d="M0-2.3h-3a2.3 2.3 0 0 0 0 4.6h3z" fill="#B2F0FB"/></g></g><circle cx="10" cy="11.4" r=".6" fill="#26A9E0"/>',
	},
	weightLossPensIcon: {
		viewBox: "0 0 30 30",
		svg: '<g fill="none"><g stroke="#26A9E0" stroke-width="1.21421" stroke-miterlimit="10" stroke-linecap="round" stroke-linejoin="round"><path d="M5.5 1.5v4"/><path d="M3.7 5.5h3.6v3H3.7z" fill="#B2F0FB"/><path d="M3 8.5h5c.5 0 .8.3.8.8v11.5H2.2V9.3c0-.5.3-.8.8-.8z"/><path d="M4.3 11h2.4v4.5H4.3z" fill="#B2F0FB"/><path d="M2.2 18h2M1.5 20.8h8M5.5 20.8v6.5M3.3 28h4.4"/></g><g stroke="#26A9E0" stroke-width="1.3245" stroke-miterlimit="10" stroke-linecap="round" stroke-linejoin="round"><rect x="12.5" y="9.5" width="16.5" height="18.5" rx="3"/><path d="M16 14.2c2.7-2.6 6.8-2.6 9.5 0l-2 2.6h-5.5z" fill="#B2F0FB"/><path d="m20.8 16.3.8-1.7"/><path d="M18 19.8v4.5M16.5 22.9l1.5 1.5 1.5-1.5M23.5 19.8v4.5M22 22.9l1.5 1.5 1.5-1.5" stroke-width="1.1"/></g></g>',
	},
	addTestIcon: drawn(
		"0 0 36 36",
		() =>
			`<g><circle cx="18" cy="18" r="18" fill="#83C1FF"/><g fill="none" stroke="#FFFFFF" stroke-width="2" ${round}>${fitted("0 0 36 36", outline.flask, 23)}</g></g>`,
	),
	experienceIcon: medicalCase(theme.colors.primary),
	experienceIconGrey: medicalCase("#86909D"),
	vaccinereficon: {
		viewBox: "0 0 30 30",
		svg: '<g><g transform="rotate(45 13 13)"><path d="M10-2h6v1.9h-6z" fill="#4398D1"/><path d="M12.1-.2h1.8v4.5h-1.8z" fill="#4398D1"/><rect x="8.5" y="3.6" width="9" height="1.7" rx=".6" fill="#4398D1"/><path d="M10 5.3h3v11.2h-1.6a1.4 1.4 0 0 1-1.4-1.4z" fill="#87CED9"/><path d="M13 5.3h3v9.8a1.4 1.4 0 0 1-1.4 1.4H13z" fill="#6EC1D4"/><path d="M13.6 6.8H16M13.6 8.4H16M13.6 10H16M13.6 11.6H16M13.6 13.2H16M13.6 14.8H16" stroke="#4398D1" stroke-width=".7"/><path d="M11.9 16.5h2.2v1.9h-2.2z" fill="#4398D1"/><path d="M12.6 18.4h.8v8.1h-.8z" fill="#215280"/></g><path d="M21.8 17.6h4.4v1.9h-4.4z" fill="#D1D1D1"/><rect x="19.8" y="18.9" width="8.4" height="10.6" rx="1.4" fill="#E0E0E0"/><path d="M25.7 18.9h1.1a1.4 1.4 0 0 1 1.4 1.4v7.8a1.4 1.4 0 0 1-1.4 1.4h-1.1z" fill="#D1D1D1"/><path d="M19.8 21.7h8.4v4.8h-8.4z" fill="#4398D1"/><path d="M21.3 23.3h5.4M21.3 24.9h3.6" stroke="#215280" stroke-width=".7"/><rect x="21" y="15" width="6" height="2.8" rx=".6" fill="#4398D1"/><path d="M25.4 15h1a.6.6 0 0 1 .6.6v1.6a.6.6 0 0 1-.6.6h-1z" fill="#3E8CC7"/></g>',
	},
};
