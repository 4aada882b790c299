import { makeAutoObservable } from "mobx";
import { getFavDoctor, type ProviderRecord } from "../services/search";
import { flowFlags, serverFlow } from "./flow";

/** What the account keeps for later. */
export const more = makeAutoObservable({
	...flowFlags(),
	myFavDoctor: [] as ProviderRecord[],

	getFavDoctor() {
		return serverFlow(this, () => getFavDoctor(), {
			envelopeOnly: true,
			success: ({ data, message }) => {
				this.myFavDoctor = data ?? [];
				return { response: data ?? [], message };
			},
		});
	},
});
