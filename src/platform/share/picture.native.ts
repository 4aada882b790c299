import { shareAsync } from "expo-sharing";
import type { RefObject } from "react";
import type { View } from "react-native";
import { captureRef } from "react-native-view-shot";

/** Hands a picture of what a view shows to the apps of the phone. */
export async function sharePicture(
	view: RefObject<View | null>,
	title: string,
) {
	const file = await captureRef(view, { format: "jpg", quality: 0.8 });
	await shareAsync(file.startsWith("file:") ? file : `file://${file}`, {
		dialogTitle: title,
		mimeType: "image/jpeg",
	});
}
