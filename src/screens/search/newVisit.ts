import type { AppointmentRecord } from "../../services/appointments";
import type { Stores } from "../../stores";
import { heard } from "../../stores/flow";
import type { Day } from "../../utility/calendars";

export interface Time {
	date?: Day;
	strt_tym?: string;
}

const UPCOMING = 0;

/** Whether a visit has the time that was asked for. */
export const isAt = (visit: AppointmentRecord, { date, strt_tym }: Time) =>
	visit.date === date && visit.slt_tym === strt_tym;

/**
 * Finds a visit that has been booked since this was called. Others may have the same time,
 * even the same person with the same company: what stood before, the home's cards tell.
 */
export function newVisit({ appointments, pharmacy }: Stores) {
	const stood = pharmacy.recentOrders.map(({ apnt_id }) => apnt_id);
	return async (time: Time, isIt: (visit: AppointmentRecord) => boolean) => {
		const visits = heard(
			await appointments.getMultiPatientAppointments({ upcomming: true }),
		);
		return visits?.find(
			(visit) =>
				visit.status === UPCOMING &&
				!stood.includes(visit.apnt_id) &&
				isAt(visit, time) &&
				isIt(visit),
		);
	};
}
