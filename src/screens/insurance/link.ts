import { runInAction } from "mobx";
import type {
	InsuranceDetails,
	Profile,
	RelativeRecord,
} from "../../services/account";
import type { MembershipCheck, MembershipDetails } from "../../services/family";
import type { InsuranceCheck } from "../../services/signIn";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import { dayFirstToIso } from "../../utility/dates";
import { ANALYTICS_EVENT } from "../../utility/enums";
import { getString } from "../../utility/language";
import { samePerson } from "../../utility/sameId";
import type { InsuranceFailure, MembershipEntry } from "./InsuranceErrorModels";

/** Someone's details with the insurer that shall know them. */
export interface LinkRequest {
	fn?: string;
	sn?: string;
	ln?: string;
	/** "DD-MM-YYYY" */
	dob?: string;
	gnd?: string;
	natio?: string;
	identity?: string;
	provider_code?: string;
	rel_id?: string;
	prod_id?: string;
	fn_ar?: string;
	ln_ar?: string;
	is_yakeen?: boolean;
	saudi_citizen?: unknown;
	isInsurance?: false;
}

/** The state's word on the tax, which comes with some failures. */
export type TaxNotice = Profile["VATError"] & { label?: string };

export type LinkOutcome =
	| { kind: "linked"; details: InsuranceDetails; changed: RelativeRecord }
	| {
			/** The choice among several memberships is left to the user, or there is none. */
			kind: "memberships" | "failed";
			failure: InsuranceFailure;
			tax?: TaxNotice;
			changed: RelativeRecord;
	  }
	/** Nothing has changed, and the same can be sent again. */
	| { kind: "refused"; message: string; unanswered?: boolean };

export type CheckOutcome =
	| { kind: "linked"; details: InsuranceDetails; changed: RelativeRecord }
	/** The list, with what the check has brought. */
	| { kind: "checked"; failure: InsuranceFailure }
	/** The insurer says more than that it is not possible. */
	| { kind: "explained"; failure: InsuranceFailure };

interface LinkAnswer {
	data?: {
		insurance?: InsuranceCheck;
		personal?: RelativeRecord;
		VATError?: TaxNotice;
	};
}

/** "M" or "F" of a record, which may hold the word; nothing when it does not say. */
export function genderOf(gnd?: string): "M" | "F" | undefined {
	if (!gnd) return undefined;
	return gnd === "F" || gnd === "Female" || gnd === getString("female")
		? "F"
		: "M";
}

/** Without the fields that nobody has told: they must not empty what is known. */
export const present = (record: RelativeRecord) =>
	Object.fromEntries(
		Object.entries(record).filter(([, value]) => value != null),
	) as RelativeRecord;

/**
 * What the server now knows of one person, in every place where the app keeps
 * that person, and nowhere else. `details` is the insurance itself, which the
 * app keeps of the account holder alone; without it theirs stays as it is.
 */
export function keepInsured(
	stores: Stores,
	changed: RelativeRecord,
	details?: InsuranceDetails,
) {
	const { authentication, bookings, patients } = stores;
	runInAction(() => {
		const holder = authentication.personalData;
		if (holder && samePerson(holder, changed)) {
			const { id: _, rel_name: _own, ...own } = changed;
			authentication.setPersonalData({ ...holder, ...own });
			if (details) authentication.setInsuranceData(details);
		}
		const listed = patients.patientsList.find((one) =>
			samePerson(one, changed),
		);
		if (listed)
			patients.replacePatient({
				...listed,
				...changed,
				id: listed.id,
				rel_name: listed.rel_name,
			});
		const edited = authentication.getModifyDetails;
		if (samePerson(edited, changed))
			authentication.setModifydetails({ ...edited, ...changed });
		const consulted = bookings.getConsultPatient;
		if (bookings.isForConsult && samePerson(consulted, changed))
			bookings.setConsultPatient({ ...consulted, ...changed });
	});
}

/** The fields that say whether someone is insured, and with whom. */
export const insuredWith = (
	provider_code?: string,
	provider_name?: string,
) => ({
	isInsurance: true,
	is_expiry: false,
	provider_code,
	provider_name,
});

/** Links an insurance to one person. Whatever comes of it, the stores know before this answers. */
export async function linkInsurance(
	stores: Stores,
	request: LinkRequest,
	/** The insurer's name, as it was chosen. */
	insurer = "",
	/** The date of birth as "Patient_Link_Insurance" shall tell it; without one nothing is told. */
	loggedBirth?: string,
): Promise<LinkOutcome> {
	const unclear = {
		kind: "refused",
		message: getString("smethngwrng"),
	} as const;
	// Without a person the server would take the account holder for it.
	if (request.rel_id === undefined || request.rel_id === "") return unclear;

	const { error, message, response, unanswered } =
		await stores.authentication.upDatePersonalDetails({
			type: "personal",
			...request,
		});
	if (error)
		return {
			kind: "refused",
			message: message || unclear.message,
			unanswered,
		};

	const { insurance, personal, VATError } = (response as LinkAnswer).data ?? {};
	const { provider_code, rel_id } = request;
	const stored = present({
		fn: request.fn,
		sn: request.sn,
		ln: request.ln,
		gnd: request.gnd,
		natio: request.natio,
		identity: request.identity,
		dob: dayFirstToIso(request.dob ?? "") || undefined,
		...personal,
		rel_id,
	});

	if (insurance?.status === "SUCCESS") {
		const details = (insurance.data ?? {}) as InsuranceDetails;
		const changed = {
			...stored,
			...insuredWith(provider_code, insurer || personal?.provider_name),
		};
		keepInsured(stores, changed, details);
		if (loggedBirth !== undefined)
			LOG_EVENT(
				"Patient_Link_Insurance",
				{
					user_id: stores.authentication.personalData?.uid,
					patient_id: rel_id,
					patient_relationship_to_user: details.relation,
					patient_name: `${request.fn} ${request.ln}`,
					patient_gender: request.gnd ?? personal?.gnd,
					patient_nationality: request.natio,
					patient_health_insurance: insurer,
					patient_date_of_birth: loggedBirth,
				},
				undefined,
				ANALYTICS_EVENT.CLEVERTAP,
			);
		return { kind: "linked", details, changed };
	}

	if (!insurance) {
		keepInsured(stores, stored);
		return unclear;
	}
	const failure: InsuranceFailure | undefined = insurance.data;
	// The one that was there before may still stand.
	const insured = personal?.isInsurance === true;
	const changed: RelativeRecord = {
		...stored,
		isInsurance: insured,
		provider_code: insured ? personal?.provider_code : provider_code,
	};
	keepInsured(stores, changed, insured ? undefined : {});
	if (!failure || (insurance.status !== "ERROR" && !failure.message))
		return unclear;
	const several = (failure.membership_ids?.length ?? 0) > 1;
	return {
		kind: several ? "memberships" : "failed",
		failure,
		tax: VATError,
		changed,
	};
}

/** Looks closer at one of several memberships, or links it. `row` is the list's own id of it. */
export async function checkMembership(
	stores: Stores,
	check: MembershipCheck,
	row: string,
	list: InsuranceFailure,
	insurer = "",
): Promise<CheckOutcome> {
	const { error, message, data } =
		await stores.patients.updateBupaDetails(check);
	if (error && data)
		return { kind: "explained", failure: data as InsuranceFailure };
	const details = (data as { data: MembershipDetails } | undefined)?.data ?? {};
	if (!error && check.mode === "save") {
		const { rel_id, identity, prov_code, mid } = check;
		const changed: RelativeRecord = {
			...present({ rel_id, identity }),
			...insuredWith(prov_code, insurer || details.provider_name),
			memberID: mid,
		};
		keepInsured(stores, changed, details as InsuranceDetails);
		return { kind: "linked", details: details as InsuranceDetails, changed };
	}
	const checked: MembershipEntry = error
		? {
				id: row,
				errorMsg: message || getString("smethngwrng"),
				isEligible: false,
			}
		: { id: row, errorMsg: "", isEligible: true, insuranceDetails: details };
	return {
		kind: "checked",
		failure: {
			...list,
			membership_ids: list.membership_ids?.map((entry) =>
				entry.id === row ? checked : entry,
			),
		},
	};
}
