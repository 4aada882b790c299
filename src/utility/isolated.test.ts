/*
 * Runs `withMeasures` over Arabic sentences and shows the invisible isolating marks as brackets,
 * so that each row reads as the text with its isolated values in view.
 */
import { expect, test } from "vitest";
import { withMeasures } from "./isolated";

test.each([
	["أعلى من 200 mg/dL.", "أعلى من [200 mg/dL]."],
	["بين 3.5 - 5.1 mmol/L، أو < 7%", "بين [3.5 - 5.1 mmol/L]، أو [< 7%]"],
	["في 2026-12-14، ضغط 120/80", "في [2026-12-14]، ضغط [120/80]"],
	// Within a Latin name nothing may be cut off.
	["ارتفع HbA1c 6.5% قليلاً", "ارتفع HbA1c 6.5% قليلاً"],
	["بلا أرقام", "بلا أرقام"],
])("values keep their order in %s", (text, marked) => {
	expect(
		withMeasures(text).replaceAll("\u2066", "[").replaceAll("\u2069", "]"),
	).toBe(marked);
});
