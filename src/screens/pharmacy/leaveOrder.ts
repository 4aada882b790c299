import { leaveToTabs, type Navigator, toHome } from "../../navigation/service";
import type { Stores } from "../../stores";

/**
 * From an order on its way, and from whatever its page has turned into meanwhile: back to
 * what it was opened over, perhaps a booking; home only from the list or after its payment.
 */
export function leaveOrder(
	{ pharmacy }: Pick<Stores, "pharmacy">,
	navigation: Navigator,
	opened = pharmacy.getIsFromDashboard,
) {
	if (opened && navigation.canGoBack?.()) return leaveToTabs(navigation);
	pharmacy.stepDone();
	toHome(navigation);
}
