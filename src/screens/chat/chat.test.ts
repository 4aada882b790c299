import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { careOf } from "../../../sandbox/care/visits.ts";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import type { ChatMessage } from "../../services/chat";
import { stores } from "../../stores";
import { createDoctorChat } from "./doctorChat";
import {
	confirmed,
	delivered,
	marked,
	received,
	withHistory,
} from "./messages";
import { createProviderChat } from "./providerChat";
import { lastSeen } from "./times";

const { authentication, socket } = stores;
let room = "";
/** The live list of those who come to the home, in the test's hands. */
const list = vi.hoisted(() => ({
	tell: {} as {
		added: (key: string, value: object) => void;
		ready: () => void;
		failed: () => void;
	},
}));
vi.mock("../../platform/liveList", () => ({
	liveList: {
		listen(_path: string, listener: typeof list.tell) {
			list.tell = listener;
			return () => undefined;
		},
		now: () => Date.now(),
	},
}));

beforeAll(connect);
beforeEach(async () => {
	await signIn();
	await authentication.getProfile();
	const [account] = sandbox.world.accounts;
	const visit = careOf(sandbox.world)
		.of(account)
		.find(({ video }) => video);
	room = visit?.apnt_id ?? "";
	await fetch(`${sandbox.url}/sandbox/chat`, {
		method: "POST",
		body: JSON.stringify({ after: 40 }),
	});
	await socket.initiateSocketConnection("1001");
	await vi.waitFor(() => expect(socket.socket?.connected).toBe(true));
});
afterEach(() => {
	socket.socket?.disconnect();
});

const texts = ({ state }: ReturnType<typeof createDoctorChat>) =>
	state.messages.flatMap(({ body, unsent }) =>
		typeof body === "string" ? [unsent ? `${body} (not sent)` : body] : [],
	);

test("a message that does not get through is marked, outlives its page, and arrives once", async () => {
	const first = createDoctorChat(stores, { roomId: room });
	expect(await first.load()).toBeUndefined();
	first.type("  My cough is back ");
	sandbox.controls.next("sendMessage", { drop: true });
	expect(first.send()).toBe(true);
	expect(first.desk.text).toBe("");
	await vi.waitFor(() =>
		expect(texts(first).at(-1)).toBe("My cough is back (not sent)"),
	);
	first.type("And a question");

	const again = createDoctorChat(stores, { roomId: room });
	const stop = again.listen();
	await again.load();
	expect(again.desk.text).toBe("And a question");
	const waiting = again.state.messages.at(-1) as ChatMessage;
	again.sendAgain(waiting);
	await vi.waitFor(() =>
		expect(again.state.messages).toContainEqual(
			expect.objectContaining({ tempId: waiting.tempId, status: "read" }),
		),
	);
	await again.load();
	expect(texts(again).filter((text) => /cough is back/.test(text))).toEqual([
		"My cough is back",
	]);
	again.type("");
	stop();
});

test("files wait for whoever left the chat, and a double tap sends only them, not what was typed", async () => {
	const first = createDoctorChat(stores, { roomId: room });
	const leave = first.listen();
	first.type("Half a thought");
	leave();
	// The upload was still running.
	first.setFiles([{ url: "https://files.example/1.pdf", type: "pdf" }]);

	const again = createDoctorChat(stores, { roomId: room });
	expect(again.send()).toBe(true);
	expect(again.send()).toBe(false);
	expect(again.desk).toMatchObject({ files: [], text: "Half a thought" });
	again.type("");
});

test("a message whose answer comes after its page was left is there when the chat is opened again", async () => {
	const first = createDoctorChat(stores, { roomId: room });
	const leave = first.listen();
	await first.load();
	first.type("Still on its way");
	sandbox.controls.next("sendMessage", {
		status: 1000,
		delay: 300,
		data: { messageDetails: { message_id: "late", status: "delivered" } },
	});
	first.send();
	leave();

	const again = createDoctorChat(stores, { roomId: room });
	const stop = again.listen();
	await again.load();
	await vi.waitFor(() =>
		expect(again.state.messages.at(-1)).toMatchObject({
			body: "Still on its way",
			status: "delivered",
		}),
	);
	stop();
});

test("what is said while the history is on its way stays, and nobody reads another's room", async () => {
	const chat = createDoctorChat(stores, { roomId: room });
	const stop = chat.listen();
	await chat.load();
	sandbox.controls.next("getMessages", {
		status: 1000,
		delay: 200,
		data: { messages: [], user: {} },
	});
	const loading = chat.load();
	sandbox.io.emit("INCOMING_MESSAGE", {
		chatroom_id: Number(room),
		message_id: "new",
		body: "Hello",
	});
	sandbox.io.emit("INCOMING_MESSAGE", {
		chatroom_id: "another",
		message_id: "other",
		body: "For someone else",
	});
	await loading;
	expect(texts(chat)).toEqual(["Hello"]);
	stop();

	const foreign = createDoctorChat(stores, { roomId: "1" });
	expect(await foreign.load()).toMatch(/./);
});

test("what a nurse does not get comes back into the box, before what was typed since", async () => {
	const chat = createProviderChat(stores, { roomId: room });
	const stop = chat.follow();
	list.tell.added("a", { body: "On my way" });
	expect(chat.state.status).toBe("loading");
	list.tell.ready();
	// A new connection tells everything again.
	list.tell.added("a", { body: "On my way" });
	list.tell.added("b", { body: "Here" });
	expect(chat.state.messages.map(({ body }) => body)).toEqual([
		"On my way",
		"Here",
	]);

	sandbox.controls.next("sendFirebaseMessage", { status: 1001 });
	chat.type("The door on the right");
	const sending = chat.send();
	chat.type("Second floor");
	await sending;
	expect(chat.desk.text).toBe("The door on the right\nSecond floor");
	stop();
});

const own = { tempId: "t", body: "Hi", sender_type: 0 };
test.each<[string, ChatMessage[], ChatMessage[]]>([
	[
		"an answer that comes after the doctor has read it",
		confirmed([{ ...own, status: "read" }], {
			tempId: "t",
			message_id: "1",
			status: "delivered",
		}),
		[{ ...own, status: "read" }],
	],
	[
		"older news of a message that is read",
		marked(
			[{ ...own, status: "read" }],
			[{ tempId: "t", status: "delivered" }],
		),
		[{ ...own, status: "read" }],
	],
	[
		"news of one that seemed lost",
		marked([{ ...own, unsent: true }], [{ tempId: "t", status: "read" }]),
		[{ ...own, status: "read", unsent: undefined }],
	],
	["news that are none", marked([own], {}), [own]],
	[
		"the server's own record",
		delivered(
			[{ message_id: "1", status: "read" }],
			[{ chatroom_id: "7", messageDetails: [{ message_id: "1" }] }],
			"7",
		),
		[{ message_id: "1" }],
	],
	[
		"the same message twice",
		received([{ message_id: "1" }], { message_id: "1" }),
		[{ message_id: "1" }],
	],
	[
		"a history that is older than a tick",
		withHistory(
			[{ message_id: "1", status: "delivered" }],
			[{ message_id: "1", status: "read" }],
			[],
		),
		[{ message_id: "1", status: "read", unsent: undefined }],
	],
])("%s", (_name, result, expected) => expect(result).toEqual(expected));

test("when someone was here last is told in calendar days", () => {
	vi.useFakeTimers({ now: new Date(2026, 4, 10, 0, 1), toFake: ["Date"] });
	const at = (day: number, hour: number) =>
		lastSeen(new Date(2026, 4, day, hour, 5).getTime());
	expect(at(10, 0)).toContain("12:05");
	const written = String(new Date(2026, 4, 10, 0, 5).getTime());
	expect(lastSeen(written)).toBe(at(10, 0));
	expect(at(9, 23)).toBe(lastSeen(new Date(2026, 4, 9, 1).getTime()));
	expect(at(3, 9)).toContain("7");
	expect(at(2, 9)).toContain("2026");
	expect(lastSeen(undefined)).toBe("");
	vi.useRealTimers();
});
