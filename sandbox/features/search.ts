import type { ProviderRecord } from "../../src/services/search";
import { insuredPerson, insuredPrice } from "../accounts/memberships.ts";
import type { Call, Handler, Handlers } from "../call.ts";
import { bioOf } from "../care/bio.ts";
import { daysFromToday, longDay, plusDays, today } from "../care/days.ts";
import {
	allPackages,
	labPackages,
	labTests,
	testCategories,
} from "../care/labWork.ts";
import { type Item, nurseTasks, picture } from "../care/products.ts";
import {
	type Kind,
	type Provider,
	specialities,
	titleOf,
	type Words,
} from "../care/providers.ts";
import { askedOf, chosenOf, referralOf } from "../care/referrals.ts";
import {
	byHalfDay,
	freeSlots,
	NOBODY_FREE,
	nextFreeDay,
} from "../care/slots.ts";
import { careOf, refusal } from "../care/visits.ts";
import { ok } from "../reply.ts";
import { textsIn } from "../texts.ts";
import { currency, packageOf, taskOf } from "./catalogue.ts";
import { labPackageOf, labTestOf } from "./labItems.ts";

const remarks: [en: string, ar: string][] = [
	["Listened patiently and explained everything.", "استمعت بصبر وشرحت كل شيء."],
	["On time and very kind.", "التزام بالموعد وتعامل راقٍ."],
	[
		"Clear advice. We felt better the same day.",
		"نصيحة واضحة، وتحسنا في اليوم نفسه.",
	],
	[
		"I was worried about my son at night, and within half an hour I knew what to do. Thank you.",
		"كنت قلقة على ابني ليلاً، وخلال نصف ساعة عرفت ما يجب فعله. شكراً لكم.",
	],
	[
		"The prescription was at the pharmacy before the call ended.",
		"وصلت الوصفة إلى الصيدلية قبل انتهاء المكالمة.",
	],
	["A little late, but worth the wait.", "تأخر بسيط، لكنه يستحق الانتظار."],
	["Answered all our questions.", "إجابات وافية عن كل أسئلتنا."],
	[
		"Follow-up after three days without being asked.",
		"متابعة للحالة بعد ثلاثة أيام دون أن نطلب ذلك.",
	],
	["Good sound and picture, too.", "وكان الصوت والصورة واضحين أيضاً."],
	["We will come back to this doctor.", "سنعود إلى العيادة نفسها بالتأكيد."],
];
const reviewers: [en: string, ar: string][] = [
	["Noura", "نورة"],
	["Fahad", "فهد"],
	["Salma", "سلمى"],
	["Um Abdullah", "أم عبدالله"],
	["Turki", "تركي"],
];
/** So many stand on the provider's own page. */
const FIRST = 3;

/** The newest first. */
export const reviewsOf = (call: Call, provider: Provider) =>
	remarks.slice(0, provider.reviews).map((words, index) => ({
		rating: index === 5 ? 3.5 : 5 - (index % 2),
		review: call.text(...words),
		talvoUserName: call.text(...reviewers[index % reviewers.length]),
		date: longDay(
			plusDays(today(), -3 - (provider.reviews % 9) - index * 8),
			call.arabic,
		),
	}));

/** Citizens pay no VAT for their care. In percent. */
const vatOf = ({ guest }: Call) =>
	(guest?.personal.natio ?? "SA") === "SA" ? 0 : 15;
export const withVat = (call: Call, price: number) =>
	Math.round(price * (100 + vatOf(call))) / 100;

/** One row of a search: who, for how much, and when on that day. */
export function rowOf(
	call: Call,
	provider: Provider,
	day: string,
	fee = provider.fee,
	times = 1,
): ProviderRecord {
	const care = careOf(call.world);
	const text = (words: [string, string]) => call.text(...words);
	const service = text(titleOf(provider, call.body?.prd_id));
	const by = call.guest?.personal.uid;
	const slotsOn = (date: string) => care.slots(provider, date, { by, times });
	const slots = slotsOn(day);
	const next = freeSlots(slots).length ? undefined : nextFreeDay(day, slotsOn);
	const person = provider.kind === "doctor" || provider.kind === "physio";
	const rating_review = {
		status: true,
		rating: provider.rating,
		reviews_count: provider.reviews,
		view_all_rating: provider.reviews > FIRST,
		reviews: reviewsOf(call, provider).slice(0, FIRST),
	};
	const favourites = call.guest
		? call.world.keep("favourites", () => new Set<string>())
		: undefined;
	const language = (index: 0 | 1) =>
		provider.languages.map((words) => words[index]);
	const field = specialities.find(({ dept_id }) => dept_id === provider.dept);
	const exp = call.text(
		`${provider.years} years`,
		`${provider.years} ${provider.years > 10 ? "سنة" : "سنوات"}`,
	);

	return {
		em: person
			? {
					uid: provider.id,
					nme: text(provider.name),
					dr_name: text(provider.name),
					img: picture(call, provider.img),
					sub_title: text(provider.title),
					enabled_service: text(provider.title),
					dept_name: text(provider.title),
					general_special: field && text(field.name),
					exp,
					known_lang: { en: language(0), ar: language(1) },
					classification_dept: text(provider.title),
					service_Type: call.text("Home visit", "زيارة منزلية"),
					emp_details: [
						{
							icon: "calendarIcon",
							label: call.text("Experience", "الخبرة"),
							value: exp,
						},
						{
							icon: "spokenLanguage",
							value: language(call.arabic ? 1 : 0).join(call.text(", ", "، ")),
						},
					],
					fee,
					rating_review,
					fav: favourites?.has(`${call.guest?.personal.uid}:${provider.id}`),
					share_link: `${call.origin}/?service_type_id=0&uid=${provider.id}&eid=${provider.facility.eid}`,
					c1: { img: picture(call, provider.img) },
					c2: bioOf(call, provider),
				}
			: { enabled_service: service },
		hp: {
			eid: provider.facility.eid,
			en_nm: text(provider.facility.name),
			cty: text(provider.facility.city),
			img: picture(call, provider.facility.img),
			enabled_service: service,
			rating_review: { status: true, rating: provider.facility.rating },
			fee: provider.fee,
			totalfee: fee,
		},
		slots,
		nextday_slots: next ? freeSlots(next.slots).slice(0, 6) : [],
		next_date: next?.day,
		calendar_date_formatted: next && longDay(next.day, call.arabic),
		err_lbl: "",
		slot_duration: call.text(
			`${provider.minutes * times} minutes`,
			`${provider.minutes * times} دقيقة`,
		),
		discounted_price: {
			// From a thousand on with a comma.
			fee: fee < 1000 ? fee : fee.toLocaleString("en"),
			currency: currency(call),
		},
		currency: currency(call),
		covered: false,
		filter: { cls_id: [provider.dept], gnd: provider.gender },
		cls_id: provider.dept,
		entity_id: provider.facility.eid,
		dept_id: provider.dept,
	};
}

const dayOf = (call: Call) =>
	/^\d{4}-\d{2}-\d{2}$/.test(call.body?.date) ? String(call.body.date) : "";

const noDay = (call: Call) => refusal(call, 1001, "Choose a day", "اختر يوماً");

/** What stands beside the rows of every search. */
function beside(call: Call, rows: ProviderRecord[], day: string) {
	const free = rows.some(
		({ slots = [], nextday_slots = [] }) =>
			slots.length || nextday_slots.length,
	);
	if (free && daysFromToday(day) !== NOBODY_FREE)
		return { source: { search: `${day}/${rows.length}` }, eventObj: [] };
	return {
		source: { search: day },
		eventObj: [],
		messageBold: call.text(
			"No free times on this day",
			"لا توجد مواعيد في هذا اليوم",
		),
		message: call.text(
			"Try the next day, or ask for another provider.",
			"جرّب اليوم التالي أو اختر مقدم رعاية آخر.",
		),
		img: picture(call, "empty-day"),
		avlb_date: plusDays(day, 1),
	};
}

const ofKind = (call: Call, kind: Kind) =>
	careOf(call.world).providers.filter((provider) => provider.kind === kind);

/** On a day when nobody works the answer has no rows at all. */
const working = (providers: Provider[], day: string) =>
	daysFromToday(day) === NOBODY_FREE ? [] : providers;

/** Whoever is free first comes first. */
function soonestFirst(rows: ProviderRecord[], day: string) {
	const firstFree = ({
		slots = [],
		nextday_slots = [],
		next_date,
	}: ProviderRecord) => {
		const [now] = freeSlots(slots);
		const [later] = nextday_slots;
		if (now) return `${day} ${now.strt_tym}`;
		return later ? `${next_date} ${later.strt_tym}` : "none";
	};
	return rows.sort((one, other) => {
		const [first, second] = [firstFree(one), firstFree(other)];
		return first < second ? -1 : Number(first > second);
	});
}

/** Minutes that a consultation on video can take. */
const LENGTHS = [30, 60];

const lengthAsked = (call: Call) =>
	LENGTHS.find((minutes) => minutes === Number(call.body.slot_duration));

/** A longer consultation takes the next time, too, and costs as much more. */
function doctorRow(call: Call, doctor: Provider, day: string, visit: number) {
	const times = (lengthAsked(call) ?? LENGTHS[0]) / LENGTHS[0];
	const fee = doctor.fee && (doctor.fee + visit) * times;
	const row = rowOf(call, doctor, day, fee, times);
	const person = call.guest && insuredPerson(call, call.body.rel_id);
	const left = insuredPrice(person, fee, doctor);
	if (left === undefined) return row;
	return {
		...row,
		covered: true,
		discounted_price: { ...row.discounted_price, fee: left },
	};
}

/** Doctors on video and at home, whose answers carry more than the rows. */
const doctors =
	(place: "video" | "home"): Handler =>
	(call) => {
		const day = dayOf(call);
		if (!day) return noDay(call);
		const { cli_id, cli_ids, dept_id, emp_id } = call.body;
		const departments = [cli_ids ?? cli_id ?? dept_id]
			.flat()
			.filter(Boolean)
			.map(String);
		// The doctor that someone has for their condition; all its clinics are asked when it shall be another.
		const replacing = Boolean(emp_id) && departments.length > 1;
		const able = ofKind(call, "doctor").filter((doctor) => doctor[place]);
		const found = working(able, day).filter(
			(doctor) =>
				(!departments.length || departments.includes(doctor.dept)) &&
				!(replacing && doctor.id === String(emp_id)),
		);
		const visit = place === "home" ? 150 : 0;
		const length = lengthAsked(call);
		const rows = found.map((doctor) => doctorRow(call, doctor, day, visit));
		const { source, ...rest } = beside(call, rows, day);
		const offered = specialities.filter((speciality) =>
			place === "video" ? speciality.video : speciality.homevisit,
		);
		return ok(
			{
				slotsArr: soonestFirst(rows, day),
				source,
				depts: offered.map(({ dept_id, name, img }) => ({
					dept_id,
					name: call.text(...name),
					img: picture(call, img),
				})),
				insurance: true,
				insurance_note: call.text(
					"Insured patients pay only their share",
					"المؤمَّن عليهم يدفعون حصتهم فقط",
				),
				allMatched: true,
				...(place === "video" &&
					rows.length && {
						slot_duration: {
							list: LENGTHS,
							unit: call.text("minutes", "دقيقة"),
							selected: length ?? LENGTHS[0],
						},
					}),
				filter: [
					{
						key: 0,
						title: call.text("Speciality", "التخصص"),
						data: [
							{ id: "A", label: call.text("All", "الكل") },
							...offered
								.filter(({ dept_id }) =>
									found.some(({ dept }) => dept === dept_id),
								)
								.map(({ dept_id, name }) => ({
									id: dept_id,
									label: call.text(...name),
								})),
						],
					},
					{
						key: 1,
						title: call.text("Gender", "الجنس"),
						data: [
							{ id: "A", label: call.text("Any", "لا يهم") },
							{ id: "F", label: call.text("Female", "أنثى") },
							{ id: "M", label: call.text("Male", "ذكر") },
						],
					},
				],
			},
			{ source, ...rest, show_insurance: true },
		);
	};

type Pricing = (
	call: Call,
	provider: Provider,
) => {
	price: number;
	fields?: Partial<ProviderRecord>;
};

/** Everyone else: plain rows. A missing choice is refused, so that none is lost on the way. */
export const team =
	(kind: Kind, chosen: string | undefined, priced: Pricing): Handler =>
	(call) => {
		const day = dayOf(call);
		if (!day) return noDay(call);
		if (chosen && !Object.keys(call.body[chosen] ?? {}).length)
			return refusal(
				call,
				1001,
				"Choose what you need first",
				"اختر ما تحتاجه أولاً",
			);
		const gender = call.body.gnd;
		const rows = working(ofKind(call, kind), day)
			.filter(
				(provider) =>
					!["M", "F"].includes(gender) ||
					provider.gender === "A" ||
					provider.gender === gender,
			)
			.map((provider) => {
				const { price, fields } = priced(call, provider);
				const row = rowOf(call, provider, day, price);
				return {
					...row,
					visit_fee_txt: call.text("Total", "الإجمالي"),
					...fields,
					hp: { ...row.hp, ...fields?.hp },
				};
			});
		return ok(soonestFirst(rows, day), beside(call, rows, day));
	};

const tasks = Object.values(nurseTasks).flat();
/** Single lab tests come by category, under other names in a search than in a booking. */
const ids = (list: unknown): string[] =>
	(Array.isArray(list) ? list : [])
		.flatMap((entry) => entry?.tests_in_category ?? entry?.TESTS ?? [entry])
		.map((entry) =>
			String(
				entry?.tsk_id ?? entry?.pkg_id ?? entry?.tst_id ?? entry?.id ?? entry,
			),
		);
export const itemsOf = <T extends Item>(from: T[], list: unknown) =>
	from.filter(({ id }) => ids(list).includes(id));
export const allTasks = tasks;
/** Everything that is booked for one of several people. */
export const bookedItems = (
	person: Partial<Record<"tests" | "packages" | "tasks", unknown[]>>,
) => [
	...itemsOf(labTests, person.tests),
	...itemsOf(allPackages, person.packages),
	...itemsOf(tasks, person.tasks),
];
const total = (items: Item[], counts: Record<string, number> = {}) =>
	items.reduce((sum, { id, price }) => sum + price * (counts[id] ?? 1), 0);
export const instructions = (call: Call, items: Item[]) =>
	items.flatMap(({ prepare }) => prepare.map((words) => call.text(...words)));

/** Only as a doctor has prescribed it. */
const INJECTION = "901";

const nurse: Pricing = (call, provider) => {
	const { tasks: list, tasks_obj } = call.body;
	const counts = tasks_obj ?? {};
	const items = itemsOf(tasks, tasks_obj ? Object.keys(counts) : list);
	return {
		price: withVat(call, provider.fee + total(items, counts)),
		fields: {
			hp: { service_fee: provider.fee, tax: vatOf(call) },
			tst_inst: instructions(call, items),
			list: items.map(({ id }) => ({ id })),
			testDetails: tasksTold(call, items),
			taskDetails: items.map((item) => ({
				id: item.id,
				name: call.text(...item.name),
				base_fee: item.price,
				currency: currency(call),
				count: counts[item.id] ?? 1,
				desc: call.text(...item.desc),
				instructions: [],
			})),
			taskObj: {
				list: items.map((item) => ({
					id: item.id,
					name: call.text(...item.name),
					baseFee: item.price,
					priceLabel: `${item.price} ${currency(call)}`,
				})),
				hmvFee: provider.fee,
				tax: vatOf(call),
				cur: currency(call),
			},
		},
	};
};

const lab: Pricing = (call, provider) => {
	const tests = itemsOf(labTests, call.body.tests);
	const packages = itemsOf(labPackages, call.body.tests);
	const price = provider.fee + total([...tests, ...packages]);
	const entry = (name: Words, items: Item[]) => ({
		catgoryname: call.text(...name),
		testdetails: items.map((item) => ({
			tst_nm: call.text(...item.name),
			TEST_FEE: item.price,
		})),
	});
	return {
		price,
		fields: {
			// A package has one price, the visit included.
			...(packages.length && { hp: { fee: price } }),
			tst_inst: [...new Set(instructions(call, [...tests, ...packages]))],
			results_in: call.text("within a day", "خلال يوم"),
			pak_details: [
				...testCategories
					.map((group) => ({
						...group,
						tests: group.tests.filter((item) => tests.includes(item)),
					}))
					.filter((group) => group.tests.length)
					.map((group) => entry(group.name, group.tests)),
				...packages.map((item) => ({
					...packageOf(call, item),
					...entry(item.name, [item]),
				})),
			],
		},
	};
};

const manyLabs: Pricing = (call, provider) => {
	const { tests_obj = {}, packages_obj = {} } = call.body;
	const tests = itemsOf(labTests, Object.keys(tests_obj));
	const packages = itemsOf(allPackages, Object.keys(packages_obj));
	return {
		price: withVat(
			call,
			provider.fee + total(tests, tests_obj) + total(packages, packages_obj),
		),
		fields: {
			hp: { service_fee: provider.fee },
			tst_inst: instructions(call, [...tests, ...packages]),
			results_in: call.text("within a day", "خلال يوم"),
			pak_details: {
				eid: provider.facility.eid,
				hmvFee: provider.fee,
				tax: vatOf(call),
				packages: packages.map((item) => ({
					...labPackageOf(call, item),
					pkg_fee: item.price,
					pkg_base_fee: item.price,
					tst_price: currency(call),
					count: packages_obj[item.id],
				})),
				tests: tests.map((item) => ({
					...labTestOf(call, item),
					tst_fee: item.price,
					test_fee: item.price,
					tst_base_fee: item.price,
					tst_price: currency(call),
					count: tests_obj[item.id],
				})),
			},
		},
	};
};

/** What a referral is for; the insurance pays all but the visit. */
const referredTasks: Pricing = (call, provider) => {
	const referral = referralOf(call, call.body.referral_id);
	const { covered, own } = chosenOf(referral ?? {}, call.body.selectedItems);
	const items = [...itemsOf(tasks, referral?.tasks), ...covered, ...own];
	return {
		price: provider.fee + total(own),
		fields: {
			...(referral?.asked && {
				partiallyApproved: true,
				...askedOf(call, referral, call.body.selectedItems),
			}),
			tst_inst: instructions(call, items),
			testDetails: items.map((item) => {
				const { tsk_nm, desc } = taskOf(call, item);
				return { tsk_nm, tsk_desc: desc };
			}),
		},
	};
};
const referredPackages: Pricing = (call, provider) => ({
	price: provider.fee,
	fields: {
		all_packages: labPackages.slice(0, 2).map((item) => ({
			pkg_id: item.id,
			pkg_nm: call.text(...item.name),
			// As the app's own texts say it.
			insuranceStatus: textsIn(call.arabic ? "ar" : "en").covered,
			sample: call.text("Blood", "دم"),
			tst_inst: item.prepare.map((words) => call.text(...words)),
		})),
	},
});

const ownFee: Pricing = (_call, provider) => ({ price: provider.fee });

const noDoctor = (call: Call) =>
	refusal(
		call,
		1001,
		"This doctor is no longer with us",
		"لم يعد هذا الطبيب متاحاً لدينا",
	);

/** One known doctor: booking again, a favourite, a follow-up. */
const knownDoctor: Handler = (call) => {
	const day = dayOf(call);
	if (!day) return noDay(call);
	const doctor = careOf(call.world).find(call.body.uid);
	if (!doctor) return noDoctor(call);
	const visit = call.body.service_type_id === "ST0" ? 150 : 0;
	const row = doctorRow(call, doctor, day, visit);
	// After a visit it costs nothing.
	if (call.body.parent_apnt_id)
		row.discounted_price = { ...row.discounted_price, fee: 0 };
	const free =
		freeSlots(row.slots ?? []).length + (row.nextday_slots?.length ?? 0);
	const { message = "", ...rest } = beside(call, free ? [row] : [], day);
	return ok(free ? [row] : [], {
		...rest,
		// Any text here hides the price on the doctor's page.
		message: free ? "" : message,
		...(!free && {
			doctor_obj: {
				name: call.text(...doctor.name),
				dept_id: doctor.dept,
				cdesc: call.text(...doctor.title),
				img: picture(call, doctor.img),
				des: call.text(...doctor.title),
				cld_img: rest.img,
				etitle: call.text("No free times soon", "لا توجد مواعيد متاحة قريباً"),
				edesc: call.text(
					"Other doctors of this speciality can help you today.",
					"يمكن لأطباء آخرين في هذا التخصص مساعدتك اليوم.",
				),
				btn_title: call.text("Find other doctors", "ابحث عن أطباء آخرين"),
			},
		}),
	});
};

/** Home visits by provider: flat rows, with the times in two halves of the day. */
const homeProviders: Handler = (call) => {
	const day = dayOf(call);
	if (!day) return noDay(call);
	const rows = working(
		ofKind(call, "doctor").filter(({ home }) => home),
		day,
	).map((provider): ProviderRecord => {
		const {
			em,
			hp: _,
			...row
		} = rowOf(call, provider, day, provider.fee + 150);
		const [morning, evening] = byHalfDay(row.slots ?? []);
		return {
			...row,
			name: em?.nme,
			img: em?.img,
			prd_name: call.text("Home visit", "زيارة منزلية"),
			general_special: em?.general_special,
			exp: em?.exp,
			known_lang: em?.known_lang,
			grouped_slots: [
				{ label: call.text("Morning", "صباحاً"), value: morning },
				{ label: call.text("Afternoon and evening", "مساءً"), value: evening },
			].filter(({ value }) => value.length),
		};
	});
	return ok(soonestFirst(rows, day), beside(call, rows, day));
};

/** One visit of a series: several cost less, each. */
export const sessionPrice = ({ fee }: Provider, items: Item[], count: number) =>
	(fee + total(items)) * (count > 1 ? 0.9 : 1);

/** Arabic counts anew after ten. */
export const countedSessions = (call: Call, count: number) =>
	count > 1
		? call.text(
				`${count} sessions`,
				`${count} ${count > 10 ? "جلسة" : "جلسات"}`,
			)
		: call.text("One session", "جلسة واحدة");

const tasksTold = (call: Call, items: Item[]) =>
	items.map((item) => {
		const { tsk_nm, desc, inclusions } = taskOf(call, item);
		return { tsk_nm, tsk_desc: desc, inclusions };
	});

const sessions =
	(field: "visit" | "sessions"): Pricing =>
	(call, provider) => ({
		price: sessionPrice(provider, itemsOf(tasks, call.body.tasks), 1),
		fields: {
			...(field === "visit" && {
				testDetails: tasksTold(call, itemsOf(tasks, call.body.tasks)),
			}),
			visit: [],
			sessions: [],
			[field]: [1, 5, 10, 30].map((count) => {
				const each = sessionPrice(
					provider,
					itemsOf(tasks, call.body.tasks),
					count,
				);
				return {
					sesn_id: String(count),
					title: countedSessions(call, count),
					sesn_prc: [
						`${each} ${currency(call)}`,
						...(count > 1 ? [call.text("each", "للجلسة")] : []),
					].join(" "),
					ttl_prc: `${each * count} ${currency(call)}`,
					ttl_lbl: call.text("Total", "الإجمالي"),
				};
			}),
		},
	});

export const search: Handlers = {
	doctorDetails: doctors("video"),
	getReffaralDoctorslots: doctors("video"),
	doctorVisitResults: doctors("home"),
	homeVisitslots: homeProviders,
	// Only searches of home visits by provider are asked for a gender.
	getReffaralHomevisitslots: (call) =>
		(call.body?.gnd ? homeProviders : doctors("home"))(call),
	physioResults: team("physio", "treatments", ownFee),
	physioList: team("physio", "treatments", sessions("sessions")),
	getReffaralPhysioslots: team("physio", undefined, referredTasks),
	nurseResults: async (call) => ({
		...(await team("nurse", "tasks", nurse)(call)),
		...(ids(call.body.tasks).includes(INJECTION) && {
			medical_presc: {
				title: call.text("Add the prescription", "أرفق الوصفة الطبية"),
			},
		}),
	}),
	covidVaccineList: team("nurse", "tasks_obj", nurse),
	nurseSessionResult: team("nurse", "tasks", sessions("visit")),
	getreffaralNurseSlots: team("nurse", undefined, referredTasks),
	labResults: team("lab", "tests", lab),
	multiLabResults: (call) => {
		const { tests_obj, packages_obj } = call.body ?? {};
		return Object.keys({ ...tests_obj, ...packages_obj }).length
			? team("lab", undefined, manyLabs)(call)
			: refusal(call, 1001, "Choose a test first", "اختر تحليلاً أولاً");
	},
	getReferralInsuranceSlots: team("lab", undefined, referredPackages),
	getFollowSlots: knownDoctor,
	referalDoctor: knownDoctor,
	chronicBookAgainDoctor: knownDoctor,

	getRatingDetails(call) {
		const { uid, eid } = call.body ?? {};
		const provider = careOf(call.world).providers.find(
			({ id, facility }) => id === String(uid) || facility.eid === String(eid),
		);
		if (!provider)
			return refusal(
				call,
				1001,
				"There are no ratings yet",
				"لا توجد تقييمات بعد",
			);
		return ok({
			avgRating: provider.rating,
			reviewCount: provider.reviews,
			reviews: reviewsOf(call, provider),
			ratingCount: [5, 4, 3, 2, 1].map((rating, index) => ({
				rating,
				progress: provider.reviews && [72, 19, 6, 2, 1][index],
				fillColor: "#26A9E0",
				unfilledColor: "#E3EDF4",
			})),
		});
	},

	favDoc(call) {
		const { uid, favourite } = call.body ?? {};
		const key = `${call.account.personal.uid}:${uid}`;
		const favourites = call.world.keep("favourites", () => new Set<string>());
		if (favourite) favourites.add(key);
		else favourites.delete(key);
		return ok(
			{},
			{
				desc: favourite
					? call.text("Added to your doctors", "أضيف إلى أطبائك")
					: call.text("Removed from your doctors", "أزيل من أطبائك"),
			},
		);
	},
	getFavDoctor(call) {
		const { uid } = call.account.personal;
		const favourites = call.world.keep("favourites", () => new Set<string>());
		const mine = careOf(call.world).providers.filter(({ id }) =>
			favourites.has(`${uid}:${id}`),
		);
		return ok(
			mine.map((doctor) => {
				const { em, hp } = rowOf(call, doctor, today());
				return { em: { ...em, exp: String(doctor.years) }, hp };
			}),
		);
	},
};
