/*
 * Draws rating stars and a thank-you picture composed of a medal over scattered sparks and pluses.
 * The medal and the decorations are functions returning markup, so the full picture nests both
 * while two other entries show them separately.
 */
import { theme } from "../../theme/theme";
import { drawn, lines, round } from "./draw";
import type { IconTable } from "./entry";

const { primary } = theme.colors;
const box = "0 0 15 15";

const star =
	'<path d="M7.5 1.2c.3 0 .5.2.6.4l1.6 3.4 3.7.5c.6.1.8.8.4 1.2l-2.7 2.6.7 3.7c.1.6-.5 1-1 .7l-3.3-1.8-3.3 1.8c-.5.3-1.1-.1-1-.7l.7-3.7L1.2 6.7c-.4-.4-.2-1.1.4-1.2l3.7-.5 1.6-3.4c.1-.2.3-.4.6-.4z"/>';
/**
 * The stroke repeats the fill colour and adds 0.55 all round, matching the 1.1 given to the empty
 * stars, so a star keeps its size when it is switched.
 */
const filled = (colour: string) =>
	drawn(
		box,
		() =>
			`<g><g fill="${colour}" stroke="${colour}" stroke-width="1.1" stroke-linejoin="round">${star}</g></g>`,
	);

/** A star in a medal, whose open corner leaves room for a tick. */
const medal = () => {
	// The star path has no closing z: closing it would draw a line across the gap where the disc
	// sits.
	const shapes = (paint: string) =>
		`<path d="M82.4 70 95.7 57.7 77.6 55.5 70 39 62.4 55.5 44.3 57.7 57.6 70 54.1 87.8 69 79.6" fill="none" stroke="${paint}" stroke-width="5" ${round}/><circle cx="86" cy="88" r="12.5" fill="${paint}"/>`;
	// The flat green copy lies under an identical gradient copy and shows only where the gradient
	// paints nothing. The white tick comes last or the disc would hide it.
	return `<g><defs><linearGradient id="blue" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#2CD3F1"/><stop offset="1" stop-color="#1081DD"/></linearGradient></defs><circle cx="70" cy="70" r="69.5" fill="none" stroke="#B1C3D0" stroke-width="1" opacity="0.223679315"/><circle cx="70" cy="70" r="50" fill="#EEF7FE"/>${shapes("#2CC5A4")}${shapes("url(#blue)")}<path d="m80.5 88.5 4 4 7.5-8" transform="rotate(4 86 88)" fill="none" stroke="#FFF" stroke-width="2.8" ${round}/></g>`;
};

/**
 * Scaling applies before the move, so x and y stay the centre: spark(31, 26, 1.8) has its top at
 * 26 - 4.2 × 1.8 = 18.44.
 */
const spark = (x: number, y: number, scale = 1) =>
	`<path transform="translate(${x} ${y}) scale(${scale})" d="M0 -4.2 1.1 -1.5 4 -1.3 1.8 0.6 2.5 3.4 0 1.9 -2.5 3.4 -1.8 0.6 -4 -1.3 -1.1 -1.5z"/>`;
const plus = (x: number, y: number, scale = 1) =>
	`<path transform="translate(${x} ${y}) scale(${scale})" d="M-.8-3H.8V-.8H3V.8H.8V3H-.8V.8H-3V-.8h2.2z"/>`;
const decorations = () =>
	`<g fill="#BADBF7">${spark(31, 26, 1.8)}${spark(10, 62)}${spark(148, 11)}${spark(180, 66)}${plus(57, 9)}${plus(14, 94)}${plus(98, 7)}${plus(168, 34, 1.5)}${plus(178, 96)}</g>`;

/** Stars, and the picture that thanks for them. */
export const ratings: IconTable = {
	filledStarIcon: filled(primary),
	yellowFilledStarIcon: filled("#F9CE00"),
	nonFilledStarIcon: lines(box, "#343645", 1.1, star),
	graynonFilledStarIcon: lines(box, "#c4c4c4", 1.1, star),
	feedbackGivenSuccessfulRating: drawn(
		"0 0 187 160",
		() =>
			`<g>${decorations()}<g transform="translate(27 20)">${medal()}</g></g>`,
	),
	feedbackGivenSuccessfulRatingForegroundImage: drawn("0 0 140 140", medal),
	feedbackGivenSuccessfulRatingBackgroundImage: drawn(
		"0 0 187 101",
		decorations,
	),
};
