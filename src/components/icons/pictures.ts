import type { IconTable } from "./entry";

const ground = '<ellipse cx="130" cy="196" rx="92" ry="10" fill="#EAF7FC"/>';
const cloud = (x: number, y: number, size: number) =>
	`<path transform="translate(${x} ${y}) scale(${size})" d="M18 40a15 15 0 0 1 1-30 22 22 0 0 1 41-3 17 17 0 0 1 5 33z" fill="#EAF7FC"/>`;

/** A phone with a face: the same friend in every picture of something gone wrong. */
const phone = (face: string) => `
<rect x="88" y="38" width="84" height="152" rx="16" fill="#00315E"/>
<rect x="94" y="46" width="72" height="136" rx="10" fill="#fff"/>
<rect x="118" y="41" width="24" height="2.5" rx="1.25" fill="#26A9E0"/>
<g fill="none" stroke="#00315E" stroke-width="4" stroke-linecap="round" stroke-linejoin="round">${face}</g>`;

const sad = '<path d="M112 98v4M148 98v4M114 130c8-10 24-10 32 0"/>';
const lost = '<path d="m107 94 9 9m0-9-9 9M144 94l9 9m0-9-9 9M116 128h28"/>';
const asleep =
	'<path d="M106 100c3 3 9 3 12 0M142 100c3 3 9 3 12 0M122 126h16"/>';

const drop = (x: number, y: number) =>
	`<path d="M${x} ${y}c5 7 7 10 7 14a7 7 0 0 1-14 0c0-4 2-7 7-14z" fill="#26A9E0"/>`;

/** Fireworks over the page on the national day. */
const firework = (x: number, y: number, size: number, colour: string) =>
	`<g transform="translate(${x} ${y}) scale(${size})" stroke="${colour}" stroke-width="3" stroke-linecap="round">${[0, 45, 90, 135, 180, 225, 270, 315].map((turn) => `<path transform="rotate(${turn})" d="M0-9v-11M0-26v-3"/>`).join("")}</g>`;

export const pictures: IconTable = {
	sessionExpired: {
		viewBox: "0 0 150 150",
		svg: '<circle cx="75" cy="75" r="66" fill="#EAF7FC"/><path d="M53 66V54a22 22 0 0 1 44 0v12" fill="none" stroke="#00315E" stroke-width="9" stroke-linecap="round"/><rect x="40" y="64" width="70" height="54" rx="14" fill="#26A9E0"/><circle cx="75" cy="88" r="7" fill="#fff"/><path d="M75 90v13" stroke="#fff" stroke-width="6" stroke-linecap="round"/>',
	},
	fireworks: {
		viewBox: "0 0 300 200",
		svg:
			firework(70, 60, 1.3, "#4FE765") +
			firework(220, 70, 1.6, "#fff") +
			firework(146, 140, 1, "#9CFFAC"),
	},
	sorryIcon: {
		viewBox: "0 0 260 210",
		svg: `${cloud(14, 40, 1)}${cloud(186, 84, 0.8)}${ground}${phone(sad)}${drop(158, 106)}`,
	},
	"404": {
		viewBox: "0 0 260 210",
		svg: `${cloud(8, 90, 0.9)}${cloud(184, 36, 0.9)}${ground}${phone(lost)}<g fill="none" stroke="#4FE765" stroke-width="7" stroke-linecap="round"><circle cx="196" cy="140" r="22"/><path d="m212 158 16 18"/></g>`,
	},
	no_internet_icon: {
		viewBox: "0 0 260 210",
		svg: `${cloud(6, 60, 0.9)}${cloud(190, 100, 0.8)}${ground}${phone(asleep)}<g fill="none" stroke="#26A9E0" stroke-width="6" stroke-linecap="round"><path d="M100 22c18-14 42-14 60 0" opacity=".35"/><path d="M112 34c11-8 25-8 36 0" opacity=".35"/></g><path d="m104 10 52 32" stroke="#D81C1C" stroke-width="5" stroke-linecap="round"/>`,
	},
};
