import type {
	BookingRequest,
	ConfirmationRecord,
	Prebooked,
} from "../../services/bookings";
import * as api from "../../services/bookings";
import type { ResponseEnvelope } from "../../services/client";
import type { Point, ProviderRecord, Slot } from "../../services/search";
import * as searchApi from "../../services/search";
import {
	type CodedResult,
	coded,
	type FlaggedResult,
	flagged,
	type PlainResult,
	plain,
} from "./forms";
import type { Requests } from "./requests";
import type { BookingState } from "./state";

interface Reference {
	ref_id?: string;
	bookingid?: string;
	source?: unknown;
}
interface Instant {
	apnt_id?: string;
}

/** A day without a free time tells so in words and a picture. */
interface DaySlots extends FlaggedResult<Slot[]> {
	messageBold?: string;
	img?: string;
}

/** The whole answer, for calls whose fields stand beside `data`. */
const whole = (body: unknown) => ({ response: body });
/** Two hubs put the confirmation's fields beside the envelope's own. */
const onTop = (body: ConfirmationRecord) => ({ data: body });
/** Lists that bring the words of their page. */
const titled = {
	tells: "message",
	adds: ({ title, search_place_holder }: Record<string, unknown>) => ({
		title,
		placeholder: search_place_holder,
	}),
} as const;
const asResponse = ({ data, message }: ResponseEnvelope) => ({
	data: undefined,
	response: data,
	message,
});

export function calls(state: BookingState, requests: Requests) {
	return {
		// Providers.

		getBiodataOfDoc: (body: BookingRequest) =>
			plain<ProviderRecord>(state, () => searchApi.GetBioOfDoc(body), {
				tells: "message",
				keeps({ data }) {
					state.doctorsBioData = { ...state.doctorsBioData, ...data };
				},
				adds: ({ data }) => ({ responce: data }),
			}),
		getTimeSlots: (body: Parameters<typeof searchApi.GetTimeSlots>[0]) =>
			plain(state, () => searchApi.GetTimeSlots(body), {
				tells: "message",
				keeps(answer) {
					state.timeSlots = answer.slots;
				},
			}),
		appointmentReview: (body: BookingRequest) =>
			coded(state, () => api.GetAppointmentReview(body), { tells: "desc" }),
		/** `response.status` tells: 1000 within reach, 1001 too far. */
		checkDistance: (places: { origin: Point; dest: Point }) =>
			plain<unknown>(state, () => searchApi.BookAgainCheckDistence(places), {
				always: whole,
			}) as Promise<PlainResult<ResponseEnvelope>>,
		addFavorite: (choice: { uid?: string; favourite: boolean }) =>
			flagged(state, () => searchApi.AddFavourite(choice), {
				tells: "desc",
				adds: ({ desc, message }) => ({ message: desc || message }),
			}),
		/** Whoever looks after a chronic condition from now on. */
		assignDoctor: (doctor: { emp_id?: string }) =>
			plain(state, () => api.assignDoctor(doctor)),
		getEclinicList: () =>
			flagged(state, () => searchApi.GetEclinicList(), {
				tells: "desc",
				adds: whole,
			}) as unknown as Promise<{
				status: boolean;
				error: boolean;
				message?: string;
				response?: searchApi.ClinicEnvelope;
			}>,

		// Tasks, treatments, questions, prices.

		getNurseTaskList: (body: BookingRequest) =>
			flagged(state, () => api.GetNurseTaskList(body), {
				tells: "desc",
				adds: (answer) => ({ response: answer, title: answer.title }),
			}) as unknown as Promise<{
				status: boolean;
				error: boolean;
				message?: string;
				title?: string;
				response?: api.NurseTaskEnvelope;
			}>,
		/** Lab packages, and single tests by category. */
		labTechApi: (body: { utid: string }) =>
			plain(state, () => api.LabTechApi(body), titled),
		/** What can be added to an appointment. */
		apptFollowupMultiLabTechApi: (body: BookingRequest) =>
			plain(state, () => api.apptFollowupMultiLabTechApi(body), titled),
		getTasksList: (body: { utid: string }) =>
			flagged(state, () => api.GetTaskList(body), { tells: "desc" }),
		getQuestionnaireList: (body: { prod_id: string }) =>
			coded(state, () => api.getQuestionnaireList(body)),
		saveQuestionnaire: (body: BookingRequest) =>
			coded(state, () => api.saveQuestionnaireList(body)),
		getInsurancePrice: (body: BookingRequest) =>
			coded(state, () => api.getInusrancePriceDetails(body)),
		getInsurancePriceNewInstunce: (body: BookingRequest) =>
			coded(state, () => api.getInusrancePriceDetailsInstant(body)),
		getReferalList: () => plain(state, () => api.ReferalListApi()),

		// The confirmation of a paid booking, by service.

		postBookAppointment: (body: Reference) =>
			coded<ConfirmationRecord>(
				state,
				() => api.PostbookAppointment({ ...body }),
				{ adds: onTop },
			),
		videopostBookAppointment: (body: Reference) =>
			coded<ConfirmationRecord>(state, () => api.videoPostbook({ ...body }), {
				adds: onTop,
			}),
		multipostBookAppointment: (body: Reference, homeVisit?: boolean) =>
			coded(state, () => api.MultiPostBookRes({ ...body }, homeVisit)),
		vaccinepostBookAppointment: (body: Reference) =>
			coded(state, () => api.VaccinePostBookRes({ ...body })),
		kvsPostBookAppointment: (body: Reference) =>
			coded(state, () => api.kvsPostBookAppointment({ ...body })),
		insRefPostBookApi: (body: Reference) =>
			coded(state, () => api.insRefPostBookApi({ ...body })),
		postBookSlot: (body: Reference, service?: number) =>
			coded(state, () => api.postBookSlot({ ...body }, service)),
		postBookBdp: (body: Reference) =>
			coded(state, () => api.postbookBdp({ ...body })),
		careGiverConfirmation: (body: Reference) =>
			coded(state, () => api.getCareGiverConfirmation({ ...body })),
		pharmacyBookConfirmation: (body: Reference) =>
			plain<ConfirmationRecord>(
				state,
				() => api.pharmacyBookConfirmation(body),
				{
					tells: "message",
					adds: ({ data, status }) => ({ data, status }),
				},
			),
		/** Who may join the follow-up of an earlier lab visit. */
		getLabPatientList: () =>
			coded(
				state,
				() =>
					api.LabPateintList({
						apnt_id:
							(state.newLabFollowup && state.chronicReq.cdm_lab_parent_id) ||
							(state.labAppId.length > 2
								? state.labAppId
								: state.followupreq.id),
					}),
				{ adds: asResponse },
			),
		/** A doctor looks at the results of a lab visit right away. */
		bookLabfollowUp: () =>
			coded(
				state,
				() =>
					api.bookLabFollowUp({
						parent_apnt_id: state.followupreq.id,
						rel_id: state.selectedPatientDetails.patientData?.rel_id,
						...requests.reason(),
						curr_medi_att: state.selectedPatientDetails.reportAttachments,
					}),
				{ adds: asResponse },
			),
		/** `data` is the whole answer: its own status counts, too. */
		careGiverPatientDetails: (body: BookingRequest) =>
			coded(
				state,
				() =>
					api.getCareGiverPatientDetails({
						...body,
						medi_pres_att: requests.forMedicalReq(),
					}),
				{ adds: (answer) => ({ data: answer }) },
			) as Promise<CodedResult<unknown>> as Promise<
				CodedResult<ResponseEnvelope>
			>,

		/** Gives back the time of a booking that will not be paid. */
		UnblockPrebookBookingSlot: (body: { ref_id?: string; prd_id?: string }) =>
			coded(state, () => api.UnblockSlotPrebook(body), {
				always: ({ msg }) => ({ message: msg }),
			}),

		// Visits: their free times, and moving them.

		/** Status 1001 is an answer too: nothing is free on that day. */
		selectDate: (
			body: BookingRequest,
			providerType?: string | number,
			reschedule?: boolean,
			video?: boolean,
		) =>
			flagged(
				state,
				() => api.dateSelect(body, providerType, reschedule, video),
				{
					accept: [1001],
					adds: ({ messageBold, img }) => ({ messageBold, img }),
				},
			) as Promise<DaySlots>,
		bookSlots: (body: BookingRequest, providerType?: string | number) =>
			flagged(state, () => api.bookSlots(body, providerType)),
		rescheduleBook: (
			body: BookingRequest,
			providerType?: string | number,
			video?: boolean,
		) => flagged(state, () => api.rescheduleBook(body, providerType, video)),

		// Instant consultation.

		postInstantPrebook: (body: BookingRequest) =>
			flagged<Prebooked>(state, () =>
				api.PostPrebookInstunt({
					...body,
					consult: state.fromLabflow || undefined,
					medi_pres_att: requests.forMedicalReq(),
				}),
			),
		waitingToacceptByDoctor: (body: Instant) =>
			flagged(state, () => api.WaitingToacceptByDoctor({ ...body })),
		retryInstuntConsultation: (body: Instant) =>
			flagged(state, () => api.RetryInstuntConsultation({ ...body })),
		cancellInstantConsultation: (body: Instant) =>
			flagged(state, () => api.CancellInstantConsultation({ ...body })),
		getConfirmationPageForInstunt: (body: Instant) =>
			flagged(state, () => api.GetConfirmation({ ...body }), { tells: "desc" }),
	};
}
