import type {
	CaregiverDetails,
	CaregiverOffer,
} from "../../src/services/homeCare";
import type { Call, Handlers } from "../call.ts";
import { picture } from "../care/products.ts";
import type { Words } from "../care/providers.ts";
import { refusal } from "../care/visits.ts";
import { ok } from "../reply.ts";
import type { World } from "../world.ts";
import { missing } from "./bookings.ts";
import { currency } from "./catalogue.ts";

interface Package {
	code: string;
	name: Words;
	desc: Words;
	img: string;
	includes: Words[];
	/** For a day of care. */
	price: number;
}

const packages: Package[] = [
	{
		code: "CG-ELDER",
		name: ["Care for the elderly", "رعاية كبار السن"],
		desc: [
			"Help with everyday life, meals and medicines.",
			"مساعدة في الحياة اليومية والوجبات والأدوية.",
		],
		img: "service-caregiver",
		includes: [
			["Washing and dressing", "الاستحمام وارتداء الملابس"],
			["Meals and medicines on time", "الوجبات والأدوية في وقتها"],
			["Walks and company", "المشي والمؤانسة"],
		],
		price: 220,
	},
	{
		code: "CG-SURGERY",
		name: ["Care after an operation", "الرعاية بعد العمليات"],
		desc: [
			"Someone beside you until you are on your feet again.",
			"مرافق بجانبك حتى تستعيد عافيتك.",
		],
		img: "service-nurse",
		includes: [
			["Help with moving", "المساعدة على الحركة"],
			["Reminders of medicines and visits", "التذكير بالأدوية والمواعيد"],
		],
		price: 260,
	},
];

const durations = [
	{ days: 7, week: ["One week", "أسبوع واحد"] as Words, off: 0 },
	{ days: 14, week: ["Two weeks", "أسبوعان"] as Words, off: 0.05 },
	{ days: 28, week: ["Four weeks", "أربعة أسابيع"] as Words, off: 0.1 },
];
const priceOf = ({ price }: Package, index: number) => {
	const duration = durations[index];
	return duration && Math.round(price * duration.days * (1 - duration.off));
};

const find = (code: unknown) => packages.find((one) => one.code === code);

const wordsOf = (call: Call, { code, name, desc, img }: Package) => ({
	code,
	name: call.text(...name),
	desc: call.text(...desc),
	img: picture(call, `tile-${img}`),
});

/** What each account has asked for; someone would call them back. */
const requests = new WeakMap<World, Record<string, unknown>[]>();
export const caregiverRequests = (world: World) => {
	const kept = requests.get(world) ?? [];
	requests.set(world, kept);
	return kept;
};

export const caregivers: Handlers = {
	careGiverList: (call) =>
		ok({
			static: {
				how: {
					title: call.text("How it works", "كيف تعمل الخدمة"),
					content: call.text(
						"Choose what you need and for how long. We call you to find the right caregiver; you pay nothing now.",
						"اختر ما تحتاجه والمدة المناسبة. سنتصل بك لاختيار المرافق المناسب، ولن تدفع شيئاً الآن.",
					),
				},
			},
			packages: packages.map((one) => ({
				...wordsOf(call, one),
				days: call.text("From one week", "ابتداءً من أسبوع"),
				hours: call.text("8 hours a day", "8 ساعات يومياً"),
			})),
		} satisfies CaregiverOffer),

	careGiverDetails(call) {
		const found = find(call.body?.package_code);
		if (!found) return missing(call, "package_code");
		return ok({
			...wordsOf(call, found),
			includes: found.includes.map((line) => call.text(...line)),
			durations: durations.map(({ week }, index) => ({
				week: call.text(...week),
				hours: call.text("8 hours a day", "8 ساعات يومياً"),
				price_text: call.text("Total", "الإجمالي"),
				price: priceOf(found, index),
				currency: currency(call),
				price_index: index,
			})),
		} satisfies CaregiverDetails);
	},

	careGiverPatientDetails(call) {
		const { account, body = {} } = call;
		const lacking = ["date", "rel_id", "lat", "lon", "addr"].find(
			(field) => !body[field],
		);
		if (lacking) return missing(call, lacking);
		const { personal, relatives = [] } = account;
		const own = [personal, ...relatives].some(
			({ rel_id }) => String(rel_id) === String(body.rel_id),
		);
		if (!own) return missing(call, "rel_id");
		const found = find(body.pkg_code);
		if (!found) return missing(call, "pkg_code");
		if (priceOf(found, Number(body.price_index)) !== body.pack_price)
			return refusal(
				call,
				1001,
				"This price is no longer offered. Please choose the duration again",
				"لم يعد هذا السعر متاحاً. يرجى اختيار المدة من جديد",
			);
		caregiverRequests(call.world).push({ ...body, account: personal.uid });
		return ok({});
	},
};
