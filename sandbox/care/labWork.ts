import type { Item } from "./products.ts";
import type { Words } from "./providers.ts";

export interface TestCategory {
	id: string;
	name: Words;
	tests: Item[];
}

const fast: Words = [
	"Eat nothing for 8 hours before the visit; water is fine",
	"الصيام عن الأكل 8 ساعات قبل الزيارة، ويُسمح بالماء",
];
const morning: Words = [
	"Choose a time before 10 in the morning",
	"اختر موعداً قبل العاشرة صباحاً",
];

const test = (
	id: string,
	name: Words,
	price: number,
	desc: Words,
	...prepare: Words[]
): Item => ({ id, name, price, desc, prepare, includes: [] });

/** Single tests, as the laboratories group them. */
export const testCategories: TestCategory[] = [
	{
		id: "71",
		name: ["Blood", "الدم"],
		tests: [
			test("701", ["Complete blood count", "صورة الدم الكاملة"], 45, [
				"Red and white cells and platelets.",
				"كريات الدم الحمراء والبيضاء والصفائح.",
			]),
			test("706", ["Iron stores", "مخزون الحديد"], 75, [
				"Ferritin, for those who tire easily.",
				"الفيريتين، لمن يشعر بالتعب سريعاً.",
			]),
			test("707", ["Blood group", "فصيلة الدم"], 35, [
				"Group and rhesus factor.",
				"الفصيلة وعامل ريسوس.",
			]),
			test("708", ["Clotting", "سيولة الدم"], 60, [
				"For those who take blood thinners.",
				"لمن يتناول مميعات الدم.",
			]),
		],
	},
	{
		id: "72",
		name: ["Vitamins and minerals", "الفيتامينات والمعادن"],
		tests: [
			test("702", ["Vitamin D", "فيتامين د"], 95, [
				"Whether you get enough of the sunshine vitamin.",
				"هل لديك ما يكفي من فيتامين الشمس.",
			]),
			test("709", ["Vitamin B12", "فيتامين ب12"], 85, [
				"For tiredness and tingling hands.",
				"للإرهاق وتنميل اليدين.",
			]),
			test("710", ["Calcium", "الكالسيوم"], 30, [
				"For bones and teeth.",
				"للعظام والأسنان.",
			]),
			test("711", ["Magnesium", "المغنيسيوم"], 19.99, [
				"For cramps and poor sleep.",
				"للتشنجات وقلة النوم.",
			]),
		],
	},
	{
		id: "73",
		name: ["Hormones", "الهرمونات"],
		tests: [
			test("703", ["Thyroid", "الغدة الدرقية"], 110, [
				"TSH and free T4.",
				"الهرمون المنبه والثيروكسين الحر.",
			]),
			test(
				"712",
				["Prolactin", "هرمون الحليب"],
				90,
				["The milk hormone.", "البرولاكتين."],
				morning,
			),
			test(
				"713",
				["Testosterone", "هرمون التستوستيرون"],
				95,
				["The male hormone.", "هرمون الذكورة."],
				morning,
			),
			test("714", ["Pregnancy test in blood", "اختبار الحمل بالدم"], 70, [
				"Reliable from the day your period is late.",
				"نتيجة موثوقة من أول يوم لتأخر الدورة.",
			]),
		],
	},
	{
		id: "74",
		name: ["Sugar and heart", "السكر والقلب"],
		tests: [
			test("704", ["Average sugar (HbA1c)", "السكر التراكمي"], 70, [
				"The average of the last three months.",
				"متوسط السكر في ثلاثة أشهر.",
			]),
			test(
				"715",
				["Fasting sugar", "سكر الصائم"],
				25,
				["Sugar before the first meal.", "السكر قبل أول وجبة."],
				fast,
			),
			test(
				"705",
				["Cholesterol and fats", "الكوليسترول والدهون"],
				85,
				[
					"Good and bad cholesterol and triglycerides.",
					"الكوليسترول النافع والضار والدهون الثلاثية.",
				],
				fast,
			),
		],
	},
	{
		id: "75",
		name: ["Kidneys and liver", "الكلى والكبد"],
		tests: [
			test("716", ["Kidney function", "وظائف الكلى"], 65, [
				"Creatinine, urea and salts.",
				"الكرياتينين واليوريا والأملاح.",
			]),
			test("717", ["Urine analysis", "تحليل البول"], 30, [
				"Signs of an infection or of sugar.",
				"علامات الالتهاب أو السكر.",
			]),
			test("718", ["Liver function", "وظائف الكبد"], 75, [
				"Enzymes and bilirubin.",
				"الإنزيمات والبيليروبين.",
			]),
		],
	},
	{
		id: "76",
		name: ["Allergies", "الحساسية"],
		tests: [
			test("719", ["Food allergies", "حساسية الطعام"], 290, [
				"Milk, eggs, nuts, wheat and 26 more.",
				"الحليب والبيض والمكسرات والقمح و26 نوعاً آخر.",
			]),
			test("720", ["Dust and pollen", "حساسية الغبار واللقاح"], 290, [
				"What makes you sneeze.",
				"ما الذي يسبب لك العطاس.",
			]),
		],
	},
];

export const labTests = testCategories.flatMap(({ tests }) => tests);

const names = (...ids: string[]) =>
	ids.flatMap((id) =>
		labTests.filter((entry) => entry.id === id).map(({ name }) => name),
	);

export const packageTags: Record<string, Words> = {
	checkup: ["Check-ups", "فحوص دورية"],
	women: ["For women", "للنساء"],
	men: ["For men", "للرجال"],
	family: ["Family", "العائلة"],
	chronic: ["Long-term conditions", "أمراض مزمنة"],
};

export interface LabPackage extends Item {
	tags: string[];
	/** The sign on its picture; one came without. */
	sign?: string;
	/** What the catalogue tells before a lab is chosen, where that is not the price. */
	tells?: "where it starts" | "nothing";
	extra?: Words[];
	/** The result can be certified for travelling. */
	travel?: boolean;
}

export const labPackages: LabPackage[] = [
	{
		id: "751",
		name: ["Full check-up", "الفحص الشامل"],
		price: 299,
		desc: [
			"The tests that a yearly check-up needs.",
			"التحاليل التي يحتاجها الفحص السنوي.",
		],
		includes: names("701", "706", "702", "703", "704", "705", "716", "718"),
		extra: names("717"),
		prepare: [fast],
		tags: ["checkup", "women", "men"],
		sign: "service-employment",
	},
	{
		id: "755",
		name: ["Energy and vitamins", "الطاقة والفيتامينات"],
		price: 219,
		desc: [
			"Why you are tired, and what you lack.",
			"لماذا تشعر بالتعب، وما الذي ينقصك.",
		],
		includes: names("701", "706", "702", "709", "710"),
		prepare: [],
		tags: ["checkup", "women", "men"],
		sign: "service-vitamins",
	},
	{
		id: "752",
		name: ["Hair loss", "تساقط الشعر"],
		price: 249,
		desc: ["Looks for the usual causes.", "يبحث عن الأسباب الشائعة."],
		includes: names("701", "706", "702", "703"),
		prepare: [],
		tags: ["women"],
		sign: "dept-woman",
	},
	{
		id: "753",
		name: ["Diabetes check", "متابعة السكري"],
		price: 189,
		desc: ["For those who live with diabetes.", "لمن يتعايش مع السكري."],
		includes: names("704", "715", "705", "716"),
		prepare: [fast],
		tags: ["chronic"],
		sign: "dept-sugar",
	},
	{
		id: "756",
		name: ["Men over 40", "الرجال فوق الأربعين"],
		price: 339,
		desc: ["Heart, sugar and prostate.", "القلب والسكر والبروستاتا."],
		includes: [
			...names("704", "705", "713"),
			["Prostate (PSA)", "فحص البروستاتا"],
		],
		prepare: [fast, morning],
		tags: ["checkup", "men"],
	},
	{
		id: "757",
		name: ["Growing children", "نمو الأطفال"],
		price: 199,
		desc: [
			"For pale or tired children, and those who eat little.",
			"للأطفال الشاحبين أو المتعبين وقليلي الأكل.",
		],
		includes: names("701", "706", "702", "710"),
		prepare: [],
		tags: ["family"],
		sign: "service-kids",
		tells: "where it starts",
	},
	{
		id: "754",
		name: ["Before marriage", "فحص ما قبل الزواج"],
		price: 420,
		desc: [
			"The tests asked for before a marriage contract.",
			"الفحوص المطلوبة قبل عقد الزواج.",
		],
		includes: [
			...names("701", "707"),
			["Sickle cell", "الأنيميا المنجلية"],
			["Thalassaemia", "الثلاسيميا"],
			["Hepatitis B and C", "التهاب الكبد ب وج"],
		],
		prepare: [["Have both identity cards at hand", "جهّزا بطاقتي الهوية"]],
		tags: ["family"],
		sign: "dept-family",
		tells: "nothing",
	},
];

/** What the COVID test can be had as. */
export const covidPackages: LabPackage[] = [
	{
		id: "771",
		name: ["PCR at home", "فحص PCR في المنزل"],
		price: 150,
		desc: [
			"A swab, with a certificate for travel.",
			"مسحة مع شهادة معتمدة للسفر.",
		],
		includes: [["PCR", "فحص PCR"]],
		prepare: [
			[
				"Do not eat or drink for 30 minutes before",
				"لا تأكل أو تشرب قبلها بنصف ساعة",
			],
		],
		tags: [],
		travel: true,
		sign: "service-covid",
	},
	{
		id: "772",
		name: ["Antibodies", "الأجسام المضادة"],
		price: 120,
		desc: ["Whether you have had it.", "هل سبق أن أُصبت به."],
		includes: [["Antibodies", "الأجسام المضادة"]],
		prepare: [],
		tags: [],
		sign: "service-lab",
	},
];

export const allPackages = [...labPackages, ...covidPackages];
