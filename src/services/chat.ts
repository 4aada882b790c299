import { post } from "./calls";

export interface ChatMessage {
	_id?: string;
	[field: string]: unknown;
}

export const GetMessages = post<unknown, { chatroom_id: string }>(
	"getMessages",
);
export const SendMessage = post<unknown, ChatMessage>("sendMessage");
export const createRoom = post<
	unknown,
	{ doc_id: string; roomName: string; uid: string }
>("createRoom");
export const SendFirebaseMessage = post<unknown, ChatMessage>(
	"sendFirebaseMessage",
);
