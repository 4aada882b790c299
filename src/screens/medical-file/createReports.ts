import { makeAutoObservable, runInAction } from "mobx";
import type { ReportsRecord } from "../../services/family";
import type { Stores } from "../../stores";
import { turns } from "../../stores/flow";
import { LOG_EVENT } from "../../utility/analytics";
import { TOAST_REF } from "../../utility/toastRef";

const PAGE = 10;

/** The account's appointments with their papers: page after page, or those that a text is found in. */
export function createReports({ authentication, patients }: Stores) {
	const newest = turns();
	/** The last page that has come: one that failed is asked for again. */
	let page = 0;
	/** An empty page is the last. */
	let ended = false;

	const list = makeAutoObservable({
		records: [] as ReportsRecord[],
		/** Nothing else can be shown until it has ended. */
		loading: true,
		/** More is coming below, or in place of what is there. */
		fetching: undefined as "more" | "search" | undefined,
		/** Why there is nothing to show; absent when the server has answered. */
		problem: undefined as string | undefined,
		searched: "",

		/** Everything, from the first page. */
		begin() {
			page = 0;
			ended = false;
			list.searched = "";
			list.loading = true;
			list.fetching = undefined;
			return load(1);
		},
		more() {
			// One page at a time; what a search has found has no more.
			if (ended || list.loading || list.fetching || list.searched)
				return undefined;
			list.fetching = "more";
			return load(page + 1);
		},
		search(text: string) {
			if (!text.trim()) return list.searched ? list.begin() : undefined;
			list.searched = text;
			list.fetching = "search";
			return take(
				patients.getSearchRecordsList({
					page: 1,
					searchby: text,
					searchValue: text,
				}),
				(found) => {
					list.records = found;
				},
			);
		},
	});

	function load(wanted: number) {
		const user_id = authentication.personalData?.uid;
		LOG_EVENT("event_my_records", { user_id });
		LOG_EVENT("event_myreports_records", { user_id });
		return take(
			patients.getRecordsList({ page: wanted, searchby: "", limit: PAGE }),
			(more) => {
				list.records = wanted === 1 ? more : [...list.records, ...more];
				page = wanted;
				ended = !more.length;
			},
		);
	}

	async function take(
		request: ReturnType<typeof patients.getRecordsList>,
		keep: (records: ReportsRecord[]) => void,
	) {
		const isNewest = newest();
		const { error, message, response } = await request;
		if (!isNewest()) return;
		runInAction(() => {
			if (!error) keep(response ?? []);
			// What a refused search leaves is not what was searched for.
			else if (list.fetching === "search") list.records = [];
			list.problem =
				error && !list.records.length ? (message ?? "") : undefined;
			list.loading = false;
			list.fetching = undefined;
		});
		if (error && list.records.length)
			TOAST_REF.ShowToastFunction(message, 2000, "bottom");
	}

	return list;
}
