/*
 * Runs the form checks on sample forms and compares the texts they leave under each field. The
 * translations are loaded once beforehand with every text equal to its key, so expectations are
 * written as message keys. A case of the large table merges a small change into a sample form and
 * lists the messages that must remain. Checks with another shape of answer, the single-field
 * check, the card check and the bare patterns have tests of their own further down.
 */
import { beforeAll, describe, expect, test, vi } from "vitest";
import { readTexts } from "../../../sandbox/texts";
import { loadTranslations, setTextLoader } from "../language";
import { patterns } from "../patterns";
import * as checks from ".";

beforeAll(async () => {
	// Each text is its own key, so that a case names the message it expects.
	const response = Object.fromEntries(
		Object.keys(readTexts()).map((key) => [key, key]),
	);
	// Set before loadTranslations runs, so that the load gets these texts. A message whose key is
	// not among them shows its fallback instead, which is why some cases expect a whole sentence
	// such as 'Please select "From" location'.
	setTextLoader(async () => ({ error: false, response }));
	await loadTranslations();
});

const saudi = { phoneNumber: "500000001", countryCode: "966" };
/**
 * The age "0" is deliberate input for isEmpty: as a non-empty string it counts as answered, where
 * a plain truthiness test on the number 0 would not.
 */
const person = {
	fName: "Sara",
	mName: "Ahmed",
	lName: "Al Harbi",
	relation: "1",
	gender: "F",
	dob: "01-02-1990",
	age: "0",
	bloodId: "A+",
	phoneNumber: "500000001",
	phoneCode: "966",
	identity: "SA",
	number: "1098765432",
};
const record = { fn: "Sara", ln: "Harbi", identity: "SA", number: "1" };
const register = {
	...saudi,
	first_name: "Sara",
	last_name: "Harbi",
	password: "secret",
	dateOfBirth: "1990-01-01",
	gender: "F",
	email: "sara@example.com",
	identity: "national_id",
	identityNumber: "1098765432",
};
/**
 * Both spreads carry the same phoneNumber, so their order does not matter. From saudi comes the
 * countryCode that editProfileValidation reads; the phoneCode in person is the name
 * addPatientDetails uses.
 */
const profile = {
	...saudi,
	...person,
	email_id: "sara@example.com",
};
/**
 * A document number of one digit is enough here, since the unchanged form must pass.
 */
const insured = {
	first_name: "Sara",
	middle_name: "Ahmed",
	last_name: "Harbi",
	dob: "1990-01-01",
	gender: "F",
	identity: "SA",
	identityNumber: "1",
	insurance: "sidra",
};
/**
 * One offered type together with isforadd makes reportType required. The file name has exactly 30
 * characters, the longest accepted; a case below adds one more and expects a fault.
 */
const report = {
	isforadd: true,
	selectedReportItem: { type: [{ id: "1" }] },
	reportType: "1",
	reportTypeFileName: "x".repeat(30),
	reportAttachments: [{}],
};
/**
 * Six characters are the shortest passport number that passes; the test below drops one to get
 * "A1234" and its fault.
 */
const traveller = {
	fn: "Sara",
	ln: "Harbi",
	dob: "1990-01-01",
	passportnumber: "A12345",
};
const company = {
	first_name: "Sara",
	email: "sara@example.com",
	cmpnyName: "Acme",
	compnyCity: "Riyadh",
	phoneNumber: "500000001",
	phonecode: "966",
	captcha: "7x3",
	noOfEmp: "12",
};

/**
 * Names of the exports that can stand in the table. An export whose result lacks a boolean error
 * and fields maps to never and vanishes from the union: saveCardValidation because it returns a
 * promise, addWellnessDetails because it answers with isError and errorObj, patterns because it is
 * no function.
 */
type Name = {
	[name in keyof typeof checks]: (typeof checks)[name] extends (
		form: never,
	) => { error: boolean; fields: unknown }
		? name
		: never;
}[keyof typeof checks];

/** The form, what is changed in it, and what then stands under which field. */
const cases: [Name, object, object, Record<string, string>][] = [
	["loginValidation", saudi, {}, {}],
	[
		"loginValidation",
		saudi,
		{ phoneNumber: "" },
		{ phoneNumber: "please_enter_ph_num" },
	],
	[
		"loginValidation",
		saudi,
		{ phoneNumber: "5000" },
		{ phoneNumber: "invalidPh" },
	],
	[
		"loginValidation",
		saudi,
		{ phoneNumber: "3000000", countryCode: "973" },
		{ phoneNumber: "invalidPh" },
	],
	["registerValidation", register, {}, {}],
	[
		"registerValidation",
		register,
		{ phoneNumber: "" },
		{ phoneNumber: "phoneNumValidation" },
	],
	[
		"registerValidation",
		register,
		{ password: "" },
		{ password: "pass_letterCount_validation" },
	],
	[
		"registerValidation",
		register,
		{ first_name: "سارة" },
		{ first_name: "please_enter_valid_Pname" },
	],
	[
		"registerValidation",
		register,
		{ last_name: "a".repeat(31) },
		{ last_name: "please_enter_valid_Pname" },
	],
	[
		"registerValidation",
		register,
		{ identityNumber: "1-2" },
		{ identityNumber: "please_select_number" },
	],
	[
		"editProfile",
		{ fName: "Sara", lName: "Harbi" },
		{ fName: "Sara A" },
		{ fName: "fN_letterCount_validation" },
	],
	[
		"changePWValidation",
		{ cPW: "secret", nPW: "secret1", rNPW: "secret1" },
		{ rNPW: "secret2" },
		{ nPW: "pass_and_newPass_validation", rNPW: "pass_and_newPass_validation" },
	],
	[
		"newPWValidation",
		{ nPW: "abc", rNPW: "abc" },
		{},
		{ nPW: "new_pass_len_val", rNPW: "re_enter_pass_val" },
	],
	[
		"forgotPWValidation",
		{ number: "1234567" },
		{},
		{ number: "mob_validation" },
	],
	[
		"updateNationalIdValidation",
		{ identity: "SA", identityNumber: "1", email: "" },
		{},
		{},
	],
	[
		"updateNationalIdValidation",
		{ identity: "SA", identityNumber: "1" },
		{ email: "a@b" },
		{ email: "please_enter_email" },
	],
	[
		"validateInsuranceDetails",
		{ firstName: "Sara", middleName: "A", lastName: "H", identity: "1" },
		{ firstName: "S4ra", middleName: "", identity: "" },
		{
			fName: "please_remove_alPhaNum",
			mName: "mN_letterCount_validation",
			number: "please_select_number",
		},
	],
	[
		"searchValidation",
		{ from: "", to: "x" },
		{},
		{ from: 'Please select "From" location' },
	],
	[
		"saveBankInfoValidation",
		{ acName: " ", bankName: "b", acNo: "1", IBanCode: "S" },
		{},
		{ acName: "Please enter account holder name" },
	],
	["personalValidation", record, { hgt: "1.75", wgt: "" }, {}],
	[
		"personalValidation",
		record,
		{ hgt: "0", wgt: "7o" },
		{ height: "crct_height", weight: "digit_val" },
	],
	["personalValidation", record, { emph: "12", empc: "966" }, {}],
	[
		"personalValidation",
		record,
		{ emph: "12", empc: "966", relid: "3" },
		{ emergency_number: "invalidPh" },
	],
	["addPatientDetails", person, {}, {}],
	[
		"addPatientDetails",
		person,
		{ phoneNumber: "" },
		{ phoneNumber: "please_enter_ph_num" },
	],
	[
		"addPatientDetails",
		person,
		{ phoneNumber: "12" },
		{ phoneNumber: "invalidPh" },
	],
	[
		"addPatientDetails",
		person,
		{ bloodId: "", age: "" },
		{ blood: "please_select_bg", age: "please_select_age" },
	],
	["updatePersonalDetailsValidation", insured, {}, {}],
	[
		"updatePersonalDetailsValidation",
		insured,
		{ insurance: "" },
		{ insurance: "please_select_an_insurance" },
	],
	["editProfileValidation", profile, {}, {}],
	[
		"editProfileValidation",
		profile,
		{ identity: "", number: "" },
		{ identity: "please_select_identity", number: "please_select_number" },
	],
	[
		"editProfileValidation",
		profile,
		{ identity: "", number: "1@2" },
		{ identity: "please_select_identity", number: "please_select_number" },
	],
	[
		"deleteAccountValidation",
		{ fullName: "Sara H", reasonId: "1", email_id: "a@b.sa" },
		{},
		{},
	],
	[
		"deleteAccountValidation",
		{ fullName: "Sara 2", email_id: "" },
		{},
		{
			fullName: "please_enter_valid_Pname",
			reasonId: "select_reason",
			email_id: "please_enter_email",
		},
	],
	["addRecordsValidation", report, {}, {}],
	[
		"addRecordsValidation",
		report,
		{ reportTypeFileName: "x".repeat(31), reportAttachments: [] },
		{
			reportTypeFileName: "please_enter_valid_name",
			reportAttachments: "please_upload_an_attachment",
		},
	],
	[
		"addRecordsValidation",
		report,
		{ reportType: "" },
		{ reportType: "please_select_report" },
	],
	[
		"addRecordsValidation",
		report,
		{ reportType: "", isforadd: false, selectedReportItem: undefined },
		{},
	],
	[
		"citizenAddPatient",
		{ identity: "SA", relation: "1", phoneNumber: "" },
		{},
		{},
	],
];

// The cast to a plain object form lets one call serve checks with different fields, so the
// compiler does not notice a misspelt field in a case.
test.each(cases)("%s %#", (name, form, change, expected) => {
	// biome-ignore lint/performance/noDynamicNamespaceImportAccess: the table names the checks
	const run = checks[name] as (form: object) => checks.ValidationResult;
	// The change is spread last and overrides the sample. A field set to undefined there counts as
	// missing, as selectedReportItem does in one addRecordsValidation case.
	const { error, fields } = run({ ...form, ...change });
	// Fields that passed are empty entries without a message and drop out, so a case lists only
	// the faults. An unexpected message under another field still fails the comparison.
	const found = Object.entries(fields).filter(([, { message }]) => message);
	expect(
		Object.fromEntries(found.map(([key, { message }]) => [key, message])),
	).toEqual(expected);
	// The overall flag must agree with the texts: a step that failed but left no text would set
	// error while nothing is found here.
	expect(error).toBe(found.length > 0);
});

test("the captcha counts only where one is shown", () => {
	// An empty captcha passes when the second argument is left out, so a form without that field
	// can be sent.
	expect(checks.registerValidation({ ...register, captcha: "" }).error).toBe(
		false,
	);
	// With true as second argument the same field is checked, and the entry carries the error flag
	// next to its message.
	expect(
		checks.registerValidation({ ...register, captcha: "a" }, true).fields
			.captcha,
	).toEqual({ message: "please_enter_valid_captcha", error: true });
});

test("travellers and companies have answers of their own form", () => {
	// Each field is a plain string here, not an entry with a message, so the table's way of
	// collecting messages does not fit.
	expect(checks.validateTravelDetails(traveller)).toEqual({
		error: false,
		fields: { fn: "", ln: "", dob: "", passportnumber: "" },
	});
	expect(
		checks.validateTravelDetails({ ...traveller, passportnumber: "A1234" })
			.fields.passportnumber,
	).toBe("please_enter_valid_passport");
	// A company without faults gets an empty errorObj, as fields that passed are left out
	// altogether.
	expect(checks.addWellnessDetails(company)).toEqual({
		isError: false,
		errorObj: {},
	});
	// "Ab" is one character below the minimum of three. "00" consists of digits but has the value
	// 0, and at least 1 is required.
	expect(
		checks.addWellnessDetails({ ...company, cmpnyName: "Ab", noOfEmp: "00" })
			.errorObj,
	).toEqual({
		cmpnyNameErr: "valid_cmpny_name",
		noOfEmpErr: "please_enter_digits",
	});
});

describe("no text is long enough to freeze the app", () => {
	const long = 200_000;
	// Seven pieces in two forms give 14 texts. The closing "!" puts a mismatch at the very end of
	// a long run, which is where a pattern with overlapping repeats starts trying one split after
	// another and its time explodes.
	const texts = ["a", "a.", "a-", "1", "a@a.", "1.", " "].flatMap((piece) => [
		`${piece.repeat(long)}!`,
		`x@${piece.repeat(long)}!`,
	]);
	// Goes through whatever patterns exports, so a pattern added there is tested without a change
	// here.
	test.each(Object.entries(patterns))("%s", (_, pattern) => {
		const start = performance.now();
		for (const text of texts) pattern.test(text);
		// The limit is for all 14 texts together, in milliseconds.
		expect(performance.now() - start).toBeLessThan(1000);
	});
});

test.each([
	["966", "500000001", true],
	["+966", "500000001", true],
	["966", "112345678", true],
	["966", "50000", false],
	["966", "50 0000001", false],
	["966", "+500000001", false],
	["966", "", false],
	["1", "4165550123", true],
	["7", "7010000000", true],
	["999", "500000001", false],
	["", "500000001", false],
	["966", "5".repeat(100_000), false],
])("+%s %.12s is a phone number: %s", (code, number, expected) => {
	// Codes count with or without the plus sign, but a plus or a space inside the number makes it
	// fail, as does an unknown code or an empty one.
	expect(checks.validatePhoneNumber(code, number)).toBe(expected);
});

test.each([
	["sara@example.com", true],
	["a.b-c_d@mail.example.co.uk", true],
	["a+b@example.com", true],
	["a..b@example.com", false],
	["ali@clinic.health", true],
	["a@example", false],
	["@example.com", false],
])("%s is an e-mail address: %s", (address, expected) => {
	// Consecutive dots and a domain without a dot are refused, while a long ending such as .health
	// is accepted.
	expect(patterns.email.test(address)).toBe(expected);
});

test.each([
	["Sara", true],
	["Al-Otaibi", true],
	["O'Neill", true],
	["Abdul Rahman", true],
	["العتيبي", false],
	["Sara1", false],
	["-", false],
	["a".repeat(31), false],
])("%.12s is a name in Latin letters: %s", (name, expected) => {
	// Hyphen, apostrophe and space may join letters, yet "-" alone is no name, and 31 letters are
	// too many.
	expect(patterns.name.test(name)).toBe(expected);
});

test.each([
	[{}, {}],
	[{ cName: "   " }, { cName: "EnterCardName" }],
	[{ cName: "سارة" }, { cName: "اسم حامل البطاقة غير صالح" }],
	[{ cName: "O'Neill" }, { cName: "اسم حامل البطاقة غير صالح" }],
	[{ cNum: "4111 x" }, { cNum: "InvalidCardNumber" }],
	[{ cNum: "4" }, {}],
	[{ expiryMonth: "1" }, {}],
	[{ expiryMonth: "00" }, { expiryMonth: "InvalidExpiryMonth" }],
	[{ expiryMonth: "13" }, { expiryMonth: "InvalidExpiryMonth" }],
	[{ expiryYear: "26", expiryMonth: "01" }, {}],
	[{ expiryYear: "25" }, { expiryYear: "InvalidExpiryYear" }],
	[{ cvv: "12" }, { cvv: "InvalidCvv" }],
	[
		{ cName: "", cNum: "", expiryMonth: "", expiryYear: "", cvv: "" },
		{
			cName: "EnterCardName",
			cNum: "EnterCardNumber",
			expiryMonth: "EnterExpiryMonth",
			expiryYear: "EnterExpiryYear",
			cvv: "EnterCvv",
		},
	],
])("a payment card with %o", async (changed, expected) => {
	// The check reads the current year when it is called, so the clock is fixed first. Month 11 is
	// December, which makes the year 26: "25" is refused and "26" passes, even with month "01",
	// because only the year is compared. The Arabic texts expected above also need isRTL to be
	// true in the test run.
	vi.useFakeTimers({ now: new Date(2026, 11, 23) });
	const { error, fields } = await checks.saveCardValidation({
		cName: "Sara Al Harbi",
		cNum: "4111 1111 1111 1111",
		expiryMonth: "09",
		expiryYear: "30",
		cvv: "123",
		...changed,
	});
	// Restored before the assertions, so a failed expectation does not leave the fixed clock to
	// later tests.
	vi.useRealTimers();
	const wrong = Object.entries(fields).filter(([, { message }]) => message);
	expect(
		Object.fromEntries(wrong.map(([key, { message }]) => [key, message])),
	).toEqual(expected);
	expect(error).toBe(wrong.length > 0);
});

test.each([
	["fn", "Al-Otaibi", ""],
	["fn", "a".repeat(31), "please_enter_valid_Pname"],
	["email", "sara@care.talvo.sa", ""],
	["email", "sara@talvo", "please_enter_email"],
	["height", "١٧٠.٥", ""],
	["height", "399.99", ""],
	["height", "400", "Please_enter_valid_hgt"],
	["height", "170.555", "Please_enter_valid_hgt"],
	["height", "0", "crct_height"],
	["height", ".", "digit_val"],
	["weight", "500", "please_enter_valid_wgt"],
	["weight", "٣٫٥", ""],
] as const)("a %s of %s by itself: %s", (field, text, fault) => {
	// The height limit is exclusive: 399.99 passes and 400 does not. Three decimals, as in
	// 170.555, get the same text as a value that is too large. Arabic digits and the Arabic
	// decimal sign pass because plainDigits runs before the pattern.
	expect(checks.fieldFault(field, text)).toBe(fault);
});
