/*
 * Turns coordinates into an address through Google or Mapbox and brings either answer to one
 * LocationRecord. `fetchLocation` starts from the given coordinates or, after a permission check,
 * from those of the device, and passes them to the geocoder that the provider calls for. Both
 * geocoders run inside `geocode`, so their callers test `error` instead of catching, whereas
 * `googleLookup` and `devicePosition` can reject. The server's map keys are state of this module,
 * and requests read them at the moment they are made.
 */
import axios from "axios";
import { isRTL } from "../platform/direction";
import { currentPosition } from "../platform/location";
import { mapAccess } from "../platform/maps/keys";
import { settings } from "../settings";
import { GEOCODE_PROVIDER } from "../utility/enums";
import {
	checkLocationPermission,
	locationAnswer,
} from "../utility/permissions";

/** The chosen place, as the store keeps it and the header `ud` carries it; producers may add fields. */
export interface LocationRecord {
	currLocationDetails?: string;
	geoLat?: number | string;
	geoLng?: number | string;
	zipcode?: string | null;
	provider?: string;
	countryCode?: string | null;
	city?: string;
	state?: string;
	country_name?: string;
	postal_code?: string;
	locality?: string;
	/** The area as people read it; servers know it by the English components. */
	areaName?: string;
	addressLabel?: string;
	loc_id?: string;
	locationHeaderObject?: unknown;
	/**
	 * Mapbox components land here under their own kinds, such as `postcode`.
	 */
	[component: string]: unknown;
}

export interface Coordinates {
	latitude?: number | string;
	longitude?: number | string;
}

interface GoogleComponent {
	long_name: string;
	short_name: string;
	types: string[];
}

export interface GoogleResult {
	formatted_address: string;
	address_components: GoogleComponent[];
	geometry: { location: { lat: number; lng: number } };
}

export interface GoogleAnswer {
	status: string;
	error_message?: string;
	results: GoogleResult[];
}

export interface MapboxAnswer {
	features?: {
		place_name: string;
		place_name_ar?: string;
		context?: { id?: string; text: string; text_ar?: string }[];
	}[];
}

/** Keys that came with the master data go before those of the build. */
let serverKeys: { googleMapKey?: string; mapBoxKey?: string } = {};
/**
 * Replaces both keys together: one that is absent from `keys` falls back to the build's, even if
 * an earlier call had set it. `serverKeys` has to be assigned first, because mapboxKey reads it
 * for the line after.
 */
export function setMapKeys(keys: typeof serverKeys) {
	serverKeys = keys;
	mapAccess.mapbox = mapboxKey();
}
export const mapboxKey = () =>
	serverKeys.mapBoxKey ?? settings.MAPBOX_ACCESS_TOKEN;
export const googleKey = () =>
	serverKeys.googleMapKey ?? settings.GOOGLE_MAP_KEY;

/** No header of ours goes to these services, the session token least of all. */
export const outside = axios.create({ timeout: 60_000 });

const googleFields: Record<string, string> = {
	locality: "locality",
	administrative_area_level_1: "state",
	administrative_area_level_2: "city",
	postal_code: "postal_code",
	country: "country_name",
};

/**
 * A component with the types "country" and "political" fills `country_name` alone, since
 * "political" has no field. When two components share a field, the later one wins.
 */
export function googleComponents(result: GoogleResult): LocationRecord {
	const found: LocationRecord = {};
	for (const component of result.address_components) {
		for (const type of component.types) {
			if (googleFields[type]) found[googleFields[type]] = component.long_name;
		}
	}
	return found;
}

/**
 * Gives the short name, such as "SA", where googleComponents keeps the long one. "country" has to
 * be the first type of the component; without such a component the result is undefined.
 */
export const countryOf = (result: GoogleResult) =>
	result.address_components.find(
		(component) => component.types[0] === "country",
	)?.short_name;

/**
 * The key defaults to the build's, so the geocoders below pass googleKey() to let the server's go
 * first. An undefined `language` is left out of the query by axios. Google can report an error
 * inside an ordinary answer, so a resolved promise does not mean that there are results.
 */
export async function googleLookup(
	address: string,
	key = settings.GOOGLE_MAP_KEY,
	language?: "ar",
): Promise<GoogleAnswer> {
	const url = `${settings.GOOGLE_GEOCODING_URL}/maps/api/geocode/json`;
	const params = { address, key, language };
	return (await outside.get<GoogleAnswer>(url, { params })).data;
}

/** The address as people read it here. Servers compare the English components, so that is a look-up of its own. */
async function inArabic(point: string): Promise<GoogleResult | undefined> {
	if (!isRTL) return undefined;
	// The Arabic text is an extra: if this request fails, the caller keeps the English address.
	const answer = await googleLookup(point, googleKey(), "ar").catch(
		() => undefined,
	);
	return answer?.results?.[0];
}

export interface GeocoderResult {
	error: boolean;
	message: string;
	response: LocationRecord;
}

/**
 * The defaults replace undefined only, and they are texts while given numbers stay numbers: {}
 * gives "24.7132926" and "46.675827".
 */
const place = ({
	latitude = "24.7132926",
	longitude = "46.675827",
}: Coordinates) => ({
	geoLat: latitude,
	geoLng: longitude,
});

/** Every failure comes back as a record. */
async function geocode(
	read: () => Promise<LocationRecord | undefined>,
): Promise<GeocoderResult> {
	try {
		// Awaited inside the try, or a rejection would get past the catch below.
		const response = await read();
		// Undefined means that the service answered but had no address for the place.
		return response
			? { error: false, message: "fetch successfull", response }
			: { error: true, message: "Something went wrong", response: {} };
	} catch (failure) {
		return { error: true, message: (failure as Error).message, response: {} };
	}
}

export function mapboxGeocoder(coords: Coordinates): Promise<GeocoderResult> {
	return geocode(async () => {
		const at = place(coords);
		// The path takes the longitude first, unlike Google's `point`.
		const url = `${settings.MAPBOX_GEOCODING_URL}/geocoding/v5/mapbox.places/${at.geoLng},${at.geoLat}.json`;
		const access_token = mapboxKey();
		// The first language is that of the components, which the servers compare.
		const { data } = await outside.get<MapboxAnswer>(url, {
			params: { access_token, language: isRTL ? "en,ar" : "en" },
		});
		const feature = data.features?.[0];
		if (!feature) return undefined;
		const components: LocationRecord = {};
		const context = feature.context ?? [];
		// The kind is what stands before the first dot of the id: "postcode.123" is stored as
		// `postcode`. Entries without an id are skipped.
		for (const { id, text } of context) {
			if (id) components[id.split(".")[0].toLowerCase()] = text;
		}
		// The order of this list is the preference: the first of the three kinds that has an
		// Arabic text gives the name.
		const areaName = ["locality", "region", "place"]
			.map((type) => context.find(({ id }) => id?.startsWith(type)))
			.find((part) => part?.text_ar)?.text_ar;
		// The components are spread last, so one that shares a name with a field above replaces
		// it.
		return {
			currLocationDetails: feature.place_name_ar ?? feature.place_name,
			...(areaName && { areaName }),
			...at,
			zipcode: (components.postcode as string) ?? null,
			...components,
		};
	});
}

export function googleGeocoder(coords: Coordinates): Promise<GeocoderResult> {
	return geocode(async () => {
		const at = place(coords);
		const point = `${at.geoLat},${at.geoLng}`;
		// Both requests run at the same time, and only a failure of the first makes the whole
		// look-up fail.
		const [answer, arabic] = await Promise.all([
			googleLookup(point, googleKey()),
			inArabic(point),
		]);
		const result = answer.results?.[0];
		if (!result) return undefined;
		const countryCode = countryOf(result);
		// Thrown rather than returned as undefined, so that the record made by `geocode` carries
		// this message.
		if (!countryCode) throw new Error("The address names no country");
		const components = googleComponents(result);
		return {
			currLocationDetails:
				arabic?.formatted_address ?? result.formatted_address,
			...(arabic && { areaName: googleComponents(arabic).locality }),
			...at,
			zipcode: components.postal_code ?? null,
			countryCode,
			...components,
		};
	});
}

/** Where the device is, as soon as it may tell. */
export async function devicePosition() {
	// The position is asked for only after this promise has resolved; while it is pending, the
	// caller waits too.
	await locationAnswer;
	return currentPosition();
}

/** Where the device is; never fails. */
export async function getCurrentPosition() {
	try {
		const { latitude, longitude } = await devicePosition();
		// The literal types of `error` let a check of it tell the compiler which `response` is
		// there.
		return {
			error: false as const,
			message: "permision enabled",
			response: { geoLat: latitude, geoLng: longitude },
		};
	} catch (failure) {
		return {
			error: true as const,
			message: (failure as Error).message,
			response: failure,
		};
	}
}

/**
 * On failure `response` gives the reason: "permission" when access was refused, "error" for the
 * rest.
 */
export type LocationAnswer =
	| { status: true; message: string; response: LocationRecord }
	| { status: false; message: string; response: "permission" | "error" };

/** The address of the given place, or of where the device is. */
export async function fetchLocation(
	provider?: string,
	coords?: Coordinates,
): Promise<LocationAnswer> {
	const failed = {
		status: false,
		message: "Something went wrong",
		response: "error",
	} as const;
	// Given coordinates skip the permission check, since the device is not asked where it is.
	let at = coords;
	if (!at) {
		const permission = await checkLocationPermission();
		// Only an explicit false stops here; an undefined permission goes on to the position.
		if (permission?.status === false) {
			return {
				status: false,
				message: permission.message,
				response: "permission",
			};
		}
		const position = await getCurrentPosition();
		if (position.error) return failed;
		at = {
			latitude: position.response.geoLat,
			longitude: position.response.geoLng,
		};
	}
	const geocoder =
		provider === GEOCODE_PROVIDER.GOOGLEMAP ? googleGeocoder : mapboxGeocoder;
	// The geocoder's own message is dropped, and callers get the general one of `failed`.
	const { error, response } = await geocoder(at);
	if (error) return failed;
	return {
		status: true,
		message: "location success",
		response: { ...response, provider: provider || GEOCODE_PROVIDER.MAPBOX },
	};
}
