import * as Linking from "expo-linking";

/** The address that opened the app. Both phones keep it, also over a restart of the scripts, until it is forgotten. */
export const kept = {
	read: () => Linking.getLinkingURL(),
	forget: () => Linking.clearInitialURL(),
};

export const openAddress = Linking.openURL;

/** Addresses that reach the open app; returns what ends it. */
export function onLink(handler: (url: string) => void): () => void {
	const subscription = Linking.addEventListener("url", ({ url }) => {
		kept.forget();
		handler(url);
	});
	return () => subscription.remove();
}
