import parsePhoneNumber from "libphonenumber-js/max";
import { getString } from "./language";

/** Only a field that failed has a message. */
export interface FieldCheck {
	message?: string;
	error?: boolean;
}

/** `error` says whether any field failed, also while the texts are not loaded and messages are empty. */
export interface ValidationResult<Field extends string = string> {
	error: boolean;
	fields: Record<Field, FieldCheck>;
}

/** For each field what is wrong with it, if anything. */
export function checkFields<Field extends string>(
	faults: Record<Field, string | undefined>,
): ValidationResult<Field> {
	const checks = Object.entries<string | undefined>(faults).map(
		([field, message]) => [
			field,
			message === undefined ? {} : { message, error: true },
		],
	);
	return {
		error: Object.values(faults).some((message) => message !== undefined),
		fields: Object.fromEntries(checks),
	};
}

export const patterns = {
	name: /^[a-zA-Z ]{1,30}$/,
	letters: /^[a-zA-Z ]+$/,
	identity: /^[0-9a-zA-Z]+$/,
	/** Each sign can be read in one way only: with a choice, long addresses take minutes to refuse. */
	email: /^\w+([.-]\w+)*@\w+([.-]\w+)*\.\w{2,3}$/,
	decimal: /^(\d+\.?\d*|\.\d+)$/,
};

/** A calling code may belong to several countries, so any of them may accept the number. */
export function validatePhoneNumber(
	callingCode: string | number | undefined,
	number: string | undefined,
): boolean {
	if (!callingCode || !/^\d+$/.test(number ?? "")) return false;
	try {
		const parsed = parsePhoneNumber(number as string, {
			defaultCallingCode: String(callingCode),
		});
		return parsed?.isValid() ?? false;
	} catch {
		return false;
	}
}

/** The first message whose test failed. */
const first = (...steps: [failed: boolean, message: () => string][]) =>
	steps.find(([failed]) => failed)?.[1]();

const invalidName = () => getString("please_enter_valid_Pname");

/** A name as the identity documents write it, in Latin letters. */
const nameFault = (name: string | undefined, missing: () => string) =>
	first([!name, missing], [!patterns.name.test(name ?? ""), invalidName]);

/** Its number is asked for once the kind of document is known. */
const identityFaults = (kind?: string, number = "") => ({
	identity: first([
		!kind,
		() => getString("please_select_identity") || "Please select Identity",
	]),
	number: first([
		Boolean(kind) && !patterns.identity.test(number),
		() => getString("please_select_number"),
	]),
});

export interface PatientDetails {
	fName?: string;
	mName?: string;
	lName?: string;
	relation?: string;
	gender?: string;
	dob?: string;
	age?: string;
	bloodId?: string;
	phoneNumber?: string;
	phoneCode?: string;
	/** Nationality or kind of document, and the number on it. */
	identity?: string;
	number?: string;
}

/** Someone new in the family, typed by hand. */
export const addPatientDetails = (form: PatientDetails) =>
	checkFields({
		fName: nameFault(form.fName, () => getString("fN_letterCount_validation")),
		mName: nameFault(
			form.mName,
			() =>
				getString("mN_letterCount_validation") ||
				"Middle Name must contain atleast 1 chars",
		),
		lName: nameFault(form.lName, () => getString("lN_letterCount_validation")),
		relation: first([
			!form.relation,
			() => getString("relation_validation") || "Must select a relation",
		]),
		gender: first([
			!form.gender,
			() => getString("please_enter_gender") || "Please select a gender",
		]),
		dob: first([
			!form.dob,
			() => getString("please_enter_dob") || "Please select a Date Of Birth",
		]),
		age: first([
			!form.age,
			() => getString("please_select_age") || "Please select a age",
		]),
		phoneNumber: phoneFault(form.phoneCode, form.phoneNumber),
		...identityFaults(form.identity, form.number),
		natio: undefined,
		blood: first([
			!form.bloodId,
			() => getString("please_select_bg") || "Please select Blood Group",
		]),
	});

/** A number that must be given. */
export const phoneFault = (code?: string, number?: string) =>
	first(
		[
			!number,
			() => getString("please_enter_ph_num") || "Please enter phone number",
		],
		[!validatePhoneNumber(code, number), () => getString("invalidPh")],
	);

const latinFault = (name: string | undefined, missing: () => string) =>
	first(
		[!name, missing],
		[
			!patterns.letters.test(name ?? ""),
			() =>
				getString("please_remove_alPhaNum") ||
				"Please remove alphanumeric characters",
		],
	);

const measureFault = (measure: string | number = "", low: () => string) =>
	measure === ""
		? undefined
		: first(
				[!patterns.decimal.test(String(measure)), () => getString("digit_val")],
				[Number(measure) <= 0, low],
			);

export interface PersonalRecord {
	fn?: string;
	ln?: string;
	identity?: string;
	number?: string;
	hgt?: string | number;
	wgt?: string | number;
	relid?: string | number;
	empc?: string;
	emph?: string;
}

/** The personal part of a patient's profile. */
export const personalValidation = (form: PersonalRecord) =>
	checkFields({
		fName: latinFault(
			form.fn,
			() => getString("please_enter_fN") || "Please enter first name",
		),
		lName: latinFault(
			form.ln,
			() => getString("please_enter_lN") || "Please enter last name",
		),
		height: measureFault(form.hgt, () => getString("crct_height")),
		weight: measureFault(form.wgt, () => getString("crct_weight")),
		emergency_number: first([
			Boolean(form.relid && form.emph) &&
				!validatePhoneNumber(form.empc, form.emph),
			() => getString("invalidPh"),
		]),
		...identityFaults(form.identity, form.number),
	});
