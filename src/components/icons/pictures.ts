/*
 * Composes larger illustrations by joining strings of SVG markup. Small pieces are drawn in
 * coordinates of their own, at moves and scales each into the picture, and drawn receives the view
 * box with a function that returns the joined result. The order of joining is the order of
 * painting: ground, clouds and floor come before the phone or card, and sparks and badges come
 * last so that they lie on top. Lists turned into markup are joined without a separator, since the
 * default comma would end up as text between the elements.
 */
import { drawn, round } from "./draw";
import type { IconTable } from "./entry";

/**
 * These colours must stay above the pieces: patch, plant and cross are built while the module
 * loads, and reading a const before its declaration throws.
 */
const navy = "#00315E";
const blue = "#26A9E0";
const green = "#19BA8A";
const sun = "#FFC65C";
const red = "#E5484D";
const sky = "#EAF7FC";
const pale = "#D3EEF9";
const grey = "#C3D5E2";

/**
 * A point is scaled first and moved afterwards, so x and y are where the piece's own origin lands,
 * whatever the scale. In no_internet_icon the phone, 84 wide, goes in at 80 with scale 1.15 and so
 * spans 80 to 176.6. Line widths grow and shrink with the piece.
 */
const at = (x: number, y: number, scale: number, piece: string) =>
	`<g transform="translate(${x} ${y}) scale(${scale})">${piece}</g>`;

/** The soft ground that a picture stands before, 200 × 160. */
const patch = `<path d="M24 46C40 12 78 14 104 10s66 0 82 34 12 74-14 92-70 18-104 18S8 138 6 106s8-40 18-60z" fill="${sky}"/>`;
/**
 * Its origin is near the top left and its flat base lies at y = 40, so it is placed by its corner,
 * not its middle: put at y = 44 with scale 0.8, the base falls at 76.
 */
const cloud = (colour = "#FFFFFF") =>
	`<path d="M18 40a15 15 0 0 1 1-30 22 22 0 0 1 41-3 17 17 0 0 1 5 33z" fill="${colour}"/>`;
/**
 * Here x and y give the centre and width the full breadth; the height is a twelfth of it. A width
 * of 170 at x = 140 reaches from 55 to 225 and is about 14 high.
 */
const floor = (x: number, y: number, width: number) =>
	`<ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${width / 24}" fill="${pale}"/>`;
/**
 * Centred on its origin and 20 across, so at is given the middle of the star: at 62 with scale 0.9
 * it spans 53 to 71.
 */
const spark = (colour = sun) =>
	`<path d="M0-10C1.5-3 3-1.5 10 0 3 1.5 1.5 3 0 10-1.5 3-3 1.5-10 0-3-1.5-1.5-3 0-10z" fill="${colour}"/>`;
/**
 * The foot of the pot is at y = 0 and the rest grows into negative y, so the y passed to at is the
 * level it stands on; sorryIcon uses 178, the same as its floor. The pot comes last to cover the
 * lower end of the stem.
 */
const plant = `<path d="M0-16c0-22-2-40-2-52" fill="none" stroke="#128A66" stroke-width="2.4"/><path d="M-2-66c-10-8-10-22-1-32 10 10 10 24 1 32zM0-20c-13 3-23-3-27-15 14-3 25 3 27 15zM0-18c12 2 21-4 25-14-13-3-22 4-25 14z" fill="${green}"/><path d="M-1-44c-16 2-26-7-28-20 15-2 27 6 28 20zM0-32c15 1 26-8 28-22-16-1-27 8-28 22z" fill="#35CB8F"/><path d="M-17-21h34v7h-2.5l-3 14h-23l-3-14H-17z" fill="${navy}"/>`;

/**
 * The mark is path data, not an element, and has to stay within the radius of 20 around the
 * origin, less half its line of 4.2. At scale 0.65, as in mailIkon, the badge has a radius of 13.
 */
const disc = (colour: string, mark: string) =>
	`<circle r="20" fill="${colour}"/><path d="${mark}" fill="none" stroke="#FFFFFF" stroke-width="4.2" ${round}/>`;
/**
 * The move in the middle lifts the pen from (6.5, 6.5) to (6.5, -6.5), which gives two separate
 * strokes. It is one finished string that two pictures scale for themselves.
 */
const cross = disc(red, "M-6.5-6.5l13 13m0-13l-13 13");

/** A phone with a face, 84 × 152: the same friend in every picture of something gone wrong. */
const phone = (face: string) =>
	`<rect x="3" y="6" width="84" height="152" rx="17" fill="${navy}" opacity="0.12"/><rect width="84" height="152" rx="17" fill="${navy}"/><rect x="5" y="5" width="74" height="142" rx="12.5" fill="#FFFFFF"/><rect x="30" y="9" width="24" height="4.5" rx="2.2" fill="${navy}"/><g fill="none" stroke="${navy}" stroke-width="4" ${round}>${face}</g>`;
const cheeks = `<g fill="#FF8874" opacity="0.35" stroke="none"><circle cx="21" cy="78" r="5"/><circle cx="63" cy="78" r="5"/></g>`;

/** Pictures that fill the width of a page, or stand over a notice. */
export const pictures: IconTable = {
	sorryIcon: drawn(
		"0 0 280 190",
		() =>
			at(20, 0, 1.2, patch) +
			at(30, 44, 0.8, cloud()) +
			at(204, 66, 0.7, cloud()) +
			floor(140, 178, 170) +
			at(
				98,
				22,
				1,
				phone(`<path d="M28 60v6M56 60v6M30 94c6-8 18-8 24 0"/>${cheeks}`),
			) +
			`<path d="M60 84c5 7 7 10 7 14a7 7 0 0 1-14 0c0-4 2-7 7-14z" transform="translate(98 10)" fill="${blue}"/>` +
			at(214, 178, 0.9, plant) +
			at(62, 122, 0.9, spark()) +
			at(216, 40, 0.7, spark(blue)),
	),
	"404": drawn(
		"0 0 250 200",
		() =>
			at(8, 4, 1.17, patch) +
			at(24, 40, 0.8, cloud()) +
			floor(125, 186, 160) +
			at(
				74,
				26,
				1,
				phone(
					`<path d="m23 56 9 9m0-9-9 9M52 56l9 9m0-9-9 9M30 90h24"/>${cheeks}`,
				),
			) +
			`<g transform="translate(168 116)"><path d="m20 20 19 19" stroke="${navy}" stroke-width="9" stroke-linecap="round"/><circle r="27" fill="${navy}"/><circle r="20" fill="${pale}"/><path d="M-5.5-5a5.5 5.5 0 1 1 8 5c-2 1-2.5 2-2.5 4M0 10v.1" fill="none" stroke="${blue}" stroke-width="4" ${round}/></g>` +
			at(48, 120, 0.8, spark()) +
			at(206, 44, 0.8, spark("#4FE765")),
	),
	no_internet_icon: drawn(
		"0 0 260 290",
		() =>
			at(0, 54, 1.3, patch) +
			at(14, 120, 0.9, cloud()) +
			at(190, 156, 0.75, cloud()) +
			floor(130, 272, 170) +
			at(
				80,
				94,
				1.15,
				phone(
					`<path d="M20 64c3 3.5 9 3.5 12 0M52 64c3 3.5 9 3.5 12 0M34 90h16"/>${cheeks}`,
				),
			) +
			`<g fill="none" stroke-width="9" ${round}><path d="M86 40c26-21 62-21 88 0" stroke="${pale}"/><path d="M102 58c17-13 39-13 56 0" stroke="#A9DDF4"/><path d="M118 75c7-5 17-5 24 0" stroke="${blue}"/></g>` +
			at(176, 68, 0.9, cross),
	),
	payment_failed_icon: drawn(
		"0 0 190 190",
		() =>
			at(-4, 14, 1, patch) +
			`<g transform="translate(30 62) rotate(-8)"><rect y="6" width="124" height="80" rx="12" fill="${navy}" opacity="0.12"/><rect width="124" height="80" rx="12" fill="${blue}"/><path d="M0 17h124v14H0z" fill="${navy}" opacity="0.45"/><rect x="13" y="42" width="21" height="16" rx="4" fill="${sun}"/><path d="M14 68h42" stroke="#FFFFFF" stroke-width="5" stroke-linecap="round"/><circle cx="98" cy="62" r="8" fill="#FFFFFF" opacity="0.7"/><circle cx="108" cy="62" r="8" fill="#FFFFFF" opacity="0.45"/></g>` +
			at(142, 124, 1.25, cross) +
			at(32, 48, 0.8, spark()) +
			at(156, 48, 0.6, spark("#4FE765")),
	),
	upgrade_icon: drawn(
		"0 0 166 200",
		() =>
			at(-14, 30, 0.97, patch) +
			floor(83, 188, 120) +
			at(
				38,
				20,
				1.05,
				phone(
					`<circle cx="42" cy="62" r="22" fill="#D6F8DC" stroke="none"/><path d="M42 72V52m-9 9 9-9 9 9" stroke="${green}" stroke-width="5"/><path d="M18 106h48" stroke="#E3EDF4" stroke-width="7"/><path d="M18 106h32" stroke="#4FE765" stroke-width="7"/><path d="M26 127h32" stroke="${blue}" stroke-width="12"/>`,
				),
			) +
			at(20, 70, 0.8, spark()) +
			at(146, 60, 0.7, spark(blue)),
	),
	mailIkon: drawn(
		"0 0 100 100",
		() =>
			`<circle cx="50" cy="50" r="48" fill="${sky}"/><path d="M20 42 50 20l30 22v32a5 5 0 0 1-5 5H25a5 5 0 0 1-5-5z" fill="#137FB8"/><rect x="28" y="27" width="44" height="40" rx="4" fill="#FFFFFF"/><path d="M36 37h28M36 46h18" stroke="${grey}" stroke-width="4" stroke-linecap="round"/><path d="M20 44l30 21 30-21v30a5 5 0 0 1-5 5H25a5 5 0 0 1-5-5z" fill="${blue}"/>` +
			at(77, 76, 0.65, disc(green, "M-8.5.5l6 6L9-6")),
	),
	walletTransIcon: drawn(
		"0 0 60 53",
		() =>
			`<rect x="10" y="3" width="34" height="24" rx="4" fill="#4FE765" transform="rotate(-10 27 15)"/><rect x="14" y="7" width="36" height="24" rx="4" fill="${sun}" transform="rotate(4 32 19)"/><path d="M8 15h42a6 6 0 0 1 6 6v25a6 6 0 0 1-6 6H8a6 6 0 0 1-6-6V21a6 6 0 0 1 6-6z" fill="#FFFFFF"/><path d="M2 24h54v4H2z" fill="${pale}"/><path d="M42 30h16v12H42a6 6 0 0 1 0-12z" fill="${blue}"/><circle cx="43.5" cy="36" r="2.3" fill="#FFFFFF"/>`,
	),
	noappointments: drawn(
		"0 0 80 80",
		() =>
			`<circle cx="40" cy="40" r="38" fill="${sky}"/><rect x="17" y="21" width="46" height="42" rx="7" fill="${navy}" opacity="0.1"/><rect x="17" y="18" width="46" height="42" rx="7" fill="#FFFFFF"/><path d="M17 30v-5a7 7 0 0 1 7-7h32a7 7 0 0 1 7 7v5z" fill="${blue}"/><path d="M28 14v8M52 14v8" stroke="${navy}" stroke-width="4" stroke-linecap="round"/><g fill="${pale}">${[24, 33, 42, 51].map((x) => `<rect x="${x}" y="36" width="6" height="6" rx="1.8"/><rect x="${x}" y="47" width="6" height="6" rx="1.8"/>`).join("")}</g><path d="m63 63 6 6" stroke="${navy}" stroke-width="5" stroke-linecap="round"/><circle cx="56" cy="56" r="11" fill="${navy}"/><circle cx="56" cy="56" r="7.8" fill="#FFFFFF"/><path d="M53 56h6" stroke="${blue}" stroke-width="2.5" stroke-linecap="round"/>`,
	),
};
