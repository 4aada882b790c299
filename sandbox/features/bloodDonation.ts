import type { DonationHistoryItem } from "../../src/services/programs";
import type { Call, Handlers } from "../call.ts";
import { clockTime, longDay, plusDays, today } from "../care/days.ts";
import {
	bloodPackages,
	mayDonate,
	programs,
	visitsOf,
} from "../care/donations.ts";
import { picture } from "../care/products.ts";
import { careOf, refusal } from "../care/visits.ts";
import { ok } from "../reply.ts";
import { direct, inside, missing } from "./bookings.ts";
import { currency } from "./catalogue.ts";
import { itemsOf, team } from "./search.ts";

/** Whoever says yes to one of them cannot give blood for now. */
const questions = (call: Call) => [
	{
		id: "d4",
		name: call.text(
			"Is the donor younger than 18 or older than 65?",
			"هل عمر المتبرع أقل من 18 سنة أو أكثر من 65 سنة؟",
		),
	},
	{
		id: "d1",
		name: call.text(
			"Have you given blood in the last three months?",
			"هل تبرعت بالدم خلال الأشهر الثلاثة الماضية؟",
		),
	},
	{
		id: "d2",
		name: call.text(
			"Have you had a fever in the last two weeks?",
			"هل أصبت بالحمى خلال الأسبوعين الماضيين؟",
		),
	},
	{
		id: "d3",
		name: call.text("Do you take blood thinners?", "هل تتناول مميعات الدم؟"),
		desc: call.text("Aspirin, for instance", "مثل الأسبرين"),
	},
];

const centres = team("lab", undefined, (call) => {
	const [chosen] = itemsOf(bloodPackages, [call.body.pkg_id]);
	return {
		price: chosen?.price ?? 0,
		fields: { discounted_price: undefined, visit_fee_txt: undefined },
	};
});

const months = {
	en: "Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec".split(" "),
	ar: "يناير فبراير مارس أبريل مايو يونيو يوليو أغسطس سبتمبر أكتوبر نوفمبر ديسمبر".split(
		" ",
	),
};

/** What a programme has led to so far; visits that the app has booked for it stand as they are. */
function historyOf(call: Call, sub_id: string): DonationHistoryItem[] {
	const { open } = programs[sub_id];
	const on = (day: string) => ({
		dt: longDay(day, call.arabic),
		clndr_month: months[call.arabic ? "ar" : "en"][Number(day.slice(5, 7)) - 1],
		clndr_date: day.slice(8),
	});
	const sessn_ttl = call.text("Blood donation", "التبرع بالدم");
	const at = clockTime("10:00", call.arabic);
	const centre = [
		{
			icn: "locationIcon",
			key: call.text("At", "في"),
			value: call.text("your home", "منزلك"),
		},
	];
	const states = [
		["upcoming", call.text("Upcoming", "قادم")],
		["completed", call.text("Completed", "مكتمل")],
		["cancelled", call.text("Cancelled", "ملغى")],
	];
	const booked = visitsOf(call, sub_id).map((visit) => ({
		typ: states[visit.status]?.[0],
		status: states[visit.status]?.[1],
		sessn_ttl,
		sessn_info: centre,
		tm: clockTime(visit.slt_tym, call.arabic),
		apnt_id: visit.apnt_id,
		...on(visit.date),
	}));
	const planned = booked.some(({ typ }) => typ === "upcoming");
	return [
		...(open && !planned
			? [{ typ: "schedule", sessn_ttl, ...on(plusDays(today(), 1)) }]
			: []),
		...booked,
		{
			typ: "completed",
			status: states[1][1],
			sessn_ttl,
			sessn_info: centre,
			tm: at,
			apnt_id: `${sub_id}1`,
			...on(plusDays(today(), open ? -120 : -20)),
			blood_case_report: {
				rpt_details: [
					{ label: call.text("Blood type", "فصيلة الدم"), value: "O+" },
					{ label: call.text("Haemoglobin", "الهيموغلوبين"), value: "13.8" },
				],
				addnl_dtl: {
					label: call.text("You can give blood again", "يمكنك التبرع مجدداً"),
					value: call.text("after three months", "بعد ثلاثة أشهر"),
				},
			},
			donor_card_link: `${call.origin}/papers/donor-card.pdf`,
		},
		...(open
			? [
					{
						typ: "no_show",
						status: call.text("Missed", "لم يتم الحضور"),
						sessn_ttl,
						tm: at,
						apnt_id: `${sub_id}2`,
						...on(plusDays(today(), -150)),
					},
					{
						typ: "cancelled",
						status: states[2][1],
						sessn_ttl,
						tm: at,
						apnt_id: `${sub_id}3`,
						...on(plusDays(today(), -180)),
					},
				]
			: []),
	];
}

/** A blue word in a heading. */
const coloured = (text: string, clr = "#00315E") => ({ text, clr });

export const bloodDonation: Handlers = {
	getHealthBenfits: (call) =>
		ok({
			title: [
				coloured(call.text("One donation", "تبرع واحد")),
				coloured(
					call.text("can save three lives", "ينقذ ثلاثة أرواح"),
					"#D8475B",
				),
			],
			details: [
				{
					icon: picture(call, "tile-dept-heart"),
					title: call.text("A healthy heart.", "قلب أكثر صحة."),
					desc: call.text(
						"Giving blood helps to keep your iron in balance.",
						"يساعد التبرع على توازن الحديد في دمك.",
					),
				},
				{
					icon: picture(call, "tile-service-blood"),
					title: call.text("New blood.", "دم متجدد."),
					desc: call.text(
						"Your body replaces what you gave within weeks.",
						"يعوض جسمك ما تبرعت به خلال أسابيع.",
					),
				},
				{
					icon: picture(call, "tile-service-lab"),
					title: call.text("A free check.", "فحص مجاني."),
					desc: call.text(
						"Each donation is tested, and you see the results.",
						"يُفحص دمك مع كل تبرع وتصلك النتائج.",
					),
				},
			],
		}),
	getBloodDetails: (call) =>
		ok({
			desc: call.text(
				"About 450 ml of blood are taken at your home. It helps people after accidents, at operations and in treatment.",
				"يُسحب نحو 450 مل من الدم في منزلك، ليساعد المصابين في الحوادث والمرضى في العمليات والعلاج.",
			),
			freqency: {
				img: picture(call, "menu-sick-leaves"),
				lbl: call.text("How often", "عدد المرات"),
				val: call.text("Every 3 months at most", "مرة كل 3 أشهر على الأكثر"),
			},
			bld_typ: {
				img: picture(call, "menu-blood"),
				lbl: call.text("Blood types", "فصائل الدم"),
				val: call.text("All", "جميعها"),
			},
			bld_time: {
				img: picture(call, "menu-reminder"),
				lbl: call.text("Time it takes", "المدة"),
				val: call.text("45 minutes", "45 دقيقة"),
			},
			req: {
				img: picture(call, "menu-accounts"),
				lbl: call.text("Who can donate", "من يمكنه التبرع"),
				list: [
					call.text("18 to 65 years old", "من 18 إلى 65 سنة"),
					call.text("50 kg or more", "الوزن 50 كجم أو أكثر"),
				],
			},
			help: {
				lbl: call.text("Whom it helps", "من يستفيد من تبرعك"),
				list: [
					call.text("People after an accident", "المصابون في الحوادث"),
					call.text("Children with anaemia", "الأطفال المصابون بفقر الدم"),
					call.text(
						"Patients in cancer treatment",
						"مرضى السرطان أثناء العلاج",
					),
				],
			},
			donation_proc: {
				list: [
					{
						title: call.text("Before", "قبل التبرع"),
						sublist: [
							call.text(
								"Sleep well and eat something light",
								"نم جيداً وتناول وجبة خفيفة",
							),
							call.text("Drink two glasses of water", "اشرب كوبين من الماء"),
							call.text("Have your identity card ready", "جهز بطاقة هويتك"),
						],
					},
					{
						title: call.text("During", "أثناء التبرع"),
						sublist: [
							call.text("We check your blood pressure", "نقيس ضغط دمك"),
							call.text(
								"The donation takes ten minutes",
								"يستغرق السحب عشر دقائق",
							),
						],
					},
					{
						title: call.text("After", "بعد التبرع"),
						sublist: [
							call.text("Rest for a quarter of an hour", "استرح ربع ساعة"),
							call.text("No sport on this day", "تجنب الرياضة في هذا اليوم"),
						],
					},
				],
			},
		}),
	getEnrollDetails: (call) =>
		ok(
			bloodPackages.map(({ id, perYear, price, time }) => ({
				pkg_id: id,
				count: perYear,
				per_year: 4,
				time: call.text(...time),
				type: call.text("Whole blood", "دم كامل"),
				donation: call.text("at home", "في المنزل"),
				price: `${price} ${currency(call)}`,
				...(perYear > 1 && {
					notes: [
						{
							title: call.text("Donor card", "بطاقة متبرع"),
							desc: call.text("with your blood type", "تتضمن فصيلة دمك"),
						},
						{
							title: call.text("Blood count", "صورة الدم"),
							desc: call.text("at every visit", "مع كل زيارة"),
						},
						{
							title: call.text("A reminder in time", "تذكير في الموعد"),
							desc: "",
						},
					],
				}),
			})),
		),

	postPreBdpSlots(call) {
		const { pkg_id, sub_id } = call.body ?? {};
		return pkg_id || sub_id ? centres(call) : missing(call, "pkg_id");
	},
	/** Nobody gives blood who has not been asked whether they may. */
	async prebookBdp(call) {
		const { body = {}, account, world } = call;
		const { eid, date, strt_tym, multi_pkg_tst, sub_id } = body;
		const { uid } = account.personal;
		if (!mayDonate(call).has(uid))
			return refusal(
				call,
				1001,
				"Please answer the health questions first",
				"يرجى الإجابة عن الأسئلة الصحية أولاً",
			);
		const [donor] = multi_pkg_tst ?? [];
		const items = itemsOf(bloodPackages, [donor?.pkgs].flat());
		if (sub_id ? !programs[sub_id]?.open : !items.length || !donor.rel_id)
			return missing(call, sub_id ? "sub_id" : "multi_pkg_tst");
		const care = careOf(world);
		const slot = care.providers
			.filter(
				({ kind, facility }) => kind === "lab" && facility.eid === String(eid),
			)
			.flatMap((provider) => care.slots(provider, date, { by: uid }))
			.find((free) => free.strt_tym === strt_tym && free.available);
		Object.assign(body, {
			slt_id: slot?.slt_id ?? "0",
			pid: donor?.rel_id ?? "0",
			add: body.locality,
			prd_id: "ST044",
			multi_pkg_tst: undefined,
		});
		const answer = await direct({
			needs: ["lat", "lon", "eid"],
			by: "eid",
			prd_id: "ST044",
			// What a package names as the price of a visit is all there is to pay.
			fee: 0,
			free: Boolean(sub_id),
			...(!sub_id && { items: () => items }),
		})(call);
		if (![1000, 1008].includes(answer.status)) return answer;
		return ok(answer.data);
	},
	/** The answers hold for one donation; until it is paid for, another time can be chosen. */
	async postbookBdp(call) {
		const answer = await inside(call);
		if (answer.status === 1000)
			mayDonate(call).delete(call.account.personal.uid);
		return answer;
	},

	postProgramDetails(call) {
		const sub_id = String(call.body?.sub_id);
		const program = programs[sub_id];
		if (!program || call.account.personal.uid !== "1001")
			return refusal(
				call,
				1001,
				"This program was not found",
				"لم يتم العثور على هذا البرنامج",
			);
		const hstry = historyOf(call, sub_id);
		const toPlan = hstry.some(({ typ }) => typ === "schedule");
		const given = hstry.filter(({ typ }) => typ === "completed").length;
		return ok({
			prd_id: "ST044",
			totalCount: program.perYear,
			filledCount: given,
			times: call.text(
				`${program.perYear} donations a year`,
				program.perYear === 2
					? "تبرعان في السنة"
					: `${program.perYear} تبرعات في السنة`,
			),
			type: call.text("Whole blood", "دم كامل"),
			duration: call.text("for one year", "لمدة سنة"),
			subc_lst: [
				{
					icon: "calendarIcon",
					key: call.text("Given", "تم التبرع"),
					value: String(given),
				},
			],
			sessn_dur_note: [
				{ txt: call.text("Your next donation", "تبرعك القادم"), type: "bold" },
				{
					txt: !program.open
						? call.text("Your body still needs time", "ما زال جسمك يحتاج وقتاً")
						: toPlan
							? call.text(
									"You can choose a time now",
									"يمكنك اختيار الموعد الآن",
								)
							: call.text("Your time is booked", "تم حجز موعدك"),
				},
			],
			donar_icn: "blooddonation",
			schdl: toPlan,
			// Whoever can choose a time does not have to wait.
			...(!toPlan && {
				wait: {
					titl: call.text("Why do I have to wait?", "لماذا يجب أن أنتظر؟"),
					lst: [
						call.text("The blood renews itself", "يحتاج الدم وقتاً ليتجدد"),
						call.text("Iron stores fill up again", "يستعيد الجسم مخزون الحديد"),
					],
				},
			}),
			...(!program.open && {
				resn: {
					titl: call.text("Wait longer after", "انتظر مدة أطول بعد"),
					lst: [
						call.text("a fever", "الحمى"),
						call.text("an operation", "العمليات الجراحية"),
					],
				},
			}),
			prgm_info: [
				{ desc: "450", lbl: call.text("ml each time", "مل في كل مرة") },
				{ desc: "45", lbl: call.text("minutes", "دقيقة") },
				{ desc: "3", lbl: call.text("lives helped", "أرواح تُنقذ") },
			],
			hstry,
		});
	},

	getBloodQuestionnaiers: (call) =>
		ok({
			title: call.text(
				"Can you give blood today?",
				"هل يمكنك التبرع بالدم اليوم؟",
			),
			quest: questions(call),
		}),
	verifyBloodQuestion(call) {
		const { account, body = {} } = call;
		const open = questions(call).some(
			({ id }) => typeof body[id] !== "boolean",
		);
		if (open || !account)
			return refusal(
				call,
				1002,
				"Please answer every question",
				"يرجى الإجابة عن جميع الأسئلة",
			);
		const uid = account.personal.uid;
		const not = questions(call).some(({ id }) => body[id]);
		if (not) mayDonate(call).delete(uid);
		else mayDonate(call).add(uid);
		return not
			? refusal(call, 1001, "Not today", "ليس اليوم", {
					data: {
						title: call.text("Not this time", "لا يمكنك التبرع الآن"),
						desc: call.text(
							"Your health comes first. Please try again in a few weeks.",
							"صحتك أولاً. يمكنك المحاولة مجدداً بعد بضعة أسابيع.",
						),
					},
				})
			: ok({
					title: call.text("You can give blood", "يمكنك التبرع بالدم"),
				});
	},
};
