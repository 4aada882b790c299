import dayjs from "dayjs";
import type { BookingRequest, SharedReport } from "../../services/bookings";
import type { BrowseRequest } from "../../services/search";
import { ServicesType, USER_TYPE } from "../../utility/enums";
import { checkLocationPermission } from "../../utility/permissions";
import { kindOf } from "./kinds";
import type { Booking, BookingState } from "./state";

type Coordinate = string | number | undefined;

/** The whole text where it has no comma, of either script. */
export const localityOf = (address = "") => address.split(/[,،]/)[0];

/** A doctor shall read the results of a lab visit; the same goes for its id. */
export const ofLabVisit = ({ labAppId = "" }: Booking) => labAppId.length > 2;

/** The place that is sent stands for the app's own guess unless the device may tell where it is. */
export const isDefaultLocation = async () =>
	(await checkLocationPermission())?.status !== true;

/** What goes to the servers, built from the choices. An undefined value leaves its key out. */
export function requests(state: BookingState) {
	const filled = <T>(list: T[]) => (list.length ? list : undefined);

	function forMedicalReq(): SharedReport[] {
		const date_time = dayjs().locale("en").format("YYYY-MM-DD HH:mm");
		return state.medicalReportList.map(({ apnt_id, file_nme, url }) => ({
			apnt_id,
			file_nme,
			url,
			date_time,
		}));
	}

	/** What someone has chosen goes along with whatever they book; without a choice the keys stay out. */
	const sharedReports = () =>
		state.medicalReportList.length ? { medi_pres_att: forMedicalReq() } : {};

	function chosenSlot() {
		const { Slot } = state.doctorsBioData;
		return {
			slt_id: Slot?.slt_id ?? null,
			end_tym: Slot?.end_tym ?? null,
			strt_tym: Slot?.strt_tym ?? null,
		};
	}
	const slotLength = () => ({
		basic_dur: state.doctorsBioData.Slot?.basic_dur,
		slot_mul: state.doctorsBioData.Slot?.slot_mul,
	});
	/** The day that the slot was listed under, whatever day a list has moved on to since. */
	const bookingDay = () =>
		state.doctorsBioData.Slot?.day ?? state.searchForDate;
	const reason = () => ({
		reason: state.selectedPatientDetails.symptomReason || "",
		reason_att: state.selectedPatientDetails.audioUrl || "",
	});
	const steps = () =>
		(state.serviceUsed || undefined)?.booking_steps || undefined;
	const referringAppointment = () => state._referalAppId || undefined;

	function getBookingRequest(
		lat?: Coordinate,
		lng?: Coordinate,
	): BrowseRequest {
		const date = state.searchForDate;
		const gnd = state.gender;

		if (state.isForInsuranceReferal) {
			const visits: (string | undefined)[] = [USER_TYPE.NURSE, USER_TYPE.LAB];
			const byGender =
				state._service === ServicesType.HOME_VISIT_PROVIDER ||
				visits.includes(String(state._empTypeId));
			return {
				date,
				referral_id: state.refferalId,
				lng,
				lat,
				slot_duration: state._duration || undefined,
				gnd: byGender ? gnd : undefined,
				selectedItems: filled(state.selectedReferalList),
			};
		}

		const wanted = {
			date,
			emp_type_id: state._empTypeId,
			service_type_id: state._serviceId,
			lat,
			lng,
		};
		return kindOf(state._service).asks?.(state, wanted) ?? {};
	}

	/** One patient, one visit. */
	async function bookingRequestBody(
		...place: [
			lat?: Coordinate,
			lon?: Coordinate,
			address?: string,
			insured?: boolean,
			travel?: boolean,
		]
	): Promise<BookingRequest> {
		const own = state.current;
		const isDefault = await isDefaultLocation();
		return state.inBooking(own, () => visitRequest(isDefault, ...place));
	}

	function visitRequest(
		is_default_location: boolean,
		lat?: Coordinate,
		lon?: Coordinate,
		add?: string,
		insured?: boolean,
		travel?: boolean,
	): BookingRequest {
		const patient = state.selectedPatientDetails;
		const row = state.doctorBio;
		const base: BookingRequest = {
			stid: state._serviceId,
			date: bookingDay(),
			emp_type_id: state._empTypeId,
			...chosenSlot(),
			eid: row?.hp?.eid ?? null,
			...slotLength(),
			relative: patient.relation !== "Myself",
			pid: patient.patientData?.rel_id,
			...reason(),
			...sharedReports(),
			...(patient.reportAttachments?.length && {
				curr_medi_att: patient.reportAttachments,
			}),
			steps_count: steps(),
			...(state.showInsurnacePopup && { cid: state.categoryid, insured }),
			referral_apnt_id: referringAppointment(),
			...(travel && {
				passport_no: patient.passport_no,
				passport_fname: patient.passport_fname,
				passport_lname: patient.passport_lname,
				passport_dob: patient.passport_dob,
			}),
			is_default_location,
			source: state.trackingIdSource,
		};
		if (state.isForchronicDisease)
			Object.assign(base, {
				chronicDisease: !state.newLabFollowup || undefined,
				newLabFollowup: state.newLabFollowup,
				con_id: state.chronicReq.condition_id,
				con_type_id: state.chronicReq.condition_type_id,
				cdm_lab_parent_id: state.chronicReq.cdm_lab_parent_id,
				read_result: state.chronicReq.read_result,
			});

		const place = { lat, lon };
		const address = { ...place, locality: localityOf(add), add };
		const papers = {
			curr_medi_att: patient.reportAttachments,
			medi_pres_att: forMedicalReq(),
		};
		const visit = {
			place,
			papers,
			address,
			atHome: { ...address, ...papers },
			insured,
			travel,
		};
		const { sends, referral } = kindOf(state._service);
		return state.isForInsuranceReferal
			? {
					...base,
					referral_id: state.refferalId,
					selectedItems: filled(state.selectedReferalList),
					...referral?.sends(state, visit),
					referral_apnt_id: undefined,
				}
			: { ...base, ...sends?.(state, visit) };
	}

	return {
		getBookingRequest,
		bookingRequestBody,
		forMedicalReq,
		sharedReports,
		chosenSlot,
		slotLength,
		bookingDay,
		reason,
		steps,
		referringAppointment,

		/** What "event_review_screen" tells of a booking. */
		eventReqBody: (body: BookingRequest) => ({
			service_type_id: body.stid,
			date: body.date,
			emp_type_id: body.emp_type_id,
			slot_id: body.slt_id,
			slot_end_tym: body.end_tym,
			slot_strt_tym: body.strt_tym,
			hospital_id: body.eid,
			relative: body.relative,
			patient_relation_id: body.pid,
			reason_attachment: body.reason_att,
			reason: body.reason,
			doctor_id: body.emp_id,
			latitude: body.lat,
			longitude: body.lon,
			locality: body.locality,
			address: body.add,
		}),

		instuntConsultationRequest: (insured?: boolean): BookingRequest => ({
			stid: state._serviceId,
			prd_id: state.instuntconsultation_prd_id,
			...reason(),
			curr_medi_att: state.selectedPatientDetails.reportAttachments,
			steps_count: 2,
			emp_type_id: USER_TYPE.DOCTOR,
			pid: state.selectedPatientDetails.patientData?.rel_id,
			insured,
			share_all: false,
			is_medical_refill: state.forPharamacy,
		}),
	};
}

export type Requests = ReturnType<typeof requests>;
