import { copy } from "../platform/clipboard";
import { device } from "../platform/device";
import { TOAST_REF } from "../utility/toastRef";

/** Puts a text on the clipboard, and says so. */
export async function copyText(text = "", told: string) {
	const copied = await copy(text);
	// Newer Androids tell it themselves.
	if (copied && (device.os !== "android" || device.systemVersion < 13))
		TOAST_REF.ShowToastFunction(told, 2000);
}
