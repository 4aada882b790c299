/*
 * Opens the live connection, passes its events on and offers the chat requests. An incoming event
 * first runs through `asDeclared`, then reaches the listener here, which either updates this store
 * or calls a hook in `socketEvents`. The hooks start out as empty functions, so an event that
 * comes before they are filled is dropped silently. Chat messages are sent and fetched by ordinary
 * requests through `chatFlow`, not over the socket.
 */
import { makeAutoObservable, observableRef, runInAction } from "mobx";
import { type Socket as Connection, io } from "socket.io-client";
import { currentRoute } from "../navigation/service";
import { device } from "../platform/device";
import {
	type ChatMessage,
	createRoom,
	GetMessages,
	type Presence,
	SendFirebaseMessage,
	SendMessage,
} from "../services/chat";
import type { Answer, ResponseEnvelope } from "../services/client";
import { asDeclared } from "../services/declared";
import type { NotificationItem } from "../services/notifications";
import type { CallPayload } from "../services/videoCalls";
import { EndPoint } from "../utility/constants";
import { type FlowFlags, flowFlags, serverFlow } from "./flow";
import type { OrderEvent, TrackingEvent } from "./pharmacy";

/** What the servers tell while the app is open. */
interface LiveEvents {
	/**
	 * Members are optional because each event is checked alone, as an object with just its own
	 * name as key.
	 */
	INAPP_NOTIFICATION?: NotificationItem;
	ITC_EVENT?: { status?: string; apnt_id?: string };
	ORDER_STATUS_EVENT?: OrderEvent;
	TRACKING_EVENT?: TrackingEvent;
	VIDEO_CALL?: CallPayload;
	INCOMING_MESSAGE?: ChatMessage;
	READ_MESSAGES?: ChatMessage[];
	MESSAGE_DELIVERED?: {
		chatroom_id?: string;
		messageDetails?: ChatMessage[];
	}[];
	TYPING_INDICATOR?: { roomName?: string; isTyping?: boolean };
	USER_ACTIVE_STATUS?: Presence & { chatroom_id?: string };
}

/** Who else wants to know; the store registry fills them. */
export const socketEvents = {
	/** At the first connect and after every reconnection. */
	connected: (_connection: Connection) => {},
	notification: (_item: NotificationItem, _listIsOpen: boolean) => {},
	consultationChanged: () => {},
	orderStatus: (_event: object) => {},
	tracking: (_event: object) => {},
};

const chatFlow = <T>(
	store: FlowFlags,
	call: () => Promise<Answer<ResponseEnvelope<T>>>,
) =>
	serverFlow(store, call, {
		// An empty message also falls back to "Error", which `??` would let through.
		refusal: ({ message }) => ({ message: message || "Error" }),
		failure: { message: "Error" },
	});

/** The one live connection to the operator's servers. */
export const socket = makeAutoObservable(
	{
		...flowFlags(),
		socket: undefined as Connection | undefined,
		socketId: undefined as string | undefined,
		/** The latest news of an instant consultation; the waiting screen looks for its own `apnt_id`. */
		instuntConsultation: {} as { status?: string; apnt_id?: string },
		chatroomId: undefined as string | undefined,
		navigation: undefined as unknown,

		async initiateSocketConnection(uid?: string | null) {
			// This is the only wait. What follows runs in one go, so of two overlapping calls the
			// later to resume disconnects the other's connection and one remains.
			const did = await device.uniqueId();
			// A connection of an earlier sign-in would count every event twice.
			this.socket?.disconnect();

			// The query is fixed for the life of the connection, so another user needs a new one.
			// `forceNew` keeps the client library from reusing its cached manager for this
			// address.
			const connection = io(EndPoint.socketUrl, {
				query: {
					uid: uid ?? "null",
					did,
					app_type: "app",
					version: device.version,
				},
				transports: ["websocket"],
				forceNew: true,
			});
			// After an `await` the code is no longer inside the MobX action, so the change needs
			// one of its own.
			runInAction(() => (this.socket = connection));

			// Before any listener of the event itself, whoever adds it.
			connection.onAny((event, news) =>
				asDeclared<LiveEvents>("live", { [event]: news }),
			);
			connection.on("connect", () => {
				runInAction(() => (this.socketId = connection.id));
				// A reconnection passes the same connection object again; a hook that adds
				// listeners must not add them twice.
				socketEvents.connected(connection);
			});
			connection.on("INAPP_NOTIFICATION", (item) => {
				// The second argument tells whether the notification list is the page in front at
				// this moment.
				if (item)
					socketEvents.notification(item, currentRoute() === "NotificationV2");
			});
			connection.on("ITC_EVENT", (event) => {
				// The hook runs before the new state is stored, so it still sees the previous
				// `instuntConsultation`.
				socketEvents.consultationChanged();
				runInAction(() => (this.instuntConsultation = event));
			});
			connection.on("ORDER_STATUS_EVENT", (event: object) =>
				socketEvents.orderStatus(event),
			);
			connection.on("TRACKING_EVENT", (event: object) =>
				socketEvents.tracking(event),
			);
		},

		getMessages(body: { chatroom_id: string }) {
			return chatFlow(this, () => GetMessages(body));
		},
		sendMessage(body: ChatMessage) {
			return chatFlow(this, () => SendMessage(body));
		},
		createRoom(body: { doc_id?: string; roomName: string; uid?: string }) {
			return chatFlow(this, () => createRoom(body));
		},
		sendFirebaseMessageApi(body: ChatMessage) {
			return chatFlow(this, () => SendFirebaseMessage(body));
		},
	},
	{ socket: observableRef, navigation: observableRef },
);
