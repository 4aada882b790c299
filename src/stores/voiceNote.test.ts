import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { connect, signIn } from "../../tests/connect";
import { sandbox } from "../../tests/sandbox";
import { CallStatus } from "../utility/enums";
import { stores } from ".";
import { voiceNote } from "./voiceNote";

/** A microphone that tells whether it is open. */
const microphone = vi.hoisted(() => ({
	status: "granted",
	open: 0,
	/** Milliseconds of the running recording. */
	position: 0,
	ready: Promise.resolve(),
	takes: 0,
}));
vi.mock("../platform/permissions", () => ({
	permissions: {
		check: async () => microphone.status,
		request: async () => microphone.status,
	},
}));
vi.mock("../platform/voice", () => ({
	silence() {},
	async record() {
		await microphone.ready;
		microphone.open++;
		const path = `data:audio/aac,take${++microphone.takes}`;
		return {
			position: () => microphone.position,
			async stop() {
				microphone.open--;
				return path;
			},
		};
	},
}));

const { common, bookings, videoConsultation } = stores;
const kept = () => [common.AudioPath, common.audioDur, common.isAudioRecording];

beforeEach(() => {
	Object.assign(microphone, {
		status: "granted",
		open: 0,
		takes: 0,
		position: 0,
		ready: Promise.resolve(),
	});
	common.audioDur = 30;
});
afterEach(() => {
	videoConsultation.callStatus = CallStatus.DISCONNECTED;
	voiceNote.forget();
	vi.useRealTimers();
});

test("a note lasts 30 seconds at most, and one without a whole second is none", async () => {
	vi.useFakeTimers();
	await voiceNote.start();
	microphone.position = 30_100;
	await vi.advanceTimersByTimeAsync(300);
	expect(kept()).toEqual(["data:audio/aac,take1", 30, false]);
	expect(microphone.open).toBe(0);

	// A second try that is too short leaves the first one.
	await voiceNote.start();
	microphone.position = 900;
	await voiceNote.keep();
	expect(kept()).toEqual(["data:audio/aac,take1", 30, false]);
	expect(microphone.open).toBe(0);
});

test("whoever is called while talking keeps what was said, also when the finger lifts later", async () => {
	await voiceNote.start();
	microphone.position = 4200;
	videoConsultation.callStatus = CallStatus.RINGING;
	await voiceNote.keep();
	await vi.waitFor(() =>
		expect(kept()).toEqual(["data:audio/aac,take1", 4, false]),
	);
	// The call needs the microphone.
	await voiceNote.start();
	expect(microphone.open).toBe(0);
	expect(common.AudioPath).toBe("data:audio/aac,take1");
});

test("a microphone that opens after the press has ended closes again", async () => {
	let open = () => {};
	microphone.ready = new Promise((done) => {
		open = done;
	});
	const started = voiceNote.start();
	await new Promise((done) => setTimeout(done));
	voiceNote.forget();
	open();
	await started;
	expect(microphone.takes).toBe(1);
	await vi.waitFor(() => expect(microphone.open).toBe(0));
	expect(common.isAudioRecording).toBe(false);
});

test("a refusal is told, and nothing records", async () => {
	microphone.status = "blocked";
	expect(await voiceNote.start()).toBe("blocked");
	expect(microphone.takes).toBe(0);
});

test("a note that the server refuses stays; the next booking begins without it", async () => {
	await connect();
	await signIn();
	common.setAudioPath("data:audio/aac,hello");
	sandbox.controls.next("imageUpload", { http: 500 });
	expect(await voiceNote.upload()).toBe("");
	expect(common.AudioPath).not.toBe("");
	expect(await voiceNote.upload()).toMatch(/^http.+aac$/);
	bookings.resetBookingContext();
	expect(await voiceNote.upload()).toBe("");
});

test("what is still being said for one booking does not reach the next", async () => {
	const first = bookings.current;
	await voiceNote.start();
	microphone.position = 5000;
	bookings.resetBookingContext();
	expect(microphone.open).toBe(0);
	await voiceNote.keep();
	expect(kept()).toEqual(["", 30, false]);

	// Nor when the recording is just being stored.
	const second = bookings.current;
	await voiceNote.start();
	microphone.position = 7000;
	const storing = voiceNote.keep();
	bookings.resetBookingContext();
	await storing;
	expect(kept()).toEqual(["", 30, false]);

	// Each finds its own again.
	bookings.goOnWith(first);
	expect(kept()).toEqual(["data:audio/aac,take1", 5, false]);
	bookings.goOnWith(second);
	expect(kept()).toEqual(["data:audio/aac,take2", 7, false]);
});
