import { theme } from "../../theme/theme";
import { drawn, fitted, gridLines, inkLines, round } from "./draw";
import type { IconTable } from "./entry";
import { outline } from "./outlines";
import { handset } from "./talk";

const white = "#FFFFFF";
const button = "0 0 50 50";
const cross = '<path d="m16 9.3 5.3 5.4M21.3 9.3 16 14.7"/>';
const struck = (shapes: string) => `${shapes}<path d="M20.5 3.5l-17 17"/>`;

const plate = (paint: string) => `<circle cx="25" cy="25" r="25" ${paint}/>`;
const dark = plate('fill="#000000" opacity="0.304162016"');
const darker = plate('fill="#000000" opacity="0.3"');

/** A round button of a call: a plate that lets the picture through, and its sign. */
const disc = (ground: string, colour: string, shapes: string) =>
	drawn(
		button,
		() =>
			`<g>${ground}<g fill="none" stroke="${colour}" stroke-width="1.8" ${round}>${fitted(button, shapes, 30)}</g></g>`,
	);
const on = (shapes: string, ground = dark) => disc(ground, white, shapes);
const off = (shapes: string) =>
	disc(plate('fill="#FFFFFF" opacity="0.8"'), "#4A4A4A", shapes);

const speaking = outline.speaker + outline.waves;
const microphoneOff = off(struck(outline.microphone));

const solidCamera = (viewBox: string, size: number, extra = "") =>
	`<g fill="${white}" stroke="${white}" stroke-width="1" ${round}>${fitted(viewBox, outline.video + extra, size)}</g>`;

/** A camera on a tile. */
const tile = (colour: string) =>
	drawn(
		"0 0 40 40",
		() =>
			`<g><rect width="40" height="40" rx="5" fill="${colour}"/><g fill="none" stroke="${white}" stroke-width="1.8" ${round}>${fitted("0 0 40 40", outline.video, 27)}</g></g>`,
	);

const blur = (colour: string) =>
	gridLines(
		"0 0 24 24",
		colour,
		'<path d="M15.5 8V5.5A2.5 2.5 0 0 0 13 3H5.5A2.5 2.5 0 0 0 3 5.5V13a2.5 2.5 0 0 0 2.5 2.5H8M21 12.8v-2.3A2.5 2.5 0 0 0 18.5 8h-8A2.5 2.5 0 0 0 8 10.5v8a2.5 2.5 0 0 0 2.5 2.5h8a2.5 2.5 0 0 0 2.5-2.5v-2.2"/><path d="m3.3 8 4.7-4.7M3.3 12.3l9-9M5 15l3-3M12 8l3-3" stroke-width="1.2"/>',
		1.7,
		24,
	);

/** What is pressed during a call, and what answers it. */
export const callButtons: IconTable = {
	MicOffIcon: microphoneOff,
	usericon: microphoneOff,
	audioDisableIcon: microphoneOff,
	audioEnableIcon: on(
		outline.microphone,
		`<g fill="#FFFFFF" opacity="0.8">${dark}</g>`,
	),
	AudioOnIcon: on(speaking),
	speakerEnableIcon: on(speaking),
	speakerDisableIcon: off(outline.speaker + cross),
	VideoOnIcon: on(outline.video),
	videoEnableIcon: on(outline.video),
	videoDisableIcon: off(struck(outline.video)),
	CamFlipOnIcon: on(outline.turnedCamera, darker),
	cameraEnableIcon: on(outline.turnedCamera, darker),
	cameraWithoutFlipIcon: on(outline.turnedCamera, darker),
	cameraWithFlipIcon: disc(
		plate('fill="#FFFFFF"'),
		"#000000",
		outline.turnedCamera,
	),
	VideoSwitchIcon: inkLines(
		"0 0 20 15",
		white,
		1.7,
		fitted("0 0 20 15", outline.turnedCamera, 19.5),
	),
	AudioIcon: {
		viewBox: "0 0 54 54",
		svg: '<circle cx="27" cy="27" r="25" fill="#FFFFFF" fill-opacity="0.6" stroke="#FEFAFA" stroke-width="3"/><path d="M15 24v6M21 19.5v15M27 14v26M33 19.5v15M39 24v6" fill="none" stroke="#002DFF" stroke-width="3" stroke-linecap="round"/>',
	},
	disconnect: drawn(
		"0 0 80 80",
		() =>
			`<g><circle cx="38.5" cy="38.5" r="38.5" fill="#FE4A4A"/><g fill="${white}" transform="rotate(135 40 40) translate(20.8 22.9) scale(1.6)">${handset}</g></g>`,
	),
	accept: drawn(
		"0 0 80 80",
		() =>
			`<g><circle cx="39" cy="39" r="39" fill="#4BB050"/><g transform="translate(-1 -1)">${solidCamera("0 0 80 80", 44)}</g></g>`,
	),

	mutedMicroPhone: gridLines(
		"0 0 17 20",
		white,
		`${outline.microphone}<path d="M19.5 4.5l-15 15"/>`,
		1.8,
		22,
	),
	cameraIconNew: drawn(
		"0 0 20 15",
		() => `<g>${solidCamera("0 0 20 15", 23.5)}</g>`,
	),
	// The bar stands off from the camera, which is drawn as its two halves.
	videoDisableNew: drawn(
		"0 0 22 17",
		() =>
			`<g><defs><clipPath id="gap"><path d="M0 0h17.2L.8 17H0zM22 17H4.8L21.2 0h.8z"/></clipPath></defs><g clip-path="url(#gap)">${solidCamera("0 0 22 17", 24.5)}</g><path d="M18.5 1 3.5 16" stroke="${white}" stroke-width="1.5" stroke-linecap="round"/></g>`,
	),
	backgroundBlur: blur("#fff"),
	backgroundBlurAcive: blur("#000"),
	videoNewUiSvg: {
		viewBox: "0 0 375 80",
		svg: `<path d="M0 0c0 12 8 20 20 20h107c11 0 17 5 21 14 7 15 21 25 39.5 25s32.5-10 39.5-25c4-9 10-14 21-14h107c12 0 20-8 20-20v110H0z" fill="${theme.colors.primary}"/>`,
	},

	videoView: tile(theme.colors.primary),
	disableVideoIcon: tile("#797979"),
};
