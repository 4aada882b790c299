/*
 * Passes events, the signed-in user and push messages on to WebEngage, and does nothing when the
 * build has no licence key. Signing in sends the identity first, then the profile and its
 * attributes, and the push token last.
 */
import { Platform } from "react-native";
import WebEngage from "react-native-webengage";
import { settings } from "../../settings";
import type { PushMessage } from "../push/message";
import type { MarketingUser } from "./user";

/** A build without a licence has no such service to talk to. */
const service = settings.WEBENGAGE_KEY ? new WebEngage() : undefined;

export const marketing = {
	track: (name: string, fields: Record<string, unknown>) =>
		service?.track(name, fields),
	login(user: MarketingUser) {
		if (!service) return;
		service.user.login(user.uid ?? "");
		if (Platform.OS === "android") service.user.setDevicePushOptIn(true);
		service.user.setFirstName(user.firstName ?? "");
		service.user.setLastName(user.lastName ?? "");
		service.user.setBirthDateString(user.dob ?? "");
		service.user.setGender(user.gender);
		// Entries whose value is undefined are passed on too, not skipped.
		for (const [name, value] of Object.entries(user.attributes)) {
			service.user.setAttribute(name, value);
		}
		service.push.sendFcmToken(user.pushToken);
	},
	logout: () => service?.user.logout(),
	messageReceived: (message: PushMessage) =>
		service?.push.onMessageReceived(message),
};
