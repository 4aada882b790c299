import type { ServerResponse } from "node:http";
import type { ChatMessage } from "../../src/services/chat";
import type { World } from "../world.ts";
import { careOf, type Visit } from "./visits.ts";

const MINUTE = 60_000;

/** What the other side does by itself; a test or a person sets it otherwise. */
const manners = {
	/** Whether doctors read and answer what they get. */
	answers: true,
	/** Milliseconds between one step and the next. */
	after: 900,
};

const said: [mine: boolean, en: string, ar: string][] = [
	[
		false,
		"Good morning. How have you been since last week?",
		"صباح الخير، كيف حالك منذ الأسبوع الماضي؟",
	],
	[
		true,
		"Better, thank you. The cough comes back at night.",
		"أفضل، شكراً لك. لكن السعال يعود ليلاً.",
	],
	[
		false,
		"Please send me the results that you have.",
		"أرجو إرسال نتائج التحاليل المتوفرة لديك.",
	],
];

/** Everything that is written between patients and those who treat them. */
export class Chats {
	manners = { ...manners };
	/** By appointment: what the chat server holds of doctors. */
	private rooms = new Map<string, ChatMessage[]>();
	/** By appointment: the live list of those who come to the home. */
	private lists = new Map<string, ChatMessage[]>();
	private lines = new Map<string, Set<ServerResponse>>();
	private last = 0;
	private readonly world: World;

	constructor(world: World) {
		this.world = world;
	}

	private message(
		room: string,
		mine: boolean,
		rest: ChatMessage,
		minutesAgo = 0,
	): ChatMessage {
		const at = Date.now() - minutesAgo * MINUTE;
		this.last += 1;
		return {
			chatroom_id: room,
			message_id: `m${this.last}`,
			timestamps: at,
			created_at: new Date(at).toISOString(),
			sender_type: mine ? 0 : 1,
			msg_type: "text",
			status: mine ? "read" : "delivered",
			...rest,
		};
	}

	room(
		{ apnt_id: id, request }: Visit,
		origin: string,
		arabic: boolean,
	): ChatMessage[] {
		const known = this.rooms.get(id);
		if (known) return known;
		// Whoever has just booked has not written yet.
		if (request) {
			const empty: ChatMessage[] = [];
			this.rooms.set(id, empty);
			return empty;
		}
		const texts = said.map(([mine, en, ar], index) =>
			this.message(id, mine, { body: arabic ? ar : en }, 60 - index),
		);
		const files = (...names: string[]) => ({
			msg_type: "attachment",
			body: names.map((name) => ({
				file_nme: name,
				url: `${origin}/${name.endsWith("pdf") ? "papers" : "pictures"}/${name}`,
				type: name.slice(-3),
			})),
		});
		const room = [
			...texts,
			this.message(id, true, files("report.pdf", "invoice.pdf"), 50),
			this.message(
				id,
				true,
				files(...[1, 2, 3, 4, 5, 6].map((at) => `woman-${at}.png`)),
				49,
			),
			this.message(
				id,
				false,
				{ msg_type: "event", body: "CALL_END", call_log: "0 : 04 : 12" },
				30,
			),
			this.message(id, false, { msg_type: "sticker", body: "?" }, 29),
		];
		this.rooms.set(id, room);
		return room;
	}

	/** A long one, to see how it moves. */
	fill(id: string, count: number) {
		this.rooms.set(
			id,
			Array.from({ length: count }, (_, index) => {
				const [mine, en, ar] = said[index % said.length];
				return this.message(
					id,
					mine,
					{
						body: `${index + 1}. ${index % 2 ? ar : en}`,
						// Whoever has written so much has read the most of it.
						status: index < count - 5 ? "read" : "delivered",
					},
					count - index,
				);
			}),
		);
	}

	/** The doctor writes. The phone hears it twice: over the connection, and as a push message. */
	say(id: string, body: string) {
		const message = this.message(id, false, { body });
		this.rooms.get(id)?.push(message);
		this.world.tell("INCOMING_MESSAGE", message);
		this.world.push({
			notification: { title: "Talvo", body },
			data: {
				type: "chat",
				id,
				messageData: JSON.stringify([message]),
				read_user_id: String(careOf(this.world).held(id)?.provider.id),
			},
		});
		return message;
	}

	/** Takes what the patient has written; one that comes again is the same. */
	take(room: ChatMessage[], sent: ChatMessage, answer: string): ChatMessage {
		const id = String(sent.chatroom_id);
		const known = room.find(({ tempId }) => tempId && tempId === sent.tempId);
		if (known) return known;
		const message = this.message(id, true, { ...sent, status: "undelivered" });
		room.push(message);
		if (this.manners.answers) this.react(id, message, answer);
		return message;
	}

	private react(id: string, message: ChatMessage, answer: string) {
		const { tell } = this.world;
		const steps = [
			() => {
				message.status = "delivered";
				tell("MESSAGE_DELIVERED", [
					{ chatroom_id: id, messageDetails: [message] },
				]);
			},
			() => {
				message.status = "read";
				const { tempId, message_id, status } = message;
				tell("READ_MESSAGES", [{ tempId, message_id, status }]);
				tell("TYPING_INDICATOR", { roomName: id, isTyping: true });
			},
			() => {
				tell("TYPING_INDICATOR", { roomName: id, isTyping: false });
				this.say(id, answer);
			},
		];
		for (const [index, step] of steps.entries())
			setTimeout(
				() => this.rooms.get(id)?.includes(message) && step(),
				this.manners.after * (index + 1),
			);
	}

	/** The patient has seen them. */
	read(id: string, messages: ChatMessage[]) {
		const seen = new Set(messages.map(({ message_id }) => message_id));
		for (const message of this.rooms.get(id) ?? [])
			if (seen.has(message.message_id)) message.status = "read";
	}

	// Those who come to the home

	private list(id: string): ChatMessage[] {
		const known = this.lists.get(id) ?? [
			this.message(id, false, {
				body: "السلام عليكم، أنا في الطريق إليكم.",
			}),
		];
		this.lists.set(id, known);
		return known;
	}

	/** Adds to the live list, which everyone who listens hears. */
	add(id: string, sent: ChatMessage, mine = true) {
		const { message_id: key, ...value } = this.message(id, mine, sent);
		this.list(id).push({ ...value, message_id: key });
		for (const line of this.lines.get(id) ?? [])
			line.write(`event: child\ndata: ${JSON.stringify({ key, value })}\n\n`);
	}

	listen(id: string, line: ServerResponse) {
		const lines = this.lines.get(id) ?? new Set();
		this.lines.set(id, lines.add(line));
		for (const { message_id: key, ...value } of this.list(id))
			line.write(`event: child\ndata: ${JSON.stringify({ key, value })}\n\n`);
		line.write("event: ready\ndata: {}\n\n");
		line.on("close", () => lines.delete(line));
	}
}

export const chatsOf = (world: World) =>
	world.keep("chats", () => new Chats(world));
