import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";

type Texts = Record<string, { en: string; ar: string }>;

const folder = join(import.meta.dirname, "texts");

/** The translation table: one file for each feature, each key in one of them. */
export function readTexts(): Texts {
	const texts: Texts = {};
	for (const file of readdirSync(folder).sort()) {
		const own: Texts = JSON.parse(readFileSync(join(folder, file), "utf8"));
		for (const [key, text] of Object.entries(own)) {
			if (texts[key]) {
				throw new Error(`The text "${key}" stands twice, once in ${file}`);
			}
			texts[key] = text;
		}
	}
	return texts;
}

export function textsIn(language: "en" | "ar"): Record<string, string> {
	return Object.fromEntries(
		Object.entries(readTexts()).map(([key, text]) => [key, text[language]]),
	);
}
