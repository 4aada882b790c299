import { serverNow } from "./clock";

/** A booked time as servers tell it: the wall clock of `timezone`, which is Riyadh's when it is missing. */
interface SlotTime {
	date?: string;
	slt_tym?: string;
	slt_end?: string;
	slt_dur?: number;
	timezone?: string;
}

const MINUTE = 60_000;
const RIYADH = "Asia/Riyadh";

/** Making one is slow, and every card of a visit ahead asks for the time. */
const formats = new Map<string, Intl.DateTimeFormat>();

function formatFor(zone: string): Intl.DateTimeFormat {
	const format = (timeZone?: string) =>
		new Intl.DateTimeFormat("en-GB", {
			timeZone,
			hourCycle: "h23",
			year: "numeric",
			month: "2-digit",
			day: "2-digit",
			hour: "2-digit",
			minute: "2-digit",
			second: "2-digit",
		});
	let known = formats.get(zone);
	if (!known) {
		try {
			known = format(zone);
		} catch {
			// A zone that the phone does not know.
			known = format();
		}
		formats.set(zone, known);
	}
	return known;
}

/**
 * The clock on the wall of a zone, as if it were UTC. Slots are written in the same
 * way, so the two compare wherever the phone is and whatever its own clock does.
 */
function wallClock(zone?: string): number {
	const parts = formatFor(zone || RIYADH).formatToParts(serverNow());
	const part = (type: string) =>
		Number(parts.find((found) => found.type === type)?.value);
	return Date.UTC(
		part("year"),
		part("month") - 1,
		part("day"),
		// Some phones write midnight as 24, whatever they are told.
		part("hour") % 24,
		part("minute"),
		part("second"),
	);
}

const startOf = ({ date, slt_tym }: SlotTime) =>
	Date.parse(`${date}T${slt_tym}:00Z`);

/** Seconds until a slot begins; negative once it has, not a number without a date. */
export const secondsToSlot = (slot: SlotTime) =>
	(startOf(slot) - wallClock(slot.timezone)) / 1000;

/**
 * Where the clock stands to a video visit: long before it, in the hour that is counted
 * down, while it can be joined, or after that. `extraTime` is the master data's
 * `chat_extratime`; before it is known the visit's own length counts.
 */
export function slotPhase(
	slot: SlotTime,
	extraTime?: number,
): "early" | "last hour" | "open" | "closed" {
	const left = secondsToSlot(slot);
	if (Number.isNaN(left)) return "closed";
	if (left > 3600) return "early";
	if (left > 0) return "last hour";
	const open = Math.ceil((extraTime || (slot.slt_dur ?? 0) * 60) / 60);
	return Math.floor(-left / 60) <= open ? "open" : "closed";
}

/** Whether the visit can be joined now. */
export const hideAndShowChatButton = (slot: SlotTime, extraTime?: number) =>
	slotPhase(slot, extraTime) === "open";

/** What is left until the slot: `value` minutes and `seconds`, from 60 down to 1. */
export function getTimer(slot: SlotTime) {
	const now = wallClock(slot.timezone);
	const minute = Math.floor(now / MINUTE) * MINUTE;
	const checker = (minute - startOf(slot)) / MINUTE + 1;
	return { value: 0 - checker, seconds: 60 - (now - minute) / 1000, checker };
}

/** Whether it is now between the start and the end of a visit of today, in Riyadh. */
export function checkTimeSlotAndToggleFunction({
	slt_tym,
	slt_end,
}: Pick<SlotTime, "slt_tym" | "slt_end">) {
	const now = new Date(wallClock()).toISOString().slice(11, 19);
	return `${slt_tym}:00` <= now && now <= `${slt_end}:00`;
}
