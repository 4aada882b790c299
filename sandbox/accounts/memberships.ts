import type {
	InsuranceDetails,
	PersonalData,
} from "../../src/services/account";
import type { InsurancePriceRecord } from "../../src/services/bookings";
import type { Call } from "../call.ts";
import { plusDays, slashed, today } from "../care/days.ts";
import type { Provider, Words } from "../care/providers.ts";
import { insurerLogo, insurers } from "../choices.ts";
import { type Reply, refuse } from "../reply.ts";
import { type Citizen, citizens } from "./registry.ts";

/** What an insured person pays themselves. */
const SHARE = 0.2;
/** Works with no insurer. */
const UNCOVERED = "2112";

const citizenWith = (identity: unknown) =>
	citizens.find((person) => person.identity === String(identity));

export const insurerName = (call: Call, id?: string) => {
	const insurer = insurers.find(([code]) => code === id);
	return insurer ? call.text(insurer[1], insurer[2]) : "";
};

/** What a closer look at a membership brings, where that is not a plain yes. */
const checked: Record<
	string,
	{ memberID?: string; refused?: Words; explained?: boolean }
> = {
	"70225101": {
		refused: [
			"This membership ended with a former employer.",
			"انتهت هذه العضوية مع جهة العمل السابقة.",
		],
	},
	"55013401": {
		refused: ["This membership is suspended.", "هذه العضوية موقوفة."],
	},
	"55013402": {
		refused: ["This membership has run out.", "انتهت هذه العضوية."],
	},
	"55020011": { memberID: "55020011-01" },
	"55020022": { explained: true },
};

/** A membership as its insurer describes it. */
export function membershipDetails(
	call: Call,
	citizen: Citizen,
	id: string,
): InsuranceDetails {
	const { insurer = "" } = citizen;
	return {
		memberID: checked[id]?.memberID ?? id,
		memberClass: "VIP",
		endDate: slashed(plusDays(today(), 210)),
		fullName: call.text(citizen.name.join(" "), citizen.arabic.join(" ")),
		DOB: slashed(citizen.dob),
		Gender:
			citizen.gender === "F"
				? call.text("Female", "أنثى")
				: call.text("Male", "ذكر"),
		provider_name: insurerName(call, insurer),
		relation: call.text("Policyholder", "حامل الوثيقة"),
		img: insurerLogo(call, insurer),
		is_expiry: false,
		eligiblity_text: call.text(
			"You can use this insurance now",
			"يمكنك استخدام هذا التأمين الآن",
		),
		provider_info: servicePrices(call),
		insurance_price: [{ label: call.text("You pay", "تدفع"), value: "20%" }],
	};
}

const servicePrices = (call: Call) => [
	{
		title: call.text("Consultations", "الاستشارات"),
		price: [{ label: call.text("You pay", "تدفع"), value: "20%" }],
	},
];

const failure = (call: Call, english: string, arabic: string) => ({
	label: call.text("Insurance not linked", "لم يتم ربط التأمين"),
	message: call.text(english, arabic),
	eligiblity_text: call.text(
		"You can go on without insurance",
		"يمكنك المتابعة بدون تأمين",
	),
	note: call.text(
		"Questions about your membership? Call your insurer.",
		"لديك استفسار عن عضويتك؟ اتصل بشركة التأمين.",
	),
	number: "920000000",
	bupa_note: call.text(
		"None of the memberships can be used. Ask your insurer, or go on without insurance.",
		"لا يمكن استخدام أي من العضويات. راجع شركة التأمين أو تابع بدون تأمين.",
	),
});

/** Tries to link an insurance, as every road that names an insurer does. */
export function linkInsurance(call: Call, identity: unknown, provider: string) {
	const citizen = citizenWith(identity);
	const ids = citizen?.insurer === provider ? (citizen.memberships ?? []) : [];
	if (citizen && ids.length === 1 && !citizen.lapsed)
		return {
			status: "SUCCESS" as const,
			data: membershipDetails(call, citizen, ids[0]),
		};
	const [english, arabic] = !ids.length
		? [
				"The insurer has no membership under this identity number.",
				"لم تجد شركة التأمين عضوية برقم الهوية هذا.",
			]
		: citizen?.lapsed
			? [
					"Your membership has run out. You can link another insurance later.",
					"انتهت صلاحية عضويتك. يمكنك ربط تأمين آخر لاحقاً.",
				]
			: [
					"We found more than one membership. Choose yours.",
					"وجدنا أكثر من عضوية. اختر عضويتك.",
				];
	return {
		status: "ERROR" as const,
		data: {
			...failure(call, english, arabic),
			...(ids.length > 1 && {
				label: call.text("Several memberships", "أكثر من عضوية"),
			}),
			membership_ids: ids.map((id) => ({ id })),
		},
	};
}

/** The insurance that someone has already, as a link would answer it. */
export function keptInsurance(call: Call, person: PersonalData) {
	const citizen = citizenWith(person.identity);
	const { memberships: [id] = [], insurer } = citizen ?? {};
	return citizen && id && insurer === person.provider_code
		? {
				status: "SUCCESS" as const,
				data: membershipDetails(call, citizen, id),
			}
		: { status: "SUCCESS" as const, data: {} };
}

/** One membership, looked at more closely; the insurer's word for it, or why it cannot be used. */
export function checkMembership(
	call: Call,
	{ identity, prov_code, mid }: Record<string, unknown>,
): { details: InsuranceDetails } | { refusal: Reply } {
	const citizen = citizenWith(identity);
	const id = citizen?.memberships?.find(
		(one) => mid === one || mid === checked[one]?.memberID,
	);
	const known = citizen?.insurer === prov_code && id;
	const { refused, explained } = checked[id ?? ""] ?? {};
	if (known && explained) {
		const data = failure(
			call,
			"Your identity number does not match this membership at your insurer.",
			"رقم هويتك لا يطابق هذه العضوية لدى شركة التأمين.",
		);
		return { refusal: refuse(1002, data.message, { data }) };
	}
	if (!citizen || !known || refused) {
		const message = call.text(
			...(refused ??
				(["This membership is not valid", "هذه العضوية غير صالحة"] as Words)),
		);
		return { refusal: refuse(1001, message, { desc: message }) };
	}
	return { details: membershipDetails(call, citizen, id) };
}

/** The holder or one of the family, if their insurance can pay. */
export function insuredPerson(call: Call, rel_id: unknown) {
	const { personal, relatives = [] } = call.account;
	const person = [personal, ...relatives].find(
		(one) => String(one.rel_id) === String(rel_id),
	);
	return person?.isInsurance && person.provider_code && !person.is_expiry
		? person
		: undefined;
}

/** What is left to pay of a price; nothing when the insurance does not pay for it. */
export function insuredPrice(
	person: PersonalData | undefined,
	price: number,
	provider?: Provider,
): number | undefined {
	if (!person || provider?.id === UNCOVERED) return undefined;
	if (citizenWith(person.identity)?.usedUp) return undefined;
	return Math.round(price * SHARE);
}

/** What the insurance of someone says to a booking, and what is left to pay. */
export function priceRecord(
	call: Call,
	person: PersonalData,
	price: number,
	provider?: Provider,
): InsurancePriceRecord {
	const left = insuredPrice(person, price, provider);
	const provider_name = insurerName(call, person.provider_code);
	if (left !== undefined)
		return {
			insurance: true,
			title: call.text("Your insurance covers this", "تأمينك يغطي هذه الخدمة"),
			note: call.text(
				`${provider_name} pays 80% of the consultation.`,
				`تدفع ${provider_name} 80% من قيمة الاستشارة.`,
			),
			sub_note: call.text(
				`Valid until ${slashed(plusDays(today(), 210))}`,
				`صالح حتى ${slashed(plusDays(today(), 210))}`,
			),
			pay_amount: left,
			currency: call.text("SAR", "ر.س"),
			provider_name,
		};
	const uncovered = provider?.id === UNCOVERED;
	return {
		title: call.text("Not covered", "غير مغطى"),
		...(uncovered ? { not_covered: true } : { limit_excced: true }),
		note: uncovered
			? call.text(
					`${provider_name} does not cover this doctor. You can pay yourself or choose a covered one.`,
					`لا تغطي ${provider_name} هذا الطبيب. يمكنك الدفع بنفسك أو اختيار طبيب مشمول بالتغطية.`,
				)
			: call.text(
					"You have used all the consultations covered this year.",
					"استخدمت جميع الاستشارات المغطاة لهذا العام.",
				),
	};
}
