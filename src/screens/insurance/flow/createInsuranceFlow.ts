import { makeAutoObservable, runInAction } from "mobx";
import type {
	InsuranceDetails,
	RelativeRecord,
} from "../../../services/account";
import type {
	BookingRequest,
	InsurancePriceRecord,
} from "../../../services/bookings";
import type { Stores } from "../../../stores";
import { UNANSWERED } from "../../../stores/forms";
import { dayFirst, readDay } from "../../../utility/calendars";
import { dayFirstToIso } from "../../../utility/dates";
import { ServicesType as Service } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";
import type { InsuranceFailure } from "../InsuranceErrorModels";
import {
	checkMembership,
	genderOf,
	type LinkRequest,
	linkInsurance,
	type TaxNotice,
} from "../link";

/** The person and booking that the flow is for, and whoever wants to know what came of it. */
export interface InsuranceFlowProps {
	selectedPatientValue: RelativeRecord;
	/** Just added with an insurer: it is linked at once. */
	isFromAddPatient?: boolean;
	/** The patient was fixed before: the details are asked for at once. */
	isfromRefralFlow?: boolean;
	acceptedCompanies?: string | { name?: string }[];
	/** Someone was accepted before: another patient may have another price. */
	showChange?: boolean;
	/** Children are vaccinated on insurance only. */
	isforChild?: boolean;
	/** A wait that the flow does not show itself. */
	showLoader?: (on: boolean) => void;
	/** The price is what the booking will cost. */
	insuranceApplied: (
		patient: RelativeRecord,
		insurer?: string,
		price?: InsurancePriceRecord,
	) => void;
	/** `linked` once the server holds the record that is handed back. */
	insuranceNotApplied: (patient: RelativeRecord, linked?: boolean) => void;
	onCloseMethod: (patient: RelativeRecord, linked?: boolean) => void;
	/** Home; without it the flow closes. */
	gotohome?: () => void;
	/** To the doctors whom the insurance pays; without it the booking goes on. */
	navigateBrowse?: (patient: RelativeRecord) => void;
}

export type FlowPanel =
	| ""
	| "ask"
	| "form"
	| "linkFailed"
	/** What is left to pay, with an insurance linked just now, or before. */
	| "linked"
	| "covered"
	| "memberships"
	| "refused"
	| "childrenOnly";

const ACCEPTED = 1000;

/**
 * Settles for one patient of a booking whether their insurance pays. It ends
 * with exactly one report to its host; what comes later only reaches the stores.
 */
export function createInsuranceFlow(
	stores: Stores,
	/** Asked for anew each time: the host's callbacks change with its state. */
	host: () => InsuranceFlowProps,
) {
	const { bookings } = stores;
	const { current: own } = bookings;
	const { selectedPatientValue, isforChild } = host();
	let ended = false;
	/** What was sent last; a membership completes it. */
	let request: LinkRequest = {};
	let insurer = "";

	const state = makeAutoObservable({
		panel: "" as FlowPanel,
		patient: selectedPatientValue,
		/** A link succeeded: the server holds the record. */
		linked: false,
		/** From a press to its outcome. */
		busy: false,
		price: {} as InsurancePriceRecord,
		/** Nobody has refused anything yet: no answer came, and this asks for it anew. */
		again: undefined as (() => void) | undefined,
		/** Of a link that succeeded just now. */
		details: {} as InsuranceDetails,
		failure: {} as InsuranceFailure,
		tax: undefined as TaxNotice | undefined,
		chosenId: "",
	});
	const child = isforChild || bookings.service === Service.KIDS_VACCINATION;

	function show(panel: FlowPanel) {
		if (ended) return;
		host().showLoader?.(false);
		runInAction(() => Object.assign(state, { panel, busy: false }));
	}
	function report(tell: (props: InsuranceFlowProps) => void) {
		if (ended) return;
		ended = true;
		const props = host();
		props.showLoader?.(false);
		runInAction(() => Object.assign(state, { panel: "", busy: false }));
		tell(props);
	}
	function wait() {
		state.busy = true;
		// The modal lies over the host: a wait behind it would not be seen.
		if (!state.panel) host().showLoader?.(true);
	}

	function askPrice(code?: string, identity?: string) {
		const { rel_id } = state.patient;
		if (child) return bookings.getKidsInsurancePrice({ rel_id, identity });
		const stid = bookings.serviceId;
		const common: BookingRequest = { rel_id, code, stid, identity };
		if (bookings.instuntconsultation_prd_id || bookings.getforPharamacy)
			return bookings.getInsurancePriceNewInstunce(common);
		const { doctorBio: row, doctorsBioData } = bookings;
		const { Slot, selectedSlot } = doctorsBioData;
		return bookings.getInsurancePrice({
			...common,
			starttime: selectedSlot,
			emp_id: row?.em?.uid,
			visitdate: bookings.bookingDay(),
			eid: row?.entity_id,
			cid: bookings.getInsurancePopup ? bookings.getCategoryid : undefined,
			prod_id: bookings.productId,
			pkg_id: bookings.packages,
			hid: row?.hp?.eid,
			...(Slot?.slot_mul && {
				slot_mul: Slot.slot_mul,
				basic_dur: Slot.basic_dur,
			}),
		});
	}

	function notApplied(note: string, again?: () => void) {
		runInAction(() => Object.assign(state, { price: { note }, again }));
		show("refused");
	}

	/** Shows what the insurance leaves to pay, or why it does not pay. */
	async function settlePrice(
		covered: "covered" | "linked",
		code?: string,
		identity?: string,
	) {
		// Nobody would end the host's wait any more.
		if (ended) return;
		wait();
		const { status, message, data } = await bookings.inBooking(own, () =>
			askPrice(code, identity),
		);
		const price = (status === ACCEPTED ? data : undefined) as
			| InsurancePriceRecord
			| undefined;
		if (!price)
			return notApplied(
				message || getString("smethngwrng"),
				status === UNANSWERED
					? () => settlePrice(covered, code, identity)
					: undefined,
			);
		runInAction(() => Object.assign(state, { price, again: undefined }));
		show(price.insurance ? covered : "refused");
	}

	async function link(wanted: LinkRequest, name: string) {
		if (state.busy) return;
		wait();
		request = wanted;
		insurer = name;
		const outcome = await linkInsurance(
			stores,
			wanted,
			name,
			dayFirstToIso(wanted.dob ?? ""),
		);
		if (outcome.kind === "refused") {
			// Without a form there is nothing to correct here, and still a way on.
			if (state.panel !== "form")
				return notApplied(
					outcome.message,
					outcome.unanswered ? () => link(wanted, name) : undefined,
				);
			if (!ended) TOAST_REF.ShowToastFunction(outcome.message, 4000);
			return show("form");
		}
		runInAction(() => {
			state.patient = { ...state.patient, ...outcome.changed };
		});
		if (outcome.kind === "linked") {
			runInAction(() => {
				state.linked = true;
				state.details = outcome.details;
			});
			return settlePrice("linked", wanted.provider_code, wanted.identity);
		}
		runInAction(() => {
			state.failure = outcome.failure;
			state.tax = outcome.tax;
			state.chosenId = "";
		});
		show(outcome.kind === "memberships" ? "memberships" : "linkFailed");
	}

	async function check(mid: string, mode: "verify" | "save") {
		if (state.busy) return;
		wait();
		const { provider_code, identity } = request;
		const outcome = await checkMembership(
			stores,
			{
				rel_id: state.patient.rel_id,
				mid,
				identity,
				prov_code: provider_code,
				mode,
			},
			state.chosenId,
			state.failure,
			insurer,
		);
		runInAction(() => {
			if (outcome.kind === "linked") {
				state.patient = { ...state.patient, ...outcome.changed };
				state.linked = true;
			} else {
				state.failure = outcome.failure;
				state.tax = undefined;
			}
		});
		if (outcome.kind === "linked")
			await settlePrice("covered", provider_code, identity);
		else show(outcome.kind === "checked" ? "memberships" : "linkFailed");
	}

	const declined = () =>
		report((props) => props.insuranceNotApplied(state.patient, state.linked));

	return {
		state,
		child,

		/** Until the function that it returns is called, answers are shown. */
		begin() {
			const { patient } = state;
			const { isFromAddPatient, isfromRefralFlow } = host();
			if (isFromAddPatient) {
				const gnd = genderOf(patient.gnd);
				link(
					{
						fn: patient.fn,
						ln: patient.ln,
						sn: patient.sn,
						dob: dayFirst(readDay(patient.dob) ?? ""),
						...(gnd && { gnd }),
						natio: patient.natio,
						identity: patient.identity,
						provider_code: patient.provider_code,
						rel_id: patient.rel_id,
					},
					"",
				);
			} else if (patient.isInsurance)
				settlePrice("covered", patient.provider_code, patient.identity);
			else show(isfromRefralFlow ? "form" : "ask");
			return () => {
				if (!ended) host().showLoader?.(false);
				ended = true;
			};
		},

		link,
		verify(id: string) {
			if (state.busy) return;
			state.chosenId = id;
			check(id, "verify");
		},
		save() {
			const chosen = state.failure.membership_ids?.find(
				({ id }) => id === state.chosenId,
			);
			const id = chosen?.insuranceDetails?.memberID;
			if (id) check(id, "save");
		},

		again() {
			if (!state.busy) state.again?.();
		},
		/** To the details, with another insurer to choose. */
		correct: () => show("form"),
		/** The insurance pays. */
		accept: () =>
			report((props) =>
				props.insuranceApplied(
					state.patient,
					state.price.provider_name,
					state.price,
				),
			),
		/** "No" to an insurance that could pay: children are not vaccinated without. */
		refuse: () => (child ? show("childrenOnly") : declined()),
		/** The patient pays. */
		payCash: declined,
		close: () =>
			report((props) => props.onCloseMethod(state.patient, state.linked)),
		home: () =>
			report((props) =>
				props.gotohome
					? props.gotohome()
					: props.onCloseMethod(state.patient, state.linked),
			),
		browse: () =>
			report((props) =>
				props.navigateBrowse
					? props.navigateBrowse(state.patient)
					: props.insuranceNotApplied(state.patient, state.linked),
			),
	};
}

export type InsuranceFlow = ReturnType<typeof createInsuranceFlow>;
