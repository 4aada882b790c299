/** A push message as the messaging service delivers it; every value of `data` is text. */
export interface PushMessage {
	messageId?: string;
	notification?: { title?: string; body?: string };
	data?: Record<string, string>;
}
