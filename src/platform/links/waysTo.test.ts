/*
 * Checks which addresses waysTo gives and in what order: a plain one comes back alone, an intent
 * turns into the app's own scheme followed by the store or the decoded web page, and a javascript
 * fallback is dropped.
 */
import { expect, test } from "vitest";
import { waysTo } from "./waysTo";

test.each([
	["tel:+966500000001", ["tel:+966500000001"]],
	[
		"intent://send/?text=a#Intent;scheme=whatsapp;package=com.whatsapp;end",
		["whatsapp://send/?text=a", "market://details?id=com.whatsapp"],
	],
	[
		"intent://pay#Intent;scheme=bank;S.browser_fallback_url=https%3A%2F%2Fbank.example%2F%3Fa%3D1;end;",
		["bank://pay", "https://bank.example/?a=1"],
	],
	[
		"intent://pay#Intent;scheme=bank;S.browser_fallback_url=javascript%3Aalert(1);end",
		["bank://pay"],
	],
])("%s is opened by the system's means", (url, ways) => {
	expect(waysTo(url)).toEqual(ways);
});
