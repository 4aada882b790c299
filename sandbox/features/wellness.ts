/*
 * Answers the calls about health packages for companies: the list, one package in detail, the
 * insurers to choose from, and a company's request. The packages are a constant table in both
 * languages, and the list and the detail page put it into the caller's language through one shared
 * function. A request is only checked, for gaps first and for the captcha last; nothing of it is
 * stored here.
 */
import { passes } from "../accounts/captcha.ts";
import type { Call, Handlers } from "../call.ts";
import { picture } from "../care/products.ts";
import type { Words } from "../care/providers.ts";
import { refusal } from "../care/visits.ts";
import { insurers } from "../choices.ts";
import { ok } from "../reply.ts";
import { missing } from "./bookings.ts";

const packages: {
	id: number;
	name: Words;
	desc: Words;
	has: Words;
	img: string;
}[] = [
	{
		id: 7,
		name: ["Health day", "يوم الصحة"],
		desc: ["We come to your office for a day", "نزور مقر شركتكم ليوم كامل"],
		has: [
			"Blood pressure, blood sugar, weight and a talk with a doctor for everyone.",
			"قياس الضغط والسكر والوزن، ولقاء مع طبيب لكل موظف.",
		],
		img: "service-wellness",
	},
	{
		id: 8,
		name: ["Flu vaccination", "تطعيم الإنفلونزا"],
		desc: ["At work, in ten minutes", "في مقر العمل خلال عشر دقائق"],
		has: [
			"The vaccine, a nurse and a certificate for each person.",
			"اللقاح وممرض وشهادة لكل موظف.",
		],
		img: "service-nurse",
	},
	{
		id: 9,
		name: ["Doctor on call", "طبيب عند الطلب"],
		desc: ["Video visits for your team", "استشارات فيديو لفريقكم"],
		has: [
			"Any number of visits, from morning to midnight.",
			"عدد غير محدود من الاستشارات من الصباح حتى منتصف الليل.",
		],
		img: "service-video",
	},
];

/**
 * The list and the detail page both use this, so a package reads the same in either. Each pair of
 * words is spread into `call.text`, so English must come first.
 */
const packageOf = (
	call: Call,
	{ id, name, desc, has, img }: (typeof packages)[0],
) => ({
	pkg_id: id,
	pkg_nm: call.text(...name),
	desc: call.text(...desc),
	img: picture(call, img),
	inclusions: call.text(...has),
});

export const wellness: Handlers = {
	// The header goes out in both languages side by side, unlike the packages, which are already
	// in the caller's.
	corporateWellness: (call) =>
		ok({
			packages: packages.map((one) => packageOf(call, one)),
			slide_images: ["banner-service-wellness", "banner-dept-heart"].map(
				(name) => picture(call, name),
			),
			client_images: [],
			share_url: `${call.origin}/?prd_id=ST045`,
			headerText: [
				{
					text_en: "Healthy teams",
					text_ar: "فرق بصحة أفضل",
					color: "#00315E",
				},
				{ text_en: "work better", text_ar: "تعمل أفضل", color: "#0A75A6" },
			],
		}),

	getWellnessDetails(call) {
		const id = call.query.get("id");
		// Ids are numbers in the table but text in the address, so they are compared as text: "7"
		// finds the first package, while "07" or no id at all is refused.
		const found = packages.find((one) => String(one.id) === id);
		if (!found)
			return refusal(
				call,
				1001,
				"This package is no longer offered",
				"هذه الباقة لم تعد متاحة",
			);
		// `packages` holds a single object here, where the list call sends an array under the same
		// name.
		return ok({
			client_title: call.text("For your company", "لشركتكم"),
			package_title: call.text("What is included", "ما تشمله الباقة"),
			packages: packageOf(call, found),
			share_url: `${call.origin}/?prd_id=ST045&pkg_id=${found.id}`,
		});
	},

	insuranceProvider: (call) =>
		ok({
			insurance_provide: insurers.map(([id, en, ar]) => ({
				id,
				name: call.text(en, ar),
			})),
		}),

	wellnessRequest(call) {
		const needs = "pc ph fn email comp_name emp_cnt cty_nm".split(" ");
		// Only the first gap is reported, in the order of the list: with `pc` and `ph` filled in
		// and nothing else, the answer names `fn`. Empty text and 0 count as gaps.
		const lacking = needs.find((field) => !call.body?.[field]);
		if (lacking) return missing(call, lacking);
		// A request without a body has been turned away by now, so `body` can be read directly. An
		// empty list counts as missing too.
		if (!call.body.pkgs?.length) return missing(call, "pkgs");
		return passes(call)
			? ok()
			: refusal(
					call,
					1001,
					"The text does not match the picture",
					"النص لا يطابق الصورة",
				);
	},
};
