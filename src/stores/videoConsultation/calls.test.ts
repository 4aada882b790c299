import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import type { Room, RoomEvents, Ticket } from "../../platform/calls/room";
import type { CallPayload } from "../../services/videoCalls";
import { CallStatus } from "../../utility/enums";
import { TOAST_REF } from "../../utility/toastRef";
import { stores } from "..";
import { endSession } from "../endSession";

/** The calling service, with the other side in the test's hands. */
const service = vi.hoisted(() => ({
	rooms: [] as { ticket: Ticket; events: RoomEvents; room: Room }[],
}));
vi.mock("../../platform/calls", () => ({
	joinCall(ticket: Ticket, events: RoomEvents): Room {
		const room = {
			leave: vi.fn(),
			setCamera: vi.fn(async () => true),
			flipCamera: vi.fn(),
			setMicrophone: vi.fn(),
			setLoudspeaker: vi.fn(),
			setBackground: vi.fn(async () => true),
		};
		service.rooms.push({ ticket, events, room });
		return room;
	},
}));

const { authentication, socket, videoConsultation: call } = stores;
const video: CallPayload = {
	type: "videocall",
	provider: "agora",
	roomName: "700101",
	token: "a",
	sid: "s1",
	doc_id: "2101",
	docName: "Layla",
};
const voice = { ...video, type: "audiocall", provider: "twilio" };

const seen = (key: string) =>
	sandbox.controls.requests
		.filter((request) => request.key === key)
		.map(({ body }) => body as Record<string, unknown>);
const rings = (record: CallPayload) => sandbox.io.emit("VIDEO_CALL", record);
const status = (wanted: number) =>
	vi.waitFor(() => expect(call.status).toBe(wanted), { timeout: 5000 });
const theRoom = async () => {
	const before = service.rooms.length;
	await vi.waitFor(() => expect(service.rooms.length).toBe(before + 1), {
		timeout: 5000,
	});
	return service.rooms[before];
};

beforeAll(connect);
beforeEach(async () => {
	await signIn();
	await authentication.getProfile();
	await socket.initiateSocketConnection("1001");
	await vi.waitFor(() => expect(call.socket?.connected).toBe(true));
	call.blockBuffer = false;
});
afterEach(() => {
	vi.useRealTimers();
	call.resetCallState();
	socket.socket?.disconnect();
});

test("a call is taken, talked in and ended, and leaves nothing behind", async () => {
	rings(video);
	await status(CallStatus.RINGING);
	expect(call.showModal).toBe(false);
	// Two presses are one answer.
	call.acceptCall({ uid: "1001", notifyOnAccept: true });
	call.acceptCall({ uid: "1001", notifyOnAccept: true });
	expect(call.video).toBe(true);
	const { ticket, events, room } = await theRoom();
	expect(ticket).toMatchObject({
		service: "agora",
		room: "700101",
		token: "a",
	});

	events.joined();
	expect(call.status).toBe(CallStatus.CONNECTING);
	events.others(["9"]);
	expect(call.status).toBe(CallStatus.CONNECTED);
	expect(room.setCamera).not.toHaveBeenCalled();
	await call.toggleVideo();
	expect(room.setCamera).toHaveBeenCalledExactlyOnceWith(true);
	call.toggleAudio();
	call.getTime(65);
	// The other side may come back.
	events.others([]);
	expect(call.status).toBe(CallStatus.CONNECTED);

	sandbox.controls.next("socketRejectVideoCall", { drop: true });
	call.endCall();
	expect(room.leave).toHaveBeenCalled();
	expect(call).toMatchObject({
		status: CallStatus.DISCONNECTED,
		showModal: true,
		mute: false,
		timer: 0,
		peerIds: [],
		messageId: "",
	});
	await vi.waitFor(() =>
		expect(seen("socketRejectVideoCall")).toEqual([
			{ uid: "2101", duration: "0 : 01 : 05", roomName: "700101" },
		]),
	);
	expect(seen("respondVideoCall")).toEqual([{ uid: "1001", roomName: "s1" }]);
	const answers = sandbox.controls.recorded.calls;
	expect(answers).toHaveLength(1);
	expect(answers[0]).toMatchObject({
		event: "ACCEPT_CALL",
		dsid: "s1",
		roomName: "700101",
	});
});

test("the next call rings while the end of the last one is still being told", async () => {
	rings(video);
	await status(CallStatus.RINGING);
	sandbox.controls.next("respondVideoCall", { delay: 1500, status: 1001 });
	const declined = call.declineCall({ uid: "1001", notifyOnDecline: true });
	expect(call.status).toBe(CallStatus.DISCONNECTED);
	rings({ ...video, roomName: "too soon" });
	await new Promise((done) => setTimeout(done, 100));
	expect(call.status).toBe(CallStatus.DISCONNECTED);

	call.blockBuffer = false;
	rings({ ...video, roomName: "700102", token: "b" });
	await status(CallStatus.RINGING);
	await declined;
	expect(call.status).toBe(CallStatus.RINGING);
	expect(call.videocallPayload?.roomName).toBe("700102");
	// A press that was meant for the first one answers nobody.
	await call.acceptCall({ uid: "1001", call: video });
	expect(call.status).toBe(CallStatus.RINGING);
});

test("nobody breaks into a conversation; a doctor who lost the line comes back", async () => {
	call.setVideocallPayload(video);
	call.acceptCall({ uid: "1001" });
	const { events, room } = await theRoom();
	events.joined();
	events.others(["9"]);
	call.setVideocallPayload({ ...video, roomName: "700102" });
	expect(call.status).toBe(CallStatus.CONNECTED);

	events.others([]);
	// The push message of the very call that was taken.
	call.callPushed({ ...video });
	expect(call.status).toBe(CallStatus.CONNECTED);
	call.setVideocallPayload({ ...video, token: "b" });
	expect(call.status).toBe(CallStatus.RINGING);
	expect(room.leave).toHaveBeenCalled();
});

test("someone else who calls meanwhile and gives up does not end the consultation; its own doctor does", async () => {
	rings(video);
	await status(CallStatus.RINGING);
	call.acceptCall({ uid: "1001" });
	const { events } = await theRoom();
	events.joined();
	events.others(["9"]);
	const wait = (time: number) => new Promise((done) => setTimeout(done, time));
	// Calls are ignored anyway for a moment after one was taken.
	for (const blocked of [true, false]) {
		call.blockBuffer = blocked;
		rings({ ...video, roomName: "700102" });
		await wait(100);
		sandbox.io.emit("CALL_REJECTED");
		await wait(2300);
		expect(call.status).toBe(CallStatus.CONNECTED);
	}
	sandbox.io.emit("CALL_REJECTED");
	await status(CallStatus.DISCONNECTED);
});

test.each(["rang", "was called"])(
	"someone else who called while the doctor %s does not end the consultation either",
	async (how) => {
		if (how === "rang") call.setVideocallPayload(video);
		else
			await call.callProvider({
				type: "videocall",
				roomName: "700101",
				doc_id: "2101",
				name: "Layla",
			});
		call.setVideocallPayload({ ...video, roomName: "700102" });
		if (how === "rang") call.acceptCall({ uid: "1001" });
		else sandbox.io.emit("CALL_ACCEPTED");
		const { events } = await theRoom();
		events.joined();
		events.others(["9"]);
		sandbox.io.emit("CALL_REJECTED");
		await new Promise((done) => setTimeout(done, 2300));
		expect(call.status).toBe(CallStatus.CONNECTED);
	},
);

test("a voice call ends with its other side", async () => {
	call.setVideocallPayload(voice);
	call.acceptCall({ uid: "1001" });
	const { ticket, events } = await theRoom();
	expect(ticket).toMatchObject({ service: "twilio", pictures: false });
	events.joined();
	expect(call.status).toBe(CallStatus.CONNECTED);
	events.others(["9"]);
	events.others([]);
	expect(call.status).toBe(CallStatus.DISCONNECTED);
});

test("whoever signs out during a call takes nobody along", async () => {
	call.setVideocallPayload(video);
	call.acceptCall({ uid: "1001" });
	const { events, room } = await theRoom();
	events.joined();
	events.others(["9"]);
	await endSession(stores, { leaving: true });
	expect(room.leave).toHaveBeenCalled();
	expect(call.status).toBe(CallStatus.DISCONNECTED);
	expect(call.videocallPayload).toBeUndefined();
});

test("a call that rings as someone signs out falls silent", async () => {
	call.setVideocallPayload(video);
	await endSession(stores, { leaving: true });
	expect(call.status).toBe(CallStatus.DISCONNECTED);
	expect(call.showModal).toBe(true);
});

test("a camera and a background that do not come are not shown as on", async () => {
	call.setVideocallPayload(video);
	call.acceptCall({ uid: "1001" });
	const { room } = await theRoom();
	vi.mocked(room.setCamera).mockResolvedValueOnce(false);
	await call.toggleVideo();
	expect(call.video).toBe(true);
	await call.blurVirtualBG();
	expect(room.setBackground).not.toHaveBeenCalled();

	await call.toggleVideo();
	await call.blurVirtualBG();
	expect(call.blurVirtualBGEnabled).toBe(true);
	vi.mocked(room.setBackground).mockResolvedValueOnce(false);
	await call.whiteVirtualBG();
	expect(call.whiteVirtualBGEnabled).toBe(false);
	expect(call.blurVirtualBGEnabled).toBe(false);
});

const callee = {
	type: "videocall",
	roomName: "700101",
	doc_id: "2101",
	name: "Dr. Layla",
} as const;
const behave = (manners: object) =>
	fetch(`${sandbox.url}/sandbox/call-manners`, {
		method: "POST",
		body: JSON.stringify(manners),
	});

test.each(["agora", "twilio"])(
	"the patient's own call over %s is answered",
	async (provider) => {
		await behave({ service: provider, after: 300 });
		expect(await call.callProvider(callee)).toBe(true);
		expect(call.status).toBe(CallStatus.USERCALL);
		// Someone else rings meanwhile.
		rings({ ...video, roomName: "700102" });
		const { ticket } = await theRoom();
		expect(call.status).toBe(CallStatus.CONNECTING);
		const [sent] = seen("socketVideoCall") as { data: CallPayload }[];
		expect(sent).toMatchObject({ type: "videocall", doc_id: "2101" });
		expect(ticket.room).toBe("700101");
		expect(ticket.token === sent.data.token).toBe(provider === "agora");
	},
);

test("patient and doctor who call each other meet", async () => {
	await behave({ answer: "rings" });
	expect(await call.callProvider(callee)).toBe(true);
	rings(video);
	await status(CallStatus.RINGING);
	await call.acceptCall({ uid: "1001" });
	const { ticket, events } = await theRoom();
	expect(ticket).toMatchObject({ room: "700101", token: video.token });
	events.joined();
	events.others(["9"]);
	expect(call.status).toBe(CallStatus.CONNECTED);
});

test("a call that is declined ends with a word", async () => {
	const said = vi.spyOn(TOAST_REF, "ShowToastFunction");
	await behave({ answer: "declines", after: 300 });
	expect(await call.callProvider(callee)).toBe(true);
	await status(CallStatus.DISCONNECTED);
	expect(said).toHaveBeenCalledOnce();
});

test("a call that nobody answers rings four times and is given up", async () => {
	await behave({ answer: "rings" });
	vi.useFakeTimers({
		toFake: ["setTimeout", "clearTimeout"],
		shouldAdvanceTime: true,
	});
	expect(await call.callProvider(callee)).toBe(true);
	await vi.advanceTimersByTimeAsync(25_000);
	vi.useRealTimers();
	expect(call.status).toBe(CallStatus.DISCONNECTED);
	expect(call.showModal).toBe(true);
	await vi.waitFor(() =>
		expect(seen("socketRejectVideoCall")).toEqual([
			{ uid: "2101", isMissedCall: true, roomName: "700101" },
		]),
	);
	expect(seen("socketVideoCall")).toHaveLength(4);
});

test("a call that the server refuses does not pretend to ring", async () => {
	sandbox.controls.next("getAccessToken", { status: 1001, message: "Busy" });
	expect(await call.callProvider(callee)).toBe(false);
	expect(call.status).toBe(CallStatus.DISCONNECTED);
	expect(seen("socketVideoCall")).toEqual([]);
});
