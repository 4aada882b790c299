import type {
	FamilyDoctorBioRecord,
	FamilyDoctorEntry,
	FamilyDoctorSchedule,
	FamilyPlanInsurers,
	FamilyPlanPage,
} from "../../src/services/familyDoctor";
import type { Call, Handlers } from "../call.ts";
import { bioOf } from "../care/bio.ts";
import { clockTime, longDay, plusDays, today } from "../care/days.ts";
import {
	planPays,
	plans,
	subscribe,
	subscriptionOf,
	subscriptionWith,
	usageOf,
} from "../care/familyPlans.ts";
import { patientOf } from "../care/people.ts";
import { picture } from "../care/products.ts";
import type { Provider, Words } from "../care/providers.ts";
import { byHalfDay } from "../care/slots.ts";
import { careOf, refusal } from "../care/visits.ts";
import { insurerLogo, insurers } from "../choices.ts";
import { ok } from "../reply.ts";
import { currency } from "./catalogue.ts";
import { reviewsOf } from "./search.ts";

const doctorsOf = (call: Call) =>
	careOf(call.world).providers.filter(
		({ kind, video }) => kind === "doctor" && video,
	);

const unknownDoctor = (call: Call) =>
	refusal(
		call,
		1001,
		"This doctor was not found",
		"لم يتم العثور على هذا الطبيب",
	);

const years = (call: Call, { years: count }: Provider) =>
	call.text(`${count} years`, `${count} ${count > 10 ? "سنة" : "سنوات"}`);

const isInsured = (call: Call) => call.guest?.personal.isInsurance === true;

/** The page with that number, and how many there are. */
function paged<T>(call: Call, list: T[]) {
	const { page = 1, limit = 10 } = call.body ?? {};
	return {
		part: list.slice((page - 1) * limit, page * limit),
		metadata: { total_pages: Math.max(1, Math.ceil(list.length / limit)) },
	};
}

const bullets = (call: Call, list: Words[]) =>
	list.map((words) => ({ desc: call.text(...words) }));

/** A specialist's title and department, as the family doctor's pages join them. */
const parts = (call: Call, { title }: Provider) => {
	const [level = "", field = ""] = call
		.text(...title)
		.split(call.text(", ", "، "));
	return [level, field] as const;
};

/** Of a plan, in years. Arabic says "a year", with no number. */
const tenure = (call: Call) => call.text("1", "");

/** A year from now, with the year: the day alone would be taken for today. */
function nextYear({ arabic }: Call) {
	const day = plusDays(today(), 365);
	return `${longDay(day, arabic)} ${day.slice(0, 4)}`;
}

export const familyDoctor: Handlers = {
	familyDoctorPackageList(call) {
		const money = (amount: number) => `${amount} ${currency(call)}`;
		const insured = isInsured(call);
		const { part, metadata } = paged(call, insured ? plans.slice(1, 2) : plans);
		const { personal, relatives = [] } = call.guest ?? {};
		return ok(
			{
				tenure: tenure(call),
				desc: call.text(
					"One doctor who knows your family, and whom you reach on video.",
					"طبيب واحد يعرف عائلتك، وتصل إليه عبر الفيديو.",
				),
				advantages: bullets(call, [
					["The same doctor every time", "الطبيب نفسه في كل مرة"],
					["Times kept free for members", "مواعيد مخصصة للمشتركين"],
					["Your whole family in one plan", "كل العائلة في باقة واحدة"],
				]).map(({ desc }, at) => ({
					desc,
					// One has no picture of its own.
					image:
						at < 2
							? picture(call, ["dept-family", "dept-general"][at] ?? "")
							: "",
				})),
				subscribtion_plan: call.text("Choose your plan", "اختر باقتك"),
				free_consul: bullets(call, [
					["Choose a plan and your doctor.", "اختر الباقة والطبيب."],
					["Pay once for the whole year.", "ادفع مرة واحدة عن السنة كلها."],
					[
						"Book a consultation whenever someone needs one.",
						"احجز استشارة كلما احتاج أحدكم إليها.",
					],
				]),
				terms: bullets(call, [
					["The plan starts with your payment.", "تبدأ الباقة من وقت الدفع."],
					[
						"Consultations that are left over end with the plan.",
						"تنتهي الاستشارات المتبقية بانتهاء الباقة.",
					],
				]),
				insurance_list: insured,
				insurance_prov_details:
					insured &&
					call.text("Covered by your insurance", "يغطيها تأمينك الطبي"),
				packagesList: part.map(({ id, name, before, price, benefits }) => ({
					package_id: id,
					package_name: call.text(...name),
					description: benefits.map((words) => call.text(...words)),
					actual_price: before ? money(before) : "",
					discounted_price: money(price),
					fee_per_month: call.text(
						`${money(price / 12)} a month`,
						`${money(price / 12)} شهرياً`,
					),
					valid_to: nextYear(call),
					eligibile_pats:
						call.guest &&
						[personal, ...relatives].map((one) => {
							const { name, relation } = patientOf(
								call,
								call.account,
								String(one?.rel_id),
							);
							return { name, relation };
						}),
				})),
			} as FamilyPlanPage,
			{ metadata },
		);
	},

	familyDoctorList(call) {
		const { package_id, search_by_name = "" } = call.body ?? {};
		if (!plans.some(({ id }) => id === package_id))
			return refusal(
				call,
				1001,
				"Please choose a plan first",
				"يرجى اختيار الباقة أولاً",
			);
		const wanted = String(search_by_name).trim().toLowerCase();
		const found = doctorsOf(call).filter(({ name }) =>
			name.some((text) => text.toLowerCase().includes(wanted)),
		);
		const { part, metadata } = paged(call, found);
		return ok(
			part.map((doctor): FamilyDoctorEntry => {
				const [level, field] = parts(call, doctor);
				return {
					uid: doctor.id,
					image: picture(call, doctor.img),
					name: call.text(...doctor.name),
					sub_title: level,
					rating: doctor.rating,
					general_special: field,
					exp: years(call, doctor),
				};
			}),
			{ metadata },
		);
	},

	familyDoctorBio(call) {
		const doctor = doctorsOf(call).find(({ id }) => id === call.body?.doc_id);
		if (!doctor) return unknownDoctor(call);
		const [clf, dep] = parts(call, doctor);
		const favourites = call.world.keep("favourites", () => new Set<string>());
		return ok({
			c1: {
				uid: doctor.id,
				img: picture(call, doctor.img),
				dr_name: call.text(...doctor.name),
				clf,
				dep,
				exp: years(call, doctor),
				lng: doctor.languages
					.map((words) => call.text(...words))
					.join(call.text(", ", "، ")),
				share_link: `${call.origin}/?service_type_id=0&uid=${doctor.id}&eid=${doctor.facility.eid}`,
				fav: favourites.has(`${call.guest?.personal.uid}:${doctor.id}`),
			},
			c2: bioOf(call, doctor),
			rating_review: {
				status: doctor.reviews > 0,
				rating: doctor.rating,
				reviews_count: doctor.reviews,
				view_all_rating: doctor.reviews > 3,
				reviews: reviewsOf(call, doctor).slice(0, 3),
			},
		} satisfies FamilyDoctorBioRecord);
	},

	bookPackage(call) {
		const { package_id, doc_id } = call.body ?? {};
		const plan = plans.find(({ id }) => id === package_id);
		const doctor = doctorsOf(call).find(({ id }) => id === doc_id);
		if (!call.account || !plan || !doctor) return unknownDoctor(call);
		const subscription = subscribe(call, plan, doctor.id);
		const { sub_id } = subscription;
		// An insurance pays for the whole plan.
		subscription.paid = isInsured(call);
		return ok({
			sub_id,
			paymentLink: subscription.paid
				? ""
				: `${call.origin}/pages/payment?ref=${sub_id}&amount=${plan.price.toFixed(2)}&family=1`,
		});
	},

	packagePostBook(call) {
		const subscription = subscriptionWith(call.world, call.body?.sub_id);
		const mine = subscription?.account === call.account.personal.uid;
		const doctor = careOf(call.world).find(subscription?.doctor);
		if (!subscription?.paid || !mine || !doctor)
			return refusal(
				call,
				1001,
				"Your payment has not arrived yet",
				"لم يصل الدفع بعد",
			);
		subscription.confirmed += 1;
		const { plan, sub_id } = subscription;
		const name = call.text(...plan.name);
		const amount = plan.price.toFixed(2);
		return ok({
			pay_notes: call.text(
				"You have a family doctor now",
				"أصبح لعائلتك طبيبها الخاص",
			),
			currency: currency(call),
			eventObj: [],
			details: [
				{ label: call.text("Plan", "الباقة"), value: name, showbold: true },
				{
					label: call.text("Your doctor", "طبيبك"),
					value: call.text(...doctor.name),
					desc: call.text(...doctor.title),
				},
				{
					label: call.text("Valid until", "صالحة حتى"),
					value: nextYear(call),
				},
				{
					label: call.text("Subscription number", "رقم الاشتراك"),
					value: sub_id,
					copyIconname: "copyIcon",
				},
			],
			priceObj: [
				{ name, value: amount },
				{ name: call.text("Total", "الإجمالي"), value: amount },
			],
			priceTerms: call.text(
				"The price includes VAT",
				"السعر شامل ضريبة القيمة المضافة",
			),
		});
	},

	familyDoctorSlots(call) {
		const subscription = call.account && subscriptionOf(call);
		const care = careOf(call.world);
		const doctor = care.find(subscription?.doctor);
		if (!subscription || !doctor)
			return refusal(
				call,
				1001,
				"You have no family doctor yet",
				"ليس لديك طبيب عائلة بعد",
			);
		const by = String(call.account.personal.uid);
		const { plan } = subscription;
		const halves = byHalfDay(
			care.slots(doctor, String(call.body?.date), { by }),
		);
		const [doc_class, doc_dept] = parts(call, doctor);
		return ok({
			doc_id: doctor.id,
			doc_name: call.text(...doctor.name),
			doc_image: picture(call, doctor.img),
			doc_class,
			doc_dept,
			hosp_id: doctor.facility.eid,
			stid: "ST1",
			total_available: plan.visits,
			...usageOf(call, subscription),
			note: call.text(
				"Urgent? Your doctor keeps times free every day.",
				"حالة مستعجلة؟ يخصص طبيبك مواعيد لك كل يوم.",
			),
			// Of a visit that the plan pays for, nobody pays a share.
			insurance_applicable: !planPays(call, doctor.id),
			subscribtion_plan: call.text("Your plan", "باقتك"),
			package_info: {
				package_id: plan.id,
				package_name: call.text(...plan.name),
				description: plan.benefits.map((words) => call.text(...words)),
			},
			slots: halves.flatMap((slots, half) =>
				slots.length
					? {
							label: half
								? call.text("Afternoon and evening", "بعد الظهر والمساء")
								: call.text("Morning", "الصباح"),
							value: slots.map((slot) => ({
								...slot,
								ampm_time: clockTime(slot.strt_tym ?? "", call.arabic),
							})),
						}
					: [],
			),
		} satisfies FamilyDoctorSchedule);
	},

	familyDoctorInsuranceList: (call) =>
		ok({
			tenure: tenure(call),
			desc: call.text(
				"Your insurance may pay for a doctor who looks after your whole family.",
				"قد يغطي تأمينك طبيباً يتابع عائلتك كلها.",
			),
			starting_from: call.text("From 80 SAR a month", "من 80 ر.س شهرياً"),
			check_header: call.text("Is it covered for you?", "هل يشملك التأمين؟"),
			check_text: call.text(
				"Choose your insurer to see the plans that it accepts.",
				"اختر شركة التأمين لمعرفة الفئات المقبولة.",
			),
			ins_prov_data: insurers.slice(0, 4).map(([id, ...name], at) => ({
				prov_id: id,
				name: call.text(name[0], name[1]),
				image: at === 3 ? "" : insurerLogo(call, id),
				accepted_plans: call.text(
					"Classes VIP, A and B",
					"الفئة VIP والفئتان A وB",
				),
			})),
		} satisfies FamilyPlanInsurers),
};
