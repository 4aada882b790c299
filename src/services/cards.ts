import { post } from "./calls";

/** A payment card that the account keeps, as the server tells of it. */
export interface SavedCard {
	cId: string;
	cardNo?: string;
	cardImg?: string;
	cardName?: string;
	expiryMonth?: string;
	expiryYear?: string;
	bank?: string;
}

export interface NewCard {
	cardName: string;
	number: string;
	expiry_month: string;
	expiry_year: string;
	cvv: string;
}

export const getSavedCardsList = post<SavedCard[]>("getSavedCardlist");
export const saveCardDetails = post<unknown, NewCard>("saveCardDetails");
export const deleteSavedCard = post<unknown, { cId: string }>(
	"deleteSavedCard",
	({ cId }) => ({ cId }),
);
