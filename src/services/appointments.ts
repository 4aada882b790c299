import type { BookingPatient } from "./bookings";
import { post } from "./calls";
import type { ResponseEnvelope } from "./client";
import type { SlotGroup, TrackingSource } from "./search";

/** A name that the server sends in both languages. */
export interface Localized {
	ar?: string;
	en?: string;
}

/** A file that belongs to an appointment. */
export interface AttachmentEntry {
	id?: string;
	file_nme?: string;
	filename?: string;
	/** Address of an uploaded file; reports of the medical file have `url`. */
	link?: string;
	url?: string;
	apnt_id?: string;
	date_time?: string;
}

export interface ResultFile extends AttachmentEntry {
	/** A page that explains it. */
	web_url?: string;
}

/** A result that is still awaited. */
export interface AwaitedResult {
	name?: string;
	relation?: string;
	bkd_id?: string;
	/** What stands before the booking's number. */
	referenceid?: string;
	title?: string;
	resultby?: string;
	date_time?: string;
}

export interface ProviderNote {
	title?: string;
	desc?: string;
	img?: string;
}

/** What a blood donation has shown. */
export interface BloodCaseReport {
	rpt_details?: { label?: string; value?: string }[];
	addnl_dtl?: { label?: string; sub_label?: string; value?: string };
	donor_card_link?: string;
}

export interface AppointmentDetailRow {
	subType?: string;
	icon_name?: string;
	labelicon?: string;
	label?: string;
	value?: string | number;
	txt_clr?: string;
	copy_icon?: string;
	sub_title?: string;
	general_special?: string;
	statuslabel?: string;
	img?: string;
}

export interface TrackingStage {
	title?: string;
	description?: string;
	icon?: string;
	current_status?: boolean;
	completed?: boolean;
}

/** Who is on the way to a patient, and from where. */
export interface TrackingProvider {
	user_Lat?: string | number;
	user_Lon?: string | number;
	driver_Lat?: string | number;
	driver_Lon?: string | number;
	tracking_title?: string;
	track_name?: string;
	/** The patient may write to them, and call them. */
	isChatEnabled?: boolean;
	enableProviderCall?: boolean;
	/** They are at the door. */
	reachedLocation?: boolean;
	emp_img?: string;
	img?: string;
	service_name?: string;
	/** Of the appointment: its provider, and its number as the name of their room. */
	uid?: string;
	nme?: string;
	roomId?: string;
	[field: string]: unknown;
}

/** A medicine, or what was found, in words or part by part. */
export interface Medication {
	title?: string;
	desc?: string | { title?: string; value?: string[] }[];
}

/** To another service, which can be booked from here. */
export interface ServiceReferral {
	title?: string;
	name?: string;
	img?: string;
	/** "doctor", "department" or another kind. */
	type?: string;
	prod_id?: string;
	uid?: string;
	eid?: string;
	utid?: string;
	count?: number;
	dis?: string;
	booked?: boolean;
	[field: string]: unknown;
}

/** To a treatment that the insurer pays for. */
export interface TreatmentReferral {
	title?: string;
	tests?: string;
	package?: string;
	type?: string;
	emp_name?: string;
	specilist_name?: string;
	referral_id?: string;
}

/** What was prescribed for another service; which fields come depends on the service. */
export interface TreatmentReferralRecord {
	count?: string;
	title?: string;
	trtmnt_name?: string[];
	trtmnt_id?: string[];
	tasks_details?: {
		img?: string;
		name?: string;
		desc?: string;
		inclusions?: string[];
	}[];
	task_ids?: string[];
	instructions?: string[];
	package_details?: {
		pkg_img?: string;
		pkg_name?: string;
		desc?: string;
		test_include?: string[];
	}[];
	test_names?: string[];
	inst?: string[];
	/** Set when a travel certificate is needed as well. */
	travel_cert?: unknown;
	/** How many of each, as a search of labs asks for them. */
	packages_obj?: Record<string, number>;
	tests_obj?: Record<string, number>;
}

/** One patient of an appointment, with what was booked for them and what came of it. */
export interface AppointmentPatient {
	name?: string;
	relation?: string;
	rel_id?: string;
	bkd_id?: string;
	bkg_id?: string;
	status?: string;
	status_text?: string;
	results_in?: string;
	count_label?: string;
	instructions?: string[];
	packages?: {
		pkg_id?: string;
		pkg_name?: string;
		tests_count?: number;
		desc?: string;
		add_inc_test?: string[];
		tests_included?: string[];
		is_travel_cert?: boolean;
	}[];
	tests?: {
		id?: string;
		name?: string;
		tests_included?: { test_nme?: string }[];
	}[];
	tasks?: { id?: string; name?: string }[];
	bkd_tasks?: { name?: string; inclusions?: string[] }[];
	treats?: { name?: string }[];
	/** A line for each of their tests and packages. */
	tst_pkg_info?: { icn_nm?: string; name?: string }[];
	covid_results?: {
		result?: string;
		color?: string;
		date?: string;
		arr?: { label?: string; value?: string; result?: string; unit?: string }[];
	};
	attachments?: AttachmentEntry[];
	/** What was found, by kind. */
	attch?: { title?: string; files?: ResultFile[] }[];
	/** The same as documents to keep; with it they can be stored and shared. */
	dwnld_urls?: string[];
	/** The patient as bookings know them. */
	details?: BookingPatient;
	is_yakeen?: boolean;

	/** What a doctor has left for them. */
	prescription_count?: number;
	prescriptionDetails?: { drugs?: string; prescription_id?: string } | "";
	prescription_url?: string;
	medicineDetails?: { drugs?: string; med_report?: string };
	sick_leave_url?: string;
	followup_slot?: {
		date?: string;
		time?: string;
		/** Until then. */
		days?: number;
		f_apnt_id?: string;
	};
	referel?: ServiceReferral[];
	insurance_treatmentreferral?: TreatmentReferral[];
	doctor_referal?: unknown[];
	[field: string]: unknown;
}

/** With whom the next visit of a series is. */
export interface SessionProvider {
	uid?: string;
	eid?: string;
	emp_id?: string;
	utid?: string;
	sub_id?: string;
	/** The first day on which it can be. */
	con_date?: string;
	[field: string]: unknown;
}

/** One appointment or order, as lists, cards and detail screens read it. */
export interface AppointmentRecord {
	apnt_id?: string;
	order_id?: string;
	/** 0 upcoming, 1 completed, 2 cancelled, 3 pending; a doctor right now has a word. */
	status?: number | "confirmed" | "retry";
	stid?: string;
	utid?: string;
	prd_id?: string;
	prod_id?: string;
	prod_name?: string;
	service_name?: string;
	name?: string;
	nme?: string | Localized;
	img?: string;
	subType?: string;
	uid?: string;
	eid?: string;
	emp_id?: string;
	dept_id?: string;
	lat?: number | string;
	lon?: number | string;
	e_info?: {
		nme?: string;
		img?: string;
		classification?: string;
		dept_name?: string;
		service_title?: string;
		prod_name?: string;
	};

	/** The wall clock of `timezone`, which is Riyadh's when it is missing. */
	date?: string;
	slt_tym?: string;
	slt_end?: string;
	slt_dur?: number;
	timezone?: string;
	tz_date?: string;
	chat_label?: string;

	apnt_info?: { label?: string; value?: string; colour?: string }[];
	tat_obj?: { label?: string; value?: string };
	apnt_detail?: AppointmentDetailRow[];
	apnt_status_text?: string;
	isReschedule?: boolean;
	isCancel?: boolean;
	show_cancel_policy?: boolean;
	is_reschedule?: boolean;
	showCancel?: boolean;
	cancel_with?: string;
	reschedule_Date?: string;
	session_obj?: SessionProvider;

	waiting_report?: string;
	results_avlb?: boolean;
	is_lab_ai?: boolean;
	med_report?: string;
	prescriptionDetails?: { prescription_id?: string };
	resultwithdoctor?: boolean;
	rebook?: boolean;
	is_follow_up?: boolean;
	/** What the steps that can follow are called. */
	follow_up_lbl?: string;
	rd_rslt_lbl?: string;
	/** The next visit of its series has no time yet. */
	next_session?: boolean;
	sub_id?: string;
	/** The first day on which it can be. */
	con_date?: string;
	donor_card_link?: string;
	read_result?: { stid?: string; clid?: string; prd_id?: string };
	url?: string;

	/** Of a chronic condition, which may have a doctor of its own. */
	cdm?: boolean;
	cdm_doctor?: string;
	eclinic_ids?: string[];
	/** The visit to which a lab's follow-up or the reading of its results belongs, and who asked for it. */
	parent_followup?: string;
	parent_readresult?: string;
	referred_doc?: string;
	fn?: string;
	ln?: string;
	rel_name?: string;

	referral_id?: string;
	prescription_id?: string;
	/** On the home: its card, and whether an insurer pays for what was referred. */
	activity_id?: string;
	type_of_booking?: string;
	icon?: string;
	labelicon?: string;
	ref_id?: string;
	is_insurance?: boolean;
	approvalNumber?: { label?: string; value?: string; icon?: string };
	/** Its next booking begins with the time. */
	providerFlow?: boolean;
	drNewFlow?: boolean;
	insurance_details?: {
		icon_name?: string;
		icon?: string;
		key?: string;
		value?: string;
	};
	title_icons?: string;
	book_now?: boolean;
	pay_incash?: boolean;
	insStatusCode?: number;
	service_type?: string;
	/** "doctor" for a named one, anything else for a service. */
	type?: string;

	ismulti?: boolean;
	pat_details?: {
		icon_name?: string;
		label?: string;
		value?: string;
		relation?: string;
		/** Until when a follow-up is free. */
		followup_title?: string;
		valid_followup?: string;
		multi_details?: AppointmentPatient[];
	}[];
	patientDetails?: AppointmentPatient[];
	patientList?: BookingPatient[];
	pat_data?: BookingPatient;
	/** Whatever else the server has to say of it. */
	apnt_detils?: { key?: string; value?: string }[];
	/** The provider may be written to. */
	isShowChatButton?: boolean;
	reason?: string;
	voice_note?: string;
	addr?: string;
	durg_history?: AttachmentEntry[];
	medi_pres_att?: AttachmentEntry[];
	invoice_url?: { label?: string; url?: string }[];

	trackingData?: TrackingStage[];
	tracking_status?: string;
	apnt_status_obj?: {
		icon?: string;
		status_title?: string;
		status_desc?: string;
	};
	trackingProvider?: TrackingProvider;
	noTrackingData?: { title?: string; desc?: string; [field: string]: unknown };
	rating_review?: { status?: boolean; rating?: number };
	/** What can be said beside the stars, by their number. */
	ratingTitle?: Record<string, { id: string; title?: string }[]>;
	Showfeedback?: boolean;
	Showreportaproblem?: boolean;
	/** The phone may ask for a review of the app. */
	hasAppStoreRating?: boolean;
	hasPlayStoreRating?: boolean;
	/** Who has booked for several people. */
	mainuser?: { first_nme?: string; last_nme?: string };
	/** Over the results. */
	rpt_ttl?: string;
	blood_case_report?: BloodCaseReport;
	/** A condition's doctor is still to be chosen. */
	assigndoctor_pop?: boolean;
	/** What was written in the consultation can be read, and with whom it was. */
	show_history?: boolean;
	em?: { uid?: string; nme?: string; [field: string]: unknown };
	showBookagain?: boolean;
	/** Where the booking came from. */
	source?: TrackingSource;
	medication?: Medication[];
	providerInfo?: ProviderNote;
	reports_Unavalb?: AwaitedResult[];

	/** More can be added to the booking, on the operator's page where there is an address. */
	is_moreTestPkg?: boolean;
	preact_url?: string;
	addmore_mweb_url?: string;
	pat_multi_select?: boolean;
	questionnaires?: boolean;
	enableNewDesign?: boolean;
	[field: string]: unknown;
}

/** An appointment that has another time now. */
export interface MovedAppointment {
	text?: string;
	date?: string;
	img?: string;
	name?: string;
	desg?: string;
}

export interface ProductEntry {
	id: string;
	name: string;
	icon?: string;
}

/** A page of an appointment list; what tells of the whole list stands beside the rows. */
export interface AppointmentPage<Row = AppointmentRecord>
	extends ResponseEnvelope<Row[]> {
	metaData?: { total?: number; total_pages?: number };
	filter?: ProductEntry[];
}

export interface CancellationRule {
	label?: string;
	policy?: string;
}

export interface RefundType {
	id: string;
	title?: string;
	description?: string;
	price?: number | string;
	currency?: string;
	icon_name?: string;
	img?: string;
}

/** What the cancellation sheet asks and explains. */
export interface CancellationChoices {
	title?: string;
	reason?: {
		reason_label?: string;
		reason_list?: { id: string; val: string }[];
	};
	refund?: {
		refund_label?: string;
		refund_type_list?: RefundType[];
		ref_cdn?: string;
	};
	policy_label?: string;
	policy_list?: { title?: string; desc?: string[] }[];
	nonRefundable?: boolean;
}

export interface CancellationSummary {
	your_app?: string;
	app_id?: string;
	app_desc?: string;
	list?: {
		label?: string;
		img?: string[];
		currency?: string;
		value?: string | number;
	}[];
}

export interface ListRequest {
	service_type?: string;
	rel_id?: string;
	prod_ids?: string[];
	page?: number;
}

interface One {
	apnt_id?: string;
}
type Body = Record<string, unknown>;

/** Detail screens name the appointment `value`. */
const byValue = ({ value }: { value?: string }) => ({ apnt_id: value });

export const MyAppointments = post<AppointmentRecord[], Body>("myAppointments");
export const MyAppointmentsNewDesign = post<AppointmentRecord[]>(
	"myAppointmentsNewDesign",
);
const flatList = post<AppointmentRecord[], ListRequest, AppointmentPage>(
	"getAppointmentsList",
);
const groupedList = post<
	AppointmentRecord[][],
	ListRequest,
	AppointmentPage<AppointmentRecord[]>
>("newAppointmentsList");
export const GetAppointmentsList = (body: ListRequest, grouped?: boolean) =>
	grouped ? groupedList(body) : flatList(body);
export const MultiPatientAppointments = post<
	AppointmentRecord[],
	| { upcomming: boolean }
	| { service_type: string; apnt_status: string; isRecent: boolean },
	ResponseEnvelope<AppointmentRecord[]> & {
		ongoingOrders?: AppointmentRecord[];
	}
>("multiPatientMyAppointments");
export const AppointmentHistory = post<AppointmentRecord, { value?: string }>(
	"appointmentHistory",
	byValue,
);
export const multiPatAppointmentHistory = post<
	AppointmentRecord,
	{ value?: string }
>("multiPatientappointmentHistory", byValue);

export const CancelPolicy = post<CancellationRule[], One>("cancelPolicy");
export const cancelAppointment = post<
	unknown,
	{ apnt_id?: string; resch_cancel: boolean }
>("cancelAppointment");
export const GetReasonDetails = post<CancellationChoices, One>("cancelReasons");
export const NewCancelAppointment = post<
	CancellationSummary,
	{
		apnt_id?: string;
		rsn_id?: string;
		payment_type?: string;
		reason?: string;
	}
>("cancelReq");
export const slotAvailble = post<{ slots?: SlotGroup[] }, Body>("slotAvailble");
export const updateSchedule = post<unknown, Body>("updateSchedule");

export const AppointmentFileShare = post<unknown, Body>("shareMedicalFile");
export const addreportToappointment = post<
	AttachmentEntry[],
	Body,
	ResponseEnvelope<AttachmentEntry[]> & { med_reports?: AttachmentEntry[] }
>("addrepotsInapoointment");
export const deleteAppointmentAttachment = post<unknown, Body>(
	"deleteAppointmentAttachment",
);
export const gettreatmentReferel = post<TreatmentReferralRecord, Body>(
	"treatmentReferel",
);
export const GetFeedbackDetails = post<unknown, Body>("feedBackDetails");
export const GetReportProblemDetails = post<unknown, Body>("reportProblem");

/** Something that a lab has measured. */
export interface LabIndicator {
	PARAM_ID?: string;
	tst_name?: string;
	result_range?: string;
	/** In the server's words. */
	status?: string;
	/** What is normal. */
	range_val?: string;
	abnormalResult?: boolean;
}
export interface LabAnalysisEntry {
	test_date?: string;
	/** Each in simple markdown. */
	analysis?: { value?: string }[];
}
/** A lab's report that explains itself. */
export interface SmartLabReport {
	med_reports?: { url?: string }[];
	indicator?: { testsList?: LabIndicator[] };
	urlsAnalysis?: LabAnalysisEntry[];
	report_url?: string;
}
export interface LabHistoryPoint {
	/** "YYYY-MM-DD", and perhaps "T" and a time. */
	date?: string;
	/** A number, or a text like ">100". */
	value?: number | string;
	abnormalResult?: boolean;
}
/** How one value has moved from test to test. */
export interface LabParameterHistory {
	testName?: string;
	testDescription?: string;
	testDate?: string;
	testValue?: string;
	testStatus?: string;
	range_val?: string;
	reports?: LabHistoryPoint[];
	prevTest?: { date?: string; value?: string }[];
}
export const getLabApiList = post<
	SmartLabReport,
	{ apnt_id?: string; rel_id?: string }
>("getLabAiList");
export const getLabApiGraph = post<
	LabParameterHistory,
	{ param_id?: string; rel_id?: string }
>("getLabApiGraph");
export const createAccessToken = post<unknown, Body>("twilioEndpoint");
