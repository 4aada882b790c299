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
