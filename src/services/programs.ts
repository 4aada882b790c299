import type { BloodCaseReport } from "./appointments";

/** Words in a colour of the server's. */
export interface ColouredWords {
	txt?: string;
	clr?: string;
	/** "bold", or plain. */
	type?: string;
}

// Giving blood

export interface BloodBenefits {
	title?: { text?: string; clr?: string }[];
	details?: { icon?: string; title?: string; desc?: string }[];
}

export interface DonationFact {
	img?: string;
	lbl?: string;
	val?: string;
	list?: string[];
}
export interface DonationProcessItem {
	title?: string;
	sublist?: string[];
}
export interface BloodDetails {
	desc?: string;
	freqency?: DonationFact;
	bld_typ?: DonationFact;
	bld_time?: DonationFact;
	req?: DonationFact;
	help?: { lbl?: string; list?: string[] };
	donation_proc?: { list?: DonationProcessItem[] };
}

/** So many donations a year, and what each costs. */
export interface BloodPackage {
	pkg_id: string;
	count?: number;
	per_year?: number;
	time?: string;
	type?: string;
	donation?: string;
	price?: string | number;
	notes?: { title?: string; desc?: string }[];
}

/** One donation of a programme, in the server's words. */
export interface DonationHistoryItem {
	/** "upcoming", "completed", "schedule", "cancelled" or "no_show" */
	typ?: string;
	sessn_ttl?: string;
	status?: string;
	sessn_info?: { icn?: string; key?: string; value?: string }[];
	dt?: string;
	tm?: string;
	apnt_id?: string;
	blood_case_report?: BloodCaseReport;
	donor_card_link?: string;
	clndr_month?: string;
	clndr_date?: string;
}
interface Reasons {
	titl?: string;
	lst?: string[];
}
export interface DonationProgram {
	prd_id?: string;
	totalCount?: number;
	filledCount?: number;
	times?: string;
	type?: string;
	duration?: string;
	subc_lst?: { icon?: string; key?: string; value?: string }[];
	sessn_dur_note?: ColouredWords[];
	donar_icn?: string;
	/** The next donation can be planned. */
	schdl?: boolean;
	wait?: Reasons;
	resn?: Reasons;
	prgm_info?: { desc?: string; lbl?: string }[];
	hstry?: DonationHistoryItem[];
}

// Programmes of several visits

export interface ProgramDetailLine {
	txt_arr?: ColouredWords[];
}
export interface MyProgram {
	/** Only "MSP" is shown. */
	type?: string;
	sub_id?: string;
	title?: string;
	sub_title?: string;
	pgrm_icon?: string;
	pgrm_dtls?: ProgramDetailLine[];
}
/** A series of visits, of which the next one has no time yet. */
export interface SessionRecord {
	/** "DD-MM-YYYY": from then on. */
	con_date?: string;
	sub_id?: string;
	utid?: string;
	eid?: string;
	gnd?: string;
	emp_id?: string;
	name?: string;
	img?: string;
	dsgn?: string;
	prod_name?: string;
}
export interface ProgramSession extends SessionRecord {
	session?: string;
	session_clr?: string;
	status?: number;
	apnt_id?: string;
	apnt_clr?: string;
	date?: string;
	date_clr?: string;
	/** Still to be planned; `onclick` says that this is possible now. */
	ScheduleLabel?: string;
	onclick?: boolean;
}
interface ProgramProvider {
	name?: string;
	image?: string;
	sub_title?: string;
	skill?: string;
	spec?: string;
}
export interface MyProgramRecord {
	emp?: ProgramProvider & {
		aboutSession?: {
			aboutTitle?: string;
			desc?: string;
			majoringTitle?: string;
			majoringDetails?: string[];
			durTitle?: string;
			duration?: string;
		};
	};
	hsp?: ProgramProvider;
	txt?: string;
	pgrm_dtls?: ProgramDetailLine[];
	sessions?: ProgramSession[];
}

// Checks before an employment

export interface VoucherService {
	name?: string;
	desc?: string;
	incl?: string[];
	inst?: string[];
}
export interface VoucherDetail {
	voucher?: {
		code?: string;
		srvc_id?: string;
		first_name?: string;
		last_name?: string;
		fn_ar?: string;
		ln_ar?: string;
		is_yakeen?: boolean;
		phone_code?: string;
		phone_no?: string;
		comp_name?: string;
		comp_addr?: string;
		logo?: string;
		tat_text?: string;
		voucher_expiry?: string;
	};
	services?: VoucherService[];
}
export interface PreEmploymentBooking {
	title?: string;
	slot?: string;
	apnt_id?: string;
	hspDet?: { img?: string; name?: string; srvc_name?: string };
	patientDet?: { name?: string };
	location?: { addr?: string };
}

// From what hurts to the right doctor

interface Named {
	id: string;
	name?: string;
}
export interface SymptomList {
	filterData?: Named[];
	symptom_list?: (Named & { img?: string })[];
	selected_obj?: Named;
}
interface Info {
	info?: string;
}
export interface SymptomDetail {
	ttl?: string;
	img?: string;
	cause_obj?: {
		ttl?: string;
		desc_ttl?: string;
		desc_data?: Info[];
		common_txt?: string;
		common_points?: Info[];
	};
	treatment_obj?: {
		ttl?: string;
		option_arr?: { ttl?: string; commonPoints?: Info[] }[];
	};
	/** The clinics that treat it. */
	cli_ids?: string[];
	doctype_text?: { img?: string; ttl?: string };
}

// Wellness for companies

export interface WellnessPackage {
	/** As the server sends it: it goes back so. */
	pkg_id: number;
	pkg_nm?: string;
	desc?: string;
	img?: string;
	inclusions?: string;
}
export interface WellnessCatalogue {
	packages?: WellnessPackage[];
	slide_images?: string[];
	client_images?: string[];
	share_url?: string;
	/** Above the older list of the packages. */
	headerText?: { text_en?: string; text_ar?: string; color?: string }[];
}
export interface WellnessDetailsRecord {
	client_title?: string;
	package_title?: string;
	/** One, in spite of its name. */
	packages?: WellnessPackage;
	share_url?: string;
}
export interface InsuranceProviders {
	insurance_provide?: { id?: string; name: string }[];
}

// Losing weight

export interface ConsultationDetails {
	imageList?: { url?: string; name?: string }[];
	title?: { text?: string; clr?: string }[];
	desc?: string;
	/** Of the ways to the journey, and to what follows it. */
	eg_lbl?: string;
	al_lbl?: string;
}
export interface JourneyStep {
	step_lbl?: string;
	title?: string;
	desc?: string;
	img?: string;
	lg_frst_clr?: string;
	lg_secnd_clr?: string;
	/** Without one there is nothing to book. */
	btn_lbl?: string;
	stid?: string;
	clinic_id?: string;
	prd_id?: string;
}
export interface WeightLossJourney {
	title?: { text?: string; clr?: string }[];
	steps?: JourneyStep[];
	medication?: { title?: string; list?: string[]; inst?: string[] };
}
export interface FollowUpPackage {
	pkg_id: string;
	pkg_nm?: string;
	desc?: string;
	sample_obj?: { img?: string; name?: string };
	tst_inst?: string[];
	inc_test?: string;
	tst_count_label?: string;
	tst_nm?: string[];
	price?: string | number;
}
export interface FollowUpServiceRecord {
	/** "ST04" is lab work; anything else a doctor. */
	prd_id?: string;
	stid?: string;
	clinic_id?: string;
	img?: string;
	title?: string;
	desc?: string;
	package?: FollowUpPackage;
}
export interface FollowUpServices {
	title?: string;
	services?: FollowUpServiceRecord[];
}
