import { post } from "./calls";

export interface ChatAttachment {
	file_nme?: string;
	url: string;
	/** The file's ending. */
	type?: string;
}

/** One message of a room, as the app builds it, sends it and gets it back. */
export interface ChatMessage {
	/** The appointment. */
	chatroom_id?: string;
	/** The server's own; absent until it has taken the message. */
	message_id?: string;
	/** The sender's, which the server repeats. */
	tempId?: string;
	/** When it was written, in milliseconds. */
	timestamps?: number;
	/** When the server took it. */
	created_at?: string;
	from?: string;
	/** 0 for the patient, 1 for the provider. */
	sender_type?: number;
	/** "text", "attachment" or "event". */
	msg_type?: string;
	/** A text, files, or what happened: "CALL_END". */
	body?: string | ChatAttachment[];
	/** Of the first file. */
	file_type?: string;
	/** "undelivered", "delivered" or "read". */
	status?: string;
	/** How long a call was, or an event's own text. */
	call_log?: string;
	/** The kind of provider who comes to the home. */
	utid?: string;
	/** Never sent: this device's message has not got through. */
	unsent?: boolean;
}

/** Whoever is on the other side. */
export interface ChatPartner {
	id?: string;
	name?: string;
	title?: string | { en?: string; ar?: string };
	img?: string;
	/** A line about them. */
	medInfo?: string;
}

export interface Presence {
	isActive?: boolean;
	active_timestamps?: string | number;
}

export interface ChatHistory extends Presence {
	messages?: ChatMessage[];
	user?: ChatPartner;
	/** What is to be known about this room, in both languages. */
	actionLabels?: { actionMsgEng?: string; actionMsgArb?: string };
}

export const GetMessages = post<ChatHistory, { chatroom_id: string }>(
	"getMessages",
);
export const SendMessage = post<
	Presence & { messageDetails?: ChatMessage },
	ChatMessage
>("sendMessage");
/** Tells whether the patient may call, and when: "HH:mm" in Riyadh. */
export const createRoom = post<
	{ START_TIME?: string; END_TIME?: string; usr_call?: boolean },
	{ doc_id?: string; roomName: string; uid?: string }
>("createRoom");
/** To a provider who comes to the home; the server writes it into the room's live list. */
export const SendFirebaseMessage = post<unknown, ChatMessage>(
	"sendFirebaseMessage",
);
