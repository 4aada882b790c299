import { expect, test } from "vitest";
import {
	addYears,
	type Day,
	gregorian,
	hijri,
	readDay,
	turnWheel,
	wheelsAround,
} from "./calendars";

const runtime = new Intl.DateTimeFormat("en-u-ca-islamic-umalqura-nu-latn", {
	year: "numeric",
	month: "numeric",
	day: "numeric",
	timeZone: "UTC",
});

test("every day from 1300 to 1500 AH is the runtime's, and converts back to itself", () => {
	const wrong: string[] = [];
	let days = 0;
	for (let time = Date.UTC(1882, 10, 12); ; time += 86_400_000) {
		const day = new Date(time).toISOString().slice(0, 10);
		const { year, month, day: date } = hijri.parts(day);
		const text = runtime.format(time);
		if (text.includes("1501")) break;
		days += 1;
		if (!text.startsWith(`${month}/${date}/${year}`))
			wrong.push(`${day} ${text}`);
		if (hijri.day({ year, month, day: date }) !== day)
			wrong.push(`back ${day}`);
	}
	expect(wrong).toEqual([]);
	expect(days).toBe(71_228);
});

test.each([
	["01-02-1990", "1990-02-01"],
	["1/2/1990", "1990-02-01"],
	["1990-02-01", "1990-02-01"],
	["31-02-1990", undefined],
	["29-02-1900", undefined],
	["29-02-2000", "2000-02-29"],
	["اختر", undefined],
	["", undefined],
	[undefined, undefined],
	[new Date(Number.NaN), undefined],
	// A moment counts by the local day, the first and the last of it alike.
	[new Date(2001, 4, 9, 0, 0, 1), "2001-05-09"],
	[new Date(2001, 4, 9, 23, 59, 59), "2001-05-09"],
	[new Date(2001, 4, 9, 23, 59, 59).toISOString(), "2001-05-09"],
])("%s reads as %s", (value, day) => {
	expect(readDay(value)).toBe(day);
});

test("a year further on the leap day moves to the 28th", () => {
	expect(addYears("2024-02-29", -1)).toBe("2023-02-28");
	expect(addYears("2024-02-29", -4)).toBe("2020-02-29");
});

const limits: [Day, Day] = ["1882-11-12", "2026-12-22"];

test("day 30 becomes 29 in a month of 29 days", () => {
	const long = { year: 1446, month: 1, day: 30 };
	const short = [2, 3, 4, 5, 6].find(
		(month) => hijri.monthLength(1446, month) === 29,
	) as number;
	const day = turnWheel(hijri, long, { month: short }, ...limits);
	expect(hijri.parts(day)).toEqual({ year: 1446, month: short, day: 29 });
});

test("nothing after the last day can be picked, and the wheels end there", () => {
	const { year, month, day } = hijri.parts(limits[1]);
	const late = { year: year - 1, month: 12, day: 29 };
	expect(turnWheel(hijri, late, { year }, ...limits)).toBe(limits[1]);
	expect(wheelsAround(hijri, limits[1], ...limits).to).toEqual({
		year,
		month,
		day,
	});
	expect(wheelsAround(hijri, "1990-01-01", ...limits).to.month).toBe(12);
	expect(wheelsAround(gregorian, "2026-12-01", ...limits)).toMatchObject({
		from: { year: 1882, month: 1, day: 1 },
		to: { year: 2026, month: 12, day: 22 },
	});
});
