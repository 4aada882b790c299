/*
 * Scans the source text of screens and sandbox files for icon names and checks that each one found
 * is a key of the table it is looked up in. A second set of cases runs painted on short markup and
 * compares the whole result.
 */
import { globSync, readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { ExtraIconSet } from "./extraIconSet";
import { allIcons } from "./iconSet";
import { painted } from "./paint";

const IconSet = allIcons();

/**
 * Patterns are resolved from the working directory, so the tests must run where src and sandbox
 * lie.
 */
const files = (pattern: string) =>
	globSync(pattern).map((file) => [file, readFileSync(file, "utf8")]);

test("every icon that screens draw and server records name is there", () => {
	// For name={tab === "a" ? "home" : "back"}, the part up to the question mark is dropped,
	// leaving home and back but not a.
	const drawn = files("src/**/*.tsx").flatMap(([file, text]) =>
		[
			...text.matchAll(
				/<(IKON|TalvoIcon)\s[^>]*?name=(?:("[^"]+")|\{([^}]*)\})/g,
			),
		].flatMap(([, component, plain, chosen]) =>
			// Of a choice, what follows the question mark are the names.
			[
				...(plain ?? chosen.replace(/^[^?]*\?/, "")).matchAll(/"([\w-]+)"/g),
			].map(([, name]) => ({
				name,
				file,
				table: component === "IKON" ? IconSet : ExtraIconSet,
			})),
		),
	);
	const served = files("sandbox/**/*.ts").flatMap(([file, text]) =>
		[
			...text.matchAll(
				/\b(?:icon_name|icn|icn_nm|copy_icon|copyIconname|status_icon|ins_status_icon|insIcon|watch_icon|donar_icn|imageType): "(\w{2,})"/g,
			),
		].map(([, name]) => ({ name, file, table: IconSet })),
	);
	// Without these two checks, a pattern that matched nothing would let the comparison below pass
	// on an empty list.
	expect(drawn.length).toBeGreaterThan(0);
	expect(served.length).toBeGreaterThan(0);
	expect(
		[...drawn, ...served]
			.filter(({ name, table }) => !Object.hasOwn(table, name))
			.map(({ name, file }) => `${name} in ${file}`),
	).toEqual([]);
});

test.each([
	[
		"a fill takes the place of the outermost group's, and parts keep their own",
		'<g fill="#111"><path/><path fill="#222"/></g>',
		{ fill: "red" },
		'<g fill="red"><path/><path fill="#222"/></g>',
	],
	[
		"lines follow the fill that is given",
		'<g fill="#111"><path stroke="currentColor"/></g>',
		{ fill: "red" },
		'<g fill="red"><path stroke="red"/></g>',
	],
	[
		"lines follow the group's own colour when none is given",
		'<g fill="none" stroke="#111"><path stroke="currentColor"/></g>',
		{},
		'<g fill="none" stroke="#111"><path stroke="#111"/></g>',
	],
	[
		"a drawing without a group inherits what is given",
		"<path/>",
		{ stroke: "red", strokeWidth: 0.3 },
		'<g stroke-width="0.3" stroke="red"><path/></g>',
	],
])("%s", (_, svg, paint, expected) => {
	// The comparison is exact, attribute order included: painted puts each attribute right after
	// <g, so the last one given comes first, as in stroke-width before stroke.
	expect(painted(svg, paint)).toBe(expected);
});
