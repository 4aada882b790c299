import { runInAction } from "mobx";
import { currentRoute } from "../../navigation/service";
import { marketing } from "../../platform/marketing";
import { notifications } from "../../platform/notifications";
import { type PushMessage, push } from "../../platform/push";
import { storage } from "../../platform/storage";
import type { ChatMessage } from "../../services/chat";
import { asDeclared } from "../../services/declared";
import type { PushPayload } from "../../services/notifications";
import { CallStatus } from "../../utility/enums";
import { getToken } from "../../utility/tokenUtil";
import { videoConsultation } from "../videoConsultation";
import type { NotificationState } from "./state";

/** Where a notice of the app's own carries the id of its message. */
const MESSAGE_ID = "google.message_id";

export type Router = (
	payload: PushPayload | undefined,
	messageId: string | undefined,
	isInitial: boolean,
) => Promise<void>;

/** Appointment ids come as numbers or texts; a missing one matches nothing. */
const sameRoom = (one: unknown, other: unknown) =>
	Boolean(one) && String(one) === String(other ?? "");

/** Push messages bring every value as a text. */
const payloadOf = (data?: object) =>
	asDeclared<PushPayload>("push", { ...data });

/** The marketing service counts its messages; its failures are no one else's. */
function tellMarketing(message: PushMessage) {
	try {
		marketing.messageReceived(message);
	} catch {}
}

/** The device side of push messages: what arrives while the app is open, and what is tapped. */
export function pushMessages(state: NotificationState, route: Router) {
	let endTaps = () => {};
	/** The messages whose taps were followed since the app last started. */
	const followed = new Set<string>();

	/**
	 * Phones tell a tap more than once: as a tap, as what has launched the app, and
	 * the latter again after each restart, also when others were tapped since.
	 */
	async function once(id: string | undefined, run: () => Promise<void>) {
		if (id) {
			if (followed.has(id)) return;
			followed.add(id);
			const earlier = (await storage.get("notifId"))?.split(" ") ?? [];
			if (earlier.includes(id)) return;
			// A phone without room must not keep anybody from what they have tapped.
			await storage
				.set("notifId", [...earlier, id].slice(-20).join(" "))
				.catch(() => undefined);
		}
		await run();
	}

	async function markRead(data: PushPayload, messages: unknown) {
		state.socket?.emit(
			"MARK_READ_MESSAGES",
			JSON.stringify({
				reciever_id: data.read_user_id,
				headerToken: await getToken(),
				messages,
				roomName: data.id,
			}),
		);
	}

	/** Whether the message belongs to the chat on screen or to the call's, which then take it. */
	async function takenByChat(data: PushPayload): Promise<boolean> {
		// Other news of the same visit is for the tray.
		if (!data.messageData) return false;
		const inChat =
			(state.isChat || state.isFirebaseChat) && sameRoom(data.id, state.roomId);
		const inCall = sameRoom(data.id, videoConsultation.messageId);
		if (!inChat && !inCall) return false;

		if (!inChat) videoConsultation.setNewChatLable();
		const messages = asDeclared<ChatMessage[]>(
			"messages",
			JSON.parse(data.messageData),
		);
		if (videoConsultation.callStatus === CallStatus.CONNECTED)
			videoConsultation.setNewMessageArr(messages);
		// The chat itself says so once it can be seen again.
		if (inChat && !videoConsultation.fillsWindow)
			await markRead(data, messages);
		return true;
	}

	async function receive(message: PushMessage) {
		tellMarketing(message);
		const data = payloadOf(message.data);
		switch (data.type) {
			// The socket brings the call itself.
			case "videocall":
				return;
			case "audiocall":
				// The operator may not know yet that nobody is signed in here.
				if (await getToken()) videoConsultation.callPushed(data);
				return;
			case "appointment":
			case "promotional":
				// The open list gets its notifications over the socket.
				if (currentRoute() === "NotificationV2") return;
		}
		if (await takenByChat(data)) return;
		const { notification, messageId } = message;
		if (!notification) return;
		await notifications.show({
			title: notification.title ?? "",
			message: notification.body ?? "",
			data: {
				...message.data,
				...(messageId ? { [MESSAGE_ID]: messageId } : {}),
			},
		});
	}

	return {
		/** A second set-up takes the place of the first, or everything would happen twice. */
		setFirebaseNotification() {
			state.unsubscribeMessaging();
			endTaps();
			notifications.setUp().catch(() => undefined);

			const endMessages = push.onMessage((message) => {
				receive(message).catch(() => undefined);
			});
			runInAction(() => (state.unsubscribeMessaging = endMessages));

			const taps = [
				notifications.onTap((data) => {
					const id = data[MESSAGE_ID];
					once(id, () => route(payloadOf(data), id, false)).catch(
						() => undefined,
					);
				}),
				push.onOpened(({ data, messageId }) => {
					once(messageId, () => route(payloadOf(data), messageId, false)).catch(
						() => undefined,
					);
				}),
			];
			endTaps = () => {
				for (const end of taps) end();
			};

			push
				.launching()
				.then((message) => {
					if (!message) return;
					const { data, messageId } = message;
					return once(messageId, () => route(payloadOf(data), messageId, true));
				})
				.catch(() => undefined);
			push.onBackground(async (message) => tellMarketing(message));
		},

		/** Empties the tray, unless a tap there has just opened the screen that asks. */
		notificationClear() {
			if (state.notificationClick)
				runInAction(() => (state.notificationClick = false));
			else notifications.clear().catch(() => undefined);
		},
	};
}
