/*
 * Holds the questions of a medical history as data and changes a record without mutating it: each
 * change returns a new object, or the same one when an answer is repeated. A `Group` ties together
 * the three fields of one question, so the functions work for any of them through its keys. Fields
 * outside the groups are copied along untouched.
 */
import { getString } from "./language";
import { sameId } from "./sameId";

type Subject =
	| "curr_med"
	| "injury"
	| "surgery"
	| "allergy"
	| "past_med"
	| "chronic_disease";
type Typed =
	| "other_curr_med"
	| "other_injuries"
	| "other_surgeries"
	| "other_allergies"
	| "other_past_med"
	| "other_chronic_disease";

/** Six questions, each with its answer, the suggestions that apply, and what was typed. Other fields travel along. */
export type MedicalHistoryRecord = {
	[S in Subject as `have_${S}`]?: boolean;
} & { [S in Subject as `list_${S}`]?: string[] } & {
	[T in Typed]?: string[];
} & Record<string, unknown>;

export interface Group {
	answer: `have_${Subject}`;
	chosen: `list_${Subject}`;
	typed: Typed;
	/** Of the sheet that adds to it. */
	title: () => string;
}

/** In the order of the server's questions. */
export const groups: Group[] = [
	{
		answer: "have_curr_med",
		chosen: "list_curr_med",
		typed: "other_curr_med",
		// Read when called, not when the module loads, since the texts arrive later and the
		// language can change.
		title: () => getString("addmedction"),
	},
	{
		answer: "have_injury",
		chosen: "list_injury",
		typed: "other_injuries",
		title: () => getString("addinj"),
	},
	{
		answer: "have_surgery",
		chosen: "list_surgery",
		typed: "other_surgeries",
		title: () => getString("addsurg"),
	},
	{
		answer: "have_allergy",
		chosen: "list_allergy",
		typed: "other_allergies",
		title: () => getString("adallergy"),
	},
	{
		answer: "have_past_med",
		chosen: "list_past_med",
		typed: "other_past_med",
		title: () => getString("pstmed"),
	},
	{
		answer: "have_chronic_disease",
		chosen: "list_chronic_disease",
		typed: "other_chronic_disease",
		title: () => getString("addchronicdis"),
	},
];

/**
 * A function, so that each caller gets lists of its own.
 */
export const emptyHistory = (): MedicalHistoryRecord =>
	Object.fromEntries(
		groups.flatMap(({ answer, chosen, typed }) => [
			[answer, false],
			[chosen, []],
			[typed, []],
		]),
	);

/**
 * A record may lack the field; it then counts as an empty list.
 */
export const idsIn = (record: MedicalHistoryRecord, { chosen }: Group) =>
	record[chosen] ?? [];
export const textsIn = (record: MedicalHistoryRecord, { typed }: Group) =>
	record[typed] ?? [];

/** A "no" leaves nothing to list. */
export const answered = (
	record: MedicalHistoryRecord,
	group: Group,
	yes: boolean,
): MedicalHistoryRecord =>
	Boolean(record[group.answer]) === yes
		? record
		: {
				...record,
				[group.answer]: yes,
				...(!yes && { [group.chosen]: [], [group.typed]: [] }),
			};

export function toggled(
	record: MedicalHistoryRecord,
	group: Group,
	id: string,
) {
	const ids = idsIn(record, group);
	const left = ids.filter((other) => !sameId(other, id));
	// A shorter list means that the id was there, so it goes; otherwise it is appended. Toggling
	// "5" turns ["5", "7"] into ["7"], and once more into ["7", "5"]. The yes or no is left as it
	// is.
	return {
		...record,
		[group.chosen]: left.length < ids.length ? left : [...ids, id],
	};
}

export const SHORTEST = 2;

/**
 * Trims the ends but checks nothing else: an empty or repeated text is appended too.
 */
export const added = (
	record: MedicalHistoryRecord,
	group: Group,
	text: string,
) => ({ ...record, [group.typed]: [...textsIn(record, group), text.trim()] });

/** One entry: the same text may stand there twice. */
export const without = (
	record: MedicalHistoryRecord,
	group: Group,
	index: number,
) => ({
	...record,
	[group.typed]: textsIn(record, group).filter((_, at) => at !== index),
});
