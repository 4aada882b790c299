import { Share } from "react-native";

export type Shared = "shared" | "copied" | "refused";

/** Hands a text to the apps of the phone; what becomes of it is their business. */
export async function share(message: string): Promise<Shared> {
	try {
		await Share.share({ message });
		return "shared";
	} catch {
		return "refused";
	}
}
