import { isRTL } from ".";

/** How far a horizontal list has moved from its start edge; browsers count backwards from the right. */
export const fromStart = (offset: number, _hidden: number) =>
	isRTL ? -offset : offset;

/** The offset that brings a list so far from its start edge. */
export const toOffset = fromStart;
