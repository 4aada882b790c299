import { makeAutoObservable, observableRef, runInAction } from "mobx";
import type { PatientFilter, PharmacyOrder } from "../../../services/pharmacy";
import type { Stores } from "../../../stores";
import { turns } from "../../../stores/flow";
import { TOAST_REF } from "../../../utility/toastRef";

export type Kind = "new" | "previous";

const PAGE = 10;

/** Prescriptions and the orders they have become, a page at a time. */
export function createOrders({ pharmacy }: Pick<Stores, "pharmacy">) {
	/** Each first page begins a turn: what was asked for before it may no longer show. */
	const begin = turns();
	let isNewest = begin();
	let page = 0;
	let pages = 1;

	const orders = makeAutoObservable(
		{
			kind: "new" as Kind,
			patient: undefined as PatientFilter | undefined,
			/** What the list can be narrowed to. */
			patients: [] as PatientFilter[],
			rows: [] as PharmacyOrder[],
			loading: true,
			loadingMore: false,
			failure: undefined as string | undefined,
			failed: false,

			renew() {
				isNewest = begin();
				page = 0;
				Object.assign(orders, {
					rows: [],
					loading: true,
					loadingMore: false,
					failed: false,
				});
				load();
			},
			/** Something in it has changed: whoever has read on keeps their place. False where nothing came. */
			update() {
				if (!page) return orders.renew();
				isNewest = begin();
				orders.loadingMore = true;
				return load(1, page);
			},
			/** A first page that failed is asked for again by the page's own button. */
			more() {
				if (!page || page >= pages || orders.loadingMore) return;
				orders.loadingMore = true;
				load();
			},
			show(kind: Kind) {
				Object.assign(orders, { kind, patient: undefined });
				orders.renew();
			},
			narrow(patient?: PatientFilter) {
				orders.patient = patient;
				orders.renew();
			},
		},
		{ rows: observableRef, patients: observableRef, patient: observableRef },
	);

	async function load(next = page + 1, last = next) {
		const isWanted = isNewest;
		const { kind, patient } = orders;
		const answers = await Promise.all(
			Array.from({ length: last - next + 1 }, (_, at) =>
				pharmacy.getPrescriptionList({
					limit: PAGE,
					page: next + at,
					filter: patient ? { pid: patient.id } : {},
					type: kind,
				}),
			),
		);
		if (!isWanted()) return true;
		const failure = answers.find(({ error }) => error);
		runInAction(() => {
			Object.assign(orders, {
				loading: false,
				loadingMore: false,
				failed: failure !== undefined && !page,
				failure: failure?.message,
			});
			if (failure) return;
			// Only now: after a failure the same page is the next one again.
			page = last;
			const came = answers.flatMap(({ response }) => response?.data ?? []);
			orders.rows = next === 1 ? came : [...orders.rows, ...came];
			const { filters, metaData } = answers.at(-1)?.response ?? {};
			if (filters?.patients?.length) orders.patients = filters.patients;
			pages = metaData?.total_pages || pages;
		});
		// Without a list, the page itself says it.
		if (failure && page)
			TOAST_REF.ShowToastFunction(failure.message || undefined, 2000);
		return !failure;
	}

	return orders;
}
