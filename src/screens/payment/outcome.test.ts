import { expect, test } from "vitest";
import { isOwnPage, outcomeOf } from "./outcome";

test.each<[address: string, outcome?: string]>([
	["https://pay.example/end?payment=success&lang=en", "paid"],
	[
		"https://pay.example/end?from=https://bank.example&payment=failed",
		"failed",
	],
	["https://care.example/end?payment=RESULTS", "another time"],
	["https://bank.example/otp?back=https://pay.example/end?payment=success"],
	["https://bank.example/otp?no=http://pay.example/end?a=1&payment=failed"],
])("a payment that is at %s: %s", (address, outcome) => {
	expect(outcomeOf(address, "https://pay.example/?ref=7")).toBe(outcome);
});

test("a payment that a web page has handed over does not end at a bank called home", () => {
	const ends = (address: string) => isOwnPage(address, "https://pay.example/7");
	expect(ends("https://pay.example/home")).toBe(true);
	expect(ends("https://bank.example/homebanking/otp")).toBe(false);
});
