import { StackActions } from "@react-navigation/native";
import type { OtherTab } from "../../navigation/params";
import {
	type Navigator,
	navigationRef,
	toHome,
} from "../../navigation/service";
import type { Stores } from "../../stores";
import { pagesAboveAnothers } from "../../stores/bookingPages";

/** Nothing is left of the booking that was under way; its page goes to the tabs. */
export function leaveBooking({ bookings }: Pick<Stores, "bookings">) {
	bookings.resetData();
	bookings.resetBookingContext();
	bookings.setWellnessCartStore([]);
	// Whatever became of it, the lists are to show it.
	bookings.setAppointmentListStatus(true);
}

/**
 * Gives up the booking that was under way. It may have begun over another one, as from
 * a notification: that one goes on where it was. Only without one the home follows.
 */
export function leaveToBelow(
	stores: Pick<Stores, "bookings">,
	navigation: Navigator,
	tab?: OtherTab,
) {
	const above = pagesAboveAnothers(
		stores.bookings,
		navigationRef.getRootState()?.routes,
	);
	leaveBooking(stores);
	if (above) navigation.dispatch(StackActions.pop(above));
	else toHome(navigation, tab);
}
