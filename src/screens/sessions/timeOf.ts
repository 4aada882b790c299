import type { AppointmentRecord } from "../../services/appointments";
import type { SessionRecord } from "../../services/programs";
import type { Slot } from "../../services/search";
import type { Stores } from "../../stores";
import { once } from "../../stores/flow";
import type { Day } from "../../utility/calendars";
import { sameId } from "../../utility/sameId";

interface Time {
	date: Day;
	strt_tym?: string;
}

interface Move extends Time {
	apnt_id?: string;
}

const UPCOMING = 0;
const isAt = (visit: AppointmentRecord, { date, strt_tym }: Time) =>
	visit.date === date && visit.slt_tym === strt_tym;

/** Whether a visit has the time that was asked for. */
async function standsAt({ appointments }: Stores, { apnt_id, ...time }: Move) {
	const { error, message, responce } =
		await appointments.multiPatientAppointmentHistory({ value: apnt_id });
	if (error) throw new Error(message);
	return (responce?.data && isAt(responce.data, time)) || undefined;
}

/**
 * Moves a visit. Another time may be chosen while nobody knows what became of the first:
 * it has been moved when it stands at the one that is wanted now.
 */
export function mover(stores: Stores) {
	const sendOnce = once();
	let wanted: Move;
	return <Result extends { unanswered?: boolean }>(
		move: Move,
		send: () => Promise<Result>,
	) => {
		wanted = move;
		return sendOnce(send, () => standsAt(stores, wanted));
	};
}

/** The visit of a series that was booked for this time, if it was. */
async function findNext(
	{ appointments }: Stores,
	{ emp_id, eid }: SessionRecord,
	time: Time,
) {
	const { error, message, response } =
		await appointments.getMultiPatientAppointments({ upcomming: true });
	if (error) throw new Error(message);
	return response?.find(
		(visit) =>
			visit.status === UPCOMING &&
			isAt(visit, time) &&
			(sameId(visit.uid, emp_id) || sameId(visit.eid, eid)),
	);
}

const tries = new Map<string, ReturnType<typeof once<AppointmentRecord>>>();

/** Books the next visit of a series. Its sheet may have been closed since a try that nobody has answered. */
export function bookNext(
	stores: Stores,
	series: SessionRecord,
	{ strt_tym, end_tym }: Slot,
	date: Day,
) {
	const { sub_id = "", utid } = series;
	const sendOnce = tries.get(sub_id) ?? once<AppointmentRecord>();
	tries.set(sub_id, sendOnce);
	const time = { date, strt_tym, end_tym };
	return sendOnce(
		() => stores.bookings.bookSlots({ ...time, sub_id }, utid),
		() => findNext(stores, series, time),
	);
}
