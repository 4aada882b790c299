import { expect, test } from "vitest";
import { contains, WORD_START } from "./typedText";

test.each([
	["طب الأطفال", "اطفال"],
	["طب الأطفال", "الاطفال طب"],
	["أخصائي أطفال", "الأطفال"],
	["النساء والولادة", "ولاده"],
	["مستشفى الوادي", "مستشفي"],
	["مُمَرِّضة", "ممرضه"],
	["ممرضة", "مُمرّضة"],
	["Dr. Layla (GP)", "layla (gp)"],
	["anything", " "],
	["آلام الظهر", "الام"],
])("%s is found by %s", (text, typed) => {
	expect(contains(text, typed)).toBe(true);
});

test("every word that was typed must be there, at the start of one where that is asked", () => {
	expect(contains("طب الأطفال", "طب الأسنان")).toBe(false);
	expect(contains(undefined, "a")).toBe(false);
	expect(contains("طب الأطفال", "طفال", WORD_START)).toBe(false);
	expect(contains("طب الأطفال", "اطفال", WORD_START)).toBe(true);
	expect(contains("a.c", "abc")).toBe(false);
	expect(contains("abc", "a.c")).toBe(false);
});
