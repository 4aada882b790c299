import { markShape } from "../../src/components/icons/logo.ts";
import { at, blend, box, disc, ink, line, shape } from "./ink.ts";

/** The product's mark, 64 × 62. */
export const mark = (fill = "") => {
	if (fill) return shape(markShape, fill);
	const colours = blend("#4FE765", "#1E96DD", "0 1 1 0");
	return colours.defs + shape(markShape, colours.paint);
};

/** A white sheet that floats over what lies behind it. */
export const card = (
	x: number,
	y: number,
	width: number,
	height: number,
	inside = "",
	radius = 12,
	fill: string = ink.white,
) =>
	`${box(x, y + 5, width, height, radius, ink.navy, 'opacity=".09"')}${box(x, y, width, height, radius, fill, `stroke="${ink.mist}"`)}${at(x, y, inside)}`;

/** Lines of writing, without a word in them. */
export const writing = (
	x: number,
	y: number,
	widths: number[],
	gap = 12,
	colour: string = ink.grey,
	height = 5,
) =>
	widths
		.map((width, i) => box(x, y + i * gap, width, height, height / 2, colour))
		.join("");

export const tick = (
	x: number,
	y: number,
	radius: number,
	fill: string = ink.leaf,
) =>
	at(
		x,
		y,
		disc(0, 0, 20, fill) + line("M-8.500.5l6 6L9-6", ink.white, 4.2),
		radius / 20,
	);

export const cross = (
	x: number,
	y: number,
	radius: number,
	fill: string = ink.red,
) =>
	at(
		x,
		y,
		disc(0, 0, 20, fill) +
			line("M-6.500-6.500l13 13m0-13l-13 13", ink.white, 4.2),
		radius / 20,
	);

export const plus = (x: number, y: number, size: number, colour: string) =>
	at(
		x,
		y,
		shape(
			"M-3.500-10h7v6.500H10v7H3.500V10h-7V3.500H-10v-7h6.500z",
			colour,
			`stroke="${colour}" stroke-width="2" stroke-linejoin="round"`,
		),
		size / 11,
	);

export const cloud = (
	x: number,
	y: number,
	scale = 1,
	fill: string = ink.pale,
) =>
	at(
		x,
		y,
		shape("M18 40a15 15 0 0 1 1-30 22 22 0 0 1 41-3 17 17 0 0 1 5 33z", fill),
		scale,
	);

export const ground = (
	x: number,
	y: number,
	width: number,
	fill: string = ink.pale,
) =>
	`<ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${width / 22}" fill="${fill}"/>`;

/** A soft, uneven patch of colour behind a scene, 200 × 160. */
export const patch = (fill: string = ink.sky) =>
	shape(
		"M24 46C40 12 78 14 104 10s66 0 82 34 12 74-14 92-70 18-104 18S8 138 6 106s8-40 18-60z",
		fill,
	);

export const sparkle = (
	x: number,
	y: number,
	size: number,
	colour: string = ink.sun,
) =>
	at(
		x,
		y,
		shape(
			"M0-10C1.500-3 3-1.500 10 0 3 1.500 1.500 3 0 10-1.500 3-3 1.500-10 0-3-1.500-1.500-3 0-10z",
			colour,
		),
		size / 10,
	);

export const star = (
	x: number,
	y: number,
	size: number,
	colour: string = ink.sun,
) =>
	at(
		x,
		y,
		shape(
			"M0-10l3 6.300 6.900.900-5 4.800 1.200 6.900L0 5.600-6.100 8.900l1.200-6.900-5-4.800 6.900-.900z",
			colour,
			`stroke="${colour}" stroke-width="1.500" stroke-linejoin="round"`,
		),
		size / 10,
	);

/** A plant in a pot, its foot at 0, 0. */
export const plant = (pot: string = ink.navy) => `
${line("M0-16c0-22-2-40-2-52", "#128A66", 2.4)}
${shape("M-2-66c-10-8-10-22-1-32 10 10 10 24 1 32z", ink.leaf)}
${shape("M-1-44c-16 2-26-7-28-20 15-2 27 6 28 20zM0-32c15 1 26-8 28-22-16-1-27 8-28 22z", "#35CB8F")}
${shape("M0-20c-13 3-23-3-27-15 14-3 25 3 27 15zM0-18c12 2 21-4 25-14-13-3-22 4-25 14z", ink.leaf)}
${shape("M-15-18h30l-4 18h-22z", pot)}${box(-17, -21, 34, 7, 2.5, pot)}`;

export const palm = (
	x: number,
	y: number,
	scale = 1,
	leaf = ink.leaf,
	trunk = "#B98B5E",
) =>
	at(
		x,
		y,
		`${line("M0 0c1-20 0-38 4-56", trunk, 5)}
<g fill="${leaf}"><path d="M4-56c-10-12-24-12-32 0 10-4 20-4 32 0z"/><path d="M4-56c10-12 24-12 32 0-10-4-20-4-32 0z"/><path d="M4-56c-14-2-24 8-24 22 6-10 12-16 24-22z"/><path d="M4-56c14-2 24 8 24 22-6-10-12-16-24-22z"/><path d="M4-56c-8-8-8-20 0-27 8 7 8 19 0 27z"/></g>`,
		scale,
	);

/** Towers of a city by the desert; 300 wide, standing on 0. */
export const skyline = (fill: string, more = "") =>
	`<g fill="${fill}" ${more}><path d="M0 0v-26h16v-12h18v18h12v-44l10-10 10 10V0z"/><path d="M72 0v-62c0-22 8-40 14-52 6 12 14 30 14 52V0z"/><path d="M106 0v-34h20v-14h16V0zM148 0v-24c0-12 10-20 20-20s20 8 20 20V0zM166-42h4v-12h-4z"/><path d="M194 0v-72l12-8 12 8V0zM224 0v-92h5v-10h4v10h5V0zM244 0v-40h22V0zM270 0v-22h30V0z"/></g>`;

export const pin = (
	x: number,
	y: number,
	scale: number,
	fill: string = ink.blue,
) =>
	at(
		x,
		y,
		shape("M0 0c-11-13-17-22-17-31a17 17 0 0 1 34 0C17-22 11-13 0 0z", fill) +
			disc(0, -31, 6.5, ink.white),
		scale,
	);

/** A phone, upright, with what its page shows. */
export const phone = (
	width: number,
	height: number,
	page: string,
	ground: string = ink.white,
) =>
	`${box(3, 6, width, height, 18, ink.navy, 'opacity=".12"')}${box(0, 0, width, height, 18, ink.navy)}${box(5, 5, width - 10, height - 10, 14, ground)}${page}${box(width / 2 - 14, 9, 28, 5, 2.5, ink.navy)}`;

/** A shield, 60 × 70, its top in the middle at 30, 0. */
export const shield = (
	from: string = ink.blue,
	to: string = ink.deep,
	sign = "",
) => {
	const colours = blend(from, to, "0 0 0 1");
	return `${colours.defs}${shape("M30 0c9 7 18 10 28 10 2 28-6 48-28 60C8 58 0 38 2 10 12 10 21 7 30 0z", colours.paint)}${shape("M30 0c9 7 18 10 28 10 2 28-6 48-28 60z", "#fff", 'opacity=".12"')}${sign}`;
};

export const clockFace = (
	x: number,
	y: number,
	radius: number,
	rim: string = ink.navy,
	hour = 40,
	minute = 150,
) =>
	at(
		x,
		y,
		`${disc(0, 0, 30, rim)}${disc(0, 0, 24, ink.white)}
${[0, 90, 180, 270].map((turn) => `<path transform="rotate(${turn})" d="M0-20v3.500" stroke="${ink.grey}" stroke-width="2.500" stroke-linecap="round"/>`).join("")}
<path transform="rotate(${hour})" d="M0 0v-10" stroke="${ink.navy}" stroke-width="4" stroke-linecap="round"/><path transform="rotate(${minute})" d="M0 0v-15" stroke="${ink.blue}" stroke-width="3" stroke-linecap="round"/>${disc(0, 0, 2.8, ink.navy)}`,
		radius / 30,
	);

/** A calendar page, 80 × 76. */
export const calendar = (chosen = 6) => `
${box(0, 10, 80, 68, 11, ink.navy, 'opacity=".1"')}${box(0, 6, 80, 68, 11, ink.white)}
${shape("M0 24v-7A11 11 0 0 1 11 6h58a11 11 0 0 1 11 11v7z", ink.blue)}
${[20, 60].map((x) => box(x - 3, 0, 6, 14, 3, ink.navy)).join("")}
${Array.from({ length: 12 }, (_, i) => {
	const x = 10 + (i % 4) * 16.5;
	const y = 31 + Math.floor(i / 4) * 13.5;
	return box(x, y, 10.5, 8.5, 2.5, i === chosen ? ink.green : ink.mist);
}).join("")}`;

/** A medicine bottle, 46 × 74. */
export const bottle = (sign = ink.blue) => `
${box(2, 20, 42, 54, 9, "#FFB45C")}${box(2, 20, 12, 54, 6, "#fff", 'opacity=".22"')}${box(6, 0, 34, 16, 4, ink.white)}
${line("M13 4v8M20 4v8M27 4v8M34 4v8", ink.grey, 2)}${box(9, 14, 28, 8, 2, "#F29A3A")}
${box(2, 34, 42, 26, 0, ink.white)}${plus(23, 47, 8, sign)}`;

/** A capsule lying about its middle. */
export const capsule = (from: string = ink.coral, to: string = ink.white) =>
	`${shape("M0-7.500h-12a7.500 7.500 0 0 0 0 15H0z", from)}${shape("M0-7.500h12a7.500 7.500 0 0 1 0 15H0z", to)}${line("M-13-3.500h8", "#fff", 2, 'opacity=".6"')}`;

/** A test tube with its filling, 16 × 60. */
export const tube = (fill: string = ink.coral, level = 26) =>
	`<path d="M2 4h12v46a6 6 0 0 1-12 0z" fill="#fff" opacity=".85"/><path d="M2 ${level}h12v${50 - level}a6 6 0 0 1-12 0z" fill="${fill}"/><path d="M2 4h12v46a6 6 0 0 1-12 0z" fill="none" stroke="${ink.light}" stroke-width="2"/>${box(-1, 0, 18, 6, 2.5, ink.navy)}`;

/** A sheet with a folded corner, 64 × 82. */
export const sheet = (inside = "", fold: string = ink.light) =>
	`${shape("M8 4h36l20 20v54a8 8 0 0 1-8 8H8a8 8 0 0 1-8-8V12a8 8 0 0 1 8-8z", ink.navy, 'opacity=".1"')}${shape("M8 0h36l20 20v54a8 8 0 0 1-8 8H8a8 8 0 0 1-8-8V8a8 8 0 0 1 8-8z", ink.white)}${shape("M44 0l20 20H50a6 6 0 0 1-6-6z", fold)}${inside}`;

export const bell = (fill: string = ink.sun) =>
	`${disc(30, 62, 8, "#E89A2B")}${shape("M30 4c14 0 21 10 21 23 0 14 3 20 8 26 2 3 0 6-4 6H5c-4 0-6-3-4-6 5-6 8-12 8-26C9 14 16 4 30 4z", fill)}${shape("M30 4c14 0 21 10 21 23 0 14 3 20 8 26 2 3 0 6-4 6H40c6-16 4-42-10-55z", "#E89A2B", 'opacity=".35"')}${disc(30, 5, 5, "#E89A2B")}`;

export const magnifier = (glass = ink.sky) =>
	`${line("M21 21l20 20", ink.navy, 9)}${disc(0, 0, 28, ink.navy)}${disc(0, 0, 21, glass)}${line("M-12-6c2-5 6-8 11-8", "#fff", 4)}`;

export const heartShape = (
	x: number,
	y: number,
	size: number,
	fill: string = ink.coral,
) =>
	at(
		x,
		y,
		shape(
			"M0 9C-7 4-11-.5-11-5-11-8.600-8.400-11-5.400-11-3-11-1-9.800 0-7.800 1-9.800 3-11 5.400-11 8.400-11 11-8.600 11-5 11-.5 7 4 0 9z",
			fill,
		),
		size / 11,
	);

/** Paper and sparks that fly when something went well. */
export const confetti = (
	colours: string[] = [ink.green, ink.blue, ink.sun, ink.coral],
) =>
	[
		[-62, -30, 20],
		[-44, -52, 70],
		[-72, 6, 130],
		[62, -34, 40],
		[42, -56, 100],
		[74, 4, 10],
		[-54, 30, 60],
		[58, 30, 150],
	]
		.map(([x, y, turn], i) =>
			i % 3 === 2
				? disc(x, y, 3.5, colours[i % colours.length])
				: at(x, y, box(-5, -2, 10, 4, 2, colours[i % colours.length]), 1, turn),
		)
		.join("");

/** Rings of the product's mark, faint, for the backgrounds of cards and pages. */
export const watermark = (
	x: number,
	y: number,
	size: number,
	colour: string = ink.white,
	opacity = 0.12,
) => `<g opacity="${opacity}">${at(x, y, mark(colour), size / 64)}</g>`;
