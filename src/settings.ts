/**
 * What the app is told when it is built, in one place; only which environment it
 * is for stands in `env.ts`. Each value has a default that points at the local
 * sandbox; a release build sets its own through the environment (names as below).
 */
const sandbox =
	process.env.EXPO_OS === "web"
		? globalThis.location.origin
		: (process.env.EXPO_PUBLIC_SANDBOX ?? "http://localhost:4400");

export const settings = {
	/** In a browser the sandbox also stands in for the outside services. */
	sandbox,
	WEIGHT_LOSS_BASE_URL:
		process.env.EXPO_PUBLIC_WEIGHT_LOSS_BASE_URL ?? `${sandbox}/weightLoss`,
	LAB_CATALOGUE_BASE_URL:
		process.env.EXPO_PUBLIC_LAB_CATALOGUE_BASE_URL ?? `${sandbox}/labCatalogue`,
	MAPBOX_GEOCODING_URL:
		process.env.EXPO_PUBLIC_MAPBOX_GEOCODING_URL ?? `${sandbox}/geo/mapbox`,
	GOOGLE_GEOCODING_URL:
		process.env.EXPO_PUBLIC_GOOGLE_GEOCODING_URL ?? `${sandbox}/geo/google`,
	MAPBOX_ACCESS_TOKEN: process.env.EXPO_PUBLIC_MAPBOX_ACCESS_TOKEN ?? "",
	GOOGLE_MAP_KEY: process.env.EXPO_PUBLIC_GOOGLE_MAP_KEY ?? "",
	/** Shared with the server, which enciphers the map keys with it. */
	MAP_KEY_PASSPHRASE: process.env.EXPO_PUBLIC_MAP_KEY_PASSPHRASE ?? "",
	KOCHAVA_ANDROID: process.env.EXPO_PUBLIC_KOCHAVA_ANDROID ?? "",
	KOCHAVA_IOS: process.env.EXPO_PUBLIC_KOCHAVA_IOS ?? "",
	/** The marketing service's licence; without one it hears nothing. */
	WEBENGAGE_KEY: process.env.EXPO_PUBLIC_WEBENGAGE_KEY ?? "",
	DEFAULT_BANNER:
		process.env.EXPO_PUBLIC_DEFAULT_BANNER ?? `${sandbox}/media/my-talvo.png`,
	/** Small pictures that the operator keeps for the app's pages. */
	ASSETS_URL: process.env.EXPO_PUBLIC_ASSETS_URL ?? sandbox,
	SUPPORT_MAIL: process.env.EXPO_PUBLIC_SUPPORT_MAIL ?? "support@talvo.example",
	WEBMAIL_URL:
		process.env.EXPO_PUBLIC_WEBMAIL_URL ?? "https://mail.talvo.example",
	APP_STORE_URL:
		process.env.EXPO_PUBLIC_APP_STORE_URL ?? `${sandbox}/pages/store`,
	PLAY_STORE_URL:
		process.env.EXPO_PUBLIC_PLAY_STORE_URL ?? `${sandbox}/pages/store`,

	/**
	 * Hosts besides those of the router configuration that count as the operator's own. The one
	 * whose links open the app does, too: its pages would open in no browser, but here again.
	 */
	OPERATOR_DOMAINS: [
		...(process.env.EXPO_PUBLIC_OPERATOR_DOMAINS ?? "").split(","),
		process.env.EXPO_PUBLIC_LINK_HOST ?? "",
	].filter(Boolean),
	/** Public key, in hexadecimal, that server-delivered components are signed for. */
	COMPONENT_KEY:
		process.env.EXPO_PUBLIC_COMPONENT_KEY ??
		(process.env.EXPO_OS === "web"
			? // The sandbox's; phones trust no one until they are told whom.
				"82fed34a2fbd1d3c4c54c88bf22a23002073540740dcae8824806c217f9f0725"
			: ""),
};
