import type { Stores } from "../../stores";

/** The home, or another tab of it, with nothing left of the booking that was under way. */
export function leaveBooking(
	{ bookings, common, familyDoctor }: Stores,
	tab: "" | "AppointmentScreen" | "PharmacyV2" = "",
) {
	bookings.resetData();
	bookings.resetBookingContext();
	bookings.setWellnessCartStore([]);
	familyDoctor.setFamilyDocBookingStatus(false);
	familyDoctor.setSubscriptionId("");
	// Whatever became of it, the lists are to show it.
	bookings.setAppointmentListStatus(true);
	Object.assign(common, {
		newListSelected: tab ? 1 : 0,
		navigationScreen: tab,
		homeScreen: !tab,
	});
}
