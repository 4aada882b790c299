/*
 * Describes the phone to the app, reading most values once at load.
 */
import * as Application from "expo-application";
import * as Device from "expo-device";
import { getCalendars } from "expo-localization";
import { Platform } from "react-native";

/**
 * parseInt keeps only the leading whole number of the system version, so "17.4" gives 17.
 */
export const device = {
	os: Platform.OS as "android" | "ios" | "web",
	version: Application.nativeApplicationVersion ?? "0",
	brand: Device.brand ?? "",
	systemVersion: Number.parseInt(Device.osVersion ?? "0", 10),
	timeZone: () => getCalendars()[0]?.timeZone ?? "",
	async uniqueId(): Promise<string> {
		return (
			(Platform.OS === "android"
				? Application.getAndroidId()
				: await Application.getIosIdForVendorAsync()) ?? ""
		);
	},
};
