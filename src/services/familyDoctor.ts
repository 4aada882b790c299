/*
 * Declares what the server sends about family doctor plans and builds the calls that ask for it.
 * Nothing is computed here: `post` gets an endpoint name, the type of the answer and, where there
 * is one, that of the body. Subscribing takes two calls in order, because the `sub_id` that the
 * second sends comes from the answer to the first. Many fields are optional, so whoever reads them
 * has to cope with their absence.
 */
import type { ConfirmationRecord } from "./bookings";
import { post } from "./calls";
import type { ProviderPerson, RatingReview, Slot } from "./search";

export interface FamilyPlanPackage {
	package_id?: string;
	package_name?: string;
	/** What it includes. */
	description?: string[];
	/** Before a discount. */
	actual_price?: string;
	discounted_price?: string;
	fee_per_month?: string;
	valid_to?: string;
	/** Whom a plan covers that an insurance pays. */
	eligibile_pats?: { name?: string; relation?: string }[];
}

interface Bullet {
	desc?: string;
}

export interface FamilyPlanPage {
	packagesList?: FamilyPlanPackage[];
	/** In years. */
	tenure?: string | number;
	desc?: string;
	advantages?: { image?: string; desc?: string }[];
	subscribtion_plan?: string;
	terms?: Bullet[];
	free_consul?: Bullet[];
	/** The account's insurance pays for its plans. */
	insurance_list?: boolean;
	/**
	 * It can be false instead of a text, so check it before showing it.
	 */
	insurance_prov_details?: string | false;
}

export interface FamilyDoctorEntry {
	uid: string;
	image?: string;
	name?: string;
	sub_title?: string;
	rating?: number;
	general_special?: string;
	exp?: string;
}

export interface FamilySlotGroup {
	label?: string;
	value?: Slot[];
}

/** The subscribed doctor, what is left of the plan, and the times of one day. */
export interface FamilyDoctorSchedule {
	doc_id?: string;
	doc_name?: string;
	doc_image?: string;
	doc_class?: string;
	doc_dept?: string;
	hosp_id?: string;
	stid?: string;
	available?: number;
	/**
	 * Convert it before calculating, as it may be a text: "3" + 1 would give "31".
	 */
	total_available?: string | number;
	consulted?: string | number;
	note?: string;
	insurance_applicable?: boolean;
	package_info?: FamilyPlanPackage;
	subscribtion_plan?: string;
	slots?: FamilySlotGroup[];
}

export interface FamilyPlanSubscription {
	sub_id: string;
	paymentLink: string;
}

export interface FamilyPlanInsurer {
	prov_id: string;
	name?: string;
	image?: string;
	accepted_plans?: string;
}

export interface FamilyPlanInsurers {
	tenure?: string | number;
	desc?: string;
	starting_from?: string;
	check_header?: string;
	check_text?: string;
	ins_prov_data?: FamilyPlanInsurer[];
}

/**
 * Only `c2` follows ProviderPerson when that type changes; the other fields are declared here on
 * their own.
 */
export interface FamilyDoctorBioRecord extends Pick<ProviderPerson, "c2"> {
	c1?: {
		uid?: string;
		img?: string;
		dr_name?: string;
		clf?: string;
		dep?: string;
		/** What they specialise in. */
		spin?: string;
		exp?: string;
		/** Languages. */
		lng?: string;
		share_link?: string;
		fav?: boolean;
	};
	rating_review?: RatingReview;
}

export const getFamilyDoctorPackageList = post<
	FamilyPlanPage,
	{ page: number; limit: number }
>("familyDoctorPackageList");
/**
 * `search_by_name` has to be given even when nothing is searched for, while `package_id` may be
 * left out.
 */
export const getFamilyDoctorList = post<
	FamilyDoctorEntry[],
	{
		package_id?: string;
		page: number;
		limit: number;
		search_by_name: string;
	}
>("familyDoctorList");
/**
 * The body names a day but no doctor; which doctor the times belong to is read from the answer.
 */
export const getFamilyDoctorSlots = post<
	FamilyDoctorSchedule,
	{ date: string }
>("familyDoctorSlots");
export const bookPackageSubscriptionService = post<
	FamilyPlanSubscription,
	{ package_id?: string; doc_id: string }
>("bookPackage");
export const packagePostbookService = post<
	ConfirmationRecord,
	{ sub_id: string }
>("packagePostBook");
export const getFDoctorInsuranceList = post<FamilyPlanInsurers>(
	"familyDoctorInsuranceList",
);
export const getFamilyDoctorBioService = post<
	FamilyDoctorBioRecord,
	{ doc_id: string }
>("familyDoctorBio");
