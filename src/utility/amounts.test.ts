import { expect, test } from "vitest";
import { amountOf, costOf, written } from "./amounts";

test.each([
	[1250, 1250],
	["1,250.00", 1250],
	["1,250,000", 1_250_000],
	["24.50 ر.س", 24.5],
	["SAR 1,299", 1299],
	["١٬٢٥٠", undefined],
	["١٢٫٥", 12.5],
	["٧٥", 75],
	["0.00", 0],
	["-20", -20],
	// Nobody knows whether these are twelve and a half, a share, or two prices.
	["12,50", undefined],
	["20%", undefined],
	["100 - 200", undefined],
	["", undefined],
	[null, undefined],
])("%j is %s", (sent, amount) => {
	expect(amountOf(sent)).toBe(amount);
});

test("what several cost has cents; what cannot be read is told as it was sent", () => {
	expect([
		costOf("1,299.50", 2),
		costOf(19.99, 5),
		costOf(undefined, 3),
		costOf("from 100 to 200", 3),
	]).toEqual(["2599.00", "99.95", "0.00", "from 100 to 200"]);
});

test("a sum is written one way, and what is no plain number as it was sent", () => {
	expect(
		[
			4747.5,
			"1055",
			"+82.5",
			"−100",
			1_250_000,
			"12.30",
			"1,055",
			"12.345",
			149.99999999999997,
			"+370.29999999999995",
			undefined,
		].map(written),
	).toEqual([
		"4,747.50",
		"1,055",
		"+82.50",
		"−100",
		"1,250,000",
		"12.30",
		"1,055",
		"12.345",
		"150",
		"+370.30",
		undefined,
	]);
});
