import * as api from "../../services/bookings";
import type { ResponseEnvelope } from "../../services/client";
import { getSeries, nurseSesnTaskList } from "../../services/homeCare";
import { GetFollowUpDoc, type SearchEnvelope } from "../../services/search";
import * as vaccination from "../../services/vaccination";
import { coded, rows, titled, whole, withIds } from "../forms";
import { ofLabVisit, type Requests } from "./requests";
import type { BookingState } from "./state";

/** Tells a refusal from no answer at all. */
const envelopeStatus = ({ status }: ResponseEnvelope) => ({ status });

const inWhole = { adds: whole };

/** Visits one by one, and the lists that bookings choose from. */
export function visitCalls(state: BookingState, requests: Requests) {
	const flow = rows(state);
	return {
		// Sessions of a series, and moving a visit.
		/** Status 1001 is an answer too: nothing is free on that day. */
		selectDate: flow.flagged(api.dateSelect, {
			accept: [1001],
			adds: ({ messageBold, img }: { messageBold?: string; img?: string }) => ({
				messageBold,
				img,
			}),
		}),
		bookSlots: flow.flagged(api.bookSlots),
		rescheduleBook: flow.flagged(api.rescheduleBook),
		nurseSesnTaskList: flow.flagged(nurseSesnTaskList),
		getSessionDetails: flow.flagged(getSeries),
		changeSlot: flow.flagged(api.slotSelect),
		setAllSessionSlot: flow.flagged(
			(body: api.BookingRequest, physiotherapy?: boolean) =>
				(physiotherapy ? api.allSlots : api.allSession)(body),
			inWhole,
		),
		confirmVisit: flow.flagged(
			(body: api.BookingRequest, physiotherapy?: boolean) =>
				(physiotherapy ? api.cnfrmSlot : api.cnfrmVisit)(body),
			inWhole,
		),

		// Tests, packages, tasks, treatments.
		multiLabTechApi: flow.plain(api.multiLabTechApi, {
			...titled,
			always: envelopeStatus,
		}),
		/** What can be added to an appointment. */
		apptFollowupMultiLabTechApi: flow.plain(api.apptFollowupMultiLabTechApi, {
			...titled,
			always: envelopeStatus,
		}),
		/** Lab packages, and single tests by category. */
		labTechApi: flow.plain(api.LabTechApi, titled),
		labTechPackages: flow.plain(api.getLabTechPackages, {
			always: envelopeStatus,
		}),
		getNurseTaskList: flow.flagged(api.GetNurseTaskList, {
			tells: "desc",
			adds: (answer: api.NurseTaskEnvelope) => ({
				response: answer,
				title: answer.title,
			}),
		}),
		getLabTest: flow.plain(api.getLabTest, {
			adds: ({ hmvFee, tax }: { hmvFee?: number; tax?: number }) => ({
				hmvFee,
				tax,
			}),
		}),
		getPackageGroup: flow.coded(api.getPackageGroup),
		getPackageDetails: flow.coded(api.getPackageDetails),
		getTasksList: flow.flagged(api.GetTaskList, { tells: "desc" }),

		// Children's vaccination.
		getKidsVaccinelist: flow.coded(vaccination.getvaccinelist, {
			adds: ({ enable_insurance }: { enable_insurance?: boolean }) => ({
				enable_insurance,
			}),
		}),
		vaccinationHistory: flow.coded(vaccination.vaccinationHistory),
		getVaccineNamelist: flow.coded(vaccination.getvaccineNamelist),
		addVaccineCertificate: flow.coded(vaccination.addVaccineCertificate),
		remindKidsVacc: flow.coded(vaccination.remindKidsVacc),
		getKidsVacinationListV2: flow.coded(vaccination.getKidsVacinationListV2),
		getKidsVacinationDetailsV2: flow.coded(
			vaccination.getKidsVacinationDetailsV2,
		),
		getKidsVidizadData: flow.coded(vaccination.getKidsVidizad),

		// Referrals.
		getReferalList: flow.plain(api.ReferalListApi),
		getPendingRefferalDetails: flow.coded(api.getPendingRefferalDetails),
		updateReferralItem: flow.coded(api.updateReferralCard),
		updateReferralStatus: flow.coded(api.updateReferralStatus),

		// Follow-ups.
		getFollowUpDoctor: flow.plain(GetFollowUpDoc, {
			tells: "message",
			adds: ({ data }: SearchEnvelope) => ({ data }),
			refuses: (answer) => ({ data: answer }),
		}),
		getFollowUpPrebook: flow.plain(api.GetFollowUpPreBook, {
			tells: "message",
			always: (answer) => ({ data: answer }),
		}),
		postFollowBookAppointment: flow.coded(api.postFollowBookAppointment, {
			adds: (answer: ResponseEnvelope) => ({ data: answer }),
		}),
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
						...requests.sharedReports(),
					}),
				{ refuses: withIds },
			),
		/** Who may join the follow-up of an earlier lab visit. */
		getLabPatientList: () =>
			coded(state, () =>
				api.LabPateintList({
					apnt_id:
						(state.newLabFollowup && state.chronicReq.cdm_lab_parent_id) ||
						(ofLabVisit(state) ? state.labAppId : state.followupreq.id),
				}),
			),
	};
}
