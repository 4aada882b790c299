import { File, Paths } from "expo-file-system";
import { shareAsync } from "expo-sharing";
import { Platform } from "react-native";
import type { DeviceFile } from "../files/file";

/** Fetches a file and hands a copy of it to the apps of the phone. */
export async function shareFile({ uri, type, name }: DeviceFile) {
	const copy = new File(Paths.cache, name);
	const remove = () => copy.exists && copy.delete();
	try {
		await File.downloadFileAsync(uri, copy, { idempotent: true });
		await shareAsync(copy.uri, { mimeType: type });
	} finally {
		// On Android the other app may read it only once the sheet has gone.
		if (Platform.OS === "ios") remove();
		else setTimeout(remove, 60_000);
	}
}
