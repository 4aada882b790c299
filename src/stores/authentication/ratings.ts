/*
 * Fetches and adds ratings through `serverFlow`, reducing a refusal to the text to show.
 */
import { AddRating } from "../../services/profile";
import { GetRatingDetails } from "../../services/search";
import { serverFlow } from "../flow";
import type { AuthState } from "./state";

/** What people say of a provider or a facility. */
export const ratings = (state: AuthState) => ({
	getAllRatingDetails: (provider: Parameters<typeof GetRatingDetails>[0]) =>
		serverFlow(state, () => GetRatingDetails(provider), {
			// With `||` an empty `desc` gives way to `message` too.
			refusal: ({ desc, message }) => ({ message: desc || message }),
		}),

	addRating: (rating: Parameters<typeof AddRating>[0]) =>
		serverFlow(state, () => AddRating(rating), {
			success: ({ message }) => ({ message }),
			// A missing `desc` becomes "", so the result holds a string.
			refusal: ({ desc }) => ({ desc: desc ?? "" }),
		}),
});
