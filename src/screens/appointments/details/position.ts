import { useEffect, useRef, useState } from "react";
import type { Point } from "../../../platform/maps";

const coordinate = (value: unknown, limit: number) => {
	const number = value === "" || value === null ? Number.NaN : Number(value);
	return Math.abs(number) <= limit ? number : undefined;
};

/** Positions come as numbers or as texts; a phone's map ends the app over anything else. */
export function positionOf(lat: unknown, lon: unknown): Point | undefined {
	const latitude = coordinate(lat, 90);
	const longitude = coordinate(lon, 180);
	return latitude && longitude ? { latitude, longitude } : undefined;
}

const METRES = 111_320;

export function metresBetween(one: Point, other: Point): number {
	const middle = ((one.latitude + other.latitude) / 2) * (Math.PI / 180);
	return (
		METRES *
		Math.hypot(
			one.latitude - other.latitude,
			(one.longitude - other.longitude) * Math.cos(middle),
		)
	);
}

const PAUSE = 15_000;
const FAR = 100;

/** Where someone who moves is, as often as a new road is worth asking for. */
export function useMilestone(at?: Point): Point | undefined {
	const [stone, setStone] = useState(at);
	const since = useRef(Date.now());
	useEffect(() => {
		if (!at || (stone && metresBetween(at, stone) < FAR)) return;
		const wait = stone ? since.current + PAUSE - Date.now() : 0;
		const timer = setTimeout(
			() => {
				since.current = Date.now();
				setStone(at);
			},
			Math.max(0, wait),
		);
		return () => clearTimeout(timer);
	}, [at, stone]);
	return stone;
}
