import { makeAutoObservable, observableRef } from "mobx";
import type { Socket as Connection } from "socket.io-client";
import type {
	NotificationGroup,
	UnreadCount,
} from "../../services/notifications";
import { flowFlags } from "../flow";

export interface NotificationSections {
	new: NotificationGroup[];
	past: NotificationGroup[];
}

export const noNotifications: UnreadCount = {
	count: 0,
	url: null,
	general_ids: [],
};

/** Push messages, the list of notifications, and how many are unread. */
export function createNotificationState() {
	return makeAutoObservable(
		{
			...flowFlags(),
			/** The chat on screen; null when it closes. */
			roomId: "" as string | null,
			isChat: false,
			isFirebaseChat: false,
			/** A tap has just been routed: the screen it opened leaves the tray alone. */
			notificationClick: false,
			unsubscribeMessaging: () => {},
			socket: undefined as Connection | undefined,
			/** Empty until the first page has come, and after one that failed. */
			inappNotification: [] as [] | NotificationSections,
			dashboardNotifObj: noNotifications,

			unsubscribeMessagingHandler() {
				this.unsubscribeMessaging();
			},
			socketEventListener({ socket }: { socket: Connection }) {
				this.socket = socket;
			},
			chatPageInitialSetup(chat: { roomId: string | null; isChat: boolean }) {
				Object.assign(this, chat);
			},
			firebaseChatIntialSetup(chat: {
				roomId: string | null;
				isFirebaseChat: boolean;
			}) {
				Object.assign(this, chat);
			},
			setInappNotifCount(up: boolean) {
				const { count } = this.dashboardNotifObj;
				this.dashboardNotifObj = {
					...this.dashboardNotifObj,
					count: Math.max(0, count + (up ? 1 : -1)),
				};
			},
			clearCount() {
				this.dashboardNotifObj = { ...this.dashboardNotifObj, count: 0 };
			},
		},
		{
			socket: observableRef,
			inappNotification: observableRef,
			dashboardNotifObj: observableRef,
		},
	);
}

export type NotificationState = ReturnType<typeof createNotificationState>;
