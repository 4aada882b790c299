import { isRTL } from "../platform/direction";
import { finalAddress } from "../platform/redirects";
import { settings } from "../settings";
import { plainDigits } from "../utility/digits";
import { GEOCODE_PROVIDER } from "../utility/enums";
import {
	countryOf,
	fetchLocation,
	type GoogleResult,
	googleComponents,
	googleKey,
	googleLookup,
	type LocationRecord,
	outside,
} from "./geocoding";

export interface Prediction {
	place_id: string;
	description: string;
	structured_formatting?: { main_text: string; secondary_text?: string };
}

/** A place as a search, a link or a saved address hands it to the map. */
export type Selection = {
	geoLat: number | string;
	geoLng: number | string;
	currLocationDetails?: string;
	locationDescription?: string;
	zipcode?: string | null;
	cty?: string;
	con?: string;
	map_provider?: string;
	geocode_provider?: string;
	loc_id?: string;
	addressLabel?: string;
};

const ask = async <T>(path: string, params: Record<string, unknown>) =>
	(
		await outside.get<T>(`${settings.GOOGLE_GEOCODING_URL}/maps/api/${path}`, {
			params: { ...params, key: googleKey(), language: isRTL ? "ar" : "en" },
		})
	).data;

/** `within` limits them, for instance to "country:sa". */
export async function findPlaces(
	input: string,
	within?: string | string[],
): Promise<Prediction[]> {
	const components = within?.length ? [within].flat().join("|") : undefined;
	const { predictions } = await ask<{ predictions?: Prediction[] }>(
		"place/autocomplete/json",
		{ input, components },
	);
	return predictions ?? [];
}

export async function placeOf({
	place_id,
	description,
}: Prediction): Promise<Selection | undefined> {
	const { result } = await ask<{ result?: GoogleResult }>(
		"place/details/json",
		{ placeid: place_id },
	);
	if (!result) return undefined;
	const { lat, lng } = result.geometry.location;
	const zip = result.address_components.find(({ types }) =>
		types.includes("postal_code"),
	)?.long_name;
	return {
		currLocationDetails: result.formatted_address,
		locationDescription: description,
		geoLat: lat,
		geoLng: lng,
		zipcode: zip ? plainDigits(zip) : null,
	};
}

export type LinkAnswer =
	{ status: true; data: LocationRecord } | { status: false; data: null };

const nowhere = { status: false, data: null } as const;

/** The place that a map link shows, short links included. */
export async function getShortURLLocation(link: string): Promise<LinkAnswer> {
	if (!link) return nowhere;
	try {
		const address = await finalAddress(
			/^https?:/i.test(link) ? link : `https://${link}`,
		);
		const query = address.match(/[?&]q=([^&#]*)/)?.[1] ?? "";
		const text = decodeURIComponent(query.replaceAll("+", " "));
		const point =
			address.match(/@([-+]?\d+\.\d+),([-+]?\d+\.\d+),\d+z/) ??
			// What messengers make of a position: nobody finds a house by its degrees.
			text.match(/^([-+]?\d+\.\d+), ?([-+]?\d+\.\d+)$/);
		if (point) {
			const found = await fetchLocation(GEOCODE_PROVIDER.GOOGLEMAP, {
				latitude: Number(point[1]),
				longitude: Number(point[2]),
			});
			return found.status ? { status: true, data: found.response } : nowhere;
		}
		if (!text) return nowhere;
		const { status, results } = await googleLookup(text);
		if (status !== "OK" || !results?.length) return nowhere;
		const [result] = results;
		return {
			status: true,
			data: {
				currLocationDetails: text,
				geoLat: result.geometry.location.lat,
				geoLng: result.geometry.location.lng,
				countryCode: countryOf(result),
				...googleComponents(result),
			},
		};
	} catch {
		return nowhere;
	}
}
