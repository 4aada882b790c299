import dayjs from "dayjs";
import type { BookingRequest, SharedReport } from "../../services/bookings";
import type { BrowseRequest } from "../../services/search";
import { ServicesType, USER_TYPE } from "../../utility/enums";
import { checkLocationPermission } from "../../utility/permissions";
import type { Booking, BookingState } from "./state";

type Coordinate = string | number | undefined;

/** The whole text where it has no comma, of either script. */
export const localityOf = (address = "") => address.split(/[,،]/)[0];

/** A subscription of one character is the server's way to say that there is none. */
export const enrolled = ({ bloodSubid = "" }: BookingState) =>
	bloodSubid.length > 1;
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
		const prd_id = state.productId;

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

		const place = { lat, lng };
		const home = {
			date,
			emp_type_id: state._empTypeId,
			service_type_id: state._serviceId,
			...place,
		};
		const clinicOrDepartment = state._clinicId
			? { cli_id: state._clinicId }
			: { dept_id: state._deptId };
		const consulted =
			state.consultDoctor && state.consultPatient.isInsurance
				? state.consultPatient.rel_id
				: undefined;

		switch (state._service) {
			case ServicesType.VIDEO_CONSULTATION:
				return {
					date,
					cli_ids: state.symptomStore.cli_ids || undefined,
					rel_id: consulted,
					slot_duration: state._duration || undefined,
					...(state.isForchronicDisease
						? {
								cli_ids: state.chronicReq.clinicIds,
								emp_id: state.chronicReq.emp,
								chronicDisease: !state.newLabFollowup || undefined,
							}
						: clinicOrDepartment),
				};
			case ServicesType.HOME_VISIT_CONSULTATION:
				return { ...home, ...clinicOrDepartment };
			case ServicesType.HOME_VISIT_PROVIDER:
				return { date, lat, lon: lng, gnd, cid: state.categoryid };
			case ServicesType.PHYSIOTHERAPIST:
				return { ...home, treatments: state._treatments };
			case ServicesType.NURSE:
				return { ...home, tasks: state._tasks, gnd, prd_id };
			case ServicesType.LAB_TECHNICIAN:
				return {
					...home,
					gnd,
					tests: state.isPackage ? state._packages : state._tests,
					ispackage: state.isPackage,
					prd_id,
				};
			case ServicesType.MULTI_LAB:
				return {
					...home,
					gnd,
					is_multi_patient: true,
					ispackage: true,
					tests_obj: state.testReq,
					packages_obj: state.pacakgeReq,
					prd_id,
				};
			case ServicesType.COVID_VACCINE:
				return {
					...home,
					gnd,
					is_multi_patient: true,
					tasks: [],
					tasks_obj: state.tasksReq,
					prd_id,
				};
			case ServicesType.PRE_EMPLOYMENT:
				return {
					voucher_code: state.preEmpUserDetail.code,
					date,
					gndr: gnd,
					lat,
					lon: lng,
					prd_id,
				};
			case ServicesType.BLOOD_DONATION:
				return { pkg_id: state.bloodPckgid, date, lat, lon: lng, prd_id, gnd };
			case ServicesType.PHYSIOTHERAPIST_SESSION:
				return { date, treatments: state._treatments, ...place };
			case ServicesType.NURSE_SESSION:
				return {
					date,
					service_type_id: state._serviceId,
					tasks: state._tasks,
					gnd,
					...place,
					prd_id,
				};
			case ServicesType.KIDS_VACCINATION: {
				const child = state.selectedPatientDetails.patientData;
				return {
					date,
					pkg_id: state._packages,
					gnd,
					lat,
					lon: lng,
					rel_id: child?.rel_id,
					code: child?.provider_code,
					insured: state.isInsurance,
				};
			}
			default:
				return {};
		}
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
		address?: string,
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
		const visit = { ...place, locality: localityOf(address), add: address };
		const curr_medi_att = patient.reportAttachments;
		const medi_pres_att = forMedicalReq();
		const emp_id = row?.em?.uid ?? null;
		const share_all = state.shareFlag;
		const gnd = state.gender;
		const prd_id = state.productId;
		const patient_inst = row?.tst_inst;
		const cli_id = state._clinicId || undefined;

		/** Lab work of a referral, which both modes book alike. */
		const referredLab = {
			prd_id,
			...visit,
			gnd,
			has_packages: "false",
			referral_id: state.refferalId,
			relative: undefined,
			only_insured: state.isInsuranceCovered,
		};

		function referred(): BookingRequest {
			const referral_id = state.refferalId;
			const selectedItems = filled(state.selectedReferalList);
			const shared = { selectedItems, medi_pres_att, curr_medi_att };
			const only_insured = state.isInsuranceCovered;
			switch (state._service) {
				case ServicesType.VIDEO_CONSULTATION:
					return {
						...shared,
						emp_id,
						share_all,
						// Its patient may use an insurance that the list did not speak of.
						...(insured && { insured }),
						...place,
						referral_id,
						stid: undefined,
						emp_type_id: undefined,
					};
				case ServicesType.HOME_VISIT_CONSULTATION:
				case ServicesType.HOME_VISIT_PROVIDER:
					return {
						...shared,
						emp_id:
							state._service === ServicesType.HOME_VISIT_CONSULTATION
								? emp_id
								: undefined,
						eid: row?.entity_id,
						...visit,
						share_all,
						referral_id,
					};
				case ServicesType.PHYSIOTHERAPIST:
					return {
						...shared,
						emp_id,
						...visit,
						referral_id,
						only_insured,
						vce_note: "",
						drg_htry: [],
						stid: undefined,
						emp_type_id: undefined,
						eid: undefined,
						basic_dur: undefined,
						slot_mul: undefined,
						relative: undefined,
						is_default_location: undefined,
					};
				case ServicesType.NURSE:
					return {
						...shared,
						gnd,
						...visit,
						prd_id,
						patient_inst,
						referral_id,
						only_insured,
					};
				case ServicesType.LAB_TECHNICIAN:
					return { ...referredLab, selectedItems };
				default:
					return {};
			}
		}

		function direct(): BookingRequest {
			switch (state._service) {
				case ServicesType.VIDEO_CONSULTATION:
					return {
						emp_id,
						curr_medi_att,
						share_all,
						cli_id,
						insured,
						...place,
						wlp: state.weightLoss,
						pre_consult: state.consultDoctor,
						consult_type: state.consultDoctor ? state.consultType : undefined,
						lab_apnt_id: state.labAppId || undefined,
						medi_pres_att,
						is_symptom: Boolean(state.symptomStore.cli_ids),
						rebook_appid: state.rebookAppId || undefined,
					};
				case ServicesType.HOME_VISIT_CONSULTATION:
					return {
						emp_id,
						curr_medi_att,
						...visit,
						share_all,
						cli_id,
						medi_pres_att,
					};
				case ServicesType.HOME_VISIT_PROVIDER:
					return {
						cls_id: state.doctorsBioData.cls_id,
						eid: state.doctorsBioData.entity_id,
						dept_id: state.doctorsBioData.dept_id,
						curr_medi_att,
						...visit,
						share_all,
						gnd,
						stid: undefined,
						emp_type_id: undefined,
						medi_pres_att,
					};
				case ServicesType.PHYSIOTHERAPIST:
					return {
						emp_id,
						curr_medi_att,
						...visit,
						treatments: state._treatments,
						physio_video: state.isPhysioVideoAdded,
						medi_pres_att,
					};
				case ServicesType.NURSE:
					return {
						gnd,
						...visit,
						tasks: state._tasks,
						prd_id,
						curr_medi_att,
						patient_inst,
						medi_pres_att,
					};
				case ServicesType.LAB_TECHNICIAN:
					return {
						is_travel: travel,
						gnd,
						...visit,
						...(state.isPackage
							? { packages: state._packages }
							: { tests: state.prebookTests }),
						has_packages: state.isPackage,
						prd_id,
						patient_inst,
						curr_medi_att,
						wlp: state.weightLoss,
					};
				case ServicesType.KIDS_VACCINATION:
					return {
						gnd,
						...visit,
						packages: state._packages,
						curr_medi_att,
						insured,
						rel_id: patient.patientData?.rel_id,
						emp_type_id: undefined,
						stid: undefined,
						basic_dur: undefined,
						slot_mul: undefined,
						medi_pres_att,
					};
				case ServicesType.INSURANCE_REFERRAL:
					return referredLab;
				default:
					return {};
			}
		}

		return state.isForInsuranceReferal
			? { ...base, ...referred(), referral_apnt_id: undefined }
			: { ...base, ...direct() };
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
