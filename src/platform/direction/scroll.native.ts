import { isRTL } from ".";

/**
 * How far a horizontal list has moved from its start edge; phones always count from the left.
 * `hidden` is the part of its width that does not fit the view.
 */
export const fromStart = (offset: number, hidden: number) =>
	isRTL ? hidden - offset : offset;

/** The offset that brings a list so far from its start edge. */
export const toOffset = fromStart;
