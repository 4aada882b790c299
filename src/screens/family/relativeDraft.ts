import { COUNTRY_CODES } from "../../components/phone/countryCodes";
import type { PersonalData } from "../../services/account";
import type { WholeForm } from "../../services/family";
import type { PhoneNumber } from "../../services/signIn";
import { dayFirstToIso } from "../../utility/dates";
import { addPatientDetails } from "../../utility/formChecks";
import { messages } from "../../utility/formChecks/check";
import { getString } from "../../utility/language";
import { nationalNumber } from "../../utility/phoneNumber";
import { isMinor } from "./HolderPhone";

/** What someone has typed about a new member of the family. */
export interface RelativeDraft {
	fName: string;
	mName: string;
	lName: string;
	/** Id and name of the relation. */
	id: string;
	rel_name: string;
	nationality: (typeof COUNTRY_CODES)[number];
	identity: string;
	/** "DD-MM-YYYY" */
	dob: string;
	age: string;
	gnd: "M" | "F" | "";
	phoneCode: string;
	phone: string;
	blood: string;
	blood_type: string;
	provider_code?: string;
	provider_name?: string;
}

export const emptyDraft = (): RelativeDraft => ({
	fName: "",
	mName: "",
	lName: "",
	id: "",
	rel_name: "",
	nationality: COUNTRY_CODES[0],
	identity: "",
	dob: "",
	age: "",
	gnd: "",
	phoneCode: "",
	phone: "",
	blood: "",
	blood_type: "",
});

/** Who gets the code: a child has no phone of their own. */
export const phoneOf = (
	draft: RelativeDraft,
	holder: PersonalData | undefined,
): PhoneNumber =>
	isMinor(draft.age)
		? { pc: holder?.pc, ph: holder?.ph }
		: {
				pc: draft.phoneCode,
				ph: nationalNumber(draft.phoneCode, draft.phone),
			};

export type DraftFaults = Partial<
	Record<keyof ReturnType<typeof addPatientDetails>["fields"], string>
>;

/** What is wrong under which field; nothing when the form can be sent. */
export function faultsOf(
	draft: RelativeDraft,
	holder: PersonalData | undefined,
	manual: boolean,
): DraftFaults | undefined {
	const { pc, ph } = phoneOf(draft, holder);
	const found: DraftFaults = messages(
		addPatientDetails({
			...draft,
			relation: draft.id,
			gender: draft.gnd,
			bloodId: draft.blood,
			phoneNumber: ph,
			phoneCode: pc,
			identity: draft.nationality.code,
			number: draft.identity,
		}),
	);
	// The date's message speaks for the age.
	delete found.age;
	if (!manual) {
		// The identity service knows the names, and the holder's number has proved itself.
		for (const field of ["fName", "mName", "lName"] as const)
			delete found[field];
		if (isMinor(draft.age)) delete found.phoneNumber;
		if (!draft.identity) found.number = getString("enter_nationaliqama");
	}
	return Object.values(found).some(Boolean) ? found : undefined;
}

/** The fields that both roads send, with the date as the servers read it. */
export function memberRecord(
	draft: RelativeDraft,
	holder: PersonalData | undefined,
) {
	const { pc, ph } = phoneOf(draft, holder);
	return {
		relation: draft.id,
		empc: pc,
		emph: ph,
		age: draft.age,
		natio: draft.nationality.code,
		provider_code: draft.provider_code,
		blood: draft.blood,
		dob: dayFirstToIso(draft.dob),
		identity: draft.identity,
	} satisfies WholeForm<
		"fn" | "sn" | "ln" | "gnd" | "img" | "rel_id" | "isEdit"
	>;
}
