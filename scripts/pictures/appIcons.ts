import { at, blend, box, disc, ink } from "./ink.ts";
import type { Pictures } from "./picture.ts";
import { mark, palm, skyline, sparkle } from "./things.ts";

/** The mark in the middle of a square, as wide as its share of it. */
const centred = (size: number, share: number, fill = "") =>
	at(
		size * (0.5 - share / 2),
		size * (0.5 - (share * 62) / 64 / 2 + 0.01),
		mark(fill),
		(size * share) / 64,
	);

const brand = (size: number, from = "#35D08C", to = "#1A8FDC") => {
	const colours = blend(from, to, "0 1 1 0");
	return `${colours.defs}${box(0, 0, size, size, 0, colours.paint)}`;
};

/** What the phone itself shows of the app. Its sizes are in pixels. */
export const appIcons: Pictures = {
	"app/icon.png": {
		size: [1024, 1024],
		scale: 1,
		svg: `${brand(1024)}${centred(1024, 0.62, "#fff")}`,
	},
	// An iPhone wears these two on their days.
	"app/iconNationalDay.png": {
		size: [1024, 1024],
		scale: 1,
		svg: `${brand(1024, "#00512A", "#00A05A")}${at(0, 1024, skyline("#fff", 'opacity=".14"'), 3.4)}${palm(150, 1030, 4.2, "#fff", "#fff")}${palm(874, 1030, 4.2, "#fff", "#fff")}${centred(1024, 0.56, "#fff")}`,
	},
	"app/iconNewYear.png": {
		size: [1024, 1024],
		scale: 1,
		svg: `${brand(1024, "#0B3A75", "#0B1533")}${[
			[170, 190, 46],
			[842, 160, 34],
			[900, 420, 22],
			[130, 760, 28],
			[820, 850, 50],
			[520, 96, 20],
		]
			.map(([x, y, size]) => sparkle(x, y, size, ink.sun))
			.join(
				"",
			)}${disc(300, 120, 9, ink.white)}${disc(700, 250, 7, ink.white)}${disc(100, 480, 8, ink.white)}${disc(330, 900, 9, ink.white)}${disc(940, 640, 7, ink.white)}${centred(1024, 0.58)}`,
	},
	// Android cuts its own outline out of these and may show only the middle two thirds.
	"app/foreground.png": {
		size: [1024, 1024],
		scale: 1,
		svg: centred(1024, 0.42, "#fff"),
	},
	"app/background.png": { size: [432, 432], scale: 1, svg: brand(432) },
	"app/splash.png": { size: [512, 512], scale: 1, svg: centred(512, 0.94) },
	"app/notification.png": {
		size: [96, 96],
		scale: 1,
		svg: centred(96, 0.86, "#fff"),
	},
	"app/favicon.png": { size: [48, 48], scale: 1, svg: centred(48, 0.98) },
};
