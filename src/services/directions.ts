/*
 * Asks one of two map services for a drive between two points and brings either answer to the same
 * Route. `directions` picks Google only when the provider names it, Mapbox otherwise, and turns a
 * failed request into undefined, which is also what an answer without routes gives. Mapbox sends
 * its line as coordinates, while Google's is text that readLine unpacks.
 */
import type { Point } from "../platform/maps";
import { settings } from "../settings";
import { MAP_PROVIDER } from "../utility/enums";
import { googleKey, mapboxKey, outside } from "./geocoding";

export interface Route {
	line: Point[];
	/** How long the drive takes, in seconds. */
	duration: number;
}

export interface MapboxRoutes {
	routes?: {
		duration: number;
		geometry: { coordinates: [longitude: number, latitude: number][] };
	}[];
}

export interface GoogleRoutes {
	routes?: {
		overview_polyline: { points: string };
		legs: { duration: { value: number } }[];
	}[];
}

async function mapboxRoute(from: Point, to: Point): Promise<Route | undefined> {
	// Mapbox takes and gives the longitude first, the reverse of what googleRoute writes.
	const ends = [from, to]
		.map(({ longitude, latitude }) => `${longitude},${latitude}`)
		.join(";");
	const { data } = await outside.get<MapboxRoutes>(
		`${settings.MAPBOX_GEOCODING_URL}/directions/v5/mapbox/driving-traffic/${ends}`,
		{
			params: {
				access_token: mapboxKey(),
				geometries: "geojson",
				overview: "full",
			},
		},
	);
	const [first] = data.routes ?? [];
	return (
		first && {
			line: first.geometry.coordinates.map(([longitude, latitude]) => ({
				latitude,
				longitude,
			})),
			duration: first.duration,
		}
	);
}

/** The service writes a line as text: the steps from point to point, five bits to a letter. */
export function readLine(text: string): Point[] {
	const steps: number[] = [];
	let [step, shift] = [0, 0];
	for (const letter of text) {
		const bits = letter.charCodeAt(0) - 63;
		// Five bits of each letter are data, the lowest group first, and bit 32 says that the step
		// goes on: "_@" gives 0, then 1 << 5, so 32.
		step |= (bits & 31) << shift;
		shift += 5;
		if (bits & 32) continue;
		// The lowest bit is the sign: 32 becomes 16, and 1 becomes -1.
		steps.push(step & 1 ? ~(step >> 1) : step >> 1);
		[step, shift] = [0, 0];
	}
	const at = [0, 0];
	const points: Point[] = [];
	for (const [index, moved] of steps.entries()) {
		// Latitude and longitude take turns, each step counted from the place before. The sums
		// stay whole numbers until a point is written, so rounding cannot add up.
		at[index % 2] += moved;
		if (index % 2)
			points.push({ latitude: at[0] / 1e5, longitude: at[1] / 1e5 });
	}
	return points;
}

async function googleRoute(from: Point, to: Point): Promise<Route | undefined> {
	const written = ({ latitude, longitude }: Point) =>
		`${latitude},${longitude}`;
	const { data } = await outside.get<GoogleRoutes>(
		`${settings.GOOGLE_GEOCODING_URL}/maps/api/directions/json`,
		{
			params: {
				origin: written(from),
				destination: written(to),
				mode: "driving",
				key: googleKey(),
			},
		},
	);
	const [first] = data.routes ?? [];
	return (
		first && {
			line: readLine(first.overview_polyline.points),
			duration: first.legs.reduce((sum, leg) => sum + leg.duration.value, 0),
		}
	);
}

/** The way by car, as the given map service knows it; nothing where it knows none. */
export const directions = (from: Point, to: Point, provider?: string) =>
	(provider === MAP_PROVIDER.GOOGLEMAP ? googleRoute : mapboxRoute)(
		from,
		to,
	).catch(() => undefined);
