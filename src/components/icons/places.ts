/*
 * Builds a lookup table of pictures for places, addresses, homes, languages and maps, each entry
 * pairing a viewBox with SVG markup. Shared shapes are prepared first as strings, then dropped
 * into entries at different sizes and colours. Single-colour line drawings go through the stroke
 * helpers, while pictures with several colours either spell out their markup or hand drawn a
 * callback that builds it. In layered pictures the order of the elements is the stacking order, so
 * a disc under a pin has to come before the pin.
 */
import { theme } from "../../theme/theme";
import { drawn, fitted, gridLines, inkLines, lines } from "./draw";
import type { IconTable } from "./entry";
import { outline } from "./outlines";

/**
 * Read once when the module loads. The drawn callbacks below close over this value, so deferring
 * them delays the building of the string and not the choice of colour.
 */
const { primary } = theme.colors;

/**
 * The circle spans 1.1 to 18.9, so a stroke of 1.2 reaches 0.5 and 19.5 and still fits the 20 by
 * 21 boxes that use it. The two crossbars run from 1.9 to 18.1, just inside the rim, which lies at
 * about 1.7 and 18.3 at their height.
 */
const globe =
	'<circle cx="10" cy="10" r="8.9"/><path d="M10 1.1c-4.9 5.2-4.9 12.6 0 17.8 4.9-5.2 4.9-12.6 0-17.8zM1.9 6.8h16.2M1.9 13.2h16.2"/>';

/**
 * The door is 5 wide and centred on x 12, from 9.5 to 14.5, with its top at y 14.5. Its path is
 * left open at the bottom, so it draws no sill of its own. It shares the coordinates of
 * outline.house, so a change to that outline means moving the door too.
 */
const house = `${outline.house}<path d="M9.5 20.8v-5.3a1 1 0 0 1 1-1h3a1 1 0 0 1 1 1v5.3"/>`;
/**
 * Bare path data, not an element, because one user fills it and the other clips with it. The
 * second subpath is a hole of radius 2.8 round (8, 8), cut by the evenodd rule that both users
 * set. The rounded tip ends near y 22.8, just inside their boxes of height 23.
 */
const mapPin =
	"M8 0a8 8 0 0 1 8 8c0 5-4.6 7.8-6.4 13.6-.5 1.6-2.7 1.6-3.2 0C4.6 15.8 0 13 0 8a8 8 0 0 1 8-8zM8 5.2a2.8 2.8 0 1 0 0 5.6 2.8 2.8 0 0 0 0-5.6z";

/**
 * Keys are case-sensitive: locationIcon, locationicon and LocationIcon are three different
 * pictures, so keys must not be normalised. The pin of markerImage has a real hole that shows the
 * background, whereas greenLocationIcon paints a white disc there. In GoogleMapIcon the blue
 * rectangle must stay first, since the other colours are laid over it, and the url must match the
 * clipPath id.
 */
export const places: IconTable = {
	locationIcon: lines(
		"0 0 12 17",
		"#000000",
		1,
		'<path d="M6 16.2C2.6 12.3.7 9.3.7 6.3a5.3 5.3 0 0 1 10.6 0c0 3-1.9 6-5.3 9.9z"/><circle cx="6" cy="6.2" r="1.9"/>',
	),
	greenLocationIcon: {
		viewBox: "0 0 12 14",
		svg: '<path d="M6 .5A5.3 5.3 0 0 1 11.3 5.8c0 3-2.3 5.3-5.3 7.9C3 11.1.7 8.8.7 5.8A5.3 5.3 0 0 1 6 .5z" fill="#4FE765"/><circle cx="6" cy="5.8" r="2" fill="#FFFFFF"/>',
	},
	mapIconRed: {
		viewBox: "0 0 28 47.9444444",
		svg: '<circle cx="14" cy="35" r="7" fill="#FFFFFF" fill-opacity="0.889887456" stroke="#000000" stroke-width="2"/><path d="M14 35C5.5 25.5 1.5 19.5 1.5 13.5a12.5 12.5 0 0 1 25 0c0 6-4 12-12.5 21.5z" fill="#E94A4A"/><circle cx="14" cy="13.5" r="4.7" fill="#AC2138"/>',
	},
	hmIcon: lines(
		"0 0 15 15",
		"#26A9E0",
		0.57,
		'<path d="M7.5 13.7C4.2 10.3 2.3 7.8 2.3 5.5a5.2 5.2 0 0 1 10.4 0c0 2.3-1.9 4.8-5.2 8.2z"/><path d="m4.9 5.6 2.6-2.2 2.6 2.2M5.6 5.1v2.6h3.8V5.1M5.5 14.5h4"/>',
	),
	locationBlueIkon: lines(
		"0 0 11.6449783 13.7143666",
		"#26A9E0",
		0.532,
		'<path d="M4.1 12.1C1.5 9.1.3 6.7.3 4.6A3.9 3.9 0 0 1 4.2.5a3.9 3.9 0 0 1 3.9 4.1c0 2.1-1.3 4.5-4 7.5z"/><path d="m1.9 4.5 2.3-2 2.3 2M2.6 4v2.5h3.2V4M2.4 13.3h3.5"/>',
	),
	locationicon: {
		viewBox: "0 0 39.9999766 40",
		svg: '<g><g fill="none" stroke="#26A0E9" stroke-width="1.171875" stroke-linecap="round" stroke-linejoin="round"><path d="M10.5 23.5C5.2 18 2 13.8 2 9.8a8.5 8.5 0 0 1 17 0c0 4-3.2 8.2-8.5 13.7z"/><circle cx="10.5" cy="9.8" r="3.3"/><path d="M10.5 27v4a3 3 0 0 0 3 3h3.5" stroke-dasharray="2.3 2.6"/><path d="m18 28.3 10.5-9.5 10.5 9.5M21.5 38v-9.7l7-6.3 7 6.3V38M19 38h19.5M26 38v-5a2.5 2.5 0 0 1 5 0v5"/></g></g>',
	},
	homeVisitIcon: lines(
		"0 0 18 18",
		"#0099FF",
		1,
		'<path d="M2.8 8.3 9 2.8l6.2 5.5M4.2 7.2v6.7c0 .8.5 1.3 1.3 1.3h7c.8 0 1.3-.5 1.3-1.3V7.2"/><circle cx="9" cy="7.7" r="1.4"/><path d="M6.7 15.2v-2.5c0-1.2.8-2 2.3-2s2.3.8 2.3 2v2.5"/>',
	),
	bottomTabServicesIcon: lines(
		"0 0 21 19",
		"#626262",
		1.4,
		'<path d="m1 9 9.5-8L20 9M3.3 7.2v9.3c0 .9.6 1.5 1.5 1.5h11.4c.9 0 1.5-.6 1.5-1.5V7.2M10.5 8.7v5.6M7.7 11.5h5.6"/>',
	),
	languageIconNewDesign: inkLines(
		"0 0 20 20",
		"#000",
		1,
		'<path d="M2 .8h6.2c.7 0 1.2.5 1.2 1.2v4.7c0 .7-.5 1.2-1.2 1.2H5L2.7 9.6V7.9H2C1.3 7.9.8 7.4.8 6.7V2C.8 1.3 1.3.8 2 .8zM11.8.8H18c.7 0 1.2.5 1.2 1.2v4.7c0 .7-.5 1.2-1.2 1.2h-.7v1.7L15 7.9h-3.2c-.7 0-1.2-.5-1.2-1.2V2c0-.7.5-1.2 1.2-1.2zM3.5 6 5.1 2.5 6.7 6M4 4.9h2.2"/><path d="M15 2.2v.9M12.7 3.3h4.6M16.2 3.4C15.7 4.8 14.5 6 13 6.5M13.8 3.4c.4 1.4 1.6 2.6 3.2 3.1" stroke-width=".8"/><path d="M4.6 11.2a5.9 5.9 0 1 0 10.8 0M10 9.7c-2.7 2.8-2.7 6.6 0 9.5 2.7-2.9 2.7-6.7 0-9.5zM4.3 14.3h11.4"/>',
	),
	countryIconNewDesign: lines(
		"0 0 18 20",
		"#000",
		0.6,
		'<path d="M9.9 3.7A7.9 7.9 0 1 1 3.3 6"/><path d="M6 9.6C4 7 2.9 5.3 2.9 3.7a3.1 3.1 0 0 1 6.2 0c0 1.6-1.1 3.3-3.1 5.9zM12 15.2c-1.7-2.2-2.5-3.5-2.5-4.8a2.5 2.5 0 0 1 5 0c0 1.3-.8 2.6-2.5 4.8z"/><circle cx="6" cy="3.8" r="1.1" stroke-width=".5"/><circle cx="12" cy="10.4" r=".9" stroke-width=".52734375"/><path d="M1.4 13.7c1.3-.5 2.3-.2 2.8.7.4.8 1.6.6 1.8 1.7.1.9-.8 1.4-.6 2.6M10.8 3.9c0 1.2.7 1.8 1.7 1.5.9-.2 1.4.3 1.4 1.2M16.8 13.2c-1.2.2-1.5 1.2-1.2 2.3"/>',
	),
	profileLanguage: lines("0 0 20 21", "#ACA9BB", 1.2, globe),
	newnationalityicon: lines("0 0 20 21", "#ACA9BB", 1.2, globe),
	nationalityIqamaIcon: lines(
		"0 0 16.7138035 16.7138035",
		"#626262",
		0.713803472,
		'<path d="M16.12 9.85a7.9 7.9 0 1 1 0-2.98M8.36.46v15.8M11.4 14.6c1.7-3.8 1.7-8.7 0-12.5C10.6 1 9.6.46 8.36.46c-1.3 0-2.3.8-3.04 2.3-1.7 3.5-1.7 7.7 0 11.2.74 1.5 1.74 2.3 3.04 2.3M1.8 4.1h13.1M.5 8.36h14.9M1.8 12.6h13.1"/>',
	),
	markerImage: drawn(
		"0 0 22 36",
		() =>
			`<g><path fill="${primary}" fill-rule="evenodd" d="M11 0a11 11 0 0 1 11 11c0 7-5.5 13.5-10.1 24.4a1 1 0 0 1-1.8 0C5.5 24.5 0 18 0 11A11 11 0 0 1 11 0zM11 6.8a4.2 4.2 0 1 0 0 8.4 4.2 4.2 0 0 0 0-8.4z"/></g>`,
	),
	markerCircle: {
		viewBox: "0 0 97 97",
		svg: `<g><circle cx="48.5" cy="48.5" r="47.5" fill="#C1D4F1" opacity="0.702706473" stroke="${primary}" stroke-width="0.5"/><circle cx="48.5" cy="48.5" r="17.5" fill="#5E91E1"/><circle cx="48.5" cy="48.5" r="9.5" fill="${primary}" stroke="#FFFFFF" stroke-width="2"/></g>`,
	},
	addressImage: lines(
		"0 0 22 36",
		"#7F7F7F",
		1.5,
		'<path d="M3.3 14.3V5.6L11 1l7.7 4.6v8.7zM11 6.2v4.6M8.7 8.5h4.6"/>',
	),
	profileAddressList: gridLines("0 0 20 21", "#ACA9BB", outline.pin),
	homeIcon: inkLines(
		"0 0 20 18",
		"#000000",
		1.7,
		fitted("0 0 20 18", house, 21.5),
	),
	officeIcon: inkLines(
		"0 0 15 20",
		"#000000",
		1.9,
		fitted("0 0 15 20", outline.case),
	),
	otherIcon: inkLines(
		"0 0 15 20",
		"#000000",
		1.7,
		fitted("0 0 15 20", outline.pin, 21.5),
	),
	homevisitTabikon: gridLines("0 0 36 36", "#FF1FA9", house),
	// The pin stands on the middle of its disc.
	LocationIcon: {
		viewBox: "0 0 20 28",
		svg: '<g><circle cx="10" cy="20.5" r="7.2" fill="#C8D8F2" fill-opacity="0.572088068" stroke="#B8DBFE" stroke-width="0.5"/><path fill="#1289FF" fill-rule="evenodd" d="M10 .5a7 7 0 0 1 7 7c0 4.2-2.6 6.7-6.2 8.6v4.2a.8.8 0 0 1-1.6 0v-4.2C5.6 14.2 3 11.7 3 7.5a7 7 0 0 1 7-7zM10 4.8a2.7 2.7 0 1 0 0 5.4 2.7 2.7 0 0 0 0-5.4z"/></g>',
	},
	GoogleMapIcon: drawn(
		"0 0 16 23",
		() =>
			`<g><defs><clipPath id="pin"><path clip-rule="evenodd" d="${mapPin}"/></clipPath></defs><g clip-path="url(#pin)"><path fill="#5085F7" d="M0 0h16v23H0z"/><path fill="#4274EB" d="M2 0h12.5L8 7z"/><path fill="#DA2F2A" d="M0 0h2.5L8 6.5l-6 7.2H0z"/><path fill="#ECB72B" d="M0 12 6.2 8l4 2.8L3.5 19H0z"/><path fill="#60A850" d="M3.5 18.7 16 4.5V23H3.5z"/></g></g>`,
	),
	LocationMarker: drawn(
		"0 0 16 23",
		() => `<g><path fill="${primary}" fill-rule="evenodd" d="${mapPin}"/></g>`,
	),
};
