import { Platform } from "react-native";
import BlobUtil from "react-native-blob-util";
import type { DeviceFile, Download } from "./file";

export type { DeviceFile, Download };

export const files = {
	async add(form: FormData, field: string, file: DeviceFile): Promise<void> {
		// A phone's form reads the file itself, when it is sent.
		form.append(field, file as unknown as Blob);
	},

	/** Answers with the path of the stored file, or with Android's own address for it. */
	async download({ url, folder, name, description }: Download) {
		const { dirs } = BlobUtil.fs;
		if (Platform.OS === "ios") {
			const path = `${dirs.DocumentDir}${folder}/${name}`;
			const stored = await BlobUtil.config({ path }).fetch("GET", url);
			const { status } = stored.info();
			if (status >= 200 && status < 300) return stored.path();
			await stored.flush();
			throw new Error(`The file's server answered ${status}`);
		}
		// Shared storage refuses the signs that other systems reserve.
		const title = name.replace(/[:*?"<>|]/g, "_");
		const stored = await BlobUtil.config({
			addAndroidDownloads: {
				useDownloadManager: true,
				notification: true,
				mediaScannable: true,
				title,
				description,
				// From Android 10 on apps write to the shared downloads only. Told a path
				// as well, the library looks for the file there, and reports a failure.
				...(Number(Platform.Version) < 29
					? { path: `${dirs.LegacyPictureDir}${folder}/${title}` }
					: { storeInDownloads: true }),
			},
		}).fetch("GET", url);
		return stored.path();
	},
};
