import type { Place } from "../../src/services/pharmacy";
import type { Account, World } from "../world.ts";
import { daysFromToday, plusDays, today } from "./days.ts";
import { headache } from "./findings.ts";
import { findMedicine, type Medicine, medicines } from "./medicines.ts";

/** What becomes of an order, by the prescription that it is made from. */
type Fate =
	| "accepted"
	/** The address to pay at comes a moment later. */
	| "accepted, then priced"
	| "nobody"
	| "NOMED"
	| "NOFLEET";

export interface Prescription {
	id: string;
	uid: string;
	rel_id: string;
	/** The visit that it comes from, where that took place in this world. */
	apnt_id?: string;
	doctor: string;
	day: string;
	lines: { medicine: Medicine; quantity: number }[];
	fate: Fate;
	/** To a pharmacy that calls the patient: it is not ordered here any more. */
	sent?: boolean;
	pickup: boolean;
	delivery: boolean;
}

/** The appointment that a prescription names. */
export const visitOf = ({ id, apnt_id }: Prescription) => apnt_id ?? `7${id}`;

export interface Order {
	id: string;
	prescription: Prescription;
	status: string;
	day: string;
	lines: { medicine: Medicine; quantity: number }[];
	/** The patient's insurance pays most of the medicines. */
	insured: boolean;
	mode: string;
	/** Where it is brought to. */
	place: Place;
	address: string;
	expiresAt: number;
	/** There is an address to pay at. */
	priced: boolean;
	charges: number;
	driver?: Place;
	rating?: { rating: number; reasons: string[]; comment: string };
	tickets: Record<string, unknown>[];
}

export interface CartLine {
	prd_id: string;
	qnty: number;
}

const pharmacyPlace: Place = [46.6845, 24.7085];
export const pharmacyName = ["Al Wurud Pharmacy", "صيدلية الورود"] as const;
export { pharmacyPlace };

const WAIT = 180;
const SHORT_WAIT = 8;
export const VALID_DAYS = 30;
const HOUSE: Place = [46.7062, 24.6945];

/** Whoever has an order in one of these cannot order the same again. */
const ended = ["CANCELLED", "NOPHARM", "NOMED", "NOFLEET", "EXPIRED"];
export const done = ["DELIVERED", "COMPLETED"];
/** Listed among the previous ones. */
export const closed = [...done, "CANCELLED", "EXPIRED"];
/** A pharmacy has accepted it, and nobody has paid yet. */
export const isToBePaid = ({ status }: Order) =>
	["ACCEPTED", "AWAITING_FOR_PAYMENT"].includes(status);
export const isLive = ({ status }: Order) =>
	!ended.includes(status) && !done.includes(status);

export const isExpired = ({ day }: Prescription) =>
	-daysFromToday(day) > VALID_DAYS;

const steps = {
	/** Milliseconds until a pharmacy answers. */
	answer: 6000,
	pack: 5000,
	ride: 2000,
	end: 6000,
};

export class Pharmacy {
	prescriptions: Prescription[] = [];
	orders: Order[] = [];
	/** Orders go on by themselves; tests move them. */
	manners = { alone: true, ...steps };
	requests: unknown[] = [];
	private readonly world: World;

	constructor(world: World) {
		this.world = world;
		this.fill();
	}

	prescribe(
		at: number,
		daysAgo: number,
		more: Partial<Prescription> = {},
	): Prescription {
		const two = [
			medicines[at % medicines.length],
			medicines[(at + 3) % medicines.length],
		];
		const made: Prescription = {
			id: String(61001 + this.prescriptions.length),
			uid: "1001",
			rel_id: ["0", "101", "102", "103"][at % 4],
			doctor: ["2101", "2105", "2113"][at % 3],
			day: plusDays(today(), -daysAgo),
			lines: two.map((medicine, index) => ({ medicine, quantity: 3 - index })),
			fate: "accepted",
			pickup: true,
			delivery: true,
			...more,
		};
		this.prescriptions.push(made);
		return made;
	}

	private fill() {
		const child = { rel_id: "101" };
		this.prescribe(1, 0, {
			...child,
			lines: [
				{ medicine: medicines[1], quantity: 2 },
				{ medicine: medicines[0], quantity: 3 },
				{ medicine: medicines[6], quantity: 1 },
			],
		});
		this.prescribe(2, 1, { fate: "accepted, then priced" });
		this.prescribe(3, 2, { fate: "nobody" });
		// After the last visit on video.
		this.prescribe(4, 4, {
			fate: "NOMED",
			doctor: "2109",
			lines: headache.lines,
		});
		this.prescribe(5, 4, { fate: "NOFLEET" });
		// She is insured.
		this.prescribe(6, 5, { rel_id: "103", delivery: false });
		this.prescribe(7, 6, { pickup: false, delivery: false });
		this.prescribe(8, 7, { uid: "1002", rel_id: "0" });
		for (let at = 0; at < 23; at += 1) {
			const status = ["COMPLETED", "CANCELLED", "EXPIRED"][at % 3];
			const made = this.prescribe(at, status === "EXPIRED" ? 40 + at : 9 + at);
			if (status !== "EXPIRED")
				this.make(made, { status, charges: Number(status === "COMPLETED") });
		}
	}

	private make(prescription: Prescription, more: Partial<Order> = {}): Order {
		const order: Order = {
			id: String(85001 + this.orders.length),
			prescription,
			status: "REQUESTED",
			day: prescription.day,
			lines: prescription.lines,
			insured: false,
			mode: "DELIVERY",
			place: HOUSE,
			address: "",
			expiresAt: 0,
			priced: false,
			charges: 0,
			tickets: [],
			...more,
		};
		this.orders.push(order);
		return order;
	}

	of(account: Account) {
		return this.prescriptions
			.filter(({ uid }) => uid === account.personal.uid)
			.sort((one, other) => other.day.localeCompare(one.day));
	}

	prescriptionOf(account: Account, id: unknown) {
		return this.of(account).find((one) => one.id === String(id));
	}

	orderOf(account: Account, id: unknown) {
		const order = this.find(id);
		return order?.prescription.uid === account.personal.uid ? order : undefined;
	}

	find(id: unknown) {
		return this.orders.find((one) => one.id === String(id));
	}

	/** What a prescription has become. */
	latest(prescription: Prescription) {
		return this.orders.findLast((one) => one.prescription === prescription);
	}

	order(
		prescription: Prescription,
		chosen: Pick<Order, "lines" | "insured" | "mode" | "place" | "address">,
	) {
		const alone = prescription.fate === "nobody" ? SHORT_WAIT : WAIT;
		const order = this.make(prescription, {
			...chosen,
			day: today(),
			expiresAt: Date.now() + alone * 1000,
		});
		this.later(order, "REQUESTED", this.manners.answer, () =>
			this.answer(order),
		);
		return order;
	}

	private answer(order: Order) {
		const { fate } = order.prescription;
		if (fate === "nobody") return;
		if (fate === "NOMED" || fate === "NOFLEET")
			return this.change(order, { status: fate });
		const priced = fate === "accepted";
		this.change(order, { status: "ACCEPTED", priced });
		if (!priced)
			this.later(order, "ACCEPTED", 4000, () =>
				this.change(order, { status: "ACCEPTED", priced: true }),
			);
	}

	/** Someone has its payment page in front of them. */
	showPayment(order: Order) {
		if (order.status === "ACCEPTED")
			this.change(order, { status: "AWAITING_FOR_PAYMENT" });
	}

	/** Once; false when there is nothing to pay for. */
	pay(order: Order): boolean {
		if (order.charges) return true;
		if (!isToBePaid(order)) return false;
		order.charges = 1;
		this.change(order, { status: "CONFIRMED" });
		this.later(order, "CONFIRMED", this.manners.pack, () => {
			this.change(order, { status: "PACKED" });
			this.later(order, "PACKED", this.manners.pack, () => this.ride(order, 0));
		});
		return true;
	}

	/** Brings a courier there, a stretch at a time; whoever fetches it does so by themselves. */
	private ride(order: Order, part: number) {
		if (order.mode === "PICKUP") {
			this.change(order, { status: "AWAITING_FOR_PICKUP" });
			return;
		}
		if (part > 1) {
			this.change(order, { status: "DELIVERED", driver: order.place });
			this.later(order, "DELIVERED", this.manners.end, () =>
				this.change(order, { status: "COMPLETED" }),
			);
			return;
		}
		const status = part ? "COURIER_INTRANSIST" : "COURIER_ASSIGNED";
		const [from, to] = [pharmacyPlace, order.place];
		const driver = [0, 1].map(
			(axis) => from[axis] + (to[axis] - from[axis]) * part,
		) as Place;
		this.change(order, { status, driver });
		this.later(order, status, this.manners.ride, () =>
			this.ride(order, part + 0.08),
		);
	}

	private later(order: Order, status: string, delay: number, step: () => void) {
		setTimeout(() => {
			const asItWas = order.status === status && this.find(order.id) === order;
			if (this.manners.alone && asItWas && pharmacyOf(this.world) === this)
				step();
		}, delay).unref();
	}

	/** First it is so, then the app hears of it; `quiet` leaves the second out. */
	change(
		order: Order,
		{ quiet, ...fields }: Partial<Order> & { quiet?: boolean },
	) {
		Object.assign(order, fields);
		if (quiet) return;
		this.world.tell("ORDER_STATUS_EVENT", {
			body: {
				status: order.status,
				payload: {
					order_id: order.id,
					...(order.driver && { driver_location: order.driver }),
					...(order.priced && { payment_url: this.paymentLink(order) }),
				},
			},
		});
	}

	/** Where the sandbox stands; the first request tells. */
	origin = "";

	paymentLink(order: Order) {
		if (!order.priced) return "";
		const { total, delivery, vat } = priceOf(order);
		const more = delivery ? `&delivery=${(delivery + vat).toFixed(2)}` : "";
		return `${this.origin}/pages/payment?ref=order-${order.id}&amount=${total.toFixed(2)}${more}`;
	}

	/** The wish list of an account, and what is in its cart. */
	shop(account: Account) {
		return this.world.keep(`shop-${account.personal.uid}`, () => ({
			wishes:
				account.personal.uid === "1001"
					? ["P-301", "P-302", "P-303"]
					: ([] as string[]),
			cart: [] as CartLine[],
		}));
	}
	/** What people went to pay for there. */
	shopOrders: { ref: string; total: number; paid: boolean }[] = [];
	shopOrder = (ref: unknown) =>
		this.shopOrders.find((order) => order.ref === ref);
}

const DELIVERY = 15;
const VAT = 0.15;

export function priceOf({ lines, mode, insured }: Order) {
	const medicines = lines.reduce(
		(sum, { medicine, quantity }) => sum + medicine.price * quantity,
		0,
	);
	const covered = insured ? medicines * 0.8 : 0;
	const delivery = mode === "PICKUP" ? 0 : DELIVERY;
	const vat = delivery * VAT;
	return {
		medicines,
		covered,
		delivery,
		vat,
		total: medicines - covered + delivery + vat,
	};
}

export const linesOf = (
	{ lines }: Prescription,
	products: { register_number?: unknown; quantity?: unknown }[],
) =>
	products.flatMap(({ register_number, quantity }) => {
		const medicine = findMedicine(register_number);
		const line = lines.find((one) => one.medicine === medicine);
		const count = Number(quantity);
		return line &&
			Number.isInteger(count) &&
			count > 0 &&
			count <= line.quantity
			? [{ medicine: line.medicine, quantity: count }]
			: [];
	});

export const pharmacyOf = (world: World) =>
	world.keep("pharmacy", () => new Pharmacy(world));
