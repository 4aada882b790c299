import type { Call } from "../call.ts";
import type { Relative } from "../world.ts";
import { today } from "./days.ts";
import type { Item } from "./products.ts";
import type { Words } from "./providers.ts";
import { careOf, Status } from "./visits.ts";

/** What is left to pay for an insured child, whoever comes. */
export const CHILD_SHARE = 20;

export type VaccineState =
	"completed" | "unmarked" | "upcoming" | "scheduled" | "future";

export interface Vaccine extends Item {
	/** When it is due, in words and in months. */
	age: Words;
	months: number;
}

const vaccine = (
	id: string,
	name: Words,
	age: Words,
	months: number,
	price: number,
): Vaccine => ({
	id,
	name,
	age,
	months,
	price,
	desc: [
		"One dose, given at home by a nurse.",
		"جرعة واحدة تعطيها ممرضة في المنزل.",
	],
	includes: [["A check before the dose", "فحص الطفل قبل الجرعة"]],
	prepare: [["Keep the vaccination card at hand", "جهّز بطاقة التطعيم"]],
});

/** In the order of the ages. The flu comes back every winter, whatever the age. */
const WINTER = -1;
export const vaccines: Vaccine[] = [
	vaccine(
		"KV01",
		["Hepatitis B", "التهاب الكبد ب"],
		["At birth", "عند الولادة"],
		0,
		90,
	),
	vaccine(
		"KV02",
		["Six in one, first dose", "السداسي، الجرعة الأولى"],
		["2 months", "شهران"],
		2,
		260,
	),
	vaccine(
		"KV03",
		["Measles, mumps, rubella", "الحصبة والنكاف والحصبة الألمانية"],
		["1 year", "سنة"],
		12,
		150,
	),
	vaccine(
		"KV04",
		["Flu", "الإنفلونزا"],
		["This winter", "هذا الشتاء"],
		WINTER,
		110,
	),
	vaccine(
		"KV05",
		["Chickenpox, second dose", "الجدري المائي، الجرعة الثانية"],
		["Before school", "قبل المدرسة"],
		72,
		190,
	),
	vaccine(
		"KV06",
		["Tetanus booster", "الجرعة المنشطة للكزاز"],
		["11 years", "11 سنة"],
		132,
		120,
	),
];

/** Several vaccines for one visit. */
export interface VaccinePackage extends Item {
	age: Words;
	img: string;
	vaccines: string[];
}

const together = (
	id: string,
	name: Words,
	age: Words,
	price: number,
	desc: Words,
	...ids: string[]
): VaccinePackage => ({
	id,
	name,
	age,
	price,
	desc,
	img: "service-kids",
	vaccines: ids,
	includes: vaccines
		.filter((one) => ids.includes(one.id))
		.map((one) => one.name),
	prepare: [["Keep the vaccination card at hand", "جهّز بطاقة التطعيم"]],
});

export const vaccinePackages: VaccinePackage[] = [
	together(
		"KP01",
		["The first year", "السنة الأولى"],
		["Birth to 12 months", "من الولادة إلى 12 شهراً"],
		460,
		[
			"All doses of the first year, each at its time.",
			"جميع جرعات السنة الأولى، كل منها في وقتها.",
		],
		"KV01",
		"KV02",
		"KV03",
	),
	together(
		"KP02",
		["Winter protection", "حماية الشتاء"],
		["From 6 months", "من عمر 6 أشهر"],
		110,
		["This season’s flu vaccine.", "لقاح الإنفلونزا لهذا الموسم."],
		"KV04",
	),
	together(
		"KP03",
		["Ready for school", "الاستعداد للمدرسة"],
		["4 to 6 years", "من 4 إلى 6 سنوات"],
		290,
		["What schools ask for, in one visit.", "ما تطلبه المدارس في زيارة واحدة."],
		"KV04",
		"KV05",
	),
];

/** What a search or a booking names: packages, or single vaccines that are due. */
export const vaccineItems: Item[] = [...vaccinePackages, ...vaccines];

const monthsSince = (dob = today()) => {
	const [year, month] = dob.split("-").map(Number);
	const [nowYear, nowMonth] = today().split("-").map(Number);
	return (nowYear - year) * 12 + nowMonth - month;
};

export const ageOf = ({ dob }: Relative) => Math.floor(monthsSince(dob) / 12);

/** Children of this account; nobody else has a history of this kind. */
export const childOf = (call: Call, rel_id: unknown) =>
	call.account.relatives?.find(
		(one) => one.rel_id === String(rel_id) && ageOf(one) < 18,
	);

/** What the schedule says of a vaccine that nobody has entered or booked. */
export function stateOf(
	{ dob }: Relative,
	{ id, months }: Vaccine,
): VaccineState {
	if (months === WINTER) return "upcoming";
	const age = monthsSince(dob);
	if (age < months) return "future";
	return id === "KV02" ? "unmarked" : "completed";
}

/** The visit at which a child will get a vaccine, alone or with others. */
export function bookedFor(call: Call, rel_id: string, id: string) {
	const names = vaccinePackages
		.filter((one) => one.vaccines.includes(id))
		.map((one) => one.id);
	return careOf(call.world)
		.of(call.account)
		.find(
			(visit) =>
				visit.prd_id === "ST043" &&
				visit.rel_id === rel_id &&
				visit.paid &&
				visit.status === Status.upcoming &&
				[visit.request?.packages]
					.flat()
					.some((one) => one === id || names.includes(String(one))),
		);
}
