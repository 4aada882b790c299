import { patterns } from "../patterns";
import {
	check,
	type Form,
	fits,
	isEmpty,
	isOdd,
	messageOnly,
	type Step,
} from "./check";
import { documentNumber, isNobodys, plainName } from "./steps";

const noPhone = ["please_enter_ph_num", "Please enter phone number"] as const;
const wrongPhone = ["invalidPh", "Please enter phone number"] as const;
const noDigits = ["please_enter_digits", "Please enter digits"] as const;
const noEmail = ["please_enter_email", "Please enter email"] as const;
const noIdentity = [
	"please_select_identity",
	"Please select Identity",
] as const;

/** The sign-in's own form has no password; its entry always passes. */
export const loginValidation = ({
	phoneNumber,
	countryCode,
}: Form<"phoneNumber" | "countryCode" | "password">) =>
	check(
		["phoneNumber", "password"],
		[
			["phoneNumber", isEmpty(phoneNumber), ...noPhone],
			["phoneNumber", isOdd(phoneNumber, /^\S{8,20}$/), ...noDigits],
			[
				"phoneNumber",
				!isEmpty(phoneNumber) && isNobodys(countryCode, phoneNumber),
				...wrongPhone,
			],
		],
	);

export function registerValidation(
	form: Form<
		| "first_name"
		| "last_name"
		| "countryCode"
		| "phoneNumber"
		| "password"
		| "dateOfBirth"
		| "gender"
		| "email"
		| "identity"
		| "identityNumber"
		| "captcha"
	>,
	withCaptcha = false,
) {
	const { phoneNumber, password, captcha } = form;
	return check(
		[
			"phoneNumber",
			"password",
			"first_name",
			"last_name",
			"gender",
			"dateOfBirth",
			"email",
			"identity",
			"identityNumber",
			"captcha",
		],
		[
			["first_name", isEmpty(form.first_name), "fN_letterCount_validation"],
			[
				"first_name",
				isOdd(form.first_name, patterns.name),
				"please_enter_valid_Pname",
			],
			["captcha", withCaptcha && isEmpty(captcha), "please_enter_captcha"],
			[
				"captcha",
				withCaptcha && isOdd(captcha, patterns.captcha),
				"please_enter_valid_captcha",
			],
			["last_name", isEmpty(form.last_name), "lN_letterCount_validation"],
			[
				"last_name",
				isOdd(form.last_name, patterns.name),
				"please_enter_valid_Pname",
			],
			["phoneNumber", isEmpty(phoneNumber), ...noPhone],
			["phoneNumber", isNobodys(form.countryCode, phoneNumber), ...wrongPhone],
			[
				"password",
				isEmpty(password),
				"please_enter_password",
				"Please enter password",
			],
			[
				"dateOfBirth",
				isEmpty(form.dateOfBirth),
				"please_enter_dob",
				"Please select Date of birth",
			],
			[
				"gender",
				isEmpty(form.gender),
				"please_enter_gender",
				"Please select gender",
			],
			["phoneNumber", !fits(phoneNumber, /^\S{8,20}$/), ...noDigits],
			[
				"phoneNumber",
				!fits(phoneNumber, /^\S{6,10}$/),
				"phoneNumValidation",
				"Phone number must be atleast 6 numbers ",
			],
			[
				"password",
				String(password ?? "").length < 6,
				"pass_letterCount_validation",
				"Password must be at least 6 characters long",
			],
			["email", !fits(form.email, patterns.email), ...noEmail],
			["identity", isEmpty(form.identity), ...noIdentity],
			documentNumber("identityNumber", form.identity, form.identityNumber),
		],
	);
}

export const editProfile = ({ fName, lName }: Form<"fName" | "lName">) =>
	check(
		["fName", "lName"],
		[
			["fName", !fits(fName, /^\S+$/), "fN_letterCount_validation"],
			["lName", !fits(lName, /^\S+$/), "lN_letterCount_validation"],
		],
	);

const PASSWORD = /^\S{6,}$/;

const newPassword = ({
	nPW,
	rNPW,
}: Form<"nPW" | "rNPW">): Step<"nPW" | "rNPW">[] => [
	["nPW", !fits(nPW, PASSWORD), "new_pass_len_val"],
	["rNPW", !fits(rNPW, PASSWORD), "re_enter_pass_val"],
	["nPW", nPW !== rNPW, "pass_and_newPass_validation"],
	["rNPW", nPW !== rNPW, "pass_and_newPass_validation"],
];

export const changePWValidation = (form: Form<"cPW" | "nPW" | "rNPW">) =>
	check(
		["cPW", "nPW", "rNPW"],
		[
			["cPW", !fits(form.cPW, PASSWORD), "curr_pass_len_validation"],
			...newPassword(form),
		],
	);

export const newPWValidation = (form: Form<"nPW" | "rNPW">) =>
	check(["nPW", "rNPW"], newPassword(form));

export const forgotPWValidation = ({ number }: Form<"number">) =>
	check(["number"], [["number", !fits(number, /^\S{8,}$/), "mob_validation"]]);

export const updateNationalIdValidation = ({
	identity,
	identityNumber,
	email,
}: Form<"identity" | "identityNumber" | "email">) =>
	check(
		["identity", "identityNumber", "email"],
		[
			["identity", isEmpty(identity), ...noIdentity, messageOnly],
			["email", isOdd(email, patterns.email), ...noEmail, messageOnly],
			documentNumber("identityNumber", identity, identityNumber),
		],
	);

export const validateInsuranceDetails = ({
	firstName,
	middleName,
	lastName,
	identity,
}: Form<"firstName" | "middleName" | "lastName" | "identity">) =>
	check(
		["fName", "mName", "lName", "number"],
		[
			...plainName(
				"fName",
				firstName,
				"please_enter_fN",
				"Please enter first name",
			),
			["mName", isEmpty(middleName), "mN_letterCount_validation"],
			[
				"mName",
				isOdd(middleName, patterns.letters),
				"please_enter_valid_Pname",
			],
			...plainName("lName", lastName, "please_enter_lN"),
			[
				"number",
				!fits(identity, patterns.identity),
				"please_select_number",
				undefined,
				messageOnly,
			],
		],
	);

export const searchValidation = ({ from, to }: Form<"from" | "to">) =>
	check(
		["from", "to"],
		[
			["from", isEmpty(from), "", 'Please select "From" location'],
			["to", isEmpty(to), "", 'Please select "To" location'],
		],
	);

export function saveBankInfoValidation(
	form: Form<"acName" | "bankName" | "acNo" | "IBanCode">,
) {
	const blank = (value: unknown) => !String(value ?? "").trim();
	return check(
		["acName", "bankName", "acNo", "IBanCode"],
		[
			["acName", blank(form.acName), "", "Please enter account holder name"],
			["bankName", blank(form.bankName), "", "Please enter bank name"],
			["acNo", blank(form.acNo), "", "Please enter account number"],
			["IBanCode", blank(form.IBanCode), "", "Please enter IBAN Code"],
		],
	);
}

const measure = <Key extends string>(
	key: Key,
	value: unknown,
	tooSmall: string,
): Step<Key>[] => [
	[key, isOdd(value, patterns.decimal), "digit_val", undefined, messageOnly],
	[
		key,
		!isEmpty(value) && fits(value, patterns.decimal) && !(Number(value) > 0),
		tooSmall,
		undefined,
		messageOnly,
	],
];

export const questionnaireValidation = (form: Form<"height" | "weight">) =>
	check(
		["height", "weight"],
		[
			["height", isEmpty(form.height), "enter_height", undefined, messageOnly],
			...measure("height", form.height, "crct_height"),
			["weight", isEmpty(form.weight), "enter_weight", undefined, messageOnly],
			...measure("weight", form.weight, "crct_weight"),
		],
	);

export const personalValidation = (
	form: Form<
		| "fn"
		| "ln"
		| "identity"
		| "number"
		| "hgt"
		| "wgt"
		| "relid"
		| "empc"
		| "emph"
	>,
) =>
	check(
		[
			"fName",
			"lName",
			"height",
			"weight",
			"emergency_number",
			"identity",
			"number",
		],
		[
			...plainName(
				"fName",
				form.fn,
				"please_enter_fN",
				"Please enter first name",
			),
			...plainName(
				"lName",
				form.ln,
				"please_enter_lN",
				"Please enter last name",
			),
			["identity", isEmpty(form.identity), ...noIdentity],
			documentNumber("number", form.identity, form.number),
			...measure("height", form.hgt, "crct_height"),
			...measure("weight", form.wgt, "crct_weight"),
			[
				"emergency_number",
				!isEmpty(form.relid) &&
					!isEmpty(form.emph) &&
					isNobodys(form.empc, form.emph),
				"invalidPh",
				undefined,
				{ ...messageOnly, inputType: "emergency_number" },
			],
		],
	);
