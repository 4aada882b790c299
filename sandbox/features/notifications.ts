import type { NotificationGroup } from "../../src/services/notifications";
import type { PharmacyOrder } from "../../src/services/pharmacy";
import type { Call, Handlers } from "../call.ts";
import { childOf } from "../care/childVaccines.ts";
import { utidOf } from "../care/confirmation.ts";
import { clockTime, longDay } from "../care/days.ts";
import { findProduct, picture } from "../care/products.ts";
import { careOf, Status, type Visit } from "../care/visits.ts";
import { ok, refuse } from "../reply.ts";
import { recentOrders } from "./pharmacy.ts";

/** What a person has done with their notifications. */
const seenBy = (call: Call) =>
	call.world.keep(`notifications-${call.account.personal.uid}`, () => ({
		read: new Set<string>(),
		counted: true,
	}));

type Words = [en: string, ar: string];
const both = ([en, ar]: Words) => ({ en, ar });

const ago = (minutes: number) =>
	new Date(Date.now() - minutes * 60_000).toISOString().slice(0, 19);

const HOUR = 60;
const DAY = 24 * HOUR;

/** Status as notifications give it. */
const statuses: Record<number, string> = {
	[Status.upcoming]: "3",
	[Status.completed]: "4",
	[Status.cancelled]: "5",
};

function messagesOf(visit: Visit): Words[][] {
	const { status, provider, date, slt_tym, rating } = visit;
	const [en, ar] = provider.name;
	const when: Words = [
		`${longDay(date, false)}, ${clockTime(slt_tym, false)}`,
		`${longDay(date, true)}، ${clockTime(slt_tym, true)}`,
	];
	if (status === Status.completed) {
		const rate: Words[] = [
			["How was your visit?", "كيف كانت زيارتك؟"],
			[`Rate your visit with ${en}.`, `قيّم زيارتك مع ${ar}.`],
		];
		const report: Words[] = [
			["Your report is ready", "تقريرك جاهز"],
			[
				`${en} has added the report of your visit.`,
				`أُضيف تقرير زيارتك مع ${ar}.`,
			],
		];
		return rating ? [report] : [rate, report];
	}
	if (status === Status.cancelled)
		return [
			[
				["Appointment cancelled", "تم إلغاء الموعد"],
				[
					`Your appointment with ${en} was cancelled.`,
					`تم إلغاء موعدك مع ${ar}.`,
				],
			],
		];
	return [
		[
			["Your appointment is coming up", "موعدك قريب"],
			[`${en} sees you on ${when[0]}.`, `موعدك مع ${ar} يوم ${when[1]}.`],
		],
		[
			["Appointment confirmed", "تم تأكيد الموعد"],
			[`You are booked with ${en}.`, `تم حجز موعدك مع ${ar}.`],
		],
	];
}

function groupOf(call: Call, visit: Visit, age: number): NotificationGroup {
	const { read } = seenBy(call);
	const fresh = visit.status === Status.upcoming;
	// What happened just now has not been told of for days.
	const timeOf = (index: number) =>
		visit.changed
			? Math.max(1, (Date.now() - visit.changed) / 60_000)
			: age + index * 3 * HOUR;
	return {
		app_id: visit.apnt_id,
		notiflist: messagesOf(visit).map(([title, message], index) => {
			const tid = `${visit.apnt_id}-${index + 1}`;
			return {
				tid,
				uc_id: `uc-${tid}`,
				title: both(title),
				message: both(message),
				time: ago(timeOf(index)),
				icon: picture(call, findProduct(visit.prd_id).img),
				read_status: !fresh || index > 0 || read.has(tid),
				payload: {
					apnt_id: visit.apnt_id,
					status: statuses[visit.status],
					prd_id: visit.prd_id,
					utid: utidOf(visit),
				},
			};
		}),
	};
}

/** What has become of an order that was made while the sandbox runs. */
function orderGroup(call: Call, order: PharmacyOrder): NotificationGroup {
	const tid = `order-${order.order_id}-${order.status}`;
	return {
		app_id: "",
		notiflist: [
			{
				tid,
				uc_id: `uc-${tid}`,
				title: both(["Your medicines", "أدويتك"]),
				message: both([order.status_lable ?? "", order.status_lable ?? ""]),
				time: ago(1),
				icon: picture(call, "service-vitamins"),
				read_status: seenBy(call).read.has(tid),
				payload: {
					order_id: String(order.order_id),
					prescription_id: String(order.prescription_id),
					payment_url: order.payment_url,
					status: order.status,
				},
			},
		],
	};
}

const OFFER = "9001";
const offer = (call: Call): NotificationGroup => ({
	app_id: "",
	notiflist: [
		{
			tid: OFFER,
			gc_id: "gc-9001",
			// Whoever sends to many writes in one language now and then.
			title: { ar: "خصم 30٪ على الفحص الشامل" },
			message: both(["At home, this week only.", "في منزلك، هذا الأسبوع فقط."]),
			time: ago(5 * HOUR),
			icon: picture(call, "service-lab"),
			read_status: false,
			url: `${call.origin}/pages/offer?type=checkup`,
			payload: {},
		},
	],
});

/** A child's vaccine is due; it names no visit that could be opened. */
const vaccineDue = (call: Call): NotificationGroup[] =>
	(call.account.relatives ?? [])
		.filter((one) => childOf(call, one.rel_id))
		.slice(0, 1)
		.map(({ rel_id, fn, fn_ar }) => ({
			app_id: "",
			notiflist: [
				{
					tid: `vaccine-${rel_id}`,
					uc_id: `uc-vaccine-${rel_id}`,
					title: both(["A vaccine is due", "حان موعد لقاح"]),
					message: both([
						`See what ${fn} is due for.`,
						`اطلع على اللقاحات المستحقة: ${fn_ar ?? fn}.`,
					]),
					time: ago(3 * DAY),
					icon: picture(call, "service-kids"),
					read_status: true,
					payload: { apnt_id: `due-${rel_id}`, prd_id: "ST043", rel_id },
				},
			],
		}));

const PAGE = 5;

function sections(call: Call) {
	const visits = careOf(call.world).of(call.account);
	const upcoming = visits.filter(({ status }) => status === Status.upcoming);
	const earlier = visits.filter(({ status }) => statuses[status] > "3");
	return {
		new: [
			...recentOrders(call).map((order) => orderGroup(call, order)),
			...upcoming.map((visit, index) =>
				groupOf(call, visit, 12 + index * 7 * HOUR),
			),
			...(visits.length ? [offer(call)] : []),
		],
		past: [
			// Only one family has a life before today.
			...(call.account.personal.uid === "1001" ? vaccineDue(call) : []),
			...earlier.map((visit, index) =>
				groupOf(call, visit, (index * 8 + 2) * DAY),
			),
		],
	};
}

export const notifications: Handlers = {
	getNotificationCount(call) {
		const { counted } = seenBy(call);
		const unread = sections(call)
			.new.flatMap(({ notiflist }) => notiflist)
			.filter(({ tid, read_status }) => tid !== OFFER && !read_status).length;
		return ok({
			notification: {
				count: counted ? unread : 0,
				url: null,
				general_ids: unread ? [OFFER] : [],
			},
		});
	},

	notificationV2(call) {
		const page = Number(call.query.get("page")) || 1;
		const all = sections(call);
		const total_pages = Math.max(1, Math.ceil(all.past.length / PAGE));
		const nothing = !all.new.length && !all.past.length;
		return ok(
			{
				notification: {
					new: page === 1 ? all.new : [],
					past: all.past.slice((page - 1) * PAGE, page * PAGE),
				},
				metadata: { total_pages },
				image_url: "",
			},
			{
				message: nothing
					? call.text("You have no notifications", "لا توجد لديك إشعارات")
					: "",
			},
		);
	},

	updateNotificationStatus(call) {
		const { tid } = call.body ?? {};
		if (!tid)
			return refuse(
				1001,
				call.text("No notification given", "لم يحدد الإشعار"),
			);
		seenBy(call).read.add(String(tid));
		return ok();
	},

	resetCount(call) {
		seenBy(call).counted = false;
		return ok();
	},

	saveActivityToken: ({ account, body, text }) =>
		account && body?.activityToken && body?.trackingId
			? ok()
			: refuse(1001, text("No activity given", "لم يحدد النشاط")),
};
