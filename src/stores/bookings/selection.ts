import { runInAction } from "mobx";
import type { SelectionItem } from "../../services/bookings";
import type { BookingState, Counts } from "./state";

const chosen = ({ count = 0 }: SelectionItem) => count > 0;
const sum = (items: SelectionItem[]) =>
	items.reduce((total, { count = 0 }) => total + count, 0);
const countsBy = (
	key: "pkg_id" | "tst_id" | "tsk_id",
	items: SelectionItem[],
) => Object.fromEntries(items.map((item) => [item[key], item.count])) as Counts;

/** Several tests, packages, vaccines or tasks, each with how many of it. */
export function selection(state: BookingState) {
	return {
		get getMultiBrowseReq() {
			const { pacakgeReq, testReq, totalCount } = state;
			return { pacakgeReq, testReq, totalCount };
		},
		get getCovidVaccineReq() {
			const { tasksReq, totalCount } = state;
			return { tasksReq, totalCount };
		},

		setSelectedMultiLabList(list: SelectionItem[], _total?: number) {
			runInAction(() => {
				state.selectedMultiLabList = [...list];
				const items = state.selectedMultiLabList.filter(
					(item) => (item.pkg_id || item.tst_id) && chosen(item),
				);
				state.pacakgeReq = countsBy(
					"pkg_id",
					items.filter(({ pkg_id }) => pkg_id),
				);
				state.testReq = countsBy(
					"tst_id",
					items.filter(({ pkg_id }) => !pkg_id),
				);
				state.totalCount = sum(items);
				state.testandPckgcnt = items.length;
				state.totalSeletcedIDs = items.map(({ pkg_id, tst_id, count }) =>
					pkg_id ? { pkg_id, count } : { tst_id, count },
				);
			});
		},

		setCovidVaccineList(list: SelectionItem[], _total?: number) {
			runInAction(() => {
				state.selectedMultiLabList = [...list];
				// The stored records themselves: a count changed through one list shows in the other.
				const items = state.selectedMultiLabList.filter(
					(item) => item.tsk_id && chosen(item),
				);
				state.tasksReq = countsBy("tsk_id", items);
				state.totalCount = sum(items);
				state.totalSeletcedIDs = items;
			});
		},

		/** The results screens change counts without the list. */
		setMultiLabResultReq(packages: Counts, tests: Counts, total: number) {
			Object.assign(state, {
				pacakgeReq: packages,
				testReq: tests,
				totalCount: total,
			});
		},
		setCovidVaccineResultReq(tasks: Counts, total: number) {
			Object.assign(state, { tasksReq: tasks, totalCount: total });
		},

		clearMultiSelectedList() {
			Object.assign(state, {
				selectedPackageList: [],
				selectedTestList: [],
				totalCount: 0,
				pacakgeReq: {},
				testReq: {},
				selectedMultiLabList: [],
			});
		},
		/** The maps stay: the next list handed in makes them anew. */
		resetList() {
			runInAction(() => {
				for (const item of state.selectedMultiLabList)
					Object.assign(item, { count: 0, selectedRIds: [] });
				state.totalCount = 0;
			});
		},
	};
}
