import type { AppointmentRecord } from "../../services/appointments";
import type { Stores } from "../../stores";
import { infoOf } from "../../stores/bookings/kinds";
import {
	PRODUCT_ID,
	SearchType,
	ServicesType,
	USER_TYPE,
} from "../../utility/enums";
import { insuredReferral, type ReferralRoad } from "../home/insuredReferral";
import type { CardActions } from "./cardActions";

const doctorOnVideo = infoOf(ServicesType.VIDEO_CONSULTATION);

/**
 * A condition has its own doctor, whose times are looked for, or else its clinics.
 * What this returns tells the results which of the two it is.
 */
export function followCondition(
	bookings: Stores["bookings"],
	doctor: string | undefined,
	request: Stores["bookings"]["chronicReq"],
	clinicIds?: unknown,
): number | undefined {
	bookings.setisForchronicDisease(true);
	bookings.serviceUsed = { booking_steps: 3, utid: USER_TYPE.DOCTOR };
	if (!doctor) {
		bookings.setServiceInfo(doctorOnVideo);
		bookings.setchronicReq({ clinicIds, ...request });
		return undefined;
	}
	bookings.setBookAgainInfo({ ...doctorOnVideo, employeeId: doctor });
	bookings.setchronicReq(request);
	return SearchType.FAVOURIT_DOCTOR;
}

/**
 * The bookings that begin at an appointment: a referral, a follow-up, a doctor who explains
 * results. The grouped list also knows lab visits that belong to a chronic condition.
 */
export function bookingActions(
	stores: Stores,
	road: ReferralRoad,
	{ grouped = false } = {},
) {
	const { bookings, socket } = stores;
	const { bookReferral, openResults } = insuredReferral(stores, road);

	/** Nothing of an earlier booking reaches the one that begins. */
	const beginning =
		(begin: (item: AppointmentRecord) => void) => (item: AppointmentRecord) => {
			bookings.resetBookingContext();
			// Most of them are consultations; the others say so themselves.
			bookings.productId = PRODUCT_ID.VIDEO_CONSULTATION;
			begin(item);
		};

	function openChronic(
		doctor: string | undefined,
		request: typeof bookings.chronicReq,
		clinicIds?: unknown,
	) {
		openResults(followCondition(bookings, doctor, request, clinicIds));
	}

	/** After a lab visit that a condition's doctor has asked for. */
	function openLabFollowUp(
		{ referred_doc, uid }: AppointmentRecord,
		request: typeof bookings.chronicReq,
	) {
		bookings.setNewLabFollowup(true);
		// The visit's own provider is the lab.
		openChronic(referred_doc || uid, request);
	}

	function openConditionOf({
		apnt_id,
		patientList = [],
		cdm_doctor,
		eclinic_ids,
	}: AppointmentRecord) {
		bookings.setselectedPateintList(patientList);
		openChronic(cdm_doctor, { cdm_lab_parent_id: apnt_id }, eclinic_ids);
	}

	return {
		onBookFromPending: bookReferral,

		BookfollowUp: beginning((item) => {
			const { apnt_id, utid, uid, eid, fn, ln, rel_name } = item;
			if (grouped && item.parent_followup)
				return openLabFollowUp(item, {
					cdm_lab_parent_id: item.parent_followup,
				});
			if (item.cdm) return openConditionOf(item);
			if (utid === USER_TYPE.LAB) return openInstantFollowUp(item);

			const visit = { id: apnt_id, fn, ln, rel_name };
			const sameProvider = {
				...doctorOnVideo,
				empTypeId: utid,
				employeeId: uid,
				eid,
			};
			socket.instuntConsultation = {};
			bookings.setFollowUp(visit);
			if (!grouped) bookings.selectedPatientData(visit);
			bookings.setBookAgainInfo(sameProvider);
			bookings.serviceUsed = {
				...sameProvider,
				booking_steps: grouped ? 3 : 2,
			};
			openResults(SearchType.BOOK_AGAIN);
		}),

		readresultdoctor: beginning((item) => {
			if (grouped && item.parent_readresult)
				return openLabFollowUp(item, {
					cdm_lab_parent_id: item.parent_readresult,
					read_result: true,
				});
			if (item.cdm) return openConditionOf(item);
			bookings.setLabAppId(item.apnt_id ?? "");
			bookings.setServiceInfo(doctorOnVideo);
			bookings.serviceUsed = { booking_steps: 4 };
			bookings.setStepIndex(1);
			road.open({ to: "SelectClinic" });
		}),

		readResult: beginning(({ read_result: { stid, clid, prd_id } = {} }) => {
			bookings.setServiceInfo({ ...doctorOnVideo, serviceId: stid });
			bookings.serviceUsed = { booking_steps: 3 };
			bookings.setClinicId(clid);
			bookings.setWeightLoss(true);
			bookings.productId = prd_id ?? "";
			openResults();
		}),
	} satisfies Partial<CardActions>;

	/** A doctor looks at a lab's results right away. */
	function openInstantFollowUp({ apnt_id, patientList }: AppointmentRecord) {
		bookings.setFollowUp({ id: apnt_id });
		bookings.setselectedPateintList(patientList ?? []);
		bookings.setServiceInfo({
			...doctorOnVideo,
			service: ServicesType.INSTUNTCONSULTSTION,
			// The servers of instant consultations know the kind of visit by its number.
			serviceId: ServicesType.VIDEO_CONSULTATION as unknown as string,
		});
		bookings.setInstuntconsultation_prd_id(PRODUCT_ID.VIDEO_CONSULTATION);
		bookings.serviceUsed = { booking_steps: 1 };
		bookings.setStepIndex(0);
		road.open({ to: "CommonPatientDetails" });
	}
}
