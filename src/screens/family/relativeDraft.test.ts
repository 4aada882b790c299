import { beforeAll, expect, test } from "vitest";
import "../../../tests/sandbox";
import { readTexts } from "../../../sandbox/texts";
import { completedYears } from "../../components/person/birth";
import { addYears, dayFirst, today } from "../../utility/calendars";
import { loadTranslations, setTextLoader } from "../../utility/language";
import { emptyDraft, faultsOf, phoneOf } from "./relativeDraft";

beforeAll(async () => {
	// Each text is its own key, so that a case names the message it expects.
	const response = Object.fromEntries(
		Object.keys(readTexts()).map((key) => [key, key]),
	);
	setTextLoader(async () => ({ error: false, response }));
	await loadTranslations();
});

const holder = { pc: "966", ph: "500000001" };
const born = (years: number) => {
	const day = addYears(today(), -years);
	return { dob: dayFirst(day), age: completedYears(day) };
};
const filled = {
	...emptyDraft(),
	id: "3",
	gnd: "M" as const,
	identity: "1134567890",
	blood: "A+",
	phoneCode: "966",
	...born(17),
};

test("a child's code goes to the holder, from the eighteenth birthday on to the person", () => {
	expect(phoneOf(filled, holder)).toEqual(holder);
	const adult = { ...filled, phone: "0555000222", ...born(18) };
	expect(phoneOf(adult, holder)).toEqual({ pc: "966", ph: "555000222" });
});

test.each([
	["a child by identity number", false, {}, undefined],
	[
		"nothing at all",
		false,
		emptyDraft(),
		{
			relation: "relation_validation",
			gender: "please_enter_gender",
			dob: "please_enter_dob",
			phoneNumber: "please_enter_ph_num",
			number: "enter_nationaliqama",
			blood: "please_select_bg",
		},
	],
	[
		"an identity number with a hyphen",
		false,
		{ identity: "11-2" },
		{ number: "please_select_number" },
	],
	[
		"an adult without a phone",
		false,
		born(18),
		{ phoneNumber: "please_enter_ph_num" },
	],
	[
		"a child by hand, without its names",
		true,
		{ fName: "مها" },
		{
			fName: "please_enter_valid_Pname",
			mName: "mN_letterCount_validation",
			lName: "lN_letterCount_validation",
		},
	],
	[
		"a baby by hand",
		true,
		{ fName: "Maha ", mName: "F", lName: "Al Otaibi", ...born(0) },
		undefined,
	],
])("%s", (_, manual, change, expected) => {
	const found = faultsOf({ ...filled, ...change }, holder, manual);
	const said = Object.entries(found ?? {}).filter(([, text]) => text);
	expect(found && Object.fromEntries(said)).toEqual(expected);
});
