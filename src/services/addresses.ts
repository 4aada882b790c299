import { get, post } from "./calls";

/** An address that the account keeps under a name. */
export interface SavedLocation {
	loc_id: string;
	label: string;
	cty?: string;
	con?: string;
	add: string;
	lat: string;
	lon: string;
	map_provider?: string;
	geocode_provider?: string;
}

/** All values go as text; the country is read as `con`. */
export interface AddressBody {
	label: string;
	cty: string;
	country: string;
	add: string;
	lat: string;
	lon: string;
	map_provider: string;
	geocode_provider: string;
}

export type EditedAddress = AddressBody & { loc_id: string };

export const GetLocationList = get<SavedLocation[]>("locationList");
export const AddLocationList = post<unknown, AddressBody>("addAddress");
export const EditLocationFromList = post<unknown, EditedAddress>(
	"editLocation",
);
export const DeleteLocationFromList = post<unknown, { loc_id: string }>(
	"deleteLocation",
);
