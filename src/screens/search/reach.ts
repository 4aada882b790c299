import type { Stores } from "../../stores";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";

interface Place {
	lat?: string | number;
	lon?: string | number;
}

/** Whether a named doctor comes as far as the chosen place, which the server knows; says so when not. */
export async function isWithinReach(
	{ bookings, talvo }: Stores,
	{ lat, lon }: Place,
): Promise<boolean> {
	const { geoLat, geoLng } = talvo.getLocation;
	const { response } = await bookings.checkDistance({
		origin: { lat: geoLat, lon: geoLng },
		dest: { lat, lon },
	} as Parameters<typeof bookings.checkDistance>[0]);
	if (response?.status === 1000) return true;
	const tooFar = response?.status === 1001 && response.desc;
	TOAST_REF.ShowToastFunction(tooFar || getString("smethngwrng"), 4000);
	return false;
}
