import type { ConfirmationRecord } from "../../src/services/bookings";
import type {
	CancelledOrderDetails,
	CompletedOrderDetails,
	OrderProgress,
	PharmacyOrder,
	PharmacyPrescription,
	Place,
	PrescriptionPage,
	TrackingDetails,
	WishListItem,
} from "../../src/services/pharmacy";
import { insuredPerson } from "../accounts/memberships.ts";
import type { Call, Handlers } from "../call.ts";
import {
	clockTime,
	longDay,
	minutesNow,
	plusDays,
	timeOf,
} from "../care/days.ts";
import { daysInWords } from "../care/medicines.ts";
import { patientOf } from "../care/people.ts";
import {
	closed,
	done,
	isExpired,
	isLive,
	isToBePaid,
	linesOf,
	type Order,
	type Prescription,
	pharmacyName,
	pharmacyOf,
	pharmacyPlace,
	priceOf,
	VALID_DAYS,
	visitOf,
} from "../care/pharmacy.ts";
import { picture } from "../care/products.ts";
import type { Words } from "../care/providers.ts";
import { careOf, refusal } from "../care/visits.ts";
import { drive } from "../directions.ts";
import { ok } from "../reply.ts";

const statusWords: Record<string, Words> = {
	CREATED: ["New prescription", "وصفة جديدة"],
	REQUESTED: ["Looking for a pharmacy", "نبحث عن صيدلية"],
	ACCEPTED: ["Accepted, waiting for payment", "تم القبول، بانتظار الدفع"],
	AWAITING_FOR_PAYMENT: ["Waiting for payment", "بانتظار الدفع"],
	CONFIRMED: ["Paid", "تم الدفع"],
	PACKED: ["Packed", "تم التجهيز"],
	AWAITING_FOR_PICKUP: ["Ready for pick-up", "جاهز للاستلام"],
	COURIER_ASSIGNED: ["With the courier", "لدى المندوب"],
	COURIER_INTRANSIST: ["On its way", "في الطريق إليك"],
	DELIVERED: ["Delivered", "تم التوصيل"],
	COMPLETED: ["Completed", "مكتمل"],
	CANCELLED: ["Cancelled", "ملغى"],
	EXPIRED: ["Expired", "منتهية"],
	NOPHARM: ["No pharmacy has answered", "لم ترد أي صيدلية"],
	NOMED: ["Not in stock", "غير متوفر"],
	NOFLEET: ["No courier is free", "لا يوجد مندوب متاح"],
};

function pharmacy(call: Call) {
	const found = pharmacyOf(call.world);
	found.origin = call.origin;
	return found;
}

const noOrder = (call: Call) =>
	refusal(
		call,
		1001,
		"This order was not found",
		"لم يتم العثور على هذا الطلب",
	);
export const noPrescription = (call: Call) =>
	refusal(
		call,
		1001,
		"This prescription was not found",
		"لم يتم العثور على هذه الوصفة",
	);

const statusOf = (call: Call, prescription: Prescription) => {
	const order = pharmacy(call).latest(prescription);
	if (order?.status === "REQUESTED" && order.expiresAt < Date.now())
		order.status = "NOPHARM";
	return order?.status ?? (isExpired(prescription) ? "EXPIRED" : "CREATED");
};

const amount = (call: Call, value: number) =>
	// Apart from the letters: a minus would move behind its number among Arabic ones.
	`\u2066${value.toFixed(2)}\u2069 ${call.text("SAR", "ر.س")}`;

export const doctorOf = (call: Call, { doctor }: Prescription) =>
	call.text(...(careOf(call.world).find(doctor)?.name ?? ["", ""]));

const boxes = (call: Call, count: number) =>
	call.text(
		count === 1 ? "1 medicine" : `${count} medicines`,
		count === 1 ? "دواء واحد" : count === 2 ? "دواءان" : `${count} أدوية`,
	);

/** A prescription as lists show it, with the order that it has become. */
export function orderRow(
	call: Call,
	prescription: Prescription,
): PharmacyOrder {
	const status = statusOf(call, prescription);
	const order = pharmacy(call).latest(prescription);
	return {
		prescription_id: prescription.id,
		...(order && { order_id: order.id }),
		...(order?.priced && { payment_url: pharmacy(call).paymentLink(order) }),
		status,
		status_lable: call.text(...(statusWords[status] ?? [status, status])),
		emp_name: doctorOf(call, prescription),
		emp_img: picture(
			call,
			careOf(call.world).find(prescription.doctor)?.img ?? "",
		),
		dt_time: longDay(prescription.day, call.arabic),
		ptnt_nm: patientOf(call, call.account, prescription.rel_id).name,
		issue_date: longDay(prescription.day, call.arabic),
		drugs: boxes(call, prescription.lines.length),
	};
}

const goesOn = (call: Call, prescription: Prescription) => {
	const order = pharmacy(call).latest(prescription);
	return Number(order !== undefined && isLive(order));
};

/** What has been ordered since the sandbox began, for the home: first what still goes on. */
export const recentOrders = (call: Call) =>
	pharmacy(call)
		.of(call.account)
		.filter((one) => pharmacy(call).latest(one)?.expiresAt)
		.sort((one, other) => goesOn(call, other) - goesOn(call, one))
		.map((one) => ({ ...orderRow(call, one), type_of_booking: "pharmacy" }));

const PAGE = 10;

function list(call: Call) {
	const { page = 1, limit = PAGE, filter = {}, type } = call.body ?? {};
	const all = pharmacy(call)
		.of(call.account)
		.filter(({ sent }) => !sent);
	const people = [...new Set(all.map(({ rel_id }) => rel_id))].sort();
	const wanted = all.filter((one) => {
		const previous = closed.includes(statusOf(call, one));
		return (
			(filter.pid === undefined || one.rel_id === String(filter.pid)) &&
			(!type || previous === (type === "previous"))
		);
	});
	return ok({
		data: wanted
			.slice((page - 1) * limit, page * limit)
			.map((one) => orderRow(call, one)),
		filters: {
			patients: people.map((id) => ({
				id,
				name: patientOf(call, call.account, id).name,
			})),
		},
		metaData: { total_pages: Math.ceil(wanted.length / limit) },
	} satisfies PrescriptionPage);
}

function details(call: Call, prescription: Prescription): PharmacyPrescription {
	const row = (en: string, ar: string, value: string) => ({
		label: call.text(`${en}: `, `${ar}: `),
		value,
	});
	return {
		emp_name: doctorOf(call, prescription),
		apnt_id: visitOf(prescription),
		detailsArray: [
			row(
				"Patient",
				"المريض",
				patientOf(call, call.account, prescription.rel_id).name,
			),
			row("Issued", "تاريخ الإصدار", longDay(prescription.day, call.arabic)),
			row(
				"Valid until",
				"صالحة حتى",
				longDay(plusDays(prescription.day, VALID_DAYS), call.arabic),
			),
		],
		...(insuredPerson(call, prescription.rel_id) && {
			insurance: {
				img: "",
				insrs_txt: call.text(
					"Your insurance pays 80% of the medicines",
					"يغطي تأمينك 80% من قيمة الأدوية",
				),
			},
		}),
		drugs: prescription.lines.map(({ medicine, quantity }) => ({
			drug_nm: call.text(...medicine.name),
			register_number: medicine.register,
			quantity,
			price: medicine.price,
			currency: call.text("SAR", "ر.س"),
			drug_details: [
				row("Dose", "الجرعة", call.text(...medicine.dose)),
				row("For", "المدة", call.text(...daysInWords(medicine.days))),
				row("Boxes", "العبوات", String(quantity)),
			],
			...(medicine.advice && {
				instructions: {
					label: call.text("Please note:", "تعليمات:"),
					value: call.text(...medicine.advice),
				},
			}),
		})),
		disablePickup: !prescription.pickup,
		disableDelivery: !prescription.delivery,
		prescription_link: `${call.origin}/papers/prescription-${prescription.id}.pdf`,
	};
}

function create(call: Call) {
	const { prescription, products, address, mode_of_delivery } = call.body ?? {};
	const found = pharmacy(call).prescriptionOf(call.account, prescription);
	if (!found) return noPrescription(call);
	if (isExpired(found))
		return refusal(
			call,
			1001,
			"This prescription has expired",
			"انتهت صلاحية هذه الوصفة",
		);
	const before = pharmacy(call).latest(found);
	if (
		before &&
		statusOf(call, found) !== "NOPHARM" &&
		(isLive(before) || done.includes(before.status))
	)
		return refusal(
			call,
			1004,
			"These medicines have been ordered already",
			"تم طلب هذه الأدوية من قبل",
		);
	const asked = Array.isArray(products) ? products : [];
	const lines = linesOf(found, asked);
	if (!lines.length || lines.length !== asked.length)
		return refusal(
			call,
			1001,
			"These medicines are not in the prescription",
			"هذه الأدوية ليست في الوصفة",
		);
	const [longitude, latitude] = address?.coordinates ?? [];
	if (!(longitude > 34 && longitude < 56 && latitude > 16 && latitude < 33))
		return refusal(
			call,
			1001,
			"We do not deliver to this place",
			"لا نوصل إلى هذا الموقع",
		);
	const offered = { PICKUP: found.pickup, DELIVERY: found.delivery };
	if (!offered[mode_of_delivery as "PICKUP"])
		return refusal(
			call,
			1001,
			"Choose pick-up or delivery",
			"اختر الاستلام أو التوصيل",
		);
	const order = pharmacy(call).order(found, {
		lines,
		insured: Boolean(insuredPerson(call, found.rel_id)),
		mode: mode_of_delivery,
		place: [longitude, latitude],
		address: address.address_line ?? "",
	});
	return ok({ order_id: order.id });
}

const nodes: Record<string, number> = {
	CONFIRMED: 1,
	PACKED: 1,
	COURIER_ASSIGNED: 2,
	COURIER_INTRANSIST: 2,
	AWAITING_FOR_PICKUP: 2,
	DELIVERED: 3,
	COMPLETED: 3,
};

const orderLines = (call: Call, order: Order) => [
	{ key: call.text("Order number:", "رقم الطلب:"), value: order.id },
	{
		key: call.text("Ordered on:", "تاريخ الطلب:"),
		value: longDay(order.day, call.arabic),
	},
	{
		key: call.text("Patient:", "المريض:"),
		value: patientOf(call, call.account, order.prescription.rel_id).name,
	},
	{
		key: call.text("Pharmacy:", "الصيدلية:"),
		value: call.text(...pharmacyName),
	},
	...(order.address && order.mode === "DELIVERY"
		? [{ key: call.text("Address:", "العنوان:"), value: order.address }]
		: []),
];

function priceLines(call: Call, order: Order) {
	const price = priceOf(order);
	const line = (en: string, ar: string, value: number, isVat = false) => ({
		key: call.text(en, ar),
		value: amount(call, value),
		...(isVat && { isVat }),
	});
	return [
		line("Medicines", "الأدوية", price.medicines),
		...(price.covered
			? [line("Paid by your insurance", "يدفعه التأمين", -price.covered)]
			: []),
		...(price.delivery ? [line("Delivery", "التوصيل", price.delivery)] : []),
		...(price.vat
			? [line("VAT", "ضريبة القيمة المضافة", price.vat, true)]
			: []),
		order.charges
			? line("You paid", "المبلغ المدفوع", price.total)
			: line("Total", "الإجمالي", price.total),
	];
}

const pointOf = ([longitude, latitude]: Place) => ({ latitude, longitude });

function expectedBy(call: Call, { driver, expiresAt, place }: Order) {
	const since = expiresAt ? (Date.now() - expiresAt) / 60_000 : 0;
	const left = driver
		? drive(pointOf(driver), pointOf(place)).duration / 60 + 1
		: 45 - since;
	const minutes = Math.round(minutesNow() + left);
	return clockTime(timeOf((minutes + 1440) % 1440), call.arabic);
}

function tracking(call: Call, order: Order): TrackingDetails {
	const pickup = order.mode === "PICKUP";
	const text = (words: Words) => call.text(...words);
	const stages: Words[] = pickup
		? [
				["Paid", "تم الدفع"],
				["Ready", "جاهز"],
				["Picked up", "تم الاستلام"],
			]
		: [
				["Paid", "تم الدفع"],
				["On its way", "في الطريق"],
				["Delivered", "تم التوصيل"],
			];
	const moving = nodes[order.status] === 2 && !pickup;
	return {
		status: order.status,
		mode_of_delivery: order.mode,
		pharmacy_location: pharmacyPlace,
		user_location: order.place,
		driver_location: order.driver,
		header_text: text(statusWords[order.status] ?? ["", ""]),
		header_sub_text: moving
			? text(["Salman, your courier", "سلمان، مندوب التوصيل"])
			: text([...pharmacyName]),
		...(moving && { mobile_number: "+966500000077" }),
		estimation: done.includes(order.status)
			? {
					key: call.text("Delivered", "تم التوصيل"),
					value: longDay(order.day, call.arabic),
				}
			: pickup
				? {
						key: call.text("Open until", "مفتوحة حتى"),
						value: call.text("11:00 PM", "11:00 م"),
					}
				: {
						key: call.text("Expected by", "يصل قبل"),
						value: expectedBy(call, order),
					},
		order_details: [
			...orderLines(call, order),
			...order.lines.map(({ medicine, quantity }) => ({
				key: `${quantity} ×`,
				value: call.text(...medicine.name),
			})),
		],
		price_details: priceLines(call, order),
		tracking_status: {
			// What is packed can be fetched.
			number_of_nodes:
				pickup && order.status === "PACKED" ? 2 : (nodes[order.status] ?? 0),
			statuses: stages.map(text),
		},
		...(pickup && { pickup_otp: String(4000 + (Number(order.id) % 5000)) }),
	};
}

const drugLines = (call: Call, { lines, prescription }: Order) =>
	lines.map(({ medicine, quantity }) => {
		const total =
			prescription.lines.find((one) => one.medicine === medicine)?.quantity ??
			quantity;
		return {
			drugName: call.text(...medicine.name),
			price: amount(call, medicine.price * quantity),
			ordered: quantity,
			balance: total - quantity,
			total,
			registerNumber: medicine.register,
		};
	});

const reasons: Record<"PRE" | "POST", [id: number, ...Words][]> = {
	PRE: [
		[1, "Chat with us on WhatsApp", "تحدث معنا عبر واتساب"],
		[2, "The order is late", "تأخر الطلب"],
		[3, "I want to change the address", "أريد تغيير العنوان"],
	],
	POST: [
		[1, "Chat with us on WhatsApp", "تحدث معنا عبر واتساب"],
		[2, "A medicine is damaged", "دواء تالف"],
		[3, "I received the wrong medicine", "استلمت دواءً خاطئاً"],
		[4, "Boxes are missing", "عبوات ناقصة"],
	],
};

const rated: Words[] = [
	["All of these", "كل ما يلي"],
	["It came late", "تأخر التوصيل"],
	["Poorly packed", "التغليف سيئ"],
	["The courier", "المندوب"],
];

/** What the web shop sells, as far as people wish for it. */
export const shopItems: Record<
	string,
	{ name: Words; price: number; stock: boolean }
> = {
	"P-301": {
		name: ["Sun cream SPF 50, 50 ml", "واقي شمس SPF 50، 50 مل"],
		price: 89,
		stock: true,
	},
	"P-302": {
		name: ["Blood pressure monitor", "جهاز قياس ضغط الدم"],
		price: 219,
		stock: true,
	},
	"P-303": {
		name: ["Baby thermometer", "ميزان حرارة للأطفال"],
		price: 64.5,
		stock: false,
	},
};

function inCart(call: Call) {
	const { cart } = pharmacy(call).shop(call.account);
	const count = cart.reduce((sum, { qnty }) => sum + qnty, 0);
	return ok({ count, items: cart });
}

export const pharmacies: Handlers = {
	GetPrescritpionOrderList: list,
	GetPrescriptionDetails(call) {
		const found = pharmacy(call).prescriptionOf(call.account, call.id);
		return found ? ok(details(call, found)) : noPrescription(call);
	},
	CreatOrder: create,
	GetOrderStatus(call) {
		const order = pharmacy(call).orderOf(call.account, call.id);
		if (!order) return noOrder(call);
		const status =
			pharmacy(call).latest(order.prescription) === order
				? statusOf(call, order.prescription)
				: order.status;
		return ok({
			status,
			expireTime: Math.max(
				0,
				Math.round((order.expiresAt - Date.now()) / 1000),
			),
			status_lable: call.text(...(statusWords[status] ?? [status, status])),
			payment_url: pharmacy(call).paymentLink(order),
		} satisfies OrderProgress);
	},
	CancelOrder(call) {
		const order = pharmacy(call).orderOf(call.account, call.id);
		if (!order) return noOrder(call);
		const isWaiting = ["REQUESTED", "ACKNOWLEDGED"].includes(order.status);
		if (order.charges || !(isWaiting || isToBePaid(order)))
			return refusal(
				call,
				1001,
				"This order can no longer be cancelled",
				"لم يعد بالإمكان إلغاء هذا الطلب",
			);
		pharmacy(call).change(order, { status: "CANCELLED", priced: false });
		return ok({
			messsage: call.text("Your order is cancelled", "تم إلغاء طلبك"),
		});
	},
	GetTrackingDetails(call) {
		const order = pharmacy(call).orderOf(call.account, call.id);
		return order ? ok(tracking(call, order)) : noOrder(call);
	},
	GetOrderDetails(call) {
		const order = pharmacy(call).orderOf(call.account, call.id);
		if (!order) return noOrder(call);
		const holder = String(call.account.personal.rel_id);
		return ok({
			orderDetails: orderLines(call, order),
			drugDetails: drugLines(call, order),
			priceDetails: priceLines(call, order),
			rating_review: {
				status: done.includes(order.status),
				rating: order.rating?.rating ?? 0,
				reasons: rated.map((words) => ({ key: call.text(...words) })),
			},
			// Thanked for the rating: whoever gives it, not the child whom the medicine was for.
			patient_name: patientOf(call, call.account, holder).name,
		} satisfies CompletedOrderDetails);
	},
	GetCancelledOrderDetails(call) {
		const order = pharmacy(call).orderOf(call.account, call.id);
		if (!order) return noOrder(call);
		const { prescription } = order;
		const expired = isExpired(prescription);
		return ok({
			orderDetails: orderLines(call, order),
			drugDetails: drugLines(call, order),
			priceDetails: priceLines(call, order),
			expired,
			validity: expired
				? call.text("This prescription has expired", "انتهت صلاحية هذه الوصفة")
				: longDay(plusDays(prescription.day, VALID_DAYS), call.arabic),
			reorder: pharmacy(call).latest(prescription) === order,
			pres_id: prescription.id,
		} satisfies CancelledOrderDetails);
	},
	GetSupportList(call) {
		const list = reasons[call.body?.type as "PRE"];
		return list
			? ok(list.map(([id, en, ar]) => ({ id, name: call.text(en, ar) })))
			: refusal(call, 1001, "Unknown kind of help", "نوع المساعدة غير معروف");
	},
	CreateTicket(call) {
		const { order_id, ...ticket } = call.body ?? {};
		const order = pharmacy(call).orderOf(call.account, order_id);
		if (!order) return noOrder(call);
		const own = order.lines.map(({ medicine }) => medicine.register);
		const named = (ticket.ticket_obj ?? []).map(
			(one: { reg_id?: string } | string) =>
				String(typeof one === "object" ? one.reg_id : one),
		);
		if (!named.every((register: string) => own.includes(register)))
			return refusal(
				call,
				1001,
				"These medicines are not in the order",
				"هذه الأدوية ليست في الطلب",
			);
		order.tickets.push(ticket);
		return ok();
	},
	createReview(call) {
		const {
			order_id,
			rating,
			reasons: given = [],
			comment = "",
		} = call.body ?? {};
		const order = pharmacy(call).orderOf(call.account, order_id);
		if (!order) return noOrder(call);
		if (order.rating)
			return refusal(
				call,
				1001,
				"You have rated this order already",
				"لقد قيّمت هذا الطلب من قبل",
			);
		if (!(rating >= 1 && rating <= 5))
			return refusal(call, 1001, "Choose 1 to 5 stars", "اختر من نجمة إلى خمس");
		order.rating = { rating, reasons: given, comment };
		return ok();
	},

	getWishList: (call) =>
		ok(
			pharmacy(call)
				.shop(call.account)
				.wishes.map((prd_id): WishListItem => {
					const { name, price, stock } = shopItems[prd_id];
					return {
						prd_id,
						prd_nm: call.text(...name),
						thumbnail: { url: picture(call, `shop-${prd_id}`) },
						in_stk: stock,
						sp_prc: price.toFixed(2),
						sp_cur: call.text("SAR", "ر.س"),
					};
				}),
		),
	deleteWish(call) {
		const shop = pharmacy(call).shop(call.account);
		const { prd_id, status } = call.body ?? {};
		if (!shopItems[prd_id])
			return refusal(call, 1001, "Unknown product", "منتج غير معروف");
		shop.wishes = shop.wishes.filter((one) => one !== prd_id);
		if (status) shop.wishes.push(prd_id);
		return ok();
	},
	addToCartWishList(call) {
		const { prd_id, qnty } = call.body ?? {};
		if (!shopItems[prd_id]?.stock)
			return refusal(
				call,
				1001,
				"This product is not available",
				"هذا المنتج غير متوفر",
			);
		const shop = pharmacy(call).shop(call.account);
		const before = shop.cart.find((line) => line.prd_id === prd_id);
		if (before) before.qnty += Number(qnty);
		else shop.cart.push({ prd_id, qnty: Number(qnty) });
		shop.cart = shop.cart.filter((line) => line.qnty > 0);
		return inCart(call);
	},
	getPharmaCartCount: inCart,

	/** The shop's own call. */
	"/pharmacyV2/v1/user/order": (call) => {
		const { cart } = pharmacy(call).shop(call.account);
		const total = cart.reduce(
			(sum, { prd_id, qnty }) => sum + shopItems[prd_id].price * qnty,
			0,
		);
		const { shopOrders } = pharmacy(call);
		const order = { ref: `shop-${shopOrders.length + 1}`, total, paid: false };
		shopOrders.push(order);
		return ok(order);
	},
	/** It tells of an order whether it is paid for or not. */
	"/pharmacyV2/v1/payment/details": (call) => {
		const order = pharmacy(call).shopOrder(call.query.get("rid"));
		if (!order) return noOrder(call);
		return ok({
			pay_notes: call.text("Order placed", "تم تقديم الطلب"),
			route: `${call.origin}/pages/shop`,
			currency: call.text("SAR", "ر.س"),
			priceObj: [
				{
					name: call.text("Total", "الإجمالي"),
					value: order.total.toFixed(2),
				},
			],
		} satisfies ConfirmationRecord);
	},
};
