import type { Texts } from "../utility/language";
import { get, post } from "./calls";
import { setLanguage } from "./client";

type Choice = {
	id: string;
	name: string;
};

/** The server's static configuration. */
export interface MasterData {
	mapProvider?: string;
	geocodeProvider?: string;
	onDragGeoProvider?: string;
	/** Enciphered map keys; the store adds them in the clear as `googleMapKey` and `mapBoxKey`. */
	gmk?: string;
	mbk?: string;
	googleMapKey?: string;
	mapBoxKey?: string;
	/** Limits the search for places, for instance to "country:sa". */
	plcWhtLst?: string | string[];
	serviceMapSelection?: boolean;
	chat_extratime?: number;
	nationality?: (Choice & { a_name: string; flag: string })[];
	country_list?: {
		code: string;
		name: string;
		a_name?: string;
		flag: string;
	}[];
	bloodgroup?: Choice[];
	relation?: Choice[];
	insurance_provide?: (Choice & { image?: string })[];
	accepted_insurances?: (Choice & { image?: string })[];
	insuranceIconList?: string[];
	inusrance_note?: string;
	is_inusrance?: boolean;
	reports_category?: (Choice & { type: Choice[] })[];
	/** Questions, in the order in which a medical history keeps the answers. */
	medical?: { title: string; subtext: string; list: Choice[] }[];
	chronic?: { list: Choice[] };
	lifeStyle?: { key: string; title: string; list: Choice[] }[];
	healthGoals?: Choice[];
	deleteUserReason?: Choice[];
	health_issue_reasons_note?: string;
	health_issue_reasons_sub_note?: string;
	showTAT?: boolean;
	clear_selected_items?: boolean;
	showCalender?: boolean;
	enableSteps?: boolean;
	is_rating?: boolean;
	showFeedback?: boolean;
	showProblem?: boolean;
	is_share_link?: boolean;
	show_currency_icon?: boolean;
	saved_card_note_app?: string;
	tamara_url?: string;
	referralsInTop?: boolean;
	referralsInBottom?: boolean;
	new_dashboard?: boolean;
	appointment_grouping?: boolean;
	enablePharamcyOldFlow?: boolean;
	/** What may stand behind someone in a call. */
	agoraBgImages?: (string | { filename?: string; url?: string })[];
	ios_iconnme?: string;
	versionnumber_android?: string;
	versionnumber_ios?: string;
	forceupdate_android?: boolean;
	forceupdate_ios?: boolean;
	cache_version?: string;
}

/** One bookable product of the service catalogue. */
export interface ProductRecord {
	prd_id?: string;
	stid?: string;
	utid?: string;
	name?: string;
	service_name_en?: string;
	img?: string;
	url?: string;
	booking_steps?: number;
	enableNewDesign?: boolean;
	enableMultiPatient?: boolean;
	is_clinic?: boolean;
	questionnaires?: boolean;
	multisession_flow?: boolean;
	singleSession_flow?: boolean;
	is_grouped?: boolean;
	is_multiselection?: boolean;
	pat_multi_select?: boolean;
	noMap?: boolean;
	/** Null for a product that opens another page. */
	prct?: boolean | null;
	/** What it is booked for, where that needs no choice. */
	tasks?: string[];
	treatments?: string[];
	subProducts?: ProductRecord[];
	[field: string]: unknown;
}

/** One speciality of doctors. */
export interface DepartmentRecord {
	dept_id: string;
	dept_name: string;
	/** The title that it is shown under; the name when it is empty. */
	desc?: string;
	img?: string;
	video?: boolean;
	homevisit?: boolean;
}

export interface ServiceCatalogue {
	services_active?: ProductRecord[];
	videoConsultation?: ProductRecord;
	dept?: DepartmentRecord[];
	healthcare_service?: { services?: ProductRecord[]; insurance_note?: string };
	corporateWellness?: ProductRecord & { title?: string };
	build_version?: string;
	cache_version?: string;
}

/** The account holder, as the server sends them. */
export interface PersonalData {
	uid?: string;
	/** The same person, as the analytics services know them. */
	user_id?: string;
	rel_id?: string;
	fn?: string;
	sn?: string;
	ln?: string;
	fn_ar?: string;
	ln_ar?: string;
	ar_name?: string;
	gnd?: string;
	dob?: string;
	age?: number | string;
	natio?: string;
	natio_name?: string;
	natio_name_en?: string;
	identity?: string;
	identities?: unknown;
	email?: string;
	pc?: string;
	ph?: string;
	img?: string;
	blood?: string;
	blood_type?: string;
	hgt?: string | number;
	wgt?: string | number;
	empc?: string;
	emph?: string;
	is_yakeen?: boolean;
	isInsurance?: boolean;
	/** Of the insurance. */
	is_expiry?: boolean;
	/** In the care program for a lasting condition, and which. */
	is_chronic?: boolean;
	cnd_id?: string;
	cnd_type_id?: string;
	provider_code?: string;
	provider_name?: string;
	memberID?: string;
	/** Whether the holder may delete the account. */
	deleteuser?: boolean;
	c_date?: string;
	rel_name_en?: string;
	/** The answers to the health questions, by question. */
	questionnaires?: Record<string, boolean>;
}

/** A patient of the account: the holder, or a relative. */
export interface RelativeRecord extends PersonalData {
	id?: string;
	/** In a patient's file: the relation, and the account holder. */
	relid?: string;
	refid?: string;
	/** "Myself" for the holder, in every language. */
	rel_name?: string;
	/** Whether the person may be taken off the account. */
	isUnlink?: boolean;
	files_count?: number;
	apnt_count?: number;
}

export interface InsuranceDetails {
	img?: string;
	is_expiry?: boolean;
	memberID?: string;
	number?: string;
	membership_ids?: { id: string }[];
	[field: string]: unknown;
}

export interface Profile {
	personal: PersonalData;
	appSettings?: unknown;
	profile_complete?: unknown;
	insurance?: { status: "SUCCESS" | "ERROR"; data?: InsuranceDetails };
	VATError?: { message: string };
}

export const RefreshToken = get<unknown>("refreshToken");
export const GetProfile = get<Profile>("profile");
export const FcmTokenRemove = post<unknown, { did: string; type: string }>(
	"fcmRemove",
);
export const staticDATA = get<MasterData>("staticDATA");
export const serviceApi = post<ServiceCatalogue>("serviceApi");

const translations = get<Texts>("getLangTranslation");
/** 0 for English, 1 for Arabic; every later request names the same language. */
export function LanguageApi(language: 0 | 1) {
	setLanguage(language);
	return translations();
}
