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

test("what the app reads as a text is one, whatever the server made of it", () => {
	const answer = {
		personal: { rel_id: 0, pc: 971, ph: 501234567, identity: 1012345678 },
		list: [{ rel_id: "7", utid: 1, status: 0 }],
	};
	expect(withoutNulls(answer)).toEqual({
		personal: {
			rel_id: "0",
			pc: "971",
			ph: "501234567",
			identity: "1012345678",
		},
		list: [{ rel_id: "7", utid: "1", status: 0 }],
	});
});
