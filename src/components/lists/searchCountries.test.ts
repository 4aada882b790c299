import { expect, test } from "vitest";
import { COUNTRY_CODES } from "../phone/countryCodes";
import { searchCountries } from "./searchCountries";

const names = (text: string) =>
	searchCountries(COUNTRY_CODES, text).map(({ name }) => name);

test.each([
	["saudi", "Saudi Arabia"],
	["SAUDI ARABIA", "Saudi Arabia"],
	["united states", "United States"],
	["arab", "Saudi Arabia"],
	["966", "Saudi Arabia"],
	["+966", "Saudi Arabia"],
	["السعودية", "Saudi Arabia"],
	["عمان", "Oman"],
	["zzz", undefined],
	["٩٦٦", undefined],
])("a search for %s", (text, found) => {
	if (found) expect(names(text)).toContain(found);
	else expect(names(text)).toEqual([]);
});

test("an empty search keeps the whole list, a very long one is cut, a missing field never matches", () => {
	expect(searchCountries(COUNTRY_CODES, " ")).toBe(COUNTRY_CODES);
	const long = [{ name: "x".repeat(40) }];
	expect(searchCountries(long, `${long[0].name}y`)).toEqual(long);
	expect(searchCountries([{ name: "Egypt" }, {}], "20")).toEqual([]);
});

test("every country has a code of its own, its names and a calling code", () => {
	expect(new Set(COUNTRY_CODES.map(({ code }) => code)).size).toBe(
		COUNTRY_CODES.length,
	);
	for (const country of COUNTRY_CODES) {
		expect(country).toEqual({
			name: expect.stringMatching(/^\p{Script=Latin}/u),
			a_name: expect.stringMatching(/^[\u0600-\u06ff]/),
			dial_code: expect.stringMatching(/^[1-9]\d{0,2}$/),
			code: expect.stringMatching(/^[A-Z]{2}$/),
			flag: expect.stringMatching(/^\p{Regional_Indicator}{2}$/u),
			numberFormat: expect.stringMatching(/^\d+X+$/),
		});
	}
});

test.each([
	["1", "US"],
	["44", "GB"],
	["7", "RU"],
	["966", "SA"],
	["358", "FI"],
])("a saved number with +%s is shown as from %s", (dialCode, code) => {
	expect(
		COUNTRY_CODES.find(({ dial_code }) => dial_code === dialCode)?.code,
	).toBe(code);
});
