import type { Point } from "../src/platform/maps";
import type { GoogleRoutes, MapboxRoutes } from "../src/services/directions";

/** Kilometres to a degree, near enough in Riyadh. */
const KILOMETRES = 106;
const SECONDS_EACH = 110;

/** Along one street and then along the other, as drivers here have to. */
export function drive(from: Point, to: Point) {
	const corner = { latitude: from.latitude, longitude: to.longitude };
	const along = [from, corner, to];
	const degrees =
		Math.abs(from.latitude - to.latitude) +
		Math.abs(from.longitude - to.longitude);
	return { along, duration: Math.round(degrees * KILOMETRES * SECONDS_EACH) };
}

function letters(step: number): string {
	let rest = step < 0 ? ~(step << 1) : step << 1;
	let text = "";
	while (rest >= 32) {
		text += String.fromCharCode((32 | (rest & 31)) + 63);
		rest >>= 5;
	}
	return text + String.fromCharCode(rest + 63);
}

function written(points: Point[]): string {
	let [lat, lng] = [0, 0];
	return points
		.map(({ latitude, longitude }) => {
			const next = [latitude, longitude].map((value) =>
				Math.round(value * 1e5),
			);
			const text = letters(next[0] - lat) + letters(next[1] - lng);
			[lat, lng] = next;
			return text;
		})
		.join("");
}

const point = (latitude: number, longitude: number): Point => ({
	latitude,
	longitude,
});

/** The map services' routes by car, each in its own form. */
export function directions(
	path: string,
	query: URLSearchParams,
): MapboxRoutes | GoogleRoutes | undefined {
	const ends = path.match(
		/\/driving-traffic\/([-\d.]+),([-\d.]+);([-\d.]+),([-\d.]+)$/,
	);
	if (ends) {
		const [fromLng, fromLat, toLng, toLat] = ends.slice(1).map(Number);
		const { along, duration } = drive(
			point(fromLat, fromLng),
			point(toLat, toLng),
		);
		return {
			routes: [
				{
					duration,
					geometry: {
						coordinates: along.map(({ latitude, longitude }) => [
							longitude,
							latitude,
						]),
					},
				},
			],
		};
	}
	if (!path.endsWith("/directions/json")) return undefined;
	const [from, to] = ["origin", "destination"].map((name) => {
		const [latitude, longitude] = (query.get(name) ?? "")
			.split(",")
			.map(Number);
		return point(latitude, longitude);
	});
	const { along, duration } = drive(from, to);
	return {
		routes: [
			{
				overview_polyline: { points: written(along) },
				legs: [{ duration: { value: duration } }],
			},
		],
	};
}
