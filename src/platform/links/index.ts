import * as Linking from "expo-linking";
import { record } from "../sandbox";
import { kept, onLink, openAddress } from "./live";
import { waysTo } from "./waysTo";

/** Addresses that open the app: the one that launched it, and those that come while it runs. */
export const links = {
	/** The address that launched the app, for the one whom it concerns; it is told once. */
	launching(concerns: (url: string) => boolean): string | null {
		const url = kept.read();
		if (!url || !concerns(url)) return null;
		kept.forget();
		return url;
	},
	subscribe: onLink,
	/** Hands an address to the system; false when nothing on the device can open it. */
	async open(url: string): Promise<boolean> {
		for (const way of waysTo(url)) {
			try {
				await openAddress(way);
				return true;
			} catch {}
		}
		return false;
	},
	/** The app's own page in the system settings; a browser has none, and only notes the wish. */
	async openSettings(): Promise<void> {
		if (process.env.EXPO_OS === "web") record("settings", {});
		else await Linking.openSettings();
	},
};
