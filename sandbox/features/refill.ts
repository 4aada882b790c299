import type { MedicationRefillInfo } from "../../src/services/pharmacy";
import type { SlotGroup } from "../../src/services/search";
import type { Call, Handlers } from "../call.ts";
import { daysFromToday, minutesOf } from "../care/days.ts";
import { PRICE } from "../care/instant.ts";
import { picture } from "../care/products.ts";
import type { Words } from "../care/providers.ts";
import { careOf } from "../care/visits.ts";
import { ok } from "../reply.ts";
import { direct, missing } from "./bookings.ts";

const parts: [from: number, to: number, name: Words][] = [
	[0, 720, ["Morning", "صباحاً"]],
	[720, 1020, ["Afternoon", "ظهراً"]],
	[1020, 1440, ["Evening", "مساءً"]],
];

/** Whoever prescribes medicines again: a woman or a man, as it was asked for. */
const doctors: Record<string, string> = { F: "2101", M: "2102", A: "2101" };
/** A day on which nobody has time. */
const NOBODY = 3;

function slots(call: Call) {
	const { date, gnd = "A" } = call.body ?? {};
	const provider = careOf(call.world).find(doctors[gnd]);
	if (!provider || !date) return missing(call, date ? "gnd" : "date");
	if (daysFromToday(date) === NOBODY)
		return ok(
			{ slotsArr: [] },
			{
				messageBold: call.text("No free times", "لا توجد مواعيد"),
				message: call.text(
					"There are no free times on this day. Try the next one.",
					"لا يوجد وقت متاح في هذا اليوم. جرّب اليوم التالي.",
				),
				img: picture(call, "empty-day"),
			},
		);
	const free = careOf(call.world).slots(provider, date);
	const groups = parts.map(
		([from, to, name]): SlotGroup => ({
			label: call.text(...name),
			value: free.filter(({ strt_tym }) => {
				const start = minutesOf(strt_tym);
				return start >= from && start < to;
			}),
		}),
	);
	return ok({ slotsArr: [groups] }, { source: { refill: date } });
}

export const refill: Handlers = {
	medicationRefill: (call) =>
		ok({
			img: picture(call, "service-vitamins"),
			title: call.text(
				"Running out of a medicine?",
				"هل أوشك دواؤك على النفاد؟",
			),
			about: {
				title: call.text("How it works", "كيف تعمل الخدمة"),
				desc: call.text(
					"A doctor looks at what you take, asks a few questions on video, and prescribes it again when it is right for you. You will find the new prescription under your prescriptions, and can order it at once. Bring the box of your medicine to the call.",
					"يراجع الطبيب أدويتك ويطرح عليك بعض الأسئلة عبر الفيديو، ثم يجدد الوصفة إذا كانت مناسبة لك. تجد الوصفة الجديدة ضمن وصفاتك ويمكنك طلبها فوراً. أحضر عبوة الدواء معك إلى المكالمة.",
				),
			},
			services: [
				{
					id: "refill-now",
					img: picture(call, "service-video"),
					name: call.text("Talk to a doctor now", "تحدث مع طبيب الآن"),
					desc: call.text(
						"The next free doctor calls you within minutes.",
						"يتصل بك أول طبيب متاح خلال دقائق.",
					),
					is_consult_now: true,
				},
				{
					id: "refill-later",
					img: picture(call, "service-time"),
					name: call.text("Choose a time", "اختر موعداً"),
					desc: call.text(
						"A short video visit when it suits you.",
						"زيارة قصيرة عبر الفيديو في الوقت الذي يناسبك.",
					),
					is_consult_now: false,
				},
			],
		} satisfies MedicationRefillInfo),
	getMedicalRefilSlots: slots,
	pharmcyslotBook: direct({
		needs: ["is_medical_refill"],
		prd_id: "ST11",
		video: true,
		// Its price is asked for without naming a doctor.
		fee: PRICE,
		covered: [{ name: ["Refill a medicine", "إعادة صرف دواء"] }],
	}),
};
