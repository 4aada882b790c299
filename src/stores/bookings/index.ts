import { calls } from "./calls";
import { careCalls } from "./careCalls";
import { choices } from "./choices";
import { preBooking } from "./preBooking";
import { programmeCalls } from "./programmeCalls";
import { requests } from "./requests";
import { selection } from "./selection";
import { slotSearch } from "./slotSearch";
import { createBookingState, extend } from "./state";
import { visitCalls } from "./visitCalls";

function createBookings() {
	const state = createBookingState();
	const bodies = requests(state);
	return extend(
		state,
		choices(state),
		selection(state),
		bodies,
		slotSearch(state, bodies),
		preBooking(state, bodies),
		calls(state, bodies),
		programmeCalls(state, bodies),
		visitCalls(state, bodies),
		careCalls(state),
	);
}

/** The booking in progress, of every service, and its server calls. */
export const bookings = createBookings();
export type Bookings = typeof bookings;
