import { device } from "../../platform/device";
import { storage } from "../../platform/storage";
import type { ServiceCatalogue } from "../../services/account";
import type { Stores } from "../../stores";

const CATALOGUE = "serviceData";
/** Whether anything was going on when the home was last loaded. */
const HAD_DECK = "hadOngoing";

type Known = Pick<Stores, "authentication" | "talvo">;

/** Names and products differ by language and country. */
const market = ({ talvo }: Known) => `${talvo.getCountry} ${talvo.getLanguage}`;

/** Serves only the language and country, the version of the app and of the server's list that it was stored for. */
async function storedCatalogue(
	stores: Known,
): Promise<ServiceCatalogue | undefined> {
	const stored = await storage.readJson<ServiceCatalogue & { market?: string }>(
		CATALOGUE,
	);
	const { cache_version } = stores.authentication.masterData;
	return stored?.market === market(stores) &&
		stored.build_version === device.version &&
		stored.cache_version === cache_version
		? stored
		: undefined;
}

async function load(stores: Known) {
	const { authentication } = stores;
	const stored = await storedCatalogue(stores);
	if (stored) {
		// Drawing the same services anew on every visit would be waste.
		if (!authentication.serviceData.services_active)
			authentication.setServiceData(stored);
		return { error: false, message: "" };
	}
	// They may change while the answer is on its way.
	const asked = market(stores);
	const { error, message, response } = await authentication.getServiceApi();
	if (!error) await storage.setJson(CATALOGUE, { ...response, market: asked });
	return { error, message };
}

let loading: ReturnType<typeof load> | undefined;

/** The services that the home offers; whoever asks while they load gets the same answer. */
export function loadCatalogue(stores: Known) {
	loading ??= load(stores).finally(() => {
		loading = undefined;
	});
	return loading;
}

/** What the home will look like, as far as the last time tells: cards that are to come keep their place. */
export const foreseen = { deck: false };

export const hadDeck = async () => (await storage.get(HAD_DECK)) !== "no";
export const keepHadDeck = (had: boolean) =>
	storage.set(HAD_DECK, had ? "yes" : "no");

/** While the splash shows, the home's content comes. */
export async function prepareHome(stores: Known & Pick<Stores, "pharmacy">) {
	if (stores.authentication.loggedIn) stores.pharmacy.prepareOngoing();
	foreseen.deck = await hadDeck();
	await loadCatalogue(stores);
}
