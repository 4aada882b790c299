import type { Call, Handlers } from "../call.ts";
import { bloodPackages, mayDonate, programs } from "../care/donations.ts";
import { picture } from "../care/products.ts";
import { careOf, refusal } from "../care/visits.ts";
import { ok } from "../reply.ts";
import { direct, inside, missing } from "./bookings.ts";
import { currency } from "./catalogue.ts";
import { itemsOf, team } from "./search.ts";

/** Whoever says yes to one of them cannot give blood for now. */
const questions = (call: Call) => [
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
		name: call.text(
			"Do you take blood thinners?",
			"هل تتناول أدوية مسيلة للدم؟",
		),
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
						"Giving blood keeps the iron in yours in balance.",
						"يساعد التبرع على توازن الحديد في دمك.",
					),
				},
				{
					icon: picture(call, "tile-service-blood"),
					title: call.text("New blood.", "دم متجدد."),
					desc: call.text(
						"Within weeks your body has made it anew.",
						"يعوض جسمك ما تبرعت به خلال أسابيع.",
					),
				},
				{
					icon: "",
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
				img: "",
				lbl: call.text("How often", "عدد المرات"),
				val: call.text("Every 3 months at most", "مرة كل 3 أشهر على الأكثر"),
			},
			bld_typ: {
				img: picture(call, "tile-service-blood"),
				lbl: call.text("Blood types", "فصائل الدم"),
				val: call.text("All", "جميعها"),
			},
			bld_time: {
				img: "",
				lbl: call.text("Time it takes", "المدة"),
				val: call.text("45 minutes", "45 دقيقة"),
			},
			req: {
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
			reason: body.vce_note,
			multi_pkg_tst: undefined,
		});
		const answer = await direct({
			needs: ["lat", "lon", "eid"],
			by: "eid",
			prd_id: "ST044",
			free: Boolean(sub_id),
			...(!sub_id && { items: () => items }),
		})(call);
		if (![1000, 1008].includes(answer.status)) return answer;
		mayDonate(call).delete(uid);
		return ok(answer.data);
	},
	postbookBdp: inside,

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
