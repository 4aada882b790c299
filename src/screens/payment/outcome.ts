import { TalvoLinks } from "../../utility/constants";
import { isOperatorUrl } from "../../utility/operator";

export type Outcome = "paid" | "failed" | "another time";

const hostOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0];

/** On the way a payment passes through pages of banks, whose addresses mean nothing here. */
export const isOwnPage = (address: string, paymentUrl: string) =>
	hostOf(address) === hostOf(paymentUrl) || isOperatorUrl(address);

/** What the hosted page tells by the addresses it passes through. */
export function outcomeOf(
	address: string,
	paymentUrl: string,
): Outcome | undefined {
	// A bank may name the page that it will lead back to: nothing of that has happened yet.
	const told = isOwnPage(address, paymentUrl)
		? address
		: address.replace(/(.)https?:.*/i, "$1");
	if (told.includes("payment=success")) return "paid";
	if (told.includes("payment=failed")) return "failed";
	if (/payment=(HOME|RESULTS)/.test(told)) return "another time";
}

const withoutQuery = (address = "") => address.split("?")[0];

/** The operator's terms, or those of paying later: pages to read and come back from. */
export const isTerms = (address: string, payLaterTerms = "") =>
	withoutQuery(address) === withoutQuery(TalvoLinks.termsAndConditions) ||
	(payLaterTerms !== "" && address.includes(payLaterTerms));

/** The instant consultation that was paid, as the address names it: nothing is decoded. */
export const consultationIn = (address: string) =>
	address
		.split("?")[1]
		?.split("&")
		.find((pair) => pair.startsWith("aid="))
		?.slice("aid=".length);
