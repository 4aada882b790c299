import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import ownTexts from "../src/utility/ownTexts.json" with { type: "json" };

type Texts = Record<string, { en: string; ar: string }>;

const folder = join(import.meta.dirname, "texts");

/** What the app shows: the translation table, and what the app itself brings along. */
export function readTexts(): Texts {
	return { ...ownTexts, ...readTable() };
}

/** The operator's table: one file for each feature, each key in one of them. */
function readTable(): Texts {
	const texts: Texts = {};
	for (const file of readdirSync(folder).sort()) {
		const own: Texts = JSON.parse(readFileSync(join(folder, file), "utf8"));
		for (const [key, text] of Object.entries(own)) {
			if (texts[key] || Object.hasOwn(ownTexts, key)) {
				throw new Error(`The text "${key}" stands twice, once in ${file}`);
			}
			texts[key] = text;
		}
	}
	return texts;
}

export function textsIn(language: "en" | "ar"): Record<string, string> {
	return Object.fromEntries(
		Object.entries(readTable()).map(([key, text]) => [key, text[language]]),
	);
}
