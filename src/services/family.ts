import { dayFirstToIso } from "../utility/dates";
import type { MedicalHistoryRecord } from "../utility/medicalHistory";
import type { RelativeRecord } from "./account";
import type { AppointmentRecord, AttachmentEntry } from "./appointments";
import { get, post } from "./calls";
import type {
	ApprovalEntry,
	InsuranceCardRecord,
	MedicalRecord,
} from "./profile";
import type { SavedMember } from "./signIn";

interface OfPatient {
	rel_id?: string;
}

/** For a booking with a family doctor the server leaves out whom that doctor does not see. */
export const GettingPatientsList = get<RelativeRecord[], boolean | undefined>(
	"patientsDetails",
	(family) => (family ? "?family=true" : ""),
);
export const getTotalPatientList = get<RelativeRecord[]>("getTotalPatientList");

/** Someone of the family as the forms hold them. */
export interface PatientForm {
	fn?: string;
	sn?: string;
	ln?: string;
	/** Id of the relation. */
	relation?: string;
	empc?: string;
	emph?: string;
	gnd?: string;
	age?: string | number;
	/** "YYYY-MM-DD"; a change may also state it day first. */
	dob?: string;
	img?: string;
	rel_id?: string;
	/** 1 changes the person named by `rel_id`. */
	isEdit?: 0 | 1;
	natio?: string;
	identity?: string;
	provider_code?: string;
	blood?: string;
}
/** All of the form but a few fields: one that it gains later must not stay behind on the phone. */
export type WholeForm<Without extends keyof PatientForm> = Record<
	Exclude<keyof PatientForm, Without>,
	unknown
>;
export const addPatient = post<SavedMember, PatientForm>(
	"addPatient",
	// Only these are sent; a field that the form gains has to be named here, too.
	(form): Record<keyof PatientForm, unknown> => ({
		fn: form.fn,
		ln: form.ln,
		sn: form.sn,
		relation: form.relation,
		empc: form.empc,
		emph: form.emph,
		gnd: form.gnd,
		age: form.age,
		dob: form.dob ? dayFirstToIso(form.dob) : undefined,
		img: form.img,
		rel_id: form.rel_id,
		isEdit: form.isEdit,
		natio: form.natio,
		identity: form.identity,
		provider_code: form.provider_code,
		blood: form.blood,
	}),
);
export const RemovePatient = post<unknown, OfPatient>("removeRelative");

/** What an insurer says of one membership. */
export interface MembershipDetails {
	memberID?: string;
	fullName?: string;
	provider_name?: string;
	memberClass?: string;
	endDate?: string;
	DOB?: string;
	Gender?: string;
	/** Why it could not be checked. */
	message?: string;
}
export interface MembershipCheck extends OfPatient {
	mid: string;
	identity?: string;
	prov_code?: string;
	mode: "verify" | "save";
}
export const updateBupaDetails = post<MembershipDetails, MembershipCheck>(
	"updateBupaDetails",
);

/** An appointment that has ended, with the papers of everyone it was for. */
export interface ReportsRecord {
	/** "ST1" for a video consultation. */
	stid?: string;
	status?: number;
	e_info?: { name?: string };
	apnt_id?: string;
	/** As it is shown. */
	date_time?: string;
	/** The doctor, for the chat. */
	em?: { uid?: string; nme?: string };
	p_details?: {
		name?: string;
		med_report?: string;
		attachments?: { title?: string; files?: AttachmentEntry[] }[];
	}[];
}
interface RecordsPage {
	page: number;
	searchby: string;
	searchValue?: string;
	limit?: number;
}
export const GettingRecordsList = post<ReportsRecord[], RecordsPage>(
	"myrecords",
);
export const GetSearchRecordsList = post<ReportsRecord[], RecordsPage>(
	"searchrecords",
);
/** A prescription of anyone in the account, and its papers. */
export interface PrescriptionRecord {
	/** Who wrote it. */
	name?: string;
	apnt_id?: string;
	/** "Home visit", or anything else for a visit on video. */
	service?: string;
	date?: string;
	start_time?: string;
	/** The patient. */
	p_name?: string;
	medicine_count?: number;
	prescription_url?: string;
	downLnk?: string;
	/** It is only looked at. */
	fromMedicalFile?: boolean;
}
export const GettingPrescriptionList =
	post<PrescriptionRecord[]>("myprescription");

export interface RecordUpload extends OfPatient {
	isEdit: 0;
	type_id: string;
	category_id?: string;
	file_name?: string;
	files: unknown[];
}
export const addPatientReports = post<{ report_id?: string }, RecordUpload>(
	"addPatientReports",
);

export const GettinginsuranceDetails = post<unknown, OfPatient>(
	"insuranceDetails",
);
export const DeleteinsuranceDetails = post<unknown, OfPatient>(
	"deleteinsuranceDetails",
);
export const UpdateinsuranceDetails = post<unknown, OfPatient>(
	"updateinsuranceDetails",
);

/** Who wrote a document, what it is about and when, as it is shown. */
export interface ReportHead {
	img?: string;
	name?: string;
	apnt_info?: LabAppointmentInfoRow[];
	label_date?: string;
	time?: string;
}
export interface SickLeaveRecord extends ReportHead {
	/** Addresses of its files. */
	url?: string[];
}
export interface CaseReportRecord extends SickLeaveRecord {
	/** The chat of the consultation can be read. */
	chat_his?: boolean;
	apnt_id?: string;
	/** The doctor's. */
	uid?: string;
}
export interface ResultAttachment {
	filename?: string;
	link?: string;
	/** The operator's page about it. */
	web_url?: string;
}
/** The files of a lab result or a vaccination, and whose they are. */
export interface LabResultFiles {
	/** Addresses of the files. */
	url?: string[];
	report_title?: string;
	pat_name?: string;
	rel_label?: string;
	rel_id?: string;
	results_header?: string;
	count?: number;
	att?: ResultAttachment[];
}
/** One kind of record of a patient, and how many there are. */
export interface MedicalRecordTile {
	/** "REC1" to "REC12" */
	id: string;
	text?: string;
	icon?: string;
	count?: number;
	vacc_reps?: Record<string, unknown>[];
}
export interface HealthProfile {
	profileSec?: {
		hgt?: string | number;
		wgt?: string | number;
		bmi?: string | number;
		bmi_unit?: string;
		ht_unit?: string;
		wgt_unit?: string;
		bmi_text?: string;
	};
	medical?: MedicalHistoryRecord;
}
/** The uploaded records of a patient, in the server's groups. */
export interface MedicalReportsList {
	total_rep_count?: number;
	f_reports?: { grp_name?: string; reports?: MedicalRecord[] }[];
}

export const getSickLeave = post<SickLeaveRecord[], OfPatient>("getSickLeave");
/** A fact of a lab visit, as it is shown. */
export interface LabAppointmentInfoRow {
	icon_name?: string;
	icon?: string;
	key?: string;
	value?: string;
	/** A time, after the value. */
	tm_value?: string;
	/** How many tests and packages there are, in words. */
	tst_pkg_count?: string;
}
export interface LabTest {
	icn?: string;
	ttl?: string;
}
export interface LabPackage extends LabTest {
	id?: string;
	tst_incl_ttl?: string;
	tst_incl_count?: string;
	incl?: { icn?: string; tst_nme?: string }[];
}
export interface LabTestPackageInfo {
	pkg_incl?: LabPackage[];
	tst_incl?: LabTest[];
	tst_count?: string;
	pkg_count?: string;
}
/** When results can be expected. */
export interface TurnaroundInfo {
	watch_icon?: string;
	est_label?: string;
	est_value?: string;
}
/** What a lab visit has brought, and the bookings that may follow from it. */
export interface LabResultRecord
	extends Pick<
		AppointmentRecord,
		| "apnt_id"
		| "prd_id"
		| "is_lab_ai"
		| "read_result"
		| "parent_readresult"
		| "parent_followup"
		| "cdm"
		| "cdm_doctor"
		| "eclinic_ids"
		| "referred_doc"
		| "patientList"
	> {
	hp_name?: string;
	hp_img?: string;
	apnt_info?: LabAppointmentInfoRow[];
	tst_pkg_info?: LabTestPackageInfo;
	tat?: TurnaroundInfo;
	/** Absent until there are any. */
	results?: LabResultFiles;
	resultwithdoctor?: boolean;
	rd_rslt_lbl?: string;
	is_follow_up?: boolean;
	follow_up_lbl?: string;
	date?: string;
	strt_tym?: string;
}
export const getLabResults = post<
	LabResultRecord[],
	OfPatient & { prd_id?: string }
>("getLabResults");
export const getCaseReport = post<CaseReportRecord[], OfPatient>(
	"getCaseReport",
);
export const getMedicalRecords = post<MedicalRecordTile[], OfPatient>(
	"getMedicalRecords",
);
export const getHealthReport = post<HealthProfile, OfPatient>(
	"getHealthReport",
);
export const getMedicalReport = post<MedicalReportsList, OfPatient>(
	"getMedicalReport",
);
export const getHealthReportUpdate = post<
	{ medical?: HealthProfile["profileSec"] & MedicalHistoryRecord },
	OfPatient & { type: "medical"; [field: string]: unknown }
>("personalDetails");
/** Someone's insurance as a whole, and what it was asked to approve. */
export interface ApprovalsAnswer {
	insuranceDetails?: RelativeRecord & {
		insurance?: InsuranceCardRecord;
		moreDetails?: InsuranceCardRecord["insuranceDetails"];
	};
	referrals?: ApprovalEntry[];
}
export const getInsuranceApprovalStatus = post<ApprovalsAnswer, OfPatient>(
	"getInsuranceApprovalStatus",
);
