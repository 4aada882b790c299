import { timesPrice } from "../../utility/amounts";

export interface Priced {
	fee?: { val?: number | string; tst_price?: string };
	price?: number | string;
	starting_price?: string;
}

/** What so many of it cost, one while none is chosen, or what its prices begin at; nothing where the server tells no price. */
export function priceOf({ fee, price, starting_price }: Priced, count = 0) {
	if (fee?.val !== undefined)
		return {
			value: timesPrice(fee.val, count || 1),
			currency: fee.tst_price,
		};
	const least = price || starting_price;
	return least ? { value: least, least: true } : undefined;
}
