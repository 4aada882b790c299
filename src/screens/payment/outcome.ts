import { TalvoLinks } from "../../utility/constants";

export type Outcome = "paid" | "failed" | "another time";

/** What the hosted page tells by the addresses it passes through. */
export function outcomeOf(address: string): Outcome | undefined {
	if (address.includes("payment=success")) return "paid";
	if (address.includes("payment=failed")) return "failed";
	if (/payment=(HOME|RESULTS)/.test(address)) return "another time";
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
