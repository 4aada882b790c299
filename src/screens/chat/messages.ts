import type { ChatMessage } from "../../services/chat";

const ranks: Record<string, number> = { undelivered: 0, delivered: 1, read: 2 };
const rank = ({ status = "" }: ChatMessage) => ranks[status] ?? 0;

export const keyOf = ({ message_id, tempId }: ChatMessage) =>
	message_id ?? tempId;

/** Finds a message by the id of either side. */
function finder(messages: ChatMessage[]) {
	const byId = new Map<string, ChatMessage>();
	const byTempId = new Map<string, ChatMessage>();
	for (const message of messages) {
		if (message.message_id) byId.set(message.message_id, message);
		if (message.tempId) byTempId.set(message.tempId, message);
	}
	return ({ message_id, tempId }: ChatMessage) =>
		(tempId && byTempId.get(tempId)) || (message_id && byId.get(message_id));
}

/** A message that the server knows of has got through, whatever became of the answer. */
const taking = (message: ChatMessage, news: ChatMessage): ChatMessage => ({
	...message,
	...news,
	unsent: undefined,
});

/** The server's answer to a message that was sent. */
export const confirmed = (list: ChatMessage[], news: ChatMessage) =>
	list.map((message) => {
		if (news.tempId && message.tempId === news.tempId)
			return message.status === "read" ? message : taking(message, news);
		const same = news.message_id && message.message_id === news.message_id;
		return same && rank(news) >= rank(message)
			? taking(message, news)
			: message;
	});

/** What became of the patient's messages; nothing is taken back. */
export function marked(list: ChatMessage[], news: unknown): ChatMessage[] {
	if (!Array.isArray(news) || !news.length) return list;
	const find = finder(news);
	return list.map((message) => {
		const entry = find(message);
		return entry && rank(entry) >= rank(message)
			? taking(message, entry)
			: message;
	});
}

/** The server's own records take the place of the messages. */
export function delivered(
	list: ChatMessage[],
	news: unknown,
	room: string,
): ChatMessage[] {
	if (!Array.isArray(news)) return list;
	const records = new Map<string, ChatMessage>();
	for (const { chatroom_id, messageDetails } of news)
		if (chatroom_id === room && Array.isArray(messageDetails))
			for (const record of messageDetails)
				if (record.message_id) records.set(record.message_id, record);
	if (!records.size) return list;
	return list.map(
		(message) => records.get(message.message_id ?? "") ?? message,
	);
}

export const received = (list: ChatMessage[], message: ChatMessage) =>
	message.message_id &&
	list.some(({ message_id }) => message_id === message.message_id)
		? list
		: [...list, message];

/** The history in place of the list. It cannot know what came or was read since it was asked for, which stays. */
export function withHistory(
	history: ChatMessage[],
	list: ChatMessage[],
	before: ChatMessage[],
): ChatMessage[] {
	const known = new Set(before);
	const since = list.filter((message) => !known.has(message));
	return [...marked(history, since), ...lacking(since, history)];
}

/** Those that the others do not have. */
export function lacking(list: ChatMessage[], others: ChatMessage[]) {
	const find = finder(others);
	return list.filter((message) => !find(message));
}
