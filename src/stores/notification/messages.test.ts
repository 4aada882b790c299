import { expect, test, vi } from "vitest";
import { type PushMessage, push } from "../../platform/push";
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
	tap({ messageId: "third" });
	await pause();
	expect(followed).toEqual(["first", "second", "third"]);
});
