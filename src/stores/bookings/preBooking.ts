import { runInAction } from "mobx";
import type { BookingRequest, Prebooked } from "../../services/bookings";
import * as api from "../../services/bookings";
import type { Answer, ResponseEnvelope } from "../../services/client";
import { LOG_EVENT } from "../../utility/analytics";
import { ServicesType as Service, USER_TYPE } from "../../utility/enums";
import { serverFlow } from "../flow";
import { type CodedResult, coded, textOf, UNANSWERED, withIds } from "../forms";
import { enrolled, kindOf } from "./kinds";
import { isDefaultLocation, localityOf, type Requests } from "./requests";
import type { BookingState } from "./state";

export interface PrebookResult extends Prebooked {
	status: boolean;
	error: boolean;
	message?: string;
	/** The server's own status: 1003 the slot is taken, 1008 nothing to pay; or `UNANSWERED`. */
	dataStatus: number;
	unanswered?: boolean;
}

/** Where the visit takes place. */
export interface VisitPlace {
	lat?: string | number;
	lng?: string | number;
	currLocationDetails?: string;
}

export interface PrebookArguments extends VisitPlace {
	insuranceApplied?: boolean;
	is_travel?: boolean;
}

export interface SeveralPatients extends VisitPlace {
	isForVaccine?: boolean;
	reason?: string;
	reason_att?: string;
	curr_medi_att?: api.ReportAttachment[];
	is_travel?: boolean;
	/** One entry for each patient, with what is booked for them. */
	multi_pkg_tst: BookingRequest[];
}

interface Options {
	build: () => BookingRequest | Promise<BookingRequest>;
	book: (
		body: BookingRequest,
	) => ReturnType<typeof api.PrebookAppointment> | undefined;
	/** Logs "event_review_screen". */
	logs?: boolean;
	/** Adds items to a visit that stands already. */
	adds?: boolean;
	/** What a refusal tells the user first. */
	tells?: "desc" | "message";
	/** Of several patients the reference is also the booking's id. */
	byReference?: boolean;
}

export function preBooking(state: BookingState, requests: Requests) {
	async function prebook({
		build,
		book,
		logs,
		adds,
		tells,
		byReference,
	}: Options) {
		const own = state.current;
		let sent: BookingRequest = {};
		const ids = (data?: Prebooked): Prebooked =>
			byReference
				? { bookingid: data?.ref_id }
				: { bookingid: data?.bookingid, ref_id: data?.ref_id };
		const result = await serverFlow<Prebooked, Prebooked>(
			state,
			async () => {
				sent = await build();
				const answer = await state.inBooking(own, () => book(sent));
				if (!answer) throw new Error("This service cannot be booked here");
				return answer;
			},
			{
				success({ data, status }) {
					// Cancelling this payment shall give the time back, unless the visit stood before.
					own.isAddmore = adds === true;
					return {
						status: true,
						...ids(data),
						paymentLink: data?.paymentLink,
						dataStatus: status,
					};
				},
				refusal: (body) => ({
					status: false,
					message: textOf(body, tells),
					...ids(body.data),
					dataStatus: body.status,
				}),
				failure: { status: false, dataStatus: UNANSWERED },
			},
		);
		if (!result.error && logs)
			LOG_EVENT("event_review_screen", requests.eventReqBody(sent));
		return result as unknown as PrebookResult;
	}

	const patient = () => state.selectedPatientDetails;
	const patientId = () => patient().patientData?.rel_id;
	const facility = () => state.doctorBio?.hp?.eid ?? null;

	const getPreBookRoute = (body: BookingRequest) => {
		const { book = api.PrebookAppointment, referral } = kindOf(state._service);
		return (state.isForInsuranceReferal ? referral?.book : book)?.(body);
	};

	return {
		getPreBookRoute,

		/** Takes the chosen slot for one patient. */
		preBookAppointment: (place: PrebookArguments) =>
			prebook({
				build: () =>
					requests.bookingRequestBody(
						place.lat,
						place.lng,
						place.currLocationDetails,
						place.insuranceApplied,
						place.is_travel,
					),
				book: getPreBookRoute,
				logs: true,
			}),

		multiPatientPreBook: (booking: SeveralPatients) =>
			prebook({
				async build() {
					const own = state.current;
					const is_default_location = await isDefaultLocation();
					const { isForVaccine, currLocationDetails: add } = booking;
					return state.inBooking(own, () => ({
						stid: state._serviceId,
						date: requests.bookingDay(),
						emp_type_id: state._empTypeId,
						...requests.chosenSlot(),
						eid: facility(),
						gnd: state.gender,
						lat: booking.lat,
						lon: booking.lng,
						source: state.trackingIdSource,
						locality: localityOf(add),
						is_default_location,
						add,
						...(isForVaccine
							? {
									multi_tasks: booking.multi_pkg_tst,
									curr_medi_att: booking.curr_medi_att,
								}
							: {
									multi_pkg_tst: booking.multi_pkg_tst,
									has_packages: false,
									relative: true,
								}),
						patient_inst: [],
						reason: booking.reason,
						reason_att: booking.reason_att,
						prd_id: state.productId,
						steps_count: requests.steps(),
						referral_apnt_id: requests.referringAppointment(),
					}));
				},
				book: booking.isForVaccine
					? api.MultiVaccinePreBookRes
					: api.MultiPreBookRes,
				byReference: true,
			}),

		addMoreTestsPackage: (booking: SeveralPatients) =>
			prebook({
				build: () => ({
					[booking.isForVaccine ? "multi_tasks" : "multi_pkg_tst"]:
						booking.multi_pkg_tst,
					reason: booking.reason,
					reason_att: booking.reason_att,
					apnt_id: state.previousAppointentId,
					steps_count: requests.steps(),
				}),
				book: booking.isForVaccine ? api.AddMoreTasks : api.AddMoreTestsPackage,
				byReference: true,
				adds: true,
				tells: "message",
			}),

		preBookBdpAppointemnt: ({ lat, lng, currLocationDetails }: VisitPlace) =>
			prebook({
				build() {
					const { end_tym, strt_tym } = requests.chosenSlot();
					return {
						gnd: state.gender,
						lat,
						lon: lng,
						locality: localityOf(currLocationDetails),
						date: requests.bookingDay(),
						end_tym,
						strt_tym,
						eid: facility(),
						...(enrolled(state)
							? { sub_id: state.bloodSubid }
							: {
									multi_pkg_tst: [
										{ rel_id: patientId(), pkgs: state.bloodPckgid },
									],
									...sessionNotes(),
								}),
						source: state.trackingIdSource,
					};
				},
				book: api.prebookBdp,
				logs: true,
				tells: "message",
			}),

		PreBookSubscrb: (physiotherapy: boolean) =>
			prebook({
				build: () => ({
					...state.sessionRequest,
					...sessionNotes(),
					rel_id: patientId(),
					referral_apnt_id: requests.referringAppointment(),
				}),
				book: physiotherapy ? api.physioSubscrbSlot : api.nurseSubscrbSlot,
				logs: true,
				tells: "message",
			}),

		/** For bookings whose slot was chosen before everything else. */
		sessionPrebook: (place: PrebookArguments) =>
			prebook({
				build() {
					const refill = state.forPharamacy;
					const ofDoctor = kindOf(state._service).utid === USER_TYPE.DOCTOR;
					return {
						...state.sessionPrebookreq,
						referral_apnt_id: requests.referringAppointment(),
						...(refill && {
							source: state.trackingIdSource,
							gnd: state.gender,
							date: state.searchForDate,
							is_medical_refill: true,
						}),
						...(state._service !== Service.VIDEO_CONSULTATION && {
							lat: place.lat,
							lon: place.lng,
							locality: localityOf(place.currLocationDetails),
							add: place.currLocationDetails,
						}),
						...(ofDoctor && {
							insured: place.insuranceApplied,
							pre_consult: state.consultDoctor,
							consult_type: state.consultDoctor ? state.consultType : undefined,
							lab_apnt_id: state.labAppId || undefined,
						}),
						pid: patientId(),
						curr_medi_att: patient().reportAttachments,
						...requests.reason(),
						medi_pres_att: requests.forMedicalReq(),
					};
				},
				book: (body) =>
					state.forPharamacy
						? api.bookPharmacySlot(body)
						: kindOf(state._service).slotFirst?.book(body),
				logs: true,
			}),

		preEmploymentPreBook: (booking: {
			lat?: string | number;
			lng?: string | number;
			add?: string;
			reason?: string;
			reason_att?: string;
			relationId?: string;
		}) =>
			numbered(() => {
				const { slt_id, strt_tym, end_tym } = requests.chosenSlot();
				return api.preEmpBook({
					stid: state._serviceId,
					date: requests.bookingDay(),
					emp_type_id: state._empTypeId,
					slt_id,
					end_tm: end_tym,
					st_tm: strt_tym,
					enty_id: facility(),
					reason: booking.reason,
					voice_note: booking.reason_att,
					lat: booking.lat,
					lon: booking.lng,
					gndr: state.gender,
					locality: booking.add,
					pid: booking.relationId,
					prd_id: state.productId,
					voucher_code: state.preEmpUserDetail.code,
					srvc_id: state.preEmpUserDetail.srvc_id,
					steps_count: requests.steps(),
				});
			}),

		/** A follow-up costs nothing: it is booked at once. */
		bookfollowUp: () =>
			numbered(() =>
				api.bookFollowUp({
					date: requests.bookingDay(),
					...requests.chosenSlot(),
					parent_apnt_id: state.followupreq.id,
					...requests.slotLength(),
					source: state.trackingIdSource,
					...requests.reason(),
					curr_medi_att: patient().reportAttachments,
					...requests.sharedReports(),
				}),
			),
	};

	function sessionNotes() {
		const { reason, reason_att } = requests.reason();
		return {
			reason,
			vce_note: reason_att,
			drg_htry: patient().reportAttachments,
			...requests.sharedReports(),
			steps_count: requests.steps(),
		};
	}

	async function numbered(
		call: () => Promise<Answer<ResponseEnvelope<Prebooked>>>,
	): Promise<CodedResult<Prebooked>> {
		const own = state.current;
		const result = await coded(state, call, {
			adds: ({ data, message }) => ({
				data: undefined,
				response: data,
				message,
			}),
			refuses: withIds,
		});
		if (!result.error) runInAction(() => (own.isAddmore = false));
		return result;
	}
}
