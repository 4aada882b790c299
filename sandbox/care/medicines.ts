import type { Words } from "./providers.ts";

export interface Medicine {
	register: string;
	name: Words;
	/** Of one box. */
	price: number;
	dose: Words;
	days: number;
	advice?: Words;
}

const medicine = (
	register: string,
	en: string,
	ar: string,
	price: number,
	dose: Words,
	days: number,
	advice?: Words,
): Medicine => ({ register, name: [en, ar], price, dose, days, advice });

/** "7 days". Arabic counts its days in another form after ten. */
export const daysInWords = (days: number): Words => [
	`${days} days`,
	`${days} ${days > 10 ? "يوماً" : "أيام"}`,
];

const onceADay: Words = ["1 tablet a day", "حبة واحدة يومياً"];
const twiceADay: Words = ["1 tablet, twice a day", "حبة واحدة مرتين يومياً"];
const afterMeals: Words = ["Take it after a meal.", "تناوله بعد الأكل."];

export const medicines = [
	medicine(
		"1001234",
		"Paracetamol 500 mg",
		"باراسيتامول 500 ملغ",
		12.5,
		["1 or 2 tablets when needed", "حبة أو حبتان عند الحاجة"],
		5,
		["No more than 8 tablets a day.", "لا تتجاوز 8 حبات في اليوم."],
	),
	medicine(
		"1005521",
		"Amoxicillin 250 mg syrup",
		"شراب أموكسيسيلين 250 ملغ",
		24,
		["5 ml, three times a day", "5 مل ثلاث مرات يومياً"],
		7,
		[
			"Shake the bottle. Finish the whole course, even if your child feels better.",
			"رج الزجاجة جيداً، وأكمل الجرعات كلها حتى لو تحسن طفلك.",
		],
	),
	medicine(
		"1007310",
		"Vitamin D3 1000 IU",
		"فيتامين د3 1000 وحدة",
		38.75,
		onceADay,
		30,
	),
	medicine(
		"1002208",
		"Metformin 500 mg",
		"ميتفورمين 500 ملغ",
		18.2,
		twiceADay,
		30,
		afterMeals,
	),
	medicine(
		"1009054",
		"Salbutamol inhaler",
		"بخاخ سالبوتامول",
		21.9,
		["2 puffs when needed", "بختان عند الحاجة"],
		30,
	),
	medicine(
		"1003345",
		"Cetirizine 10 mg",
		"سيتيريزين 10 ملغ",
		15,
		["1 tablet at night", "حبة واحدة قبل النوم"],
		10,
	),
	medicine(
		"1004410",
		"Saline nasal spray",
		"بخاخ أنف ملحي",
		19.5,
		[
			"1 spray in each nostril, three times a day",
			"بخة في كل فتحة أنف ثلاث مرات يومياً",
		],
		7,
	),
	medicine(
		"1006127",
		"Omeprazole 20 mg",
		"أوميبرازول 20 ملغ",
		27.4,
		["1 capsule before breakfast", "كبسولة واحدة قبل الإفطار"],
		14,
	),
];

export const findMedicine = (register: unknown) =>
	medicines.find((one) => one.register === String(register));
