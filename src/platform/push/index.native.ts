import {
	deleteToken,
	getInitialNotification,
	getMessaging,
	getToken,
	onMessage,
	onNotificationOpenedApp,
	setBackgroundMessageHandler,
} from "@react-native-firebase/messaging";
import * as Notifications from "expo-notifications";
import type { PushMessage } from "./message";

export type { PushMessage };

export const push = {
	/** Asks the user when they have not decided yet. */
	async requestPermission(): Promise<boolean> {
		return (await Notifications.requestPermissionsAsync()).granted;
	},
	token: () => getToken(getMessaging()),
	deleteToken: () => deleteToken(getMessaging()),
	/** A message that arrives while the app is in front; returns what ends the subscription. */
	onMessage: (handler: (message: PushMessage) => void) =>
		onMessage(getMessaging(), async (message) =>
			handler(message as PushMessage),
		),
	/** A tapped notification that brings the app back from the background. */
	onOpened: (handler: (message: PushMessage) => void) =>
		onNotificationOpenedApp(getMessaging(), (message) =>
			handler(message as PushMessage),
		),
	/** The tapped notification that launched the app. */
	launching: async () =>
		(await getInitialNotification(getMessaging())) as PushMessage | null,
	onBackground: (handler: (message: PushMessage) => Promise<void>) =>
		setBackgroundMessageHandler(getMessaging(), (message) =>
			handler(message as PushMessage),
		),
};
