import { notificationList } from "./list";
import { pushMessages } from "./messages";
import { createNotificationState } from "./state";
import { notificationTaps } from "./taps";

function createNotification() {
	const state = createNotificationState();
	const taps = notificationTaps(state);
	return Object.assign(
		state,
		notificationList(state),
		taps,
		pushMessages(state, taps.onNotificationClick),
	);
}

/** Push messages and where they lead, the list of notifications, and how many are unread. */
export const notification = createNotification();
