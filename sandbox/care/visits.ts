import type { Call } from "../call.ts";
import { type Reply, refuse } from "../reply.ts";
import type { Account, World } from "../world.ts";
import {
	clockTime,
	fromNow,
	longDay,
	minutesOf,
	plusDays,
	timeOf,
	today,
} from "./days.ts";
import { copies, type Provider, providers, type Words } from "./providers.ts";
import { joinedSlots, slotId, slotsOf } from "./slots.ts";

export const Status = {
	upcoming: 0,
	completed: 1,
	cancelled: 2,
	pending: 3,
} as const;

/** One of several people in a visit, and what it brings them, by its ids. */
export interface BookedPerson {
	rel_id: string;
	packages?: string[];
	tests?: string[];
	tasks?: string[];
}

/** More for the same people, or for others. */
export function joined(people: BookedPerson[], more: BookedPerson[] = []) {
	const all = [...people, ...more];
	return [...new Set(all.map(({ rel_id }) => rel_id))].map((rel_id) => {
		const own = all.filter((one) => one.rel_id === rel_id);
		return {
			rel_id,
			packages: own.flatMap(({ packages = [] }) => packages),
			tests: own.flatMap(({ tests = [] }) => tests),
			tasks: own.flatMap(({ tasks = [] }) => tasks),
		};
	});
}

interface Addition {
	items: [en: string, ar: string][];
	price: number;
	people: BookedPerson[];
	reason?: string;
	voice_note?: string;
}

export interface Visit {
	apnt_id: string;
	ref_id: string;
	account: string;
	rel_id: string;
	provider: Provider;
	prd_id: string;
	video: boolean;
	date: string;
	slt_tym: string;
	slt_id?: string;
	/** How long it lasts, where that is not its provider's usual time. */
	minutes?: number;
	/** How many times in a row it takes; one unless said. */
	slot_mul?: number;
	status: number;
	/** What was chosen: tests, tasks, treatments. */
	items: [en: string, ar: string][];
	price: number;
	paid: boolean;
	/** Everyone it is for, where several were booked together. */
	people?: BookedPerson[];
	/** Added to it, and not paid for yet. */
	more?: Addition;
	/** What was added last: its confirmation speaks of nothing else. */
	added?: Addition;
	/** The first visit of a series: the others that have a time, and how many have none yet. */
	series?: Visit[];
	later?: number;
	/** How often the card was charged. */
	charges?: number;
	/** Held for payment until then; no more once it is booked. */
	heldUntil?: number;
	reason: string;
	voice_note: string;
	addr: string | Words;
	lat?: string;
	lon?: string;
	files: { id: string; file_nme?: string; link?: string; date_time?: string }[];
	reports: Record<string, unknown>[];
	rating: number;
	/** How far a visit at home has come. */
	stage?: number;
	/** Where its provider is, once they have set out. */
	driver?: { lat: number; lon: number };
	cancelReason?: string;
	/** What came back when it was cancelled. */
	refund?: number;
	/** "wallet" or "card". */
	refundTo?: string;
	/** A doctor was asked for right away: it stands in no list until it has ended. */
	atOnce?: boolean;
	/** A lab has sent documents, and no page that explains them. */
	plainReports?: boolean;
	/** Some of the results are still awaited. */
	partly?: boolean;
	/** The doctor has left everything that a doctor can. */
	advised?: boolean;
	/** When it was booked, ended or cancelled, where that happened in this world. */
	changed?: number;
	/** The request that made it, as it came. */
	request?: Record<string, unknown>;
}

const HOLD = 10 * 60_000;

/** As it was typed; those of the world's own visits are known in both languages. */
export const addressOf = (call: Call, { addr }: Visit) =>
	typeof addr === "string" ? addr : call.text(...addr);

/** Minutes that a visit lasts. */
export const lengthOf = ({ provider, minutes, slot_mul = 1 }: Visit) =>
	minutes ?? provider.minutes * slot_mul;

export const endOf = (visit: Visit) =>
	timeOf(minutesOf(visit.slt_tym) + lengthOf(visit));

/** "11:00 AM – 12:00 PM" */
export const spanOf = (visit: Visit, arabic: boolean) =>
	[visit.slt_tym, endOf(visit)]
		.map((time) => clockTime(time, arabic))
		.join(" – ");

/** "Wednesday 23 December, 11:00 AM – 12:00 PM" */
export const whenOf = (visit: Visit, arabic: boolean) =>
	[longDay(visit.date, arabic), spanOf(visit, arabic)].join(
		arabic ? "، " : ", ",
	);

type Taking = Pick<
	Visit,
	"slt_id" | "slot_mul" | "provider" | "date" | "slt_tym"
>;

/** The ids of all times that a visit takes. */
const timesOf = ({ slt_id, slot_mul = 1, provider, date, slt_tym }: Taking) =>
	slt_id
		? Array.from({ length: slot_mul }, (_, part) =>
				part
					? slotId(
							provider.id,
							date,
							timeOf(minutesOf(slt_tym) + part * provider.minutes),
						)
					: slt_id,
			)
		: [];

export const overlap = (one: Taking, other: Taking) => {
	const times = timesOf(other);
	return timesOf(one).some((time) => times.includes(time));
};

interface Asked {
	/** Who asks: a time that they hold themselves and have not paid yet is theirs to take again. */
	by?: string;
	/** How many times in a row are wanted. */
	times?: number;
	/** The visit that shall move: it is not in its own way. */
	moved?: Visit;
}

/** Everyone's visits, and the times they take. */
export class Care {
	visits: Visit[] = [];
	/** Sessions that are paid for and still have no time: subscription and provider. */
	openSessions: Record<string, string> = { "7701": "2201" };
	/** How many they are, where it is more than one. */
	visitsLeft: Record<string, number> = {};
	/** The operator may vaccinate children at the full price, too. */
	insuredChildrenOnly = true;
	/** The series of an account that still have such sessions; one was there before the first booking. */
	openFor({ personal }: Account) {
		return Object.entries(this.openSessions).filter(
			([sub_id]) => (this.held(sub_id)?.account ?? "1001") === personal.uid,
		);
	}
	private extra: Provider[] = [];
	private last = 700_100;
	private seeded = new Set<string>();

	get providers(): Provider[] {
		return this.extra.length ? [...providers, ...this.extra] : providers;
	}

	find(id: unknown): Provider | undefined {
		return this.providers.find((provider) => provider.id === String(id));
	}

	nextId() {
		this.last += 1;
		return String(this.last);
	}

	taken({ by, moved }: Asked = {}) {
		const taken = new Set(
			this.visits
				.filter(
					(visit) =>
						visit !== moved &&
						visit.status === Status.upcoming &&
						(visit.heldUntil === undefined ||
							(visit.heldUntil > Date.now() && visit.account !== by)),
				)
				.flatMap(timesOf),
		);
		return (slot: string) => taken.has(slot);
	}

	slots(provider: Provider, day: string, asked: Asked = {}) {
		const { times = 1, moved } = asked;
		const slots = slotsOf(provider, day, this.taken(asked));
		return (times > 1 ? joinedSlots(slots, times) : slots).map((slot) =>
			slot.slt_id === moved?.slt_id ? { ...slot, available: false } : slot,
		);
	}

	hold(visit: Omit<Visit, "apnt_id" | "ref_id" | "heldUntil">): Visit {
		// Whoever takes their own time again has given the first attempt up.
		this.visits = this.visits.filter(
			(other) =>
				other.heldUntil === undefined ||
				other.account !== visit.account ||
				!overlap(other, visit),
		);
		const apnt_id = this.nextId();
		const held = {
			...visit,
			apnt_id,
			ref_id: `R${apnt_id}`,
			changed: Date.now(),
			heldUntil: Date.now() + HOLD,
		};
		this.visits.push(held);
		return held;
	}

	/** Screens send either id under either name. */
	held(id: unknown): Visit | undefined {
		return this.visits.find(
			({ ref_id, apnt_id }) => id && [ref_id, apnt_id].includes(String(id)),
		);
	}

	release(visit: Visit) {
		this.visits = this.visits.filter((other) => other !== visit);
	}

	/** Booked visits, the next one first, then the latest of the past. */
	of({ personal }: Account): Visit[] {
		this.seed(personal.uid);
		const order = (visit: Visit) =>
			Date.parse(`${visit.date}T${visit.slt_tym}Z`);
		const mine = this.visits.filter(
			({ account, heldUntil, atOnce }) =>
				account === personal.uid && heldUntil === undefined && !atOnce,
		);
		const ahead = (visit: Visit) =>
			visit.status === Status.upcoming || visit.status === Status.pending;
		return [
			...mine.filter(ahead).sort((a, b) => order(a) - order(b)),
			...mine
				.filter((visit) => !ahead(visit))
				.sort((a, b) => order(b) - order(a)),
		];
	}

	/** Long lists for tests. */
	fill({ providers = 0, appointments = 0, uid = "1001" }) {
		this.extra = copies(providers);
		for (let index = 0; index < appointments; index += 1)
			this.add(uid, {
				provider: `${2101 + (index % 24)}`,
				date: plusDays(today(), -1 - index),
				status: index % 7 ? Status.completed : Status.cancelled,
			});
	}

	private add(
		account: string,
		made: Partial<Omit<Visit, "provider">> & { provider: string },
	) {
		const provider = this.find(made.provider) ?? providers[0];
		const apnt_id = this.nextId();
		this.visits.push({
			apnt_id,
			ref_id: `R${apnt_id}`,
			account,
			rel_id: "0",
			prd_id: "ST11",
			video: true,
			date: today(),
			slt_tym: "10:00",
			status: Status.upcoming,
			items: [],
			price: provider.fee,
			paid: true,
			reason: "",
			voice_note: "",
			addr: "",
			files: [],
			reports: [],
			rating: 0,
			...made,
			provider,
		});
	}

	/** A life before the app was opened today. */
	private seed(uid: string) {
		if (this.seeded.has(uid)) return;
		this.seeded.add(uid);
		if (uid !== "1001") return;
		const day = (days: number) => plusDays(today(), days);
		const home = {
			video: false,
			addr: [
				"Al Olaya, Riyadh 12214, Saudi Arabia",
				"العليا، الرياض 12214، السعودية",
			] as Words,
			lat: "24.69",
			lon: "46.685",
		};
		const { completed, cancelled } = Status;
		const visits: Parameters<Care["add"]>[1][] = [
			{ provider: "2101", ...fromNow(30), reason: "Headache since yesterday" },
			{ provider: "2104", ...fromNow(0) },
			{
				provider: "2103",
				...home,
				prd_id: "ST01",
				date: day(2),
				slt_tym: "17:30",
			},
			{
				provider: "2311",
				...home,
				prd_id: "ST03",
				date: day(1),
				slt_tym: "10:00",
				items: [["Wound care", "العناية بالجروح"]],
				price: 165,
			},
			{
				provider: "2201",
				...home,
				prd_id: "ST02",
				date: day(6),
				slt_tym: "18:00",
				items: [["Back and neck pain", "آلام الظهر والرقبة"]],
			},
			{
				provider: "2109",
				date: day(-4),
				slt_tym: "20:30",
				status: completed,
				reason: "Headache since yesterday",
				advised: true,
			},
			{
				provider: "2421",
				...home,
				prd_id: "ST04",
				date: day(-9),
				slt_tym: "07:00",
				status: completed,
				items: [["Full check-up", "الفحص الشامل"]],
				price: 374,
			},
			{
				provider: "2312",
				...home,
				prd_id: "ST032",
				date: day(-16),
				slt_tym: "16:00",
				status: completed,
				items: [["Energy drip", "محلول الطاقة"]],
				price: 540,
			},
			{
				provider: "2201",
				...home,
				prd_id: "ST02",
				date: day(-23),
				slt_tym: "19:00",
				status: completed,
				items: [["Sports injuries", "إصابات الملاعب"]],
			},
			{
				provider: "2106",
				...home,
				prd_id: "ST01",
				date: day(-31),
				slt_tym: "11:30",
				status: completed,
			},
			{
				provider: "2105",
				date: day(-12),
				slt_tym: "09:30",
				status: cancelled,
				price: 115,
				refund: 115,
			},
			{
				provider: "2421",
				...home,
				prd_id: "ST04",
				date: day(-33),
				slt_tym: "08:00",
				status: completed,
				items: [["Full check-up", "الفحص الشامل"]],
				price: 748,
				people: ["0", "101"].map((rel_id) => ({
					rel_id,
					packages: ["751"],
				})),
				plainReports: true,
			},
			{
				provider: "2421",
				...home,
				prd_id: "ST044",
				date: day(-36),
				slt_tym: "09:00",
				status: completed,
				price: 0,
				plainReports: true,
			},
			...Array.from({ length: 9 }, (_, index) => ({
				provider: String(2107 + index),
				date: day(-40 - index * 13),
				slt_tym: "15:00",
				status: completed,
			})),
		];
		for (const visit of visits) this.add(uid, visit);
	}
}

export const careOf = (world: World) => world.keep("care", () => new Care());

export const isPast = ({ date, slt_tym }: Visit) => {
	const now = fromNow(0);
	return (
		date < now.date ||
		(date === now.date && minutesOf(slt_tym) < minutesOf(now.slt_tym))
	);
};

/** The visit that a request names, if it is the caller's own. */
export function ownVisit(call: Call, id: unknown = call.body?.apnt_id) {
	const care = careOf(call.world);
	const mine = care.of(call.account);
	const asked = care.held(id);
	const instant = asked?.atOnce && asked.account === call.account.personal.uid;
	return instant ? asked : mine.find(({ apnt_id }) => apnt_id === String(id));
}

export const noVisit = (call: Call): Reply =>
	refusal(
		call,
		1001,
		"This appointment was not found",
		"لم يتم العثور على هذا الموعد",
	);

/** Refusals carry two texts; calls differ in which one they show. */
export function refusal(
	call: Call,
	status: number,
	en: string,
	ar: string,
	extra: Record<string, unknown> = {},
): Reply {
	const desc = call.text(en, ar);
	return refuse(status, desc, { desc, ...extra });
}
