import { runInAction } from "mobx";
import { amount, cartSums, taxOf } from "../../components/cart/cart";
import type { RelativeRecord } from "../../services/account";
import { selectionOf } from "../../services/search";
import type { Stores } from "../../stores";
import { PRODUCT_ID, ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { lacksIdentity } from "./singlePatient";
import type { CheckoutState, ChosenItem } from "./state";

const idsOf = ({ selectedRIds = [] }: ChosenItem) => selectedRIds;
export const isPackage = ({ pck_img, pkg_id }: ChosenItem) =>
	Boolean(pck_img || pkg_id);
export const countOf = ({ count = 0 }: ChosenItem) => count;

/** What one of an item costs, as it was sent; the field differs by where the item was chosen. */
export function unitPrice(item: ChosenItem) {
	const { val } = (item.fee ?? {}) as { val?: string | number };
	return (val ??
		item.base_fee ??
		item.pkg_base_fee ??
		item.tst_base_fee ??
		undefined) as string | number | undefined;
}

/** Several items, each for one or more people. */
export function severalPatients(
	state: CheckoutState,
	stores: Stores,
	leave: { emptied: () => void; failed: () => void },
) {
	const { authentication, bookings, patients } = stores;
	const { isForVaccine } = state;
	const { current: own } = bookings;
	/** What the items cost when the provider was chosen. */
	let priced = 0;

	const worth = (items: ChosenItem[]) =>
		cartSums(
			items.map((item) => ({
				price: amount(unitPrice(item)),
				count: countOf(item),
			})),
			{ visit: 0, tax: taxOf(own.doctorBio) },
		).due;

	const oneEach = () => !own.allowMultiplePatient;
	const visit = () => own.selectedLabtechPatientList;

	function change(index: number, changed: Partial<ChosenItem>) {
		const item = { ...state.selectedList[index], ...changed };
		state.selectedList[index] = item;
		// Another time opens a new page, which goes on with them.
		own.peopleOf[keyOf(item)] = idsOf(item);
	}
	const keyOf = (item: ChosenItem) =>
		`${kindOf(item)}-${item.tsk_id ?? item.pkg_id ?? item.tst_id ?? item.id}`;

	/** Those who were given to an item before, as far as they are still there and it is for so many. */
	function known(item: ChosenItem, people: RelativeRecord[]) {
		const ids = (own.peopleOf[keyOf(item)] ?? []).filter((id) =>
			people.some(({ rel_id }) => rel_id === id),
		);
		return ids.length > countOf(item) ? [] : ids;
	}
	function release(ids: string[]) {
		if (oneEach())
			state.totalSlectedRelationIds = state.totalSlectedRelationIds.filter(
				(id) => !ids.includes(id),
			);
	}

	function offered(): ChosenItem[] {
		const row = own.doctorBio;
		return isForVaccine
			? ((row?.taskDetails ?? []) as ChosenItem[])
			: [
					...(selectionOf(row).tests ?? []),
					...(selectionOf(row).packages ?? []),
				];
	}

	/** After someone was added the items stay as they are. */
	async function getPatientList(added = false) {
		const extended = visit().length > 0;
		// Once on the page, what was changed or taken out of it stays so.
		if (extended && !added) {
			const [{ reason, voice_note }] = visit();
			state.aboutSymptom ||= reason ?? "";
			state.voiceNoteUrl = voice_note ?? "";
		}
		const items = extended
			? (own.selectedMultiLabList as ChosenItem[])
			: offered();
		const myself = authentication.personalInfoRequestBody();
		const { error, message, response } = await patients.getPatiensList(myself);
		state.loaderMultipatient = false;
		if (error || !response) {
			TOAST_REF.ShowToastFunction(message || getString("smethngwrng"), 2000);
			if (!added) leave.failed();
			return;
		}
		runInAction(() => {
			state.patientsList = response;
			state.isfromAppointment = extended;
			state.newlyAddedPatient = added;
			if (added) return;
			priced = worth(items);
			state.selectedList = items.map((item) => ({
				...item,
				selectedRIds: extended ? [] : known(item, response),
				errorMsg: "",
			}));
			if (oneEach() && !extended)
				state.totalSlectedRelationIds = state.selectedList.flatMap(idsOf);
		});
	}

	const kindOf = (item: ChosenItem) =>
		isForVaccine ? "vcc" : isPackage(item) ? "pkg" : "test";

	/** The visit that is extended brings this very thing to this person already. */
	function hasAlready(patient: RelativeRecord, item: ChosenItem) {
		const known = visit().find(({ rel_id }) => rel_id === patient.rel_id) as
			| Record<string, unknown[]>
			| undefined;
		const [ids, id] = isForVaccine
			? [known?.taskIds, item.tsk_id]
			: isPackage(item)
				? [known?.packagesIds, item.pkg_id]
				: [known?.testsIds, item.tst_id];
		return (ids ?? []).map(String).includes(id ?? "");
	}

	function refusalOf(patient: RelativeRecord, item: ChosenItem) {
		const byNurse = isForVaccine || own._service === Service.NURSE;
		const { rel_id: id = "" } = patient;
		if (oneEach() && state.totalSlectedRelationIds.includes(id)) {
			if (state.isfromAppointment)
				return byNurse ? "already_selected_err_vcc" : "covid_patient_error";
			return byNurse ? "vaccine_patient_err" : "only_one_test_allowed_error";
		}
		if (idsOf(item).length >= countOf(item))
			return byNurse
				? "max_patient_vaccine_err"
				: `max_patient_err_${kindOf(item)}`;
		if (state.isfromAppointment && hasAlready(patient, item))
			return `already_selected_err_${kindOf(item)}`;
		return undefined;
	}

	function updateSelectedPatient(patient: RelativeRecord, index: number) {
		const item = state.selectedList[index];
		const { rel_id: id = "" } = patient;
		change(index, { errorMsg: "" });
		if (lacksIdentity(patient)) {
			state.identityOf = { patient, item: index };
		} else if (idsOf(item).includes(id)) {
			change(index, { selectedRIds: idsOf(item).filter((one) => one !== id) });
			release([id]);
		} else {
			const refusal = refusalOf(patient, item);
			if (refusal) change(index, { errorMsg: getString(refusal) });
			else if (state.asksFirst) state.questioned = { patient, item: index };
			else acceptPatient(patient, index);
		}
	}

	/** From here on the item is for this person, too. */
	function acceptPatient({ rel_id: id = "" }: RelativeRecord, index: number) {
		change(index, {
			selectedRIds: [...idsOf(state.selectedList[index]), id],
		});
		if (oneEach()) state.totalSlectedRelationIds.push(id);
	}

	/** The selection that the lists show counts along. */
	function tellCount(item: ChosenItem, count: number) {
		bookings.countSelected(item, count);
		state.isModifiedCount = true;
	}

	function updateSelectedCount(index: number, count: number) {
		const item = state.selectedList[index];
		const more = count > countOf(item);
		if (!more) release(idsOf(item));
		change(index, {
			count,
			selectedRIds: more ? idsOf(item) : [],
			errorMsg: "",
		});
		tellCount(item, count);
	}

	/** The provider's own record takes the new counts. */
	function updateStore() {
		bookings.refreshPage = true;
		const items = state.selectedList.slice();
		const row = own.doctorBio;
		own.doctorBio = {
			...row,
			...(isForVaccine
				? { taskDetails: items as never }
				: {
						pak_details: {
							...selectionOf(row),
							tests: items.filter((item) => !isPackage(item)),
							packages: items.filter(isPackage),
						},
					}),
		};
	}

	return {
		getPatientList,
		updateSelectedPatient,
		acceptPatient,
		updateSelectedCount,
		updateStore,

		/** Those of the visit that is extended have had their one item. */
		checkProduct() {
			if (oneEach())
				state.totalSlectedRelationIds = visit().map(
					({ rel_id = "" }) => rel_id,
				);
		},

		removeItem(confirmed: boolean) {
			const index = state.removing;
			state.removing = undefined;
			if (!confirmed || index === undefined) return;
			const item = state.selectedList[index];
			release(idsOf(item));
			change(index, { count: 0, selectedRIds: [] });
			tellCount(item, 0);
			if (state.selectedList.some((left) => countOf(left) > 0)) return;
			updateStore();
			leave.emptied();
		},

		/** Marks the items that lack people, and no others; tells the first of them. */
		firstIncomplete() {
			const text = !isForVaccine
				? "select_patient_err"
				: own.productId === PRODUCT_ID.VITAMINS
					? "please_select_or_add_patient"
					: "please_select_patient_vac";
			const lacks = (item: ChosenItem) =>
				countOf(item) > 0 && countOf(item) !== idsOf(item).length;
			for (const [index, item] of state.selectedList.entries())
				change(index, { errorMsg: lacks(item) ? getString(text) : "" });
			const first = state.selectedList.findIndex(lacks);
			return first < 0 ? undefined : first;
		},

		/** By how much the counts have changed the price since the provider named it. */
		get priceChange() {
			return worth(state.selectedList) - priced;
		},
	};
}

export type SeveralPatients = ReturnType<typeof severalPatients>;
