import { isAvailableAsync, requestReview } from "expo-store-review";

/** Asks for a review of the app. Whether anything shows is the phone's decision. */
export async function askForReview(): Promise<void> {
	try {
		if (await isAvailableAsync()) await requestReview();
	} catch {
		// Nobody has asked for it: there is nothing to say.
	}
}
