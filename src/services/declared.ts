import { withoutNulls } from "../utility/withoutNulls";
import type { Slot, SlotGroup } from "./search";
import { found, records } from "./shapes";

/** "s" a text, "n" a number, "b" yes or no, [x] a list, a number the record at that place, 0 anything. */
export type Shape =
	"s" | "n" | "b" | number | Shape[] | { list: Shape; single: Shape };

/** By name: "*" stands for all others, "!" names the lists that are never missing. */
export interface Fields {
	[name: string]: Shape;
}

const numeric = /^\s*-?\d+(\.\d+)?\s*$/;
const answers: Record<string, boolean> = {
	1: true,
	true: true,
	0: false,
	false: false,
	"": false,
};

/**
 * Some servers write 7 for "7", "0" for 0 or for no, {} for an empty list, and null for what
 * others leave out. Whatever comes from outside passes here once: afterwards it is what its type
 * says. The name is the endpoint's, or one of its own: `asDeclared<CallPayload>("call", received)`.
 * Changes what it is given.
 */
export const asDeclared = <T>(name: string, received: unknown) =>
	fitted(withoutNulls(received), found[name] as Shape) as T;

function fitted(value: unknown, shape: Shape | undefined): unknown {
	if (!shape || value === undefined || value === null) return value;
	if (shape === "s") return typeof value === "number" ? String(value) : value;
	if (shape === "b") return answers[String(value)] ?? value;
	if (shape === "n") {
		if (value === "") return undefined;
		return typeof value === "string" && numeric.test(value)
			? Number(value)
			: value;
	}
	if (Array.isArray(shape)) {
		const rows = rowsOf(value);
		for (const [at, row] of rows.entries()) rows[at] = fitted(row, shape[0]);
		return isTime(shape[0]) ? rows.filter(begins) : rows;
	}
	if (typeof shape === "object")
		return fitted(value, Array.isArray(value) ? shape.list : shape.single);
	if (typeof value !== "object" || Array.isArray(value)) return value;

	const record = value as Record<string, unknown>;
	const fields = records[shape - 1] as Fields;
	for (const name of Object.keys(record))
		record[name] = fitted(
			record[name],
			Object.hasOwn(fields, name) ? fields[name] : fields["*"],
		);
	for (const name of (fields["!"] ?? []) as string[]) record[name] ??= [];
	return record;
}

const isTime = (shape?: Shape) => {
	const fields = typeof shape === "number" ? records[shape - 1] : undefined;
	const { slt_id, strt_tym } = (fields ?? {}) as Fields;
	return Boolean(slt_id && strt_tym);
};
/** Nobody can book a time that has no start, or even read it. Some lists hold groups of times. */
function begins(row: unknown) {
	const { strt_tym, value } = row as Partial<Slot & SlotGroup>;
	return strt_tym || value;
}

/** Some servers number the rows of a list, send a single one by itself, or {} for none. */
function rowsOf(value: unknown): unknown[] {
	if (Array.isArray(value)) return value;
	if (typeof value !== "object") return value ? [value] : [];
	const numbered = Object.keys(value as object).every((key) =>
		/^\d+$/.test(key),
	);
	return numbered ? Object.values(value as object) : [value];
}
