/*
 * Builds the wide and large background pictures as SVG strings, keyed by the name of the picture
 * each becomes. Small helpers take a picture's width and height and lay a gradient, waves or
 * crosses over that area, and the table stacks their results with people, palms and signs. SVG
 * paints in the order of the text, so each string runs from the back to the front. All strings are
 * put together once, when the module loads. The size in an entry and the size handed to its
 * helpers are separate values and have to agree.
 */
import { at, blend, box, disc, ink, line, shape } from "./ink.ts";
import { boy, girl, man, woman, womanDoctor } from "./people.ts";
import { cut, type Pictures, window } from "./picture.ts";
import {
	cloud,
	heartShape,
	mark,
	palm,
	pin,
	plus,
	skyline,
	sparkle,
	star,
	tube,
	watermark,
	writing,
} from "./things.ts";

/**
 * Kept as one pair so that an entry's size can go to several helpers unchanged and be taken apart
 * in their parameters.
 */
type Size = [width: number, height: number];

/**
 * A gradient over the whole picture. The direction holds x1, y1, x2 and y2 as shares of the box:
 * the default runs from the upper left to the lower right corner, and "0 0 0 1" runs straight
 * down.
 */
const filled = (
	[width, height]: Size,
	from: string,
	to: string,
	direction = "0 0 1 1",
) => {
	const colours = blend(from, to, direction);
	// The definition travels in the same string as the box that names it; without it the paint
	// would point at nothing and the ground would be missing.
	return `${colours.defs}${box(0, 0, width, height, 0, colours.paint)}`;
};

/** Two slow waves along the lower edge. */
const waves = ([width, height]: Size, colour = "#fff", opacity = 0.09) =>
	`<g fill="${colour}" opacity="${opacity}"><path d="M0 ${height * 0.62}C${width * 0.25} ${height * 0.4} ${width * 0.45} ${height * 0.95} ${width} ${height * 0.5}V${height}H0z"/><path d="M0 ${height * 0.86}C${width * 0.3} ${height * 0.6} ${width * 0.6} ${height * 1.05} ${width} ${height * 0.72}V${height}H0z"/></g>`;

/**
 * Places are shares of the width and height, but the sizes of the crosses are fixed. The first
 * cross of a 390 by 130 picture sits at 31.2, 26 with size 7; at 390 by 280 it moves down to 56
 * and stays just as big. The opacity is set once, on the group.
 */
const crosses = ([width, height]: Size, colour = "#fff", opacity = 0.12) =>
	`<g opacity="${opacity}">${[
		[0.08, 0.2, 7],
		[0.3, 0.12, 4],
		[0.62, 0.22, 6],
		[0.84, 0.12, 5],
		[0.93, 0.5, 8],
		[0.46, 0.44, 4],
	]
		.map(([x, y, size]) => plus(x * width, y * height, size, colour))
		.join("")}</g>`;

/**
 * The watermark follows the height, so it keeps to the right end of a card of any width. For 350
 * by 140 it is given x 350 - 120.4 = 229.6, y -16.8 and size 140, which starts it above the upper
 * edge.
 */
const brandCard = (size: Size, from: string = ink.blue, to = "#0E6FAE") =>
	`${filled(size, from, to)}${waves(size)}${watermark(size[0] - size[1] * 0.86, -size[1] * 0.12, size[1], "#fff", 0.1)}`;

const header = (size: Size) =>
	`${filled(size, "#3DB6E8", "#1585C4")}${crosses(size)}${waves(size, "#fff", 0.1)}`;

/**
 * Drawn around 0, 0, so the caller moves it to the middle of its circle. The radius goes to the
 * window alone: the four people keep their places and scales, so another radius needs new numbers
 * here too. The children come last and stand in front of the adults.
 */
const family = (radius: number) =>
	window(
		0,
		0,
		radius,
		`${at(-114, -94, man(), 0.82)}${at(-34, -78, woman({ scarf: ink.blue }), 0.8)}${at(-104, -10, girl(), 0.6)}${at(-8, -6, boy(), 0.6)}`,
	);

/**
 * One number for each line of the report list. At 80 apart and 60 high the boxes start at 30 and
 * the last ends at 410, inside a height of 420; a sixth would fall outside.
 */
const rows = [0, 1, 2, 3, 4];

/**
 * Where a circle holds people, its middle and radius are written more than once: 160, 136 and 118
 * stand in the disc, the cut and the family of the start picture, and must change together.
 */
export const grounds: Pictures = {
	"my_health_banner_placeholder.png": {
		size: [300, 130],
		svg: `${filled([300, 130], "#EEF8FD", "#D6EEF9")}${watermark(118, 34, 64, "#fff", 0.8)}`,
	},
	"getstarted_backgroundImg.png": {
		size: [320, 260],
		svg: `${disc(160, 136, 118, ink.sky)}${cut('<circle cx="160" cy="136" r="118"/>', at(10, 214, skyline(ink.pale)))}${cloud(30, 50, 0.7)}${cloud(244, 74, 0.6)}${at(160, 136, family(118))}${heartShape(160, 24, 15)}${sparkle(62, 36, 8)}${sparkle(268, 52, 7, ink.green)}`,
	},
	"Home_bg.jpg": {
		size: [390, 300],
		svg: `${filled([390, 300], "#DFF3FC", "#FFFFFF", "0 0 0 1")}${disc(300, 90, 30, "#fff")}${cloud(40, 60, 1, "#fff")}${at(0, 250, skyline("#BFE5F6"), 1.3)}${palm(60, 262, 1.1)}${palm(344, 266, 0.9)}${shape("M0 256c100-22 260 18 390-8v52H0z", "#F3E6D2")}`,
	},
	"dashboard_header_image.png": { size: [390, 130], svg: header([390, 130]) },
	"appbagroundicon.png": { size: [350, 140], svg: brandCard([350, 140]) },
	"insurancebg.png": {
		size: [350, 184],
		svg: brandCard([350, 184], "#1FA5C9", "#0B5FA3"),
	},
	"insuranceBackground.png": {
		size: [390, 780],
		scale: 1,
		svg: `${filled([390, 780], "#D3EEF9", "#F6FBFE", "0 0 0 1")}${watermark(170, -40, 300, "#fff", 0.5)}`,
	},
	"insgrad.png": {
		size: [390, 180],
		scale: 1,
		svg: filled([390, 180], "#CDEBF8", "#FFFFFF", "0 0 0 1"),
	},
	"backIconLinearGradient.png": {
		size: [40, 40],
		scale: 3,
		svg: cut(
			'<circle cx="20" cy="20" r="20"/>',
			filled([40, 40], "#4BE172", "#27AAE1", "0 1 1 0"),
		),
	},
	"WaterMark1.png": {
		size: [200, 200],
		svg: watermark(8, 10, 184, ink.blue, 0.08),
	},
	"Watermark2.png": {
		size: [200, 200],
		svg: watermark(8, 10, 184, ink.white, 0.16),
	},
	"RatingBackground.png": {
		size: [150, 100],
		svg: `${shape("M0 12C0 4 6 0 14 0h104c26 0 40 20 26 42-16 26-52 16-72 36-16 16-32 24-52 22C6 98 0 90 0 80z", ink.sky)}${star(34, 26, 9, ink.pale)}${star(66, 18, 6, ink.pale)}${star(104, 26, 11, ink.pale)}${star(24, 66, 6, ink.pale)}`,
	},
	"RatingFullBg.png": {
		size: [350, 180],
		svg: `${filled([350, 180], "#EAF7FC", "#D3EEF9")}${[
			[40, 36, 10],
			[96, 132, 7],
			[166, 30, 6],
			[236, 140, 9],
			[300, 44, 13],
		]
			.map(([x, y, size]) => star(x, y, size, "#fff"))
			.join("")}`,
	},
	"subscribe_bg.png": {
		size: [180, 180],
		svg: `${disc(90, 94, 80, ink.pale)}${at(90, 94, window(0, 0, 80, `${at(-92, -72, womanDoctor({ scarf: ink.navy }), 0.72)}${at(-26, -16, boy({ clothes: ink.sun }), 0.52)}`))}${heartShape(146, 40, 16)}${sparkle(22, 40, 7)}`,
	},
	"careGiverBg.png": {
		size: [350, 160],
		svg: `${filled([350, 160], "#E3F5FC", "#BFE5F6")}${disc(262, 92, 92, "#fff", 'opacity=".45"')}${at(186, 10, woman({ scarf: ink.leaf }), 0.72)}${at(244, 34, man({ hair: "#C9CED6", glasses: true }), 0.62)}`,
	},
	"labTestBg.png": {
		size: [350, 160],
		svg: `${filled([350, 160], "#E3F5FC", "#BFE5F6")}${disc(276, 84, 92, "#fff", 'opacity=".45"')}${at(214, 34, tube(ink.coral, 22), 1.7, -8)}${at(256, 26, tube(ink.sun, 28), 1.7)}${at(298, 30, tube(ink.leaf, 16), 1.7, 8)}`,
	},
	"appointmentBg.png": { size: [390, 170], svg: header([390, 170]) },
	"preemploymentbg.png": {
		size: [390, 280],
		svg: `${filled([390, 280], "#3DB6E8", "#1585C4", "0 0 0 1")}${crosses([390, 280])}${at(0, 280, skyline("#fff", 'opacity=".12"'), 1.3)}`,
	},
	"reportsbg.png": {
		size: [360, 420],
		scale: 1,
		svg: `${filled([360, 420], "#2F9FD3", "#0B4F88", "0 0 0 1")}<g opacity=".2">${rows.map((i) => `${box(24, 30 + i * 80, 312, 60, 12, "#fff")}${disc(54, 60 + i * 80, 14, ink.navy)}${writing(80, 48 + i * 80, [120 + (i % 3) * 30, 70], 16, ink.navy, 7)}`).join("")}</g>`,
	},
	"pharmacyWaiting.png": {
		size: [390, 170],
		svg: `${at(0, 150, skyline(ink.sky), 1.3)}${shape("M0 150c110-18 280-18 390 0v20H0z", ink.pale)}${palm(46, 152, 0.8)}${palm(350, 152, 0.7)}${pin(100, 126, 1)}${line("M112 136c40 20 130 20 170 0", ink.blue, 3, 'stroke-dasharray="1 9"')}${pin(296, 126, 1, ink.leaf)}`,
	},
	"newlogo.png": { size: [64, 62], scale: 4, svg: mark() },
	"nationalImage.png": {
		size: [133, 57],
		scale: 3,
		svg: `${at(4, 54, skyline("#fff", 'opacity=".35"'), 0.42)}${palm(34, 56, 0.64, "#fff", "#fff")}${palm(102, 56, 0.58, "#fff", "#fff")}${palm(68, 56, 0.46, "#D6F8DC", "#D6F8DC")}`,
	},
};
