import type { MembershipDetails } from "../../src/services/family";
import type {
	ApprovalEntry,
	InsuranceCardRecord,
} from "../../src/services/profile";
import {
	insuredPerson,
	insurerName,
	membershipDetails,
	priceRecord,
} from "../accounts/memberships.ts";
import { need } from "../accounts/people.ts";
import { citizens } from "../accounts/registry.ts";
import type { Call, Handlers } from "../call.ts";
import { CHILD_SHARE } from "../care/childVaccines.ts";
import { longDay, plusDays, slashed, today } from "../care/days.ts";
import { PRICE as INSTANT_PRICE } from "../care/instant.ts";
import { findProduct, picture } from "../care/products.ts";
import { approvalStates, approvalsOf } from "../care/referrals.ts";
import { careOf } from "../care/visits.ts";
import { insurerLogo } from "../choices.ts";
import { ok, refuse } from "../reply.ts";
import { personOf } from "./account.ts";

/** The card of a linked insurance; nothing for someone without one. */
function cardOf(call: Call): InsuranceCardRecord | undefined {
	const person = personOf(call);
	if (!person.isInsurance || !person.provider_code) return undefined;
	const citizen = citizens.find(({ identity }) => identity === person.identity);
	const details = citizen?.memberships
		? membershipDetails(
				call,
				citizen,
				person.memberID ?? citizen.memberships[0],
			)
		: {};
	const { memberID: member = "40110000" } = details as MembershipDetails;
	const lapsed = person.is_expiry === true;
	const endDate = slashed(plusDays(today(), lapsed ? -12 : 210));
	const row = (en: string, ar: string, value: string) => ({
		label: call.text(en, ar),
		value,
	});
	return {
		img: insurerLogo(call, person.provider_code),
		IDNumber: member,
		is_expiry: lapsed,
		memberClass: "VIP",
		endDate,
		Co_pay: "20%",
		isUnlink: true,
		insuranceDetails: [
			row("Insurer", "شركة التأمين", insurerName(call, person.provider_code)),
			row("Member number", "رقم العضوية", member),
			row("Class", "الفئة", "VIP"),
			row("Valid until", "صالح حتى", endDate),
			row("Co-pay", "نسبة التحمل", "20%"),
		],
	};
}

/** What the insurer was asked to approve, in every state there is. */
const approvals = (call: Call) =>
	approvalsOf(call, personOf(call).rel_id).map((referral, index) => {
		const [insIcon, ...status] = approvalStates[referral.insStatusCode];
		return {
			...referral,
			insIcon,
			status: call.text(...status),
			title: referral.prod_name,
			data: [
				{
					key: call.text("Asked on: ", "تاريخ الطلب: "),
					value: longDay(plusDays(today(), -2 - index * 9), call.arabic),
				},
			],
		} satisfies ApprovalEntry;
	});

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
		item(
			"service-lab",
			call.text("Lab tests", "تحاليل مخبرية"),
			true,
			call.text("With a referral", "بإحالة طبية"),
			call.text(
				"Tests that a doctor has referred you to. Those you choose yourself you pay in full.",
				"التحاليل التي أحالك إليها طبيب. أما ما تختاره بنفسك فتدفع قيمته كاملة.",
			),
		),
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
		if (insuranceData.is_expiry)
			return ok({
				insuranceData,
				exp_Obj: {
					img: picture(call, "menu-insurance"),
					message: call.text(
						"This insurance has expired",
						"انتهت صلاحية هذا التأمين",
					),
					desc: call.text(
						"Link it again once it has been renewed.",
						"اربطه مرة أخرى بعد تجديده.",
					),
				},
			});
		const sides: Record<string, object> = {
			1: {
				title: call.text("What is covered", "ما الذي يشمله التأمين"),
				coverageDetails: coverage(call),
				conditions: [
					call.text(
						"Visits outside the network are not covered.",
						"الزيارات خارج الشبكة غير مغطاة.",
					),
					call.text(
						"Some services need a referral.",
						"تحتاج بعض الخدمات إلى إحالة طبية.",
					),
				],
			},
			2: { referrals: approvals(call) },
			3: { transactions: payments(call) },
		};
		return ok({ insuranceData, ...sides[call.body.type] });
	},

	getInsuranceApprovalStatus(call) {
		need(call, call.body, "rel_id");
		const person = personOf(call);
		const { insuranceDetails: moreDetails, ...card } = cardOf(call) ?? {};
		const linked = Boolean(card.IDNumber);
		const { rel_id, fn, sn, ln, fn_ar, ln_ar, is_yakeen, gnd } = person;
		const { dob, natio, identity, provider_code } = person;
		return ok({
			insuranceDetails: {
				...{ rel_id, fn, sn, ln, fn_ar, ln_ar, is_yakeen, gnd },
				...{ dob, natio, identity, provider_code },
				isInsurance: linked,
				...(linked && { insurance: card, moreDetails }),
			},
			referrals: linked ? approvals(call) : [],
		});
	},

	/** Whose it is must be said: nobody loses theirs by mistake. */
	deleteinsuranceDetails(call) {
		need(call, call.body, "rel_id");
		const person = personOf(call);
		Object.assign(person, {
			isInsurance: false,
			provider_code: "",
			is_expiry: false,
			memberID: undefined,
		});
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

	insurancePrice(call) {
		const { body, world } = call;
		need(call, body, "rel_id", "code", "stid", "identity");
		const person = insuredPerson(call, body.rel_id);
		if (!person || person.provider_code !== body.code) return notInsured(call);
		const provider = careOf(world).find(String(body.emp_id));
		const visit = body.stid === "ST0" ? 150 : 0;
		const fee = provider?.fee && provider.fee + visit;
		const times = Math.max(1, Number(body.slot_mul) || 1);
		return ok(priceRecord(call, person, (fee ?? 0) * times, provider));
	},
	newInsuranceInstant(call) {
		const { body } = call;
		need(call, body, "rel_id", "code", "stid", "identity");
		const person = insuredPerson(call, body.rel_id);
		if (!person || person.provider_code !== body.code) return notInsured(call);
		return ok(priceRecord(call, person, INSTANT_PRICE));
	},
	kidsInsurancePrice(call) {
		need(call, call.body, "rel_id", "identity");
		const person = insuredPerson(call, call.body.rel_id);
		if (!person) return notInsured(call);
		const record = priceRecord(call, person, 0);
		const row = (en: string, ar: string, value: number) => ({
			label: call.text(en, ar),
			value,
			currency: call.text("SAR", "ر.س"),
		});
		return ok({
			...record,
			...(record.insurance && {
				pay_amount: CHILD_SHARE,
				note: call.text(
					"The insurance pays for the vaccines in full. You pay for the visit.",
					"يدفع التأمين قيمة التطعيمات كاملة، وتدفع قيمة الزيارة فقط.",
				),
			}),
			kid_title: call.text("The child is insured", "الطفل مشمول بالتأمين"),
			provider_info: [
				{
					image: insurerLogo(call, person.provider_code ?? ""),
					title: call.text("Vaccinations at home", "التطعيمات المنزلية"),
					price: [
						row("Vaccines", "اللقاحات", 0),
						row("Home visit", "الزيارة المنزلية", CHILD_SHARE),
					],
				},
			],
		});
	},
};

const notInsured = (call: Call) => {
	const message = call.text(
		"This person has no insurance that is valid today",
		"لا يوجد لدى هذا الشخص تأمين سارٍ اليوم",
	);
	return refuse(1001, message, { desc: message });
};
