import { expect, test } from "vitest";
import { amount, cartSums } from "./cart";

test("VAT is on the items and the visit; numbers may come as texts, or not at all", () => {
	const items = [
		{ id: "1", price: amount("75"), count: 2 },
		{ id: "2", price: amount(120), count: 1 },
		{ id: "3", price: amount(undefined), count: 1 },
	];
	expect(cartSums(items, { visit: amount("50"), tax: 15 })).toEqual({
		items: 270,
		visit: 50,
		vat: 48,
		due: 368,
	});
	expect(cartSums(items, { visit: amount(null), tax: 0 }).due).toBe(270);
});
