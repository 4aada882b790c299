import { expect, test } from "vitest";
import { chartOf, drawChart } from "./chart";
import { readMarkdown } from "./markdown";

const at = (...values: (number | string)[]) =>
	chartOf(
		values.map((value) => ({ value, date: "2024-03-05T07:00" })),
		400,
	);
const places = (chart: ReturnType<typeof at>) =>
	chart.points.map(({ x, y }) => [x, y]);

test.each([
	[
		"thousands may be parted",
		at("950", "1,050"),
		[
			[30, 190],
			[300, 30],
		],
	],
	["one stands in the middle", at(4), [[165, 190]]],
	[
		"equal ones lie on the ground",
		at(7, 7),
		[
			[30, 190],
			[300, 190],
		],
	],
	[
		"the largest is at the top",
		at(5, 7, 6),
		[
			[30, 190],
			[165, 30],
			[300, 110],
		],
	],
	[
		"where a lab stopped counting, the number before it holds",
		at("> 100", "50", "none"),
		[
			[30, 30],
			[165, 110],
			[300, 190],
		],
	],
])("values of a history: %s", (_, chart, expected) => {
	expect(places(chart)).toEqual(expected);
});

test("a value out of its range is marked", () => {
	const values = [{ value: 1 }, { value: 2, abnormalResult: true }];
	const marks = chartOf(values, 400).points.map(({ abnormal }) => abnormal);
	expect(marks).toEqual([false, true]);
});

test("more than five values scroll, each as far from the next", () => {
	const chart = at(1, 2, 3, 4, 5, 6);
	expect(chart).toMatchObject({ scrolls: true, width: 360 });
	expect(chart.points.map(({ x }) => x)).toEqual([30, 90, 150, 210, 270, 330]);
	expect(at(1, 2, 3, 4, 5).scrolls).toBe(false);
});

test("a date cannot bring markup into the drawing", () => {
	const chart = chartOf([{ value: 1, date: "<img src=x>-03-05" }], 400);
	expect(drawChart(chart, "sans")).not.toMatch(/<img|x>/);
});

test("an analysis is read line by line, and what is not meant as a mark stays", () => {
	const plain = (text: string) => ({ text, bold: false });
	const bold = (text: string) => ({ text, bold: true });
	expect(
		readMarkdown(
			"## In ## short\n  - a **b** c\n\n-none\n### no\n**open\n**a*b** x",
		),
	).toEqual([
		{ kind: "heading", text: "In ## short" },
		{ kind: "bullet", pieces: [plain("a "), bold("b"), plain(" c")] },
		{ kind: "blank" },
		{ kind: "paragraph", pieces: [plain("-none")] },
		{ kind: "paragraph", pieces: [plain("### no")] },
		{ kind: "paragraph", pieces: [plain("**open")] },
		{ kind: "paragraph", pieces: [plain("**a*b** x")] },
	]);
});
