import { Language } from "./enums";
import { isOperatorUrl } from "./operator";
import { getToken } from "./tokenUtil";

/** What the operator's pages are told in their address. Each part begins with "&"; the order is the caller's. */

/** The session; only for the operator's own pages, whoever named the address. */
export async function tokenPart(page: string): Promise<string> {
	const token = isOperatorUrl(page) ? await getToken() : null;
	return token ? `&token=${encodeURIComponent(token)}` : "";
}

export const languagePart = (language: string) =>
	`&lang=${language === Language.English ? "en" : "ar"}`;

interface Place {
	geoLat?: number | string;
	geoLng?: number | string;
	addressLabel?: string;
	currLocationDetails?: string;
}

/** A saved address may hold signs that would end the part, or the whole query. */
const plain = (text: string) => text.replace(/[%&#+]/g, encodeURIComponent);

export function locationPart(place: Place): string {
	const { geoLat, geoLng } = place;
	if (!geoLat || !geoLng) return "";
	const label = place.addressLabel || place.currLocationDetails || "";
	return `&lat=${geoLat}&long=${geoLng}&addr=${plain(label)}`;
}

/** Parts can follow only where a query has begun. */
export const withQuery = (page: string) =>
	page.includes("?") ? page : `${page}?`;

/** A page of the operator's, for whoever is signed in here. */
export const withSession = async (page: string) =>
	withQuery(page) + (await tokenPart(page));
