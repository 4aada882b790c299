import { expect, test, vi } from "vitest";
import { notifications } from "../../platform/notifications";
import { type PushMessage, push } from "../../platform/push";
import { storage } from "../../platform/storage";
import { pushMessages, type Router } from "./messages";
import { createNotificationState } from "./state";

/** Phones report a tap, keep it as what has launched the app, and tell that again after a restart. */
test("a tapped notification is followed once, however often it is told", async () => {
	const followed: (string | undefined)[] = [];
	const route: Router = async (_, id) => void followed.push(id);
	let tap: (message: PushMessage) => void = () => undefined;
	vi.spyOn(push, "onOpened").mockImplementation((handler) => {
		tap = handler;
		return () => undefined;
	});
	vi.spyOn(push, "launching").mockResolvedValue({ messageId: "first" });
	const start = () =>
		pushMessages(createNotificationState(), route).setFirebaseNotification;
	const pause = () => new Promise((done) => setTimeout(done, 20));

	const setUp = start();
	setUp();
	tap({ messageId: "first" });
	await pause();
	tap({ messageId: "second" });
	await pause();
	// Someone signs in, then the app restarts.
	setUp();
	await pause();
	start()();
	await pause();
	// The phone is full.
	vi.spyOn(storage, "set").mockRejectedValueOnce(new Error("full"));
	tap({ messageId: "third" });
	await pause();
	expect(followed).toEqual(["first", "second", "third"]);
});

/** The app is open at the chat of visit 7. */
function inChat() {
	let arrive: (message: PushMessage) => void = () => undefined;
	vi.spyOn(push, "onMessage").mockImplementation((handler) => {
		arrive = handler;
		return () => undefined;
	});
	const show = vi.spyOn(notifications, "show").mockReset().mockResolvedValue();
	const state = createNotificationState();
	Object.assign(state, { isChat: true, roomId: "7" });
	pushMessages(state, async () => undefined).setFirebaseNotification();
	return { show, arrive };
}

test("in a chat only what others write is told", async () => {
	const { show, arrive } = inChat();
	for (const id of ["7", "8"])
		arrive({
			data: { type: "chat", id, messageData: "[]" },
			notification: { title: id },
		});
	await new Promise((done) => setTimeout(done, 300));
	expect(show.mock.calls.map(([{ title }]) => title)).toEqual(["8"]);
});

test("whoever has the app open is told of a missed call, also in the chat of that visit", async () => {
	const { show, arrive } = inChat();
	const data = { type: "missed_call", id: "7", roomName: "7" };
	arrive({ data, notification: { title: "Missed call" } });
	await vi.waitFor(() =>
		expect(show).toHaveBeenCalledExactlyOnceWith(
			expect.objectContaining({ title: "Missed call", data }),
		),
	);
});
