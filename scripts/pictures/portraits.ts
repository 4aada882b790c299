import { at, blend, box, disc, ink, shape } from "./ink.ts";
import { manDoctor, skin, womanDoctor } from "./people.ts";
import type { Pictures } from "./picture.ts";
import { cut } from "./picture.ts";

/** Nobody in particular. */
const somebody = (colour: string) =>
	`${disc(60, 46, 21, colour)}${shape("M18 120c0-28 16-44 42-44s42 16 42 44z", colour)}`;

const backed = (from: string, to: string, inside: string) => {
	const colours = blend(from, to, "0 0 0 1");
	return `${colours.defs}${box(0, 0, 120, 120, 0, colours.paint)}${inside}`;
};
const round = (inside: string) => cut(disc(60, 60, 60, "#fff"), inside);

export const portraits: Pictures = {
	"userImgBox.png": {
		size: [120, 120],
		svg: backed("#D9F1FB", "#B5E1F5", somebody("#fff")),
	},
	"user.png": {
		size: [120, 120],
		svg: round(backed("#7CCBEC", "#26A9E0", somebody("#fff"))),
	},
	"avatar.png": {
		size: [60, 60],
		scale: 3,
		svg: at(0, 0, round(backed("#4FC3EE", "#1E96DD", somebody("#fff"))), 0.5),
	},
	"UserIcon.png": {
		size: [40, 40],
		scale: 3,
		svg: at(0, 0, somebody(ink.blue), 1 / 3),
	},
	"ProfileIcon.png": {
		size: [40, 40],
		scale: 3,
		svg: at(
			0,
			0,
			round(backed("#EAF7FC", "#D3EEF9", somebody(ink.navy))),
			1 / 3,
		),
	},
	"profileImage.png": {
		size: [160, 160],
		svg: at(
			0,
			0,
			backed(
				"#D9F1FB",
				"#A9DDF4",
				at(4, 10, manDoctor({ skin: skin.light }), 0.56),
			),
			4 / 3,
		),
	},
	"doctor.png": {
		size: [60, 60],
		scale: 3,
		svg: at(
			0,
			0,
			round(
				backed(
					"#7CCBEC",
					"#26A9E0",
					at(2, 6, womanDoctor({ scarf: ink.navy }), 0.58),
				),
			),
			0.5,
		),
	},
};
