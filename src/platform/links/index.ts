import * as Linking from "expo-linking";
import { record } from "../sandbox";
import { onLink } from "./live";

/** Addresses that open the app: the one that launched it, and those that come while it runs. */
export const links = {
	launching: () => Linking.getInitialURL(),
	subscribe: onLink,
	/** Hands an address to the system; false when nothing on the device can open it. */
	async open(url: string): Promise<boolean> {
		try {
			await Linking.openURL(url);
			return true;
		} catch {
			return false;
		}
	},
	/** The app's own page in the system settings; a browser has none, and only notes the wish. */
	async openSettings(): Promise<void> {
		if (process.env.EXPO_OS === "web") record("settings", {});
		else await Linking.openSettings();
	},
};
