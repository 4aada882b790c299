import { secure, storage } from "../platform/storage";

/** The session token and a link kept across a restart. Server-delivered components rely on these names. */
export const storeToken = (token: string) => secure.set("token", token);
export const getToken = () => secure.get("token");
export const removeToken = () => secure.remove("token");
export const validateToken = async () => Boolean(await getToken());

/** A page that escapes its token and one that does not mean the same. */
export function decodedToken(token: string): string {
	try {
		return decodeURIComponent(token);
	} catch {
		return token;
	}
}

export const storeNav = (address: string) => storage.set("isFrom", address);
export const getstoreNav = () => storage.get("isFrom");
export const removeStoreNav = () => storage.remove("isFrom");
export const removeProfileImage = () => storage.remove("image");

/** A notification that brings a link, until the link's own page has taken it. */
export const LINK_BROUGHT = "from_notificiation";

/** What else the device keeps for the person: a notification or a payment that waits, and what they have read. */
const waiting = [LINK_BROUGHT, "goto", "paymentURL", "PromotionalNotifIds"];
export const forgetWaiting = () =>
	Promise.allSettled(waiting.map((key) => storage.remove(key)));

export default {
	storeToken,
	getToken,
	removeToken,
	validateToken,
	storeNav,
	getstoreNav,
	removeStoreNav,
};
