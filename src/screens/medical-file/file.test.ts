/*
 * Checks the pure helpers behind the goals and health forms: what a change does to the data held,
 * and what is then sent to the server. No store or network is involved, so each expected value
 * follows from the literals in its test.
 */
import { expect, test } from "vitest";
import { today } from "../../utility/calendars";
import { hasGoal, sentGoals, toggledGoal, withOwnGoal } from "./goals";
import { healthBody, keptChronic, readHealth, savedHealth } from "./health";

test("goals that stay keep their days, and those in one's own words are never lost", () => {
	// One offered goal, and two that the offered list cannot match: one under the shared id GOA5,
	// one with no id. The last has no `date_format`, so its `date` is sent as it stands.
	const kept = [
		{ id: "1", name: "Sleep", date: "3 May", date_format: "2026-05-03" },
		{ id: "GOA5", name: "Swim", date: "4 May", date_format: "2026-05-04" },
		{ id: "", name: "Read", date: "5 May" },
	];
	let goals = toggledGoal(kept, { id: "2", name: "Walk" });
	// The blank text adds nothing, so only "Cook" is new.
	goals = withOwnGoal(withOwnGoal(goals, "Cook"), "  ");
	expect(sentGoals(goals)).toEqual([
		{ id: "1", name: "Sleep", date: "2026-05-03" },
		{ id: "GOA5", name: "Swim", date: "2026-05-04" },
		{ id: "", name: "Read", date: "5 May" },
		{ id: "2", name: "Walk", date: today() },
		{ id: "", name: "Cook", date: today() },
	]);
	// GOA5 marks the entry for one's own words, so it never counts as an offered goal that is
	// chosen.
	expect(hasGoal(goals, "GOA5")).toBe(false);
	expect(toggledGoal(kept, { id: "1", name: "Sleep" })).toEqual(kept.slice(1));
});

const diseases = [{ id: "1" }, { id: "2" }, { id: "3" }];

test("a profile goes back whole: what the app does not know, and no height that it was not told", () => {
	const { record, body, unticked } = readHealth({
		profileSec: { hgt: "", wgt: 61, bmi: "" },
		medical: { list_chronic_disease: ["9", "3", "1"], note: "kept" },
	});
	// Of the chosen 9, 3 and 1, those in `diseases` come first and in its order, giving 1 and 3.
	// The unknown 9 follows instead of being dropped. The empty height is left out altogether.
	const sent = healthBody(
		{ record: keptChronic(record), body, unticked },
		"102",
		diseases,
	);
	expect(sent).toEqual({
		have_chronic_disease: true,
		list_chronic_disease: ["1", "3", "9"],
		note: "kept",
		rel_id: "102",
		type: "medical",
		wgt: 61,
	});
});

test("someone who never answered has units but no figures, and one whose profile is empty has neither", () => {
	const profileSec = { hgt: "170", ht_unit: "cm", bmi: "22", bmi_text: "Good" };
	expect(readHealth({ profileSec, medical: {} }).body).toMatchObject({
		hgt: "",
		bmi: "",
		ht_unit: "cm",
		bmi_text: "Good",
	});
	expect(readHealth({ medical: { have_injury: true } }).body).toEqual({});
});

test("after a save the server's figures stand, and words that it no longer has are gone", () => {
	const before = { ...readHealth({}), unticked: ["Gout"] };
	const after = savedHealth(before, { bmi: "21", other_chronic_disease: [] });
	expect(after).toMatchObject({ body: { bmi: "21" }, unticked: [] });
	// With nothing saved the very same object comes back, not a copy.
	expect(savedHealth(before, undefined)).toBe(before);
});
