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
