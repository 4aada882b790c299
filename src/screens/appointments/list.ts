import { makeAutoObservable, observableRef, runInAction } from "mobx";
import { EVERYONE } from "../../components/PatientSelector";
import type { RelativeRecord } from "../../services/account";
import type {
	AppointmentRecord,
	ProductEntry,
} from "../../services/appointments";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import { TOAST_REF } from "../../utility/toastRef";

export interface Row {
	/** The whole row as a text: one that has changed is drawn anew. */
	key: string;
	/** One appointment, or several that the server holds together. */
	items: AppointmentRecord[];
}

/** Visits at home and on video alike. */
const EVERY_SERVICE = "2";

const unfiltered = () => ({
	patient: undefined as RelativeRecord | undefined,
	/** Ids of the services that are listed; none for all of them. */
	productIds: [] as string[],
	/** What the list can be narrowed to. */
	products: [] as ProductEntry[],
});

/** The account's appointments, a page at a time, and what narrows them. */
export function createAppointmentList(
	{ appointments }: Stores,
	grouped = false,
) {
	/** Counts the first pages: only the answer to the last one that was asked for may show. */
	let loads = 0;
	let page = 0;
	let hasMore = false;
	const known = new Set<string>();

	const list = makeAutoObservable(
		{
			...unfiltered(),
			rows: [] as Row[],
			loading: true,
			failed: false,
			refreshing: false,
			loadingMore: false,

			/** As it is first seen: nothing of an earlier look remains. */
			begin() {
				Object.assign(list, unfiltered());
				list.renew();
			},
			/** Another list comes in place of this one. */
			renew() {
				Object.assign(list, { rows: [], loading: true, failed: false });
				load(1);
			},
			/** The same list, which stays until the answer is there. */
			refresh() {
				list.refreshing = true;
				load(1);
			},
			/** Something in it has changed: whoever has read on keeps their place. False where nothing came. */
			update() {
				if (list.loading || list.failed) return list.renew();
				list.loadingMore = true;
				return load(1, page);
			},
			more() {
				if (!hasMore || list.loading || list.refreshing || list.loadingMore)
					return;
				list.loadingMore = true;
				load(page + 1);
			},
			/** Nobody is signed in. */
			clear() {
				loads += 1;
				Object.assign(list, unfiltered(), { rows: [], loading: true });
			},
			setPatient(patient?: RelativeRecord) {
				Object.assign(list, unfiltered(), { patient });
				list.renew();
			},
			setProductIds(ids: string[]) {
				list.productIds = ids;
				list.renew();
			},
		},
		{ rows: observableRef, products: observableRef, patient: observableRef },
	);

	/** What has been `read` is there already, and stays where nothing comes. */
	async function load(next: number, read?: number) {
		const last = read ?? next;
		if (next === 1) loads += 1;
		const asked = loads;
		LOG_EVENT("event_select_service_type", {
			serviceTypeid: "All",
			serviceType: "All",
		});
		const rel_id = list.patient?.rel_id;
		const answers = await Promise.all(
			Array.from({ length: last - next + 1 }, (_, at) =>
				appointments.getAppointmentsList(
					{
						service_type: EVERY_SERVICE,
						...(rel_id && rel_id !== EVERYONE && { rel_id }),
						prod_ids: list.productIds.slice(),
						page: next + at,
					},
					grouped,
				),
			),
		);
		if (asked !== loads) return true;
		const failure = answers.find(({ error }) => error);
		runInAction(() => {
			Object.assign(list, {
				loading: false,
				refreshing: false,
				loadingMore: false,
				failed: failure !== undefined && !read,
			});
			if (failure) return;
			page = last;
			for (const answer of answers)
				keep(answer, next === 1 && answer === answers[0]);
		});
		if (failure) TOAST_REF.ShowToastFunction(failure.message, 2000);
		return !failure;
	}

	function keep(
		{
			response = [],
			metaData,
			filter,
		}: Awaited<ReturnType<typeof appointments.getAppointmentsList>>,
		first: boolean,
	) {
		if (first) known.clear();
		const rows = (response as (AppointmentRecord | AppointmentRecord[])[])
			.map((given) => ({ key: JSON.stringify(given), items: [given].flat() }))
			// An appointment made meanwhile moves the last of one page to the next.
			.filter(({ key }) => !known.has(key) && known.add(key));
		list.rows = first ? rows : [...list.rows, ...rows];
		// What the total counts differs between servers; a page without rows is the end.
		const total = grouped ? metaData?.total_pages : metaData?.total;
		if (first) hasMore = (total ?? 1) > 1;
		if (!response.length) hasMore = false;
		// Where a service has no visits, the others can still be chosen.
		if (first && response.length) list.products = filter ?? [];
	}

	return list;
}
