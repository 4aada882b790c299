import { expect, test } from "vitest";
import { priceOf } from "../../components/LabFlow/price";
import { narrowed } from "./catalogue";

const tests = [
	{ tst_id: "1", tst_nm: "فيتامين د", ctgry: ["7"] },
	{ tst_id: "2", tst_nm: "Vitamin B12", ctgry: ["7"] },
	{ tst_id: "3", tst_nm: "الحديد" },
	{ tst_id: "4" },
];

test.each([
	["all of them", undefined, "", "1 2 3 4"],
	["those under a chip", "7", "", "1 2"],
	["a name under the chip, whatever its capitals", "7", "vitamin b", "2"],
	["with another letter and without the article", undefined, "حديد", "3"],
	["an empty chip shows nothing", "9", "", ""],
	["but keeps no name from being found", "9", "فيتامين", "1"],
])("a list shows %s", (_, chip, text, ids) => {
	const shown = narrowed(tests, chip, text).map(({ tst_id }) => tst_id);
	expect(shown.join(" ")).toBe(ids);
});

test.each([
	["five at 19.99", { fee: { val: 19.99 } }, 5, 99.95],
	["whole amounts", { fee: { val: "150" } }, 2, 300],
	["one while none is chosen", { fee: { val: 150 } }, 0, 150],
	["where the server tells none", {}, 3, undefined],
	["where its record is empty", { fee: {} }, 3, undefined],
])("the price of %s", (_, item, count, price) => {
	expect(priceOf(item, count)?.value).toBe(price);
});
