import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { readTexts } from "./texts.ts";

const source = join(import.meta.dirname, "..", "src");

test("every text that the app asks for stands in the table, in both languages", () => {
	const texts = readTexts();
	const missing = new Set<string>();
	for (const name of readdirSync(source, { recursive: true }) as string[]) {
		if (!/\.tsx?$/.test(name) || /\.test\./.test(name)) continue;
		const code = readFileSync(join(source, name), "utf8");
		for (const [, key] of code.matchAll(/\bgetString\(\s*"([^"]+)"/g)) {
			if (!texts[key]?.en || !texts[key]?.ar) missing.add(`${key} (${name})`);
		}
	}
	expect([...missing]).toEqual([]);
});
