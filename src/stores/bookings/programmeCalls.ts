import type { BookingRequest } from "../../services/bookings";
import * as api from "../../services/bookings";
import type { ResponseEnvelope } from "../../services/client";
import * as homeCare from "../../services/homeCare";
import { postPreEmpSlots } from "../../services/search";
import { coded, rows } from "../forms";
import type { Requests } from "./requests";
import type { BookingState } from "./state";

/** What is booked as a package or a programme, and the two steps that many bookings share: health questions and insurance prices. */
export function programmeCalls(state: BookingState, requests: Requests) {
	const flow = rows(state);
	return {
		// Caregivers.
		careGiverList: flow.coded(homeCare.getCareGiverList),
		careGiverDetails: flow.coded(homeCare.getCareGiverDetails),
		/** `data` is the whole answer: its own status counts, too. */
		careGiverPatientDetails: (body: BookingRequest) =>
			coded(
				state,
				() =>
					homeCare.getCareGiverPatientDetails({
						...body,
						medi_pres_att: requests.forMedicalReq(),
					}),
				{ adds: (answer: ResponseEnvelope) => ({ data: answer }) },
			),

		// Blood donation.
		getBloodBenfits: flow.coded(api.getHealthBenfitsData),
		getBloodDetails: flow.coded(api.getBloodDetailsData),
		getEnrollDetails: flow.coded(api.getEnrollDetailsData),
		getBloodQuestionList: flow.coded(api.getBloodQuestionerList),
		/** Status 1001 is an answer too: this person may not give blood. */
		saveBloodQuestionnaire: flow.coded(api.verifyBloodQuestion, {
			accept: [1001],
		}),

		// Checks before an employment.
		preEmpVerifyVoucher: flow.plain(api.postVerifyVoucher, {
			tells: "message",
			always: ({ status }) => ({ status }),
			refuses: () => ({ response: {} }),
		}),
		preEmpSlotsDetail: flow.plain(postPreEmpSlots, {
			always: (answer) => ({ response: answer, status: answer.status }),
		}),

		// Wellness for companies.
		getWellnesslist: flow.coded(api.getcorporatelist),
		getWellnessDetails: flow.coded(api.getWellnessDetails),
		getInsuranceProvider: flow.coded(api.getInsuranceProvider),
		sumbitWellnessRequestForm: flow.coded(api.sumbitWellnessRequest),

		// Health questions about a patient.
		getQuestionnaireList: flow.coded(api.getQuestionnaireList),
		saveQuestionnaire: flow.coded(api.saveQuestionnaireList),

		// What the patient's insurance leaves to pay.
		getInsurancePrice: flow.coded(api.getInusrancePriceDetails),
		getInsurancePriceNewInstunce: flow.coded(
			api.getInusrancePriceDetailsInstant,
		),
		getKidsInsurancePrice: flow.coded(api.getKidsInusrancePriceDetails),

		// Health programmes, weight loss, symptoms.
		getNewMyProgramList: flow.coded(api.getNewMyProgramList),
		getNewMyProgramDetails: flow.coded(api.getNewMyProgramDetails),
		getConsultationDetails: flow.coded(api.getConsultationDetails),
		getFollowUpServiceDetails: flow.coded(api.getFollowUpServiceDetails),
		getWeightLossJourney: flow.coded(api.getWeightLossJourney),
		symptomList: flow.coded(api.symptomList),
		symptomDetails: flow.coded(api.symptomDetails),
	};
}
