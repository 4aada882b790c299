import type { RelativeRecord } from "./account";
import type { AppointmentRecord } from "./appointments";
import { get, post } from "./calls";
import type { PrescribedDrug } from "./pharmacy";

type Id = string;

export interface ChronicConditionRecord {
	condition_id: Id;
	condition?: string;
	/** Asks for the type. */
	question?: string;
	types?: { id: Id; type?: string }[];
}

export interface ChronicMapRecord {
	/** Already in the programme. */
	cronic_flag?: boolean;
	cnd_id?: Id;
	cnd_type_id?: Id;
	cronic_type?: ChronicConditionRecord[];
}

export interface ChronicClinic {
	clinicId: Id;
	name?: string;
	image?: string;
}

export interface ChronicConsultationRecord {
	image?: string;
	name?: string;
	apnt_id?: string;
	date?: string;
	status?: number;
}

/** A lab visit that the programme has asked for. */
export interface ChronicLabAppointmentRecord
	extends Pick<
		AppointmentRecord,
		| "apnt_id"
		| "prd_id"
		| "is_lab_ai"
		| "patientDetails"
		| "medication"
		| "providerInfo"
	> {
	status?: number;
	image?: string;
	hsp_nm?: string;
	date?: string;
	results_avlb?: boolean;
	resultwithdoctor?: boolean;
	is_follow_up?: boolean;
	rel_id?: string;
}

interface Fact {
	title?: string;
	value?: string;
}

export interface ChronicMedicationRecord
	extends Pick<
		PrescribedDrug,
		"med_id" | "register_number" | "presc_id" | "type" | "times"
	> {
	name?: string;
	info?: Fact;
	/** When it is taken and reminded of. */
	sub_details?: Fact[];
	/** Its `options` tell that there is a reminder. */
	edit_details?: { options?: unknown };
	/** Where the times of a reminder are changed. */
	web_url?: string;
	isActive?: boolean;
	reminder_id?: Id;
	details?: Fact[];
	/** Whether it reminds of a refill; absent where that is not offered. */
	isRefill?: boolean;
	pills_left?: number;
	notify_pills?: number;
}

export interface ChronicPageRecord {
	eclinics_resp?: ChronicClinic[];
	My_cansaltation?: ChronicConsultationRecord[];
	labAppointment?: ChronicLabAppointmentRecord[];
	my_medication_refills?: ChronicMedicationRecord[];
	hide_medication_reminder?: boolean;
	patient_obj?: RelativeRecord;
	note?: string;
	cnd_nm?: string;
	ass_doctor?: {
		emp_id?: string;
		img?: string;
		dr_name?: string;
		sub_title?: string;
	};
}

export interface DoctorChangeReason {
	ID: string;
	reason?: string;
}

export interface AssignDoctorProposal {
	img?: string;
	dr_name?: string;
	general_special?: string;
	monitor_text?: string;
	benefit_text?: string;
	/** For the search of another doctor, as the search wants them. */
	eclinics?: Id[];
	patient_obj?: RelativeRecord;
	con_id?: Id;
	con_type_id?: Id;
}

export const getChronicQuestions = get<ChronicMapRecord>("getChronicQuestions");
export const disableChronicQuestions = post<
	unknown,
	{ rel_id?: string; chronic_id?: Id; chronic_type_id?: Id }
>("disableChronicQuestions");
export const getChronicClinics = post<
	ChronicPageRecord,
	{ con_id?: Id; con_type_id?: Id }
>("getChronicClinics");
export const getDoctorReasons = get<DoctorChangeReason[]>("getDoctorReasons");
export const changeDoctor = post<
	unknown,
	{ emp_id?: string; reason: string[]; comment?: string }
>("changeDoctor");
/** Of the doctor's own page, or of the visit after which they are proposed. */
export const assignDoctor = post<
	unknown,
	{ emp_id?: string; apnt_id?: string }
>("assignDoctor");
export const getAssignDoctor = post<AssignDoctorProposal, { apnt_id: string }>(
	"getAssignDoctor",
);
/** `is_Active` is how it stands before. */
export const reminderActDeac = post<
	unknown,
	{ rem_id?: Id; is_Active?: boolean }
>("reminderActDeac");
export const refillReminder = post<
	unknown,
	{
		rem_id?: Id;
		is_refill: boolean;
		current_pills: number;
		notify_pills: number;
	}
>("refillReminder");
