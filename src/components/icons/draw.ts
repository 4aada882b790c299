import type { IconEntry } from "./entry";

export const round = 'stroke-linecap="round" stroke-linejoin="round"';

/** An entry whose drawing is put together when it is drawn, so that it costs nothing until then. */
export const drawn = (viewBox: string, svg: () => string): IconEntry => ({
	viewBox,
	get svg() {
		return svg();
	},
});

/** A line drawing that keeps its colour whatever its caller passes. */
export const lines = (
	viewBox: string,
	colour: string,
	width: number,
	shapes: string,
) =>
	drawn(
		viewBox,
		() =>
			`<g><g fill="none" stroke="${colour}" stroke-width="${width}" ${round}>${shapes}</g></g>`,
	);

/** A line drawing in its caller's colour, or else in the one given here. */
export const inkLines = (
	viewBox: string,
	colour: string,
	width: number,
	shapes: string,
) =>
	drawn(
		viewBox,
		() =>
			`<g${colour && ` fill="${colour}"`}><g fill="none" stroke="currentColor" stroke-width="${width}" ${round}>${shapes}</g></g>`,
	);

/**
 * Shapes of the grid of 24 in the middle of another box, which they fill without the grid's
 * margins. `size` is what the whole grid measures there.
 */
export const fitted = (viewBox: string, shapes: string, size?: number) => {
	const [, , width, height] = viewBox.split(" ").map(Number);
	const side = size ?? Math.min(width, height) * 1.14;
	const place = (length: number) => +((length - side) / 2).toFixed(2);
	return `<g transform="translate(${place(width)} ${place(height)}) scale(${+(side / 24).toFixed(3)})">${shapes}</g>`;
};

/** A drawing of that grid in a box of other measures. Its line width is the grid's. */
export const gridLines = (
	viewBox: string,
	colour: string,
	shapes: string,
	width = 1.8,
	size?: number,
) =>
	drawn(
		viewBox,
		() =>
			`<g><g fill="none" stroke="${colour}" stroke-width="${width}" ${round}>${fitted(viewBox, shapes, size)}</g></g>`,
	);
