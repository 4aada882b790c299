import { plainDigits } from "../digits";
import { getString } from "../language";
import { patterns } from "../patterns";

interface FieldRule {
	missing: string;
	pattern: RegExp;
	odd: string;
	/** Of a measure: what it stays below, and what is said of one that is too large or too small. */
	measure?: { below: number; large: [string, string]; small: string };
}

const name = (missing: string): FieldRule => ({
	missing,
	pattern: patterns.name,
	odd: "please_enter_valid_Pname",
});
const measure = (
	below: number,
	large: [string, string],
	small: string,
): FieldRule => ({
	missing: "digit_val",
	// A lone point is no number.
	pattern: /^(\d+\.?\d*|\.\d+)$/,
	odd: "digit_val",
	measure: { below, large, small },
});

const rules = {
	fn: name("fN_letterCount_validation"),
	sn: name("mN_letterCount_validation"),
	ln: name("lN_letterCount_validation"),
	email: {
		missing: "please_enter_email",
		pattern: patterns.email,
		odd: "please_enter_email",
	},
	identity: {
		missing: "enter_nationaliqama",
		pattern: patterns.identity,
		odd: "please_select_number",
	},
	height: measure(
		400,
		["Please_enter_valid_hgt", "Please enter valid height"],
		"crct_height",
	),
	weight: measure(
		500,
		["please_enter_valid_wgt", "Please enter valid weight"],
		"crct_weight",
	),
} satisfies Record<string, FieldRule>;

export type PersonField = keyof typeof rules;

/** What is wrong with one field of a person's record, typed by itself; the empty text when nothing is. */
export function fieldFault(field: PersonField, typed: string): string {
	const rule: FieldRule = rules[field];
	const text = plainDigits(typed);
	if (!text) return getString(rule.missing);
	if (!rule.pattern.test(text)) return getString(rule.odd);
	if (!rule.measure) return "";
	const { below, large, small } = rule.measure;
	if (Number(text) >= below || /\.\d{3}/.test(text))
		return getString(large[0]) || large[1];
	return Number(text) <= 0 ? getString(small) : "";
}
