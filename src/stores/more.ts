import { makeAutoObservable } from "mobx";
import * as cards from "../services/cards";
import { getFavDoctor, type ProviderRecord } from "../services/search";
import { flowFlags, serverFlow } from "./flow";
import { rows, whole } from "./forms";

/** What the account keeps for later. */
const state = makeAutoObservable({
	...flowFlags(),
	myFavDoctor: [] as ProviderRecord[],

	getFavDoctor() {
		return serverFlow(this, () => getFavDoctor(), {
			envelopeOnly: true,
			success: ({ data, message }) => {
				this.myFavDoctor = data;
				return { response: data, message };
			},
		});
	},

	/** One who was taken out; the list that is asked for next may not come. */
	forgetFavDoctor(uid?: string) {
		this.myFavDoctor = this.myFavDoctor.filter(({ em }) => em?.uid !== uid);
	},
});

const flow = rows(state);
/** A refusal answers with all that the server said. */
const form = { tells: "message", refuses: whole } as const;

export const more = Object.assign(state, {
	getSavedCardsList: flow.plain(cards.getSavedCardsList, form),
	saveCardDetails: flow.plain(cards.saveCardDetails, form),
	deleteSavedCard: flow.plain(cards.deleteSavedCard, form),
});
