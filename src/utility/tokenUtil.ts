import { secure, storage } from "../platform/storage";

/** The newest token, where the device could not write it: it then holds until the app is closed. */
let unwritten: string | undefined;

/** The session token and a link kept across a restart. Server-delivered components rely on these names. */
export async function storeToken(token: string) {
	try {
		await secure.set("token", token);
		unwritten = undefined;
	} catch {
		unwritten = token;
	}
}
export const getToken = async () => unwritten ?? secure.get("token");
export function removeToken() {
	unwritten = undefined;
	return secure.remove("token");
}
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
