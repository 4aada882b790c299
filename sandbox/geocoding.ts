import {
	type Address,
	addressAt,
	districts,
	landmarks,
	type Name,
} from "../src/platform/maps/city.ts";
import type { GoogleAnswer, GoogleResult } from "../src/services/geocoding";

/** These services are asked in English, whatever the app's language. */
function written({ line, district, town }: Address): string {
	const city = district ? `Riyadh ${district.zip}` : town[0];
	return [line?.[0], district?.name[0], city, "Saudi Arabia"]
		.filter(Boolean)
		.join(", ");
}

function mapbox(longitude: number, latitude: number) {
	const address = addressAt({ latitude, longitude });
	const { district, town } = address;
	return {
		features: [
			{
				place_name: written(address),
				context: [
					...(district
						? [
								{ id: "locality.1", text: district.name[0] },
								{ id: "postcode.1", text: district.zip },
							]
						: []),
					{ id: "place.1", text: town[0] },
					{ id: "region.1", text: "Riyadh Province" },
					{ id: "country.1", text: "Saudi Arabia" },
				],
			},
		],
	};
}

function google(latitude: number, longitude: number): GoogleResult {
	const address = addressAt({ latitude, longitude });
	const component = (
		types: string[],
		long_name: string,
		short_name = long_name,
	) => ({ types, long_name, short_name });
	return {
		formatted_address: written(address),
		address_components: [
			component(["locality", "political"], address.town[0]),
			component(["administrative_area_level_2", "political"], address.town[0]),
			component(
				["administrative_area_level_1", "political"],
				"Riyadh Province",
			),
			...(address.district
				? [component(["postal_code"], address.district.zip)]
				: []),
			component(["country", "political"], "Saudi Arabia", "SA"),
		],
		geometry: { location: { lat: latitude, lng: longitude } },
	};
}

const known = [...landmarks, ...districts].map(({ name, at }, index) => ({
	id: `place-${index + 1}`,
	name,
	at,
}));

function named(text: string) {
	const wanted = text.trim().toLowerCase();
	const fits = (name: Name) =>
		name.some((one) => one.toLowerCase().includes(wanted));
	return wanted ? known.filter(({ name }) => fits(name)) : [];
}

function lookUp(address: string): GoogleAnswer {
	const [latitude, longitude] = address.split(",").map(Number);
	const at = Number.isFinite(latitude + longitude)
		? { latitude, longitude }
		: named(address.split(",")[0])[0]?.at;
	return at
		? { status: "OK", results: [google(at.latitude, at.longitude)] }
		: { status: "ZERO_RESULTS", results: [] };
}

function predictions(input: string) {
	const found = named(input).slice(0, 5);
	return {
		status: found.length ? "OK" : "ZERO_RESULTS",
		predictions: found.map(({ id, name, at }) => {
			const area = addressAt(at).district?.name[0];
			const secondary_text = [
				area === name[0] ? undefined : area,
				"Riyadh",
				"Saudi Arabia",
			]
				.filter(Boolean)
				.join(", ");
			return {
				place_id: id,
				description: `${name[0]}, ${secondary_text}`,
				structured_formatting: { main_text: name[0], secondary_text },
			};
		}),
	};
}

function details(id: string) {
	const place = known.find((one) => one.id === id);
	if (!place) return { status: "NOT_FOUND" };
	const result = google(place.at.latitude, place.at.longitude);
	// A sight may have no postal code of its own.
	if (place.name[0] === "King Salman Park")
		result.address_components = result.address_components.filter(
			({ types }) => !types.includes("postal_code"),
		);
	return { status: "OK", result };
}

/** Where shortened map links lead. */
const links: Record<string, string> = {
	towers: "https://maps.example/place/Olaya+Towers/@24.7113,46.6745,17z/data=1",
	museum: "https://maps.example/?q=National%20Museum",
};

/** The geocoding and place services, which answer in forms of their own. */
export function geocode(path: string, query: URLSearchParams): unknown {
	const coordinates = path.match(/mapbox\.places\/([-\d.]+),([-\d.]+)\.json$/);
	if (coordinates)
		return mapbox(Number(coordinates[1]), Number(coordinates[2]));
	if (path.endsWith("/autocomplete/json"))
		return predictions(query.get("input") ?? "");
	if (path.endsWith("/details/json"))
		return details(query.get("placeid") ?? "");
	if (path.endsWith("/follow")) {
		const link = query.get("link") ?? "";
		return { address: links[link.split("/").pop() ?? ""] ?? link };
	}
	return lookUp(query.get("address") ?? "");
}
