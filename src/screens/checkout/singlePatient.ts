import { runInAction } from "mobx";
import type { RelativeRecord } from "../../services/account";
import type { Stores } from "../../stores";
import { ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { type CheckoutState, reasonOf } from "./state";

export const samePerson = (one?: RelativeRecord, other?: RelativeRecord) =>
	one?.rel_id !== undefined && String(one.rel_id) === String(other?.rel_id);

/** The empty text is the server's word for a person who never gave it. */
export const lacksIdentity = ({ identity, natio }: RelativeRecord) =>
	identity === "" || natio === "";

export const joinedName = ({ fn, ln }: RelativeRecord) => `${fn} ${ln}`;

/** One person for the whole booking. */
export function singlePatient(state: CheckoutState, stores: Stores) {
	const { authentication, bookings, patients } = stores;
	let loads = 0;

	const labFollowUp = () =>
		bookings.getLabFollowup ||
		bookings.getlabAppId.length > 2 ||
		Boolean(bookings.getfollowupreq.id);

	async function holder() {
		const { error, response } = await authentication.getProfile();
		return authentication.personalInfoRequestBody(error ? undefined : response);
	}

	async function ask(family?: boolean) {
		if (labFollowUp()) return bookings.getLabPatientList();
		const myself = await holder();
		if (!myself) return { error: true, message: getString("smethngwrng") };
		return bookings.isForchronicDisease
			? { error: false, response: [myself] }
			: patients.getPatiensList(myself, family);
	}

	/** A list that does not come leaves the one that is there. */
	async function loadData(newlyAddedPatient = false, family?: boolean) {
		loads += 1;
		const own = loads;
		state.listFailed = false;
		const { error, message, response } = await ask(family);
		if (own !== loads) return;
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
		bookings.selectedPatientDetails = reasonOf(bookings.selectedPatientDetails);
		state.isIsurenceApplied = false;
	}

	/** For another time: the booking is nobody's until this page is back, which then asks for them again. */
	function setPatientAside() {
		const { rel_id } = bookings.selectedPatientDetails;
		forgetPatient();
		bookings.selectedPatientDetails.rel_id = rel_id;
	}

	/** Lists differ in what they tell of the account holder; the id is always theirs. */
	const isHolder = (patient: RelativeRecord) =>
		samePerson(patient, authentication.personalData);

	/** From here on the booking is for this person. */
	function acceptPatient(patient: RelativeRecord) {
		runInAction(() => {
			if (bookings.getMedicalPresc?.title) state.attachmentList = [];
			state.isPatientNotSelected = false;
			bookings.selectedPatientDetails = {
				...reasonOf(bookings.selectedPatientDetails),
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
		else if (bookings.showQuestionsModal) state.questioned = { patient };
		else acceptPatient(patient);
	}

	function onPatientSelected(patient: RelativeRecord) {
		if (!samePerson(patient, bookings.selectedPatientDetails.patientData))
			bookings.setmedicalReportList([]);
		// Until the new choice is accepted the booking is for nobody, not for the one before.
		forgetPatient();
		identityCheck(patient);
	}

	return {
		loadData,
		setPatientAside,
		acceptPatient,
		onPatientSelected,

		/** The position of the accepted person, for the mark in the list. */
		get selectedPatientIndex() {
			const { patientData } = bookings.selectedPatientDetails;
			return state.patientsList.findIndex((one) =>
				samePerson(one, patientData),
			);
		},
		/** The list cannot be added to: only some people may join. */
		get showNote() {
			return (
				labFollowUp() ||
				bookings.getSlectedPatienList.length > 0 ||
				bookings.isForchronicDisease
			);
		},
		get isforChronic() {
			return bookings.isForchronicDisease && !bookings.getLabFollowup;
		},

		/** Whoever was added on the way is whom the booking is meant for. */
		async takeNewest(family?: boolean) {
			const known = state.patientsList.length;
			await loadData(true, family);
			const newest = state.patientsList.at(-1);
			if (!newest || state.patientsList.length <= known) return;
			if (bookings.service !== Service.KIDS_VACCINATION)
				onPatientSelected(newest);
		},
	};
}

export type SinglePatient = ReturnType<typeof singlePatient>;
