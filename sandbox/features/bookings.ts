import type { ConfirmationRecord } from "../../src/services/bookings";
import { insuredPerson, insuredPrice } from "../accounts/memberships.ts";
import type { Call, Handler, Handlers } from "../call.ts";
import { confirmationOf } from "../care/confirmation.ts";
import { planPays, subscriptionWith } from "../care/familyPlans.ts";
import { instantOf } from "../care/instant.ts";
import { allPackages, labPackages, labTests } from "../care/labWork.ts";
import { patientOf } from "../care/people.ts";
import { pharmacyOf } from "../care/pharmacy.ts";
import { type Item, treatments } from "../care/products.ts";
import type { Provider } from "../care/providers.ts";
import { chosenOf, referralOf } from "../care/referrals.ts";
import {
	type BookedPerson,
	careOf,
	joined,
	noVisit,
	overlap,
	ownVisit,
	refusal,
	Status,
	type Visit,
} from "../care/visits.ts";
import { ok, type Reply } from "../reply.ts";
import { allTasks, bookedItems, itemsOf, withVat } from "./search.ts";

export const taken = (call: Call) =>
	refusal(call, 1003, "This time is no longer free", "هذا الوقت لم يعد متاحاً", {
		desc: call.text(
			"Someone has just booked this time. Please choose another one",
			"حجز شخص آخر هذا الوقت للتو. يرجى اختيار وقت آخر",
		),
	});

export const notCovered = (call: Call) =>
	refusal(
		call,
		1001,
		"The insurance does not pay for this booking",
		"التأمين لا يغطي هذا الحجز",
	);

export const missing = (call: Call, field: string) =>
	refusal(call, 1001, `Missing: ${field}`, `بيانات ناقصة: ${field}`);

interface Shape {
	/** Fields that the request cannot be without. */
	needs: string[];
	/** Product that stands in where the request names none. */
	prd_id: string;
	video?: boolean;
	/** Which field names the provider, and as what. */
	by?: "emp_id" | "eid" | "cls_id";
	items?: (body: Record<string, unknown>) => Item[];
	/** Someone else pays for these. */
	covered?: Pick<Item, "name">[];
	/** Nothing is paid for it. */
	free?: boolean;
	/** VAT is paid on it by those who pay any. */
	taxed?: boolean;
	visitFee?: number;
	/** The same whoever comes; otherwise everyone has their own. */
	fee?: number;
	/** What insured patients pay, whatever it costs. */
	share?: number;
}

const place = ["lat", "lon", "add"];

/** What one address of the servers takes, told apart by the kind of provider. */
const general: Record<string, Shape> = {
	"1": {
		needs: [...place, "emp_id"],
		by: "emp_id",
		prd_id: "ST01",
		visitFee: 150,
	},
	"2": {
		needs: [...place, "emp_id", "treatments"],
		by: "emp_id",
		prd_id: "ST02",
		items: (body) => itemsOf(treatments, body.treatments),
	},
	"3": {
		needs: [...place, "eid", "tasks"],
		by: "eid",
		taxed: true,
		prd_id: "ST03",
		items: (body) => itemsOf(allTasks, body.tasks),
	},
	"4": {
		needs: [...place, "eid"],
		by: "eid",
		prd_id: "ST04",
		items: (body) =>
			body.packages
				? itemsOf(labPackages, body.packages)
				: itemsOf([...labTests, ...labPackages], body.tests),
	},
};

export const empty = (value: unknown) =>
	value === undefined ||
	value === null ||
	value === "" ||
	(Array.isArray(value) && !value.length);

const agrees = (
	provider: Provider,
	body: Record<string, unknown>,
	by?: string,
) =>
	by === "emp_id"
		? provider.id === String(body.emp_id)
		: by
			? provider.facility.eid === String(body.eid)
			: true;

/** Takes the time away from everyone else until it is paid for. */
function prebook(call: Call, shape: Shape) {
	const { account } = call;
	const care = careOf(call.world);
	const body = call.body ?? {};
	const lacking = ["date", "slt_id", "strt_tym", "pid", ...shape.needs].find(
		(field) => empty(body[field]),
	);
	if (lacking) return missing(call, lacking);

	const provider = care.find(String(body.slt_id).split("-")[0]);
	const by = account.personal.uid;
	const times = Math.max(1, Number(body.slot_mul) || 1);
	const slot =
		provider &&
		care
			.slots(provider, body.date, { by, times })
			.find(({ slt_id }) => slt_id === body.slt_id);
	// A time of another day or of another provider comes from an outdated list.
	if (
		!provider ||
		!slot?.available ||
		slot.strt_tym !== body.strt_tym ||
		!agrees(provider, body, shape.by)
	)
		return taken(call);

	const items = shape.items?.(body) ?? [];
	if (shape.items && !items.length) return missing(call, "items");
	const sum = items.reduce((total, { price }) => total + price, 0);
	const own = shape.fee ?? provider.fee;
	const fee = own && (own + (shape.visitFee ?? 0)) * times;
	const full = shape.free ? 0 : fee + sum;
	let price = shape.taxed ? withVat(call, full) : full;
	if (body.insured) {
		const left = insuredPrice(insuredPerson(call, body.pid), full, provider);
		if (left === undefined) return notCovered(call);
		price = shape.share ?? left;
	}
	const visit = care.hold({
		account: by,
		rel_id: String(body.pid),
		provider,
		prd_id: body.prd_id || shape.prd_id,
		video: shape.video ?? false,
		date: body.date,
		slt_tym: slot.strt_tym,
		slt_id: String(slot.slt_id),
		slot_mul: times,
		status: Status.upcoming,
		items: [...items, ...(shape.covered ?? [])].map(({ name }) => name),
		price,
		paid: !price,
		...notesOf(body),
		addr: shape.video ? "" : (body.add ?? ""),
		lat: body.lat,
		lon: body.lon,
		rating: 0,
		people: body.multi_pkg_tst ?? body.multi_tasks,
		request: body,
	});
	return held(call, visit);
}

/** Why someone wants to be seen; some servers have names of their own for it. */
export const notesOf = (body: Call["body"]) => ({
	reason: body.reason ?? "",
	voice_note: body.reason_att || body.vce_note || body.voice_note || "",
	files: attached(body.curr_medi_att ?? body.drg_htry),
	reports: body.medi_pres_att ?? [],
});

export const attached = (
	list: { file_nme?: string; url?: string; date_time?: string }[] = [],
) =>
	list.map(({ file_nme, url, date_time }, index) => ({
		id: `${Date.now()}${index}`,
		file_nme,
		link: url,
		date_time,
	}));

export const payable = (call: Call, visit: Visit, price: number) => ({
	bookingid: visit.apnt_id,
	ref_id: visit.ref_id,
	paymentLink: `${call.origin}/pages/payment?ref=${visit.ref_id}&amount=${price.toFixed(2)}`,
});

function held(call: Call, visit: Visit) {
	const { paymentLink, ...ids } = payable(call, visit, visit.price);
	if (visit.price) return ok({ ...ids, paymentLink });
	delete visit.heldUntil;
	return refusal(call, 1008, "Nothing to pay", "لا يوجد مبلغ للدفع", {
		data: ids,
	});
}

export const direct =
	(shape: Shape): Handler =>
	(call) =>
		prebook(call, shape);

/** Whom it is for and what is done stand in the referral; the insurance pays all but the visit. */
const referred =
	({ items: _, ...shape }: Shape): Handler =>
	(call) => {
		const referral = referralOf(call, call.body?.referral_id);
		if (!referral) return missing(call, "referral_id");
		call.body.pid = referral.rel_id;
		call.body.prd_id ||= referral.prd_id;
		const { covered, own } = chosenOf(referral, call.body.selectedItems);
		return prebook(call, {
			...shape,
			taxed: false,
			...(own.length && { items: () => own }),
			covered: [...itemsOf(allTasks, referral.tasks), ...covered],
		});
	};

type ManyField = "multi_pkg_tst" | "multi_tasks";

/** What is booked for each patient, all together. */
const itemsOfAll = (list: Record<string, unknown[]>[]) =>
	list.flatMap(bookedItems);

/** The one patient of a visit, once others come to it. */
function alone(visit: Visit): BookedPerson {
	const among = (list: Item[]) =>
		list
			.filter(({ name }) => visit.items.some(([en]) => en === name[0]))
			.map(({ id }) => id);
	return {
		rel_id: visit.rel_id,
		packages: among(allPackages),
		tests: among(labTests),
		tasks: among(allTasks),
	};
}

/** More for a visit that stands; it is part of it once it is paid for. */
const adding =
	(field: ManyField): Handler =>
	(call) => {
		const visit = ownVisit(call);
		if (!visit) return noVisit(call);
		const items = itemsOfAll(call.body[field] ?? []);
		if (!items.length) return missing(call, field);
		const price = withVat(
			call,
			items.reduce((total, item) => total + item.price, 0),
		);
		visit.more = {
			items: items.map(({ name }) => name),
			price,
			people: call.body[field],
			reason: call.body.reason,
			voice_note: call.body.reason_att,
		};
		return ok(payable(call, visit, price));
	};

/** Several patients of one booking; the first stands for it. */
const several =
	(field: ManyField): Handler =>
	(call) => {
		const list: Record<string, unknown[]>[] = call.body?.[field] ?? [];
		if (!list.length) return missing(call, field);
		const lab = field === "multi_pkg_tst";
		call.body.pid = list[0].rel_id;
		return prebook(call, {
			needs: [...place, "eid"],
			by: "eid",
			prd_id: lab ? "ST04" : "ST032",
			taxed: true,
			items: () => itemsOfAll(list),
		});
	};

/** The record of a paid visit; asked for again it is the same. Some hubs know only their own providers' visits. */
const confirmation =
	(
		answer: (record: ConfirmationRecord) => Reply,
		kind?: Provider["kind"],
	): Handler =>
	(call) => {
		const { ref_id, bookingid } = call.body ?? {};
		const { account } = call;
		const visit = careOf(call.world).held(ref_id ?? bookingid);
		const known =
			visit?.account === account.personal.uid &&
			(!kind || visit.provider.kind === kind);
		if (!visit || !known)
			return refusal(
				call,
				1001,
				"This booking was not found",
				"لم يتم العثور على هذا الحجز",
			);
		if (!visit.paid)
			return refusal(
				call,
				1001,
				"This booking has not been paid yet",
				"لم يتم دفع هذا الحجز بعد",
			);
		return answer(confirmationOf(call, visit));
	};

/** Two hubs put the record beside the envelope's own fields. */
const onTop = confirmation((record) => ok({}, { ...record }));
export const inside = confirmation((record) => ok(record));
const ofHub = (kind: Provider["kind"]) =>
	confirmation((record) => ok(record), kind);

/** The next visit of a series that is paid for. */
const nextSession: Handler = (call) => {
	const { sub_id, date, strt_tym } = call.body ?? {};
	const { account, world } = call;
	const care = careOf(world);
	const [, id] = care.openFor(account).find(([open]) => open === sub_id) ?? [];
	const provider = care.find(id);
	if (!provider) return missing(call, "sub_id");
	// Whoever the series was booked for, and where, is so for all of its visits. The sample series has had no booking.
	const first =
		care.held(sub_id) ??
		care.of(account).find((visit) => visit.provider === provider);
	const slot = care
		.slots(provider, date)
		.find((free) => free.available && free.strt_tym === strt_tym);
	if (!slot) return taken(call);
	const visit = care.hold({
		account: account.personal.uid,
		rel_id: first?.rel_id ?? "0",
		provider,
		prd_id: provider.kind === "nurse" ? "ST034" : "ST02",
		video: false,
		date,
		slt_tym: strt_tym,
		slt_id: String(slot.slt_id),
		status: Status.upcoming,
		items: first?.items ?? [],
		price: 0,
		paid: true,
		reason: "",
		voice_note: "",
		addr: first?.addr ?? "",
		lat: first?.lat,
		lon: first?.lon,
		files: [],
		reports: [],
		rating: 0,
		request: call.body,
	});
	delete visit.heldUntil;
	care.visitsLeft[sub_id] = (care.visitsLeft[sub_id] ?? 1) - 1;
	if (care.visitsLeft[sub_id] < 1) delete care.openSessions[sub_id];
	const { pay_notes, details } = confirmationOf(call, visit);
	return ok({ apnt_id: visit.apnt_id, pay_notes, details });
};

const video: Shape = {
	needs: ["emp_id"],
	by: "emp_id",
	prd_id: "ST11",
	video: true,
};

/** The payment page names a pharmacy's order so. */
const orderToPay = (call: Call) => {
	const [, id] = /^order-(\d+)$/.exec(String(call.body?.ref)) ?? [];
	return pharmacyOf(call.world).find(id);
};

export const bookings: Handlers = {
	/** The plan of a family doctor has paid for its visits. */
	videoprebook: (call) =>
		prebook(call, { ...video, free: planPays(call, call.body?.emp_id) }),
	referalDoctorpreBook: referred(video),
	/** Whoever comes home is told where. */
	doctorSessionbook: (call) =>
		prebook(
			call,
			call.body?.add
				? { ...general["1"], needs: place, by: undefined }
				: { ...video, needs: [], by: undefined },
		),
	prebookAppointment: (call) => {
		const shape = general[call.body?.emp_type_id];
		return shape ? prebook(call, shape) : missing(call, "emp_type_id");
	},
	homeVisitBookslot: direct({
		needs: [...place, "cls_id", "eid"],
		by: "cls_id",
		prd_id: "ST01",
		visitFee: 150,
	}),
	referalHomevisitPreBook: referred({
		...general["1"],
		by: "eid",
		needs: place,
	}),
	referalphysiopreBook: referred({ ...general["2"], needs: place }),
	referalNursepreBook: referred({ ...general["3"], needs: place }),
	insuranceReferalPreBook: referred({ ...general["4"], needs: place }),
	physioPrebook: direct({ needs: place, prd_id: "ST02" }),
	nursePrebook: direct({ needs: place, prd_id: "ST03" }),
	multiPatientPreBook: several("multi_pkg_tst"),
	multiVaccinePreBook: several("multi_tasks"),

	addMoreTasks: adding("multi_tasks"),
	addMoreTestsPackage: adding("multi_pkg_tst"),

	doctorSessionSlotBook: nextSession,
	modalSessionSel: nextSession,
	modalSlotSel: nextSession,

	followUp(call) {
		const care = careOf(call.world);
		const parent = care
			.of(call.account)
			.find(({ apnt_id }) => apnt_id === String(call.body?.parent_apnt_id));
		if (!parent) return missing(call, "parent_apnt_id");
		call.body.pid = parent.rel_id;
		return prebook(call, {
			...video,
			needs: [],
			by: undefined,
			free: true,
		});
	},

	/** Who had the lab visit that is spoken about. */
	labPatientList(call) {
		const visit = ownVisit(call);
		if (!visit) return noVisit(call);
		const { personal, relatives = [] } = call.account;
		return ok(
			(visit.people ?? [visit]).map((one) => ({
				...[personal, ...relatives].find(
					({ rel_id }) => String(rel_id) === String(one.rel_id),
				),
				...patientOf(call, call.account, String(one.rel_id)),
			})),
		);
	},

	unblockPrebookSlot(call) {
		const { account } = call;
		const care = careOf(call.world);
		const visit = care.held(call.body?.ref_id);
		const mine = visit?.account === account.personal.uid;
		if (!visit || !mine || visit.paid || visit.heldUntil === undefined) {
			const msg = call.text("Nothing to release", "لا يوجد حجز لتحريره");
			return refusal(call, 1001, msg, msg, { msg });
		}
		care.release(visit);
		return ok({}, { msg: call.text("Released", "تم تحرير الموعد") });
	},

	postbookAppointment: onTop,
	videopostbook: onTop,
	multiPostBook: inside,
	homeVisitSlotConfirm: inside,
	vaccinePostBook: inside,
	doctorSessionConfirm: ofHub("doctor"),
	postBookPhysio: ofHub("physio"),
	postBookNurse: ofHub("nurse"),

	/** The payment page's own call. */
	"/payment/pay": (call) => {
		const order = orderToPay(call);
		if (order)
			return pharmacyOf(call.world).pay(order)
				? ok()
				: refusal(
						call,
						1003,
						"This order can no longer be paid for. You have not been charged",
						"لم يعد بالإمكان دفع هذا الطلب. لم يتم خصم أي مبلغ",
					);
		const simple =
			subscriptionWith(call.world, call.body?.ref) ??
			pharmacyOf(call.world).shopOrder(call.body?.ref);
		if (simple) {
			simple.paid = true;
			return ok();
		}
		const care = careOf(call.world);
		const visit = care.held(call.body?.ref);
		if (visit?.more) {
			const { more } = visit;
			if (more.people.some(({ rel_id }) => String(rel_id) !== visit.rel_id))
				visit.people ??= [alone(visit)];
			visit.people &&= joined(visit.people, more.people);
			visit.items.push(...more.items);
			visit.price += more.price;
			visit.reason = more.reason ?? visit.reason;
			visit.voice_note = more.voice_note ?? visit.voice_note;
			visit.added = more;
			delete visit.more;
			return ok();
		}
		if (visit?.paid) return ok();
		const late =
			!visit ||
			(visit.heldUntil !== undefined &&
				visit.heldUntil < Date.now() &&
				care.visits.some((other) => other !== visit && overlap(other, visit)));
		if (late)
			return refusal(
				call,
				1003,
				"This time is no longer held for you. You have not been charged. Choose another time.",
				"لم يعد هذا الوقت محجوزاً لك. لم يتم خصم أي مبلغ. اختر وقتاً آخر.",
			);
		// What is paid for is theirs, whether or not the app comes back for the confirmation.
		visit.charges = (visit.charges ?? 0) + 1;
		for (const one of [visit, ...(visit.series ?? [])]) {
			one.paid = true;
			delete one.heldUntil;
		}
		// Visits of the series that have no time yet wait for one on the home.
		if (visit.later) {
			care.openSessions[visit.apnt_id] = visit.provider.id;
			care.visitsLeft[visit.apnt_id] = visit.later;
		}
		if (visit.atOnce) instantOf(call.world).search();
		return ok();
	},
	"/payment/state": (call) => {
		const order = orderToPay(call);
		if (order) {
			pharmacyOf(call.world).showPayment(order);
			return ok({ paid: order.charges > 0 });
		}
		const simple =
			subscriptionWith(call.world, call.body?.ref) ??
			pharmacyOf(call.world).shopOrder(call.body?.ref);
		if (simple) return ok({ paid: simple.paid });
		const visit = careOf(call.world).held(call.body?.ref);
		return ok({ paid: visit?.paid === true && !visit.more });
	},

	saveQuestionnaires(call) {
		const { rel_id, height, weight, questionnaires } = call.body ?? {};
		const { personal, relatives = [] } = call.account;
		const person = [personal, ...relatives].find(
			(one) => String(one.rel_id) === String(rel_id),
		);
		const lacking = !person
			? "rel_id"
			: !(Number(height) > 0)
				? "height"
				: !(Number(weight) > 0)
					? "weight"
					: !questionnaires && "questionnaires";
		if (!person || lacking) return missing(call, lacking || "rel_id");
		Object.assign(person, { hgt: height, wgt: weight, questionnaires });
		return ok();
	},
	getQuestionnairesList: (call) =>
		ok({
			title: call.text(
				"A few questions about your health",
				"أسئلة قصيرة عن صحتك",
			),
			descp: call.text(
				"They help the provider to prepare.",
				"تساعد مقدم الرعاية على الاستعداد.",
			),
			quest: [
				{ id: "q1", name: call.text("Are you pregnant?", "هل أنتِ حامل؟") },
				{
					id: "q2",
					name: call.text("Do you have any allergies?", "هل لديك حساسية؟"),
				},
				{
					id: "q3",
					name: call.text(
						"Do you take medicines every day?",
						"هل تتناول أدوية بشكل يومي؟",
					),
				},
			],
		}),
};
