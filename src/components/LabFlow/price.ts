import { isRTL } from "../../platform/direction";
import { timesPrice } from "../../utility/amounts";
import { getString } from "../../utility/language";

interface Priced {
	fee?: { val?: number | string; tst_price?: string };
	price?: number | string;
	starting_price?: string;
}

/** What so many of it cost, one while none is chosen; nothing where the server tells no price. */
export function priceLine(
	{ fee, price, starting_price }: Priced,
	count = 0,
	/** In Arabic the currency follows. */
	turned = false,
): string {
	if (fee) {
		const parts = [fee.tst_price, timesPrice(fee.val, count || 1)];
		return (turned && isRTL ? parts.reverse() : parts)
			.filter((part) => part !== undefined)
			.join(" ");
	}
	const from = price || starting_price;
	return from ? `${getString("starting")} ${from}` : "";
}
