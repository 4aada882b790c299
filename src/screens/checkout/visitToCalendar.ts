import { addToCalendar } from "../../platform/calendar";
import type { Stores } from "../../stores";
import { serverNow } from "../../utility/clock";
import { secondsToSlot } from "../../utility/slotClock";

const MINUTE = 60_000;
const HALF_HOUR = 30;

/** Puts a booked visit into the phone's calendar, at the time that the servers have for it. */
export async function visitToCalendar(
	{ appointments }: Pick<Stores, "appointments">,
	apnt_id: string,
): Promise<boolean> {
	const { responce } = await appointments.multiPatientAppointmentHistory({
		value: apnt_id,
	});
	const visit = responce?.data;
	const seconds = visit ? secondsToSlot(visit) : Number.NaN;
	if (!visit || Number.isNaN(seconds)) return false;
	const start = Math.round((serverNow() + seconds * 1000) / MINUTE) * MINUTE;
	return addToCalendar({
		title: [visit.service_name, visit.e_info?.nme].filter(Boolean).join(" · "),
		start: new Date(start),
		end: new Date(start + (visit.slt_dur || HALF_HOUR) * MINUTE),
		place: visit.addr,
	});
}
