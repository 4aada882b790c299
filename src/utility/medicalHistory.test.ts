/*
 * Passes plain records through the functions that change a history and reads them back with
 * `idsIn` and `textsIn`. The allergy group stands for all six.
 */
import { expect, test } from "vitest";
import {
	added,
	answered,
	emptyHistory,
	type Group,
	groups,
	idsIn,
	textsIn,
	toggled,
	without,
} from "./medicalHistory";

const allergies = groups.find(
	({ chosen }) => chosen === "list_allergy",
) as Group;

test("a no leaves nothing to list, a repeated answer leaves everything", () => {
	let record = answered({ ...emptyHistory(), note: "kept" }, allergies, true);
	record = added(toggled(record, allergies, "5"), allergies, " cats ");
	// The answer is already yes, so the record must come back with both entries.
	record = answered(record, allergies, true);
	expect([idsIn(record, allergies), textsIn(record, allergies)]).toEqual([
		["5"],
		["cats"],
	]);
	expect(answered(record, allergies, false)).toEqual({
		...emptyHistory(),
		note: "kept",
	});
});

test("of two equal entries one can go", () => {
	const ticked = toggled({ list_allergy: ["5", "7"] }, allergies, "5");
	expect(idsIn(ticked, allergies)).toEqual(["7"]);
	const twice = { other_allergies: ["dust", "cats", "dust"] };
	// Index 2 is the second "dust"; filtering by text would lose both.
	expect(textsIn(without(twice, allergies, 2), allergies)).toEqual([
		"dust",
		"cats",
	]);
});
