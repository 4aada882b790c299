/*
 * Draws the moving pictures, one SVG string for each moment asked for. An entry gives a number of
 * frames, the time each is shown and a function that turns a moment, a share of the loop from 0 to
 * 1, into a drawing. The functions keep nothing between frames, so a frame depends on its moment
 * alone. Movements that must close the loop use whole turns, whole passes or a fade to nothing, so
 * that the end meets the start.
 */
import { at, box, disc, ink, line, shape } from "./ink.ts";
import type { Pictures } from "./picture.ts";
import { mark, palm, skyline, star } from "./things.ts";

/**
 * Turns about a given point of the piece, where a plain rotate would swing it around 0, 0.
 */
const turn = (degrees: number, x: number, y: number, inside: string) =>
	`<g transform="rotate(${degrees} ${x} ${y})">${inside}</g>`;

/** 0 → 1 → 0 over the length of the picture. */
const swing = (moment: number) => (1 - Math.cos(moment * 2 * Math.PI)) / 2;

/** Sand runs for most of the time, then the glass turns over. */
function hourglass(moment: number) {
	// Reaches 1 at moment 0.8 and stays there, while the turn below waits at 0 until then. At 0.4
	// the sand is half through; at 0.9 the glass has turned 90 degrees.
	const run = Math.min(1, moment / 0.8);
	const over = Math.max(0, (moment - 0.8) / 0.2) * 180;
	// The upper sand shrinks from 36 to 14 as the heap grows from 0 to 20; halfway they are 25 and
	// 10.
	const top = 36 - run * 22;
	const heap = run * 20;
	// The glass and its two ends are symmetrical about 60, 60, so after half a turn they cover
	// their starting place. The falling thread stops with the sand, and a heap of 1 or less is
	// left out.
	return turn(
		over,
		60,
		60,
		`${shape("M36 24h48c0 18-8 26-19 36 11 10 19 18 19 36H36c0-18 8-26 19-36-11-10-19-18-19-36z", ink.sky)}
${shape(`M${60 - top * 0.6} ${58 - top * 0.72}h${top * 1.2}c-3 10-8 14-${(top * 0.6).toFixed(1)} ${(top * 0.72).toFixed(1)}-${(top * 0.6).toFixed(1)}-${(top * 0.5).toFixed(1)}-${(top * 0.6).toFixed(1)}-${(top * 0.72).toFixed(1)}z`, ink.sun)}
${run < 1 ? line(`M60 58V${94 - heap}`, ink.sun, 2.5) : ""}
${heap > 1 ? shape(`M39 95c4-${heap * 0.5} 12-${heap} 21-${heap}s17 ${heap * 0.5} 21 ${heap}z`, ink.sun) : ""}
${line("M36 24c0 18 8 26 19 36-11 10-19 18-19 36M84 24c0 18-8 26-19 36 11 10 19 18 19 36", ink.blue, 4)}
${box(28, 14, 64, 11, 5.5, ink.navy)}${box(28, 95, 64, 11, 5.5, ink.navy)}`,
	);
}

function clock(moment: number) {
	// A full turn of the long hand goes with 30 degrees of the short one, as on a real clock: at
	// moment 0.5 they stand at 180 and 75 degrees, half past two. Every third mark is dark.
	return `${disc(60, 60, 54, ink.pale)}${disc(60, 60, 46, ink.blue)}${disc(60, 60, 38, "#fff")}
${Array.from({ length: 12 }, (_, i) => turn(i * 30, 60, 60, line("M60 27v4", i % 3 ? ink.light : ink.navy, 2.5))).join("")}
${turn(60 + moment * 30, 60, 60, line("M60 60V44", ink.navy, 5.5))}${turn(moment * 360, 60, 60, line("M60 60V34", ink.leaf, 4))}${disc(60, 60, 4.5, ink.navy)}`;
}

function microphone(moment: number) {
	// There are just two states and nothing between them, so one frame on each side of 0.5 is
	// enough.
	const colour = moment < 0.5 ? ink.red : "#F3A9AB";
	return `<g fill="none" stroke="${colour}" stroke-width="1.700" stroke-linecap="round"><rect x="8.300" y="1.200" width="5.400" height="8.600" rx="2.700" fill="${colour}" stroke="none"/><path d="M5.800 7.500a5.200 5.200 0 0 0 10.400 0M11 12.800v2"/></g>`;
}

function bin(moment: number) {
	// Negative degrees turn against the clock, so the right end of the lid rises around its left
	// end. It is 22 degrees open at moment 0.5 and shut at both ends of the loop.
	const open = swing(moment) * -22;
	return at(
		2.2,
		4.6,
		`${shape("M5 8h15l-1.200 13a2.500 2.500 0 0 1-2.500 2.300H8.700A2.500 2.500 0 0 1 6.200 21z", ink.red)}${line("M10 11.500l.5 8M15 11.500l-.5 8", "#fff", 1.5)}${turn(open, 4, 6.5, `${box(3.4, 4.5, 18.2, 2.6, 1.3, ink.red)}${line("M10 4V3a1 1 0 0 1 1-1h3a1 1 0 0 1 1 1v1", ink.red, 1.7)}`)}`,
		0.82,
	);
}

/** Climbs among the stars, trembling a little. */
function rocket(moment: number) {
	// Places come from the index and not from chance, so a star keeps its column from frame to
	// frame.
	const sky = Array.from({ length: 9 }, (_, i) => {
		const x = 46 + ((i * 73) % 230);
		// Odd ones fall once through the height in a loop and even ones twice. Whole passes bring
		// each back to where it began; a factor of 1.5 would make it jump.
		const y = (((i * 0.37 + moment * (i % 2 ? 1 : 2)) % 1) * 250 + 35).toFixed(
			1,
		);
		return i % 3
			? box(x, Number(y), 4, 16, 2, ink.light)
			: disc(x, Number(y), 4, ink.sun);
	}).join("");
	// Flares six times in a loop, between 0.8 and 1.15. The flame grows from its upper edge at 0,
	// so it stays joined to the rocket.
	const burn = 0.8 + 0.35 * Math.abs(Math.sin(moment * 6 * Math.PI));
	const flame = (size: number, colour: string) =>
		at(
			0,
			76,
			shape("M-20 0h40c2 22-10 40-20 58-10-18-22-36-20-58z", colour),
			size * burn,
		);
	const body = `${flame(1, ink.coral)}${flame(0.62, ink.sun)}
${shape("M-34 20c-22 12-30 30-28 58l30-16zM34 20c22 12 30 30 28 58l-30-16z", ink.deep)}
${shape("M0-96c30 24 42 60 36 104-2 24-8 46-14 64h-44c-6-18-12-40-14-64-6-44 6-80 36-104z", ink.white, `stroke="${ink.pale}" stroke-width="3"`)}
${shape("M0-96c15 12 25 27 31 45h-62c6-18 16-33 31-45z", ink.blue)}
${box(-24, 68, 48, 12, 6, ink.navy)}${disc(0, -14, 20, ink.navy)}${disc(0, -14, 14, ink.light)}
${box(-4, 22, 8, 30, 2, ink.leaf)}${box(-15, 33, 30, 8, 2, ink.leaf)}`;
	const sway = Math.sin(moment * 2 * Math.PI);
	return `${disc(160, 160, 150, ink.sky)}<clipPath id="round"><circle cx="160" cy="160" r="150"/></clipPath><g clip-path="url(#round)">${sky}</g>
${at(160 + sway * 3, 152 - sway * 5, body, 1, 18)}`;
}

/** A firework that opens, and fades as it does. */
function burst(
	x: number,
	y: number,
	size: number,
	colour: string,
	moment: number,
) {
	// Opens from 0.35 to full size, at full strength until 0.6. At moment 0.8 it is 0.87 open and
	// half faded; at 1 it is gone, which hides the return to the small size.
	const open = 0.35 + 0.65 * moment;
	const strength = moment < 0.6 ? 1 : (1 - moment) / 0.4;
	return `<g opacity="${strength.toFixed(2)}" transform="translate(${x} ${y}) scale(${(size * open).toFixed(3)})">${Array.from({ length: 12 }, (_, i) => turn(i * 30, 0, 0, `${line(`M0-${i % 2 ? 11 : 8}V-${i % 2 ? 20 : 27}`, colour, 2.6)}${disc(0, i % 2 ? -26 : -33, 1.8, colour)}`)).join("")}</g>`;
}

/**
 * Shifts a moment and wraps it round: 0.7 later by 0.5 is 0.2. Shifts above 1 work as well.
 */
const later = (moment: number, by: number) => (moment + by) % 1;

/** The letters of the product's name, drawn, so that no face of type is needed. */
const name = (colour: string) =>
	line(
		"M4 6h34M21 6v44M68 28v22M68 39a12 12 0 1 1-24 0 12 12 0 0 1 24 0zM84 2v48M96 28l11 22 11-22M152 39a12 12 0 1 1-24 0 12 12 0 0 1 24 0z",
		colour,
		7.5,
	);

export const moving: Pictures = {
	"sandclock.gif": {
		size: [120, 120],
		frames: { count: 20, milliseconds: 110, draw: hourglass },
	},
	"sandclock_animatied.gif": {
		size: [120, 120],
		frames: {
			count: 20,
			milliseconds: 110,
			draw: (moment) =>
				disc(60, 60, 60, ink.pale) + at(15, 15, hourglass(moment), 0.75),
		},
	},
	"clock.gif": {
		size: [120, 120],
		frames: { count: 24, milliseconds: 80, draw: clock },
	},
	"micBlinking.gif": {
		size: [22, 16],
		scale: 4,
		frames: { count: 2, milliseconds: 500, draw: microphone },
	},
	"Rocket.gif": {
		size: [320, 320],
		scale: 1.5,
		frames: { count: 16, milliseconds: 70, draw: rocket },
	},
	"dustbinIcon.gif": {
		size: [25, 24],
		scale: 4,
		frames: { count: 12, milliseconds: 70, draw: bin },
	},
	"nationalText.png": {
		size: [312, 400],
		scale: 1.5,
		frames: {
			count: 14,
			milliseconds: 110,
			draw: (moment) =>
				`${burst(70, 84, 1.7, ink.green, moment)}${burst(236, 70, 2, "#fff", later(moment, 0.5))}${burst(158, 40, 1.1, "#9CFFAC", later(moment, 0.75))}
${at(118, 130, mark("#fff"), 1.2)}${at(78, 222, name("#fff"))}
${at(0, 360, skyline("#fff", 'opacity=".28"'), 1.04)}${palm(50, 366, 1.1, "#fff", "#fff")}${palm(262, 366, 1, "#fff", "#fff")}${palm(100, 366, 0.7, ink.mint, ink.mint)}${box(16, 364, 280, 4, 2, "#fff")}`,
		},
	},
	"nationalanimate.png": {
		size: [390, 66],
		scale: 1.5,
		frames: {
			count: 10,
			milliseconds: 140,
			// Only the stars change. Their strength runs between 0.25 and 1, and each is 0.23 of a
			// loop ahead of the one before, so they twinkle in turn.
			draw: (moment) =>
				`${box(0, 0, 390, 66, 0, "#00857F")}${at(0, 66, skyline("#fff", 'opacity=".2"'), 0.6)}${at(200, 66, skyline("#fff", 'opacity=".2"'), 0.64)}
${[30, 96, 150, 214, 270, 330, 372].map((x, i) => `<g opacity="${(0.25 + 0.75 * swing(later(moment, i * 0.23))).toFixed(2)}">${star(x, 12 + (i % 3) * 9, 3.4, i % 2 ? ink.green : "#fff")}</g>`).join("")}
${palm(64, 66, 0.5, ink.green, ink.mint)}${palm(186, 66, 0.56, ink.green, ink.mint)}${palm(312, 66, 0.5, ink.green, ink.mint)}`,
		},
	},
};
