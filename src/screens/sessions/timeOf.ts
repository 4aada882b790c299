import type { AppointmentRecord } from "../../services/appointments";
import type { SessionRecord } from "../../services/programs";
import type { Stores } from "../../stores";
import type { Day } from "../../utility/calendars";
import { sameId } from "../../utility/sameId";

interface Time {
	date: Day;
	strt_tym?: string;
}

const UPCOMING = 0;
const isAt = (visit: AppointmentRecord, { date, strt_tym }: Time) =>
	visit.date === date && visit.slt_tym === strt_tym;

/** Whether a visit has the time that was asked for. */
export async function standsAt(
	{ appointments }: Stores,
	{ apnt_id, ...time }: Time & { apnt_id?: string },
) {
	const { error, message, responce } =
		await appointments.multiPatientAppointmentHistory({ value: apnt_id });
	if (error) throw new Error(message);
	return (responce?.data && isAt(responce.data, time)) || undefined;
}

/** The visit of a series that was booked for this time, if it was. */
export async function findNext(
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
