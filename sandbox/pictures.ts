import { createRequire } from "node:module";
import {
	at,
	blend,
	box,
	disc,
	ink,
	line,
	shape,
} from "../scripts/pictures/ink.ts";
import {
	boy,
	girl,
	man,
	manDoctor,
	skin,
	woman,
	womanDoctor,
} from "../scripts/pictures/people.ts";
import {
	bottle,
	calendar,
	heartShape,
	phone,
	plus,
	shield,
	sparkle,
	tick,
	tube,
} from "../scripts/pictures/things.ts";
import { menuIcons } from "./accounts/menuIcons.ts";
import { insurers } from "./choices.ts";

const backed = (from: string, to: string, inside: string) => {
	const colours = blend(from, to, "0 0 0 1");
	return `${colours.defs}${box(0, 0, 80, 80, 0, colours.paint)}${inside}`;
};

const pick = <T>(list: T[], index: number) => list[index % list.length];
const grounds = ["#D9F1FB", "#DDF6E8", "#E9E6FA", "#FDEBDD", "#E3EDF4"];
const scarves = [
	ink.navy,
	"#8C7BC7",
	"#3F7F8C",
	ink.pale,
	"#B9686F",
	"#5B6B8C",
];
const tones = [skin.light, skin.warm, skin.deep];

/** One colour down to the edge: before a pale one a doctor's white coat is not seen. */
const portrait = (index: number, figure: string) =>
	box(0, 0, 80, 80, 0, pick(grounds, index)) + at(1, 6, figure, 0.39);

const syringe = at(
	40,
	40,
	`${box(-7, -22, 14, 34, 3, ink.white)}${box(-7, -8, 14, 20, 2, ink.light)}${line("M0 12v14", ink.grey, 2.5)}${line("M0-22v-10M-7-32h14", ink.navy, 4)}${line("M-7-22h14v34h-14z", ink.blue, 2.5)}`,
	1,
	40,
);
const house = `${shape("M12 38L40 14l28 24v28a5 5 0 0 1-5 5H17a5 5 0 0 1-5-5z", ink.pale)}${line("M8 41L40 13l32 28", ink.navy, 6)}`;
const drop = (colour: string) =>
	shape("M40 10c12 16 20 26 20 38a20 20 0 0 1-40 0c0-12 8-22 20-38z", colour);
const bone = at(
	40,
	40,
	`${box(-24, -6, 48, 12, 4, ink.light)}${[-24, 24].map((x) => disc(x, -7, 8, ink.light) + disc(x, 7, 8, ink.light)).join("")}${line("M-14-1h26", ink.white, 3)}`,
	1.1,
	-40,
);
const figure = (piece: string) => at(6, 6, piece, 0.34);
const clipboard = (sign: string) =>
	`${box(14, 10, 52, 64, 9, ink.deep)}${box(19, 17, 42, 52, 4, ink.white)}${box(28, 5, 24, 13, 5, ink.navy)}${sign}`;

/** Drawn on a box of 80 × 80. */
const things: Record<string, string> = {
	...menuIcons,
	"service-video": `${at(18, 4, phone(44, 72, box(5, 5, 34, 62, 10, ink.sky)))}${at(26, 26, woman(), 0.14)}`,
	"service-doctor": `${house}${plus(40, 49, 12, ink.coral)}`,
	"service-nurse": `${heartShape(40, 42, 30, ink.coral)}${plus(40, 38, 12, ink.white)}`,
	"service-lab": `${at(16, 12, tube(ink.coral, 26))}${at(34, 12, tube(ink.sun, 32))}${at(52, 12, tube(ink.blue, 20))}`,
	"service-physio": bone,
	"service-radiology": clipboard(
		line(
			"M40 26v36M29 35q11-5 22 0M27 44q13-5 26 0M29 53q11-5 22 0",
			ink.blue,
			4,
		),
	),
	"service-vitamins": `${at(17, 3, bottle(ink.leaf))}${box(23, 3, 34, 16, 4, ink.navy)}${sparkle(70, 20, 8)}`,
	"service-vaccine": syringe,
	"service-kids": figure(boy()),
	"service-dialysis": `${drop(ink.blue)}${plus(40, 50, 10, ink.white)}`,
	"service-caregiver": `${heartShape(40, 44, 32, ink.leaf)}${at(27, 24, man(), 0.13)}`,
	"service-time": at(0, 2, calendar()),
	"service-covid": `${disc(40, 40, 20, ink.leaf)}${[0, 45, 90, 135, 180, 225, 270, 315].map((turn) => at(40, 40, line("M0-20v-9", ink.leaf, 5) + disc(0, -30, 4, ink.leaf), 1, turn)).join("")}${disc(33, 36, 4, ink.mint)}${disc(47, 46, 5, ink.mint)}`,
	"service-employment": `${clipboard(line("M27 31h26M27 42h18", ink.grey, 5))}${tick(58, 60, 13)}`,
	"service-blood": drop(ink.red),
	"service-weight": `${box(12, 14, 56, 54, 12, ink.blue)}${shape("M24 38a16 16 0 0 1 32 0z", ink.white)}${line("M40 37l7-9", ink.coral, 3.5)}`,
	"service-chronic": `${heartShape(40, 42, 32, ink.blue)}${line("M16 42h14l5-11 9 22 6-11h14", ink.white, 4)}`,
	"service-baby": figure(girl({ asleep: true })),
	"service-elderly": figure(man({ hair: "#B9C4CE" })),
	"service-wellness": at(
		11,
		4,
		shield(ink.leaf, "#128A66", plus(30, 34, 15, ink.white)),
	),
	"dept-general": at(
		10,
		4,
		shield(ink.blue, ink.deep, plus(30, 34, 15, ink.white)),
	),
	"dept-family": `${at(0, 14, man(), 0.24)}${at(34, 14, woman(), 0.24)}`,
	"dept-child": figure(girl()),
	"dept-skin": `${drop(ink.sand)}${sparkle(62, 20, 10)}`,
	"dept-woman": figure(woman({ scarf: "#B9686F" })),
	"dept-mind": `${disc(40, 38, 28, "#8C7BC7")}${line("M28 44q6 8 12 0t12 0M28 32q6 8 12 0t12 0", ink.white, 4)}`,
	"dept-heart": `${heartShape(40, 42, 32, ink.red)}${line("M16 42h14l5-11 9 22 6-11h14", ink.white, 4)}`,
	"dept-bone": bone,
	"dept-ear": line(
		"M28 58c2 12 18 12 20 0 2-9 12-12 12-26a20 20 0 0 0-40 0M30 34a10 10 0 0 1 20 0c0 8-9 8-9 16",
		ink.deep,
		6,
	),
	"dept-sugar": `${drop(ink.sun)}${plus(40, 50, 10, ink.white)}`,
	"shop-delete": line(
		"M18 24H62M32 24V14H48V24M24 24L28 68H52L56 24M35 36V56M45 36V56",
		ink.red,
		5,
	),
	"shop-close": `${disc(40, 40, 32, "#E05D26")}${line("M28 28L52 52M52 28L28 52", ink.white, 6)}`,
	"shop-P-301": `${at(17, 3, bottle(ink.sun))}${box(23, 3, 34, 16, 4, ink.navy)}`,
	"shop-P-302": `${box(12, 14, 56, 54, 12, ink.navy)}${box(20, 22, 40, 26, 5, ink.pale)}${line("M24 36h8l4-8 7 14 4-6h9", ink.blue, 3)}`,
	"shop-P-303": `${box(33, 8, 14, 46, 7, ink.pale)}${disc(40, 60, 12, ink.coral)}${line("M40 26v30", ink.coral, 5)}`,
	"bank-card": `${box(4, 18, 72, 46, 8, ink.deep)}${box(4, 28, 72, 10, 0, ink.navy)}${box(12, 48, 22, 6, 3, ink.white)}`,
	"empty-day": `${box(12, 14, 56, 54, 10, ink.pale)}${box(12, 14, 56, 14, 7, ink.blue)}${line("M30 42l20 16M50 42L30 58", ink.navy, 5)}`,
};

const laboratory = `${at(18, 12, tube(ink.blue, 26))}${at(44, 12, tube(ink.leaf, 32))}`;

/** A sign on a ground of its own, and on one three times as wide. */
const tile = (sign: string) =>
	backed("#D9F1FB", "#FFFFFF", at(14, 14, sign, 0.65));
function banner(sign: string) {
	const ground = blend("#CDEBFA", "#E4F8EF", "0 0 1 0");
	return `${ground.defs}${box(0, 0, 240, 80, 0, ground.paint)}${disc(120, 40, 34, "#FFFFFF99")}${at(96, 16, sign, 0.6)}${at(22, 18, laboratory, 0.6)}${at(170, 18, laboratory, 0.6)}`;
}
const WIDE = "banner-";
/** Someone at their desk, as a call shows them. */
const SCENE = "scene-";
const office = `${box(0, 0, 80, 142, 0, "#E8F1F5")}${box(8, 14, 26, 34, 2, "#FFFFFF")}${box(10, 16, 22, 30, 1, "#CDEBFA")}${line("M21 16v30M10 31h22", "#FFFFFF", 1.5)}${box(46, 24, 28, 2.4, 1, "#C9B79C")}${box(50, 12, 4, 12, 1, ink.blue)}${box(55, 14, 4, 10, 1, ink.leaf)}${box(60, 11, 5, 13, 1, ink.sun)}`;

function doctorOf(kind: string, index: number) {
	if (kind === "woman")
		return womanDoctor({
			scarf: pick(scarves, index),
			skin: pick(tones, index),
			glasses: index % 4 === 2,
		});
	if (kind === "man")
		return manDoctor({
			skin: pick(tones, index),
			beard: index % 3 !== 1,
			glasses: index % 5 === 3,
			hair: index % 7 === 3 ? "#7D8791" : undefined,
		});
	return undefined;
}

function draw(name: string): string | undefined {
	if (name.startsWith(SCENE)) {
		const [kind, number] = name.slice(SCENE.length).split("-");
		const someone = doctorOf(kind, Number(number));
		return someone && `${office}${at(-5, 54, someone, 0.45)}`;
	}
	const [kind, number] = name.split("-");
	const sign = things[name.slice(kind.length + 1)];
	if (sign && kind === "tile") return tile(sign);
	if (sign && name.startsWith(WIDE)) return banner(sign);
	const index = Number(number);
	if (!Number.isFinite(index)) return things[name];
	const someone = doctorOf(kind, index);
	if (someone) return portrait(index, someone);
	if (kind === "facility") {
		const sign =
			index > 320
				? laboratory
				: index > 310
					? things["service-nurse"]
					: things["dept-general"];
		return backed(pick(grounds, index), "#FFFFFF", at(12, 12, sign, 0.7));
	}
	return undefined;
}

const SIDE = 240;
const require = createRequire(import.meta.url);

/** Letters of the app's own typeface, as large as the box lets them be. */
const written = async (text: string, width: number, height: number) => {
	const { default: sharp } = await import("sharp");
	return sharp({
		text: {
			text: `<span foreground="white">${text}</span>`,
			font: "IBM Plex Sans Arabic Bold",
			fontfile: require.resolve(
				"@expo-google-fonts/ibm-plex-sans-arabic/700Bold/IBMPlexSansArabic_700Bold.ttf",
			),
			rgba: true,
			width,
			height,
		},
	})
		.png()
		.toBuffer();
};

const logoGrounds = ["#137A5B", ink.navy, "#6B4FA8", "#A34A28"];

/** The first word of an insurer's name, on a colour of its own. */
function logo(name: string) {
	const [kind, id, language] = name.split("-");
	const at = insurers.findIndex(([insurer]) => insurer === id);
	if (kind !== "insurer" || at < 0) return undefined;
	const [, english, arabic] = insurers[at];
	const [word] = (language === "ar" ? arabic : english).split(" ");
	return { word, ground: pick(logoGrounds, at) };
}

const made = new Map<string, Promise<Buffer>>();

/** People, places and services of the sandbox's world, drawn when first asked for. */
export function picture(file: string): Promise<Buffer> | undefined {
	const name = file.replace(/\.png$/, "");
	const drawn = made.get(name);
	if (drawn) return drawn;
	const brand = logo(name);
	const inside = brand ? box(0, 0, 80, 80, 16, brand.ground) : draw(name);
	if (!inside) return undefined;
	const width = name.startsWith(WIDE) ? 3 : 1;
	const height = name.startsWith(SCENE) ? 142 / 80 : 1;
	const sharpness = name.startsWith(SCENE) ? 3 : 1;
	const rendering = import("sharp").then(async ({ default: sharp }) =>
		sharp(
			Buffer.from(
				`<svg xmlns="http://www.w3.org/2000/svg" width="${SIDE * width * sharpness}" height="${SIDE * height * sharpness}" viewBox="0 0 ${80 * width} ${80 * height}">${inside}</svg>`,
			),
		)
			.composite(brand ? [{ input: await written(brand.word, 196, 120) }] : [])
			.png({ palette: true })
			.toBuffer(),
	);
	made.set(name, rendering);
	return rendering;
}
