import { runInAction, when } from "mobx";
import { _goto, _gotowithparams } from "../../navigation/service";
import type { BookingRequest, Prebooked } from "../../services/bookings";
import { categoriesOf } from "../../services/search";
import type { Stores } from "../../stores";
import type { PrebookResult } from "../../stores/bookings/preBooking";
import { voiceNote } from "../../stores/voiceNote";
import { after } from "../../utility/after";
import { today } from "../../utility/calendars";
import { PRODUCT_ID, ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { backToResults } from "../search/backToResults";
import { bookOnce } from "../search/bookOnce";
import { logPatientDetails, recordPatientSelectevent } from "./events";
import { countOf, isPackage, type SeveralPatients } from "./severalPatients";
import type { SinglePatient } from "./singlePatient";
import type { CheckoutPage, CheckoutState, ChosenItem } from "./state";
import type { TravelPassportEntry } from "./travel/TravelFormDetails";

const BOOKED = 1000;
const NOT_ADDED = 1001;
const TAKEN = 1003;
const NOTHING_TO_PAY = 1008;

const say = (text?: string, duration = 2000) =>
	TOAST_REF.ShowToastFunction(text, duration);

interface Outcome extends Prebooked {
	/** Without it the booking counts as made, and nobody looks for it again. */
	error?: boolean;
	/** The server's own word; 3000 when no answer came. */
	status?: number;
	message?: string;
	app_id?: string;
	/** What a confirmation shows that is not asked for again. */
	record?: unknown;
}

/** One way to book: the call, and where each of its outcomes leads. */
interface Road {
	send: () => Promise<Outcome>;
	booked: (outcome: Outcome) => void;
	/** Booked as well, and nothing is left to pay; without it such a booking goes on as any other. */
	free?: (outcome: Outcome) => void;
	/** The time has gone to someone else: this page closes once that has been read. */
	taken?: { status?: number; duration?: number; leave: () => void };
}

const fromPrebook = ({ dataStatus, ...rest }: PrebookResult): Outcome => ({
	...rest,
	status: dataStatus,
});
const fromRecord = <T extends object>({
	error,
	status,
	message,
	response,
}: {
	error?: boolean;
	status?: number;
	message?: string;
	response?: T;
}): Outcome => ({ ...response, error, status, message });

/** From the press on "continue" to wherever the booking leads. */
export function booking(
	state: CheckoutState,
	stores: Stores,
	{ navigation, params, show, later }: CheckoutPage,
	single: SinglePatient,
	several: SeveralPatients,
	pop: (steps?: number) => void,
) {
	const { authentication, bookings, common, talvo } = stores;
	const { current: own, service } = bookings;
	/** A tapped notification may have begun another booking while the servers were asked. */
	const ours = <T>(step: () => T) => bookings.inBooking(own, step);
	const onVideo = service === Service.VIDEO_CONSULTATION;

	// What goes along

	/** A file that is on its way belongs to the booking. False when it has not arrived, which its page has said. */
	async function filesHaveCome(): Promise<boolean> {
		if (!state.uploading) return true;
		const before = state.attachmentList.length;
		await when(() => !state.uploading);
		return state.attachmentList.length > before;
	}

	/** False when what was said could not be sent: it stays on the page, to be sent again or taken out. */
	async function gatherNotes(): Promise<boolean> {
		const spoken = own.note.AudioPath;
		const address = await voiceNote.upload(own.note);
		if (spoken && !address) return false;
		ours(() =>
			Object.assign(bookings.selectedPatientDetails, {
				symptomReason: state.aboutSymptom,
				reportAttachments: state.attachmentList.slice(),
				audioUrl: address || state.voiceNoteUrl,
			}),
		);
		return true;
	}

	function place() {
		const { geoLat, geoLng, currLocationDetails, addressLabel } =
			talvo.getLocation;
		return {
			lat: String(geoLat || "0.0"),
			lng: String(geoLng || "0.0"),
			currLocationDetails: onVideo
				? "0.0"
				: currLocationDetails || addressLabel || "0.0",
		};
	}

	/** What a certificate for travelling says of someone, if one was asked for. */
	function passportOf(rel_id?: string) {
		const entry = state.certified.some((id) => sameId(id, rel_id))
			? state.travellers.find((one) => sameId(one.rel_id, rel_id))
			: undefined;
		return (
			entry && {
				passport_no: entry.passportnumber,
				passport_fname: entry.fn,
				passport_lname: entry.ln,
				passport_dob: entry.dob,
			}
		);
	}
	const travelOf = (rel_id?: string) => {
		const passport = passportOf(rel_id);
		return { is_travel: passport !== undefined, ...passport };
	};

	/** Some results can be certified for travelling. */
	function askTravel(ids: unknown[], patients = state.patientsList) {
		state.certified = [];
		const rel_ids = [...new Set(ids.map(String))];
		if (!rel_ids.length) return send();
		state.travelling = { step: "question", rel_ids, patients };
	}
	const send = () =>
		state.multiPatient ? callPrebookApi() : callingPrebookApi();

	// Where it leads

	function toPayment({ paymentLink, bookingid, ref_id }: Outcome) {
		state.atPayment = true;
		navigation.navigate("Payment", {
			paymentUrl: paymentLink,
			bookingid,
			...(ref_id && { ref_id }),
		});
	}

	function toConfirmation({ ref_id, bookingid }: Outcome) {
		bookings.bookingId = onVideo ? ref_id : bookingid;
		_goto(navigation, "NewConfirmation", true);
	}

	/** Someone may be at another page by now, which keeps its place until they come back. */
	const whenBack = (step: () => void) =>
		new Promise<void>((done) =>
			later(0, () => {
				step();
				done();
			}),
		);

	/** The page below loads its times again. */
	function closeForAnother() {
		bookings.paymentFailed = true;
		bookings.refreshPage = true;
		pop();
	}

	async function run({ send, booked, free = booked, taken }: Road) {
		state.busy = true;
		state.transperantLoader = true;
		try {
			if (!(await filesHaveCome()) || !(await gatherNotes())) return;
			const outcome = await bookOnce(stores, own, () => ours(send));
			if ("found" in outcome) return await whenBack(outcome.found);
			state.travelling = undefined;
			const { status, message = "" } = outcome;
			const next =
				status === BOOKED ? booked : status === NOTHING_TO_PAY && free;
			if (next) return await whenBack(() => next(outcome));
			// The dialog over the page says that the session is over.
			if (authentication.sessionExpired) return;
			const gone = taken && status === (taken.status ?? TAKEN);
			state.transperantLoader = false;
			say(message, gone ? taken.duration : 2000);
			if (!gone) return;
			await after(2000);
			if (navigation.isFocused()) taken.leave();
		} finally {
			state.travelling = undefined;
			state.transperantLoader = false;
			state.busy = false;
		}
	}

	// One person

	function callingPrebookApi() {
		if (single.insuredOnly() && !state.isIsurenceApplied)
			return say(getString("insured_only"));
		if (!onVideo && !talvo.hasChosenLocation)
			return say(getString("enter_location"));
		logPatientDetails(stores, state.isIsurenceApplied);

		switch (service) {
			case Service.BLOOD_DONATION:
				// The centre and its time are chosen after this.
				return run({
					send: async () => ({ status: BOOKED }),
					booked() {
						bookings.setStepIndex(bookings.getStepIndex + 1);
						navigation.navigate("BloodEnroll");
					},
				});
			case Service.CAREGIVER:
				return run({ send: askForCaregiver, booked: toCaregiver });
			case Service.PHYSIOTHERAPIST_SESSION:
			case Service.NURSE_SESSION:
				return run({
					async send() {
						// The place may have been chosen on this page only.
						bookings.setSessionRequest({
							...bookings.sessionRequest,
							...talvo.seriesPlace,
						});
						return fromPrebook(
							await bookings.PreBookSubscrb(
								service === Service.PHYSIOTHERAPIST_SESSION,
							),
						);
					},
					booked: toPayment,
					free: toConfirmation,
					// The plan below shows which of the visits it was, and keeps the others.
					taken: {
						leave() {
							bookings.refreshPage = true;
							pop();
						},
					},
				});
			default:
				return bookVisit();
		}
	}

	function bookVisit() {
		const slotFirst = bookings.getNewDoctorFlow;
		recordPatientSelectevent(
			stores,
			bookings.selectedPatientDetails.patientData,
			0,
		);
		return run({
			async send() {
				const { rel_id } = bookings.selectedPatientDetails.patientData ?? {};
				const passport = passportOf(rel_id);
				Object.assign(bookings.selectedPatientDetails, passport);
				const request = {
					...place(),
					insuranceApplied: state.isIsurenceApplied,
					is_travel: passport !== undefined,
				};
				return fromPrebook(
					await (slotFirst
						? bookings.sessionPrebook(request)
						: bookings.preBookAppointment(request)),
				);
			},
			booked(outcome) {
				const byReference =
					service === Service.HOME_VISIT_PROVIDER || (onVideo && !slotFirst);
				toPayment({
					...outcome,
					bookingid: byReference ? outcome.ref_id : outcome.bookingid,
				});
			},
			free: toConfirmation,
			taken: {
				leave() {
					single.setPatientAside();
					if (slotFirst || bookings.getforPharamacy) {
						bookings.paymentFailed = true;
						pop();
					} else if (params.isFromFamilyDoctor)
						navigation.navigate("FamilyDoctor");
					else backToResults(stores);
				},
			},
		});
	}

	async function askForCaregiver(): Promise<Outcome> {
		const { lat, lng, currLocationDetails } = place();
		const { rel_id, symptomReason, reportAttachments, audioUrl } =
			bookings.selectedPatientDetails;
		const { status, message, data } = await bookings.careGiverPatientDetails({
			...bookings.getCareGiverTask,
			date: today(),
			rel_id,
			lat,
			lon: lng,
			addr: currLocationDetails,
			...(symptomReason && { reason: symptomReason }),
			media_attch: reportAttachments?.map(({ file_nme, url }) => ({
				file_name: file_nme,
				url,
			})),
			...(audioUrl && { voice_note: audioUrl }),
		});
		return { status: data?.status ?? status, message };
	}
	const toCaregiver = () => navigation.navigate("CaregiverConfirmation");

	const bookFollowUpApp = () =>
		run({
			send: async () => fromRecord(await bookings.bookfollowUp()),
			booked: toConfirmation,
			taken: { leave: closeForAnother },
		});

	const bookLabInstanstFollowup = () =>
		run({
			send: async () => fromRecord(await bookings.bookLabfollowUp()),
			booked({ app_id }) {
				bookings.setFollowUp({});
				bookings.setselectedPateintList([]);
				bookings.setInstuntconsultation_prd_id(null);
				navigation.navigate("WaitingToAccept", { app_id });
			},
			taken: { leave: closeForAnother },
		});

	const instuntconsultationApiCall = () =>
		run({
			async send() {
				const { dataStatus, ...rest } = await bookings.postInstantPrebook(
					bookings.instuntConsultationRequest(state.isIsurenceApplied),
				);
				return fromRecord({ ...rest, status: dataStatus });
			},
			booked: toPayment,
		});

	function bookEmploymentApi() {
		if (!talvo.hasChosenLocation) return say(getString("enter_location"));
		return run({
			async send() {
				const { lat, lng } = place();
				const { symptomReason, audioUrl } = bookings.selectedPatientDetails;
				const { error, status, message, response } =
					await bookings.preEmploymentPreBook({
						lat,
						lng,
						add: talvo.getLocation.currLocationDetails,
						reason: symptomReason ?? "",
						reason_att: audioUrl ?? "",
						relationId: authentication.getProfileData?.rel_id,
					});
				return { error, status, message, record: response };
			},
			booked: ({ record }) =>
				_gotowithparams(navigation, "PreEmploymentConfirmation", {
					response: record,
				}),
			taken: { leave: closeForAnother },
		});
	}

	function nextScreen() {
		const { selectedPatientDetails, getSlectedPatienList } = bookings;
		const fixed = Boolean(bookings.getSelectedPatient.fn);
		if (!fixed && !selectedPatientDetails.patientData) {
			state.isPatientNotSelected = true;
			return show();
		}
		if (getSlectedPatienList.length && !bookings.isForchronicDisease)
			return bookLabInstanstFollowup();
		// Also where its patient stands in a list: there is nobody else in it.
		if (bookings.getfollowupreq.id) return bookFollowUpApp();
		if (!fixed) bookings.setReferalAppId("");
		const certifiable =
			!fixed &&
			bookings.productId === PRODUCT_ID.COVID_TEST &&
			categoriesOf(bookings.doctorBio)[0]?.is_travel_cert;
		return askTravel(
			certifiable ? [selectedPatientDetails.patientData?.rel_id] : [],
		);
	}

	// Several people

	type Kind = "tasks" | "tests" | "packages";
	type Person = BookingRequest & Partial<Record<Kind, unknown[]>>;

	/** Each person once, with everything that is booked for them. */
	function perPerson(): BookingRequest[] {
		const people = new Map<string, Person>();
		state.selectedList.forEach((item, index) => {
			if (!countOf(item)) return;
			const [kind, id] = bookedAs(item);
			for (const rel_id of item.selectedRIds ?? []) {
				const person = people.get(rel_id) ?? personOf(rel_id, index);
				people.set(rel_id, person);
				person[kind] = [...(person[kind] ?? []), id];
			}
		});
		return [...people.values()];
	}

	function bookedAs(item: ChosenItem): [Kind, id: unknown] {
		if (state.isForVaccine)
			return [
				"tasks",
				state.isfromAppointment ? item.tsk_id : (item.id ?? item.tsk_id),
			];
		return isPackage(item) ? ["packages", item.pkg_id] : ["tests", item.tst_id];
	}

	function personOf(rel_id: string, index: number): Person {
		const isThey = (patient: { rel_id?: string }) => patient.rel_id === rel_id;
		recordPatientSelectevent(stores, state.patientsList.find(isThey), index);
		const known = bookings.getSelectedLabtechPatientList.find(isThey);
		return {
			rel_id,
			...(state.isfromAppointment && known && { bkd_id: known.bkd_id }),
			...(!state.isForVaccine && travelOf(rel_id)),
		};
	}

	function ofReferral(): BookingRequest[] {
		const { testReq, pacakgeReq } = bookings.getMultiBrowseReq;
		const patient = bookings.getSelectedPatient;
		recordPatientSelectevent(stores, patient, 0);
		return [
			{
				rel_id: patient.rel_id,
				tests: Object.keys(testReq),
				packages: Object.keys(pacakgeReq),
				...travelOf(patient.rel_id),
			},
		];
	}

	function callPrebookApi() {
		const adds = state.isfromAppointment;
		// What is added comes with its visit.
		if (!adds && !talvo.hasChosenLocation)
			return say(getString("enter_location"));
		// A time that is taken, or a payment given up, leads back to the labs for these counts.
		if (state.isModifiedCount && !adds) several.updateStore();
		if (!state.isfromRefralFlow) bookings.setReferalAppId("");
		const people = state.isfromRefralFlow ? ofReferral() : perPerson();
		return run({
			async send() {
				const { symptomReason, audioUrl, reportAttachments } =
					bookings.selectedPatientDetails;
				const request = {
					...place(),
					isForVaccine: state.isForVaccine,
					reason: symptomReason ?? "",
					reason_att: audioUrl ?? "",
					curr_medi_att: reportAttachments,
					is_travel: state.certified.length > 0,
					multi_pkg_tst: people,
				};
				return fromPrebook(
					await (adds
						? bookings.addMoreTestsPackage(request)
						: bookings.multiPatientPreBook(request)),
				);
			},
			booked(outcome) {
				if (adds) {
					bookings.setSelectedMultiLabList([], 0);
					bookings.setCovidVaccineList([], 0);
				}
				toPayment(outcome);
			},
			taken: adds
				? {
						status: NOT_ADDED,
						duration: 3000,
						leave() {
							bookings.refreshPage = true;
							pop(2);
						},
					}
				: { leave: closeForAnother },
		});
	}

	function nextScreenMultiPatient() {
		const lacking = state.isfromRefralFlow
			? undefined
			: several.firstIncomplete();
		if (lacking !== undefined) return show(lacking);
		if (state.isfromRefralFlow) {
			const patient = bookings.getSelectedPatient;
			return askTravel(bookings.isreferalTravelNeeded ? [patient.rel_id] : [], [
				patient,
			]);
		}
		return askTravel(
			// Whoever may take several items is not asked.
			bookings.getAllowPatient
				? []
				: state.selectedList.flatMap((item) =>
						countOf(item) && item.is_travel_cert
							? (item.selectedRIds ?? [])
							: [],
					),
		);
	}

	return {
		onContinuePressed() {
			if (state.busy || !navigation.isFocused()) return;
			if (common.isAudioRecording) return say(getString("recorder_playing"));
			return state.isfromRefralFlow && state.asksFirst ? askFirst() : goOn();
		},
		goOn,

		travel: {
			isCertificateNeeded(needed: boolean) {
				if (needed && state.travelling) {
					state.travelling.step = "passports";
					return;
				}
				state.travelling = undefined;
				send();
			},
			/** Closed without an answer, nothing is booked; a referral is, without a certificate. */
			close() {
				state.travelling = undefined;
				if (state.isfromRefralFlow) send();
			},
			back(typed?: TravelPassportEntry[]) {
				if (state.busy) return;
				if (typed) state.travellers = typed;
				state.travelling = undefined;
			},
			updateTravelList(list: TravelPassportEntry[]) {
				if (state.busy) return;
				state.travellers = list;
				state.certified = state.travelling?.rel_ids ?? [];
				send();
				// Something else was missing, which the page says.
				if (!state.busy) state.travelling = undefined;
			},
		},
	};

	async function askFirst() {
		const patient = await single.fixedPatient();
		if (patient)
			runInAction(() => (state.questioned = { patient, goesOn: true }));
	}

	function goOn() {
		if (state.isForEmployment) return bookEmploymentApi();
		if (state.multiPatient) return nextScreenMultiPatient();
		const instant = onVideo && bookings.instuntconsultation_prd_id;
		if (!instant) return nextScreen();
		if (bookings.selectedPatientDetails.patientData)
			return instuntconsultationApiCall();
		state.isPatientNotSelected = true;
		show();
	}
}
