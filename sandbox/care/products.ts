import type { ProductRecord } from "../../src/services/account";
import type { Call } from "../call.ts";
import type { World } from "../world.ts";
import type { Words } from "./providers.ts";

export interface Item {
	id: string;
	name: Words;
	desc: Words;
	price: number;
	includes: Words[];
	prepare: Words[];
}

const item = (
	id: string,
	name: Words,
	price: number,
	desc: Words,
	includes: Words[] = [],
	prepare: Words[] = [],
): Item => ({ id, name, desc, price, includes, prepare });

const water: Words = ["Drink plenty of water", "أكثر من شرب الماء"];
const prescription: Words = [
	"Keep the doctor’s prescription at hand",
	"احتفظ بوصفة الطبيب قريبة منك",
];

/** What a nurse comes for, by product. */
export const nurseTasks: Record<string, Item[]> = {
	ST03: [
		item(
			"901",
			["Injection", "حقنة"],
			90,
			[
				"An injection into the muscle or under the skin.",
				"حقنة في العضل أو تحت الجلد.",
			],
			[
				["Injection", "الحقن"],
				["Blood pressure check", "قياس الضغط"],
			],
			[prescription],
		),
		item(
			"902",
			["Wound care", "العناية بالجروح"],
			150,
			["Cleaning and dressing of a wound.", "تنظيف الجرح وتغيير الضماد."],
			[
				["Cleaning", "التنظيف"],
				["New dressing", "ضماد جديد"],
			],
		),
		item("903", ["Urinary catheter", "قسطرة بولية"], 220, [
			"Placing or changing a catheter.",
			"تركيب القسطرة أو تغييرها.",
		]),
		item("904", ["Vital signs", "العلامات الحيوية"], 70, [
			"Blood pressure, pulse, temperature and sugar.",
			"الضغط والنبض والحرارة والسكر.",
		]),
	],
	ST038: [
		item(
			"981",
			["First bath", "الاستحمام الأول"],
			140,
			[
				"The bath and the care of the navel, shown step by step.",
				"الاستحمام والعناية بالسرة خطوة بخطوة.",
			],
			[
				["Bath", "الاستحمام"],
				["Care of the navel", "العناية بالسرة"],
			],
		),
		item("982", ["Jaundice check", "فحص الصفار"], 120, [
			"A measurement through the skin, without a prick.",
			"قياس عبر الجلد دون وخز.",
		]),
		item("983", ["Help with breastfeeding", "المساعدة في الرضاعة"], 180, [
			"For the first weeks at home.",
			"للأسابيع الأولى في المنزل.",
		]),
	],
	ST031: [
		item("911", ["Chest X-ray", "أشعة سينية للصدر"], 260, [
			"A picture of the lungs, taken at home.",
			"صورة للرئتين تؤخذ في المنزل.",
		]),
		item(
			"912",
			["Ultrasound", "موجات فوق صوتية"],
			390,
			[
				"An ultrasound examination at home.",
				"فحص بالموجات فوق الصوتية في المنزل.",
			],
			[],
			[water],
		),
	],
	ST032: [
		item(
			"921",
			["Energy drip", "محلول الطاقة"],
			450,
			["Vitamins B and C with fluids.", "فيتامين ب وج مع السوائل."],
			[
				["Vitamin C", "فيتامين ج"],
				["Vitamin B complex", "فيتامين ب المركب"],
			],
			[water],
		),
		item(
			"922",
			["Immunity drip", "محلول المناعة"],
			520,
			[
				"Vitamins and zinc for the immune system.",
				"فيتامينات وزنك لدعم المناعة.",
			],
			[
				["Zinc", "الزنك"],
				["Vitamin C", "فيتامين ج"],
			],
		),
	],
	ST033: [
		item("931", ["Influenza vaccine", "لقاح الإنفلونزا"], 120, [
			"This season’s vaccine, for adults and children.",
			"لقاح هذا الموسم للكبار والأطفال.",
		]),
		item("932", ["Pneumonia vaccine", "لقاح الالتهاب الرئوي"], 340, [
			"For those over 50 and people with a chronic disease.",
			"لمن تجاوز الخمسين ولأصحاب الأمراض المزمنة.",
		]),
	],
	ST034: [
		item(
			"941",
			["Haemodialysis session", "جلسة غسيل كلوي"],
			980,
			[
				"A session at home with a nurse present throughout.",
				"جلسة في المنزل بحضور ممرض طوال الوقت.",
			],
			[
				["Dialysis machine", "جهاز الغسيل"],
				["Blood pressure check", "قياس الضغط"],
			],
		),
		item(
			"942",
			["Peritoneal dialysis", "الغسيل البريتوني"],
			390,
			[
				"Help with the exchange and care of the catheter.",
				"المساعدة في التبديل والعناية بالقسطرة.",
			],
			[["Care of the catheter", "العناية بالقسطرة"]],
		),
		item("943", ["Training for the family", "تدريب الأسرة"], 250, [
			"So that you can help between the visits.",
			"لتتمكنوا من المساعدة بين الزيارات.",
		]),
	],
	ST037: [
		item("971", ["Seasonal vaccine", "اللقاح الموسمي"], 110, [
			"One dose for each person.",
			"جرعة لكل شخص.",
		]),
	],
};

export const treatments: Item[] = [
	item("801", ["Back and neck pain", "آلام الظهر والرقبة"], 0, ["", ""]),
	item("802", ["Sports injuries", "إصابات الملاعب"], 0, ["", ""]),
	item("803", ["After an operation", "ما بعد العمليات"], 0, ["", ""]),
	item("804", ["After a stroke", "ما بعد الجلطات"], 0, ["", ""]),
	item("805", ["Children’s physiotherapy", "العلاج الطبيعي للأطفال"], 0, [
		"",
		"",
	]),
];

interface Product {
	prd_id: string;
	name: Words;
	prd_desc?: Words;
	img: string;
	/** Name of the operator's page that books it. */
	url?: string;
	subProducts?: Product[];
	[field: string]: unknown;
}

const HOME = "ST0";
const nurse = {
	stid: HOME,
	utid: "3",
	booking_steps: 4,
	pat_multi_select: false,
};
const lab = { stid: HOME, utid: "4", booking_steps: 4, pat_multi_select: true };

const videoConsultation: Product = {
	prd_id: "ST11",
	stid: "ST1",
	utid: "1",
	name: ["Video consultation", "استشارة فيديو"],
	img: "service-video",
	booking_steps: 4,
	// A doctor right now, symptoms and clinics; without it a plain list of the clinics.
	is_clinic: true,
	pat_multi_select: false,
	questionnaires: false,
};

const active: Product[] = [
	{
		prd_id: "ST01",
		stid: HOME,
		utid: "1",
		name: ["Doctor’s home visit", "زيارة طبيب منزلية"],
		img: "service-doctor",
		booking_steps: 3,
	},
	{
		prd_id: "ST030",
		stid: HOME,
		utid: "3",
		name: ["Nurse", "تمريض"],
		img: "service-nurse",
		is_grouped: true,
		noMap: false,
		subProducts: [
			{
				...nurse,
				prd_id: "ST03",
				name: ["Nurse", "تمريض"],
				prd_desc: [
					"Injections, wounds, catheters and vital signs",
					"الحقن والجروح والقسطرة والعلامات الحيوية",
				],
				img: "service-nurse",
				is_multiselection: true,
			},
			{
				...nurse,
				prd_id: "ST038",
				name: ["Newborn care", "رعاية المولود"],
				prd_desc: [
					"For the first weeks of mother and child",
					"للأسابيع الأولى للأم وطفلها",
				],
				img: "service-baby",
				is_multiselection: false,
			},
		],
	},
	{
		...lab,
		prd_id: "ST04",
		name: ["Lab tests", "تحاليل مخبرية"],
		img: "service-lab",
		enableMultiPatient: true,
		enableNewDesign: true,
		is_multiselection: true,
	},
	{
		prd_id: "ST02",
		stid: HOME,
		utid: "2",
		name: ["Physiotherapy", "علاج طبيعي"],
		img: "service-physio",
		booking_steps: 4,
	},
	{
		...nurse,
		prd_id: "ST031",
		name: ["Radiology at home", "أشعة منزلية"],
		img: "service-radiology",
	},
	{
		...nurse,
		prd_id: "ST032",
		questionnaires: true,
		name: ["Vitamin drips", "محاليل الفيتامينات"],
		img: "service-vitamins",
		enableMultiPatient: true,
		enableNewDesign: true,
		pat_multi_select: true,
		is_multiselection: true,
	},
	{
		prd_id: "ST033",
		stid: HOME,
		utid: "3",
		name: ["Vaccinations", "التطعيمات"],
		img: "service-vaccine",
		is_grouped: true,
		noMap: false,
		subProducts: [
			{
				...nurse,
				prd_id: "ST037",
				name: ["Seasonal vaccine", "اللقاح الموسمي"],
				prd_desc: ["For adults and children", "للكبار والأطفال"],
				img: "service-vaccine",
				pat_multi_select: true,
				is_multiselection: false,
			},
			{
				...lab,
				prd_id: "ST043",
				name: ["Children’s vaccinations", "تطعيمات الأطفال"],
				prd_desc: ["From birth to school", "من الولادة إلى المدرسة"],
				img: "service-kids",
				pat_multi_select: false,
			},
		],
	},
	{
		...nurse,
		prd_id: "ST034",
		name: ["Haemodialysis", "غسيل الكلى"],
		img: "service-dialysis",
		booking_steps: 5,
		multisession_flow: true,
	},
	{
		...nurse,
		prd_id: "ST035",
		name: ["Caregiver", "مرافق صحي"],
		img: "service-caregiver",
	},
	{
		...lab,
		prd_id: "ST041",
		name: ["COVID test", "فحص كورونا"],
		img: "service-covid",
		enableMultiPatient: true,
		pat_multi_select: false,
	},
	{
		...lab,
		prd_id: "ST042",
		name: ["Pre-employment check", "فحص ما قبل التوظيف"],
		img: "service-employment",
	},
	{
		prd_id: "ST044",
		stid: HOME,
		utid: "4",
		name: ["Blood donation", "التبرع بالدم"],
		img: "service-blood",
		booking_steps: 6,
	},
	{
		prd_id: "ST12",
		questionnaires: true,
		stid: "ST1",
		utid: "1",
		name: ["Weight loss", "إنقاص الوزن"],
		img: "service-weight",
		booking_steps: 3,
	},
	{
		prd_id: "ST111",
		stid: "ST1",
		utid: "1",
		name: ["Chronic care", "الأمراض المزمنة"],
		img: "service-chronic",
		booking_steps: 3,
	},
	{
		prd_id: "ST051",
		stid: HOME,
		utid: "3",
		name: ["Post-natal care", "رعاية ما بعد الولادة"],
		img: "service-baby",
		booking_steps: 3,
		url: "booking",
		prct: false,
	},
	{
		prd_id: "ST052",
		stid: HOME,
		utid: "3",
		name: ["Elderly care", "رعاية كبار السن"],
		img: "service-elderly",
		booking_steps: 4,
		url: "booking",
		urlParams: "&source=app",
	},
];

const wellness: Product = {
	prd_id: "ST045",
	stid: HOME,
	utid: "10",
	name: ["Corporate wellness", "صحة الشركات"],
	img: "service-wellness",
	booking_steps: 2,
};

export const picture = (call: Call, name: string) =>
	`${call.origin}/pictures/${name}.png`;

/** Fields that a test gives a product, to see the other roads that it can take. */
export const changes = (world: World) =>
	world.keep("products", (): Record<string, Partial<Product>> => ({}));

/** A product as the app receives it. */
export function productOf(call: Call, product: Product): ProductRecord {
	const { name, prd_desc, img, url, subProducts, ...rest } = {
		...product,
		...changes(call.world)[product.prd_id],
	};
	return {
		...rest,
		prod_id: product.prd_id,
		name: call.text(...name),
		service_name_en: name[0],
		...(prd_desc && { prd_desc: call.text(...prd_desc) }),
		img: picture(call, img),
		...(url && {
			url: `${call.origin}/pages/${url}?lang=${call.text("en", "ar")}&v=1`,
		}),
		...(subProducts && {
			subProducts: subProducts.map((sub) => productOf(call, sub)),
		}),
	};
}

export const all = [
	videoConsultation,
	wellness,
	...active,
	...active.flatMap(({ subProducts = [] }) => subProducts),
];

export const findProduct = (prd_id?: string): Product =>
	all.find((product) => product.prd_id === prd_id) ?? videoConsultation;

export const catalogue = { videoConsultation, active, wellness };
