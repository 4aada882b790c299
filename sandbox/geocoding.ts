/*
 * Plays two geocoding services, one in the form of Mapbox and one in that of Google, from a small
 * built-in map of the city. `geocode` picks the answer by the path: coordinates become an address,
 * typed text becomes suggestions, a place id becomes details, and anything else is looked up as an
 * address. Suggestions and details share one numbered list of places, so an id from the first can
 * be opened with the second.
 */
import {
	type Address,
	addressAt,
	districts,
	landmarks,
	type Name,
} from "../src/platform/maps/city.ts";
import type { GoogleAnswer, GoogleResult } from "../src/services/geocoding";
import { contains } from "../src/utility/typedText.ts";

/**
 * The number is an index into a `Name`, which has English at 0 and Arabic at 1. Any code but
 * exactly "ar", or none, means English.
 */
type Language = 0 | 1;
const languageOf = (code?: string | null): Language => (code === "ar" ? 1 : 0);

const saudi: Name = ["Saudi Arabia", "السعودية"];
const riyadh: Name = ["Riyadh", "الرياض"];
const province: Name = ["Riyadh Province", "منطقة الرياض"];

const joined = (parts: (string | undefined)[], language: Language) =>
	parts.filter(Boolean).join(language ? "، " : ", ");

function written({ line, district, town }: Address, language: Language) {
	// Within a district the postal code follows the city's name; elsewhere the town stands alone.
	const city = district
		? `${riyadh[language]} ${district.zip}`
		: town[language];
	return joined(
		[line?.[language], district?.name[language], city, saudi[language]],
		language,
	);
}

/** Several languages can be asked for at once; the first one leads. */
function mapbox(longitude: number, latitude: number, asked: string) {
	const address = addressAt({ latitude, longitude });
	const { district, town } = address;
	const codes = asked.split(",");
	const first = languageOf(codes[0]);
	// For "ar,en" and the field `text` this gives `text` in Arabic, `text_ar` and `text_en`. For a
	// single language it gives `text` alone, as spreading `false` adds nothing.
	const inAll = (field: string, text: (language: Language) => string) => ({
		[field]: text(first),
		...(codes.length > 1 &&
			Object.fromEntries(
				codes.map((code) => [`${field}_${code}`, text(languageOf(code))]),
			)),
	});
	const part = (id: string, name: Name) => ({
		id,
		...inAll("text", (language) => name[language]),
	});
	return {
		features: [
			{
				...inAll("place_name", (language) => written(address, language)),
				context: [
					...(district
						? [
								part("locality.1", district.name),
								{ id: "postcode.1", text: district.zip },
							]
						: []),
					part("place.1", town),
					part("region.1", province),
					part("country.1", saudi),
				],
			},
		],
	};
}

/**
 * Latitude comes first here, but longitude comes first in `mapbox`; both are plain numbers, so the
 * compiler would not notice a swap.
 */
function google(
	latitude: number,
	longitude: number,
	language: Language = 0,
): GoogleResult {
	const address = addressAt({ latitude, longitude });
	const component = (
		types: string[],
		long_name: string,
		short_name = long_name,
	) => ({ types, long_name, short_name });
	return {
		formatted_address: written(address, language),
		address_components: [
			component(["locality", "political"], address.town[language]),
			component(
				["administrative_area_level_2", "political"],
				address.town[language],
			),
			component(
				["administrative_area_level_1", "political"],
				province[language],
			),
			...(address.district
				? [component(["postal_code"], address.district.zip)]
				: []),
			component(["country", "political"], saudi[language], "SA"),
		],
		geometry: { location: { lat: latitude, lng: longitude } },
	};
}

/**
 * Ids count from 1 through the landmarks and then the districts, so adding or moving an entry
 * shifts the ids after it.
 */
const known = [...landmarks, ...districts].map(({ name, at }, index) => ({
	id: `place-${index + 1}`,
	name,
	at,
}));

/** Words that say what kind of place is meant, or what all of them have in common. */
const general = /(?<=^|\s)(حي|مدينة|الرياض|district|riyadh|city)(?=\s|$)/gi;

function named(text: string) {
	// "حي الياسمين الرياض" is searched as "الياسمين". If only general words were typed, such as
	// "Riyadh", nothing would remain, so the text is searched as it stands.
	const own = text.replace(general, "").trim() || text;
	const fits = (name: Name) => name.some((one) => contains(one, own));
	// Blank input finds nothing, rather than being compared with every name.
	return text.trim() ? known.filter(({ name }) => fits(name)) : [];
}

function lookUp(address: string, language: Language): GoogleAnswer {
	const [latitude, longitude] = address.split(",").map(Number);
	// The sum is finite only if both halves are numbers, so "24.7113,46.6745" is taken as a point.
	// A name without a comma leaves the longitude undefined and the sum NaN; then the part before
	// any comma is searched as a name, and the first match wins.
	const at = Number.isFinite(latitude + longitude)
		? { latitude, longitude }
		: named(address.split(",")[0])[0]?.at;
	return at
		? { status: "OK", results: [google(at.latitude, at.longitude, language)] }
		: { status: "ZERO_RESULTS", results: [] };
}

function predictions(input: string, language: Language) {
	const found = named(input).slice(0, 5);
	return {
		status: found.length ? "OK" : "ZERO_RESULTS",
		predictions: found.map(({ id, name, at }) => {
			// A district lies in itself, so its name would stand in both lines of the suggestion;
			// it is left out of the second.
			const area = addressAt(at).district?.name[language];
			const main_text = name[language];
			const secondary_text = joined(
				[
					area === main_text ? undefined : area,
					riyadh[language],
					saudi[language],
				],
				language,
			);
			return {
				place_id: id,
				description: joined([main_text, secondary_text], language),
				structured_formatting: { main_text, secondary_text },
			};
		}),
	};
}

function details(id: string, language: Language) {
	const place = known.find((one) => one.id === id);
	if (!place) return { status: "NOT_FOUND" };
	// `google` builds a new object each time, so the change below touches this answer only.
	const result = google(place.at.latitude, place.at.longitude, language);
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
	shared: "https://maps.example/?q=24.7113%2C46.6745&z=17",
};

/** The geocoding and place services, which answer in forms of their own. */
export function geocode(path: string, query: URLSearchParams): unknown {
	// The path has longitude before latitude, as in "mapbox.places/46.67,24.71.json".
	const coordinates = path.match(/mapbox\.places\/([-\d.]+),([-\d.]+)\.json$/);
	if (coordinates)
		return mapbox(
			Number(coordinates[1]),
			Number(coordinates[2]),
			query.get("language") ?? "en",
		);
	const language = languageOf(query.get("language"));
	if (path.endsWith("/autocomplete/json"))
		return predictions(query.get("input") ?? "", language);
	if (path.endsWith("/details/json"))
		return details(query.get("placeid") ?? "", language);
	if (path.endsWith("/follow")) {
		const link = query.get("link") ?? "";
		// Only the part after the last slash is looked up; a link that is not in the table comes
		// back unchanged.
		return { address: links[link.split("/").pop() ?? ""] ?? link };
	}
	return lookUp(query.get("address") ?? "", language);
}
