import * as Notifications from "expo-notifications";
import { Platform } from "react-native";
import type { LocalNotice } from "./notice";

export type { LocalNotice };

const CHANNEL = "talvo-channel";

/** The messaging service reports taps on its own notifications; only ours are told here. */
const isOurs = ({ trigger }: Notifications.NotificationRequest) =>
	!(trigger && "type" in trigger && trigger.type === "push");

const dataOf = ({ notification }: Notifications.NotificationResponse) =>
	isOurs(notification.request)
		? (notification.request.content.data as LocalNotice["data"] | null)
		: null;

async function setUpChannels() {
	await Notifications.setNotificationChannelAsync("talvo-videocall-channel", {
		name: "talvo Video Call Channel",
		description:
			"A custom channel to categorise for video call custom notificaition",
		importance: Notifications.AndroidImportance.HIGH,
		sound: "call_ringtone.wav",
		enableVibrate: true,
	});
	await Notifications.setNotificationChannelAsync(CHANNEL, {
		name: "talvo Channel",
		importance: Notifications.AndroidImportance.HIGH,
	});
}

/** The last tap that was told; the phone keeps it, and tells it again to whoever asks next. */
let told = "";

export const notifications = {
	/**
	 * Messages name Android's channels, or end in the one that `firebase.json` names:
	 * they must be there before the first message, whoever is signed in.
	 */
	async prepare() {
		if (Platform.OS === "android") await setUpChannels();
	},

	async setUp() {
		Notifications.setNotificationHandler({
			handleNotification: async ({ request }) => ({
				shouldShowBanner: isOurs(request),
				shouldShowList: isOurs(request),
				shouldPlaySound: isOurs(request),
				shouldSetBadge: false,
			}),
		});
		await Notifications.requestPermissionsAsync({
			ios: { allowAlert: true, allowBadge: false, allowSound: true },
		});
	},

	/** Taps on the app's own notifications, the one that launched the app included. */
	onTap(handler: (data: LocalNotice["data"]) => void): () => void {
		const tell = (response: Notifications.NotificationResponse | null) => {
			const data = response && dataOf(response);
			if (!data || response.notification.request.identifier === told) return;
			told = response.notification.request.identifier;
			Notifications.clearLastNotificationResponse();
			handler(data);
		};
		tell(Notifications.getLastNotificationResponse());
		const subscription =
			Notifications.addNotificationResponseReceivedListener(tell);
		return () => subscription.remove();
	},

	async show({ title, message, data }: LocalNotice) {
		await Notifications.scheduleNotificationAsync({
			content: {
				title,
				body: message,
				data,
				autoDismiss: true,
				vibrate: [0, 300],
				priority: Notifications.AndroidNotificationPriority.HIGH,
			},
			trigger: Platform.OS === "android" ? { channelId: CHANNEL } : null,
		});
	},

	/** Takes everything that was delivered out of the tray. */
	clear: () => Notifications.dismissAllNotificationsAsync(),
};
