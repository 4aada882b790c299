/*
 * Holds the drawings for insurance: a large picture, shields in several states, and signs on a
 * pale tile. The shape in shield is put into templates, where each user scales and moves it to fit
 * its own box and may cut a sign out of it. tile lays its sign over a rounded square and hands the
 * whole to drawn, so a sign must be placed in the 41 by 40 box of the tile. The remaining entries
 * are outlines made by lines, or markup written out in full.
 */
import { drawn, lines } from "./draw";
import type { IconTable } from "./entry";

/**
 * Fits a box of 20 by 20, from .5 to 19.5 down and centred on x = 10. Users with other boxes
 * transform it: pendingIcon scales by 5, so the lowest point goes to 97.5 of 100, and
 * isuranceCompaniesIkon moves it by 10.5, which puts its middle on 20.5, the middle of the tile.
 * It is closed with z, so a second subpath can be added straight behind it. That one must begin
 * with a capital M, and the path needs fill-rule evenodd: the sign then lies inside two outlines
 * and becomes a hole.
 */
const shield =
	"M10 .5c2.7 2.1 5.6 3 8.8 3.2.6 7.8-2 13-8.8 15.8C3.2 16.7.6 11.5 1.2 3.7 4.4 3.5 7.3 2.6 10 .5z";

/** What an insurance brings, each on the same pale tile. */
const tile = (sign: string) =>
	drawn(
		"0 0 41 40",
		() => `<rect x=".5" width="40" height="40" rx="12" fill="#EAF8FC"/>${sign}`,
	);

/**
 * Shapes are painted in the order written, and insuranceBackGround leans on that. A sleeve there
 * is one path drawn twice, grey at 3.1 and then white at 2.6, which leaves a grey edge of .25 on
 * both sides; swapped, the white would vanish. Its heart repeats the numbers of markShape in
 * logo.ts, so a change there does not arrive here; scaled by .175 and moved by 78.4, its middle at
 * 32 falls on 84, the middle of the blue shield. In InsuranceErrorIcon the ids shield and disc
 * must match the url(#...) that use them.
 */
export const insurance: IconTable = {
	insuranceBackGround: {
		viewBox: "0 0 104 90",
		svg: `<ellipse cx="62" cy="84" rx="39" ry="3.6" fill="#F1F8FF"/>
<path d="M67 6v70.5c0 5 7 5 7 .6" fill="none" stroke="#1778AE" stroke-width="1.7" stroke-linecap="round"/>
<g fill="#AED9F1"><path d="M94.4 80c-.2-9 1-15 4-20l.5.3c-2.6 5-3.7 11-3.5 19.7z"/><path transform="translate(98.5 60.5) rotate(24) scale(1)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/><path transform="translate(96.5 66) rotate(-32) scale(1)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/><path transform="translate(96.5 67) rotate(62) scale(1)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/><path transform="translate(95 73) rotate(-42) scale(1)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/><path transform="translate(95 74.5) rotate(66) scale(1)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/>
<path d="M53 82C49 62 41 46 29 33l.6-.5C42 45 50.5 61 54 82z"/><path transform="translate(29.5 33) rotate(-38) scale(1.3)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/><path transform="translate(35 39.5) rotate(-86) scale(1.2)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/><path transform="translate(35 39) rotate(12) scale(1.3)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/><path transform="translate(41 48) rotate(-88) scale(1.3)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/><path transform="translate(41 48) rotate(22) scale(1.3)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/><path transform="translate(46 57.5) rotate(-80) scale(1.4)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/><path transform="translate(46 57) rotate(32) scale(1.3)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/><path transform="translate(50 67.5) rotate(-72) scale(1.4)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/><path transform="translate(50 67) rotate(38) scale(1.3)" d="M0 0c-2.2-1.6-2.4-4.8 0-7 2.4 2.2 2.2 5.4 0 7z"/></g>
<g transform="rotate(2.5 68 56)"><rect x="52" y="31" width="32" height="51" rx="2.6" fill="#BEE0F4"/><rect x="54.5" y="35" width="27" height="44" rx="1" fill="#FFFFFF"/><path d="M61.5 37v-2.6c0-1 .8-1.8 1.8-1.8h1.2a3.5 3.5 0 0 1 7 0h1.2c1 0 1.8.8 1.8 1.8V37z" fill="#61AAD3"/><circle cx="68" cy="32.2" r="1.4" fill="#BEE0F4"/>
<g fill="none" stroke-width="1.1" stroke-linecap="round" stroke-linejoin="round"><path d="m58 43.5 1.1 1.2 2.1-2.5" stroke="#E77173"/><path d="M65 42.2h13M65 44.1h13M65 46h8" stroke="#E0E0E0" stroke-width=".9"/><path d="m58 51 1.1 1.2 2.1-2.5" stroke="#E77173"/><path d="M65 49.7h13M65 51.6h13M65 53.5h8" stroke="#E0E0E0" stroke-width=".9"/><path d="m58 58.5 1.1 1.2 2.1-2.5" stroke="#E77173"/><path d="M65 57.2h13M65 59.1h13M65 61h8" stroke="#E0E0E0" stroke-width=".9"/><path d="m58 66 1.1 1.2 2.1-2.5" stroke="#E77173"/><path d="M65 64.7h13M65 66.6h13M65 68.5h8" stroke="#E0E0E0" stroke-width=".9"/></g></g>
<path d="M84 57.5c3.6 2.8 6.6 3.7 10.3 3.9.6 9.9-2.8 17-10.3 20.6-7.5-3.6-10.9-10.7-10.3-20.6 3.7-.2 6.7-1.1 10.3-3.9z" fill="#FFFFFF"/>
<path d="M84 59.8c2.9 2 5.4 2.9 8.5 3.2.2 8-2.6 13.7-8.5 16.9-5.9-3.2-8.7-8.9-8.5-16.9 3.1-.3 5.6-1.2 8.5-3.2z" fill="#26A9E0"/>
<path transform="translate(78.4 62.8) scale(.175)" d="M28.3 54.3c0 2.3-2 3.3-3.8 1.9C16 49.6 4 37.5 4 21.8 4 11.5 11.3 4 20.3 4c4.9 0 9.1 2.2 11.7 6 2.6-3.8 6.8-6 11.7-6C52.7 4 60 11.5 60 21.8c0 15.7-12 27.8-20.5 34.4-1.8 1.4-3.8.4-3.8-1.9V32.7c0-2 1.2-3.2 3.2-3.2H46.5a3.7 3.7 0 0 0 0-7.4h-29a3.7 3.7 0 0 0 0 7.4h7.6c2 0 3.2 1.2 3.2 3.2z" fill="#FFFFFF"/>
<path d="M52.5 44.5c-5.7-3.8-8.1-6.7-8.1-9.9 0-4.5 5.7-6 8.1-2 2.4-4 8.1-2.5 8.1 2 0 3.2-2.4 6.1-8.1 9.9z" fill="#E77173"/>
<path d="M35 31C37 16 50 7 67 7s30 9 32 24c-3.6-3.4-7.1-3.4-10.7 0-3.6-3.4-7.1-3.4-10.6 0-3.6-3.4-7.1-3.4-10.7 0-3.6-3.4-7.1-3.4-10.7 0-3.5-3.4-7-3.4-10.6 0-3.6-3.4-7.1-3.4-10.7 0z" fill="#ABD8F1"/>
<path d="M67 7C55 11 47 20 45.7 31c3.6-3.4 7.1-3.4 10.6 0C56.7 20 60 11 67 7zm0 0c12 4 20 13 21.3 24-3.6-3.4-7.1-3.4-10.6 0C77.3 20 74 11 67 7z" fill="#BEE0F4"/>
<path d="M65.6 8.2 66.4 3.4c.1-.8 1.1-.8 1.2 0l.8 4.8z" fill="#1778AE"/>
<g fill="#1778AE"><circle cx="37" cy="13" r="1.3"/><circle cx="30" cy="22" r=".8"/><circle cx="94" cy="9" r="1"/><circle cx="101" cy="20" r="1.3"/></g><g fill="#E77173"><circle cx="32" cy="16.5" r="1"/><circle cx="98.5" cy="13.5" r="1.2"/></g>
<g><ellipse cx="12" cy="82.5" rx="10.5" ry="2" fill="#F1F8FF"/>
<path d="M6.6 79.5h3.2c.6 1 1.7 1.5 2.9 1.7.5.1.7.5.7 1H6.6zM13.3 79.5h3.2c.6 1 1.7 1.5 2.9 1.7.5.1.7.5.7 1h-6.8z" fill="#000000"/>
<path d="M6.5 60h10.3l.3 19.7h-3.7l-1.8-14-1.3 14H6.4z" fill="#1A537B" stroke="#000000" stroke-width=".24" stroke-linecap="round" stroke-linejoin="round"/>
<path d="M10 41h3.7v4.5H10z" fill="#EBA38B"/>
<path d="M9 44c2 1.4 3.8 1.4 5.4 0 2 .4 2.9 1.7 2.9 3.7L17 61.7H6.4L5.6 48c0-2.2 1.2-3.6 3.4-4z" fill="#6AAFDF"/>
<path d="M7.2 46.5 6 55l2 6" fill="none" stroke="#439AD7" stroke-width="2.7" stroke-linecap="round" stroke-linejoin="round"/><path d="M7.1 60.5c1 0 2 .2 2.2 1 .2 1 .2 2.2-.5 2.7-.8.3-1.5-.8-1.7-1.8z" fill="#EBA38B"/>
<path d="m15.3 46.7 4.3 5 5-1.5" fill="none" stroke="#6AAFDF" stroke-width="2.7" stroke-linecap="round" stroke-linejoin="round"/><path d="M24.8 49c1.3-.6 2.4-1.2 3.7-1 .4.2 0 .6-.5.7.6.1.8.6.2.9-.9.6-1.9 1.3-3 1.3z" fill="#EBA38B"/>
<ellipse cx="12.6" cy="38.6" rx="3.3" ry="3.9" fill="#EFB7A3"/><path d="M15.8 36.7c-1.6.2-3-.1-3.9-.7.1 1.5-.4 2.4-1.2 2.9l.1 2.1c-2-.5-2.8-2.3-2.6-4.3.2-2.7 2.3-3.9 4.6-3.7 2.2.1 3.4 1.5 3 3.7z" fill="#000000"/></g>
<g><ellipse cx="37" cy="83.5" rx="9.5" ry="2" fill="#F1F8FF"/>
<path d="M33.6 80.5H37v2.6h-6c0-.6.3-.9.8-1 .9-.2 1.5-.7 1.8-1.6zM39 80.5h3.4v2.6h-6c0-.6.3-.9.8-1 .9-.2 1.5-.7 1.8-1.6z" fill="#000000"/>
<path d="M33 62h9.6l-.2 18.8h-3.5L38 67l-1 13.8h-3.5z" fill="#4D4D4D"/>
<path d="M36.2 41.5h3.7v4.8h-3.7z" fill="#E99B80"/>
<path d="M35 45h6l.5 18H34z" fill="#1A537B"/><path d="m36 44.7 1.7 2.8 2.3-2.8.6 3-2.6 1-2.5-1z" fill="#D8D8D8"/>
<path d="M35.8 44.4c-2.3.4-3.5 1.7-3.5 4L32 68.5h3.4l1.8-15.7zM40.2 44.4c2.3.4 3.6 1.8 3.6 4l.6 20.1h-5.6l-1-15.7z" fill="#FFFFFF" stroke="#D8D8D8" stroke-width=".3"/>
<path d="m33.7 47.5-3.2 5.2-3.5-3" fill="none" stroke="#D8D8D8" stroke-width="3.1" stroke-linecap="round" stroke-linejoin="round"/><path d="m33.7 47.5-3.2 5.2-3.5-3" fill="none" stroke="#FFFFFF" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/><path d="M27.3 48.6c-.3-1.3-.9-2.3-1.7-3-.4 0-.4.4-.2.8-.5-.2-.8.1-.6.6.3 1.2.9 2.2 1.6 2.9z" fill="#EBA38B"/>
<rect x="33.5" y="53.5" width="6" height="8" rx=".7" transform="rotate(-12 36.5 57.5)" fill="#1F436E" stroke="#000000" stroke-width=".3" stroke-linecap="round" stroke-linejoin="round"/>
<path d="m42.4 48 1.3 9.5-3.7 1.7" fill="none" stroke="#D8D8D8" stroke-width="3.2" stroke-linecap="round" stroke-linejoin="round"/><path d="m42.4 48 1.3 9.5-3.7 1.7" fill="none" stroke="#FFFFFF" stroke-width="2.7" stroke-linecap="round" stroke-linejoin="round"/><ellipse cx="38.5" cy="59.6" rx="1.5" ry="1.1" fill="#E99B80"/>
<ellipse cx="37.6" cy="38.7" rx="3.3" ry="3.9" fill="#EFB7A4"/><path d="M34.3 37c1.6.2 3-.1 3.9-.7-.1 1.5.4 2.4 1.2 2.9l-.1 2.1c2-.5 2.9-2.3 2.7-4.4-.3-2.8-2.4-3.9-4.7-3.7-2.2.1-3.4 1.5-3 3.8z" fill="#8A5240"/></g>`,
	},
	insuranceblueIcon: {
		viewBox: "0 0 19 25.0000395",
		svg: '<path d="M9.5.5c2.5 2 5.4 3.1 9 3.4.6 9.7-2.3 16.5-9 20.6C2.8 20.4-.1 13.6.5 3.9 4.1 3.6 7 2.5 9.5.5z" fill="#26A9E0"/><path d="M9.5 3c2 1.4 4.3 2.3 7 2.6.3 7.7-2 13.1-7 16.6-5-3.5-7.3-8.9-7-16.6C5.2 5.3 7.5 4.4 9.5 3z" fill="#B9F0FA"/><path fill-rule="evenodd" d="M9.5 7.7a4.3 4.3 0 1 1 0 8.6 4.3 4.3 0 0 1 0-8.6zM8.85 9.7A.65 .65 0 0 1 10.15 9.7L10.15 11.35 11.8 11.35A.65 .65 0 0 1 11.8 12.65L10.15 12.65 10.15 14.3A.65 .65 0 0 1 8.85 14.3L8.85 12.65 7.2 12.65A.65 .65 0 0 1 7.2 11.35L8.85 11.35z" fill="#26A9E0"/>',
	},
	insuranceBlackIcon: lines(
		"0 0 13.552987 15.9625063",
		"#626262",
		0.9,
		'<path d="M6.78.8C8.6 2.2 10.6 2.9 12.8 3c.4 5.7-1.5 9.7-6 12.2C2.3 12.7.4 8.7.8 3 3 2.9 5 2.2 6.78.8zM5.9 5.2h1.8v1.9h1.9v1.8H7.7v1.9H5.9V8.9H4V7.1h1.9z"/>',
	),
	newinsuranceIcon: lines(
		"0 0 18.3878284 21.7009455",
		"#26A9E0",
		0.99,
		'<path d="M9.19.8c2.6 1.9 5.3 2.9 8.3 3.1.5 7.9-2.1 13.3-8.3 16.9C3 17.2.4 11.8.9 3.9c3-.2 5.7-1.2 8.29-3.1zM7.9 6.8h2.6v2.7h2.7v2.6h-2.7v2.7H7.9v-2.7H5.2V9.5h2.7z"/>',
	),
	insuranceApprovalStatus: lines(
		"0 0 12.6364059 14.638608",
		"#808080",
		1,
		'<path d="M6.3.8c1.7 1.3 3.6 1.9 5.5 2 .4 5.2-1.3 8.8-5.5 11C2.1 11.6.4 8 .8 2.8 2.7 2.7 4.6 2.1 6.3.8z"/>',
	),
	processingInsuranceIcon: {
		viewBox: "0 0 12 12",
		svg: '<path d="M5.3.3c1.4 1.1 2.9 1.6 4.7 1.7.1 1.1.1 2.1 0 3a3.7 3.7 0 0 0-4.3 5.9l-.4.2C1.7 9.6.3 6.5.6 2 2.4 1.9 3.9 1.4 5.3.3z" fill="#022360"/><circle cx="8" cy="8" r="2.3" fill="none" stroke="#022360" stroke-width=".9"/><path d="m9.8 9.8 1.5 1.5" stroke="#022360" stroke-width="1.1" stroke-linecap="round"/>',
	},
	rejectedIcon: drawn(
		"0 0 20 20",
		() =>
			`<path fill-rule="evenodd" d="${shield}M12.33 6.05A1 1 0 0 1 13.75 7.47L11.41 9.8 13.75 12.13A1 1 0 0 1 12.33 13.55L10 11.21 7.67 13.55A1 1 0 0 1 6.25 12.13L8.59 9.8 6.25 7.47A1 1 0 0 1 7.67 6.05L10 8.39z" fill="#DD282B"/>`,
	),
	pendingIcon: drawn(
		"0 0 100 100",
		() =>
			`<path fill-rule="evenodd" transform="scale(5)" d="${shield}M7 8.8h6a1 1 0 0 1 0 2H7a1 1 0 0 1 0-2z" fill="#FFC14F"/>`,
	),
	processingIcon: drawn(
		"0 0 100 100",
		() =>
			`<g><g fill="#002A56"><path d="M29.5 37a28 28 0 1 1 30 27.7M77.5 58 93 76" fill="none" stroke="#002A56" stroke-width="9"/><path d="m82 63.5 11 12.7" stroke="#002A56" stroke-width="13" stroke-linecap="round"/><path transform="translate(2 46) scale(2.6)" d="${shield}"/></g></g>`,
	),
	partiallyApprovedIcon: drawn(
		"0 0 100 100",
		() =>
			`<g><g fill="#4FE765"><path fill-rule="evenodd" d="M42 2A40 40 0 0 1 81.7 47c-2-1-3.9-2.1-5.7-3.5C68 49.5 60 53 50 54.2c-.7 8.8 0 18.3 3.2 26.2A40 40 0 1 1 42 2zM36 21.5a4.29 4.29 0 1 0 .001 0zM32.37 37.34a3.63 3.63 0 0 1 7.26 0v14.52a3.63 3.63 0 0 1 -7.26 0z"/><path transform="translate(52 50) scale(2.4)" d="${shield}"/></g></g>`,
	),
	isuranceCompaniesIkon: tile(
		`<path fill-rule="evenodd" transform="translate(10.5 10)" d="${shield}M8.9 5.7A1.1 1.1 0 0 1 11.1 5.7L11.1 8.6 14 8.6A1.1 1.1 0 0 1 14 10.8L11.1 10.8 11.1 13.7A1.1 1.1 0 0 1 8.9 13.7L8.9 10.8 6 10.8A1.1 1.1 0 0 1 6 8.6L8.9 8.6z" fill="#26A9E0"/>`,
	),
	medicalInsLinkIcon: tile(
		`<g transform="translate(20.5 20) rotate(-45)" fill="none" stroke="#26A9E0" stroke-width="2.4" stroke-linecap="round"><path d="M-1.8-3.7h-4.5a3.7 3.7 0 0 0 0 7.4h4.5M1.8-3.7h4.5a3.7 3.7 0 0 1 0 7.4H1.8M-4 0h8"/></g>`,
	),
	coPayIcon: tile(
		`<path fill-rule="evenodd" d="M21.5 11h6.3c1 0 1.7.7 1.7 1.7V19c0 .6-.2 1.2-.7 1.7l-8.1 8.1c-1 1-2.5 1-3.5 0l-5.5-5.5c-1-1-1-2.5 0-3.5l8.1-8.1c.5-.5 1.1-.7 1.7-.7zM25.5 13.3a1.7 1.7 0 1 1 0 3.4 1.7 1.7 0 0 1 0-3.4z" fill="#26A9E0"/>`,
	),
	familyIcon: tile(
		`<g fill="#26A9E0"><circle cx="14" cy="15.5" r="2.7"/><circle cx="27" cy="15.5" r="2.7"/><path d="M10.5 26v-2.8c0-2.6 1.3-4 3.7-4 .9 0 1.6.2 2.2.5-1.4 1.2-2.1 2.9-2.1 5.1V26zM30.5 26v-2.8c0-2.6-1.3-4-3.7-4-.9 0-1.6.2-2.2.5 1.4 1.2 2.1 2.9 2.1 5.1V26z"/><circle cx="20.5" cy="16.3" r="3.3"/><path d="M15.8 28.5v-3c0-3.2 1.7-4.7 4.7-4.7s4.7 1.5 4.7 4.7v3z"/></g>`,
	),
	InsuranceDefaultIcon: lines(
		"0 0 20 19",
		"#58B899",
		1.5,
		'<path d="M3.2 9.8C1.7 8.3.9 6.9.9 5.4A4.5 4.5 0 0 1 5.4.9C7.4.9 9 2 10 3.9 11 2 12.6.9 14.6.9a4.5 4.5 0 0 1 4.5 4.5c0 1.5-.8 2.9-2.3 4.4M1.8 15.8 10 7.6l8.2 8.2M15 12.3V9.5M8 17.5c1.3.9 2.7.9 4 0"/><rect x="8.6" y="11.7" width="2.8" height="2.8" rx=".7" stroke-width="1.2"/>',
	),
	InsuranceErrorIcon: {
		viewBox: "0 0 19 25",
		svg: '<g><defs><linearGradient id="shield" x1="0" y1="1" x2="0" y2="0"><stop stop-color="#FF4747"/><stop offset="1" stop-color="#E18585"/></linearGradient><linearGradient id="disc" x1="0" y1="1" x2="0" y2="0"><stop stop-color="#FFC3C3"/><stop offset="1" stop-color="#FFF0F0"/></linearGradient></defs><path d="M10 .2c2.6 1.9 5.2 2.9 8 3 .5 0 .9.4.9.9.4 9.8-2 16.8-8.9 20.7a1 1 0 0 1-1 0C2.1 20.9-.3 13.9.1 4.1c0-.5.4-.9.9-.9 2.8-.1 5.4-1.1 8-3a.9.9 0 0 1 1 0z" fill="url(#shield)"/><circle cx="9.5" cy="13.8" r="5.5" fill="url(#disc)"/><path d="m7.5 11.8 4 4m0-4-4 4" fill="none" stroke="#F01E1E" stroke-width="1.6" stroke-linecap="round"/></g>',
	},
};
