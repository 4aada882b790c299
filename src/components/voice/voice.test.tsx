import { act } from "react";
import { View } from "react-native";
import { beforeEach, expect, test, vi } from "vitest";
import { draw, pass, text } from "../../../tests/drawn";
import { stores } from "../../stores";
import { CallStatus } from "../../utility/enums";
import { getString } from "../../utility/language";
import { AudioPlayer } from "./AudioPlayer";
import { Player } from "./Player";

/** A microphone that hears as long as the test says. */
const microphone = vi.hoisted(() => ({ position: 0, takes: 0 }));
const player = vi.hoisted(() => ({
	play: vi.fn(),
	pause: vi.fn(),
	seek: vi.fn(),
	stop: vi.fn(),
}));
vi.mock("../../platform/permissions", () => ({
	permissions: { check: async () => "granted" },
}));
vi.mock("../../platform/voice", () => ({
	silence() {},
	notePlayer: () => player,
	record: async () => ({
		position: () => microphone.position,
		stop: async () => `take${++microphone.takes}`,
	}),
}));

const { common, videoConsultation } = stores;
const button = (label: string) =>
	document.querySelector<HTMLElement>(`[aria-label="${label}"]`);
const settle = () => act(async () => {});
const told = vi.fn();

/** As a finger on the button, which a browser side takes for a mouse. */
async function hold(seconds: number, { up = 0, busy = true } = {}) {
	const microphoneButton = button(getString("record_voice_note"));
	const point = (type: string, y: number) =>
		act(() => {
			microphoneButton?.dispatchEvent(
				new MouseEvent(type, {
					bubbles: true,
					cancelable: true,
					buttons: type === "mouseup" ? 0 : 1,
					clientX: 50,
					clientY: y,
				}),
			);
		});
	microphone.position = 0;
	point("mousedown", 100);
	pass(1000);
	await settle();
	await settle();
	microphone.position = seconds * 1000;
	// A busy phone has not counted them yet.
	if (!busy) pass(300);
	if (up) point("mousemove", 100 - up);
	point("mouseup", 100 - up);
	await settle();
	await settle();
}

beforeEach(() => {
	told.mockClear();
	microphone.takes = 0;
	Object.assign(common, {
		AudioPath: "",
		isAudioRecording: false,
		isRecorded: false,
	});
});

test("where each change is saved by itself, only what has changed is told", async () => {
	draw(<AudioPlayer symptomReason="Fever" updateReasons={told} />);
	const field = document.querySelector("textarea") as HTMLTextAreaElement;
	act(() => field.focus());
	act(() => field.blur());
	await hold(0.5);
	expect(told).not.toHaveBeenCalled();

	await hold(3);
	expect(common.AudioPath).toBe("take2");
	expect(told.mock.calls).toEqual([[false, false, ""]]);
	expect(text()).toContain("-00:03");
	act(() => button("Remove")?.click());
	await settle();
	expect(told).toHaveBeenLastCalledWith(true, false, "");
	expect(common.AudioPath).toBe("");
});

test("pulled up, it records on without the finger; whoever goes back while talking keeps it", async () => {
	draw(<AudioPlayer updateReasons={told} />);
	await hold(1.2, { up: 44 });
	expect(common.isAudioRecording).toBe(true);
	expect(told).not.toHaveBeenCalled();
	microphone.position = 9000;
	draw(<View />);
	await settle();
	await settle();
	expect(common).toMatchObject({ AudioPath: "take1", audioDur: 9 });
	expect(told.mock.calls).toEqual([[false, false, ""]]);
});

test("a note that has reached its limit is kept, also when the finger leaves while it is being stored", async () => {
	draw(<AudioPlayer updateReasons={told} />);
	await hold(31, { busy: false });
	expect(common).toMatchObject({ AudioPath: "take1", audioDur: 30 });
});

test("a note that the visit has already is played until it is removed", async () => {
	const removed = vi.fn();
	draw(<AudioPlayer storedNote="https://a/b.aac" onRemoveStored={removed} />);
	act(() => button("Remove")?.click());
	expect(removed).toHaveBeenCalledOnce();
	expect(button(getString("record_voice_note"))).not.toBeNull();
});

test("a note falls silent when someone calls", () => {
	draw(<Player path="https://a/b.aac" />);
	expect(player.pause).not.toHaveBeenCalled();
	act(() => {
		videoConsultation.callStatus = CallStatus.RINGING;
	});
	expect(player.pause).toHaveBeenCalledOnce();
	videoConsultation.callStatus = CallStatus.DISCONNECTED;
});
