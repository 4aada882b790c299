import { settings } from "../settings";
import { routerConfiguration } from "./constants";
import type { RouterConfig } from "./routerConfig";

/** Entries of the configuration that lead to other people's sites. */
const elsewhere: (keyof RouterConfig)[] = [
	"twitter",
	"linkedin",
	"instagram",
	"facebook",
	"youtube",
	"REVIEW_LINK_ANDROID",
	"REVIEW_LINK_IOS",
];

/** Addresses that the operator's products open; the store registry fills it. */
export const operatorPages = { ofProducts: (): (string | undefined)[] => [] };

/** Nothing but a host and a port: phones and this parser read "own.example\@other.example" differently. */
const plainHost = /^https?:\/\/[^\\\s@/?#]+(?:[/?#]|$)/i;

function parse(address: unknown): URL | undefined {
	if (typeof address !== "string" || !plainHost.test(address)) return;
	try {
		return new URL(address);
	} catch {
		return undefined;
	}
}

let read: { from?: RouterConfig; addresses: (URL | undefined)[] } = {
	addresses: [],
};

/** Fixed once the configuration has arrived; every request asks for it. */
function configured(): (URL | undefined)[] {
	const from = routerConfiguration();
	if (read.from !== from || !from) {
		const named = Object.entries(from ?? {})
			.filter(([name]) => !elsewhere.includes(name as keyof RouterConfig))
			.map(([, value]) => value);
		const built = [
			settings.WEIGHT_LOSS_BASE_URL,
			settings.LAB_CATALOGUE_BASE_URL,
			...settings.OPERATOR_DOMAINS.map((domain: string) => `https://${domain}`),
		];
		read = { from, addresses: [...named, ...built].map(parse) };
	}
	return read.addresses;
}

/**
 * Whether an address is one of the operator's own. Everything asks here before
 * the session goes near an address that a link, a message or a page has named.
 */
export function isOperatorUrl(address?: string | null): boolean {
	const page = parse(address?.trim());
	if (!page) return false;
	const covers = (own?: URL) =>
		own !== undefined &&
		// Unencrypted only where the operator's own address is, as in development.
		(page.protocol === "https:" || page.protocol === own.protocol) &&
		(page.hostname === own.hostname ||
			page.hostname.endsWith(`.${own.hostname}`));
	return (
		configured().some(covers) ||
		operatorPages.ofProducts().map(parse).some(covers)
	);
}
