import * as api from "../../services/bookings";
import type { BrowseRequest } from "../../services/search";
import * as search from "../../services/search";
import {
	SERVICE_TYPE_ID,
	ServicesType as Service,
	USER_TYPE,
} from "../../utility/enums";
import type { Bookings } from ".";
import type { BookingState } from "./state";

/** What a visit is booked with, whoever comes. */
interface Visit {
	place: api.BookingRequest;
	papers: api.BookingRequest;
	/** The place in words, too: someone has to find it. */
	address: api.BookingRequest;
	/** That, and the papers. */
	atHome: api.BookingRequest;
	insured?: boolean;
	travel?: boolean;
}

/** Who tells the free times, and who books one of them for one patient. */
interface Hub {
	times: typeof search.GetDoctorList;
	book: typeof api.PrebookAppointment;
	/** Besides what every booking says. */
	sends: (state: BookingState, visit: Visit) => api.BookingRequest;
	/** Once it is paid. */
	confirm?: (
		hubs: Bookings,
		paid: { ref_id?: string; source?: unknown },
	) => Promise<unknown>;
}

interface KindOfService extends Partial<Hub> {
	/** Who comes, or is called; nobody for what a pharmacy sells. */
	utid?: string;
	/** For which times; `wanted` is the day, the place and the kind of provider. */
	asks?: (state: BookingState, wanted: BrowseRequest) => BrowseRequest;
	/** Who books a time that was chosen before everything else. */
	slotFirst?: Pick<Hub, "book" | "confirm">;
	/** Of a referral that an insurance pays for. */
	referral?: Hub;
}

const clinicOrDepartment = (state: BookingState) =>
	state._clinicId ? { cli_id: state._clinicId } : { dept_id: state._deptId };
const byGender = ({ gender: gnd, productId: prd_id }: BookingState) => ({
	gnd,
	prd_id,
});
/** For hubs that say "lon". */
const byLon = ({ date, lat, lng: lon }: BrowseRequest) => ({ date, lat, lon });
const person = ({ doctorBio }: BookingState) => doctorBio?.em?.uid ?? null;

const session =
	(service: Service): Hub["confirm"] =>
	(hubs, { ref_id }) =>
		hubs.postBookSlot({ ref_id }, service);
const doctorSession = {
	book: api.doctorPrebook,
	confirm: session(Service.VIDEO_CONSULTATION),
};

/** Lab work of a referral. */
const referredLab: Hub["sends"] = (state, { address }) => ({
	...address,
	...byGender(state),
	has_packages: "false",
	referral_id: state.refferalId,
	relative: undefined,
	only_insured: state.isInsuranceCovered,
});

/** What the servers are asked for each kind of service, and how its booking goes. */
const kinds: Record<Service, KindOfService> = {
	[Service.VIDEO_CONSULTATION]: {
		utid: USER_TYPE.DOCTOR,
		times: search.GetDoctorList,
		asks: (state, { date }) => ({
			date,
			cli_ids: state.symptomStore.cli_ids || undefined,
			rel_id: consulted(state),
			slot_duration: state._duration || undefined,
			...(state.isForchronicDisease
				? {
						cli_ids: state.chronicReq.clinicIds,
						emp_id: state.chronicReq.emp,
						chronicDisease: !state.newLabFollowup || undefined,
					}
				: clinicOrDepartment(state)),
		}),
		book: api.videoprebook,
		sends: (state, { place, papers, insured }) => ({
			...place,
			...papers,
			insured,
			emp_id: person(state),
			share_all: state.shareFlag,
			cli_id: state._clinicId || undefined,
			wlp: state.weightLoss,
			pre_consult: state.consultDoctor,
			consult_type: state.consultDoctor ? state.consultType : undefined,
			lab_apnt_id: state.labAppId || undefined,
			is_symptom: Boolean(state.symptomStore.cli_ids),
			rebook_appid: state.rebookAppId || undefined,
		}),
		confirm: (hubs, { ref_id }) => hubs.videopostBookAppointment({ ref_id }),
		slotFirst: doctorSession,
		referral: {
			times: search.getReffaralDoctorslots,
			book: api.referalDoctorpreBook,
			sends: (state, { place, papers, insured }) => ({
				...place,
				...papers,
				emp_id: person(state),
				share_all: state.shareFlag,
				// Its patient may use an insurance that the list did not speak of.
				...(insured && { insured }),
				stid: undefined,
				emp_type_id: undefined,
			}),
		},
	},
	[Service.HOME_VISIT_CONSULTATION]: {
		utid: USER_TYPE.DOCTOR,
		times: search.GetDoctorVisitSearchResults,
		asks: (state, wanted) => ({ ...wanted, ...clinicOrDepartment(state) }),
		sends: (state, { atHome }) => ({
			...atHome,
			emp_id: person(state),
			share_all: state.shareFlag,
			cli_id: state._clinicId || undefined,
		}),
		slotFirst: doctorSession,
		referral: {
			times: search.getReffaralHomevisitslots,
			book: api.referalHomevisitPreBook,
			sends: (state, { atHome }) => ({
				...atHome,
				emp_id: person(state),
				eid: state.doctorBio?.entity_id,
				share_all: state.shareFlag,
			}),
		},
	},
	[Service.HOME_VISIT_PROVIDER]: {
		utid: USER_TYPE.DOCTOR,
		times: search.GetDoctorProviderSlots,
		asks: (state, wanted) => ({
			...byLon(wanted),
			gnd: state.gender,
			cid: state.categoryid,
		}),
		book: api.DoctorBookSlot,
		sends: (state, { atHome }) => ({
			...atHome,
			cls_id: state.doctorsBioData.cls_id,
			eid: state.doctorsBioData.entity_id,
			dept_id: state.doctorsBioData.dept_id,
			share_all: state.shareFlag,
			gnd: state.gender,
			stid: undefined,
			emp_type_id: undefined,
		}),
		confirm: (hubs, paid) => hubs.multipostBookAppointment(paid, true),
		referral: {
			times: search.getReffaralHomevisitslots,
			book: api.referalHomevisitPreBook,
			sends: (state, { atHome }) => ({
				...atHome,
				eid: state.doctorBio?.entity_id,
				share_all: state.shareFlag,
			}),
			confirm: (hubs, paid) => hubs.multipostBookAppointment(paid, true),
		},
	},
	[Service.PHYSIOTHERAPIST]: {
		utid: USER_TYPE.PHYSIO,
		times: search.PhysioResults,
		asks: (state, wanted) => ({ ...wanted, treatments: state._treatments }),
		sends: (state, { atHome }) => ({
			...atHome,
			emp_id: person(state),
			treatments: state._treatments,
			physio_video: state.isPhysioVideoAdded,
		}),
		slotFirst: {
			book: api.physioPrebook,
			confirm: session(Service.PHYSIOTHERAPIST_SESSION),
		},
		referral: {
			times: search.getReffaralPhysioslots,
			book: api.referalphysiopreBook,
			sends: (state, { atHome }) => ({
				...atHome,
				emp_id: person(state),
				only_insured: state.isInsuranceCovered,
				vce_note: "",
				drg_htry: [],
				stid: undefined,
				emp_type_id: undefined,
				eid: undefined,
				basic_dur: undefined,
				slot_mul: undefined,
				relative: undefined,
				is_default_location: undefined,
			}),
		},
	},
	[Service.NURSE]: {
		utid: USER_TYPE.NURSE,
		times: search.NurseResults,
		asks: (state, wanted) => ({
			...wanted,
			...byGender(state),
			tasks: state._tasks,
		}),
		sends: (state, { atHome }) => ({
			...byGender(state),
			...atHome,
			tasks: state._tasks,
			patient_inst: state.doctorBio?.tst_inst,
		}),
		slotFirst: {
			book: api.nursePrebook,
			confirm: session(Service.NURSE_SESSION),
		},
		referral: {
			times: search.getreffaralNurseSlots,
			book: api.referalNursepreBook,
			sends: (state, { atHome }) => ({
				...byGender(state),
				...atHome,
				patient_inst: state.doctorBio?.tst_inst,
				only_insured: state.isInsuranceCovered,
			}),
		},
	},
	[Service.LAB_TECHNICIAN]: {
		utid: USER_TYPE.LAB,
		times: search.LabResults,
		asks: (state, wanted) => ({
			...wanted,
			...byGender(state),
			tests: state.isPackage ? state._packages : state._tests,
			ispackage: state.isPackage,
		}),
		sends: (state, { address, papers, travel }) => ({
			...byGender(state),
			...address,
			curr_medi_att: papers.curr_medi_att,
			is_travel: travel,
			...(state.isPackage
				? { packages: state._packages }
				: { tests: state.prebookTests }),
			has_packages: state.isPackage,
			patient_inst: state.doctorBio?.tst_inst,
			wlp: state.weightLoss,
		}),
		referral: {
			times: search.getReferralInsuranceSlots,
			book: api.insuranceReferalPreBook,
			sends: referredLab,
			confirm: (hubs, { ref_id }) => hubs.insRefPostBookApi({ ref_id }),
		},
	},
	[Service.MULTI_LAB]: {
		utid: USER_TYPE.LAB,
		times: search.MultiLabResults,
		asks: (state, wanted) => ({
			...wanted,
			...byGender(state),
			is_multi_patient: true,
			ispackage: true,
			tests_obj: state.testReq,
			packages_obj: state.pacakgeReq,
		}),
		confirm: (hubs, paid) => hubs.multipostBookAppointment(paid),
	},
	[Service.COVID_VACCINE]: {
		utid: USER_TYPE.NURSE,
		times: search.CovidVaccineResults,
		asks: (state, wanted) => ({
			...wanted,
			...byGender(state),
			is_multi_patient: true,
			tasks: [],
			tasks_obj: state.tasksReq,
		}),
		confirm: (hubs, paid) => hubs.vaccinepostBookAppointment(paid),
	},
	[Service.PRE_EMPLOYMENT]: {
		utid: USER_TYPE.LAB,
		times: search.postPreEmpSlots,
		asks: (state, wanted) => ({
			...byLon(wanted),
			voucher_code: state.preEmpUserDetail.code,
			gndr: state.gender,
			prd_id: state.productId,
		}),
	},
	[Service.BLOOD_DONATION]: {
		utid: USER_TYPE.LAB,
		times: search.postPreBdpSlots,
		asks: (state, wanted) => ({
			...byLon(wanted),
			...byGender(state),
			...(enrolled(state)
				? { sub_id: state.bloodSubid }
				: { pkg_id: state.bloodPckgid }),
		}),
		confirm: (hubs, { ref_id }) => hubs.postBookBdp({ ref_id }),
	},
	[Service.NURSE_SESSION]: {
		utid: USER_TYPE.NURSE,
		times: search.nurseSessionResult,
		asks: (state, { emp_type_id, ...wanted }) => ({
			...wanted,
			...byGender(state),
			tasks: state._tasks,
		}),
		confirm: session(Service.NURSE_SESSION),
	},
	[Service.PHYSIOTHERAPIST_SESSION]: {
		utid: USER_TYPE.PHYSIO,
		times: search.physioList,
		asks: (state, { date, lat, lng }) => ({
			date,
			lat,
			lng,
			treatments: state._treatments,
		}),
		confirm: session(Service.PHYSIOTHERAPIST_SESSION),
	},
	[Service.KIDS_VACCINATION]: {
		utid: USER_TYPE.LAB,
		times: search.getKidsSlots,
		asks: (state, wanted) => ({
			...byLon(wanted),
			pkg_id: state._packages,
			gnd: state.gender,
			rel_id: state.selectedPatientDetails.patientData?.rel_id,
			code: state.selectedPatientDetails.patientData?.provider_code,
			insured: state.isInsurance,
		}),
		book: api.kvsPreBook,
		sends: (state, { atHome, insured }) => ({
			...atHome,
			insured,
			gnd: state.gender,
			packages: state._packages,
			rel_id: state.selectedPatientDetails.patientData?.rel_id,
			emp_type_id: undefined,
			stid: undefined,
			basic_dur: undefined,
			slot_mul: undefined,
		}),
		confirm: (hubs, { ref_id }) => hubs.kvsPostBookAppointment({ ref_id }),
	},
	[Service.INSURANCE_REFERRAL]: {
		utid: USER_TYPE.LAB,
		book: api.insuranceReferalPreBook,
		sends: referredLab,
	},
	[Service.CAREGIVER]: {
		utid: USER_TYPE.NURSE,
		confirm: (hubs, { ref_id }) => hubs.careGiverConfirmation({ ref_id }),
	},
	[Service.PHARMA_ECOMMERCE]: {
		confirm: (hubs, { ref_id }) => hubs.pharmacyBookConfirmation({ ref_id }),
	},
	// They have no list of free times, and pages of their own.
	[Service.PHARMACY]: {},
	[Service.CORPORATE_WELLNESS]: { utid: USER_TYPE.LAB },
	[Service.INSTUNTCONSULTSTION]: { utid: USER_TYPE.DOCTOR },
};

/** A product may name a provider that the app does not know. */
export const kindOf = (service?: Service): KindOfService =>
	kinds[service as Service] ?? {};

/** For `setServiceInfo`: the kind, as the servers name it. */
export const infoOf = (service: Service) => ({
	service,
	serviceId:
		service === Service.VIDEO_CONSULTATION
			? SERVICE_TYPE_ID.TELEMEDICINE
			: SERVICE_TYPE_ID.HOME,
	empTypeId: kindOf(service).utid,
});

/** A subscription of one character is the server's way to say that there is none. */
export const enrolled = ({ bloodSubid = "" }: BookingState) =>
	bloodSubid.length > 1;

/** Whose insurance pays for the consultation before another booking. */
export const consulted = ({ consultDoctor, consultPatient }: BookingState) =>
	consultDoctor && consultPatient.isInsurance
		? consultPatient.rel_id
		: undefined;
