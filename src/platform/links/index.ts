import * as Linking from "expo-linking";

/** Addresses that open the app: the one that launched it, and those that come while it runs. */
export const links = {
	launching: () => Linking.getInitialURL(),
	subscribe(handler: (url: string) => void): () => void {
		const subscription = Linking.addEventListener("url", ({ url }) =>
			handler(url),
		);
		return () => subscription.remove();
	},
	/** Hands an address to the system; false when nothing on the device can open it. */
	async open(url: string): Promise<boolean> {
		try {
			await Linking.openURL(url);
			return true;
		} catch {
			return false;
		}
	},
	openSettings: () => Linking.openSettings(),
};
