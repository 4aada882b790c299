/*
 * Sets the system time to a moment in Riyadh and asks the slot functions about a visit of 30
 * minutes at 10:00. The rows sit on both sides of each boundary, to the second.
 */
import { afterEach, expect, test, vi } from "vitest";
import {
	checkTimeSlotAndToggleFunction,
	getTimer,
	secondsToSlot,
	slotPhase,
} from "./slotClock";

const slot = { date: "2026-03-05", slt_tym: "10:00", slt_dur: 30 };
/** Riyadh is three hours ahead of UTC. */
const at = (time: string) =>
	vi.setSystemTime(new Date(`2026-03-05T${time}+03:00`));

afterEach(() => vi.useRealTimers());

// Lateness counts in whole minutes: 90 seconds round up to 2, so 10:02:59 is still open and
// 10:03:00 is not. Without extra time, or with 0, the 30 minutes of the visit count.
test.each([
	["08:59:59", 600, "early"],
	["09:00:00", 600, "last hour"],
	["09:59:59", 600, "last hour"],
	["10:00:00", 600, "open"],
	["10:10:59", 600, "open"],
	["10:11:00", 600, "closed"],
	["10:02:59", 90, "open"],
	["10:03:00", 90, "closed"],
	["10:30:59", undefined, "open"],
	["10:31:00", 0, "closed"],
])(
	"at %s, with %s seconds to join late, a slot at 10:00 is %s",
	(time, extra, phase) => {
		vi.useFakeTimers();
		at(time);
		expect(slotPhase(slot, extra)).toBe(phase);
	},
);

test("the time of another zone is that zone's own", () => {
	vi.useFakeTimers();
	at("10:00:00");
	// It is already 11:00 in Dubai, and 07:00 in London.
	expect(slotPhase({ ...slot, timezone: "Asia/Dubai" })).toBe("closed");
	expect(secondsToSlot({ ...slot, timezone: "Europe/London" })).toBe(3 * 3600);
	// Without a date the difference is not a number, which counts as closed.
	expect(slotPhase({})).toBe("closed");
});

test.each([
	["09:12:20", { value: 47, seconds: 40, checker: -47 }],
	["09:59:30", { value: 0, seconds: 30, checker: 0 }],
	["09:59:00", { value: 0, seconds: 60, checker: 0 }],
	["10:00:10", { value: -1, seconds: 50, checker: 1 }],
])("the countdown at %s", (time, left) => {
	vi.useFakeTimers();
	at(time);
	expect(getTimer(slot)).toEqual(left);
});

test.each([
	["09:59:59", false],
	["10:00:00", true],
	["10:30:00", true],
	["10:30:01", false],
])("a call can be asked for at %s: %s", (time, within) => {
	vi.useFakeTimers();
	at(time);
	const visit = { slt_tym: "10:00", slt_end: "10:30" };
	expect(checkTimeSlotAndToggleFunction(visit)).toBe(within);
});
