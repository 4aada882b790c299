import { makeAutoObservable, runInAction } from "mobx";
import type { RelativeRecord } from "../../services/account";
import type {
	KidsVaccinePackage,
	VaccinationHistoryData,
} from "../../services/vaccination";
import type { Stores } from "../../stores";
import { turns } from "../../stores/flow";
import { askFamily } from "../../stores/loadFamily";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { toggled } from "../search/choosing";
import { beginVaccination } from "./beginVaccination";

/** This insurer links nobody by their details alone: the insurance is looked up, not linked again. */
const CHOSEN_LATER = "307";

const isSame = (one?: RelativeRecord, other?: RelativeRecord) =>
	one?.rel_id !== undefined && sameId(one.rel_id, other?.rel_id);

/** For whom, on whose insurance, and which vaccines: what a child's vaccination begins with. */
export function createVaccineChoice(stores: Stores) {
	const { bookings, talvo } = stores;
	const newestList = turns();
	const newestHistory = turns();
	const severalPackages = Boolean(bookings.getMultiSelect);

	const state = makeAutoObservable({
		loading: true,
		/** The page did not load, and why if that is known. */
		failure: undefined as { message?: string } | undefined,
		patients: [] as RelativeRecord[],
		newlyAdded: false,
		packages: [] as KidsVaccinePackage[],
		ticked: [] as string[],
		/** Insurances are asked about. */
		insurance: false,

		/** Who it is for; nobody while their insurance is being settled. */
		patient: undefined as RelativeRecord | undefined,
		/** Who pays for them; an empty name is one, too. */
		insurer: undefined as string | undefined,
		/** Whose insurance is being settled. Each time is a new one. */
		asked: undefined as
			| { patient: RelativeRecord; justAdded: boolean }
			| undefined,
		history: undefined as VaccinationHistoryData | undefined,
		historyLoading: false,
		/** The insurance is being asked. */
		waiting: false,
		/** They wanted to go on without having said for whom. */
		missing: false,

		/** What the list no longer has is no longer chosen. */
		get chosen(): string[] {
			return this.ticked.filter((id) =>
				this.packages.some(({ pkg_id }) => pkg_id === id),
			);
		},
	});

	const loadFamily = async () => (await askFamily(stores)).list;

	function askPackages() {
		const { geoLat, geoLng } = talvo.getLocation;
		return bookings.getKidsVaccinelist({
			prd_id: bookings.productId,
			lat: String(geoLat || "0.0"),
			lng: String(geoLng || "0.0"),
			...(state.insurer !== undefined && {
				provider_code: state.patient?.provider_code,
			}),
		});
	}

	/** Prices are those of whoever pays: none stay that were another child's. */
	async function loadPackages() {
		const newest = newestList();
		const { error, message, response, enable_insurance } = await askPackages();
		if (!newest()) return;
		runInAction(() => {
			state.packages = error ? [] : (response ?? []);
			state.failure = error ? { message } : undefined;
			if (!error) state.insurance = Boolean(enable_insurance);
		});
	}

	async function load() {
		state.loading = true;
		state.failure = undefined;
		const [family] = await Promise.all([
			state.patients.length ? undefined : loadFamily(),
			loadPackages(),
		]);
		runInAction(() => {
			state.loading = false;
			if (!family) return;
			if (family.error) state.failure = { message: family.message };
			else state.patients = family.response ?? [];
		});
	}

	/** Known already, it stays until the new one is there. */
	async function loadHistory({ rel_id }: RelativeRecord, known = false) {
		const newest = newestHistory();
		if (!known) state.history = undefined;
		state.historyLoading = !known;
		const { error, message, response } = await bookings.vaccinationHistory({
			rel_id,
		});
		if (!newest()) return;
		runInAction(() => {
			state.historyLoading = false;
			if (!error) state.history = response;
		});
		if (error && !known) TOAST_REF.ShowToastFunction(message, 2000, "top");
	}

	/** Nobody is chosen, and nothing stands there that was about them. */
	function forget() {
		newestHistory();
		Object.assign(state, {
			patient: undefined,
			insurer: undefined,
			history: undefined,
			historyLoading: false,
			missing: false,
			newlyAdded: false,
		});
	}

	function take(patient: RelativeRecord, insurer?: string) {
		const priced = state.insurer !== undefined || insurer !== undefined;
		runInAction(() => {
			state.asked = undefined;
			state.waiting = false;
			state.patient = patient;
			state.insurer = insurer;
			state.missing = false;
			state.patients = state.patients.map((one) =>
				isSame(one, patient) ? patient : one,
			);
		});
		if (priced) loadPackages();
		loadHistory(patient);
	}

	return {
		state,
		load,
		severalPackages,

		choose(patient: RelativeRecord) {
			const priced = state.insurer !== undefined;
			forget();
			if (!state.insurance) return take(patient);
			state.asked = { patient, justAdded: false };
			if (priced) loadPackages();
		},
		/** Their record may have been open, and changed. */
		refresh() {
			if (state.patient) loadHistory(state.patient, true);
		},
		/** Someone may have been added on the way: they are whom it is meant for. */
		async takeNewest() {
			const known = state.patients.length;
			const { error, message, response = [] } = await loadFamily();
			if (error) return TOAST_REF.ShowToastFunction(message, 2000);
			const newest = response.at(-1);
			const grown = response.length > known;
			runInAction(() => {
				state.patients = response;
			});
			if (!newest || !grown) return;
			forget();
			state.newlyAdded = true;
			if (!newest.isInsurance || !state.insurance) return take(newest);
			state.asked = {
				patient: newest,
				justAdded: newest.provider_code !== CHOSEN_LATER,
			};
		},

		insuranceApplied: (patient: RelativeRecord, insurer = "") =>
			take(patient, insurer),
		insuranceNotApplied: (patient: RelativeRecord) => take(patient),
		/** Nobody is chosen; what the insurance has learned of them stays. */
		closeInsurance(patient: RelativeRecord) {
			state.asked = undefined;
			state.waiting = false;
			state.patients = state.patients.map((one) =>
				isSame(one, patient) ? patient : one,
			);
		},

		tick(id: string) {
			state.ticked = severalPackages
				? toggled(state.chosen, id)
				: state.chosen.includes(id)
					? []
					: [id];
		},

		/** The booking as it goes to the search; false when nobody is chosen yet. */
		begin(): boolean {
			const { chosen, insurer, patient } = state;
			state.missing = !patient;
			if (!patient || !chosen.length) return false;
			const { current } = bookings;
			beginVaccination(stores, patient, chosen.slice(), insurer !== undefined);
			bookings.partOf = current;
			bookings.insuranceOptional = !state.insurance && insurer === undefined;
			return true;
		},
	};
}
