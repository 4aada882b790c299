import { dayFirstToIso } from "../utility/dates";
import { getString } from "../utility/language";
import type { MedicalHistoryRecord } from "../utility/medicalHistory";
import type { RelativeRecord } from "./account";
import { get, post } from "./calls";
import type { SocialLink } from "./shared";
import type { InsuranceCheck } from "./signIn";

/** The personal-details form, in the app's own words. */
export interface PersonalForm {
	firstName?: string;
	middleName?: string;
	lastName?: string;
	gnd?: string;
	/** "DD-MM-YYYY"; the empty text when none is known. */
	dob?: string;
	email?: string;
	provider_code?: string;
	/** Nationality or kind of document, and the number on it. */
	identity?: string;
	number?: string;
	rel_id?: string;
	phoneCode?: string;
	phoneNumber?: string;
	blood?: string;
	marr?: string;
	add?: string;
	age?: string | number;
	empc?: string;
	emph?: string;
	hgt?: string | number;
	wgt?: string | number;
	natid?: string;
}

/** What a changed record has become, with what came of linking an insurance. */
interface ChangedPerson {
	personal?: RelativeRecord;
	insurance?: InsuranceCheck;
}
export const PersonalDetailsApi = post<ChangedPerson, PersonalForm>(
	"personalDetails",
	(form) => ({
		add: form.add,
		age: form.age,
		blood: form.blood,
		dob: form.dob && dayFirstToIso(form.dob),
		email: form.email,
		empc: form.empc,
		emph: form.emph,
		fn: form.firstName,
		sn: form.middleName,
		// Somebody whose gender is not known must not be given one.
		gnd: form.gnd
			? form.gnd === "M" || form.gnd === getString("male")
				? "M"
				: "F"
			: undefined,
		hgt: form.hgt,
		ln: form.lastName,
		// A form without the question must not turn "married" into "single".
		marr: form.marr === undefined ? undefined : form.marr === "married",
		type: "personal",
		natid: form.natid,
		identity: form.number,
		provider_code: form.provider_code,
		natio: form.identity,
		rel_id: form.rel_id,
		wgt: form.wgt,
		pc: form.phoneCode,
		ph: form.phoneNumber,
	}),
);

/** A section of someone's record: only the fields that are given change. */
export interface SectionUpdate {
	type: "personal" | "medical" | "lifeStyle";
	rel_id?: string;
	[field: string]: unknown;
}
export const UpDatePersonalApi = post<ChangedPerson, SectionUpdate>(
	"updatePersonalDetails",
);

/** The empty text as `img` takes the photo away. */
export const AddImageApi = post<
	unknown,
	{ img: string; type: "img"; name?: string; rel_id?: string }
>("personalDetails");

export interface MedicalRecord {
	report_id: string;
	rel_id?: string;
	report_name?: string;
	file_name?: string;
	type_id?: string;
	type_name?: string;
	category_id?: string;
	created_on?: string;
	icon?: string;
	files?: unknown[];
	[field: string]: unknown;
}

export interface HealthGoal {
	/** Empty for one in someone's own words. */
	id: string;
	name?: string;
	/** The day on which it was set, as it is shown. */
	date?: string;
	/** The same as it is sent back. */
	date_format?: string;
}
export interface PatientFile {
	personal?: RelativeRecord;
	medical?: MedicalHistoryRecord;
	/** The chosen answer of each habit. */
	lifeStyle?: Record<string, string | undefined>;
	goals?: HealthGoal[];
	records?: MedicalRecord[];
	appointments?: PastAppointment[];
}
/** An appointment as a patient's file lists it; everything in it is written as it is shown. */
export interface PastAppointment {
	apnt_id: string;
	status?: number;
	emp_name?: string;
	img?: string;
	/** The service. */
	stid?: string;
	utid?: string;
	/** Of a doctor. */
	dept_name?: string;
	/** What anyone else is. */
	userType?: string;
	/** The day, and under it the month. */
	date?: string | number;
	date_string?: string;
}

interface OfPatient {
	rel_id?: string;
}

export const GetUserPersonalInfo = post<PatientFile, OfPatient>(
	"getUserPersonalInfo",
);
export const getUserData = post<RelativeRecord, OfPatient>("userData");
export const getRelativeDetails = post<RelativeRecord, OfPatient>(
	"relativeDetails",
);
export const getRelativeList = get<RelativeRecord[]>("relativeList");

export interface RecordUpdate extends OfPatient {
	report_id: string;
	type_id?: string;
	category_id?: string;
	isEdit: 1;
	files: unknown[];
	file_name: string;
}
export const EditRecordDetails = post<unknown, RecordUpdate>(
	"addPatientReports",
);
export const DeleteRecordDetails = post<unknown, { report_id: string }>(
	"deleteRecordDetails",
);
export const GetRecordDetails = post<unknown, Record<string, unknown>>(
	"getRecordDetails",
);

/** An account that has the signed-in person among its patients. */
export interface UserAccountEntry {
	name?: string;
	label?: string;
	relation?: string;
	desc?: string;
	/** Whether the person may leave that account, and else why not. */
	isRemove?: boolean;
	remove_desc?: string;
	relative_id: string;
	phone_no?: string;
	phone_code?: string;
}
export interface HeldAccounts {
	list?: UserAccountEntry[];
	/** How someone is asked before they leave one. */
	remove?: { label?: string; title?: string; sub_desc?: string };
}
export const getUserAccounts = get<HeldAccounts>("getUserAccounts");

/** Why someone should link their insurance; whatever is missing is not shown. */
export interface InsuranceIntroContent {
	title?: string;
	description?: { icon: string; text: string }[];
	license?: { text?: string; number?: string };
	message?: { text?: string };
}
export const GetMedicalInsurance =
	get<InsuranceIntroContent>("medicalInsurance");

/** A linked insurance. */
export interface InsuranceCardRecord {
	img?: string;
	/** The member's number. */
	IDNumber?: string;
	is_expiry?: boolean;
	memberClass?: string;
	endDate?: string;
	Co_pay?: string;
	/** The user may remove it. */
	isUnlink?: boolean;
	insuranceDetails?: { label: string; value: string; color?: string }[];
}
export interface CoverageItem {
	image?: string;
	title: string;
	desc?: string;
	referral_info?: string;
	status?: boolean;
	statusLabel?: string;
	price?: { label: string; value: string }[];
}
/** What an insurer was asked to approve. */
export interface ApprovalEntry {
	referral_id?: string;
	insStatusCode?: unknown;
	insIcon?: string;
	status?: string;
	title?: string;
	data?: { key: string; value: string }[];
}
/** What an insurance covers, was asked for and has paid; each answer brings one of them. */
export interface InsuranceHistoryRecord {
	insuranceData?: InsuranceCardRecord;
	/** Shown in place of everything else once the insurance has run out. */
	exp_Obj?: { img?: string; message?: string; desc?: string };
	title?: string;
	coverageDetails?: CoverageItem[];
	conditions?: string[];
	referrals?: ApprovalEntry[];
	transactions?: {
		serv_icon?: string;
		serv_name?: string;
		currency?: string;
		amt_paid?: string | number;
		apnt_id?: string;
		date_time_txt?: string;
		doc_desc?: string;
	}[];
}
/** `type`: 1 for what is covered, 2 for claims, 3 for payments. */
export const GetInsuranceHistory = post<
	InsuranceHistoryRecord,
	OfPatient & { type?: number | string }
>("insurnaceHistory");

export interface DeletionReason {
	/** "RES0" stands for one that the user writes. */
	id: string;
	name: string;
}
export const getReasons = get<DeletionReason[]>("getReasons");
export const deleteAccount = post<
	unknown,
	{
		full_name?: string;
		email?: string;
		reason_ids?: string[];
		comment?: string;
		otp?: string;
		[field: string]: unknown;
	}
>("deleteAccount");

export const AddRating = post<
	unknown,
	{
		rating: string;
		review?: string;
		review_id?: unknown;
		hide_name?: unknown;
		dont_publish?: unknown;
		apnt_id?: string;
	}
>("addRatingDetails");

export const SendEmail = post<
	unknown,
	{ comment: string; email: string; ph: string }
>("sendMail");

/** The profile tab's entries; the server decides what stands there. */
export interface ProfileMenuEntry {
	name?: string;
	icon?: string;
	/** What a press does: a screen, a sheet of the tab, or with `web` a page's address. */
	route?: string;
	web?: boolean;
	orders_count?: number;
	/** Of the wallet. */
	balance?: number;
	currency?: string;
}
export interface ProfileMenuGroup {
	list?: ProfileMenuEntry[];
}
export interface ProfileMenu {
	menu1?: ProfileMenuGroup[];
	/** The languages. */
	menu4?: ProfileMenuEntry[];
	/** The health authority's licence of the operator. */
	smhl?: { img?: string; desc?: string };
	menu2?: ProfileMenuGroup[];
	socialMediadata?: SocialLink[];
	menu3?: ProfileMenuEntry[];
	family_members?: RelativeRecord[];
}
export const GetMoreSectionMenu = get<ProfileMenu>("getMoreSectionMenu");

/** Everything in it is written as it is shown. */
export interface WalletTransaction {
	apnt_id?: string;
	ttype?: string;
	amount?: string | number;
	color?: string;
	tid?: string;
	/** Day, month with year, and time. */
	cd?: string;
	cmy?: string;
	ct?: string;
	/** When it ends: day, month with year. */
	ed?: string;
	emy?: string;
}
export interface Wallet {
	balance?: string | number;
	cur?: string;
	/** Address of the terms. */
	termsAndCon?: string;
	transactions?: WalletTransaction[];
}
export const GetWalletTranscation = post<Wallet>("getWalletList");
