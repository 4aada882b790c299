/*
 * Yields a plain file path for a background picture, falling back to the bundled image when no
 * download is kept.
 */
import { Asset } from "expo-asset";
import { File, Paths } from "expo-file-system";
import ownPicture from "../../assets/images/appointmentBg.png";
import { addressOf, type Offered } from "./pictureName";

const path = (address: string) =>
	decodeURIComponent(address.replace(/^file:\/\//, ""));

/** The file of a background: the operator's, fetched once, else the app's own. */
export async function backgroundPicture(
	name: string,
	offered?: Offered[],
): Promise<string> {
	// A kept file is used by name alone, so a new address under the same name is not fetched.
	const kept = new File(Paths.document, name);
	const url = addressOf(name, offered);
	try {
		if (!kept.exists && url) await File.downloadFileAsync(url, kept);
	} catch {}
	if (kept.exists) return path(kept.uri);
	const own = await Asset.fromModule(ownPicture as number).downloadAsync();
	return path(own.localUri ?? own.uri);
}
