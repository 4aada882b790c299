import type { PersonalData } from "../../src/services/account";
import type { Call } from "../call.ts";
import {
	bloodgroup,
	countries,
	insurerLogo,
	insurers,
	relation,
} from "../choices.ts";
import { Refusal, refuse } from "../reply.ts";
import type { Account, Relative } from "../world.ts";

type Row = [id: string, en: string, ar: string];

const named = (call: Call, rows: Row[], id?: string) => {
	const row = rows.find(([key]) => key === id);
	return row ? call.text(row[1], row[2]) : "";
};
const countryRows = countries.map(([code, en, ar]): Row => [code, en, ar]);

export function ageOn(dob: string | undefined, today = new Date()): number {
	const [year, month, day] = (dob ?? "").split("-").map(Number);
	if (!year) return 0;
	const passed =
		today.getMonth() + 1 > month ||
		(today.getMonth() + 1 === month && today.getDate() >= day);
	return today.getFullYear() - year - (passed ? 0 : 1);
}

/** What the server works out for every person it shows. */
const described = <T extends PersonalData>(call: Call, person: T) => ({
	...person,
	age: ageOn(person.dob),
	blood_type: named(call, bloodgroup, person.blood),
	natio_name: named(call, countryRows, person.natio),
	natio_name_en: countryRows.find(([code]) => code === person.natio)?.[1] ?? "",
	provider_name: named(call, insurers, person.provider_code),
});

export const profileOf = (
	call: Call,
	{ personal, insurance }: Account,
): Record<string, unknown> & { personal: Account["personal"] } => ({
	personal: {
		...described(call, personal),
		user_id: personal.uid,
		deleteuser: personal.deleteuser ?? true,
	},
	insurance:
		insurance?.status === "SUCCESS" && personal.provider_code
			? {
					...insurance,
					data: {
						...insurance.data,
						img: insurerLogo(call, personal.provider_code),
					},
				}
			: insurance,
	VATError: {
		message:
			personal.natio === "SA"
				? call.text(
						"The state pays the VAT on health care for Saudi citizens.",
						"تتحمل الدولة ضريبة القيمة المضافة عن المواطنين السعوديين.",
					)
				: call.text(
						"You pay 15% VAT on health care. Every total includes it.",
						"تدفع ضريبة القيمة المضافة بنسبة 15% على الرعاية الصحية، وكل إجمالي يشملها.",
					),
	},
	appSettings: {},
	profile_complete: 100,
});

export const relativeOf = (call: Call, relative: Relative) => ({
	...described(call, relative),
	rel_name: named(call, relation, relative.id),
	rel_name_en: relation.find(([id]) => id === relative.id)?.[1] ?? "",
	isUnlink: relative.isUnlink ?? true,
});

/** Ends the request when a field is missing that the real servers insist on. */
export function need(
	call: Call,
	record: Record<string, unknown> | undefined,
	...fields: string[]
) {
	const missing = fields.filter((field) => !record?.[field]);
	if (!missing.length) return;
	throw new Refusal(
		refuse(
			1001,
			call.text(
				"Some details are missing. Please check and try again.",
				"بعض البيانات ناقصة. تحقق منها وحاول مرة أخرى.",
			),
			{ missing },
		),
	);
}

export const validNumber = (pc: unknown, ph: unknown) =>
	pc === undefined || String(pc) === "966"
		? /^5\d{8}$/.test(String(ph))
		: /^\d{6,14}$/.test(String(ph));

/** Ends the request for a number that cannot be a mobile phone's. */
export function needNumber(call: Call, pc: unknown, ph: unknown) {
	if (validNumber(pc, ph)) return;
	throw new Refusal(
		refuse(
			1001,
			call.text(
				"Please enter a valid mobile number",
				"يرجى إدخال رقم جوال صحيح",
			),
		),
	);
}
