import { Alert } from "react-native";
import { device } from "../platform/device";
import {
	type Permission,
	type PermissionStatus,
	permissions,
} from "../platform/permissions";
import { push } from "../platform/push";

const isIOS = device.os === "ios";

/** iOS: the system prompt has just been refused, so no sheet of our own need follow it. */
let promptRefused = false;
let requests = 0;
let locationRequests = 0;

/** While the system asks for the location, phones refuse to tell it: wait for this first. */
export let locationAnswer: Promise<boolean> = Promise.resolve(true);

export async function checkPermission(
	permission: Permission,
): Promise<boolean> {
	return checkPermissionValue(permission, await permissions.check(permission));
}

export async function checkPermissionValue(
	permission: Permission,
	status: PermissionStatus,
): Promise<boolean> {
	if (status === "blocked") {
		promptRefused = false;
		return false;
	}
	if (status !== "denied") return true;
	if (isIOS) return requestPermission(permission);
	if (requests === 4) {
		requests = 0;
		return false;
	}
	requests += 1;
	return requestPermission(permission);
}

/** A platform may answer "denied" without showing its prompt, so the repeats are bounded. */
export async function requestPermission(
	permission: Permission,
): Promise<boolean> {
	for (let tries = 0; tries < 3; tries += 1) {
		const status = await permissions.request(permission);
		if (status === "blocked") {
			promptRefused = isIOS;
			return false;
		}
		if (status !== "denied") return true;
	}
	return false;
}

export const checkPermissionStatus = () => isIOS && promptRefused;

export interface LocationPermission {
	status: boolean;
	message: string;
	response: PermissionStatus | "";
}

/** Nothing comes back while the system prompt is being shown: only a record with `status` false is a refusal. */
export async function checkLocationPermission(): Promise<
	LocationPermission | undefined
> {
	const found = await permissions.check("location");
	const refused = (
		message: string,
		response: LocationPermission["response"],
	) => ({
		status: false,
		message,
		response,
	});
	switch (found) {
		case "granted":
			return {
				status: true,
				message: "The permission is granted",
				response: found,
			};
		case "unavailable":
			return refused(
				"This feature is not available (on this device / in this context)",
				found,
			);
		case "blocked":
			return refused(
				"The permission is denied and not requestable anymore",
				found,
			);
		case "denied":
			if (!isIOS) {
				if (locationRequests === 2)
					return refused("The permission is denied", found);
				locationRequests += 1;
			}
			locationAnswer = requestPermission("location").catch(() => false);
			return undefined;
		default:
			return refused("No Location permission", "");
	}
}

export const dashBoardlocationPermission = async (permission: Permission) =>
	(await permissions.check(permission)) === "granted";

export const checkAppNotification = () =>
	dashBoardlocationPermission("notifications");

export async function checkNotificatioPermission(): Promise<boolean> {
	if (await push.requestPermission()) return true;
	try {
		await push.requestPermission();
		return true;
	} catch {
		return false;
	}
}

/** Android: asks at once. Nothing comes back when the system could not be asked. */
async function ask(
	permission: Permission,
	reason?: Parameters<typeof permissions.request>[1],
): Promise<boolean | undefined> {
	try {
		const status = await permissions.request(permission, reason);
		// What a system does not ask about, an app may do.
		return status === "granted" || status === "unavailable";
	} catch {
		return undefined;
	}
}

export const cameraPermission = () => ask("camera");
export const microphonePermission = () => ask("microphone");
export const storagePermission = () =>
	ask("storage", {
		title: "Storage Permission Required",
		message: "This app needs access to your storage to download Photos",
	});
export async function locationPermission(): Promise<boolean> {
	const granted = await ask("location");
	if (granted === false)
		Alert.alert("Permission Denied!", "App needs access to your location");
	return granted ?? false;
}
