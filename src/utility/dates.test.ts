import { afterEach, expect, test, vi } from "vitest";
import {
	convertDateFormat,
	convertTimeFormat,
	dayFirstToIso,
	getDate,
	getTimeDifference,
} from "./dates";
import { loadTranslations, setTextLoader } from "./language";

afterEach(() => vi.useRealTimers());

test("today is the day it is now, not the day the app started", () => {
	vi.useFakeTimers({ now: new Date(2026, 4, 31, 23, 59) });
	expect(getDate()).toBe("2026-05-31");
	vi.setSystemTime(new Date(2026, 5, 1, 0, 1));
	expect(getDate()).toBe("2026-06-01");
});

test.each([
	["13:05", "01:05 م"],
	["12:00", "12:00 م"],
	["00:30", "12:30 ص"],
])("%s reads %s", async (time, expected) => {
	setTextLoader(async () => ({
		error: false,
		response: { am: "ص", pm: "م" },
	}));
	await loadTranslations();
	expect(convertTimeFormat(time)).toBe(expected);
});

test("a date shows Latin digits and an Arabic month", () => {
	expect(convertDateFormat("2026-03-05")).toBe("05 مارس 2026");
	expect(convertDateFormat()).toBe("");
	expect(convertDateFormat("الخميس")).toBe("الخميس");
});

test.each([
	["05-03-2012", "2012-03-05"],
	["2012-03-05", "2012-03-05"],
	["", ""],
])("the form's %s is the server's %s", (typed, sent) => {
	expect(dayFirstToIso(typed)).toBe(sent);
});

test("a difference counts whole years, then months, then the rest, in both directions", () => {
	const from = "2024-01-31 10:00:00";
	const to = "2025-03-02 09:58:30";
	expect(getTimeDifference(from, to)).toEqual({
		years: 1,
		months: 1,
		days: 1,
		hours: 23,
		minutes: 58,
		seconds: 30,
	});
	expect(
		getTimeDifference("2026-01-01 00:00:10", "2026-01-01 00:00:00"),
	).toEqual({
		years: 0,
		months: 0,
		days: 0,
		hours: 0,
		minutes: 0,
		seconds: -10,
	});
});
