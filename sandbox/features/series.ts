import type {
	SeriesSession,
	SessionSeriesDetails,
	SessionTaskItem,
} from "../../src/services/homeCare";
import type { Slot } from "../../src/services/search";
import type { Call, Handler, Handlers } from "../call.ts";
import { clockTime, longDay, plusDays } from "../care/days.ts";
import { nurseTasks } from "../care/products.ts";
import { careOf, refusal, Status } from "../care/visits.ts";
import { ok } from "../reply.ts";
import { missing, notesOf, payable, taken } from "./bookings.ts";
import { currency, taskOf } from "./catalogue.ts";
import { allTasks, countedSessions, itemsOf, sessionPrice } from "./search.ts";

/** Far from Riyadh fewer nurses come, and for less. */
const near = ({ lat }: { lat?: unknown }) =>
	!Number(lat) || Math.abs(Number(lat) - 24.7) < 1;

const providerOf = (call: Call, { emp_id, eid }: Record<string, unknown>) =>
	careOf(call.world).providers.find(({ id, kind, facility }) =>
		emp_id
			? id === String(emp_id)
			: kind === "nurse" && facility.eid === String(eid),
	);

const nameOf = (call: Call, index: number) =>
	call.text(`Visit ${index + 1}`, `الزيارة ${index + 1}`);

/** Every other day from the first one on, each without a time of its own yet. */
const details: Handler = (call) => {
	const { body = {} } = call;
	const provider = providerOf(call, body);
	const count = Number(body.sesn_id);
	if (!provider) return missing(call, body.emp_id ? "emp_id" : "eid");
	if (!(count > 0)) return missing(call, "sesn_id");
	if (!body.date) return missing(call, "date");
	const care = careOf(call.world);
	const by = call.guest?.personal.uid;
	const slotsOn = (day: string) => care.slots(provider, day, { by });
	const first = slotsOn(body.date);
	const tapped = first.find(({ strt_tym }) => strt_tym === body.strt_tym);
	const session = (index: number): SeriesSession => {
		const date = plusDays(body.date, index * 2);
		return {
			sesn_id: String(index + 1),
			timng_lbl: nameOf(call, index),
			date,
			strt_tym: "",
			end_tym: "",
			slot: slotsOn(date),
		};
	};
	return ok({
		sessn_count_lbl: countedSessions(call, count),
		shw_all_slts: count > 1,
		visit_title: call.text(
			"Choose the times of all visits now",
			"اختر مواعيد جميع الزيارات الآن",
		),
		actv_sesn: {
			...session(0),
			...(tapped?.available && {
				strt_tym: tapped.strt_tym,
				end_tym: tapped.end_tym,
				slct_slt_id: tapped.slt_id,
			}),
		},
		...(count > 1 && {
			upcmg_sesn: Array.from({ length: count - 1 }, (_, index) =>
				session(index + 1),
			),
		}),
	} satisfies SessionSeriesDetails);
};

interface Asked {
	date: string;
	strt_tym: string;
}

/** Who has the time by now: it is told which of the visits is meant. */
const gone = (call: Call, { date, strt_tym }: Asked, index: number) => {
	const when = `${longDay(date, call.arabic)}, ${clockTime(strt_tym, call.arabic)}`;
	const text = call.text(
		`${nameOf(call, index)} (${when}) has just been taken`,
		`حُجز موعد ${nameOf(call, index)} للتو (${when.replace(",", "،")})`,
	);
	return { ...taken(call), message: text, desc: text };
};

const subscribe =
	(prd_id: string, plan: "sess_id" | "sess_num"): Handler =>
	(call) => {
		const { account, body = {} } = call;
		const lacking = ["lat", "lon", "rel_id", plan].find(
			(field) => !body[field],
		);
		if (lacking) return missing(call, lacking);
		const provider = providerOf(call, body);
		if (!provider) return missing(call, "provider");
		const sessions: Asked[] = body.sessions ?? [];
		const count = Number(body[plan]);
		if (!sessions.length || sessions.length > count)
			return missing(call, "sessions");
		const items = itemsOf(allTasks, body.tasks);
		if (plan === "sess_num" && !items.length) return missing(call, "tasks");

		const care = careOf(call.world);
		const by = account.personal.uid;
		const slots: Slot[] = [];
		for (const [index, asked] of sessions.entries()) {
			const slot = care
				.slots(provider, asked.date, { by })
				.find(({ strt_tym }) => strt_tym === asked.strt_tym);
			if (
				!slot?.available ||
				slots.some(({ slt_id }) => slt_id === slot.slt_id)
			)
				return gone(call, asked, index);
			slots.push(slot);
		}
		const price = sessionPrice(provider, items, count);
		const [first, ...others] = slots.map((slot, index) =>
			care.hold({
				account: by,
				rel_id: String(body.rel_id),
				provider,
				prd_id,
				video: false,
				date: sessions[index].date,
				slt_tym: slot.strt_tym,
				slt_id: String(slot.slt_id),
				status: Status.upcoming,
				items: items.map(({ name }) => name),
				price,
				paid: false,
				...notesOf(body),
				addr: String(body.locality || ""),
				lat: body.lat,
				lon: body.lon,
				rating: 0,
				request: body,
			}),
		);
		first.series = others;
		first.later = count - slots.length;
		return ok(payable(call, first, price * count));
	};

export const series: Handlers = {
	nurseSesnTaskList(call) {
		const list = nurseTasks[call.body?.prd_id];
		if (!list)
			return refusal(
				call,
				1001,
				"This service is not offered here",
				"هذه الخدمة غير متاحة هنا",
			);
		const cheapest = Math.min(
			...careOf(call.world)
				.providers.filter(({ kind }) => kind === "nurse")
				.map(({ fee }) => fee),
		);
		const offered = near(call.body) ? list : list.slice(0, 1);
		return ok(
			offered.map((task) => ({
				...taskOf(call, task),
				// Nobody comes for the treatment's price alone.
				starting_price: `${cheapest + task.price} ${currency(call)}`,
			})) satisfies SessionTaskItem[],
		);
	},
	sessionDetail: details,
	physioSessionDetails: details,
	nurseSubscrbSlot: subscribe("ST034", "sess_num"),
	physioSubscrbSlot: subscribe("ST02", "sess_id"),
};
