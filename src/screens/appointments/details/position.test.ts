/*
 * Checks which raw values positionOf takes for a position, and that metresBetween shortens a step
 * in longitude by the cosine of the latitude.
 */
import { expect, test } from "vitest";
import { metresBetween, positionOf } from "./position";

const here = { latitude: 24.7, longitude: 46.68 };

test.each([
	["24.7", "46.68", here],
	[24.7, 46.68, here],
	["", "46.68", undefined],
	[null, 46.68, undefined],
	["x", 46.68, undefined],
	[246, 46.68, undefined],
	[0, 0, undefined],
	[undefined, undefined, undefined],
])("a map is given %j and %j only as a position", (lat, lon, position) => {
	expect(positionOf(lat, lon)).toEqual(position);
});

test("a hundredth of a degree to the east is a kilometre in Riyadh", () => {
	// 111,320 × 0.01 × cos 24.7° is about 1,011; a precision of -1 allows a difference of less
	// than 5 metres.
	const there = { ...here, longitude: 46.69 };
	expect(metresBetween(here, there)).toBeCloseTo(1011, -1);
});
