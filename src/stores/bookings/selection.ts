import { computed, runInAction } from "mobx";
import type { SelectionItem } from "../../services/bookings";
import { selectionOf } from "../../services/search";
import { ServicesType as Service } from "../../utility/enums";
import { sameId } from "../../utility/sameId";
import type { BookingState, Counts } from "./state";

const chosen = ({ count = 0 }: SelectionItem) => count > 0;
const sum = (items: SelectionItem[]) =>
	items.reduce((total, { count = 0 }) => total + count, 0);
const countsBy = (
	key: "pkg_id" | "tst_id" | "tsk_id" | "id",
	items: SelectionItem[],
) => Object.fromEntries(items.map((item) => [item[key], item.count])) as Counts;

const same = (one: Counts, other: Counts) =>
	Object.keys({ ...one, ...other }).every(
		(id) => (one[id] ?? 0) === (other[id] ?? 0),
	);

/** A package and a test may share an id. */
const nameOf = ({ pkg_id, tst_id, tsk_id }: SelectionItem) =>
	pkg_id ? `p${pkg_id}` : tst_id ? `t${tst_id}` : `v${tsk_id}`;

/** Several tests, packages, vaccines or tasks, each with how many of it. */
export function selection(state: BookingState) {
	/** What every card of a catalogue shows; the total and the booking come from the same list. */
	const counts = computed(
		() =>
			new Map(
				state.selectedMultiLabList.map((item) => [
					nameOf(item),
					item.count ?? 0,
				]),
			),
	);

	return {
		/** A card that asks is drawn again for its own count only. */
		countOf: (item: SelectionItem) =>
			computed(() => counts.get().get(nameOf(item)) ?? 0).get(),

		/** So many of it from now on; none takes it out of the booking, not off the list. */
		choose(item: SelectionItem, count: number) {
			const name = nameOf(item);
			const counted = { ...item, count };
			const list = state.selectedMultiLabList;
			this.keepCounted(
				counts.get().has(name)
					? list.map((other) => (nameOf(other) === name ? counted : other))
					: [...list, counted],
			);
		},

		/** A list of things to count: lab work, or what a nurse comes for. */
		keepCounted(list: SelectionItem[]) {
			if (!list.some(({ tsk_id }) => tsk_id))
				return this.setSelectedMultiLabList(list);
			this.setCovidVaccineList(list);
			// Later steps set the records to nothing; what they leave of the choice stands here.
			runInAction(() => {
				state.totalSeletcedIDs = state.totalSeletcedIDs.map(
					({ tsk_id, count }) => ({ tsk_id, count }),
				);
			});
		},

		/** A list of things to count opens, or offers other things than before. */
		emptySelection() {
			this.setSelectedMultiLabList([]);
			runInAction(() => {
				state.tasksReq = {};
			});
		},

		/**
		 * Back from a later step, which has set the list to nothing and may have counted
		 * on: the ids know. Where the operator wants it so, the choice begins anew.
		 */
		resumeSelection(clear = false) {
			if (!state.refreshPage) return;
			state.refreshPage = false;
			const known = new Map(
				state.totalSeletcedIDs.map((entry) => [nameOf(entry), entry.count]),
			);
			this.keepCounted(
				state.selectedMultiLabList.map((item) => ({
					...item,
					count: clear ? 0 : (known.get(nameOf(item)) ?? item.count),
				})),
			);
		},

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

		/**
		 * A page above the list has changed what the chosen provider's record counts:
		 * from here on searches ask for that. Tells what has become of the selection.
		 */
		takeCounts(): "same" | "changed" | "emptied" {
			const { _service: service, doctorBio: row } = state;
			if (service === Service.NURSE) {
				const tasks = row?.list?.map(({ id }) => id);
				if (!tasks || tasks.length === state._tasks?.length) return "same";
				state._tasks = tasks;
				return "changed";
			}
			const { packages = [], tests = [] } = selectionOf(row);
			const counted: Partial<
				Pick<BookingState, "pacakgeReq" | "tasksReq" | "testReq">
			> =
				service === Service.COVID_VACCINE && row?.taskDetails
					? { tasksReq: countsBy("id", row.taskDetails.filter(chosen)) }
					: service === Service.MULTI_LAB && row?.pak_details
						? {
								pacakgeReq: countsBy("pkg_id", packages.filter(chosen)),
								testReq: countsBy("tst_id", tests.filter(chosen)),
							}
						: {};
			const changes = Object.entries(counted) as [
				keyof typeof counted,
				Counts,
			][];
			if (!changes.length) return "same";
			const totalCount = changes
				.flatMap(([, counts]) => Object.values(counts))
				.reduce((total, count) => total + count, 0);
			if (!totalCount) return "emptied";
			if (changes.every(([field, counts]) => same(state[field], counts)))
				return "same";
			runInAction(() => Object.assign(state, counted, { totalCount }));
			return "changed";
		},

		/** Counted in a cart or at the checkout: the lists that it was chosen in show the same. */
		countSelected(item: SelectionItem & { id?: string }, count: number) {
			const entry = state.totalSeletcedIDs.find(
				({ tsk_id, pkg_id, tst_id }) =>
					sameId(tsk_id, item.id) ||
					sameId(tsk_id, item.tsk_id) ||
					sameId(pkg_id, item.pkg_id) ||
					(!item.pkg_id && sameId(tst_id, item.tst_id)),
			);
			if (entry) runInAction(() => (entry.count = count));
		},

		/** What the provider's record counts goes back to the operator's page that it was chosen on. */
		returnCart() {
			const { _service: service, doctorBio: row } = state;
			const withFee = (item: SelectionItem, val: unknown) => ({
				...item,
				fee: { val, tst_price: item.tst_price },
			});
			if (service === Service.MULTI_LAB && row?.pak_details) {
				const { tests = [], packages = [] } = selectionOf(row);
				this.setSelectedMultiLabList([
					...tests.map((item: SelectionItem) =>
						withFee(item, item.test_fee ?? item.tst_fee),
					),
					...packages.map((item: SelectionItem) => withFee(item, item.pkg_fee)),
				]);
			} else if (service === Service.COVID_VACCINE && row?.taskDetails)
				this.setCovidVaccineList(
					row.taskDetails.map((item) => ({ ...item, tsk_id: item.id })),
				);
			runInAction(() =>
				Object.assign(state, {
					doctorBio: {},
					preactCart: true,
					showNewPop: false,
				}),
			);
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
