import type { Point } from "../../../platform/maps";

/** The pharmacy's positions come with the longitude first; anything but two numbers is none. */
export function pointOf(place: unknown): Point | undefined {
	const [longitude, latitude] = Array.isArray(place) ? place : [];
	return typeof longitude === "number" && typeof latitude === "number"
		? { longitude, latitude }
		: undefined;
}

/** Google's own page with the way to a place, which knows where one stands. */
export const outsideDirections = ({ latitude, longitude }: Point) =>
	`https://www.google.com/maps/dir/?api=1&destination=${latitude},${longitude}&travelmode=driving`;
