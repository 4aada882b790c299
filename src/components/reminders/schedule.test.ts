import { expect, test } from "vitest";
import {
	conflict,
	formatTo12Hour,
	type ReminderSlot,
	reminderRequest,
	slotsFor,
} from "./schedule";

const at = (hours: number, minutes = 0) => hours * 60 + minutes;
const slots = (...chosen: Partial<ReminderSlot>[]) =>
	slotsFor({ times: chosen.length }).map((slot, index) => ({
		...slot,
		...chosen[index],
	}));

test.each([
	[
		"every day: the times stand under the first day",
		1,
		slots({ day: "2025-03-05", time: at(8) }, { time: at(20) }),
		{ "2025-03-05": ["08:00", "20:00"] },
	],
	[
		"on days of the week, from Sunday as 0",
		3,
		slots(
			{ day: "2025-03-05", week: 0, time: at(0, 30) },
			{ week: 6, time: at(13, 7) },
		),
		{ 0: ["00:30"], 6: ["13:07"] },
	],
	[
		"on dates",
		4,
		slots(
			{ day: "2025-03-05", time: at(12, 5) },
			{ day: "2025-04-01", time: at(9) },
		),
		{ "2025-03-05": ["12:05"], "2025-04-01": ["09:00"] },
	],
	["in a way of its own", 7, slots({ day: "2025-03-05", time: 0 }), {}],
])(
	"a schedule is sent as the server repeats it: %s",
	(_, type, chosen, med_schedule) => {
		expect(
			reminderRequest({ register_number: "R1", presc_id: "P", type }, chosen),
		).toEqual({
			med_id: "R1",
			presc_id: "P",
			type,
			start_date: "2025-03-05",
			med_schedule,
		});
	},
);

test("the times of a day follow one another; one that is changed later only minds those before it", () => {
	const chosen = slots({ time: at(8) }, {}, {});
	const daily = { type: 1 };
	expect(conflict(daily, chosen, chosen[1], { time: at(8) })).toBeTruthy();
	expect(conflict(daily, chosen, chosen[1], { time: at(14) })).toBeUndefined();
	expect(conflict(daily, chosen, chosen[0], { time: at(21) })).toBeUndefined();
	expect(
		conflict({ type: 3 }, chosen, chosen[1], { time: at(8) }),
	).toBeUndefined();
});

test("midnight and noon are twelve o'clock", () => {
	expect([0, at(12), at(20, 5)].map((time) => formatTo12Hour(time))).toEqual([
		"12:00 AM",
		"12:00 PM",
		"08:05 PM",
	]);
});
