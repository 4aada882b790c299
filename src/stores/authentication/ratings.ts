import { GetRatingDetails } from "../../services/search";
import { serverFlow } from "../flow";
import type { AuthState } from "./state";

/** What others say of a provider or a facility. */
export const ratings = (state: AuthState) => ({
	getAllRatingDetails: (provider: Parameters<typeof GetRatingDetails>[0]) =>
		serverFlow(state, () => GetRatingDetails(provider), {
			refusal: ({ desc, message }) => ({ message: desc || message }),
		}),
});
