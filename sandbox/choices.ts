import type { Call } from "./call.ts";
import { picture } from "./care/products.ts";

type Row = [id: string, en: string, ar: string];

export const bloodgroup = ["A+", "A-", "B+", "B-", "AB+", "AB-", "O+", "O-"]
	.map((name): Row => [name, name, name])
	.concat([["unknown", "Not known", "غير معروفة"]]);

export const relation: Row[] = [
	["1", "Father", "الأب"],
	["2", "Mother", "الأم"],
	["3", "Son", "الابن"],
	["4", "Daughter", "الابنة"],
	["5", "Husband", "الزوج"],
	["6", "Wife", "الزوجة"],
	["7", "Brother", "الأخ"],
	["8", "Sister", "الأخت"],
	["9", "Other", "أخرى"],
];

export const insurers: Row[] = [
	["sidra", "Sidra Insurance", "سدرة للتأمين"],
	["midad", "Midad Cooperative", "مداد التعاونية"],
	["rasikh", "Rasikh Takaful", "راسخ للتكافل"],
	["dhilal", "Dhilal Insurance", "ظلال للتأمين"],
	["307", "Ruwad Insurance", "رواد للتأمين"],
];

/** An insurer's logo is its name, in the language asked for. */
export const insurerLogo = (call: Call, id: string) =>
	picture(call, `insurer-${id}-${call.text("en", "ar")}`);

export const countries: [code: string, en: string, ar: string, flag: string][] =
	[
		["SA", "Saudi Arabia", "السعودية", "🇸🇦"],
		["EG", "Egypt", "مصر", "🇪🇬"],
		["JO", "Jordan", "الأردن", "🇯🇴"],
		["YE", "Yemen", "اليمن", "🇾🇪"],
		["SD", "Sudan", "السودان", "🇸🇩"],
		["IN", "India", "الهند", "🇮🇳"],
		["PK", "Pakistan", "باكستان", "🇵🇰"],
		["PH", "Philippines", "الفلبين", "🇵🇭"],
		["GB", "United Kingdom", "المملكة المتحدة", "🇬🇧"],
	];

const goals: Row[] = [
	["1", "Lose weight", "إنقاص الوزن"],
	["2", "Sleep better", "نوم أفضل"],
	["3", "Stop smoking", "الإقلاع عن التدخين"],
	["4", "Move more", "زيادة النشاط"],
	["GOA5", "A goal of your own", "هدف خاص بك"],
];

export const reasons: Row[] = [
	["1", "I no longer need the app", "لم أعد بحاجة إلى التطبيق"],
	["2", "I have another account", "لدي حساب آخر"],
	["3", "I worry about my privacy", "أخشى على خصوصيتي"],
	["RES0", "Another reason", "سبب آخر"],
];

/** Kinds of medical records; the id also names the icon that the app shows. */
export const reportCategories: [...Row, types: Row[]][] = [
	[
		"LabResultIcon",
		"Lab results",
		"نتائج المختبر",
		[
			["11", "Blood test", "تحليل دم"],
			["12", "Urine test", "تحليل بول"],
		],
	],
	[
		"RediologyIcon",
		"Radiology",
		"الأشعة",
		[
			["21", "X-ray", "أشعة سينية"],
			["22", "MRI", "رنين مغناطيسي"],
		],
	],
	["PrescriptionIcon", "Prescriptions", "الوصفات الطبية", []],
	["medicalReportIcon", "Medical reports", "التقارير الطبية", []],
];

type Both = [en: string, ar: string];

const chronic: Row[] = [
	["1", "Diabetes", "السكري"],
	["2", "High blood pressure", "ارتفاع ضغط الدم"],
	["3", "Asthma", "الربو"],
];
const medicines: Row[] = [
	["1", "Metformin", "ميتفورمين"],
	["2", "Ventolin inhaler", "بخاخ فنتولين"],
	["3", "Vitamin D", "فيتامين د"],
];

/** The app knows each question by its place. */
const medicalQuestions: [heading: Both, question: Both, Row[]][] = [
	[
		["Current medicines", "الأدوية الحالية"],
		["Do you take any medicines now?", "هل تتناول أدوية حالياً؟"],
		medicines,
	],
	[
		["Injuries", "الإصابات"],
		["Have you had a serious injury?", "هل تعرضت لإصابة خطيرة؟"],
		[
			["1", "Broken bone", "كسر في العظام"],
			["2", "Back injury", "إصابة في الظهر"],
		],
	],
	[
		["Surgeries", "العمليات الجراحية"],
		["Have you had surgery?", "هل أجريت عملية جراحية؟"],
		[
			["1", "Appendix", "الزائدة الدودية"],
			["2", "Tonsils", "اللوزتان"],
			["3", "Caesarean section", "ولادة قيصرية"],
		],
	],
	[
		["Allergies", "الحساسية"],
		["Are you allergic to anything?", "هل لديك حساسية من شيء؟"],
		[
			["1", "Penicillin", "البنسلين"],
			["2", "Nuts", "المكسرات"],
			["3", "Dust", "الغبار"],
		],
	],
	[
		["Past medicines", "الأدوية السابقة"],
		[
			"Have you taken a medicine for a long time?",
			"هل تناولت دواءً لفترة طويلة؟",
		],
		medicines,
	],
	[
		["Chronic diseases", "الأمراض المزمنة"],
		["Do you have a chronic disease?", "هل لديك مرض مزمن؟"],
		chronic,
	],
];

/** The choice lists of the master data, in the language asked for. */
export function choices(call: Call) {
	const list = (rows: Row[]) =>
		rows.map(([id, en, ar]) => ({ id, name: call.text(en, ar) }));
	const habit = (key: string, en: string, ar: string, rows: Row[]) => ({
		key,
		title: call.text(en, ar),
		list: list(rows),
	});
	return {
		bloodgroup: list(bloodgroup),
		relation: list(relation),
		insurance_provide: list(insurers).map((insurer) => ({
			...insurer,
			image: insurerLogo(call, insurer.id),
		})),
		accepted_insurances: list(insurers),
		inusrance_note: call.text(
			"Is this patient insured with one of them?",
			"هل لدى المريض تأمين طبي لدى إحدى هذه الشركات؟",
		),
		nationality: countries.map(([id, name, a_name, flag]) => ({
			id,
			name,
			a_name,
			flag,
		})),
		country_list: countries.map(([code, name, a_name, flag]) => ({
			code,
			name,
			a_name,
			flag,
		})),
		healthGoals: list(goals),
		deleteUserReason: list(reasons),
		lifeStyle: [
			habit("smok", "Smoking", "التدخين", [
				["1", "Never", "أبداً"],
				["2", "Sometimes", "أحياناً"],
				["3", "Daily", "يومياً"],
			]),
			habit("alco", "Alcohol", "الكحول", [
				["1", "Never", "أبداً"],
				["2", "Sometimes", "أحياناً"],
			]),
			habit("acti", "Activity", "النشاط", [
				["1", "Hardly any", "قليل جداً"],
				["2", "A few times a week", "عدة مرات في الأسبوع"],
				["3", "Every day", "كل يوم"],
			]),
			habit("food", "Food", "الغذاء", [
				["1", "Everything", "كل شيء"],
				["2", "Vegetarian", "نباتي"],
			]),
			habit("occu", "Occupation", "المهنة", [
				["1", "Employee", "موظف"],
				["2", "Student", "طالب"],
				["3", "Retired", "متقاعد"],
				["4", "At home", "ربة منزل"],
			]),
		],
		medical: medicalQuestions.map(([heading, question, rows]) => ({
			subtext: call.text(...heading),
			title: call.text(...question),
			list: list(rows),
		})),
		chronic: { list: list(chronic) },
		reports_category: reportCategories.map(([id, en, ar, types]) => ({
			id,
			name: call.text(en, ar),
			type: list(types),
		})),
	};
}
