import { readdirSync, readFileSync } from "node:fs";

type Texts = Record<string, { en: string; ar: string }>;

const folder = new URL("./texts/", import.meta.url);

/** The translation table: one file for each feature, each key in one of them. */
export function readTexts(): Texts {
	const texts: Texts = {};
	for (const file of readdirSync(folder).sort()) {
		for (const [key, text] of Object.entries(
			JSON.parse(readFileSync(new URL(file, folder), "utf8")) as Texts,
		)) {
			if (texts[key])
				throw new Error(
					`The text "${key}" stands twice; the second time in ${file}`,
				);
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
