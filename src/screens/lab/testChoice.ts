import { useState } from "react";
import type { TestCategory } from "../../services/bookings";
import { contains, WORD_START } from "../../utility/typedText";
import { toggled } from "../search/choosing";

/** Ids of the chosen tests, by category. */
export type ChosenTests = Record<string, string[]>;

const testsOf = ({ testdetails = [] }: TestCategory) => testdetails;

/** Categories that are called so, or hold a test that is; each with all its tests. */
export const matching = (categories: TestCategory[], text: string) =>
	categories.filter((category) =>
		[
			category.catgoryname,
			...testsOf(category).map(({ tst_nm }) => tst_nm),
		].some((name) => contains(name, text, WORD_START)),
	);

/** The choice as each of its readers takes it: the search, the booking, the statistics. */
export function requestsOf(categories: TestCategory[], ticked: ChosenTests) {
	const chosen = categories
		.map((category) => ({
			...category,
			tests: testsOf(category).filter(({ tst_id }) =>
				ticked[category.catgoryid]?.includes(tst_id),
			),
		}))
		.filter(({ tests }) => tests.length);
	const ids = (tests: { tst_id: string }[]) =>
		tests.map(({ tst_id }) => tst_id);
	return {
		tests: chosen.map(({ catgoryid, tests }) => ({
			category: catgoryid,
			tests_in_category: ids(tests),
		})),
		prebookTests: chosen.map(({ catgoryid, tests }) => ({
			CATEGORY: catgoryid,
			TESTS: ids(tests),
		})),
		selectedTestList: chosen.map(({ catgoryname, tests }) => ({
			category: catgoryname,
			tests_in_category: tests.map(({ tst_nm }) => ({ tst_nm })),
		})),
	};
}

/** Which tests are chosen, and which categories are open. */
export function useTestChoice() {
	const [ticked, setTicked] = useState<ChosenTests>({});
	const [open, setOpen] = useState<string[]>([]);
	return {
		ticked,
		open,
		/** Open categories stay open. */
		clear: () => setTicked({}),
		fold: (id: string) => setOpen((before) => toggled(before, id)),
		tickTest: (id: string, test: string) =>
			setTicked((before) => ({
				...before,
				[id]: toggled(before[id] ?? [], test),
			})),
		/** All its tests, which then show, or none. */
		tickCategory(category: TestCategory) {
			const id = category.catgoryid;
			const all = !ticked[id]?.length;
			setTicked({
				...ticked,
				[id]: all ? testsOf(category).map(({ tst_id }) => tst_id) : [],
			});
			setOpen(
				all
					? [...new Set([...open, id])]
					: open.filter((other) => other !== id),
			);
		},
	};
}

export type TestChoice = ReturnType<typeof useTestChoice>;
