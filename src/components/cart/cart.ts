import { type ProviderRecord, selectionOf } from "../../services/search";
import { amountOf } from "../../utility/amounts";

/** Something chosen, as a provider prices it. */
export interface CartItem {
	id: string;
	name?: string;
	/** Of one. */
	price: number;
	currency?: string;
	count: number;
	/** An icon's name, or a picture's address. */
	icon?: string;
	image?: string;
	/** Its price is part of the sum only. */
	unpriced?: boolean;
}

export interface CartFees {
	/** For coming to the patient. */
	visit: number;
	/** VAT, in percent. */
	tax: number;
}

/** Servers leave out what is nothing. */
export const amount = (value?: unknown) => amountOf(value) ?? 0;
export const cents = (value: number) => value.toFixed(2);

/** In percent, for those who pay VAT. Rows of labs say it with what was chosen. */
export const taxOf = (row?: ProviderRecord) =>
	amount(selectionOf(row).tax ?? row?.hp?.tax);

/** What the items cost, and what is paid in the end. */
export function cartSums(
	items: Pick<CartItem, "price" | "count">[],
	{ visit, tax }: CartFees,
) {
	const chosen = items.reduce(
		(sum, { price, count }) => sum + price * count,
		0,
	);
	const vat = tax > 0 ? ((chosen + visit) * tax) / 100 : 0;
	return { items: chosen, visit, vat, due: chosen + visit + vat };
}
