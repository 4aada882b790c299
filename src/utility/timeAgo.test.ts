import { expect, test } from "vitest";
import { timeAgo } from "./timeAgo";

const now = Date.parse("2026-12-22T12:00:00Z");

test.each([
	["2026-12-22T11:59:40", "Just now", "الآن"],
	["2026-12-22 11:59:00", "1 minute ago", "منذ دقيقة"],
	["2026-12-22T13:00:00+03:00", "2 hours ago", "منذ ساعتين"],
	["2026-12-22T09:00:00.000Z", "3 hours ago", "منذ 3 ساعات"],
	["2026-12-21T23:00:00", "13 hours ago", "منذ 13 ساعة"],
	["2026-12-11", "11 days ago", "منذ 11 يوماً"],
	["2026-12-23T12:00:00", "Just now", "الآن"],
	["soon", "", ""],
])("%s was %s", (time, english, arabic) => {
	expect(timeAgo(time, now, false)).toBe(english);
	expect(timeAgo(time, now, true)).toBe(arabic);
});
