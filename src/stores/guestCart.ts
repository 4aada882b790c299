import { storage } from "../platform/storage";
import { authentication } from "./authentication";
import { type GuestCart, pharmacy } from "./pharmacy";

const KEY = "guestCart";

/** Nothing else holds the cart of someone who is not signed in: the shop's pages forget it when they close. */
export async function keepGuestCart() {
	if (pharmacy.guestCart.cartId && !(await authentication.validateToken))
		await storage.setJson(KEY, pharmacy.guestCart);
}

/** Once: a later start is another visit. */
export async function takeGuestCart() {
	const kept = await storage.readJson<GuestCart>(KEY);
	if (!kept) return;
	await storage.remove(KEY);
	if (!(await authentication.validateToken)) pharmacy.setGuestCart(kept);
}
