import { restart } from "../platform/restart";
import { storeNav } from "../utility/tokenUtil";
import { authentication } from "./authentication";
import { keepGuestCart } from "./guestCart";

/** Starts the app over. A link that still waits to be followed is told only once, and so must be kept; so must a guest's cart. */
export async function restartApp() {
	if (authentication.dynamicLink) await storeNav(authentication.dynamicLink);
	await keepGuestCart().catch(() => undefined);
	await restart();
}
