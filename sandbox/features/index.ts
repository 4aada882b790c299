import type { Handlers } from "../call.ts";
import { appointments } from "./appointments.ts";
import { bookings } from "./bookings.ts";
import { catalogue } from "./catalogue.ts";
import { home } from "./home.ts";
import { search } from "./search.ts";
import { start } from "./start.ts";

/** Every endpoint that the sandbox answers, one file for each feature. */
export const handlers: Handlers = {
	...start,
	...catalogue,
	...search,
	...bookings,
	...appointments,
	...home,
};
