import type { Call, Handlers } from "../call.ts";
import { refusal } from "../care/visits.ts";
import { ok } from "../reply.ts";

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

export const bloodDonation: Handlers = {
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
		return questions(call).some(({ id }) => body[id])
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
