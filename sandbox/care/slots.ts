import type { Slot } from "../../src/services/search";
import {
	daysFromToday,
	minutesNow,
	minutesOf,
	plusDays,
	timeOf,
} from "./days.ts";
import type { Provider } from "./providers.ts";

/** Days from today that are special, so that every view of a day can be seen. */
export const ALL_TAKEN = 3;
export const NOBODY_FREE = 5;
const BOOKABLE_DAYS = 95;

const compact = (text: string) => text.replace(/\D/g, "");

/** A slot's id names its provider, day and time: a slot of another day never passes for this one. */
export const slotId = (provider: string, day: string, time: string) =>
	`${provider}-${compact(day)}-${compact(time)}`;

/** A steady coin for each time, so that lists look the same when they are loaded again. */
const busy = (id: string) => {
	let sum = 7;
	for (const letter of id) sum = (sum * 31 + letter.charCodeAt(0)) % 9973;
	return sum % 5 === 0;
};

export function slotsOf(
	provider: Provider,
	day: string,
	taken: (id: string) => boolean,
): Slot[] {
	const ahead = daysFromToday(day);
	if (
		ahead < provider.busyDays ||
		ahead >= BOOKABLE_DAYS ||
		ahead === NOBODY_FREE
	)
		return [];
	const soonest = ahead === 0 ? minutesNow() + 10 : 0;
	const slots: Slot[] = [];
	for (
		let start = provider.from;
		start + provider.minutes <= provider.to;
		start += provider.minutes
	) {
		if (start < soonest) continue;
		const strt_tym = timeOf(start);
		const slt_id = slotId(provider.id, day, strt_tym);
		slots.push({
			slt_id,
			strt_tym,
			end_tym: timeOf(start + provider.minutes),
			available: ahead !== ALL_TAKEN && !busy(slt_id) && !taken(slt_id),
			basic_dur: provider.minutes,
			slot_mul: 1,
		});
	}
	return slots;
}

/** Each time together with those after it, as one longer visit. */
export const joinedSlots = (slots: Slot[], times: number): Slot[] =>
	slots.flatMap((slot, index) => {
		const last = slots[index + times - 1];
		if (!last) return [];
		const available = slots
			.slice(index, index + times)
			.every((part) => part.available);
		return { ...slot, available, end_tym: last.end_tym, slot_mul: times };
	});

export const freeSlots = (slots: Slot[]) =>
	slots.filter(({ available }) => available);

/** The next day on which a provider has a free time. */
export function nextFreeDay(after: string, slotsOn: (day: string) => Slot[]) {
	for (let days = 1; days <= 7; days += 1) {
		const day = plusDays(after, days);
		const slots = slotsOn(day);
		if (freeSlots(slots).length) return { day, slots };
	}
	return undefined;
}

export const byHalfDay = (slots: Slot[]) => {
	const half = (slot: Slot) => (minutesOf(slot.strt_tym) < 720 ? 0 : 1);
	return [0, 1].map((which) => slots.filter((slot) => half(slot) === which));
};
