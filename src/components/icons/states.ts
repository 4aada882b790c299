/*
 * Builds the table of status pictures: done, cancelled, added, expanded, offline and similar.
 * Shared outlines are placed in boxes of many sizes through gridLines or fitted, while small ticks
 * and crosses are written directly for their own box. Note that gridLines takes the shapes before
 * the optional width, whereas lines takes the width first. In toolTipPointingAbove the white strip
 * must follow the triangle, because it covers the stroke along its base and leaves only the two
 * slanted sides outlined.
 */
import { theme } from "../../theme/theme";
import { drawn, fitted, gridLines, inkLines, lines, round } from "./draw";
import type { IconTable } from "./entry";
import { markShape } from "./logo";
import { outline } from "./outlines";

const { primary } = theme.colors;

const small = "0 0 15 15";
/**
 * The cross runs from 8.5 to 15.5 both ways, centred on (12, 12). The second stroke starts with a
 * relative move from the end of the first, so changing one length shifts the other stroke too.
 */
const ringCross = `${outline.ring}<path d="m8.5 8.5 7 7m0-7-7 7"/>`;

/**
 * The radius is in the units of the box and does not follow the size: 5 on 25 and 4 on 20 both
 * give corners of one fifth. The sign is fitted to the same square as the tile, so it is written
 * in the coordinates of the outlines, as the bar from 4.5 to 19.5 shows.
 */
const tile = (size: number, colour: string, radius: number, sign: string) =>
	drawn(
		`0 0 ${size} ${size}`,
		() =>
			`<g><rect width="${size}" height="${size}" rx="${radius}" fill="${colour}"/><g fill="none" stroke="#FFFFFF" stroke-width="2.2" ${round}>${fitted(`0 0 ${size} ${size}`, sign, 20)}</g></g>`,
	);

/**
 * The disc fills the box exactly. The mark is scaled first and then moved, so its point (32, 29.8)
 * lands at about (25, 25), the middle; a new scale therefore needs a new translation to keep the
 * mark centred.
 */
const emblem = (colour: string) =>
	drawn(
		"0 0 50 50",
		() =>
			`<g><circle cx="25" cy="25" r="25" fill="${colour}"/><path fill="#FFFFFF" transform="translate(10.6 11.6) scale(.45)" d="${markShape}"/></g>`,
	);

/** What has been done, refused or missed, and plain signs for it. */
export const states: IconTable = {
	SwipeIcon: {
		viewBox: "0 0 50 6",
		svg: '<g><rect width="50" height="6" rx="3" fill="#EEEDED"/></g>',
	},
	MedicalCheckIcon: gridLines("0 0 20 20", primary, outline.openTick),
	GreenCircleIcon: gridLines(small, "#679D2C", outline.openTick, 1.9),
	BookingDoneCheckIcon: gridLines(small, "#19C58C", outline.openTick, 1.9),
	CancelIcon: gridLines(small, "#000000", ringCross),
	RedCrossCloseIcon: gridLines("0 0 18 18", "#DD282B", ringCross, 1.9),
	ModalCircleCrossCloseButton: gridLines(
		"0 0 40 40",
		"#FFFFFF",
		ringCross,
		1.4,
	),
	CrossIcon: lines(
		"0 0 20 20",
		"#000000",
		2.4,
		'<path d="m1.5 1.5 17 17m0-17-17 17"/>',
	),
	ConfirmPatientIcon: drawn(
		"0 0 18 18",
		() =>
			`<g fill="#FFFFFF" stroke="${primary}" stroke-width="1" stroke-linejoin="round"><circle cx="9" cy="9" r="8"/><path d="m4.8 9.3 1.5-1.5 1.9 1.9 3.7-4 1.5 1.4-5.2 5.7z"/></g>`,
	),
	successIcon: lines(
		"0 0 7 5",
		"#FFFFFF",
		1.1,
		'<path d="m.8 2.6 1.7 1.6L6.2.7"/>',
	),
	check: lines(
		"0 0 11 9",
		"#FFFFFF",
		1.7,
		'<path d="m1.2 4.8 2.9 2.8L9.8 1.3"/>',
	),
	VideoCallAddedIcon: tile(25, "#7ED321", 5, outline.tick),
	expandedImage: tile(20, primary, 4, outline.plus),
	collapsImage: tile(20, "#B3C4E1", 4, '<path d="M4.5 12h15"/>'),
	AddBtnIcon: {
		viewBox: "0 0 16 16",
		svg: '<g><circle cx="8" cy="8" r="7.5" fill="none" stroke="#9B9B9B" stroke-width="1"/><g fill="#9B9B9B"><rect x="3" y="7.5" width="10" height="1" rx="0.5"/><rect x="7.5" y="3" width="1" height="10" rx="0.5"/></g></g>',
	},
	moreIcon: lines(
		"0 0 7 21",
		"#FFFFFF",
		1.3,
		'<circle cx="3.5" cy="3.5" r="2.2"/><circle cx="3.5" cy="10.5" r="2.2"/><circle cx="3.5" cy="17.5" r="2.2"/>',
	),
	toolTipPointingAbove: {
		viewBox: "0 0 20 11",
		svg: '<g fill="#FFFFFF"><path d="M10 1 19 10.5H1z" stroke="#DDE0E6" stroke-width="1"/><path d="M0 10h20v1H0z"/></g>',
	},

	greyHeartIcon: drawn(
		"0 0 19 17",
		() =>
			`<g><g fill="#CBCBCB">${fitted("0 0 19 17", outline.heart, 24.4)}</g></g>`,
	),
	GiftIcon: gridLines("0 0 14 14", "#7CC66D", outline.gift),
	TopPicks: gridLines("0 0 16 18", "#58B899", outline.gift),
	notificationIcon: lines(
		"0 0 22 24",
		primary,
		1.6,
		'<path d="M9.3 3.7a1.7 1.7 0 1 1 3.4 0M11 4c-4 0-6.3 2.7-6.3 6.3 0 3.6-.9 5.6-2.9 7.4-.8.7-.5 1.8.6 1.8h17.2c1.1 0 1.4-1.1.6-1.8-2-1.8-2.9-3.8-2.9-7.4C17.3 6.7 15 4 11 4zM7.5 16.3h9M4.7 16.3h.6M8.3 21.7c1.4 1.4 4 1.4 5.4 0"/>',
	),
	waitingToAcceptOrderIcon: lines(
		"0 0 16 17",
		primary,
		1.1,
		'<path d="M4.4 6.2a6 6 0 1 1 0 7.8M.7 8.3h3.2M1.6 10.3h2M.7 12.3h3.2M7.4.8h3.2M9 .8v2.8M13.8 4.3l.9-.9M9 6.2v.3M12.8 10.1h.3M9 13.7v.3M11.6 12.8l.2.2M9.7 9.4l2-2"/><circle cx="9" cy="10.1" r=".9"/>',
	),
	warnIcon: {
		viewBox: "0 0 128 128",
		svg: '<g><path d="M55.8 21.5 15.5 91.3a9.5 9.5 0 0 0 8.2 14.2h80.6a9.5 9.5 0 0 0 8.2-14.2L72.2 21.5a9.5 9.5 0 0 0-16.4 0z" fill="#ee404c"/><g fill="#fff7ed"><rect x="59" y="41" width="10" height="34" rx="5"/><circle cx="64" cy="87" r="5.8"/></g></g>',
	},
	noInternetConnection: inkLines(
		"0 0 512 512",
		"",
		1.6,
		fitted(
			"0 0 512 512",
			`${outline.ring}<path d="M6.5 10.3a7.9 7.9 0 0 1 11 0M8.9 13a4.5 4.5 0 0 1 6.2 0M12 15.9v.1M5.5 5.5l13 13"/>`,
		),
	),
	enableAppointCircleImage: emblem(primary),
	disableAppointCircleImage: emblem("#B3CADD"),
};
