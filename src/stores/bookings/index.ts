import { choices } from "./choices";
import { requests } from "./requests";
import { selection } from "./selection";
import { createBookingState, extend } from "./state";

function createBookings() {
	const state = createBookingState();
	return extend(state, choices(state), selection(state), requests(state));
}

/** The booking in progress, of every service, and its server calls. */
export const bookings = createBookings();
export type Bookings = typeof bookings;
