import { settings } from "../settings";
import { type EndpointKey, endpointPaths } from "./endpointPaths";
import type { Bilingual, Hub, RouterConfig } from "./routerConfig";

/** Entries that hold a value of the router configuration, for callers that append paths of their own. */
const bare = {
	socketUrl: "socket",
	webviewUrl: "webviewUrl",
	onboardingPage: "onboardingPage",
	pharmacyWebURI: "pharmacyWebURI",
	pharmacyHub: "pharmacyHub",
	pharmaDispenseHub: "pharmacyDispense",
	pharmacyV2: "pharmacyV2",
	pharmacyPostBook: "pharmacyV2",
	getPharmacy: "userHub",
} as const satisfies Record<string, keyof RouterConfig>;

export type EndPointTable = Record<EndpointKey | keyof typeof bare, string> & {
	webviewEnabled: boolean;
};

let source: RouterConfig | undefined;

/** Called once the router configuration has been read; the tables below are built from it. */
export function setTableSource(config: RouterConfig) {
	source = config;
}

/** The configuration as it was read; nothing before it has arrived. */
export const routerConfiguration = () => source;

/**
 * A record that is built when a member is first read, and stays as it was
 * built until the app restarts. Before the configuration has arrived it is
 * empty and nothing is kept.
 */
function table<T extends object>(build: (config: RouterConfig) => T): T {
	let built: T | undefined;
	const current = () => {
		if (!built && source) built = build(source);
		return built ?? ({} as T);
	};
	return new Proxy({} as T, {
		get: (_, key) => current()[key as keyof T],
		has: (_, key) => key in current(),
		ownKeys: () => Reflect.ownKeys(current()),
		getOwnPropertyDescriptor: (_, key) => {
			const descriptor = Object.getOwnPropertyDescriptor(current(), key);
			return descriptor && { ...descriptor, configurable: true };
		},
	});
}

/** The patient hub serves two versions. */
export function getVersion(hub: string, version = "v5") {
	return `${hub}/${version}`;
}

function base(hub: string, config: RouterConfig): string {
	if (hub === "WEIGHT_LOSS_BASE_URL" || hub === "LAB_CATALOGUE_BASE_URL")
		return settings[hub];
	const [name, version] = hub.split("/");
	const address = config[name as Hub] ?? "";
	return version ? getVersion(address, version) : address;
}

export const EndPoint = table<EndPointTable>((config) => {
	const built: Record<string, string | boolean> = {
		webviewEnabled: config.webviewEnabled === true,
	};
	for (const [key, name] of Object.entries(bare))
		built[key] = config[name] ?? "";
	for (const [hub, paths] of Object.entries(endpointPaths)) {
		const address = base(hub, config);
		for (const [key, path] of Object.entries(paths))
			built[key] = address + path;
	}
	return built as EndPointTable;
});

export const TalvoLinks = table((config) => ({
	whatsappNumber: config.whatsapp,
	twitterLink: config.twitter,
	linkedinLink: config.linkedin,
	instagramLink: config.instagram,
	facebookLink: config.facebook,
	mailID: config.mail,
	youtubeLink: config.youtube,
	aboutusLink: config.aboutus,
	privacyLink: config.privacy,
	termsAndConditions: config.terms,
	delete: config.delete_terms,
	defaultBg: config.defaultBg === true,
	usrCall: config.usrCall === true,
}));

export const TalvoConfig = table((config) => ({
	DC_KEY: config.DC_KEY,
	DC_HUB: config.dcHub,
	PHARMACY_TAB: config.pharmacyTab === true,
	enablePopUp: config.PERMISSION_PROMPT === true,
	review_Android_Link: config.REVIEW_LINK_ANDROID,
	review_Ios_Link: config.REVIEW_LINK_IOS,
	nationalDay: config.NATIONAL_DAY === true,
}));

export const TabMenu = table<Partial<Record<string, Bilingual>>>(
	// An emptied field of the document reads as null.
	({ tabMenu }) => ({
		home: tabMenu?.home,
		appointment: tabMenu?.appointment,
		medicalFile: tabMenu?.medical_file,
		pharmacy: tabMenu?.pharmacy,
		more: tabMenu?.more,
		profile: tabMenu?.profile,
	}),
);
