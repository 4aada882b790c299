import { getString } from "./language";
import { sameId } from "./sameId";

/** Six questions, each with its answer, the suggestions that apply, and what was typed. Other fields travel along. */
export type MedicalHistoryRecord = Record<string, unknown>;

export interface Group {
	answer: string;
	chosen: string;
	typed: string;
	/** Of the sheet that adds to it. */
	title: () => string;
}

/** In the order of the server's questions. */
export const groups: Group[] = [
	{
		answer: "have_curr_med",
		chosen: "list_curr_med",
		typed: "other_curr_med",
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

export const emptyHistory = (): MedicalHistoryRecord =>
	Object.fromEntries(
		groups.flatMap(({ answer, chosen, typed }) => [
			[answer, false],
			[chosen, []],
			[typed, []],
		]),
	);

type Id = string | number;

export const idsIn = (record: MedicalHistoryRecord, { chosen }: Group) =>
	(record[chosen] ?? []) as Id[];
export const textsIn = (record: MedicalHistoryRecord, { typed }: Group) =>
	(record[typed] ?? []) as string[];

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

export function toggled(record: MedicalHistoryRecord, group: Group, id: Id) {
	const ids = idsIn(record, group);
	const left = ids.filter((other) => !sameId(other, id));
	return {
		...record,
		[group.chosen]: left.length < ids.length ? left : [...ids, id],
	};
}

export const SHORTEST = 2;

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
