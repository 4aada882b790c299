/*
 * Builds the pictures for messages, empty lists, files and shop goods as SVG strings. Most of the
 * work is placing shared pieces: a soft patch or disc at the back, the main thing on it, then a
 * tick, cross or sparkle in front. The helpers draw around their own corner at a fixed size, and
 * the table moves and scales them into place, except for the shop, which is drawn straight in its
 * picture's coordinates. Everything is put together once, as the module loads.
 */
import { at, blend, box, disc, ink, line, shape } from "./ink.ts";
import { man, skin, woman } from "./people.ts";
import { type Pictures, window } from "./picture.ts";
import {
	bell,
	bottle,
	capsule,
	card,
	clockFace,
	cloud,
	confetti,
	cross,
	ground,
	heartShape,
	magnifier,
	mark,
	patch,
	phone,
	pin,
	plant,
	plus,
	sheet,
	shield,
	sparkle,
	tick,
	tube,
	writing,
} from "./things.ts";

/**
 * The bow comes first because its ends reach down to 34 while the body starts at 30, so the body
 * hides them. The whole is 60 wide, from 2 to 62, and ends at 78; a caller has to allow for that
 * when it scales. At 1.05 from a top of 34, as in the expired session, it reaches down to about
 * 116.
 */
const padlock = (fill: string) =>
	`${line("M15 34V20a17 17 0 0 1 34 0v14", ink.navy, 8)}${box(2, 30, 60, 48, 13, fill)}${disc(32, 50, 6, ink.white)}${line("M32 52v10", ink.white, 5)}`;

/**
 * A card of 120 by 76, with a faint copy 5 lower as its shadow. It is used at 1.05 for a failed
 * payment and at 0.42 beside a shield, so its details are placed for the full size and shrink with
 * it.
 */
const bankCard = (from: string, to: string) => {
	// Asked for anew in each call, so two cards, even in the same colours, have gradients with
	// different ids.
	const colours = blend(from, to);
	// The dark stripe has square ends and spans the full width. It can do so because it starts at
	// 16, below the rounded corners, which end at 12; moved higher, its ends would stick out. The
	// two pale discs have their middles 10 apart with a radius of 8, so they overlap by 6.
	return `${colours.defs}${box(0, 5, 120, 76, 12, ink.navy, 'opacity=".12"')}${box(0, 0, 120, 76, 12, colours.paint)}${box(0, 16, 120, 13, 0, "#00203F", 'opacity=".35"')}${box(12, 40, 20, 15, 4, ink.sun)}${writing(12, 62, [44], 0, "#fff")}${disc(94, 60, 8, "#fff", 'opacity=".7"')}${disc(104, 60, 8, "#fff", 'opacity=".45"')}`;
};

/**
 * A square ground that fills a picture of 120 by 120. The size is fixed here, so an entry that
 * uses it has to have the same size, or the ground is cut off or leaves a margin. The colours run
 * from top to bottom.
 */
const tile = (
	inside: string,
	from: string = "#EAF7FC",
	to: string = "#CDEBF8",
) => {
	const colours = blend(from, to, "0 0 0 1");
	// The inside is neither moved nor clipped: it is drawn in the coordinates of the square and
	// must keep within 120 itself.
	return `${colours.defs}${box(0, 0, 120, 120, 0, colours.paint)}${inside}`;
};

/**
 * Later pieces cover earlier ones, so badges such as ticks and crosses stand near the end of their
 * strings. In the pictures with a person in a circle, the disc and the window repeat the same
 * middle and radius, 120, 120 and 92 in one of them, and have to change together; the tick there
 * comes after the window and may reach over its edge. Shadows on the ground are placed by hand:
 * moving a thing up or down means moving its ground as well.
 */
export const notices: Pictures = {
	"ConfirmScreenImg.png": {
		size: [240, 160],
		svg: `${at(20, 0, patch())}${at(120, 80, confetti())}${disc(120, 80, 50, ink.mint)}${tick(120, 80, 36)}`,
	},
	"paymentfailed.png": {
		size: [220, 170],
		svg: `${at(10, 6, patch())}${at(42, 56, bankCard("#3BB4E6", "#137FB8"), 1.05, -8)}${cross(168, 112, 25)}${sparkle(36, 36, 8)}`,
	},
	"no_reports.png": {
		size: [220, 180],
		svg: `${at(10, 10, patch())}${ground(110, 164, 150)}${at(60, 34, sheet(writing(12, 22, [22, 40, 40, 30, 40], 12)), 1.35, -4)}${at(144, 100, magnifier(), 0.85)}${sparkle(44, 46, 8)}${sparkle(184, 44, 6, ink.green)}`,
	},
	"TeamGroup.png": {
		size: [150, 150],
		scale: 3,
		svg: `${disc(75, 75, 75, ink.sky)}${at(4, 44, man({ skin: skin.warm, clothes: ink.light }), 0.42)}${at(62, 44, woman({ scarf: ink.deep, clothes: ink.navy }), 0.42)}${at(27, 56, woman({ scarf: ink.leaf, clothes: ink.blue }), 0.48)}`,
	},
	"errorimage.png": {
		size: [220, 180],
		svg: `${at(10, 6, patch())}${cloud(20, 46, 0.8, ink.white)}${ground(110, 168, 120)}${at(76, 20, phone(70, 142, `${line("M24 62v5M46 62v5M25 94q10-9 20 0", ink.navy, 4)}`))}${at(160, 118, shape("M0-26 26 20a4 4 0 0 1-3 5h-46a4 4 0 0 1-3-5z", ink.sun, `stroke="${ink.sun}" stroke-width="8" stroke-linejoin="round"`) + line("M0-10V8M0 17v.5", ink.navy, 5))}`,
	},
	"project.png": {
		size: [220, 200],
		svg: `${at(10, 20, patch())}${ground(110, 188, 130)}${at(72, 14, phone(78, 168, `${at(39, 72, disc(0, 0, 24, ink.mint) + line("M0 11v-22m-9 9 9-9 9 9", ink.leaf, 5.5))}${box(16, 118, 46, 7, 3.5, ink.mist)}${box(16, 118, 32, 7, 3.5, ink.green)}${box(20, 136, 38, 14, 7, ink.blue)}`))}${at(176, 186, plant())}${sparkle(44, 52, 9)}${sparkle(184, 60, 7, ink.blue)}`,
	},
	"SessionExpired.png": {
		size: [150, 150],
		scale: 3,
		svg: `${at(2, 16, patch(), 0.73)}${sparkle(26, 38, 7)}${sparkle(130, 50, 5, ink.green)}${at(40, 34, padlock(ink.blue), 1.05)}${clockFace(112, 108, 22)}`,
	},
	"no_notification.png": {
		size: [200, 170],
		svg: `${at(0, 6, patch())}${at(62, 40, bell(), 1.25, -4)}${line("M86 88q5 4 10 0M106 87q5 4 10 0M97 101q4 3 8 0", "#8A5A12", 3)}${cloud(14, 96, 0.7, ink.white)}${cloud(140, 104, 0.55, ink.white)}${line("M142 54h11l-11 14h11M160 30h8l-8 10h8", ink.blue, 4)}`,
	},
	"scs.png": {
		size: [240, 220],
		svg: `${disc(120, 120, 92, ink.pale)}${at(120, 106, confetti(), 1.45)}${window(120, 120, 92, at(24, 24, man(), 0.96))}${tick(186, 178, 24)}`,
	},
	"confirmationImage.png": {
		size: [240, 200],
		svg: `${disc(120, 106, 88, ink.pale)}${window(120, 106, 88, at(30, 14, woman({ scarf: ink.blue }), 0.9))}${heartShape(196, 150, 20)}${heartShape(40, 52, 12)}${heartShape(206, 50, 8, ink.green)}${sparkle(26, 104, 7)}`,
	},
	"ErrorIcon.png": {
		size: [80, 80],
		scale: 3,
		svg: `${disc(40, 40, 38, "#FDE7E7")}${at(17, 12, shield("#FF6B6B", "#E5484D", line("M21 22l18 18m0-18L21 40", "#fff", 6)), 0.78)}`,
	},
	"preEmp.png": {
		size: [90, 80],
		scale: 3,
		svg: `${at(0, 2, patch(), 0.46)}${at(14, 8, card(0, 0, 54, 60, `${disc(17, 17, 9, ink.light)}${disc(17, 14.5, 3.6, "#fff")}${shape("M10 23c0-4.500 3-6.500 7-6.500s7 2 7 6.500a9 9 0 0 1-14 0z", "#fff")}${writing(31, 11, [15, 10], 9, ink.grey, 4)}${writing(9, 35, [36, 26], 9, ink.grey, 4)}`, 8))}${at(68, 54, shape("M-8 6l-4 17 12-5 12 5-4-17z", ink.deep) + disc(0, 0, 14, ink.leaf) + line("M-6 0l4.5 4.5L7-4.5", "#fff", 3.6))}`,
	},
	"preview.png": {
		size: [100, 120],
		svg: `${box(0, 0, 100, 120, 10, ink.sky)}${at(18, 18, sheet(`${box(12, 14, 20, 12, 3, ink.red)}${writing(12, 36, [40, 40, 28, 36], 10)}`))}`,
	},
	"pdf.png": {
		size: [64, 82],
		scale: 3,
		svg: `${shape("M8 0h36l20 20v54a8 8 0 0 1-8 8H8a8 8 0 0 1-8-8V8a8 8 0 0 1 8-8z", ink.red)}${shape("M44 0l20 20H50a6 6 0 0 1-6-6z", "#F6B8B8")}${writing(13, 34, [38, 38, 24], 12, "#fff")}`,
	},
	"att_placeholder.png": {
		size: [120, 120],
		svg: tile(
			`${at(30, 22, sheet(`${disc(18, 24, 6, ink.sun)}${shape("M8 66l16-22 11 13 8-9 14 18z", ink.green, `stroke="${ink.green}" stroke-width="3" stroke-linejoin="round"`)}`))}`,
		),
	},
	"imagethumbnail.png": {
		size: [120, 120],
		svg: tile(`<g opacity=".55">${at(28, 29, mark("#fff"))}</g>`),
	},
	"DefaultServiceIcon.png": {
		size: [120, 120],
		svg: tile(
			`${line("M46 40v-7a7 7 0 0 1 7-7h14a7 7 0 0 1 7 7v7", ink.navy, 6)}${box(22, 40, 76, 56, 13, ink.blue)}${box(22, 40, 76, 20, 10, ink.deep, 'opacity=".35"')}${disc(60, 68, 17, "#fff")}${plus(60, 68, 10, ink.leaf)}`,
		),
	},
	"DefaultInsuranceImage.png": {
		size: [100, 100],
		svg: `${disc(50, 50, 50, ink.sky)}${at(21, 16, shield(ink.blue, ink.deep, plus(30, 33, 13, "#fff")))}`,
	},
	"insr.png": {
		size: [80, 80],
		scale: 3,
		svg: `${disc(40, 40, 40, ink.sky)}${at(15, 24, bankCard("#3BB4E6", "#137FB8"), 0.42)}${at(40, 34, shield("#5FEA74", ink.leaf, line("M18 32l8 8 16-17", "#fff", 7)), 0.5)}`,
	},
	"followup.png": {
		size: [24, 24],
		scale: 4,
		svg: `<g fill="none" stroke="#fff" stroke-width="1.800" stroke-linecap="round" stroke-linejoin="round"><path d="M20.500 10.500V7a2.500 2.500 0 0 0-2.500-2.500H6A2.500 2.500 0 0 0 3.500 7v10.500A2.500 2.500 0 0 0 6 20h4M8 2.500v4M16 2.500v4M3.500 9.500h17"/><path d="M21 15.500a4.500 4.500 0 1 0 .3 3.500M21.300 12.800v3h-3"/></g>`,
	},
	"Package.png": {
		size: [200, 170],
		svg: `${at(0, 4, patch())}${ground(100, 152, 150)}${at(62, 20, tube(ink.coral, 24), 1.1, -6)}${at(92, 14, tube(ink.green, 18), 1.1)}${at(118, 16, tube(ink.sun, 30), 1.1, 6)}${shape("M42 70h116v70a10 10 0 0 1-10 10H52a10 10 0 0 1-10-10z", ink.blue)}${shape("M34 62h132a5 5 0 0 1 5 5v12H29V67a5 5 0 0 1 5-5z", ink.deep)}${disc(100, 114, 20, "#fff")}${plus(100, 114, 12, ink.leaf)}`,
	},
	"Whatsapp.png": {
		size: [60, 60],
		scale: 3,
		svg: `${shape("M30 4a26 26 0 1 1-12 49L6 56l3-12A26 26 0 0 1 30 4z", ink.leaf)}<g fill="#fff">${[19, 30, 41].map((x) => disc(x, 30, 3.8, "#fff")).join("")}</g>`,
	},
	"medicine.png": {
		size: [200, 170],
		svg: `${at(0, 4, patch())}${ground(100, 150, 150)}${at(66, 40, bottle(), 1.45)}${at(46, 138, capsule(ink.blue), 1.1, -20)}${at(150, 140, capsule(), 1.1, 15)}${cross(148, 62, 21)}`,
	},
	"scooter.png": {
		size: [220, 180],
		svg: `${at(10, 4, patch())}${cloud(14, 30, 0.7, "#fff")}${pin(192, 72, 1, ink.coral)}${ground(110, 158, 190)}${at(10, 8, scooter())}${line("M10 110h18M4 124h18", ink.light, 4)}`,
	},
	"PopularFeatured.png": {
		size: [160, 110],
		svg: `${patch()}${at(24, 26, bottle(ink.sun), 0.9)}${at(62, 12, bottle(ink.leaf), 1.1)}${at(108, 34, bottle(ink.blue), 0.8)}`,
	},
	"pharmacy.png": {
		size: [220, 180],
		svg: `${at(10, 4, patch())}${ground(110, 160, 200)}${shop()}${at(196, 160, plant(), 0.8)}`,
	},
};

/**
 * A function declaration, because the table above calls it while the module loads. As a constant
 * arrow function at this place it would not be ready yet and loading would fail.
 */
function scooter() {
	// Built from back to front: wheels, fork, body, seat and box, then the rider's legs, trunk,
	// arm and head. Limbs and trunk are thick lines with round ends, so the width of the line is
	// the width of the body part: 15 for a leg, 25 for the trunk. The covering of the head comes
	// after the face and hides its upper part. Both wheels end at 134 + 18 = 152, which becomes
	// 160 in the picture, by the ground at 158.
	return `${disc(54, 134, 18, ink.navy)}${disc(54, 134, 8, ink.grey)}${disc(160, 134, 18, ink.navy)}${disc(160, 134, 8, ink.grey)}
${line("M160 134l-18-66", ink.navy, 6)}
${shape("M32 124c0-20 14-30 34-30h24c6 0 9 4 9 10v10h28l8-30 10 4-10 36a7 7 0 0 1-7 5H78c0-16-10-24-24-24s-20 8-22 19z", ink.green)}
${line("M142 68l-12-4", ink.navy, 6)}${box(132, 74, 9, 12, 4, ink.sun)}
${box(56, 86, 42, 9, 4.5, ink.navy)}
${box(24, 44, 42, 42, 7, ink.blue)}${box(24, 44, 42, 11, 5, ink.deep)}${plus(45, 70, 9, "#fff")}
${line("M82 82l30 4 4 28", "#2F4E74", 15)}${line("M114 119h12", ink.navy, 9)}
${line("M82 80l4-32", ink.blue, 25)}
${line("M88 48l14 20 26-3", ink.deep, 10)}${disc(130, 65, 5.5, skin.warm)}
${disc(93, 22, 14, skin.warm)}${disc(100, 22, 1.8, "#33263A")}${line("M98 29q3 1.500 6-.500", "#9C3F3A", 1.8)}
${shape("M77 25C74 8 84 2 94 2c11 0 17 7 17 15l-14 1c-4 0-5 3-5 7v7c-8 0-13-2-15-7z", ink.navy)}${line("M84 12c2-3 5-5 9-5", "#fff", 2.4, 'opacity=".5"')}`;
}

/**
 * Also needed by the table above before this point is reached, so it too must stay a declaration.
 * Its numbers are places in a picture of 220 by 180, as the caller adds no move of its own.
 */
function shop() {
	// The awning is six strips of 25.4, from 34 to 186.4, under a board from 34 to 186. Each strip
	// ends in an arc of radius 12.7, half its width, which makes an exact half circle; a change of
	// width needs both numbers. Strips start at 58 and the board ends at 60, so the board has to
	// come after them to hide their upper edges. The strips end at 86.7, above the window and door
	// at 92. The sign is centred on 110, the middle of the wall.
	return `${box(40, 60, 140, 98, 6, "#fff")}${box(52, 92, 56, 44, 5, ink.light)}${line("M58 104l12-8M60 116l24-18", "#fff", 4, 'opacity=".7"')}
${at(62, 108, bottle(), 0.36)}${at(84, 112, bottle(ink.leaf), 0.3)}
${box(122, 92, 42, 66, 5, ink.navy)}${box(128, 98, 30, 38, 3, ink.light)}${disc(156, 144, 2.6, ink.sun)}
${[0, 1, 2, 3, 4, 5].map((i) => shape(`M${34 + i * 25.4} 58h25.400v16a12.700 12.700 0 0 1-25.400 0z`, i % 2 ? "#fff" : ink.green)).join("")}${box(34, 50, 152, 10, 4, ink.leaf)}
${disc(110, 28, 23, ink.leaf)}${disc(110, 28, 18, "#fff")}${plus(110, 28, 11, ink.leaf)}`;
}
