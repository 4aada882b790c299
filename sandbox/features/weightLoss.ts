/*
 * Answers three calls about losing weight: an introduction, a journey in steps with instructions
 * for the medicine, and the ways to go on afterwards. Each reply is built afresh from the call,
 * which settles the wording through `call.text` and is handed to `picture` for the images; nothing
 * is kept between calls. The first two replies share one title. Only the follow-up reply looks at
 * the request body, whose latitude decides how many lab packages are listed.
 */
import type { Call, Handlers } from "../call.ts";
import { labPackages } from "../care/labWork.ts";
import { picture } from "../care/products.ts";
import { ok } from "../reply.ts";
import { currency } from "./catalogue.ts";

/**
 * Sent both by the journey's first step and by the follow-up visit, next to the same `prd_id` and
 * `stid`; change them together, or the two will book different things.
 */
const FAMILY_MEDICINE = "12";
const title = (call: Call) => [
	{ text: call.text("Lose weight", "إنقاص الوزن"), clr: "#00315E" },
	{
		text: call.text("with a doctor beside you", "برفقة طبيبك"),
		clr: "#0A75A6",
	},
];

/** Outside Riyadh there is one of the two. */
const packagesAt = (lat: number) =>
	labPackages.slice(0, Math.abs(lat - 24.7) < 1 ? 2 : 1);

export const weightLoss: Handlers = {
	getConsultationDetails: (call) =>
		ok({
			imageList: [
				{
					url: picture(call, "woman-2"),
					name: call.text("At your pace", "على راحتك"),
				},
				{
					url: picture(call, "man-3"),
					name: call.text("With a plan", "بخطة واضحة"),
				},
			],
			title: title(call),
			desc: call.text(
				"A doctor finds the treatment that suits you, and stays in touch until you are there.",
				"يختار الطبيب العلاج المناسب لك، ويتابعك حتى تصل إلى هدفك.",
			),
			eg_lbl: call.text("How it works", "كيف يسير العلاج"),
			al_lbl: call.text("I have begun already", "بدأت العلاج من قبل"),
		}),

	// Only the first step carries a button and the ids for booking; the other two just describe
	// what follows.
	getWeightLossJourney: (call) =>
		ok({
			title: title(call),
			steps: [
				{
					step_lbl: call.text("Step 1", "الخطوة 1"),
					title: call.text("Talk to a doctor", "تحدث مع الطبيب"),
					desc: call.text(
						"On video, about your health and your aims.",
						"عبر الفيديو عن صحتك وأهدافك.",
					),
					img: picture(call, "service-video"),
					lg_frst_clr: "#26A9E0",
					lg_secnd_clr: "#4FE765",
					btn_lbl: call.text("Book a doctor", "احجز الطبيب"),
					stid: "ST1",
					clinic_id: FAMILY_MEDICINE,
					prd_id: "ST12",
				},
				{
					step_lbl: call.text("Step 2", "الخطوة 2"),
					title: call.text("Blood test", "تحليل الدم"),
					desc: call.text("At your home.", "في منزلك."),
					img: picture(call, "service-lab"),
				},
				{
					step_lbl: call.text("Step 3", "الخطوة 3"),
					title: call.text("Your treatment", "علاجك"),
					desc: call.text("It comes to your door.", "يصلك إلى باب المنزل."),
					img: picture(call, "service-weight"),
				},
			],
			medication: {
				title: call.text("The medicine", "الدواء"),
				list: [call.text("One pen a week", "قلم واحد أسبوعياً")],
				inst: [
					call.text("Keep it in the fridge", "احفظه في الثلاجة"),
					call.text("Always on the same day", "في اليوم نفسه كل أسبوع"),
				],
			},
		}),

	// The video visit is listed wherever the caller is, and lab packages come after it. A latitude
	// of 24.7 differs by 0 and gives up to two packages, while 21.5 differs by 3.2 and gives one.
	// Without a body or a `lat` the number is NaN, no comparison with it holds, and one package is
	// listed.
	getFollowUpServiceDetails: (call) =>
		ok({
			title: call.text("How shall we go on?", "كيف تود أن تتابع؟"),
			services: [
				{
					prd_id: "ST12",
					stid: "ST1",
					clinic_id: FAMILY_MEDICINE,
					img: picture(call, "service-video"),
					title: call.text("See your doctor again", "متابعة مع الطبيب"),
					desc: call.text("On video", "عبر الفيديو"),
				},
				...packagesAt(Number(call.body?.lat)).map((item) => ({
					prd_id: "ST04",
					stid: "ST0",
					img: picture(call, "service-lab"),
					title: call.text(...item.name),
					desc: call.text(...item.desc),
					package: {
						pkg_id: item.id,
						pkg_nm: call.text(...item.name),
						desc: call.text(...item.desc),
						sample_obj: {
							img: picture(call, "tile-service-blood"),
							name: call.text("Blood", "دم"),
						},
						tst_inst: item.prepare.map((words) => call.text(...words)),
						inc_test: call.text("Tests", "التحاليل"),
						tst_count_label: String(item.includes.length),
						tst_nm: item.includes.map((words) => call.text(...words)),
						price: `${item.price} ${currency(call)}`,
					},
				})),
			],
		}),
};
