import { at, blend, box } from "./ink.ts";
import type { Pictures } from "./picture.ts";
import { mark } from "./things.ts";

/** The mark in the middle of a square, as wide as its share of it. */
const centred = (size: number, share: number, fill = "") =>
	at(
		size * (0.5 - share / 2),
		size * (0.5 - (share * 62) / 64 / 2 + 0.01),
		mark(fill),
		(size * share) / 64,
	);

const brand = (size: number) => {
	const colours = blend("#35D08C", "#1A8FDC", "0 1 1 0");
	return `${colours.defs}${box(0, 0, size, size, 0, colours.paint)}`;
};

/** What the phone itself shows of the app. Its sizes are in pixels. */
export const appIcons: Pictures = {
	"app/icon.png": {
		size: [1024, 1024],
		scale: 1,
		svg: `${brand(1024)}${centred(1024, 0.62, "#fff")}`,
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
