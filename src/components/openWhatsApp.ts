import { links } from "../platform/links";
import { TalvoLinks } from "../utility/constants";

/** Writes to the support in the messenger, or on its page where the app is missing; false for the latter. */
export async function openWhatsApp(text: string): Promise<boolean> {
	const query = `send?text=${encodeURIComponent(text)}&phone=${encodeURIComponent(TalvoLinks.whatsappNumber ?? "")}`;
	// A browser does not tell that an app's own address led nowhere.
	const isPhone = process.env.EXPO_OS !== "web";
	if (isPhone && (await links.open(`whatsapp://${query}`))) return true;
	links.open(`https://api.whatsapp.com/${query}`);
	return !isPhone;
}
