import { storage } from "../storage";

export const device = {
	os: "web" as "android" | "ios" | "web",
	version: "1.0.0",
	brand: "",
	systemVersion: 0,
	timeZone: () => Intl.DateTimeFormat().resolvedOptions().timeZone ?? "",
	/** Made once for a browser and kept, as a phone keeps its own. */
	async uniqueId(): Promise<string> {
		const kept = await storage.get("deviceId");
		if (kept) return kept;
		const made = `browser-${Math.random().toString(36).slice(2, 12)}`;
		await storage.set("deviceId", made);
		return made;
	},
};
