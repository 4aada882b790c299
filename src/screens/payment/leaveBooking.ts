import type { Stores } from "../../stores";

/** Nothing is left of the booking that was under way; its page goes to the tabs. */
export function leaveBooking({ bookings }: Pick<Stores, "bookings">) {
	bookings.resetData();
	bookings.resetBookingContext();
	bookings.setWellnessCartStore([]);
	// Whatever became of it, the lists are to show it.
	bookings.setAppointmentListStatus(true);
}
