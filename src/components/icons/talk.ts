/*
 * Assembles the icons for calls, messages and media into one table keyed by icon name. Shapes are
 * strings of SVG markup, taken from the shared outlines or written here, and small helpers wrap
 * them as strokes or as filled areas in a given colour. Because the shapes carry no colour
 * themselves, one shape can serve several entries that differ only in colour or stroke width.
 * Entries with another view box call the drawing functions directly or hold finished markup.
 */
import { theme } from "../../theme/theme";
import { drawn, fitted, gridLines, inkLines, lines, round } from "./draw";
import type { IconTable } from "./entry";
import { outline } from "./outlines";

/**
 * The colours are copied out of the theme once, when this module loads. Replacing theme.colors
 * later does not change the icons built from these constants.
 */
const { primary, titleBlue, newgray, thinGray, white } = theme.colors;

/**
 * Paths given to sign or solid must be drawn in these coordinates. Artwork made for another size
 * needs its own view box or a scale: the phone of phoneCamera is 18 by 26, and videoCalIcon
 * shrinks it by 20 / 26, written as 0.769, which makes it about 13.8 by 20 and fits its box of 14
 * by 20.
 */
const box = "0 0 24 24";
/**
 * The default of 1.8 suits a plain outline; entries pass widths from 1.6 to 2.2 where a drawing
 * needs finer or heavier lines. The order of arguments differs from inkLines, which takes the
 * width before the shapes.
 */
const sign = (colour: string, shapes: string, width = 1.8) =>
	inkLines(box, colour, width, shapes);
/**
 * The fill sits on the group and is inherited, so everything inside comes out in one colour.
 * Details within a shape therefore have to be holes: ringerMessageIcon cuts its three dots out of
 * the bubble with the even-odd rule.
 */
const solid = (colour: string, shapes: string) =>
	drawn(box, () => `<g fill="${colour}">${shapes}</g>`);

/**
 * Markup without fill or stroke, so the group around it decides the colour: callAccept draws it in
 * white and newcallAccept in titleBlue. It is a different string from outline.handset, which
 * Telephone draws as lines.
 */
export const handset =
	'<path d="M6.3 2.5h2.9c.5 0 .9.3 1.1.7l1.6 4.1c.2.5 0 1-.3 1.3L9.7 10.2c1 1.8 2.4 3.2 4.2 4.1l1.5-1.9c.3-.4.8-.5 1.3-.3l4.1 1.6c.4.2.7.6.7 1.1v2.9c0 2-1.6 3.7-3.7 3.7C9.6 21.4 2.6 14.3 2.6 6.2c0-2 1.7-3.7 3.7-3.7z"/>';
/** The same handset, laid down. */
const hungUp =
	'<path d="M12 8.3c4 0 7.5 1.3 9.9 3.5.8.8.9 2 .4 3l-1.1 2c-.3.6-1 .8-1.6.6l-3.4-1.3c-.5-.2-.8-.7-.8-1.2v-2.1a13 13 0 0 0-6.8 0v2.1c0 .5-.3 1-.8 1.2l-3.4 1.3c-.6.2-1.3 0-1.6-.6l-1.1-2c-.5-1-.4-2.2.4-3C4.5 9.6 8 8.3 12 8.3z"/>';

/**
 * The slash comes last because SVG paints later elements over earlier ones, and it takes its
 * colour and width from the same group as the shapes. speakerOffIcon does without it: there a
 * small cross takes the place of the waves.
 */
const struck = (shapes: string) => `${shapes}${outline.slash}`;
/**
 * The short arm of the second tick is cut down to 1.3 across, against 4.4 in the first. At full
 * length it would start at 7.9, 12.8 and run through the long arm of the first tick.
 */
const twoTicks = '<path d="m1.8 12.8 4.4 4.4L15.3 7M11 16l1.3 1.2L21.8 7"/>';
/**
 * Four separate corners. Each stops at 8 or 16, which leaves the middle 8 units of every side
 * open.
 */
const frame =
	'<path d="M3 8V6a3 3 0 0 1 3-3h2M16 3h2a3 3 0 0 1 3 3v2M21 16v2a3 3 0 0 1-3 3h-2M8 21H6a3 3 0 0 1-3-3v-2"/>';
/**
 * Works both as lines and as an area, since the circle and the closed shoulders enclose their
 * space. backgroundWhite strokes it together with the frame; backgroundWhiteActive fills it with
 * white, where the inner group overrides the primary colour of the outer one.
 */
const sitter =
	'<circle cx="12" cy="9.5" r="2.9"/><path d="M6.8 17.8c.4-2.9 2.3-4.3 5.2-4.3s4.8 1.4 5.2 4.3z"/>';

/** A phone that shows a camera. */
const phoneCamera = (viewBox: string, colour: string, scale = 1) =>
	drawn(
		viewBox,
		() =>
			`<g transform="scale(${scale.toFixed(3)})"><g fill="${colour}"><path fill-rule="evenodd" d="M3 0h12a3 3 0 0 1 3 3v20a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3V3a3 3 0 0 1 3-3zm0 1.5A1.5 1.5 0 0 0 1.5 3v20A1.5 1.5 0 0 0 3 24.5h12a1.5 1.5 0 0 0 1.5-1.5V3A1.5 1.5 0 0 0 15 1.5z"/><rect x="7" y="2.8" width="4" height="1" rx="0.5"/><rect x="6" y="21.8" width="6" height="1.2" rx="0.6"/><path d="M4.8 9.5h5a1.3 1.3 0 0 1 1.3 1.3v4.4a1.3 1.3 0 0 1-1.3 1.3h-5a1.3 1.3 0 0 1-1.3-1.3v-4.4a1.3 1.3 0 0 1 1.3-1.3zM11.9 12.1l2.3-1.4a.5.5 0 0 1 .8.4v3.8a.5.5 0 0 1-.8.4l-2.3-1.4z"/></g></g>`,
	);

/** Calls and chats. */
export const talk: IconTable = {
	callAccept: solid(white, handset),
	callDisconnectSv: solid(white, hungUp),
	RejectCallIcon: {
		viewBox: "0 0 50 50",
		svg: `<g fill="#EB5545"><circle cx="25" cy="25" r="25"/><g transform="translate(11 11) scale(1.17)" fill="#FFFFFF">${hungUp}</g></g>`,
	},
	newcallAccept: solid(titleBlue, handset),
	Telephone: sign(primary, outline.handset, 1.7),
	ringerMessageIcon: solid(
		titleBlue,
		'<path fill-rule="evenodd" d="M6 3.3h12a3.5 3.5 0 0 1 3.5 3.5v7.5a3.5 3.5 0 0 1-3.5 3.5h-5.5l-5 3.8c-.5.4-1 .1-1-.5v-3.3H6a3.5 3.5 0 0 1-3.5-3.5V6.8A3.5 3.5 0 0 1 6 3.3zM7.5 9.3a1.3 1.3 0 1 0 0 2.6 1.3 1.3 0 0 0 0-2.6zM12 9.3a1.3 1.3 0 1 0 0 2.6 1.3 1.3 0 0 0 0-2.6zM16.5 9.3a1.3 1.3 0 1 0 0 2.6 1.3 1.3 0 0 0 0-2.6z"/>',
	),

	microPhoneEnableIcon: sign(white, outline.microphone, 2),
	microPhoneDisableIcon: sign(white, struck(outline.microphone), 2),
	enabledVideoIcon: sign(titleBlue, outline.video),
	disabledVideoIcon: sign(titleBlue, struck(outline.video), 2),
	speakerOnIcon: sign(titleBlue, outline.speaker + outline.waves),
	speakerOffIcon: sign(
		titleBlue,
		`${outline.speaker}<path d="m16 9.3 5.3 5.4M21.3 9.3 16 14.7"/>`,
	),
	cameraFlippIcon: sign(
		white,
		'<path d="M3.5 10.5A8.8 8.8 0 0 1 19.3 7M20.5 13.5A8.8 8.8 0 0 1 4.7 17M19.8 2.5V7h-4.5M4.2 21.5V17h4.5"/><circle cx="12" cy="12" r="2.8"/>',
		2,
	),
	backgroundWhite: sign(titleBlue, frame + sitter),
	backgroundWhiteActive: drawn(
		box,
		() =>
			`<g fill="${primary}"><rect x="2" y="2" width="20" height="20" rx="5"/><g fill="#FFFFFF">${sitter}</g></g>`,
	),
	virtualBgIcon: sign(white, `${outline.picture}`),
	cancelVitualBgIcon: sign(
		white,
		'<circle cx="12" cy="12" r="9.2"/><path d="M5.5 5.5l13 13"/>',
	),
	maximizeIcon: sign(
		white,
		'<path d="M14 3.5h6.5V10M10 20.5H3.5V14M20.5 3.5l-7 7M3.5 20.5l7-7"/>',
		2.1,
	),
	connectionWarningIcon: sign(
		"#FFC65C",
		'<path d="M2.5 9a14 14 0 0 1 19 0M5.8 12.8a9.3 9.3 0 0 1 3.7-2.2M18.2 12.8a9.3 9.3 0 0 0-3.7-2.2M12 11v5M12 19.7v.1"/>',
		2.1,
	),

	sentIcon: sign(thinGray, '<path d="m4.5 12.5 4.8 4.7L19.5 7"/>', 2),
	deliveredIcon: sign(thinGray, twoTicks, 2),
	readMessageIcon: sign(primary, twoTicks, 2),
	ChatSendIcon: solid(
		white,
		'<path d="M3.3 4.6 20.8 11a1.1 1.1 0 0 1 0 2L3.3 19.4c-.9.3-1.7-.5-1.4-1.4l1.7-4.9L12.5 12 3.6 10.9 1.9 6c-.3-.9.5-1.7 1.4-1.4z"/>',
	),
	attachmentPinIcon: sign(newgray, outline.clip, 1.7),
	micorphoneIKon: sign(primary, outline.microphone),
	playIcon: solid(
		white,
		`<path d="M6 4.3c0-1.3 1.4-2.1 2.5-1.4l11.3 7.7c1 .7 1 2.1 0 2.8L8.5 21.1C7.4 21.8 6 21 6 19.7z"/>`,
	),
	pauseIcon: solid(
		white,
		'<rect x="4.5" y="3" width="5.5" height="18" rx="1.8"/><rect x="14" y="3" width="5.5" height="18" rx="1.8"/>',
	),
	newVideoIkon: sign(white, outline.video),
	videoCallbutton: sign(white, outline.video, 2),
	resumeVideoCallIcon: sign(primary, outline.video, 2.2),
	videoconsultationTabIkon: sign(primary, outline.video),
	newchatIcon: sign(
		primary,
		`${outline.bubble}<path d="M8 10.6v.1M12 10.6v.1M16 10.6v.1" stroke-width="2.2"/>`,
	),
	CameraIcon: sign(primary, outline.camera, 1.6),
	GalleryIcon: sign(primary, outline.picture, 1.6),
	videoConsultantIcon: phoneCamera("0 0 18 26", primary),
	videoIconButton: phoneCamera("0 0 18 26", white),
	videoCalIcon: phoneCamera("0 0 14 20", primary, 20 / 26),

	ChatScreenIcon: inkLines(
		"0 0 20 17",
		"",
		1.7,
		fitted("0 0 20 17", outline.bubble, 20.5),
	),
	chatIkonNew: lines(
		"0 0 22 36",
		white,
		1.6,
		'<path d="M4.3 1h13.4A3.3 3.3 0 0 1 21 4.3v7.2a3.3 3.3 0 0 1-3.3 3.3H11l-4.7 3.4v-3.4h-2A3.3 3.3 0 0 1 1 11.5V4.3A3.3 3.3 0 0 1 4.3 1zM6 6h10M6 10h5.5"/><path d="M15.5 10v.1" stroke-width="2.2"/>',
	),
	chathistryIcon: gridLines(
		"0 0 20 20",
		primary,
		'<path d="M12 2.8a9.2 9.2 0 1 1-4.3 17.3L2.9 21.2 4 16.5A9.2 9.2 0 0 1 12 2.8zM8 8.8h8M8 12.1h8M8 15.4h4.8"/>',
		1.7,
	),
	DoubleChatIcon: gridLines(
		"0 0 20 20",
		"#00315E",
		'<path d="M10 2.8a7 7 0 1 1-3.3 13.2L2.8 17l1.1-3.8A7 7 0 0 1 10 2.8zM19.3 10a6 6 0 0 1 1.6 8l.8 3.2-3.2-.9a6 6 0 0 1-6.7-1"/><path d="M7 9.8v.1M10 9.8v.1M13 9.8v.1" stroke-width="2"/>',
		1.7,
	),
	HelpIcon: drawn(
		"0 0 20 20",
		() =>
			`<g fill="${primary}"><path d="M13.7 7.6a5.8 5.8 0 0 1 4.9 8.8l.9 3.1-3.2-.8A5.8 5.8 0 1 1 13.7 7.6z"/><path d="M7.8.4a7.4 7.4 0 1 1-3.5 13.9L.6 15.3l1-3.5A7.4 7.4 0 0 1 7.8.4z" stroke="#FFFFFF" stroke-width="1.2"/><path d="M7.8 1v13.6a6.8 6.8 0 0 1-3.4-.9L1.5 14.5l.8-2.8A6.8 6.8 0 0 1 7.8 1z" fill="#65B2FF"/><path d="M5.9 6.1c0-2.5 3.9-2.5 3.9 0 0 1.5-2 1.6-2 3.1M7.8 11.3v.1" fill="none" stroke="#FFFFFF" stroke-width="1.5" ${round}/></g>`,
	),
};
