import { at, disc, ink, line, shape } from "./ink.ts";

/**
 * Half-length figures in a box of 200 × 220, the face in the middle at 100, 82.
 * Women cover their hair, men wear the headscarf or their hair, staff a white coat.
 */
export interface Look {
	skin?: string;
	hair?: string;
	clothes?: string;
	scarf?: string;
	beard?: boolean;
	glasses?: boolean;
	asleep?: boolean;
	sad?: boolean;
}

const skins = { light: "#F0C3A0", warm: "#E0A47C", deep: "#B97C56" };
export const skin = skins;

const face = ({
	skin = skins.light,
	asleep,
	sad,
	glasses,
	hair = "#2A2130",
}: Look) =>
	`${shape("M74 76c0-21 11-32 26-32s26 11 26 32c0 25-12 41-26 41S74 101 74 76z", skin)}
<ellipse cx="84" cy="93" rx="5.5" ry="3.6" fill="#F0705A" opacity=".22"/><ellipse cx="116" cy="93" rx="5.5" ry="3.6" fill="#F0705A" opacity=".22"/>
${
	asleep
		? line("M85 82q4 3.500 8 0M107 82q4 3.500 8 0", "#33263A", 2.2)
		: `<ellipse cx="89.500" cy="82" rx="2.600" ry="3.400" fill="#33263A"/><ellipse cx="110.500" cy="82" rx="2.600" ry="3.400" fill="#33263A"/>`
}
${line("M84 73.500q5-3.500 10-1M106 72.500q5-2.500 10 1", hair, 2.4)}
${line("M100 84c-1.500 4-2.500 6.500 1.500 7", "#A8604A", 1.8, 'opacity=".6"')}
${sad ? line("M93 103q7-5 14 0", "#9C3F3A", 2.4) : shape("M91.500 98.500q8.500 3 17 0c-1 5.500-4.500 8-8.500 8s-7.500-2.500-8.500-8z", "#fff", 'stroke="#9C3F3A" stroke-width="1.6" stroke-linejoin="round"')}
${glasses ? `<g fill="none" stroke="#33405C" stroke-width="2"><rect x="80.500" y="75.500" width="17" height="14" rx="6"/><rect x="102.500" y="75.500" width="17" height="14" rx="6"/><path d="M97.500 81q2.500-1.500 5 0"/></g>` : ""}`;

const neck = (skin: string) =>
	`${shape("M88 106h24v32c0 8-24 8-24 0z", skin)}${shape("M88 110c6 8 18 9 24 1v8c-7 6-17 5-24-2z", "#7A3F2E", 'opacity=".16"')}`;

const ears = (skin: string) =>
	`${disc(74, 84, 6, skin)}${disc(126, 84, 6, skin)}`;

const body = (colour: string) =>
	shape("M18 220c0-50 18-76 66-89 3 11 29 11 32 0 48 13 66 39 66 89z", colour);

const coat = (shirt: string) =>
	`${body(shirt)}
${shape("M18 220c0-50 18-76 64-88l18 56 18-56c46 12 64 38 64 88z", "#fff")}
${shape("M82 131l-17 23 13 8-5 9 27 31zM118 131l17 23-13 8 5 9-27 31z", "#E4EEF5")}
${line("M48 220c0-14-1-24-4-32M152 220c0-14 1-24 4-32", "#C3D3E0", 2.5)}
${line("M74 136c-7 22-6 40 4 48M126 136c7 18 7 32 2 44", "#2F4E74", 4)}
${disc(80, 190, 7, "#2F4E74")}${disc(80, 190, 3.2, "#A9DDF4")}
${line("M128 180c-9 2-10 10-8 16M128 180c9 3 9 10 5 16", "#2F4E74", 3)}`;

const beard = (colour: string) =>
	`${shape("M74 82c0 25 11 37 26 37s26-12 26-37c-2 9-4 15-8 18-2-7-9-9-18-9s-16 2-18 9c-4-3-6-9-8-18z", colour)}${shape("M90.5 98.5q9.5 3 19 0c-1 5.500-5 8-9.500 8s-8.500-2.500-9.500-8z", "#fff")}`;

const shortHair = (colour: string) =>
	shape(
		"M73 80c-6-14-5-30 5-38 5-10 18-13 28-10 14 0 26 14 21 48-3-4-4-9-5-15-2-4-3-7-4-10-14 4-27 1-36-4-4 6-5 18-9 29z",
		colour,
	);

/** Heads are drawn a little larger than life. */
const head = (piece: string) => at(-12, -14, piece, 1.12);

const veil = (colour: string) => `
${shape("M100 29c-31 0-43 23-41 52 1 24-1 38-9 55 12 22 88 22 100 0-8-17-10-31-9-55 2-29-10-52-41-52z", colour)}`;
const veilFront = (colour: string) => `
${shape("M100 29c-31 0-43 23-41 52 1 26 9 42 20 52 8-2 11-5 13-13-10-6-17-18-18-40-1-18 9-29 26-29s27 11 26 29c-1 25-10 38-24 42-15 5-38 16-52 14 18 38 82 38 99 0-8-17-10-31-9-55 2-29-10-52-40-52z", colour)}
${line("M74 138c18 2 40-6 54-28M60 148c24 4 54-4 74-28", "#00203F", 2, 'opacity=".16"')}
${line("M70 62c6-14 18-20 32-20", "#fff", 2.5, 'opacity=".35"')}`;

/** A woman in a headscarf. */
export const woman = (look: Look = {}) => {
	const scarf = look.scarf ?? ink.blue;
	return `${body(look.clothes ?? ink.navy)}${head(veil(scarf) + face(look) + veilFront(scarf))}`;
};

export const womanDoctor = (look: Look = {}) => {
	const scarf = look.scarf ?? ink.pale;
	return `${coat(look.clothes ?? ink.blue)}${head(veil(scarf) + face(look) + veilFront(scarf))}`;
};

/** A man in the white headscarf with its black cord. */
export const man = (look: Look = {}) => {
	const tone = look.skin ?? skins.warm;
	const hair = look.hair ?? "#2A2130";
	return `${head(shape("M100 27c-30 0-42 20-42 46 0 34-14 60-18 84 30 12 90 12 120 0-4-24-18-50-18-84 0-26-12-46-42-46z", "#DDE8F0") + neck(tone))}
${body(look.clothes ?? "#E3EDF5")}${line("M86 132l14 14 14-14M100 146v52", "#C3D3E0", 2.5)}
${head(`${face({ ...look, skin: tone })}${look.beard === false ? "" : beard(hair)}
${shape("M100 27c-30 0-42 20-42 46 0 32-9 54-20 86 12 6 28 8 42 6-6-28-11-54-8-86 3-14 14-19 28-19s25 5 28 19c3 32-2 58-8 86 14 2 30 0 42-6-11-32-20-54-20-86 0-26-12-46-42-46z", "#F8FBFD")}
${line("M65 100c0 22-4 40-10 56M135 100c0 22 4 40 10 56", "#C3D3E0", 2.5)}
${line("M62 55c9-11 24-15 38-15s29 4 38 15", "#1E2433", 4.5)}
${line("M61 62.500c10-11 25-15 39-15s29 4 39 15", "#1E2433", 4.5)}`)}`;
};

export const manDoctor = (look: Look = {}) => {
	const tone = look.skin ?? skins.warm;
	const hair = look.hair ?? "#2A2130";
	return `${head(neck(tone))}${coat(look.clothes ?? ink.light)}${head(`${ears(tone)}${face({ ...look, skin: tone })}${look.beard === false ? "" : beard(hair)}${shortHair(hair)}`)}`;
};

export const boy = (look: Look = {}) => {
	const tone = look.skin ?? skins.light;
	return `${head(neck(tone))}${body(look.clothes ?? ink.green)}${head(`${ears(tone)}${face({ ...look, skin: tone })}${shape("M72 82c-9-32 8-50 29-50 22 0 35 18 27 50-3-7-4-12-8-17-4 1-6-1-8-4-3 4-9 5-13 2-4 3-10 3-14 0-5 4-6 12-9 19z", look.hair ?? "#3A2A2A")}`)}`;
};

export const girl = (look: Look = {}) => {
	const tone = look.skin ?? skins.light;
	const hair = look.hair ?? "#3A2A2A";
	return `${head(shape("M100 28c-26 0-40 18-38 44 1 20-2 34-8 46 12 8 80 8 92 0-6-12-9-26-8-46 2-26-12-44-38-44z", hair) + neck(tone))}
${body(look.clothes ?? ink.sun)}
${head(`${face({ ...look, skin: tone })}
${shape("M72 84c-6-32 8-50 28-50s34 18 28 50c-3-10-6-17-12-22-14 4-28 2-34-2-5 6-8 14-10 24z", hair)}
${at(128, 44, shape("M0 0l-13-8c-4 6-4 11 0 16zM0 0l13-8c4 6 4 11 0 16z", ink.coral) + disc(0, 0, 4, "#FFB1A3"))}`)}`;
};
