import { record } from "../sandbox";

/** "copied": the browser has no apps to share with, and keeps the text for pasting. */
export type Shared = "shared" | "copied" | "refused";

export async function share(text: string): Promise<Shared> {
	record("share", { text });
	try {
		if (navigator.share) {
			await navigator.share({ text });
			return "shared";
		}
		await navigator.clipboard.writeText(text);
		return "copied";
	} catch (failure) {
		// Whoever closes the browser's list of apps has changed their mind, as on a phone.
		return (failure as Error)?.name === "AbortError" ? "shared" : "refused";
	}
}
