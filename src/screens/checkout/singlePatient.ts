import { runInAction } from "mobx";
import type { RelativeRecord } from "../../services/account";
import type { Stores } from "../../stores";
import { ofLabVisit } from "../../stores/bookings/requests";
import { askFamily } from "../../stores/loadFamily";
import { ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { sameId, samePerson } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { type CheckoutParams, type CheckoutState, reasonOf } from "./state";

/** The empty text is the server's word for a person who never gave it. */
export const lacksIdentity = ({ identity, natio }: RelativeRecord) =>
	identity === "" || natio === "";

export const joinedName = ({ fn, ln }: RelativeRecord) => `${fn} ${ln}`;

/** This insurer links nobody by their details alone: the insurance is looked up, not linked again. */
const CHOSEN_LATER = "307";

/** One person for the whole booking. */
export function singlePatient(
	state: CheckoutState,
	stores: Stores,
	params: CheckoutParams = {},
) {
	const { authentication, bookings, patients } = stores;
	const { current: own } = bookings;
	let loads = 0;
	/** Children's vaccinations are searched for somebody, on their insurance or not. */
	const searched = {
		insured: own.isInsurance === true,
		...own.selectedPatientDetails,
	};

	const labFollowUp = () =>
		own.newLabFollowup || ofLabVisit(own) || Boolean(own.followupreq.id);

	async function holder() {
		const { error, response } = await authentication.getProfile();
		return authentication.personalInfoRequestBody(error ? undefined : response);
	}

	async function ask(family?: boolean) {
		if (labFollowUp()) return bookings.getLabPatientList();
		if (!own.isForchronicDisease) return (await askFamily(stores, family)).list;
		const myself = await holder();
		return myself
			? { error: false, response: [myself] }
			: { error: true, message: getString("smethngwrng") };
	}

	/** A list that does not come leaves the one that is there. */
	async function loadData(newlyAddedPatient = false, family?: boolean) {
		loads += 1;
		const turn = loads;
		state.listFailed = false;
		const { error, message, response } = await ask(family);
		if (turn !== loads) return;
		if (error || !response) {
			state.listFailed = true;
			TOAST_REF.ShowToastFunction(message, 2000);
			return;
		}
		runInAction(() => {
			state.patientsList = response;
			state.newlyAddedPatient = newlyAddedPatient;
		});
	}

	/** Nobody is chosen. What was typed is not about that person alone, and stays. */
	function forgetPatient() {
		own.selectedPatientDetails = reasonOf(own.selectedPatientDetails);
		state.insured = undefined;
		state.insuranceOf = undefined;
	}

	/** For another time: the booking is nobody's until this page is back, which then asks for them again. */
	function setPatientAside() {
		const { rel_id, patientData } = own.selectedPatientDetails;
		const insured = Boolean(state.insured);
		forgetPatient();
		if (!ofChild()) {
			own.selectedPatientDetails.rel_id = rel_id;
			return;
		}
		// Nobody can be searched for without a child: it stays the one of before until another is chosen.
		const child = patientData ? { insured, rel_id, patientData } : searched;
		own.isInsurance = child.insured;
		Object.assign(own.selectedPatientDetails, {
			patientData: child.patientData,
			rel_id: child.rel_id,
		});
	}

	/** Lists differ in what they tell of the account holder; the id is always theirs. */
	const isHolder = (patient: RelativeRecord) =>
		samePerson(patient, authentication.personalData);

	/** From here on the booking is for this person. */
	function acceptPatient(patient: RelativeRecord) {
		runInAction(() => {
			// A prescription is made out to one person, also one that is still on its way.
			const another =
				own.accepted !== undefined && !sameId(own.accepted, patient.rel_id);
			if (another && own.medicalPresc?.title) {
				state.attachmentList = [];
				state.uploading = undefined;
			}
			own.accepted = patient.rel_id;
			state.isPatientNotSelected = false;
			state.showChange = true;
			own.selectedPatientDetails = {
				...reasonOf(own.selectedPatientDetails),
				patientName: joinedName(patient),
				relation: isHolder(patient) ? "Myself" : patient.rel_name || patient.id,
				patientData: patient,
				patientIndex: state.patientsList.findIndex((one) =>
					samePerson(one, patient),
				),
				rel_id: patient.rel_id,
			};
		});
	}

	/** Nobody can be treated whose identity the provider does not know. */
	function identityCheck(patient: RelativeRecord) {
		if (lacksIdentity(patient)) state.identityOf = { patient };
		// Whoever was fixed before is asked as the booking goes on.
		else if (state.asksFirst && !state.isfromRefralFlow)
			state.questioned = { patient };
		else acceptPatient(patient);
	}

	/** Of a series only the first consultation is paid for; a refill is one of its own. */
	const isFirst = () =>
		own._service !== Service.VIDEO_CONSULTATION ||
		!own.newDoctorFlow ||
		Boolean(own.forPharamacy) ||
		Number(own.sessionPrebookreq.sess_no) === 1;

	let complete = false;
	/**
	 * A referral may tell no more than whom it is for. Whoever is asked about them needs
	 * what the account knows; without an answer there is nothing but the name.
	 */
	async function fixedPatient(): Promise<RelativeRecord | undefined> {
		const [fixed] = state.patientsList;
		if (complete || !fixed) return fixed;
		state.transperantLoader = true;
		const myself = authentication.personalInfoRequestBody() ?? (await holder());
		const { response = [] } = samePerson(myself, fixed)
			? { response: [myself] }
			: await patients.getPatiensList(myself);
		const known = response.find((one) => samePerson(one, fixed));
		complete = known !== undefined;
		return runInAction(() => {
			state.transperantLoader = false;
			state.patientsList = [{ ...fixed, ...known }];
			return state.patientsList[0];
		});
	}

	const ofChild = () => own._service === Service.KIDS_VACCINATION;
	/** Children are vaccinated on insurance only, as long as the server asks for one. */
	const insuredOnly = () => ofChild() && !own.insuranceOptional;

	/** Whether an insurance can pay for this booking at all. */
	function takesInsurance(): boolean {
		const { is_inusrance } = authentication.masterData;
		const planned = !params.isFromFamilyDoctor || params.isInsuranceApplicable;
		const onVideo = own._service === Service.VIDEO_CONSULTATION;
		return Boolean(
			is_inusrance &&
				planned &&
				isFirst() &&
				(ofChild() ? insuredOnly() : onVideo || own.showInsurnacePopup),
		);
	}
	/** Coming back to a doctor costs nothing, unless a result is read in a visit of its own. */
	const isFollowUp = () =>
		own._service === Service.VIDEO_CONSULTATION &&
		Boolean(own.newLabFollowup || own.followupreq.id) &&
		!(own.isForchronicDisease && own.chronicReq.read_result);

	function onPatientSelected(patient: RelativeRecord) {
		const { patientData } = own.selectedPatientDetails;
		// What was settled for them still holds.
		const settled = state.insured || !insuredOnly();
		if (settled && samePerson(patient, patientData))
			return identityCheck(patient);
		// Until the new choice is accepted the booking is for nobody, not for the one before.
		forgetPatient();
		if (takesInsurance() && !isFollowUp()) state.insuranceOf = { patient };
		else identityCheck(patient);
	}

	/** Chosen before this page: nobody is asked twice, but an insurance has a price for each booking. */
	function takeKnown(patient: RelativeRecord, justAdded = false) {
		if (insuredOnly() && searched.insured && samePerson(patient, searched)) {
			state.insured = { provider_name: patient.provider_name };
			return identityCheck(patient);
		}
		const asks = patient.isInsurance || insuredOnly();
		if (!asks || !takesInsurance() || isFollowUp())
			return identityCheck(patient);
		forgetPatient();
		state.insuranceOf = { patient, justAdded };
	}

	return {
		loadData,
		setPatientAside,
		acceptPatient,
		identityCheck,
		onPatientSelected,
		takeKnown,
		fixedPatient,
		insuredOnly,
		/** Their insurance shall pay, or no longer. */
		async useInsurance(on: boolean) {
			state.insured = undefined;
			state.insuranceOf = undefined;
			const patient = on ? await fixedPatient() : undefined;
			if (patient) runInAction(() => (state.insuranceOf = { patient }));
		},
		/** Whoever is booked for in any case can say whether their insurance shall pay. */
		get offersInsurance() {
			return (
				state.isfromRefralFlow &&
				own._service === Service.VIDEO_CONSULTATION &&
				(!own.newDoctorFlow || Number(own.sessionPrebookreq.sess_no) === 1) &&
				// It costs nothing, and its booking names no insurance.
				!own.followupreq.id
			);
		},

		/** The position of the accepted person, for the mark in the list. */
		get selectedPatientIndex() {
			const { patientData } = own.selectedPatientDetails;
			return state.patientsList.findIndex((one) =>
				samePerson(one, patientData),
			);
		},
		/** The list cannot be added to: only some people may join. */
		get showNote() {
			return (
				labFollowUp() ||
				own.selectedPatientList.length > 0 ||
				own.isForchronicDisease
			);
		},
		get isforChronic() {
			return own.isForchronicDisease && !own.newLabFollowup;
		},

		/** Whoever was added on the way is whom the booking is meant for. */
		async takeNewest(family?: boolean) {
			const known = state.patientsList.length;
			await loadData(true, family);
			const newest = state.patientsList.at(-1);
			if (!newest || state.patientsList.length <= known) return;
			if (own._service === Service.KIDS_VACCINATION) return;
			forgetPatient();
			takeKnown(newest, newest.provider_code !== CHOSEN_LATER);
		},
	};
}

export type SinglePatient = ReturnType<typeof singlePatient>;
