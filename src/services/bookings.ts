import { EndPoint } from "../utility/constants";
import type { EndpointKey } from "../utility/endpointPaths";
import { ServicesType, USER_TYPE } from "../utility/enums";
import type { PersonalData } from "./account";
import type { AttachmentEntry } from "./appointments";
import { get, post } from "./calls";
import { get as clientGet, type ResponseEnvelope } from "./client";
import { asDeclared } from "./declared";
import type { MedicationRefillInfo } from "./pharmacy";
import type {
	BloodBenefits,
	BloodDetails,
	BloodPackage,
	ConsultationDetails,
	DonationProgram,
	FollowUpServices,
	InsuranceProviders,
	MyProgram,
	MyProgramRecord,
	SymptomDetail,
	SymptomList,
	VoucherDetail,
	WeightLossJourney,
	WellnessCatalogue,
	WellnessDetailsRecord,
} from "./programs";
import type { ReferralItem, Slot } from "./search";

/** Someone a booking can be for: the account holder or one of the family. */
export interface BookingPatient extends PersonalData {
	/** Why the visit that is extended was asked for. */
	reason?: string;
	voice_note?: string;
	id?: string;
	rel_name?: string;
	bkd_id?: string;
}

/** A file that the patient adds to a booking. */
export interface ReportAttachment {
	file_nme?: string;
	url?: string;
	date_time?: string;
}

/** A report of an earlier appointment, shared with the next provider. */
export interface SharedReport extends ReportAttachment {
	apnt_id?: string;
}

/** What an earlier appointment has produced, and can be shared. */
export interface PrescribedItem extends SharedReport {
	name?: string;
	date?: string;
	/** Its address, where there is no `url`. */
	link?: string;
}
export interface PrescribedPapers {
	appointments?: PrescribedItem[];
	lab_reports?: PrescribedItem[];
}

/** A test, package, vaccine or nurse task as chosen, with how many of it. */
export interface SelectionItem {
	pkg_id?: string;
	tst_id?: string;
	tsk_id?: string;
	count?: number;
	selectedRIds?: string[];
	[field: string]: unknown;
}

export type BookingRequest = Record<string, unknown>;

/** A slot held for the patient until it is paid or given back. */
export interface Prebooked {
	bookingid?: string;
	apnt_id?: string;
	ref_id?: string;
	/** Absent when there is nothing to pay. */
	paymentLink?: string;
}

export interface ConfirmationDetail {
	label?: string;
	labelColor?: string;
	pat?: string[];
	value?: string;
	valueColor?: string;
	showbold?: boolean;
	copyIconname?: string;
	desc?: string;
}

export interface PriceLine {
	name: string;
	/** An amount, or the lines that make it up. */
	value: string | { name: string; value: string; count?: number }[];
	title_name?: string;
}

/** What a booked visit is confirmed with. */
export interface ConfirmationRecord {
	pay_notes?: string;
	details?: ConfirmationDetail[];
	priceObj?: PriceLine[];
	currency?: string;
	priceTerms?: string;
	eventObj?: Record<string, unknown>[];
	live_tracking?: boolean;
	utid?: string;
	appointmentID?: string;
	/** Of a session that has its time now. */
	apnt_id?: string;
	trackingTitle?: string;
	service_title?: string;
	route?: string;
	hp?: unknown;
	address?: string;
	date?: string;
	time?: string;
	name?: string;
	em?: unknown;
	service_name?: string;
	services?: unknown;
	reson_att?: string;
	reson?: string;
}

/** A nurse task or physiotherapy treatment on offer. */
export interface NurseTask {
	tsk_id: string;
	tsk_nm: string;
	fee?: { val?: number | string; tst_price?: number | string };
	starting_price?: string;
	currency?: string;
	desc?: string;
	tsk_img?: string;
	inclusions?: string[];
	tst_inst?: string[];
	count?: number;
}

export interface Treatment {
	trtmnt_id: string;
	trtmnt_nm: string;
}

export interface NurseTaskEnvelope extends ResponseEnvelope<NurseTask[]> {
	search_place_holder?: string;
	noMap?: boolean;
	hp?: { hsp_name?: string; hsp_img?: string; service_name?: string };
}

/** A bundle of lab tests, or a single one: a bundle is what has a `pkg_id`. */
export interface LabPackageOrTest extends SelectionItem {
	pkg_nm?: string;
	/** The test's name, or the names of the tests in a package. */
	tst_nm?: string | string[];
	tst_count?: number;
	addl_tst_nm?: string[];
	add_inc_test?: string[];
	/** `tst_price` is the currency's name. */
	fee?: { val?: number | string; tst_price?: string };
	/** Where the cheapest lab begins, while there is no fee. */
	price?: number | string;
	desc?: string;
	tat_text?: string;
	tst_inst?: string[];
	sample?: string;
	sample_obj?: { img?: string; name?: string };
	pck_img?: string;
	/** Width of the picture by its height. */
	dimension?: number;
	/** The chips that it is listed under, by their ids. */
	tags?: string[];
	ctgry?: string[];
	tag_nm?: string[];
}
export interface LabPackage extends LabPackageOrTest {
	pkg_id: string;
	tst_nm?: string[];
}

/** Something that a list of lab work is narrowed by. */
export interface FilterChip {
	id: string;
	name?: string;
	img?: string;
}

/** The lab or nurse service that a visit is extended at. */
export interface VisitFacility {
	hsp_img?: string;
	hsp_name?: string;
	service_type?: string;
	service_name?: string;
}

/** Single lab tests that belong together. */
export interface TestCategory {
	catgoryid: string;
	catgoryname?: string;
	testdetails?: { tst_id: string; tst_nm?: string }[];
}

export interface LabCatalogue {
	packages?: LabPackage[];
	package_tags?: string[];
	tests?: TestCategory[];
	testList?: LabPackageOrTest[];
	/** Chips: of the packages, and of the tests. */
	tags?: FilterChip[];
	categories?: FilterChip[];
	/** What tests are for, each with a picture. */
	bodyFunc?: FilterChip[];
	hp?: VisitFacility;
}

interface RadiologyPrice {
	/** `fee` stands beside the currency's sign; `price` is ready text. */
	priceObj?: { fee?: number | string };
	price?: string;
}
/** An X-ray or another examination at home. */
export interface RadiologyTask extends RadiologyPrice {
	tsk_id: string;
	tsk_nm?: string;
	tsk_img?: string;
	desc?: string;
}
export interface RadiologyTaskDetails extends RadiologyPrice {
	id: string;
	name?: string;
	img?: string;
	desc?: { title?: string; description?: string };
	incs?: { title?: string; description?: string[] };
	share_link?: string;
}

export interface RescheduledVisit {
	text?: string;
	date?: string;
	img?: string;
	name?: string;
	desg?: string;
}

/** A referral that waits on the home to be booked. */
export interface ReferralReminder {
	title?: string;
	desc?: string;
	button_text?: string;
	img?: string;
	prescription_id?: string;
	apnt_id?: string;
	utid?: string;
	prod_id?: string;
	prd_id?: string;
	service_type?: string;
	type?: string;
	uid?: string;
	eid?: string;
	lat?: string;
	lon?: string;
	dept_id?: string;
	pat_data?: BookingPatient;
	url?: string;
}

/** What a row of a referral is about. */
export interface ReferralRow {
	icon_name?: string;
	labelicon?: string;
	label?: string;
	value?: string;
}

/** A referral with all that its doctor and its insurer have said; the server words and colours it. */
export interface ReferralDetailsRecord {
	statuslabel?: string;
	bgColor?: string;
	textColor?: string;
	apnt_info?: {
		icon_name?: string;
		labelicon?: string;
		key?: string;
		value?: string;
		/** The value can be copied. */
		copy_icon?: string;
		img?: string;
	}[];
	insuranceNote?: {
		approval_status?: string;
		status_icon?: string;
		status?: string;
		dismisstxt?: string;
	};
	book_now?: boolean;
	requestAgain?: boolean;
	pay_incash?: boolean;
	try_again?: boolean;
	/** What is booked of it has to be chosen first. */
	showModel?: boolean;
	covered?: ReferralItem[];
	uncovered?: ReferralItem[];
	currency?: string;
	cancel_referal?: boolean;
	cancel_desc?: string;
	pat_data?: BookingPatient;
	/** The consultation that it comes from. */
	apnt_id?: string;
	dept_id?: string;
	is_reschedule?: boolean;
	showCancel?: boolean;
	insStatusCode?: number;
	rqst_items?: (ReferralRow & {
		statuslabel?: string;
		values?: string[];
		/** "department", "doctor" or another kind. */
		type?: string;
		dept_img?: string;
		icon?: string;
		doc_img?: string;
		doc_name?: string;
		dept_name?: string;
	})[];
	treatmentplan_details?: (ReferralRow & { plan_details?: string[] })[];
	patientDetails?: ReferralRow[];
	insuranceDetail?: (ReferralRow & {
		status_icon?: string;
		statusimage?: string;
		statuslabel?: string;
		statusTxt?: string;
		services?: { test_name?: string; test_status?: string }[];
	})[];
	insuranceNumber?: ReferralRow[];
	insuranceDuration?: ReferralRow[];
}

export interface Question {
	id: string;
	name: string;
	desc?: string;
}
export interface QuestionList {
	title?: string;
	descp?: string;
	quest?: Question[];
}

/** Whether someone may give blood, in the server's words. */
export interface EligibilityResult {
	title?: string;
	desc?: string;
}

const send = <T = unknown>(key: EndpointKey) => post<T, BookingRequest>(key);
const prebook = send<Prebooked>;
/** Some servers put the record beside `data`. */
const confirm = (key: EndpointKey) =>
	post<
		ConfirmationRecord,
		BookingRequest,
		ConfirmationRecord & ResponseEnvelope<ConfirmationRecord>
	>(key);

// Pre-booking

export const PrebookAppointment = prebook("prebookAppointment");
export const DoctorBookSlot = prebook("homeVisitBookslot");
export const videoprebook = prebook("videoprebook");
export const kvsPreBook = prebook("kvsPreBook");
export const insuranceReferalPreBook = prebook("insuranceReferalPreBook");
export const referalDoctorpreBook = prebook("referalDoctorpreBook");
export const referalHomevisitPreBook = prebook("referalHomevisitPreBook");
export const referalNursepreBook = prebook("referalNursepreBook");
export const referalphysiopreBook = prebook("referalphysiopreBook");
export const MultiPreBookRes = prebook("multiPatientPreBook");
export const MultiVaccinePreBookRes = prebook("multiVaccinePreBook");
export const AddMoreTestsPackage = prebook("addMoreTestsPackage");
export const AddMoreTasks = prebook("addMoreTasks");
export const doctorPrebook = prebook("doctorSessionbook");
export const physioPrebook = prebook("physioPrebook");
export const nursePrebook = prebook("nursePrebook");
export const bookPharmacySlot = prebook("pharmcyslotBook");
export const nurseSubscrbSlot = prebook("nurseSubscrbSlot");
export const physioSubscrbSlot = prebook("physioSubscrbSlot");
export const prebookBdp = prebook("prebookBdp");
export const preEmpBook = prebook("preEmpBook");
export const bookFollowUp = prebook("followUp");
export const GetFollowUpPreBook = prebook("followUpPrebook");
export const GetAppointmentReview = send("appointmentReview");
export const UnblockSlotPrebook = send("unblockPrebookSlot");

// Confirmation after payment

export const PostbookAppointment = confirm("postbookAppointment");
export const videoPostbook = confirm("videopostbook");
export const MultiPostBookRes = (body: BookingRequest, homeVisit?: boolean) =>
	confirm(homeVisit ? "homeVisitSlotConfirm" : "multiPostBook")(body);
export const VaccinePostBookRes = confirm("vaccinePostBook");
export const kvsPostBookAppointment = confirm("kvsPostBookAppointment");
export const insRefPostBookApi = confirm("multiPostBook");
export const postBookSlot = (body: BookingRequest, service?: number) =>
	confirm(
		service === ServicesType.VIDEO_CONSULTATION
			? "doctorSessionConfirm"
			: service === ServicesType.PHYSIOTHERAPIST_SESSION
				? "postBookPhysio"
				: "postBookNurse",
	)(body);
export const postbookBdp = confirm("postbookBdp");
export const getCareGiverConfirmation = confirm("careGiverConfirmation");
export async function pharmacyBookConfirmation({
	ref_id,
}: {
	ref_id?: string;
}) {
	const answer = await clientGet(
		`${EndPoint.pharmacyPostBook}/v1/payment/details?rid=${ref_id}`,
	);
	const data = asDeclared<ResponseEnvelope<ConfirmationRecord>>(
		"pharmacyPostBook",
		answer.data,
	);
	return { ...answer, data };
}
export const postFollowBookAppointment = post<
	ConfirmationRecord,
	{ uid?: string; bookingid?: string }
>("followUpPostBook", ({ uid, bookingid }) => ({ uid, bookingid }));

// Instant consultation

export const PostPrebookInstunt = prebook("instunt");

/** One request for a doctor right now. */
export interface InstantConsultationRecord {
	apnt_id?: string;
	user_rel_id?: string;
	/** The patient's name and relation. */
	name?: string;
	relation?: string;
	/** While the search goes on. */
	isRequestActive?: boolean;
	/** Of one day, "HH:mm:ss". */
	requestStartTime?: string;
	requestEndTime?: string;
	status_msg?: string;
	typeOfConsultation?: string;
	providingService?: string;
	/** In minutes. */
	duration?: string | number;
	reason?: string;
	/** Address of the voice note. */
	reson_att?: string;
	curr_med_att?: AttachmentEntry[];
	medi_pres_att?: AttachmentEntry[];
	/** What is told when nobody was free. */
	infoNote?: string;
	confirmationText?: string;
	/** The doctor who has accepted. */
	first?: { uid?: string; title?: string; image?: string; value?: string };
	third?: { title?: string; value?: string };
	speciality?: string;
}

export const WaitingToacceptByDoctor =
	send<InstantConsultationRecord>("waiting");
export const RetryInstuntConsultation =
	send<InstantConsultationRecord>("retryInstant");
export const CancellInstantConsultation = send("cancellInstant");
export const GetConfirmation = send<InstantConsultationRecord>("confirmation");

// Insurance prices and questionnaires

/** What someone's insurance says to a booking; without `insurance` it does not pay. */
export interface InsurancePriceRecord {
	insurance?: boolean;
	title?: string;
	note?: string;
	sub_note?: string;
	multi_dur_note?: string;
	/** What is left to pay. */
	pay_amount?: string | number;
	currency?: string;
	provider_name?: string;
	/** This doctor, or this year's limit, is why it does not pay. */
	not_covered?: boolean;
	limit_excced?: boolean;
	kid_title?: string;
	provider_info?: {
		image?: string;
		title?: string;
		price?: { label: string; value: string | number; currency?: string }[];
	}[];
}
const price = send<InsurancePriceRecord>;
export const getInusrancePriceDetails = price("insurancePrice");
export const getInusrancePriceDetailsInstant = price("newInsuranceInstant");
export const getKidsInusrancePriceDetails = price("kidsInsurancePrice");
export const getQuestionnaireList = send<QuestionList>("getQuestionnairesList");
export const saveQuestionnaireList = send("saveQuestionnaires");

// Tests, packages and tasks

export const GetNurseTaskList = post<
	NurseTask[],
	BookingRequest,
	NurseTaskEnvelope
>("getNurseTaskList");
export const LabTechApi = send<LabCatalogue>("getNurseTaskList");
export const GetTaskList = post<Treatment[], { utid: string }>(
	"getTaskList",
	({ utid }) => ({ utid }),
);
export const multiLabTechApi = send<LabCatalogue>("multiPatienList");
export const apptFollowupMultiLabTechApi = send<
	LabCatalogue & { tasksList?: NurseTask[] } & Pick<NurseTaskEnvelope, "noMap">
>("apptFollowupMultiPatienList");
export const getLabTechPackages = send<LabCatalogue>(
	"labTechPackagesAndSearchFilter",
);
export const getLabTest = send("labtTest");
export const getPackageGroup = send("getPackageGroup");
export const getPackageDetails = send("getPackageDetails");

// Nurse and physiotherapy sessions, rescheduling

export const allSession = send("allSession");
export const allSlots = send("allSlots");
export const cnfrmVisit = send("cnfrmVisit");
export const cnfrmSlot = send("cnfrmSlot");
/** The free times of one visit; moving a visit asks other hubs than choosing its first time. */
export function dateSelect(
	body: BookingRequest,
	providerType?: string | number,
	reschedule?: boolean,
	video?: boolean,
) {
	const type = String(providerType);
	const slots = send<Slot[]>;
	if (type === USER_TYPE.DOCTOR)
		return slots(
			reschedule && !video ? "homeDrRescheduleslots" : "getdoctorSlots",
		)(body);
	if (type === USER_TYPE.PHYSIO) return slots("physiodate")(body);
	const lab = reschedule && type !== USER_TYPE.NURSE && body.apnt_id;
	return slots(lab ? "labRescheduleSlots" : "dateSelect")(body);
}
export const slotSelect = (body: BookingRequest, physiotherapy?: boolean) =>
	send(physiotherapy ? "physioSlot" : "slotSelect")(body);
export function bookSlots(
	body: BookingRequest,
	providerType?: string | number,
) {
	const type = String(providerType);
	return confirm(
		type === USER_TYPE.DOCTOR
			? "doctorSessionSlotBook"
			: type === USER_TYPE.PHYSIO
				? "modalSessionSel"
				: "modalSlotSel",
	)(body);
}
export function rescheduleBook(
	body: BookingRequest,
	providerType?: string | number,
	video?: boolean,
) {
	const moved = send<RescheduledVisit>;
	const type = String(providerType);
	if (type === USER_TYPE.PHYSIO) return moved("rescheduleBook")(body);
	return moved(
		type === USER_TYPE.DOCTOR && video
			? "teleRescheduleBook"
			: "labRescheduleBook",
	)(body);
}

// Follow-ups and referrals

export const LabPateintList = send<BookingPatient[]>("labPatientList");
export const bookLabFollowUp = send<{ app_id?: string }>("instLabfollowUp");
export const ReferalListApi = get<ReferralReminder[]>("referalList");
export const getPendingRefferalDetails = send<ReferralDetailsRecord>(
	"getPendingRefferalDetails",
);
export const updateReferralCard = send("cancelReferral");
export const updateReferralStatus = send("referralStatus");

// Blood donation, pre-employment, corporate wellness

export const getHealthBenfitsData = get<BloodBenefits>("getHealthBenfits");
export const getBloodDetailsData = get<BloodDetails>("getBloodDetails");
export const getEnrollDetailsData = get<BloodPackage[]>("getEnrollDetails");
export const getBloodQuestionerList = get<QuestionList>(
	"getBloodQuestionnaiers",
);
export const verifyBloodQuestion = send<EligibilityResult>(
	"verifyBloodQuestion",
);
/** The programmes of donations that someone can have. */
export const getBloodProgramService = send("getListBloodProgram");
export const postProgramDetailsData =
	send<DonationProgram>("postProgramDetails");
export const postVerifyVoucher = send<VoucherDetail>("verifyVoucher");
export const getcorporatelist = get<WellnessCatalogue>("corporateWellness");
export const getWellnessDetails = get<WellnessDetailsRecord, string | number>(
	"getWellnessDetails",
	(id) => `?id=${id}`,
);
export const getInsuranceProvider =
	get<InsuranceProviders>("insuranceProvider");
export const sumbitWellnessRequest = send("wellnessRequest");

// Programmes, weight loss and symptoms

export const getNewMyProgramList = send<MyProgram[]>("getNewMyProgramList");
export const getNewMyProgramDetails = send<MyProgramRecord>(
	"getNewMyProgramDetails",
);
export const getConsultationDetails = get<ConsultationDetails>(
	"getConsultationDetails",
);
export const getFollowUpServiceDetails = send<FollowUpServices>(
	"getFollowUpServiceDetails",
);
export const getWeightLossJourney = get<WeightLossJourney>(
	"getWeightLossJourney",
);
export const symptomList = send<SymptomList>("symptomList");
export const symptomDetails = send<SymptomDetail>("symptomDetails");

// Medication and radiology

export const medicationRefill = send<MedicationRefillInfo>("medicationRefill");
export const PrescribedSetReminder = send("PrescribedSetReminder");
export const editReminder = send("editReminder");
export const getTalvoPresc = send<PrescribedPapers>("getTalvoPrescList");
export const getRadioLogyServiceList = send<RadiologyTask[]>(
	"radioLogyServiceList",
);
export const getRadioLogyDetails = send<RadiologyTaskDetails>(
	"getRadioLogyDetails",
);
