/*
 * Brings the permission answers of several Expo libraries and of Android itself down to one set of
 * statuses. Storage and Bluetooth take a path of their own through PermissionsAndroid and are
 * "unavailable" where the device does not ask for them. The others are looked up in a table of
 * function pairs, and their answers are translated in one place.
 */
import { AudioModule } from "expo-audio";
import { Camera } from "expo-camera";
import * as ImagePicker from "expo-image-picker";
import * as Location from "expo-location";
import * as Notifications from "expo-notifications";
// biome-ignore lint/correctness/useReactNativePlatformComponents: only asked on Android
import { PermissionsAndroid, Platform } from "react-native";
import type { Permission, PermissionStatus, Reason } from "./status";

export type { Permission, PermissionStatus };

interface Answer {
	granted: boolean;
	canAskAgain: boolean;
	accessPrivileges?: string;
}

/**
 * The first function reads the present state without a prompt; the second may show one.
 */
type Facility = [check: () => Promise<Answer>, request: () => Promise<Answer>];

/** Each library is loaded when it is first asked. */
const facilities: Record<
	Exclude<Permission, "storage" | "bluetooth">,
	Facility
> = {
	camera: [
		() => Camera.getCameraPermissionsAsync(),
		() => Camera.requestCameraPermissionsAsync(),
	],
	microphone: [
		() => AudioModule.getRecordingPermissionsAsync(),
		() => AudioModule.requestRecordingPermissionsAsync(),
	],
	photos: [
		() => ImagePicker.getMediaLibraryPermissionsAsync(),
		() => ImagePicker.requestMediaLibraryPermissionsAsync(),
	],
	location: [
		() => Location.getForegroundPermissionsAsync(),
		() => Location.requestForegroundPermissionsAsync(),
	],
	notifications: [
		() => Notifications.getPermissionsAsync(),
		() => Notifications.requestPermissionsAsync(),
	],
};

const androidOnly = {
	storage: PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE,
	bluetooth: PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT,
};

/** Whether this device asks at all: for storage only before Android 10, for Bluetooth from 12 on. */
const isAsked = (permission: keyof typeof androidOnly) =>
	Platform.OS === "android" &&
	(permission === "storage" ? Platform.Version < 29 : Platform.Version >= 31);

function toStatus({
	granted,
	canAskAgain,
	accessPrivileges,
}: Answer): PermissionStatus {
	// Limited photo access can come with granted set as well, so it has to be tested first.
	// Otherwise, granted false with canAskAgain true gives "denied", and with canAskAgain false
	// "blocked".
	if (accessPrivileges === "limited") return "limited";
	if (granted) return "granted";
	return canAskAgain ? "denied" : "blocked";
}

export const permissions = {
	async check(permission: Permission): Promise<PermissionStatus> {
		if (permission === "storage" || permission === "bluetooth") {
			if (!isAsked(permission)) return "unavailable";
			// This check knows only yes and no, so a permission refused for good reads "denied"
			// here; only a request can tell that it is "blocked".
			return (await PermissionsAndroid.check(androidOnly[permission]))
				? "granted"
				: "denied";
		}
		return toStatus(await facilities[permission][0]());
	},
	async request(
		permission: Permission,
		reason?: Reason,
	): Promise<PermissionStatus> {
		if (permission === "storage" || permission === "bluetooth") {
			if (!isAsked(permission)) return "unavailable";
			// Without a reason no explanation is passed along; with one, Android's dialog also
			// needs a label for its button.
			const answer = await PermissionsAndroid.request(
				androidOnly[permission],
				reason && { ...reason, buttonPositive: "OK" },
			);
			if (answer === "granted") return "granted";
			// What remains besides "denied" is the answer that the user is not to be asked again.
			return answer === "denied" ? "denied" : "blocked";
		}
		return toStatus(await facilities[permission][1]());
	},
};
