import { expect, test } from "vitest";
import { withoutNulls } from "./withoutNulls";

test("null is absent at any depth, but for the one field where it says something", () => {
	const answer = {
		data: { fn_ar: null, list: [null, { utid: null, prct: null, fee: 0 }, ""] },
		token: null,
	};
	expect(JSON.stringify(withoutNulls(answer))).toBe(
		'{"data":{"list":[{"prct":null,"fee":0},""]}}',
	);
});

test("a person's id is a text, whatever the server made of it", () => {
	expect(
		withoutNulls({ personal: { rel_id: 0 }, list: [{ rel_id: "7" }] }),
	).toEqual({ personal: { rel_id: "0" }, list: [{ rel_id: "7" }] });
});
