import { isRTL } from "../../platform/direction";
import { getString } from "../../utility/language";

interface Priced {
	fee?: { val?: number | string; tst_price?: string };
	price?: number | string;
	starting_price?: string;
}

/** Five times 19.99 is 99.95, and 300 stays 300. */
const toHundredths = (amount: number) => Math.round(amount * 100) / 100;

/** What so many of it cost, one while none is chosen; nothing where the server tells no price. */
export function priceLine(
	{ fee, price, starting_price }: Priced,
	count = 0,
	/** In Arabic the currency follows. */
	turned = false,
): string {
	if (fee) {
		const amount = toHundredths(Number(fee.val ?? 0) * (count || 1));
		const parts = [fee.tst_price, amount];
		return (turned && isRTL ? parts.reverse() : parts)
			.filter((part) => part !== undefined)
			.join(" ");
	}
	const from = price || starting_price;
	return from ? `${getString("starting")} ${from}` : "";
}
