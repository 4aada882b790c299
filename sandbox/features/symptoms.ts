import type { Call, Handlers } from "../call.ts";
import { picture } from "../care/products.ts";
import type { Words } from "../care/providers.ts";
import { refusal } from "../care/visits.ts";
import { ok } from "../reply.ts";

interface Symptom {
	id: string;
	name: Words;
	img: string;
	/** Which parts of the body it belongs to. */
	part: string;
	/** The clinics that treat it; for some the guide knows none. */
	clinics?: string[];
	doctor?: Words;
	why: Words;
	helps: Words[];
}

const parts: { id: string; name: Words }[] = [
	{ id: "all", name: ["All", "الكل"] },
	{ id: "head", name: ["Head", "الرأس"] },
	{ id: "chest", name: ["Chest", "الصدر"] },
	{ id: "skin", name: ["Skin", "الجلد"] },
];

const known: Symptom[] = [
	{
		id: "65",
		name: ["Fever", "حرارة"],
		img: "dept-general",
		part: "head",
		clinics: ["11", "13"],
		doctor: ["General doctor or paediatrician", "طبيب عام أو طبيب أطفال"],
		why: [
			"The body fights an infection, mostly a cold or the flu, and it passes within three days. See a doctor at once for a baby under three months, for trouble with breathing, a stiff neck or a child who is hard to wake.",
			"يقاوم الجسم عدوى، غالباً زكاماً أو إنفلونزا، وتزول خلال ثلاثة أيام. راجع الطبيب فوراً إن كان عمر الطفل أقل من ثلاثة أشهر، أو عند صعوبة التنفس أو تيبّس الرقبة أو صعوبة إيقاظ الطفل.",
		],
		helps: [
			["Drink often, in small sips", "شرب السوائل كثيراً على دفعات صغيرة"],
			["Light clothes and a cool room", "ملابس خفيفة وغرفة معتدلة"],
		],
	},
	{
		id: "61",
		name: ["Headache", "صداع"],
		img: "dept-mind",
		part: "head",
		clinics: ["11"],
		doctor: ["General doctor", "طبيب عام"],
		why: [
			"It usually comes from too little sleep, too little water or long hours in front of a screen. A cold or high blood pressure can cause it as well, and strong light or noise can make it worse.",
			"غالباً ما يكون سببه قلة النوم أو قلة شرب الماء أو الجلوس طويلاً أمام الشاشة. وقد ينتج عن الزكام أو ارتفاع ضغط الدم، ويزداد مع الضوء القوي والضجيج.",
		],
		helps: [
			["Rest in a dark room", "الراحة في غرفة معتمة"],
			["Drink two glasses of water", "شرب كوبين من الماء"],
		],
	},
	{
		id: "62",
		name: ["Cough", "سعال"],
		img: "dept-general",
		part: "chest",
		clinics: ["11", "12"],
		doctor: ["General or family doctor", "طبيب عام أو طبيب أسرة"],
		why: [
			"A cough clears the airways. After a cold it can last for up to three weeks.",
			"السعال ينظف مجرى التنفس، وقد يستمر بعد الزكام حتى ثلاثة أسابيع.",
		],
		helps: [["Warm drinks and honey", "المشروبات الدافئة والعسل"]],
	},
	{
		id: "63",
		name: ["Skin rash", "طفح جلدي"],
		img: "dept-skin",
		part: "skin",
		clinics: ["14"],
		doctor: ["Skin doctor", "طبيب جلدية"],
		why: [
			"An allergy, heat or a new cream can irritate the skin.",
			"قد تتهيج البشرة بسبب حساسية أو حرارة أو مستحضر جديد.",
		],
		helps: [["Keep the skin cool and dry", "إبقاء البشرة باردة وجافة"]],
	},
	{
		id: "64",
		name: ["Always tired", "تعب مستمر"],
		img: "dept-family",
		part: "head",
		why: [
			"There are many causes. A doctor asks about your days and nights first.",
			"الأسباب كثيرة، ويبدأ الطبيب بالسؤال عن نومك ويومك.",
		],
		helps: [["Sleep at the same hour each night", "النوم في موعد ثابت"]],
	},
];

const chips = (call: Call) =>
	parts.map(({ id, name }) => ({ id, name: call.text(...name) }));

export const symptoms: Handlers = {
	symptomList(call) {
		const { filter = "all" } = call.body ?? {};
		return ok({
			filterData: chips(call),
			selected_obj: chips(call).find(({ id }) => id === filter),
			symptom_list: known
				.filter(({ part }) => filter === "all" || part === filter)
				.map(({ id, name, img }) => ({
					id,
					name: call.text(...name),
					img: img && picture(call, img),
				})),
		});
	},

	symptomDetails(call) {
		const symptom = known.find(({ id }) => id === String(call.body?.id));
		if (!symptom)
			return refusal(
				call,
				1001,
				"This symptom was not found",
				"لم يتم العثور على هذا العرض",
			);
		const { name, img, why, helps, clinics, doctor } = symptom;
		return ok({
			ttl: call.text(...name),
			img: img && picture(call, img),
			cause_obj: {
				ttl: call.text("Where it comes from", "الأسباب"),
				desc_ttl: call.text("In short", "باختصار"),
				desc_data: [{ info: call.text(...why) }],
				common_txt: call.text("See a doctor soon if", "راجع الطبيب قريباً إذا"),
				common_points: [
					{ info: call.text("it gets worse", "ازدادت الحالة سوءاً") },
					{
						info: call.text("you have a fever as well", "صاحبتها حمى"),
					},
				],
			},
			treatment_obj: {
				ttl: call.text("What helps", "ما الذي يساعد"),
				option_arr: [
					{
						ttl: call.text("At home", "في المنزل"),
						commonPoints: helps.map((words) => ({ info: call.text(...words) })),
					},
				],
			},
			...(clinics && {
				cli_ids: clinics,
				doctype_text: {
					img: picture(call, img),
					ttl: doctor && call.text(...doctor),
				},
			}),
		});
	},
};
