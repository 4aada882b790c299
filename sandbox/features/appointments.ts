import type {
	AppointmentRecord,
	AttachmentEntry,
} from "../../src/services/appointments";
import type { Call, Handler, Handlers } from "../call.ts";
import { proposesDoctor } from "../care/chronicProgramme.ts";
import { preparationOf, utidOf } from "../care/confirmation.ts";
import {
	clockTime,
	fromNow,
	longDay,
	minutesOf,
	reversed,
	seriesGoesOn,
	today,
} from "../care/days.ts";
import { allPackages, labTests } from "../care/labWork.ts";
import {
	afterwards,
	awaitedOf,
	papersOf,
	prescriptionOf,
	recommendationsOf,
	resultsOf,
} from "../care/outcomes.ts";
import { namesOf, patientOf } from "../care/people.ts";
import { changes, findProduct, picture } from "../care/products.ts";
import { titleOf } from "../care/providers.ts";
import { referralsOf } from "../care/referrals.ts";
import { byHalfDay, freeSlots } from "../care/slots.ts";
import { trackingOf } from "../care/tracking.ts";
import {
	addressOf,
	type BookedPerson,
	careOf,
	endOf,
	lengthOf,
	noVisit,
	ownVisit,
	refusal,
	Status,
	spanOf,
	type Visit,
} from "../care/visits.ts";
import { ok, type Reply } from "../reply.ts";
import { attached } from "./bookings.ts";
import { currency, steeredProduct } from "./catalogue.ts";
import { labPackageOf, labTestOf } from "./labItems.ts";
import { allTasks, bookedItems, instructions, itemsOf } from "./search.ts";

const PAGE = 10;

/** Minutes until a visit begins; negative once it has. */
const minutesTo = ({ date, slt_tym }: Visit) => {
	const now = fromNow(0);
	const days = (Date.parse(date) - Date.parse(now.date)) / 60_000;
	return days + minutesOf(slt_tym) - minutesOf(now.slt_tym);
};

/** Moving and cancelling end an hour before the visit, or once someone has set out for it. */
const canChange = (visit: Visit) =>
	visit.status === Status.upcoming && !visit.stage && minutesTo(visit) > 60;

/** Nurses and labs come from a company, which has one name. */
const isPerson = ({ kind }: Visit["provider"]) =>
	kind === "doctor" || kind === "physio";

/** After a visit of a series that is paid for and has no next time yet. */
function nextSessionOf(call: Call, { status, provider }: Visit) {
	const [sub_id] =
		careOf(call.world)
			.openFor(call.account)
			.find(([, id]) => id === provider.id) ?? [];
	if (!sub_id || status !== Status.completed) return {};
	return {
		next_session: true,
		sub_id,
		emp_id: provider.id,
		gnd: "A",
		dsgn: call.text(...provider.title),
		con_date: seriesGoesOn(),
	};
}

/** What lists, cards and details share. */
function recordOf(call: Call, visit: Visit): AppointmentRecord {
	const { provider, apnt_id, status, date, slt_tym } = visit;
	const text = (words: [string, string]) => call.text(...words);
	const title = text(titleOf(provider, visit.prd_id));
	const product = {
		...findProduct(visit.prd_id),
		...changes(call.world)[visit.prd_id],
	};
	const done = status === Status.completed;
	const changeable = canChange(visit);
	const patient = patientOf(call, call.account, visit.rel_id);
	return {
		apnt_id,
		status,
		stid: visit.video ? "ST1" : "ST0",
		utid: utidOf(visit),
		prd_id: visit.prd_id,
		prod_id: visit.prd_id,
		prod_name: text(product.name),
		enableNewDesign: product.enableNewDesign === true,
		pat_multi_select: product.pat_multi_select === true,
		service_name: text(product.name),
		img: picture(call, provider.img),
		name: text(provider.name),
		nme: { en: provider.name[0], ar: provider.name[1] },
		subType: title,
		uid: provider.id,
		eid: provider.facility.eid,
		dept_id: provider.dept,
		lat: provider.facility.lat,
		lon: provider.facility.lon,
		e_info: {
			nme: text(provider.name),
			img: picture(call, provider.img),
			classification: title,
			dept_name: "",
			service_title: text(product.name),
			prod_name: text(product.name),
		},
		date,
		tz_date: [date, today()].sort()[1],
		slt_tym,
		slt_end: endOf(visit),
		slt_dur: lengthOf(visit),
		timezone: "Asia/Riyadh",
		chat_label: call.text("Join the consultation", "انضم إلى الاستشارة"),
		isReschedule: changeable,
		isCancel: changeable,
		show_cancel_policy: changeable && visit.price > 0,
		apnt_info: [
			{ label: "", value: longDay(date, call.arabic), colour: "#00315E" },
			{ label: "", value: clockTime(slt_tym, call.arabic), colour: "#00315E" },
			{
				label: call.text("Patient: ", "المريض: "),
				value: namesOf(call, visit),
				colour: "#706E7C",
			},
		],
		patientList: [patient],
		fn: patient.fn,
		ln: patient.ln,
		rel_name: patient.relation,
		rebook: done || status === Status.cancelled,
		is_follow_up: done && visit.video && minutesTo(visit) > -14 * 1440,
		follow_up_lbl: call.text("Free follow-up", "متابعة مجانية"),
		...nextSessionOf(call, visit),
		results_avlb: (done || visit.partly === true) && provider.kind === "lab",
		is_lab_ai: done && visit.prd_id === "ST04" && !visit.plainReports,
		prescriptionDetails: done ? prescriptionOf(call, visit) : undefined,
		resultwithdoctor: done && provider.kind === "lab",
		rd_rslt_lbl: call.text("Read with a doctor", "اقرأ النتيجة مع طبيب"),
	};
}

/** What one of several people has booked. */
function bookedPersonOf(call: Call, visit: Visit, person: BookedPerson) {
	const { rel_id, packages = [], tests = [], tasks = [] } = person;
	const all = packages.length + tests.length + tasks.length;
	return {
		...patientOf(call, call.account, String(rel_id)),
		bkd_id: `${visit.apnt_id}-${rel_id}`,
		status: "0",
		...resultsOf(call, visit, String(rel_id)),
		count_label: call.text(
			`${all} booked`,
			all > 2 ? `${all} محجوزة` : "محجوز",
		),
		packages: itemsOf(allPackages, packages).map((item) => {
			const { pkg_id, pkg_nm, tst_nm, tst_count, ...told } = labPackageOf(
				call,
				item,
			);
			return {
				...told,
				pkg_id,
				pkg_name: pkg_nm,
				tests_count: tst_count,
				tests_included: tst_nm as string[],
			};
		}),
		tests: itemsOf(labTests, tests).map((item) => {
			const { tst_id, tst_nm, ...told } = labTestOf(call, item);
			return { ...told, id: tst_id, name: String(tst_nm), tests_included: [] };
		}),
		tasks: itemsOf(allTasks, tasks).map(({ id, name }) => ({
			id,
			name: call.text(...name),
		})),
		instructions: [...new Set(instructions(call, bookedItems(person)))],
		attachments: [],
	};
}

function detailsOf(call: Call, visit: Visit): AppointmentRecord {
	const record = recordOf(call, visit);
	const { provider, status } = visit;
	const text = (words: [string, string]) => call.text(...words);
	const patient = patientOf(call, call.account, visit.rel_id);
	const ownName = visit.rel_id === String(call.account.personal.rel_id);
	const upcoming = status === Status.upcoming;
	const label = {
		[Status.upcoming]: call.text("Upcoming", "قادم"),
		[Status.completed]: call.text("Completed", "مكتمل"),
		[Status.cancelled]: call.text("Cancelled", "ملغى"),
	}[visit.status];
	const named = visit.items.map((words) => ({ name: text(words) }));
	const patients = visit.people?.map((one) => bookedPersonOf(call, visit, one));
	return {
		...record,
		ismulti: patients !== undefined,
		enableNewDesign:
			provider.kind === "nurse" &&
			Boolean(steeredProduct(call, visit.prd_id).enableNewDesign),
		source: {},
		apnt_status_text: label,
		apnt_detail: [
			{
				label: text(titleOf(provider, visit.prd_id)),
				value: text(provider.name),
				sub_title: isPerson(provider) ? text(provider.facility.name) : "",
				statuslabel: label,
				img: picture(call, provider.img),
			},
			{
				icon_name: "sessionCalendarIcon",
				label: call.text("Day and time", "اليوم والوقت"),
				value: [
					longDay(visit.date, call.arabic),
					spanOf(visit, call.arabic),
				].join(call.text(", ", "، ")),
			},
			{
				icon_name: visit.video ? "videoIcon" : "locationMarkerIcon",
				label: call.text("Where", "المكان"),
				value: visit.video
					? call.text("On video, in this app", "بالفيديو عبر هذا التطبيق")
					: addressOf(call, visit),
			},
			{
				icon_name: "newpatienticon",
				label: call.text("Patient", "المريض"),
				value: namesOf(call, visit),
				sub_title: ownName || patients ? "" : patient.relation,
			},
			{
				icon_name: "voucherIkon",
				label: call.text("Appointment number", "رقم الموعد"),
				value: Number(visit.apnt_id),
				copy_icon: "copyIcon",
			},
			...refundRows(call, visit),
		],
		pat_details: [
			...(visit.price
				? [
						{
							icon_name: "newblueWalletIcon",
							label: call.text("Price", "السعر"),
							value: `${visit.price}\u00a0${currency(call)}`,
						},
					]
				: []),
			{
				icon_name: "packageIcon",
				label: call.text("What is booked", "الخدمة المحجوزة"),
				value: record.prod_name,
				multi_details: patients?.map((one) => ({
					...one,
					tst_pkg_info: [
						...one.packages.map(({ pkg_name }) => ({
							icn_nm: "packageIcon",
							name: pkg_name,
						})),
						...one.tests.map(({ name }) => ({ icn_nm: "testIcon", name })),
						...one.tasks.map(({ name }) => ({ name })),
					],
				})),
			},
		],
		patientDetails: patients ?? [
			{
				...patient,
				bkd_id: visit.apnt_id,
				bkg_id: visit.apnt_id,
				status: "0",
				treats: provider.kind === "physio" ? named : [],
				bkd_tasks:
					provider.kind === "nurse"
						? named.map((task) => ({ ...task, inclusions: [] }))
						: [],
				tasks: [],
				tests: [],
				packages:
					provider.kind === "lab"
						? named.map(({ name }, index) => ({
								pkg_id: String(index + 1),
								pkg_name: name,
							}))
						: [],
				instructions: preparationOf(call, visit.items),
				attachments: [],
				details: patient,
				...resultsOf(call, visit, visit.rel_id),
				...recommendationsOf(call, visit),
			},
		],
		addr: addressOf(call, visit),
		reason: visit.reason,
		voice_note: visit.voice_note,
		durg_history: visit.files,
		medi_pres_att: visit.reports,
		// Visits of a series are moved in a calendar of their own.
		is_reschedule: canChange(visit) && provider.kind === "physio",
		showCancel: canChange(visit),
		// The button row of the details gives way to the join button in the last hour.
		isReschedule: canChange(visit) && provider.kind !== "physio",
		cancel_with: call.text(
			`Cancel the appointment with ${text(provider.name)}?`,
			`هل تريد إلغاء الموعد مع ${text(provider.name)}؟`,
		),
		reschedule_Date: reversed(today()),
		session_obj: {
			emp_id: provider.id,
			eid: provider.facility.eid,
			name: text(provider.name),
			img: picture(call, provider.img),
			dsgn: text(provider.title),
			prod_name: record.prod_name,
			sub_id: record.sub_id,
			utid: record.utid,
			con_date: record.con_date,
		},
		invoice_url: [],
		reports_Unavalb: awaitedOf(call, visit),
		...afterwards(call, visit),
		is_moreTestPkg:
			(provider.kind === "lab" ||
				visit.prd_id === "ST037" ||
				patients !== undefined) &&
			canChange(visit),
		...(upcoming &&
			!visit.video &&
			(visit.stage
				? trackingOf(call, visit)
				: {
						noTrackingData: {
							title: call.text(
								"Follow them to your door",
								"تابع وصولهم إلى بابك",
							),
							desc: call.text(
								"Once they set out, you can follow them here",
								"يمكنك متابعتهم من هنا بعد انطلاقهم",
							),
						},
					})),
		rating_review: {
			status: status === Status.completed,
			rating: visit.rating,
		},
		ratingTitle: Object.fromEntries(
			[1, 2, 3, 4, 5].map((stars) => [
				stars,
				[
					{ id: "1", title: call.text("Punctuality", "الالتزام بالموعد") },
					{ id: "2", title: call.text("Explanation", "وضوح الشرح") },
					{ id: "3", title: call.text("Kindness", "حسن التعامل") },
				],
			]),
		),
		mainuser: {
			first_nme: call.account.personal.fn,
			last_nme: call.account.personal.ln,
		},
	};
}

/** A card in the list leads to the results by itself. */
function listedOf(call: Call, visit: Visit): AppointmentRecord {
	const record = recordOf(call, visit);
	// The explained results of one person are found by the appointment's number.
	if (!record.results_avlb || (record.is_lab_ai && !visit.people))
		return record;
	const { patientDetails } = detailsOf(call, visit);
	return { ...record, patientDetails };
}

/** What comes back after a cancellation, and where to. */
function refundRows(call: Call, visit: Visit) {
	if (visit.status !== Status.cancelled) return [];
	const { refund = 0 } = visit;
	return [
		{
			icon_name: "newblueWalletIcon",
			label: call.text("Refund", "المبلغ المسترد"),
			value: refund
				? `${money(call, refund)} ${
						visit.refundTo === "card"
							? call.text("to your card", "إلى بطاقتك")
							: call.text("to your wallet", "إلى محفظتك")
					}`
				: call.text("Nothing is refunded", "لا يوجد مبلغ مسترد"),
		},
	];
}

/** The visits that the list's filters leave, and the services that it can be filtered by. */
function listed(call: Call) {
	const { rel_id, prod_ids = [], page = 1 } = call.body ?? {};
	const mine = careOf(call.world)
		.of(call.account)
		.filter((visit) => !rel_id || visit.rel_id === String(rel_id));
	const wanted = ({ prd_id = "" }: { prd_id?: string }) =>
		!prod_ids.length || prod_ids.includes(prd_id);
	const found = mine.filter(wanted);
	const referrals = rel_id && rel_id !== "0" ? [] : referralsOf(call);
	const ahead = found.filter(({ status }) => status === Status.upcoming);
	const all: (Visit | AppointmentRecord)[] = [
		...ahead,
		...referrals.filter(wanted),
		...found.slice(ahead.length),
	];
	const from = (Number(page) - 1) * PAGE;
	return {
		total: all.length,
		records: all
			.slice(from, from + PAGE)
			.map((entry) =>
				"ref_id" in entry ? listedOf(call, entry as Visit) : entry,
			) as AppointmentRecord[],
		filter: [...new Set(mine.map(({ prd_id }) => prd_id))].map((id) => {
			const { name, img } = findProduct(id);
			return { id, name: call.text(...name), icon: picture(call, img) };
		}),
	};
}

/** The visits to each provider, where their first one stands. */
const together = (records: AppointmentRecord[]): AppointmentRecord[][] =>
	Object.values(Object.groupBy(records, ({ name = "" }) => `to ${name}`)).map(
		(group) => group ?? [],
	);

const details: Handler = (call) => {
	const visit = ownVisit(call);
	if (!visit) return noVisit(call);
	const assigndoctor_pop = proposesDoctor(call, visit);
	const record = detailsOf(call, visit);
	// Some servers send the kind of provider as a number.
	return ok({ ...record, utid: Number(record.utid), assigndoctor_pop });
};

/** Answers with what `change` gives, if the visit is theirs and can still be changed. */
const changing =
	(change: (call: Call, visit: Visit) => Reply): Handler =>
	(call) => {
		const visit = ownVisit(call);
		if (!visit) return noVisit(call);
		if (!canChange(visit))
			return refusal(
				call,
				1001,
				"This appointment can no longer be changed",
				"لم يعد بالإمكان تغيير هذا الموعد",
			);
		return change(call, visit);
	};

function cancel(visit: Visit, reason?: string) {
	visit.status = Status.cancelled;
	visit.changed = Date.now();
	visit.cancelReason = reason;
	visit.refund = refundOf(visit);
}

const cancelled = (call: Call) =>
	call.text("Your appointment has been cancelled", "تم إلغاء موعدك");

const money = (call: Call, amount: number) =>
	`${amount.toFixed(2)}\u00a0${currency(call)}`;

/** The free times of a day for a visit that is moved, or for a provider's next one. */
const daySlots: Handler = (call) => {
	const { apnt_id, emp_id, eid, date } = call.body ?? {};
	const care = careOf(call.world);
	const provider = apnt_id
		? ownVisit(call)?.provider
		: care.providers.find(
				({ id, kind, facility }) =>
					id === String(emp_id) ||
					(kind !== "doctor" && facility.eid === String(eid)),
			);
	if (!provider || !date) return noVisit(call);
	const moved = apnt_id ? ownVisit(call) : undefined;
	const slots = care.slots(provider, date, {
		by: call.guest?.personal.uid,
		moved,
		times: moved?.slot_mul,
	});
	if (freeSlots(slots).length) return ok(slots);
	return refusal(
		call,
		1001,
		"Please choose another day.",
		"يرجى اختيار يوم آخر.",
		{
			messageBold: call.text(
				"No free times on this day",
				"لا توجد مواعيد في هذا اليوم",
			),
			img: picture(call, "empty-day"),
		},
	);
};

/** Frees the old time and takes the new one. */
const move = changing((call, visit) => {
	const { date, strt_tym } = call.body;
	const care = careOf(call.world);
	const slot = care
		.slots(visit.provider, date, { moved: visit, times: visit.slot_mul })
		.find((free) => free.strt_tym === strt_tym);
	if (!slot?.available)
		return refusal(
			call,
			1003,
			"This time is no longer free. Choose another one.",
			"هذا الوقت لم يعد متاحاً. اختر وقتاً آخر.",
		);
	Object.assign(visit, {
		date,
		slt_tym: slot.strt_tym,
		slt_id: String(slot.slt_id),
	});
	const message = call.text(
		"Your appointment has been moved",
		"تم تغيير موعدك",
	);
	return ok(
		{
			text: message,
			date: `${longDay(date, call.arabic)} ${clockTime(strt_tym, call.arabic)}`,
			img: picture(call, visit.provider.img),
			name: call.text(...visit.provider.name),
			desg: call.text(...titleOf(visit.provider, visit.prd_id)),
		},
		{ message },
	);
});

const received: Handler = (call) => {
	if (!ownVisit(call)) return noVisit(call);
	const { subject, desc } = call.body;
	if (!subject || !desc)
		return refusal(
			call,
			1001,
			"Please write a subject and a description",
			"يرجى كتابة الموضوع والتفاصيل",
		);
	const thanks = call.text(
		"Thank you. We read every message",
		"شكراً لك. نقرأ كل رسالة تصلنا",
	);
	return ok({}, { message: thanks, desc: thanks });
};

export const appointments: Handlers = {
	getAppointmentsList(call) {
		const { records, total, filter } = listed(call);
		return ok(records, { metaData: { total }, filter });
	},
	newAppointmentsList(call) {
		const { records, total, filter } = listed(call);
		return ok(together(records), {
			metaData: { total_pages: Math.ceil(total / PAGE) },
			filter,
		});
	},
	multiPatientappointmentHistory: details,
	appointmentHistory: details,

	cancelPolicy(call) {
		const visit = ownVisit(call);
		if (!visit) return noVisit(call);
		const refund = money(call, refundOf(visit));
		return ok([
			{
				label: call.text("If you cancel now", "إذا ألغيت الآن"),
				policy: call.text(
					`You get back ${refund} of ${money(call, visit.price)}`,
					`يعاد إليك ${refund} من أصل ${money(call, visit.price)}`,
				),
			},
			{
				label: call.text(
					"More than 24 hours before",
					"قبل الموعد بأكثر من 24 ساعة",
				),
				policy: call.text("Everything is refunded", "يعاد المبلغ كاملاً"),
			},
			{
				label: call.text(
					"Less than 24 hours before",
					"قبل الموعد بأقل من 24 ساعة",
				),
				policy: call.text("Half is refunded", "يعاد نصف المبلغ"),
			},
			{
				label: call.text("In the last hour", "في الساعة الأخيرة"),
				policy: call.text("No refund", "لا يعاد المبلغ"),
			},
		]);
	},
	cancelAppointment: changing((call, visit) => {
		cancel(visit);
		const refund = visit.refund && money(call, visit.refund);
		return ok(
			{},
			{
				desc: refund
					? call.text(
							`${cancelled(call)}. You get back ${refund}`,
							`${cancelled(call)}، وسيعاد إليك ${refund}`,
						)
					: cancelled(call),
			},
		);
	}),

	cancelReasons: changing((call, visit) =>
		ok({
			title: call.text("Cancel appointment", "إلغاء الموعد"),
			reason: {
				reason_label: call.text("Why are you cancelling?", "ما سبب الإلغاء؟"),
				reason_list: [
					["MCR1", "I am better", "تحسنت حالتي"],
					["MCR2", "The time no longer suits me", "الوقت لم يعد مناسباً"],
					["MCR3", "I booked by mistake", "حجزت بالخطأ"],
					["MCR11", "Another reason", "سبب آخر"],
				].map(([id, en, ar]) => ({ id, val: call.text(en, ar) })),
			},
			nonRefundable: !visit.price,
			refund: {
				refund_label: call.text(
					"Where should the refund go?",
					"إلى أين نعيد المبلغ؟",
				),
				refund_type_list: [
					{
						id: "wallet",
						title: call.text("Wallet", "المحفظة"),
						description: call.text("At once", "فوراً"),
						price: refundOf(visit),
						currency: currency(call),
						icon_name: "newWalletIcon",
					},
					{
						id: "card",
						title: call.text("Your card", "بطاقتك"),
						description: call.text("Within 7 working days", "خلال 7 أيام عمل"),
						price: refundOf(visit),
						currency: currency(call),
					},
				],
				ref_cdn: call.text(
					"The amount depends on the time left until the visit.",
					"يعتمد المبلغ على الوقت المتبقي للموعد.",
				),
			},
			policy_label: call.text(
				"Cancellation and refund policy",
				"سياسة الإلغاء والاسترداد",
			),
			policy_list: [
				{
					title: call.text("Refunds", "الاسترداد"),
					desc: [
						call.text(
							"Everything until 24 hours before",
							"كامل المبلغ حتى 24 ساعة قبل الموعد",
						),
						call.text(
							"Half until one hour before",
							"نصف المبلغ حتى ساعة قبل الموعد",
						),
					],
				},
			],
		}),
	),
	cancelReq: changing((call, visit) => {
		const { rsn_id, reason, payment_type } = call.body;
		if (!rsn_id)
			return refusal(call, 1001, "Choose a reason", "اختر سبباً للإلغاء");
		if (visit.price && !payment_type)
			return refusal(
				call,
				1001,
				"Choose where the refund should go",
				"اختر طريقة الاسترداد",
			);
		cancel(visit, reason || rsn_id);
		visit.refundTo = payment_type;
		const { refund } = visit;
		return ok({
			your_app: cancelled(call),
			app_id: visit.apnt_id,
			app_desc: call.text(...visit.provider.name),
			list: refund
				? [
						{
							label: call.text("Refund", "المبلغ المسترد"),
							img: [],
							currency: currency(call),
							value: refund,
						},
					]
				: [],
		});
	}),

	slotAvailble: changing((call, visit) => {
		const date = call.body.date;
		const [morning, evening] = byHalfDay(
			careOf(call.world).slots(visit.provider, date, {
				moved: visit,
				times: visit.slot_mul,
			}),
		);
		const value = (slots: typeof morning) =>
			slots.map((slot) => ({
				...slot,
				ampm_time: clockTime(slot.strt_tym, call.arabic),
			}));
		return ok({
			slots: [
				{ label: call.text("Morning", "صباحاً"), value: value(morning) },
				{
					label: call.text("Afternoon and evening", "مساءً"),
					value: value(evening),
				},
			].filter((half) => half.value.length),
		});
	}),
	updateSchedule: move,
	teleRescheduleBook: move,
	labRescheduleBook: move,
	rescheduleBook: move,
	getdoctorSlots: daySlots,
	homeDrRescheduleslots: daySlots,
	physiodate: daySlots,
	dateSelect: daySlots,
	labRescheduleSlots: daySlots,

	addrepotsInapoointment(call) {
		const visit = ownVisit(call);
		if (!visit) return noVisit(call);
		const { curr_medi_att, medi_pres_att, reason, reason_att } = call.body;
		if (curr_medi_att) visit.files.push(...attached(curr_medi_att));
		if (medi_pres_att)
			visit.reports = (medi_pres_att as AttachmentEntry[]).map(
				(report, index) => ({ id: `${Date.now()}r${index}`, ...report }),
			);
		if (reason !== undefined) visit.reason = reason;
		if (reason_att !== undefined) visit.voice_note = reason_att;
		return ok(visit.files, { med_reports: visit.reports });
	},
	getTalvoPrescList(call) {
		const papers = papersOf(call, String(call.body?.rel_id));
		if (papers.appointments.length || papers.lab_reports.length)
			return ok(papers);
		return refusal(
			call,
			1001,
			"There are no prescriptions or reports yet",
			"لا توجد وصفات أو تقارير بعد",
		);
	},
	deleteAppointmentAttachment(call) {
		const visit = ownVisit(call);
		if (!visit) return noVisit(call);
		const stays = ({ id }: { id?: unknown }) => id !== String(call.body.img_id);
		visit.files = visit.files.filter(stays);
		visit.reports = visit.reports.filter(stays);
		return ok(
			{},
			{ desc: call.text("The file has been removed", "تم حذف الملف") },
		);
	},

	addRatingDetails(call) {
		const visit = ownVisit(call);
		if (!visit) return noVisit(call);
		visit.rating = Number(call.body.rating);
		return ok(
			{},
			{ message: call.text("Thank you for your rating", "شكراً على تقييمك") },
		);
	},
	feedBackDetails: received,
	reportProblem: received,
};

/** Everything until a day before, then half, and nothing in the last hour. */
function refundOf(visit: Visit) {
	const left = minutesTo(visit);
	const percent = left > 1440 ? 100 : left > 60 ? 50 : 0;
	return Math.round(visit.price * percent) / 100;
}

export { listedOf, minutesTo, recordOf };
