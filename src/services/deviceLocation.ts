import { checkLocationPermission } from "../utility/permissions";
import {
	type Coordinates,
	countryOf,
	devicePosition,
	type GoogleAnswer,
	type GoogleResult,
	googleLookup,
	type LocationRecord,
} from "./geocoding";

export interface AddressAnswer {
	addressObject: GoogleAnswer;
	/** Absent when the service answered with an error of its own. */
	countryCode?: string | null;
}

/** The address of a place; fails when there is none. */
export async function fetchMapLocation({
	latitude,
	longitude,
}: Coordinates): Promise<AddressAnswer> {
	const addressObject = await googleLookup(`${latitude},${longitude}`);
	if (addressObject.error_message) return { addressObject };
	const [result] = addressObject.results ?? [];
	const countryCode = result && countryOf(result);
	if (countryCode === undefined) throw new Error("The place has no address");
	return { addressObject, countryCode: countryCode || null };
}

/** The address of where the device is. */
export const fetchCurrentLocation = async () =>
	fetchMapLocation(await devicePosition());

const headerFields = [
	["administrative_area_level_1", "state"],
	["administrative_area_level_2", "city"],
	["postal_code", "postal_code"],
	["country", "country_name"],
] as const;

/** What the header of the chosen place says of it; each part of the address counts once. */
export function getLocationHeaderDetails(
	lat: number | string,
	lon: number | string,
	result: GoogleResult,
) {
	const details = { city: "", country_name: "", state: "", postal_code: "" };
	for (const { types, long_name } of result.address_components) {
		const field = headerFields.find(([type]) => types.includes(type))?.[1];
		if (field) details[field] = long_name;
	}
	return { lat, lon, address: result.formatted_address, ...details };
}

/** Where the device is, with the details of the header; never fails. */
export async function getLocation(
	useGiven = false,
	given: LocationRecord = {},
): Promise<LocationRecord | { error: true; message: string }> {
	try {
		const permission = await checkLocationPermission();
		if (permission?.status === false)
			return { error: true, message: permission.message };
		if (useGiven) return given;
		const { addressObject, countryCode } = await fetchCurrentLocation();
		const [result] = addressObject.results ?? [];
		if (!result) throw new Error(addressObject.error_message);
		const { lat, lng } = result.geometry.location;
		return {
			currLocationDetails: result.formatted_address,
			geoLat: lat,
			geoLng: lng,
			countryCode,
			locationHeaderObject: getLocationHeaderDetails(lat, lng, result),
		};
	} catch (failure) {
		return { error: true, message: (failure as Error).message };
	}
}
