/** Keeps the order of "< 200" or of a name in the other script, whichever line it stands in. */
export const isolated = (text: unknown) => {
	const trimmed = String(text ?? "").trim();
	return trimmed && `\u2068${trimmed}\u2069`;
};

/** "Normal range : 3.5 - 5.1" */
export const labelled = (label: string | undefined, value: unknown) =>
	`${label ?? ""} : ${isolated(value)}`;

/** "Tests (3)" */
export const counted = (title: string, count: unknown) =>
	`${title} (${isolated(count)})`;

/** "200 mg/dL", "< 200", "3.5 - 5.1"; what follows a Latin word stands right by itself. */
const measure =
	/(?<![\w%]\s?|\d[.,])(?:[<>≤≥]\s?)?\d+(?:[.,]\d+)*(?:\s?[-–/:]\s?\d+(?:[.,]\d+)*)*(?:\s?[a-zµμ%][\w/µμ%²³]*)?/gi;

/** Keeps the order of every value within a written text. */
export const withMeasures = (text = "") =>
	text.replace(measure, (found) => `\u2066${found}\u2069`);
