import { leaveSignInRoad, toHome } from "../../navigation/service";
import type { RelativeRecord } from "../../services/account";
import type { InsurancePriceRecord } from "../../services/bookings";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import { ANALYTICS_EVENT, ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { samePerson } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { leaveToBelow } from "../payment/leaveBooking";
import { booking } from "./booking";
import { severalPatients } from "./severalPatients";
import { singlePatient } from "./singlePatient";
import { type CheckoutPage, checkoutState, reasonOf } from "./state";

export interface IdentityForm {
	email?: string;
	/** Id of the nationality. */
	identity?: string;
	identityNumber?: string;
}

/**
 * The step between a chosen time and its payment: who it is for, why, and the booking itself.
 *
 * Whoever is chosen is asked for their insurance (not among several patients), their identity and
 * their health, in this order. "Continue" asks whoever was fixed before for their health, then for
 * a travel certificate, and books. A new question after "continue" stands before `askTravel`, in
 * `nextScreen` and in `nextScreenMultiPatient`. Employment checks and instant consultations pass
 * neither of the two, and follow-ups are booked before it.
 */
export function createCheckout(stores: Stores, page: CheckoutPage) {
	const { authentication, bookings, common, patients } = stores;
	const { navigation, params } = page;
	const state = checkoutState(stores);
	const single = singlePatient(state, stores, params);
	const several = severalPatients(state, stores, {
		failed() {
			// After the sign-in it goes on here, with everything that was chosen.
			if (!authentication.sessionExpired) pop();
		},
		emptied() {
			if (common.isFromDyamicLink) {
				common.isFromDyamicLink = false;
				return toHome(navigation);
			}
			bookings.resetList();
			pop();
		},
	});
	const road = booking(state, stores, page, single, several, pop);
	let questions: ReturnType<typeof bookings.getQuestionnaireList> | undefined;
	const { current: own, service } = bookings;
	const step = bookings.getStepIndex + 1;
	const family = params.isFromFamilyDoctor;
	/** Who was signed in when the session ended. */
	let interrupted: { uid?: string } | undefined;
	/** People can be added, so the list may have grown when the page is seen again. */
	let grows = false;

	function pop(steps = 1) {
		if (!navigation.canGoBack()) toHome(navigation);
		else leaveSignInRoad(steps, navigation);
	}

	const load = () =>
		state.multiPatient
			? several.getPatientList()
			: single.loadData(false, family);

	async function begin(rel_id?: string) {
		const fixed = bookings.getSelectedPatient;
		if (bookings.getSlectedPatienList.length)
			state.patientsList = bookings.getSlectedPatienList.slice();
		else if (fixed.fn) {
			state.isfromRefralFlow = true;
			state.loaderMultipatient = false;
			state.patientsList = [fixed];
			single.acceptPatient(fixed);
		} else if (service !== Service.PRE_EMPLOYMENT) {
			grows = true;
			several.checkProduct();
			await load();
		}

		const consulted = own.consultDoctor && own.consultPatient;
		const { patientData } = own.selectedPatientDetails;
		// Someone was quicker than the list.
		if (state.insuranceOf || state.multiPatient) return;
		if (patientData || bookings.refreshPage) return;
		const patient = state.patientsList.find((one) =>
			samePerson(one, consulted || { rel_id }),
		);
		if (patient) single.takeKnown(patient);
		// Nobody can be added: there is no other choice.
		else if (single.showNote && state.patientsList.length === 1)
			single.onPatientSelected(state.patientsList[0]);
	}

	/** They are the same for everyone; asked again only after a failure. */
	async function getQuestionnaireList() {
		questions ??= bookings.getQuestionnaireList({
			prod_id: own.productId,
		});
		const answer = await questions;
		if (answer.error) questions = undefined;
		return answer;
	}

	/** Someone's record has changed: every list shows the new one. */
	function replacePatient(known: RelativeRecord) {
		patients.replacePatient(known);
		state.patientsList = state.patientsList.map((one) =>
			samePerson(one, known) ? known : one,
		);
	}

	/** Signed in again by the same person, the booking goes on where it was. */
	function resumeSession({ uid }: NonNullable<typeof interrupted>) {
		interrupted = undefined;
		if (!authentication.loggedIn || authentication.personalData?.uid !== uid)
			return toHome(navigation);
		// It may have ended on a page above this one.
		bookings.setStepIndex(step);
		// It may have ended before the items had come, too.
		if (state.multiPatient)
			several.getPatientList(state.selectedList.length > 0);
		else load();
	}

	/** What the insurance flow has found out of a patient, and whether it pays. */
	function settleInsurance(
		patient: RelativeRecord,
		insured?: InsurancePriceRecord,
	) {
		state.insuranceOf = undefined;
		state.insured = insured;
		replacePatient(patient);
	}
	const insurance = {
		insuranceApplied(
			patient: RelativeRecord,
			provider_name?: string,
			price?: InsurancePriceRecord,
		) {
			settleInsurance(patient, { ...price, provider_name });
			single.identityCheck(patient);
		},
		insuranceNotApplied(patient: RelativeRecord) {
			settleInsurance(patient);
			single.identityCheck(patient);
		},
		/** Nobody is chosen; who was fixed before stays. */
		onCloseMethod(patient: RelativeRecord) {
			settleInsurance(patient);
			if (state.isfromRefralFlow) single.acceptPatient(patient);
		},
		gotohome() {
			state.insuranceOf = undefined;
			common.navigationScreen = "";
			leaveToBelow(stores, navigation);
		},
		/** Back to the doctors, whose prices are now this patient's. */
		navigateBrowse(patient: RelativeRecord) {
			settleInsurance(patient);
			bookings.setConsultPatient(patient);
			bookings.refreshPage = true;
			bookings.paymentFailed = true;
			pop();
		},
		showLoader(on: boolean) {
			state.transperantLoader = on;
		},
	};

	return {
		state,
		insurance,
		single,
		several,
		...road,

		/** Runs while the page is there; what it returns ends that. */
		open() {
			const { rel_id } = bookings.selectedPatientDetails;
			bookings.setStepIndex(step);
			bookings.selectedPatientDetails = reasonOf(
				bookings.selectedPatientDetails,
			);
			authentication.setProductId(bookings.productId);
			LOG_EVENT(
				"Patient_Details_Screen_View",
				undefined,
				undefined,
				ANALYTICS_EVENT.CLEVERTAP,
			);
			if (bookings.showQuestionsModal) getQuestionnaireList();
			begin(rel_id);
			return () => {
				own.stepIndex -= 1;
				if (!state.isForEmployment) common.navigationScreen = "";
				common.resetRegistration();
			};
		},

		/** The page is in front again, after another one has closed. */
		returned() {
			if (interrupted) return resumeSession(interrupted);
			bookings.setStepIndex(step);
			state.atPayment = false;
			if (!grows || !bookings.refreshPage) return;
			bookings.refreshPage = false;
			if (state.multiPatient) several.getPatientList(true);
			else single.takeNewest(family);
		},

		sessionEnded() {
			if (state.atPayment) return;
			// Chosen again after the sign-in, the patient's insurance is settled anew.
			state.insuranceOf = undefined;
			if (interrupted) return;
			interrupted = { uid: authentication.personalData?.uid };
		},
		/** The dialog that told of it has closed, and the sign-in opens. */
		signInAgain() {
			if (interrupted) common.navigationScreen = "CommonPatientDetails";
		},

		load,

		handleBack() {
			// A second tap while the page closes would close the one below as well.
			if (state.busy || !navigation.isFocused()) return;
			const consult = bookings.isForConsult;
			// Whoever has signed in since may be offered other times and prices.
			if (consult || common.navigationScreen === "CommonPatientDetails") {
				bookings.refreshPage = true;
				bookings.paymentFailed = true;
			}
			if (state.multiPatient) {
				if (state.isfromAppointment) {
					bookings.refreshPage = true;
					bookings.resetList();
				} else if (state.isModifiedCount) several.updateStore();
				return pop();
			}
			single.setPatientAside();
			const [first] = state.patientsList;
			if (consult && !bookings.getConsultPatient.rel_id && first)
				bookings.setConsultPatient(first);
			pop();
		},

		addpatientFn() {
			if (common.isAudioRecording)
				return TOAST_REF.ShowToastFunction(getString("recorder_playing"), 2000);
			navigation.navigate("AddNewpatientScreen", {
				hideInsurance: service !== Service.VIDEO_CONSULTATION,
			});
		},

		getQuestionnaireList,
		/** The health questions are answered: what waited for them goes on. */
		qustionerNavigate(patient: RelativeRecord) {
			const { item, goesOn } = state.questioned ?? {};
			state.questioned = undefined;
			replacePatient(patient);
			if (goesOn) road.goOn();
			else if (item === undefined) single.acceptPatient(patient);
			else several.acceptPatient(patient, item);
		},
		/** Closed before that: what was saved is kept, and nobody is chosen. */
		updatePatientData(saved: boolean, patient: RelativeRecord) {
			state.questioned = undefined;
			if (saved) replacePatient(patient);
		},

		/** Stores what was missing; then the choice that waited for it goes on. */
		async onNationIdSubmit({
			email = "",
			identity,
			identityNumber,
		}: IdentityForm) {
			const waiting = state.identityOf;
			if (!waiting) return;
			const { patient, item } = waiting;
			const { error, message } = await authentication.upDatePersonalDetails({
				email,
				type: "personal",
				identity: identityNumber,
				natio: identity,
				rel_id: patient.rel_id,
			});
			if (error) return TOAST_REF.ShowToastFunction(message, 2000);
			TOAST_REF.ShowToastFunction(message, 2000, "bottom", true);
			const known: RelativeRecord = {
				...patient,
				identity: identityNumber,
				natio: identity,
			};
			replacePatient(known);
			// Closed meanwhile: it is stored, and nobody waits for it.
			if (state.identityOf !== waiting) return;
			state.identityOf = undefined;
			if (item !== undefined) several.updateSelectedPatient(known, item);
			else single.identityCheck(known);
		},
	};
}

export type Checkout = ReturnType<typeof createCheckout>;
