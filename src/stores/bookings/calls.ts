import type {
	BookingRequest,
	ConfirmationRecord,
} from "../../services/bookings";
import * as api from "../../services/bookings";
import type { ResponseEnvelope } from "../../services/client";
import type { ClinicEnvelope, ProviderRecord } from "../../services/search";
import * as searchApi from "../../services/search";
import { flagged, plain, rows, whole } from "../forms";
import type { Requests } from "./requests";
import type { BookingState } from "./state";

/** Two hubs put the confirmation's fields beside the envelope's own. */
const onTop = (body: ConfirmationRecord) => ({ data: body });
/** Providers, the confirmation of a paid booking, and the instant consultation. */
export function calls(state: BookingState, requests: Requests) {
	const flow = rows(state);
	const confirm = { adds: onTop };
	return {
		// Providers.

		getBiodataOfDoc(body: BookingRequest) {
			const own = state.current;
			return plain<ProviderRecord>(state, () => searchApi.GetBioOfDoc(body), {
				tells: "message",
				keeps({ data }) {
					own.doctorsBioData = { ...own.doctorsBioData, ...data };
				},
				adds: ({ data }) => ({ responce: data }),
			});
		},
		getTimeSlots: flow.plain(searchApi.GetTimeSlots, {
			tells: "message",
			keeps(answer) {
				state.timeSlots = answer.slots;
			},
		}),
		appointmentReview: flow.coded(api.GetAppointmentReview, { tells: "desc" }),
		/** `response.status` tells: 1000 within reach, 1001 too far. */
		checkDistance: flow.plain(searchApi.BookAgainCheckDistence, {
			adds: whole,
			refuses: whole,
		}),
		addFavorite: flow.flagged(searchApi.AddFavourite, {
			tells: "desc",
			adds: ({ desc, message }: ResponseEnvelope) => ({
				message: desc || message,
			}),
		}),
		getEclinicList: flow.flagged(searchApi.GetEclinicList, {
			tells: "desc",
			adds: whole<ClinicEnvelope>,
		}),

		// The confirmation of a paid booking, by service.

		postBookAppointment: flow.coded(api.PostbookAppointment, confirm),
		videopostBookAppointment: flow.coded(api.videoPostbook, confirm),
		multipostBookAppointment: flow.coded(api.MultiPostBookRes),
		vaccinepostBookAppointment: flow.coded(api.VaccinePostBookRes),
		kvsPostBookAppointment: flow.coded(api.kvsPostBookAppointment),
		insRefPostBookApi: flow.coded(api.insRefPostBookApi),
		postBookSlot: flow.coded(api.postBookSlot),
		postBookBdp: flow.coded(api.postbookBdp),
		careGiverConfirmation: flow.coded(api.getCareGiverConfirmation),
		pharmacyBookConfirmation: flow.plain(api.pharmacyBookConfirmation, {
			tells: "message",
			adds: ({ data, status }: ResponseEnvelope<ConfirmationRecord>) => ({
				data,
				status,
			}),
			refuses: ({ status }) => ({ status }),
		}),
		/** Gives back the time of a booking that will not be paid. */
		UnblockPrebookBookingSlot: flow.coded(api.UnblockSlotPrebook, {
			always: ({ msg }) => ({ message: msg }),
		}),

		// Instant consultation.

		postInstantPrebook: (body: BookingRequest) =>
			flagged(
				state,
				() =>
					api.PostPrebookInstunt({
						...body,
						consult: state.fromLabflow || undefined,
						medi_pres_att: requests.forMedicalReq(),
					}),
				{
					adds: ({ status }) => ({ dataStatus: status as number }),
					refuses: ({ status, data }) => ({
						dataStatus: status,
						response: data,
					}),
				},
			),
		waitingToacceptByDoctor: flow.flagged(api.WaitingToacceptByDoctor, {
			adds: () => ({ refused: false }),
			refuses: () => ({ refused: true }),
		}),
		retryInstuntConsultation: flow.flagged(api.RetryInstuntConsultation),
		cancellInstantConsultation: flow.flagged(api.CancellInstantConsultation),
		getConfirmationPageForInstunt: flow.flagged(api.GetConfirmation, {
			tells: "desc",
		}),
	};
}
