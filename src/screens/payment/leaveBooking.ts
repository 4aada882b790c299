import type { Stores } from "../../stores";

/** Nothing is left of the booking that was under way; its page goes to the tabs. */
export function leaveBooking({ bookings, familyDoctor }: Stores) {
	bookings.resetData();
	bookings.resetBookingContext();
	bookings.setWellnessCartStore([]);
	familyDoctor.setFamilyDocBookingStatus(false);
	familyDoctor.setSubscriptionId("");
	// Whatever became of it, the lists are to show it.
	bookings.setAppointmentListStatus(true);
}
