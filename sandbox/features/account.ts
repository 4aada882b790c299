import type { RelativeRecord } from "../../src/services/account";
import { sendCode, takeCode } from "../accounts/codes.ts";
import { keptInsurance, linkInsurance } from "../accounts/memberships.ts";
import { need, needNumber, profileOf, relativeOf } from "../accounts/people.ts";
import type { Call, Handlers } from "../call.ts";
import { utidOf } from "../care/confirmation.ts";
import { daysFromToday, plusDays, slashed, today } from "../care/days.ts";
import { subscriptionOf } from "../care/familyPlans.ts";
import { picture } from "../care/products.ts";
import { careOf } from "../care/visits.ts";
import { reasons, reportCategories } from "../choices.ts";
import { ok, Refusal, refuse } from "../reply.ts";

/** The holder, or someone of the family; the request ends for anyone else. */
export function personOf(call: Call) {
	const { account, body } = call;
	const rel_id = body?.rel_id === undefined ? "" : String(body.rel_id);
	if (!rel_id || rel_id === account.personal.rel_id) return account.personal;
	const person = account.relatives?.find((one) => one.rel_id === rel_id);
	if (person) return person;
	throw new Refusal(
		refuse(
			1001,
			call.text(
				"This person is not in your account",
				"هذا الشخص غير موجود في حسابك",
			),
		),
	);
}

const described = (call: Call) => {
	const person = personOf(call);
	return person === call.account.personal
		? profileOf(call, call.account).personal
		: relativeOf(call, person as Parameters<typeof relativeOf>[1]);
};

interface Health {
	medical: Record<string, unknown>;
	lifeStyle: Record<string, unknown>;
	/** Each with the day on which it was set. */
	goals: { id: string; name: string; date: string }[];
}

/** What people answered about their health, by person. */
const healthOf = (call: Call): Health =>
	call.world.keep(
		`health-${call.account.personal.uid}-${personOf(call).rel_id}`,
		() => ({
			medical: {},
			lifeStyle: { smok: "", alco: "", acti: "", food: "", occu: "" },
			goals: [],
		}),
	);

interface StoredRecord {
	report_id: string;
	rel_id: string;
	file_name: string;
	type_id: string;
	category_id: string;
	/** "DD/MM/YYYY" */
	created_on: string;
	files: { file_nme?: string; url?: string; date_time?: string }[];
}

/** Medical records that the account has uploaded; Sara's mother has a scan from last month. */
const recordsOf = (call: Call) =>
	call.world.keep(`records-${call.account.personal.uid}`, () => {
		const day = plusDays(today(), -31);
		const scan: StoredRecord = {
			report_id: "9000",
			rel_id: "103",
			file_name: call.text("Knee, left", "الركبة اليسرى"),
			type_id: "21",
			category_id: "RediologyIcon",
			created_on: slashed(day),
			files: [
				{
					file_nme: "knee.png",
					url: picture(call, "dept-bone"),
					date_time: `${day} 10:20`,
				},
			],
		};
		return {
			last: 9000,
			list: call.account.personal.uid === "1001" ? [scan] : [],
		};
	});

/** Of one person, with the names that the app shows. */
export const recordsFor = (call: Call, rel_id?: string) =>
	recordsOf(call)
		.list.filter((record) => record.rel_id === rel_id)
		.map((record) => {
			const category = reportCategories.find(
				([id]) => id === record.category_id,
			);
			const type = category?.[3].find(([id]) => id === record.type_id);
			return {
				...record,
				report_name: category ? call.text(category[1], category[2]) : "",
				type_name: type ? call.text(type[1], type[2]) : "",
			};
		});

const done = (call: Call, en: string, ar: string, data: unknown = {}) => {
	const message = call.text(en, ar);
	return ok(data, { message, desc: message });
};

const iso = (date: string) =>
	date.replace(/^(\d\d)-(\d\d)-(\d{4})$/, "$3-$2-$1");

const personalFields = [
	"fn",
	"sn",
	"ln",
	"gnd",
	"natio",
	"identity",
	"email",
	"blood",
	"hgt",
	"wgt",
	"empc",
	"emph",
	"marr",
	"add",
] as const;

function savePersonal(call: Call) {
	const { account, body } = call;
	const person = personOf(call);
	const holder = person === account.personal;
	for (const field of personalFields) {
		if (body[field] !== undefined)
			Object.assign(person, { [field]: body[field] });
	}
	if (body.dob) person.dob = iso(body.dob);
	if (body.relid && !holder) Object.assign(person, { id: String(body.relid) });

	const wanted = body.provider_code;
	let insurance: ReturnType<typeof linkInsurance> | undefined;
	const linked = person.isInsurance && !person.is_expiry;
	if (wanted && linked && person.provider_code === wanted)
		insurance = keptInsurance(call, person);
	else if (wanted) {
		insurance = linkInsurance(call, person.identity, wanted);
		if (insurance.status === "SUCCESS")
			Object.assign(person, {
				isInsurance: true,
				is_expiry: false,
				provider_code: wanted,
				memberID: undefined,
			});
		// One that was refused leaves the insurance that stands.
		if (holder && (insurance.status === "SUCCESS" || !person.isInsurance))
			account.insurance = insurance;
	}

	const moved =
		holder &&
		body.ph &&
		`${body.pc} ${body.ph}` !== `${account.personal.pc} ${account.personal.ph}`;
	if (moved) {
		needNumber(call, body.pc, body.ph);
		if (call.world.findAccount(body.pc, body.ph))
			return refuse(
				1004,
				call.text(
					"This mobile number belongs to another account",
					"رقم الجوال مرتبط بحساب آخر",
				),
			);
		return refuse(1005, sendCode(call, body.pc, body.ph));
	}
	return done(call, "Your details have been saved", "تم حفظ بياناتك", {
		insurance,
		personal: described(call),
	});
}

function updateProfile(call: Call) {
	const { body } = call;
	need(call, body, "type");
	const person = personOf(call);
	if (body.type === "img") {
		person.img = body.img ?? "";
		return body.img
			? done(call, "Your photo has been saved", "تم حفظ صورتك")
			: done(call, "Your photo has been removed", "تمت إزالة صورتك");
	}
	if (body.type === "personal") return savePersonal(call);

	const {
		type,
		rel_id: _,
		goals,
		hgt,
		wgt,
		bmi: _mass,
		bmi_text: _class,
		...answers
	} = body;
	const health = healthOf(call);
	if (goals) health.goals = goals;
	if (hgt !== undefined) person.hgt = hgt;
	if (wgt !== undefined) person.wgt = wgt;
	if (type === "medical" || type === "lifeStyle")
		Object.assign(health[type as "medical" | "lifeStyle"], answers);
	return done(
		call,
		"Your answers have been saved",
		"تم حفظ إجاباتك",
		type === "medical"
			? { medical: { ...health.medical, ...bodyMass(call).profileSec } }
			: health.lifeStyle,
	);
}

const classes: [below: number, en: string, ar: string][] = [
	[18.5, "Underweight", "نقص الوزن"],
	[25, "Healthy weight", "وزن صحي"],
	[30, "Overweight", "زيادة الوزن"],
	[Number.POSITIVE_INFINITY, "Obese", "سمنة"],
];

/** Someone's health as their file has it; nothing at all of those who never told. */
export function bodyMass(call: Call) {
	const { hgt, wgt, blood } = personOf(call);
	const { medical } = healthOf(call);
	const mass = Number(wgt) / (Number(hgt) / 100) ** 2;
	const known = Number.isFinite(mass) && mass > 0;
	const [, en, ar] = classes.find(([below]) => mass < below) ?? [0, "", ""];
	return {
		profileSec:
			hgt || wgt
				? {
						hgt: hgt ?? "",
						wgt: wgt ?? "",
						ht_unit: call.text("cm", "سم"),
						wgt_unit: call.text("kg", "كجم"),
						bmi: known ? mass.toFixed(1) : "",
						bmi_unit: known ? call.text("kg/m²", "كجم/م²") : "",
						bmi_text: known ? call.text(en, ar) : "",
					}
				: {},
		medical,
		blood,
	};
}

/** The profile, the health records that people add, and the end of an account. */
export const account: Handlers = {
	personalDetails: updateProfile,

	userData: (call) => ok(described(call)),

	getUserPersonalInfo(call) {
		const person = personOf(call);
		const holder = person === call.account.personal;
		const { medical, lifeStyle, goals } = healthOf(call);
		return ok({
			personal: {
				...described(call),
				gnd: person.gnd === "F" ? "Female" : "Male",
				relid: holder ? "" : (person as RelativeRecord).id,
				refid: holder ? "" : call.account.personal.uid,
			},
			medical,
			lifeStyle,
			goals: goals.map((goal) => ({
				...goal,
				date: slashed(goal.date),
				date_format: goal.date,
			})),
			records: recordsFor(call, person.rel_id),
			appointments: careOf(call.world)
				.of(call.account)
				.filter((visit) => String(visit.rel_id) === person.rel_id)
				.map((visit) => {
					const { provider, video, date } = visit;
					const day = new Date(`${date}T00:00Z`);
					return {
						apnt_id: visit.apnt_id,
						status: visit.status,
						emp_name: call.text(...provider.name),
						img: picture(call, provider.img),
						stid: video
							? call.text("Video consultation", "استشارة فيديو")
							: call.text("Home visit", "زيارة منزلية"),
						utid: utidOf(visit),
						userType: call.text(...provider.title),
						dept_name: call.text(...provider.title),
						date: date.slice(8),
						date_string: day.toLocaleDateString(
							call.arabic ? "ar-SA-u-ca-gregory" : "en-GB",
							{
								month: "short",
								timeZone: "UTC",
							},
						),
					};
				}),
		});
	},

	addPatientReports(call) {
		const { body } = call;
		need(call, body, "category_id", "file_name");
		const person = personOf(call);
		const files = Array.isArray(body.files) ? body.files : [];
		if (!files.length)
			return refuse(1001, call.text("Please add a file", "يرجى إضافة ملف"));
		const records = recordsOf(call);
		const type_id = String(body.type_id ?? "");
		const given = {
			rel_id: person.rel_id ?? "0",
			file_name: body.file_name,
			type_id,
			category_id: String(body.category_id),
			files,
		};
		if (Number(body.isEdit) !== 1) {
			records.last += 1;
			const report_id = String(records.last);
			records.list.unshift({
				...given,
				report_id,
				created_on: slashed(today()),
			});
			return done(call, "The record has been added", "تمت إضافة السجل", {
				report_id,
			});
		}
		const record = records.list.find(
			({ report_id }) => report_id === String(body.report_id),
		);
		if (!record) return noRecord(call);
		Object.assign(record, given);
		return done(call, "The record has been saved", "تم حفظ السجل");
	},

	getRecordDetails(call) {
		const record = recordsOf(call).list.find(
			({ report_id }) => report_id === String(call.body?.report_id),
		);
		return record ? ok(record) : noRecord(call);
	},

	deleteRecordDetails(call) {
		const records = recordsOf(call);
		const left = records.list.filter(
			({ report_id }) => report_id !== String(call.body?.report_id),
		);
		if (left.length === records.list.length) return noRecord(call);
		records.list = left;
		return done(call, "The record has been deleted", "تم حذف السجل");
	},

	getReasons: (call) =>
		ok(reasons.map(([id, en, ar]) => ({ id, name: call.text(en, ar) }))),

	deleteAccount(call) {
		const { body, world } = call;
		const leaving = call.account;
		need(call, body, "reason_ids", "otp");
		if (body.reason_ids.includes("RES0")) need(call, body, "comment");
		takeCode(call, leaving.personal.pc, leaving.personal.ph, body.otp);
		world.accounts = world.accounts.filter((other) => other !== leaving);
		for (const [token, owner] of world.sessions)
			if (owner === leaving) world.sessions.delete(token);
		return done(call, "Your account has been deleted", "تم حذف حسابك");
	},

	sendMail(call) {
		need(call, call.body, "comment", "email", "ph");
		return done(
			call,
			"Thank you. We will answer within a day.",
			"شكراً لك. سنرد عليك خلال يوم واحد.",
		);
	},

	getWalletList(call) {
		const part = (date: Date, options: Intl.DateTimeFormatOptions) =>
			date.toLocaleDateString(
				call.arabic ? "ar-SA-u-ca-gregory-nu-latn" : "en-GB",
				{ timeZone: "Asia/Riyadh", ...options },
			);
		const entries = [
			...careOf(call.world)
				.of(call.account)
				.filter(({ refund, refundTo }) => refund && refundTo !== "card")
				.map(({ apnt_id, date, refund = 0 }) => ({
					apnt_id,
					days: Math.max(0, -daysFromToday(date)),
					amount: refund,
					text: call.text("Refund of a visit", "استرداد مبلغ زيارة"),
				})),
			...(call.account.personal.uid === "1001"
				? [
						{
							apnt_id: "730412",
							days: 3,
							amount: -50,
							text: call.text("Paid for a visit", "دفع مقابل زيارة"),
						},
						{
							apnt_id: "",
							days: 30,
							amount: 85,
							text: call.text("Welcome gift", "هدية ترحيبية"),
						},
					]
				: []),
		].sort((one, other) => one.days - other.days);
		return ok({
			balance: entries.reduce((sum, { amount }) => sum + amount, 0),
			cur: call.text("SAR", "ر.س"),
			termsAndCon: `${call.origin}/pages/terms?lang=${call.text("en", "ar")}`,
			transactions: entries.map(({ apnt_id, days, amount, text }, index) => {
				const made = new Date(Date.now() - days * 86_400_000);
				const ends = new Date(made.getTime() + 365 * 86_400_000);
				return {
					apnt_id,
					tid: String(30_412 - index),
					ttype: text,
					amount: `${amount > 0 ? "+" : "−"}${Math.abs(amount)}`,
					color: amount > 0 ? "#157A44" : "#C62F2F",
					cd: part(made, { day: "2-digit" }),
					cmy: part(made, { month: "short", year: "numeric" }),
					ct: made.toLocaleTimeString("en-GB", {
						timeZone: "Asia/Riyadh",
						hour: "2-digit",
						minute: "2-digit",
					}),
					// What was paid does not end.
					...(amount > 0 && {
						ed: part(ends, { day: "2-digit" }),
						emy: part(ends, { month: "short", year: "numeric" }),
					}),
				};
			}),
		});
	},

	getSocialMedia: (call) => ok(socialMedia(call)),

	getMoreSectionMenu(call) {
		const { guest } = call;
		const icon = (name: string) => picture(call, `menu-${name}`);
		const entry = (
			name: string,
			route: string,
			en: string,
			ar: string,
			more: Record<string, unknown> = {},
		) => ({ icon: icon(name), route, name: call.text(en, ar), ...more });
		const smhl = {
			img: icon("license"),
			desc: call.text(
				"Licensed by the Ministry of Health · 1400012345",
				"مرخص من وزارة الصحة · 1400012345",
			),
		};
		const mine = guest && [
			{
				list: [
					entry("accounts", "Profile", "My profile", "ملفي الشخصي"),
					entry("insurance", "insurnace", "Insurance", "التأمين"),
					entry("blood", "bloodGrp", "Blood group", "فصيلة الدم"),
				],
			},
			{
				list: [
					entry(
						"family",
						"ListOffamilyMembers",
						"Family members",
						"أفراد العائلة",
					),
					entry(
						"add",
						"newPatient",
						"Add a family member",
						"إضافة فرد من العائلة",
					),
					entry(
						"accounts",
						"manageAccounts",
						"Accounts I belong to",
						"الحسابات المرتبطة بي",
					),
				],
			},
			{
				list: [
					entry(
						"prescriptions",
						"PrescriptionOrders",
						"Prescriptions and orders",
						"الوصفات والطلبات",
					),
					entry("reports", "MyReports", "My reports", "تقاريري"),
					entry(
						"refill",
						"MedicationRefill",
						"Refill a medicine",
						"إعادة صرف دواء",
					),
					entry("wishes", "Wishlist", "My wish list", "قائمة أمنياتي"),
					entry("doctors", "MyDoctor", "My doctors", "أطبائي"),
					entry(
						"family",
						subscriptionOf(call) ? "FamilyDoctor" : "InsuranceEligibility",
						"Family doctor",
						"طبيب العائلة",
					),
					entry("addresses", "AddressList", "My addresses", "عناويني"),
				],
			},
			{
				list: [
					entry("wallet", "WalletTransaction", "Wallet", "المحفظة", {
						balance: guest.personal.uid === "1001" ? 150 : 0,
						currency: call.text("SAR", "ر.س"),
					}),
					entry("card", "SaveCardDetailes", "Saved cards", "البطاقات المحفوظة"),
				],
			},
		];
		return ok(
			{
				menu1: mine ?? [],
				menu4: [entry("language", "lang", "Language", "اللغة")],
				smhl,
				menu2: [
					{
						list: [
							entry("country", "country", "Country", "الدولة"),
							entry("contact", "ContactUs", "Contact us", "تواصل معنا"),
							entry("rate", "RateApp", "Rate the app", "قيّم التطبيق"),
						],
					},
					{
						list: [
							entry("about", "AboutUs", "About us", "من نحن"),
							entry("privacy", "PrivacyPolicy", "Privacy", "سياسة الخصوصية"),
							entry("terms", "TermsAndConditions", "Terms", "الشروط"),
						],
					},
				],
				socialMediadata: socialMedia(call),
				menu3: guest
					? [entry("logout", "Logout", "Sign out", "تسجيل الخروج")]
					: [],
				family_members: (guest?.relatives ?? []).map((relative) =>
					relativeOf(call, relative),
				),
			},
			{ smhl },
		);
	},
};

const socialMedia = (call: Call) =>
	[
		["country", "https://care.talvo.example"],
		["photos", "https://photos.example/talvo"],
		["films", "https://films.example/talvo"],
		["language", "https://posts.example/talvo"],
	].map(([icon, link]) => ({ icon: picture(call, `menu-${icon}`), link }));

const noRecord = (call: Call) =>
	refuse(
		1001,
		call.text("This record no longer exists", "هذا السجل لم يعد موجوداً"),
	);
