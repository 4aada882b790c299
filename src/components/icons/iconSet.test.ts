/*
 * Checks the icon tables as data, without drawing them on a screen. The first test loads the theme
 * modules one by one and looks for a name that stands in two of them; the second parses the markup
 * of both icon tables and collects what is wrong with it. Both gather their findings in a list and
 * compare it with an empty one, so a failing run names all the icons at fault and not just the
 * first.
 */
import { readdirSync } from "node:fs";
import { expect, test } from "vitest";
import type { IconTable } from "./entry";
import { ExtraIconSet } from "./extraIconSet";
import { allIcons } from "./iconSet";

/**
 * Merged, so a name held by two themes shows up here once, with the later theme's drawing. That is
 * why the first test cannot look for doubles in this table and uses it only to tell which names
 * belong to it.
 */
const IconSet = allIcons();

// A double would not fail by itself: findIcon would give the first theme's drawing and allIcons
// the last one's, and the two would silently differ.
test("a name stands in one theme's table only", async () => {
	// Themes are found by file name, so a new one is covered without being listed here. The first
	// pattern allows no second dot and no tsx, which drops the tests and index.tsx; the second
	// drops iconSet.ts and extraIconSet.ts, which gather drawings. Helpers such as draw.ts still
	// pass and are sorted out by their exports below.
	const themes = readdirSync(__dirname)
		.filter((file) => /^\w+\.ts$/.test(file) && !/^(icon|extra)/.test(file))
		.map((file) => file.slice(0, -3));
	// Maps an icon's name to the file where it was last seen.
	const home = new Map<string, string>();
	const twice: string[] = [];
	for (const theme of themes) {
		const module: Record<string, unknown> = await import(
			`../icons/${theme}.ts`
		);
		// Goes through all the exports, whatever they are called, so a theme may name its table
		// freely.
		for (const table of Object.values(module)) {
			// Modules also export functions and plain strings, such as markShape in logo.ts. The
			// null check is needed because typeof null is "object" too.
			if (typeof table !== "object" || table === null) continue;
			for (const [name, entry] of Object.entries(table as IconTable)) {
				// Some of these drawings belong to the smaller table.
				if (IconSet[name] === undefined || !entry?.viewBox) continue;
				// Has to come before the set below; the other way round, each name would be found
				// at once and reported as its own double. A third copy is reported against the
				// second.
				if (home.has(name)) twice.push(`${name}: ${home.get(name)}, ${theme}`);
				home.set(name, theme);
			}
		}
	}
	// Guards against an empty pass: if the file filter matched nothing, twice would be empty as
	// well and the test would prove nothing.
	expect(home.size).toBeGreaterThan(0);
	expect(twice).toEqual([]);
});

test("phones can read every drawing", () => {
	// The two tables are joined as lists of pairs, not as one object, because a name such as
	// uploadIcon stands in both and one of its drawings would otherwise go unchecked.
	const faults = [
		...Object.entries(IconSet),
		...Object.entries(ExtraIconSet),
	].flatMap(([name, entry]) => {
		const { viewBox, svg } = entry;
		// Parsed as XML, which is strict about unclosed tags and quotes. The svg element around it
		// is needed since a drawing may have several shapes side by side, and XML allows one root.
		// Bad markup does not throw; it leaves a parsererror element in the result.
		const page = new DOMParser().parseFromString(
			`<svg xmlns="http://www.w3.org/2000/svg">${svg}</svg>`,
			"image/svg+xml",
		);
		const ids = [...page.querySelectorAll("[id]")].map(({ id }) => id);
		// Takes the id out of each url(#...), so url(#shield) gives "shield", which must be among
		// the ids of the same drawing.
		const references = [...svg.matchAll(/url\(#([^)]+)\)/g)].map(
			([, id]) => id,
		);
		// Each check gives true when it holds and its label when it does not; the filter then
		// drops the true ones. The view box must start at 0 0 and have a digit before any point:
		// "0 0 19 25.0000395" passes, "0 0 .5 10" does not.
		return [
			/^0 0 \d+(\.\d+)? \d+(\.\d+)?$/.test(viewBox) || "view box",
			!page.querySelector("parsererror") || "markup",
			references.every((id) => ids.includes(id)) || "reference to nothing",
			// A share without a digit before its point counts as none on phones.
			!/offset="\./.test(svg) || "gradient stop",
			!/NaN|undefined|null/.test(svg) || "value",
		]
			.filter((fault) => fault !== true)
			.map((fault) => `${name}: ${fault}`);
	});
	expect(faults).toEqual([]);
});
