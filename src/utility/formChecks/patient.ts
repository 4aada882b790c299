/*
 * Builds a table of steps for each patient, traveller, record and company form and lets check turn
 * it into a result. All steps of a table are evaluated, and when several fail for one field the
 * last one supplies its text, so their order matters wherever two can fail together. Steps built
 * on isOdd or wrongPhone let an empty value pass, which leaves emptiness to a step of its own. Two
 * of the functions reshape the result of check before returning it.
 */
import { latinName, patterns } from "../patterns";
import {
	check,
	type Form,
	fits,
	isEmpty,
	isOdd,
	messages,
	type Step,
} from "./check";
import { documentNumber, isNobodys, personName } from "./steps";

/**
 * The tuples are const so that spreading them into a step gives exactly a message and a fallback;
 * an ordinary string array has no fixed length and would not fit the Step type.
 */
const noRelation = ["relation_validation", "Must select a relation"] as const;
const noPhone = ["please_enter_ph_num", "Please enter phone number"] as const;

/**
 * Passes an empty number, which makes the phone optional unless the form adds an isEmpty step.
 * Both values are unknown, so the compiler does not catch a swap: the calling code comes first.
 */
const wrongPhone = <Key extends string>(
	key: Key,
	callingCode: unknown,
	number: unknown,
): Step<Key> => [
	key,
	!isEmpty(number) && isNobodys(callingCode, number),
	"invalidPh",
];

/**
 * The key blood reports on bloodId, and only an empty string fails there; undefined and null pass,
 * unlike in the isEmpty steps. No step names natio, so its entry stays empty. Without an identity
 * the document number is not checked and only identity gets a message.
 */
export const addPatientDetails = (
	form: Form<
		| "fName"
		| "mName"
		| "lName"
		| "relation"
		| "gender"
		| "dob"
		| "age"
		| "bloodId"
		| "phoneNumber"
		| "phoneCode"
		| "identity"
		| "number"
	>,
) =>
	check(
		[
			"fName",
			"mName",
			"lName",
			"relation",
			"gender",
			"dob",
			"age",
			"phoneNumber",
			"identity",
			"number",
			"natio",
			"blood",
		],
		[
			...personName("fName", "first", form.fName),
			...personName("mName", "middle", form.mName),
			...personName("lName", "last", form.lName),
			["relation", isEmpty(form.relation), ...noRelation],
			[
				"gender",
				isEmpty(form.gender),
				"please_enter_gender",
				"Please select a gender",
			],
			[
				"dob",
				isEmpty(form.dob),
				"please_enter_dob",
				"Please select a Date Of Birth",
			],
			["age", isEmpty(form.age), "please_select_age", "Please select a age"],
			[
				"blood",
				form.bloodId === "",
				"please_select_bg",
				"Please select Blood Group",
			],
			wrongPhone("phoneNumber", form.phoneCode, form.phoneNumber),
			["phoneNumber", isEmpty(form.phoneNumber), ...noPhone],
			["identity", isEmpty(form.identity), "please_select_identity"],
			documentNumber("number", form.identity, form.number),
		],
	);

/**
 * A wrong document number leaves a message without the error flag in its own entry, because
 * documentNumber is message-only. The step still counts as failed, so the overall error is true.
 */
export const updatePersonalDetailsValidation = (
	form: Form<
		| "first_name"
		| "middle_name"
		| "last_name"
		| "dob"
		| "gender"
		| "identity"
		| "identityNumber"
		| "insurance"
	>,
) =>
	check(
		[
			"first_name",
			"middle_name",
			"last_name",
			"dob",
			"gender",
			"identity",
			"identityNumber",
			"insurance",
		],
		[
			...personName("first_name", "first", form.first_name),
			...personName("middle_name", "middle", form.middle_name),
			...personName("last_name", "last", form.last_name),
			["dob", isEmpty(form.dob), "please_enter_dob"],
			["identity", isEmpty(form.identity), "please_select_identity"],
			documentNumber("identityNumber", form.identity, form.identityNumber),
			["gender", isEmpty(form.gender), "please_enter_gender"],
			["insurance", isEmpty(form.insurance), "please_select_an_insurance"],
		],
	);

/** Signs that no document number holds. */
const CLEAN_NUMBER = /^[^*# %|":<>[\]{}`\\()';@&$]+$/;

/**
 * The number is required here even while no identity is chosen, because CLEAN_NUMBER needs at
 * least one character. That step comes after documentNumber and replaces its message-only entry
 * with one that has the error flag. For the phone the isNobodys step stands last: "50000" with
 * code 966 fails the length of 8 to 20 as well, but shows invalidPh.
 */
export const editProfileValidation = (
	form: Form<
		| "fName"
		| "mName"
		| "lName"
		| "gender"
		| "dob"
		| "email_id"
		| "identity"
		| "number"
		| "phoneNumber"
		| "countryCode"
	>,
) =>
	check(
		[
			"fName",
			"mName",
			"lName",
			"gender",
			"dob",
			"email_id",
			"identity",
			"number",
			"phoneNumber",
		],
		[
			...personName("fName", "first", form.fName),
			...personName("mName", "middle", form.mName),
			...personName("lName", "last", form.lName),
			["gender", isEmpty(form.gender), "please_enter_gender"],
			["dob", isEmpty(form.dob), "please_enter_dob"],
			["email_id", !fits(form.email_id, patterns.email), "please_enter_email"],
			["identity", isEmpty(form.identity), "please_select_identity"],
			documentNumber("number", form.identity, form.number),
			[
				"number",
				!fits(form.number, CLEAN_NUMBER),
				"please_select_number",
				"Please select number",
			],
			[
				"phoneNumber",
				!fits(form.phoneNumber, /^\S{8,20}$/),
				"please_enter_digits",
				"Please enter digits",
			],
			["phoneNumber", isEmpty(form.phoneNumber), ...noPhone],
			[
				"phoneNumber",
				isNobodys(form.countryCode, form.phoneNumber),
				"invalidPh",
				"Please enter phone number",
			],
		],
	);

/**
 * A missing e-mail is tested as an empty string, so one step covers both the absent and the
 * malformed address. The two fullName steps cannot fail together, since isOdd is false for an
 * empty value.
 */
export const deleteAccountValidation = ({
	fullName,
	reasonId,
	email_id,
}: Form<"fullName" | "reasonId" | "email_id">) =>
	check(
		["fullName", "reasonId", "email_id"],
		[
			["fullName", isEmpty(fullName), "full_name_err"],
			["fullName", isOdd(fullName, patterns.name), "please_enter_valid_Pname"],
			["reasonId", isEmpty(reasonId), "select_reason"],
			["email_id", !fits(email_id, patterns.email), "please_enter_email"],
		],
	);

export function addRecordsValidation({
	reportType,
	reportTypeFileName,
	reportAttachments,
	selectedReportItem,
	isforadd,
}: {
	reportType?: unknown;
	reportTypeFileName?: string;
	reportAttachments?: unknown[];
	selectedReportItem?: { type?: unknown[] };
	isforadd?: boolean;
}) {
	// Holds false, undefined or a count, hence the Boolean below. A type is demanded only when
	// adding and when the selected item offers at least one; otherwise an empty reportType passes.
	const offersTypes = isforadd && selectedReportItem?.type?.length;
	// A missing name becomes an empty string and fails like one that was cleared. 30 characters
	// pass, 31 do not.
	const name = reportTypeFileName ?? "";
	return check(
		["reportTypeFileName", "reportType", "reportAttachments"],
		[
			[
				"reportType",
				Boolean(offersTypes) && isEmpty(reportType),
				"please_select_report",
			],
			[
				"reportTypeFileName",
				!name || name.length > 30,
				"please_enter_valid_name",
			],
			[
				"reportAttachments",
				!reportAttachments?.length,
				"please_upload_an_attachment",
			],
		],
	);
}

const TRAVELLER = latinName(50);

/** One traveller of a certificate; each field has a text, empty when it is right. */
export function validateTravelDetails({
	fn,
	ln,
	dob,
	passportnumber,
}: Form<"fn" | "ln" | "dob" | "passportnumber">) {
	// For each field the isEmpty and isOdd steps exclude each other, so a blank passport number
	// asks for one and "A1234", with five characters, is called invalid.
	const result = check(
		["fn", "ln", "dob", "passportnumber"],
		[
			["fn", isEmpty(fn), "fN_letterCount_validation"],
			["fn", isOdd(fn, TRAVELLER), "please_enter_valid_Pname"],
			["ln", isEmpty(ln), "lN_letterCount_validation"],
			["ln", isOdd(ln, TRAVELLER), "please_enter_valid_Pname"],
			["dob", isEmpty(dob), "please_enter_dob"],
			["passportnumber", isEmpty(passportnumber), "please_enter_passport"],
			[
				"passportnumber",
				isOdd(passportnumber, /^[a-zA-Z0-9 ]{6,15}$/),
				"please_enter_valid_passport",
			],
		],
	);
	// Reduces each entry to its text and drops the flags, so callers compare with an empty string
	// and read error for the whole.
	return { error: result.error, fields: messages(result) };
}

/**
 * The phone may stay empty, as wrongPhone is its only step; a number that is given must fit
 * phoneCode.
 */
export const citizenAddPatient = ({
	identity,
	relation,
	phoneNumber,
	phoneCode,
}: Form<"identity" | "relation" | "phoneNumber" | "phoneCode">) =>
	check(
		["identity", "relation", "phoneNumber"],
		[
			["identity", isEmpty(identity), "please_select_identity"],
			["relation", isEmpty(relation), ...noRelation],
			wrongPhone("phoneNumber", phoneCode, phoneNumber),
		],
	);

/** The enquiry of a company; only the fields that are wrong have a text. */
export function addWellnessDetails(
	form: Form<
		| "first_name"
		| "email"
		| "cmpnyName"
		| "compnyCity"
		| "phoneNumber"
		| "phonecode"
		| "captcha"
		| "noOfEmp"
	>,
) {
	const { cmpnyName, noOfEmp } = form;
	const noEmail = ["please_enter_email", "Please enter email"] as const;
	// Leaves out the empty name, which would otherwise get valid_cmpny_name from the later step
	// instead of enter_cmpny_name. "Ab" has two characters and counts as short.
	const shortName = !isEmpty(cmpnyName) && String(cmpnyName).length < 3;
	// The keys carry the Err ending because they become the keys of errorObj unchanged.
	const result = check(
		[
			"first_nameErr",
			"emailErr",
			"cmpnyNameErr",
			"compnyCityErr",
			"phoneNumberErr",
			"CaptchaErr",
			"noOfEmpErr",
		],
		[
			...personName("first_nameErr", "first", form.first_name),
			["emailErr", !fits(form.email, patterns.email), ...noEmail],
			["cmpnyNameErr", isEmpty(cmpnyName), "enter_cmpny_name"],
			[
				"cmpnyNameErr",
				shortName || isOdd(cmpnyName, patterns.name),
				"valid_cmpny_name",
			],
			["compnyCityErr", isEmpty(form.compnyCity), "enter_companycity"],
			[
				"compnyCityErr",
				isOdd(form.compnyCity, patterns.name),
				"valid_cmpny_city",
			],
			["phoneNumberErr", isEmpty(form.phoneNumber), "please_enter_digits"],
			wrongPhone("phoneNumberErr", form.phonecode, form.phoneNumber),
			["CaptchaErr", isEmpty(form.captcha), "please_enter_captcha"],
			[
				"CaptchaErr",
				isOdd(form.captcha, patterns.captcha),
				"please_enter_valid_captcha",
			],
			["noOfEmpErr", isEmpty(noOfEmp), "enter_numberofemploys"],
			[
				"noOfEmpErr",
				!isEmpty(noOfEmp) && !(fits(noOfEmp, /^\d+$/) && Number(noOfEmp) >= 1),
				"please_enter_digits",
			],
		],
	);
	// Fields that passed have no message and are dropped. The test is for undefined, not for
	// falsy, so a failed field whose text came out empty still keeps its key.
	return {
		isError: result.error,
		errorObj: Object.fromEntries(
			Object.entries(result.fields)
				.filter(([, { message }]) => message !== undefined)
				.map(([key, { message }]) => [key, message]),
		) as Partial<Record<keyof typeof result.fields, string>>,
	};
}
