import * as Linking from "expo-linking";

/** Addresses that reach the open app; returns what ends it. */
export function onLink(handler: (url: string) => void): () => void {
	const subscription = Linking.addEventListener("url", ({ url }) =>
		handler(url),
	);
	return () => subscription.remove();
}
