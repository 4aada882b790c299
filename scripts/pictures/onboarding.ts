/*
 * Draws the welcome pictures: three whole phones with a page in each, and a set of separate cards,
 * rows and grounds. The pages are functions that return what stands on the screen, in the phone's
 * own coordinates, and the table hands them to the phone at the matching size. Repeated rows come
 * from short lists of indices that also pick colours and widths. Nothing is drawn until the table
 * at the end runs, so the helpers may call others declared further down, but the table has to stay
 * last.
 */
import { at, blend, box, disc, ink, line, shape } from "./ink.ts";
import { manDoctor, woman, womanDoctor } from "./people.ts";
import { cut, type Pictures } from "./picture.ts";
import {
	calendar,
	card,
	heartShape,
	patch,
	phone,
	pin,
	plus,
	shield,
	skyline,
	sparkle,
	star,
	tick,
	tube,
	writing,
} from "./things.ts";

/**
 * Shows the same part of a person at any radius. Scale and offset both follow the radius, so the
 * person's point at about 99.6, 86.5 lands in the middle: for a radius of 47 the scale is 0.5 and
 * the offset -49.8, -43.2. The disc behind and the cut share one radius, so no rim is left over.
 */
const face = (
	x: number,
	y: number,
	radius: number,
	person: string,
	ground: string = ink.pale,
) =>
	at(
		x,
		y,
		disc(0, 0, radius, ground) +
			cut(
				disc(0, 0, radius, "#fff"),
				at(-radius * 1.06, -radius * 0.92, person, radius / 94),
			),
	);

/** One line of a list: a sign or a face, two lines of writing, a mark at its end. */
const row = (width: number, height: number, sign: string, end = "") =>
	card(
		0,
		0,
		width,
		height,
		`${sign}${writing(height, height / 2 - 10, [width * 0.36, width * 0.24], 13, ink.grey, 6)}${end}`,
		12,
	);

/**
 * The blue head ends at 115 and the face is centred on 116, so it sits half on the blue and must
 * come after it. The rows start at 214, 252 and 290; the last ends at 320, above the button at
 * 334. Each index needs its own colour and width in the lists, or "undefined" is written into the
 * SVG.
 */
const accountPage = () => `
${shape("M5 19a14 14 0 0 1 14-14h152a14 14 0 0 1 14 14v96H5z", ink.blue)}
${cut('<rect x="5" y="5" width="180" height="110" rx="14"/>', watery(5, 5, 180, 110))}
${face(95, 116, 42, woman({ scarf: ink.navy, clothes: ink.leaf }))}${tick(126, 146, 12)}
${writing(60, 172, [70], 0, ink.navy, 8)}${writing(72, 190, [46], 0)}
${[0, 1, 2].map((i) => at(20, 214 + i * 38, `${box(0, 0, 150, 30, 9, ink.sky)}${disc(16, 15, 7, [ink.blue, ink.leaf, ink.sun][i])}${writing(32, 12, [[80, 60, 72][i]], 0, ink.light, 6)}`)).join("")}
${box(20, 334, 150, 24, 12, ink.leaf)}${writing(72, 343, [46], 0, "#fff", 6)}`;

/**
 * The middles are shares of the area but the radii are fixed, so the discs reach over its edge: at
 * a width of 180 the first runs to 194.8. The caller has to cut them.
 */
const watery = (x: number, y: number, width: number, height: number) =>
	at(
		x,
		y,
		`${disc(width * 0.86, height * 0.2, 40, "#fff", 'opacity=".1"')}${disc(width * 0.1, height * 0.8, 30, "#fff", 'opacity=".1"')}`,
	);

const callPage = () => {
	const room = blend("#CDEBF8", "#8FD2EF", "0 0 0 1");
	// The room, the doctor and the white panel share one cut with the rounded box behind them. The
	// panel is wider and lower than the screen and relies on that cut for its corners. It follows
	// the doctor to cover his lower part, and the buttons follow it.
	return `${room.defs}${box(5, 5, 160, 360, 14, room.paint)}
${cut('<rect x="5" y="5" width="160" height="360" rx="14"/>', `${box(118, 40, 40, 62, 6, "#fff", 'opacity=".5"')}${line("M138 40v62M118 71h40", "#8FD2EF", 3)}${at(-31, 30, manDoctor(), 1.16)}${box(0, 284, 170, 90, 0, ink.white)}`)}
${card(14, 26, 36, 46, cut('<rect width="36" height="46" rx="8"/>', box(0, 0, 36, 46, 8, ink.sand) + at(-6, 3, woman({ scarf: ink.coral }), 0.24)), 8)}
${disc(47, 349, 11, ink.sky)}${line("M47 344v4.5M43 349a4 4 0 0 0 8 0M47 353v2", ink.blue, 2)}
${disc(85, 348, 12, ink.red)}${line("M79 350c3-3.5 9-3.5 12 0", "#fff", 4.5)}
${disc(123, 349, 11, ink.sky)}${box(117, 345, 8, 8, 2.5, ink.blue)}${shape("M126.5 348.5l4-2.5v6.5l-4-2.5z", ink.blue)}`;
};

/**
 * Steps are 78 apart. The line from one to the next starts at 22, right under the tick, and the
 * last step has none. The first two are done, the third is lit up and the fourth is still open.
 */
const visitsPage = () => `
${writing(20, 36, [70], 0, ink.navy, 9)}
${[0, 1, 2, 3].map((i) => at(22, 62 + i * 78, `${i < 3 ? line("M10 22v56", ink.light, 3) : ""}${i < 2 ? tick(10, 12, 10) : disc(10, 12, 8, "#fff", `stroke="${ink.light}" stroke-width="4"`)}${box(32, 0, 114, 62, 11, i === 2 ? ink.blue : ink.sky)}${writing(44, 14, [70, 46], 14, i === 2 ? "#fff" : ink.light, 7)}${box(44, 42, 34, 9, 4.5, i === 2 ? ink.green : ink.pale)}`)).join("")}`;

/**
 * A finished string, 102 wide and 110 high, not a function. At 0.27 it is about 27.5 by 29.7,
 * which fits the square of 40 behind it. The pale wing overlaps the white block, so it is drawn
 * second.
 */
const building = `
${box(0, 26, 72, 84, 6, "#fff")}${box(50, 50, 52, 60, 6, ink.pale)}${box(22, 0, 28, 30, 6, ink.leaf)}${plus(36, 14, 9, "#fff")}
${[0, 1, 2].flatMap((x) => [0, 1].map((y) => box(11 + x * 19, 42 + y * 20, 11, 11, 3, ink.light))).join("")}
${box(28, 84, 17, 26, 4, ink.navy)}${box(80, 62, 12, 12, 3, "#fff")}${box(80, 82, 12, 12, 3, "#fff")}`;

/**
 * Each result has a pale track of 54 with a coloured part over it, so the widths in the list have
 * to stay at 54 or less.
 */
const sheetOfResults = () => `
${writing(16, 18, [66], 0, ink.navy, 7)}
${[0, 1, 2, 3].map((i) => at(16, 40 + i * 28, `${disc(7, 7, 7, [ink.mint, ink.sky, ink.sand, ink.mint][i])}${writing(22, 4.5, [38], 0)}${box(70, 4, 54, 6, 3, ink.mist)}${box(70, 4, [40, 28, 46, 34][i], 6, 3, [ink.leaf, ink.blue, ink.sun, ink.leaf][i])}`)).join("")}`;

/**
 * Sizes leave a margin around the thing drawn. The first phone is 190 wide at 55 in a picture of
 * 300, which leaves 55 on each side; a wider phone needs a new place as well.
 */
export const onboarding: Pictures = {
	"Onboarding1.png": {
		size: [300, 400],
		svg: at(55, 10, phone(190, 374, accountPage())),
	},
	"Onboarding2.png": { size: [174, 378], svg: phone(170, 370, callPage()) },
	"Onboarding3.png": { size: [194, 398], svg: phone(190, 390, visitsPage()) },
	"onboarding/Onboard1-1.png": {
		size: [190, 190],
		svg: `${disc(95, 95, 95, ink.pale)}${disc(95, 95, 66, "#fff", 'opacity=".5"')}`,
	},
	"onboarding/Onboard1-2.png": {
		size: [84, 58],
		svg: card(
			2,
			0,
			80,
			50,
			`${disc(22, 25, 13, ink.mint)}${plus(22, 25, 7, ink.leaf)}${writing(42, 17, [28, 18], 11)}`,
		),
	},
	"onboarding/Onboard1-3.png": {
		size: [154, 94],
		svg: card(
			2,
			16,
			118,
			70,
			`${at(12, 12, shield(ink.blue, ink.deep, line("M18 33l8 8 17-17", "#fff", 6)), 0.64)}${writing(60, 20, [44, 32, 38], 13, ink.grey, 5)}`,
			13,
		),
	},
	"onboarding/Onboard1-4.png": {
		size: [100, 68],
		svg: card(
			2,
			0,
			95,
			60,
			`${box(12, 15, 70, 32, 6, ink.leaf)}${disc(47, 31, 9, ink.mint)}${disc(22, 31, 3, ink.mint)}${disc(72, 31, 3, ink.mint)}`,
		),
	},
	"onboarding/Onboard1-5.png": {
		size: [100, 68],
		svg: card(
			2,
			0,
			95,
			60,
			`${box(12, 12, 56, 37, 6, ink.blue)}${box(12, 20, 56, 7, 0, ink.navy)}${box(18, 36, 16, 6, 2, ink.sun)}${tick(72, 44, 11)}`,
		),
	},
	"onboarding/Onboard2-1.png": {
		size: [260, 174],
		svg: at(
			2,
			92,
			row(
				256,
				74,
				face(38, 37, 25, womanDoctor({ scarf: ink.navy })),
				[0, 1, 2].map((i) => star(196 + i * 20, 37, 8)).join(""),
			),
		),
	},
	"onboarding/Onboard2-2.png": {
		size: [229, 152],
		svg: at(
			14,
			82,
			row(
				200,
				64,
				`${box(13, 12, 40, 40, 11, ink.mint)}${at(19, 17, building, 0.27)}`,
				pin(172, 48, 0.68, ink.coral),
			),
		),
	},
	"onboarding/Onboard2-3.png": {
		size: [317, 337],
		svg: `${at(0, 30, patch(), 1.58)}${at(16, 270, skyline(ink.pale), 0.95)}${sparkle(40, 70, 10)}${sparkle(280, 60, 8, ink.green)}`,
	},
	"onboarding/Onboard3-1.png": {
		size: [239, 241],
		svg: at(32, 66, card(0, 0, 156, 160, sheetOfResults(), 15)),
	},
	"onboarding/Onboard3-2.png": {
		size: [194, 126],
		svg: card(
			40,
			4,
			146,
			100,
			`${writing(16, 15, [50], 0, ink.navy, 6)}${[0, 1, 2].map((i) => line(`M16 ${42 + i * 19}h114`, ink.mist, 2)).join("")}${line("M17 74c15-5 20-24 34-21s18 17 33 9 19-27 44-25", ink.blue, 4)}${disc(128, 37, 5.5, ink.leaf)}`,
			14,
		),
	},
	"onboarding/Onboard3-3.png": {
		size: [106, 102],
		svg: at(6, 4, calendar(), 1.18),
	},
	"onboarding/Onboard3-4.png": {
		size: [94, 98],
		svg: card(
			2,
			0,
			90,
			90,
			`${at(20, 14, tube(ink.coral, 24))}${at(42, 14, tube(ink.leaf, 16))}${heartShape(68, 68, 13)}`,
			16,
		),
	},
};
