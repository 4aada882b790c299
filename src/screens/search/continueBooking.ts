import type { NavigationProp } from "@react-navigation/native";
import type { RouteParams } from "../../navigation/params";
import type { ProviderRecord, Slot } from "../../services/search";
import type { Stores } from "../../stores";

export interface ChosenTime {
	row: ProviderRecord;
	slot: Slot;
	/** The day that the slot was listed under. */
	day: string;
}

/**
 * From a tapped time to whom it is for, with the sign-in between for a guest.
 * `showInsurance` is asked for a consultation whose patient is not insured; a page
 * without it goes on, and the patient pays.
 */
export async function continueBooking(
	{ bookings, authentication, common }: Stores,
	navigation: Pick<NavigationProp<RouteParams>, "navigate">,
	{ row, slot, day }: ChosenTime,
	showInsurance?: () => void,
) {
	bookings.chooseSlot(row, slot, day);
	const signedIn = await authentication.validateToken;
	if (!signedIn) {
		common.navigationScreen = "CommonPatientDetails";
		navigation.navigate("AuthFlow");
	} else if (
		showInsurance &&
		bookings.isForConsult &&
		!bookings.getConsultPatient.isInsurance
	)
		showInsurance();
	else navigation.navigate("CommonPatientDetails");
}
