import { need } from "../accounts/people.ts";
import { citizens } from "../accounts/registry.ts";
import type { Call, Handlers } from "../call.ts";
import { longDay, plusDays, reversed, today } from "../care/days.ts";
import { findProduct, picture } from "../care/products.ts";
import { careOf } from "../care/visits.ts";
import { insurerLogo, insurers } from "../choices.ts";
import { ok } from "../reply.ts";
import { personOf } from "./account.ts";

/** The card of a linked insurance; nothing for someone without one. */
function cardOf(call: Call) {
	const person = personOf(call);
	const insurer = insurers.find(([id]) => id === person.provider_code);
	if (!person.isInsurance || !insurer) return undefined;
	const citizen = citizens.find(({ identity }) => identity === person.identity);
	const member = citizen?.memberships?.[0] ?? "40110000";
	const endDate = reversed(plusDays(today(), 210));
	const row = (en: string, ar: string, value: string) => ({
		label: call.text(en, ar),
		value,
	});
	return {
		img: insurerLogo(call, insurer[0]),
		IDNumber: member,
		is_expiry: false,
		memberClass: "VIP",
		endDate,
		Co_pay: "20%",
		isUnlink: true,
		insuranceDetails: [
			row("Insurer", "شركة التأمين", call.text(insurer[1], insurer[2])),
			row("Member number", "رقم العضوية", member),
			row("Class", "الفئة", "VIP"),
			row("Valid until", "صالح حتى", endDate),
			row("Co-pay", "نسبة التحمل", "20%"),
		],
	};
}

function coverage(call: Call) {
	const item = (
		image: string,
		title: string,
		status: boolean,
		desc = "",
		referral_info = "",
	) => ({
		image: picture(call, image),
		title,
		desc,
		referral_info,
		status,
		statusLabel: status
			? call.text("Covered", "مغطى")
			: call.text("Not covered", "غير مغطى"),
		price: status
			? [{ label: call.text("You pay", "تدفع"), value: "20%" }]
			: [],
	});
	return [
		item(
			"service-video",
			call.text("Video consultation", "استشارة فيديو"),
			true,
		),
		item(
			"service-doctor",
			call.text("Doctor at home", "زيارة طبيب منزلية"),
			true,
			call.text("With a referral", "بإحالة طبية"),
			call.text(
				"A doctor must refer you first. The referral is free.",
				"يجب أن يحيلك طبيب أولاً. الإحالة مجانية.",
			),
		),
		item("service-lab", call.text("Lab tests", "تحاليل مخبرية"), true),
		item(
			"service-vitamins",
			call.text("Vitamin drips", "محاليل الفيتامينات"),
			false,
		),
	];
}

/** What this person has paid for, the newest first. */
const payments = (call: Call) =>
	careOf(call.world)
		.of(call.account)
		.filter(
			({ paid, rel_id }) => paid && rel_id === String(personOf(call).rel_id),
		)
		.sort((a, b) => b.date.localeCompare(a.date))
		.map(({ prd_id, price, apnt_id, date, provider }) => {
			const { img, name } = findProduct(prd_id);
			return {
				serv_icon: picture(call, img),
				serv_name: call.text(...name),
				amt_paid: price,
				apnt_id,
				date_time_txt: longDay(date, call.arabic),
				doc_desc: call.text(...provider.name),
			};
		});

/** What an insurance covers and has paid. */
export const insurance: Handlers = {
	medicalInsurance: (call) =>
		ok({
			title: call.text("Link your medical insurance", "اربط تأمينك الطبي"),
			description: [
				{
					icon: picture(call, "menu-insurance"),
					text: call.text(
						"See at once what is covered",
						"اعرف فوراً ما يشمله تأمينك",
					),
				},
				{
					icon: picture(call, "menu-wallet"),
					text: call.text("Pay only your share", "ادفع حصتك فقط"),
				},
			],
			license: {
				text: call.text(
					"Licensed by the Ministry of Health",
					"مرخص من وزارة الصحة",
				),
				number: call.text(
					"Licence number: 1400012345",
					"رقم الترخيص: 1400012345",
				),
			},
			message: {
				text: call.text(
					"We share your identity number with your insurer only.",
					"لا نشارك رقم هويتك إلا مع شركة التأمين.",
				),
			},
		}),

	insurnaceHistory(call) {
		need(call, call.body, "type");
		const insuranceData = cardOf(call);
		if (!insuranceData) return ok({});
		return ok({
			insuranceData,
			title: call.text("What is covered", "ما الذي يشمله التأمين"),
			coverageDetails: coverage(call),
			conditions: [
				call.text(
					"Visits outside the network are not covered.",
					"الزيارات خارج الشبكة غير مغطاة.",
				),
			],
			referrals: [],
			transactions: payments(call),
		});
	},

	deleteinsuranceDetails(call) {
		const person = personOf(call);
		Object.assign(person, { isInsurance: false, provider_code: "" });
		if (person === call.account.personal) call.account.insurance = undefined;
		return ok(
			{},
			{
				message: call.text(
					"The insurance has been removed",
					"تمت إزالة التأمين",
				),
			},
		);
	},
};
