import { theme } from "../../theme";
import { drawn, gridLines, inkLines, lines, round } from "./draw";
import type { IconTable } from "./entry";
import { outline } from "./outlines";

const { primary, white } = theme.colors;

const arrow = '<path d="M1 4.5h10M7.7 1.2 11 4.5 7.7 7.8"/>';

const shareSign = (colour: string) =>
	drawn(
		"0 0 14 14",
		() =>
			`<g><g fill="${colour}"><path d="M10.8 3 3.2 7l7.6 4" fill="none" stroke="${colour}" stroke-width="1.2"/><circle cx="3" cy="7" r="2.3"/><circle cx="11" cy="2.9" r="2.3"/><circle cx="11" cy="11.1" r="2.3"/></g></g>`,
	);

export const arrows: IconTable = {
	InsuranceBlueArrow: lines("0 0 12 9", theme.colors.primary, 1.3, arrow),
	InsuranceArrow: inkLines("0 0 12 9", "", 1.3, arrow),
	mapBackBlackIcon: inkLines(
		"0 0 12 22",
		"",
		2.2,
		'<path d="M10.7 1.3 1.5 11l9.2 9.7"/>',
	),
	blackRightArrow: lines(
		"0 0 7 11",
		theme.colors.black,
		1.4,
		'<path d="m1.2 1.2 4.5 4.3-4.5 4.3"/>',
	),
	smallRightArrowBlueIcon: {
		viewBox: "0 0 8 14",
		svg: '<path d="M1.85 .36L7.65 6.26A1.05 1.05 0 0 1 7.65 7.74L1.85 13.64A1.05 1.05 0 0 1 .35 12.16L5.43 7L.35 1.84A1.05 1.05 0 0 1 1.85 .36z" fill="#26A0E9"/>',
	},
	reBookIkon: lines(
		"0 0 21 20",
		"white",
		1.7,
		'<path d="M4.1 6.8A7.3 7.3 0 1 1 3 11.5M3.7 2.8v4.3h4.3"/>',
	),
	logoutIconNewDesign: lines(
		"0 0 20 21",
		"#DD282B",
		1.5,
		'<path d="M8.5 2H4.3C3 2 2 3 2 4.3v12.4C2 18 3 19 4.3 19h4.2M7.5 10.5H18M14 6.5l4 4-4 4"/>',
	),
	SvgShareIcon: inkLines(
		"0 0 24 24",
		"#06c",
		1.8,
		'<path d="M12 15.5V2.5M7.5 7 12 2.5 16.5 7M3.5 12.5v6a3 3 0 0 0 3 3h11a3 3 0 0 0 3-3v-6"/>',
	),
	shareVector: lines(
		"0 0 16 17",
		"#26A9E0",
		1.3,
		'<path d="M8 11V1.2M4.7 4.5 8 1.2l3.3 3.3M1 8.7v4.8c0 1.4.9 2.3 2.3 2.3h9.4c1.4 0 2.3-.9 2.3-2.3V8.7"/>',
	),
	shareReportIcon: {
		viewBox: "0 0 512 512.00508",
		svg: '<g><g fill="none" stroke="currentColor" stroke-width="36" stroke-linecap="round" stroke-linejoin="round"><path d="M262 92H106a60 60 0 0 0-60 60v254a60 60 0 0 0 60 60h254a60 60 0 0 0 60-60v-96"/><path d="M334 48 466 166 334 284v-68c-86-2-142 26-178 92 4-112 66-184 178-192z" fill="#2196f3"/></g></g>',
	},
	newShareIcon: shareSign("#44D686"),
	whitenewShareIcon: shareSign(theme.colors.white),
	greyShareIcon: lines(
		"0 0 16 18",
		"#9B9B9B",
		1.2,
		'<circle cx="3.7" cy="8.3" r="2.4"/><circle cx="11.3" cy="3.9" r="2.4"/><circle cx="11.3" cy="12.8" r="2.4"/><path d="m5.8 7.1 3.4-2M5.8 9.5l3.4 2"/>',
	),
	socialMediaIconNewDesign: lines(
		"0 0 18 19",
		"#ACA9BB",
		1.2,
		'<circle cx="4" cy="9.5" r="2.4"/><circle cx="13.7" cy="4" r="2.4"/><circle cx="13.7" cy="15" r="2.4"/><path d="m6.1 8.3 5.5-3.1M6.1 10.7l5.5 3.1"/>',
	),
	viewMapIkon: lines(
		"0 0 16 17",
		"white",
		1.2,
		'<path d="M15 1 4 5.7c-.5.2-.5.9 0 1.1l4.3 1.4 1.5 4.4c.2.5.9.5 1.1 0z"/><path d="M3.7 10.5v1.7M3.7 14.5v1.7M.8 13.3h1.7M4.9 13.3h1.7"/>',
	),
	newreferalIcon: {
		viewBox: "0 0 32 32",
		svg: '<g fill="none"><g stroke="#ACA9BB" stroke-width="1.2" stroke-linecap="round" stroke-linejoin="round"><path d="M3.5 1.5h7l4 4v9c0 .8-.7 1.5-1.5 1.5H3.5c-.8 0-1.5-.7-1.5-1.5V3c0-.8.7-1.5 1.5-1.5z"/><path d="M19 16h7l4 4v9c0 .8-.7 1.5-1.5 1.5H19c-.8 0-1.5-.7-1.5-1.5V17.5c0-.8.7-1.5 1.5-1.5z"/><g fill="none"><path d="M10.5 1.5v2.7c0 .8.5 1.3 1.3 1.3h2.7M26 16v2.7c0 .8.5 1.3 1.3 1.3H30M5 9h6.5M5 12h4.5M20.5 23.5H27M20.5 26.5H25M17.5 7h4M24 9.5V13M14.5 25h-4M8 22.5V19"/></g></g><g fill="#ACA9BB"><circle cx="24" cy="7" r="2"/><circle cx="8" cy="25" r="2"/></g></g>',
	},
	backBtnIcon: inkLines(
		"0 0 25 18",
		"#1E201D",
		2,
		'<path d="M23.5 9H1.8M9 1.5 1.5 9 9 16.5"/>',
	),
	arrow: lines(
		"0 0 20 14",
		primary,
		1.7,
		'<path d="M1.5 7h17M12.7 1.2 18.5 7l-5.8 5.8"/>',
	),
	angleArrow: lines(
		"0 0 36 36",
		"#D8D8D8",
		2,
		'<path d="M2 1.5 7.5 6 2 10.5"/>',
	),
	moveToNextArrow: lines(
		"0 0 6 9",
		primary,
		1.3,
		'<path d="m1.2 1 3.5 3.5L1.2 8"/>',
	),
	downarrowMap: gridLines("0 0 20 20", "#7C88A1", outline.down, 2.4),
	ReplayIcon: gridLines("0 0 20 20", white, outline.again, 1.9),
	shareIcon: gridLines("0 0 18 20", primary, outline.share, 1.8, 22.5),
	rigntArrowCircleIcon: {
		viewBox: "0 0 28 28",
		svg: `<g><circle cx="14" cy="14" r="14" fill="#EFF4FD"/><path d="m11.7 8.8 5.2 5.2-5.2 5.2" fill="none" stroke="${primary}" stroke-width="2" ${round}/></g>`,
	},
	BlueDownIcon: lines(
		"0 0 21 17",
		primary,
		2.6,
		'<path d="m1.8 6.8 8.7 8.4 8.7-8.4"/><path d="m6 1.6 4.5 4.3L15 1.6" opacity="0.5"/>',
	),
	BlueUpIcon: lines(
		"0 0 19 15",
		primary,
		2.3,
		'<path d="M1.6 9 9.5 1.4 17.4 9"/><path d="m5.4 13.6 4.1-3.9 4.1 3.9" opacity="0.5"/>',
	),
};
