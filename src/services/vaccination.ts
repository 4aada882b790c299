import type { BookingRequest } from "./bookings";
import { get, post } from "./calls";
import type { ResponseEnvelope } from "./client";

// What a child has had

/** A kind of vaccination that has results of its own. */
export type VaccinationProduct = {
	prd_id?: string;
	nme?: string;
};
export interface CertificateDetailRow {
	/** "vccn_nme", "vccn_dt" or "vccn_center" */
	id?: string;
	key?: string;
	value?: string;
}
export interface CertificateAttachment {
	link?: string;
	filename?: string;
	date_time?: string;
}
/** A vaccine of a child, whatever has become of it so far. */
export interface VaccinationHistoryEntry {
	vacc_id?: string;
	title?: string;
	/** "completed", "upcoming", "unmarked", "future", "scheduled" or another. */
	status?: string;
	status_label?: string;
	txt?: string;
	txtColr?: string;
	suTxt?: string;
	date?: string;
	rmd_me?: string;
	rmd_status?: boolean;
	sub_title?: string;
	/** Its certificate was entered in the app. */
	isEditFrmTalvo?: boolean;
	certificateDetails?: CertificateDetailRow[];
	desc?: string;
	attachments?: CertificateAttachment[];
}
export interface ImmunizationTimelinePoint {
	status?: string;
	/** The child has come so far. */
	available?: boolean;
	tmln?: string;
}
/** The child as a summary of the history shows them: texts of the server. */
export interface VaccinatedChild {
	name?: string;
	age?: string;
	count_label?: string;
	view_log?: string;
}
export interface VaccinationHistoryData {
	enable_insurance?: boolean;
	/** Nothing for someone who has no such history. */
	patient?: VaccinatedChild;
	/** The history as a document. */
	url?: string;
	vaccination_hstry?: VaccinationHistoryEntry[];
	timeline?: ImmunizationTimelinePoint[];
}
export interface VaccineCertificate {
	rel_id?: string;
	vac_id?: string;
	date?: string;
	desc?: string;
	vac_center?: string;
	certificate?: { url?: string; file_nme?: string; date_time?: string }[];
}

export const vaccinationHistory = post<
	VaccinationHistoryData,
	{ rel_id?: string }
>("vaccinationHistory");
export const getvaccineNamelist = get<unknown>("vaccineNameList");
export const addVaccineCertificate = post<unknown, VaccineCertificate>(
	"addVaccineCertificate",
);
export const remindKidsVacc = post<
	unknown,
	{ rel_id?: string; vacc_id?: string; active: boolean }
>("remindKidsVacc");

// What a child can be given

/** Vaccines that are given together. Labels and prices are texts. */
export interface KidsVaccinePackage {
	pkg_id: string;
	pkg_nm?: string;
	desc?: string;
	inclusions?: string;
	starting_price?: string | number;
	starting_label?: string;
	starting_label_price?: string;
}
/** The page that presents the service. */
export interface KidsLandingContent {
	title?: string;
	desc?: string;
	list?: { img?: string; desc?: string }[];
	ins_list?: { img?: string; desc?: string }[];
	sub_desc?: string;
}
/** Packages of one age, side by side. */
export interface KidsVaccinationGroup {
	title?: string;
	packages?: { id: string; name?: string; img?: string; pck_age?: string }[];
}
export interface KidsVaccinationPackageDetails {
	id?: string;
	name?: string;
	pck_age?: string;
	pck_price?: string;
	img?: string;
	img_png?: boolean;
	desc?: string;
	insts?: string[];
	incl_ser?: string;
}

export const getvaccinelist = post<
	KidsVaccinePackage[],
	BookingRequest,
	ResponseEnvelope<KidsVaccinePackage[]> & { enable_insurance?: boolean }
>("kidsVaccination");
export const getKidsVacinationListV2 = post<
	KidsVaccinationGroup[],
	BookingRequest
>("getKidsVacinationListV2");
export const getKidsVacinationDetailsV2 = post<
	KidsVaccinationPackageDetails,
	{ pkg_id?: string }
>("getKidsVacinationDetailsV2");
export const getKidsVidizad = get<KidsLandingContent>("getKidsVidizadList");
