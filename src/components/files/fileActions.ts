import { makeAutoObservable, runInAction } from "mobx";
import { Alert } from "react-native";
import { navigationRef } from "../../navigation/service";
import { device } from "../../platform/device";
import { share } from "../../platform/share";
import { downloadMedicalReport } from "../../utility/files";
import { getString } from "../../utility/language";
import { storagePermission } from "../../utility/permissions";
import { TOAST_REF } from "../../utility/toastRef";
import { viewFile } from "./viewFile";

/** How a kind of document is stored; `folder` and `fileName` begin with "/". */
export interface Storing {
	folder: string;
	fileName: string;
	description?: "Pdf" | "Image";
	/** Key of what is said once a file is there. */
	stored?: string;
	/** Milliseconds from the start, after which the file opens as well. */
	viewAfter?: number;
	/** Pictures of a report are stored without a question. */
	askFirst?: boolean;
}

/** From then on Android's own download goes on under its notification. */
const HANDED_OVER = 5000;

const say = (text: string) => TOAST_REF.ShowToastFunction(text, 2000);
const missing = () => say(getString("downloadable_file_not_available"));

async function mayStore(): Promise<boolean> {
	if (device.os !== "android" || device.systemVersion >= 13) return true;
	const granted = await storagePermission();
	if (granted === false) Alert.alert("Storage Permission Not Granted");
	return granted === true;
}

/** The one way in which pages look at, store, choose from and share the files of a document. */
export function createFileActions() {
	const actions = makeAutoObservable({
		/** A file is on its way to the device. */
		busy: false,
		/** The files of which one is being chosen. */
		choosing: undefined as string[] | undefined,

		view(urls: string[] = []) {
			if (!urls.length) return missing();
			for (const url of urls) viewFile({ url });
		},
		/** The only one opens; of several one is chosen. */
		viewOrChoose(urls: string[] = []) {
			if (urls.length === 1) viewFile({ url: urls[0] });
			else actions.choosing = urls;
		},
		closeChoice() {
			actions.choosing = undefined;
		},
		async share(urls: string[] = []) {
			if (!urls.length) return missing();
			const outcome = await share(urls.join("\n"));
			if (outcome === "refused") say(getString("smethngwrng"));
			if (outcome === "copied") say(getString("link_copied"));
		},
		async download(urls: string[] | string | undefined, storing: Storing) {
			const files = [urls ?? []].flat();
			if (!files.length) return missing();
			if (storing.askFirst !== false && !(await mayStore())) return;
			await Promise.all(files.map((url) => store(url, storing)));
		},
	});

	async function store(
		url: string,
		{ folder, fileName, description = "Pdf", stored, viewAfter }: Storing,
	) {
		if (!url) return missing();
		const free = () => runInAction(() => (actions.busy = false));
		runInAction(() => (actions.busy = true));
		if (device.os === "android") setTimeout(free, HANDED_OVER);
		const begun = Date.now();
		const page = navigationRef.getCurrentRoute()?.key;
		try {
			await downloadMedicalReport(url, folder, fileName, description);
			say(getString(stored ?? "dwnlded") || "File downloaded");
			if (viewAfter === undefined) return;
			const attachment = { name: fileName.replace(/^\//, ""), url };
			setTimeout(
				() =>
					navigationRef.getCurrentRoute()?.key === page &&
					viewFile({ attachment }),
				Math.max(0, begun + viewAfter - Date.now()),
			);
		} catch {
			say(getString("smethngwrng"));
		} finally {
			free();
		}
	}

	return actions;
}

export type FileActions = ReturnType<typeof createFileActions>;
