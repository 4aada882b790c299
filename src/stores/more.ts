import { makeAutoObservable } from "mobx";
import * as cards from "../services/cards";
import type { Answer, ResponseEnvelope } from "../services/client";
import { getFavDoctor, type ProviderRecord } from "../services/search";
import { type FlowFlags, flowFlags, serverFlow } from "./flow";

function askForCards<T>(
	store: FlowFlags,
	call: () => Promise<Answer<ResponseEnvelope<T>>>,
) {
	return serverFlow<T>(store, call, {
		envelopeOnly: true,
		success: ({ message, data }) => ({ message, response: data }),
		refusal: (body) => ({ response: body as T }),
		failure: { message: "Something went wrong" },
	});
}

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

	/** One who was taken out; the list that is asked for next may not come. */
	forgetFavDoctor(uid?: string) {
		this.myFavDoctor = this.myFavDoctor.filter(({ em }) => em?.uid !== uid);
	},

	getSavedCardsList() {
		return askForCards(this, () => cards.getSavedCardsList());
	},
	saveCardDetails(card: cards.NewCard) {
		return askForCards(this, () => cards.saveCardDetails(card));
	},
	deleteSavedCard(card: Pick<cards.SavedCard, "cId">) {
		return askForCards(this, () => cards.deleteSavedCard(card));
	},
});
