import { expect, test } from "vitest";
import { windowOf } from "./request";

test.each([
	["before noon", "10:00:00", "10:05:00", 300],
	["over midnight", "23:58:00", "00:03:00", 300],
	["that has ended before it began", "10:05:00", "10:00:00", 0],
])(
	"a search %s lasts as long as it was given",
	(_, requestStartTime, requestEndTime, seconds) => {
		const times = { requestStartTime, requestEndTime };
		expect(windowOf({ isRequestActive: true, ...times })).toBe(seconds);
	},
);
