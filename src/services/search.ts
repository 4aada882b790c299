import type { LabPackage, LabPackageOrTest } from "./bookings";
import { get, post } from "./calls";
import type { ResponseEnvelope } from "./client";

/** One bookable time. The server sends no date with it: it lies on the day that was searched. */
export interface Slot {
	slt_id: string;
	strt_tym: string;
	end_tym: string;
	/** The start as the server words it. */
	ampm_time?: string;
	available?: boolean;
	basic_dur?: number;
	slot_mul?: number;
}

export interface SlotGroup {
	label: string;
	value: Slot[];
}

export interface Review {
	rating?: number;
	review?: string;
	talvoUserName?: string;
	date?: string;
}

export interface RatingReview {
	/** Ratings may be shown. */
	status?: boolean;
	rating?: number;
	reviews?: Review[];
	reviews_count?: number;
	view_all_rating?: boolean;
}

/** A doctor's or physiotherapist's own part of a row. */
export interface ProviderPerson {
	uid?: string;
	nme?: string;
	dr_name?: string;
	title?: string;
	img?: string;
	sub_title?: string;
	enabled_service?: string;
	dept_name?: string;
	general_special?: string;
	exp?: string;
	known_lang?: { ar?: string[]; en?: string[] };
	fee?: number | string;
	rating_review?: RatingReview;
	fav?: boolean;
	share_link?: string;
	c1?: { img?: string };
	c2?: { label?: string; content: string[]; imageType?: string }[];
	classification_dept?: string;
	emp_details?: {
		icon?: string;
		label?: string;
		value?: string;
		color?: string;
	}[];
	service_Type?: string;
}

/** The hospital, lab or care centre behind a row. */
export interface ProviderFacility {
	eid?: string;
	en_nm?: string;
	cty?: string;
	img?: string;
	enabled_service?: string;
	rating_review?: RatingReview;
	fee?: number | string;
	totalfee?: number | string;
	service_fee?: number | string;
	tax?: number | string;
}

export interface SessionChoice {
	sesn_id?: string;
	title?: string;
	sesn_prc?: string;
	ttl_prc?: string;
	ttl_lbl?: string;
}

/** A check before an employment, as one lab does it. */
export interface IncludedTests {
	service?: string;
	tests?: string[];
	tat_text?: string;
	instructions?: string[];
}

/** One thing that a referral asks for; only what is available can be booked. */
export interface ReferralItem {
	id: string;
	name?: string;
	price?: number | string;
	available?: boolean;
	isSelected?: boolean;
	isExpand?: boolean;
	sample?: string;
	insts?: string[];
}

/** The tests and packages that were chosen for several people, at one lab's prices. */
export interface LabSelection {
	eid?: string;
	hmvFee?: number | string;
	tax?: number | string;
	packages?: LabPackageOrTest[];
	tests?: LabPackageOrTest[];
}

/** The tests of one kind that were chosen for one patient, or their package. */
export interface LabCategory extends Partial<LabPackage> {
	catgoryname?: string;
	testdetails?: { tst_nm?: string; TEST_FEE?: number | string }[];
	/** Its result can be certified for a journey. */
	is_travel_cert?: boolean;
}

/** One row of a provider search: someone who can be booked, and when. */
export interface ProviderRecord {
	em?: ProviderPerson;
	hp?: ProviderFacility;
	/** With a voucher for one certain hospital: groups. */
	slots?: (Slot & Partial<SlotGroup>)[];
	nextday_slots?: Slot[];
	next_date?: string;
	calendar_date_formatted?: string;
	grouped_slots?: SlotGroup[];
	is_grouped?: boolean;
	err_lbl?: string;
	slot_duration?: string;
	discounted_price?: { fee?: number | string; currency?: string };
	discount?: number | string | null;
	covered?: boolean;
	bookingCount?: number;
	visit_fee_txt?: string;
	results_in?: string;
	/** What a voucher pays for. */
	services?: IncludedTests;
	/** Of one patient's lab booking a list, of several people's what was chosen: `categoriesOf`, `selectionOf`. */
	pak_details?: LabSelection | LabCategory[];
	tst_inst?: string[];
	testDetails?: {
		tsk_nm?: string;
		tsk_desc?: string;
		inclusions?: string[];
	}[];
	taskDetails?: {
		id: string;
		name?: string;
		base_fee?: number | string;
		currency?: string;
		count?: number;
		desc?: string;
		instructions?: string[];
	}[];
	list?: { id: string }[];
	taskObj?: {
		list: {
			id: string;
			name?: string;
			baseFee?: number | string;
			priceLabel?: string;
		}[];
		hmvFee?: number | string;
		tax?: number | string;
		cur?: string;
	};
	visit?: SessionChoice[];
	sessions?: SessionChoice[];
	all_packages?: {
		pkg_id: string;
		pkg_nm?: string;
		insuranceStatus?: string;
		sample?: string;
		price?: number | string;
		tst_inst?: string[];
	}[];
	partiallyApproved?: boolean;
	insCovered?: ReferralItem[];
	uncovered?: ReferralItem[];
	currency?: string;
	filter?: { cls_id?: string[]; gnd?: string };
	cls_id?: string;
	entity_id?: string;
	dept_id?: string;
	/** Rows of home visits by provider are flat. */
	name?: string;
	img?: string;
	prd_name?: string;
	general_special?: string;
	exp?: string;
	known_lang?: { ar?: string[]; en?: string[] };
}

export const selectionOf = (row?: ProviderRecord): LabSelection =>
	row?.pak_details && !Array.isArray(row.pak_details) ? row.pak_details : {};
export const categoriesOf = (row?: ProviderRecord): LabCategory[] =>
	Array.isArray(row?.pak_details) ? row.pak_details : [];

/** What the server wants back with the booking. */
export interface TrackingSource {
	/** The one hospital that a voucher is for. */
	isSpecificHosp?: boolean;
	[unread: string]: unknown;
}

export interface FilterSection {
	key: number;
	title: string;
	data: { id: string; label: string }[];
}

export interface SlotDurations {
	list?: string[];
	listV2?: { duration: string; icon?: string }[];
	unit?: string;
	selected?: string;
}

export interface Department {
	dept_id: string;
	name: string;
	img?: string;
}

/** The doctor who was asked for and has no free time. */
export interface UnavailableDoctor {
	name?: string;
	dept_id?: string;
	cdesc?: string;
	img?: string;
	des?: string;
	cld_img?: string;
	etitle?: string;
	edesc?: string;
	subdesc?: string;
	btn_title?: string;
}

/** What searches for doctors wrap their rows in. */
export interface DoctorSearch {
	slotsArr?: ProviderRecord[];
	depts?: Department[];
	source?: TrackingSource;
	insurance?: boolean;
	insurance_note?: string;
	slot_duration?: SlotDurations;
	title?: string;
	allMatched?: boolean;
	filter?: FilterSection[];
}

/** The answer of every slot search; what stands beside `data` is optional. */
export interface SearchEnvelope
	extends ResponseEnvelope<ProviderRecord[] | DoctorSearch | undefined> {
	source?: TrackingSource;
	show_insurance?: boolean;
	eventObj?: Record<string, unknown>[];
	medical_presc?: { title?: string };
	genderTitle?: string;
	avlb_date?: string;
	filter?: FilterSection[];
	slot_duration?: SlotDurations;
	doctor_obj?: UnavailableDoctor;
}

/** The body of a slot search; which fields it has depends on the service. */
export type BrowseRequest = Record<string, unknown>;

const search = post<SearchEnvelope["data"], BrowseRequest, SearchEnvelope>;

export const GetDoctorList = search("doctorDetails");
export const GetDoctorVisitSearchResults = search("doctorVisitResults");
export const PhysioResults = search("physioResults");
export const NurseResults = search("nurseResults");
export const LabResults = search("labResults");
export const MultiLabResults = search("multiLabResults");
export const CovidVaccineResults = search("covidVaccineList");
export const GetDoctorProviderSlots = search("homeVisitslots");
export const getKidsSlots = search("kidsSlot");
export const nurseSessionResult = search("nurseSessionResult");
export const physioList = search("physioList");
export const postPreBdpSlots = search("postPreBdpSlots");
export const postPreEmpSlots = search("preEmpSlots");
export const getReferralInsuranceSlots = search("getReferralInsuranceSlots");
export const getReffaralDoctorslots = search("getReffaralDoctorslots");
export const getReffaralHomevisitslots = search("getReffaralHomevisitslots");
export const getreffaralNurseSlots = search("getreffaralNurseSlots");
export const getReffaralPhysioslots = search("getReffaralPhysioslots");
export const GetFollowUpDoc = search("getFollowSlots");
export const chronicBookAgainDoctor = search("chronicBookAgainDoctor");
export const getReferalDoctor = search("referalDoctor");
/** Times of whichever doctor is free, by the part of the day. */
export const getMedicalRefilSlots = post<
	{ slotsArr?: SlotGroup[][] },
	BrowseRequest
>("getMedicalRefilSlots");

export interface Point {
	lat?: number | string;
	lon?: number | string;
}

export const GetBioOfDoc = post<ProviderRecord, Record<string, unknown>>(
	"doctorBiodata",
);
export const GetTimeSlots = post<
	unknown,
	{
		date: string;
		emp_type_id?: string;
		service_type_id?: string;
		uid?: string;
	}
>("getTimeSlots", ({ date, emp_type_id, service_type_id, uid }) => ({
	date,
	emp_type_id,
	service_type_id,
	uid,
}));
export const BookAgainCheckDistence = post<
	unknown,
	{ origin: Point; dest: Point }
>("checkTheDistence");
export const AddFavourite = post<unknown, { uid?: string; favourite: boolean }>(
	"favDoc",
	({ uid, favourite }) => ({ uid, favourite }),
);
export const getFavDoctor = get<ProviderRecord[]>("getFavDoctor");

export interface Clinic {
	id: string;
	name: string;
	img?: string;
	des?: string;
	url?: string;
	is_consult_now?: boolean;
	multi_slot?: boolean;
}

/** The way to a doctor by what is felt, in place of a clinic. */
export interface SymptomCard {
	is_symptom?: boolean;
	id?: string;
	name?: string;
	ttl?: string;
	desc?: string;
}

export interface ClinicEnvelope extends ResponseEnvelope<Clinic[]> {
	instant?: Clinic;
	symptom?: SymptomCard;
	columns?: number;
}

export const GetEclinicList = post<Clinic[], void, ClinicEnvelope>(
	"getEclinicList",
	() => ({}),
);

export interface RatingDetails {
	avgRating?: number;
	ratingCount?: {
		rating: number;
		progress: number;
		fillColor?: string;
		unfilledColor?: string;
	}[];
	reviews?: Review[];
	reviewCount?: number;
}
export const GetRatingDetails = post<
	RatingDetails,
	{ uid?: string; eid?: string; utid?: string }
>("getRatingDetails");

/** One hit of the searches by name: a doctor, a clinic, a service or a product. */
export interface SearchHit {
	dr_name?: string;
	name?: string;
	sub_text?: string;
	classification?: string;
	clinic?: string;
	img?: string;
	emp_id?: string;
	clc_id?: string;
	prd_id?: string;
	ut_id?: string;
	st_id?: string;
	type?: string;
	id?: string;
	url?: string;
	booking_steps?: number;
	total_steps?: number;
	vacc_reps?: Record<string, unknown>[];
}
export const getHomeSearch = post<SearchHit[], { query: string }>("homeSearch");
export const getPredictivesearch = post<SearchHit[], { query: string }>(
	"predictivesearch",
);
