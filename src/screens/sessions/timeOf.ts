import type { AppointmentRecord } from "../../services/appointments";
import type { SessionRecord } from "../../services/programs";
import type { Slot } from "../../services/search";
import type { Stores } from "../../stores";
import { once } from "../../stores/flow";
import type { Day } from "../../utility/calendars";
import { sameId } from "../../utility/sameId";
import { isAt, newVisit, type Time } from "../search/newVisit";

interface Move extends Time {
	apnt_id?: string;
}

/** Whether a visit has the time that was asked for. */
async function standsAt({ appointments }: Stores, { apnt_id, ...time }: Move) {
	const { unanswered, message, responce } =
		await appointments.multiPatientAppointmentHistory({ value: apnt_id });
	if (unanswered) throw new Error(message);
	return (responce?.data && isAt(responce.data, time)) || undefined;
}

/** Moves a visit. Another time may be chosen while nobody knows what became of the first. */
export function mover(stores: Stores) {
	const sendOnce = once();
	return <Result extends { unanswered?: boolean }>(
		move: Move,
		send: () => Promise<Result>,
	) => sendOnce(send, () => standsAt(stores, move), move);
}

const tries = new Map<string, ReturnType<typeof once<AppointmentRecord>>>();

/** Books the next visit of a series. Its sheet may have been closed since a try that nobody has answered. */
export function bookNext(
	stores: Stores,
	series: SessionRecord,
	{ strt_tym, end_tym }: Slot,
	date: Day,
) {
	const { sub_id = "", utid, emp_id, eid } = series;
	const sendOnce = tries.get(sub_id) ?? once<AppointmentRecord>();
	tries.set(sub_id, sendOnce);
	const time = { date, strt_tym, end_tym };
	const find = newVisit(stores);
	const isNext = (visit: AppointmentRecord) =>
		sameId(visit.uid, emp_id) || sameId(visit.eid, eid);
	return sendOnce(
		() => stores.bookings.bookSlots({ ...time, sub_id }, utid),
		() => find(time, isNext),
	);
}
