import { _gotowithparams, navigationRef } from "../../navigation/service";
import type { Stores } from "../../stores";
import type { Booking } from "../../stores/bookings/state";
import { sameId } from "../../utility/sameId";
import { leaveBooking } from "../payment/leaveBooking";

const UPCOMING = 0;

/**
 * A time that is taken may be this patient's own: it was booked by an earlier try, whose
 * answer was lost. Opens that visit, and tells whether there is one.
 */
export async function showBooked(stores: Stores, own: Booking) {
	const { Slot } = own.doctorsBioData;
	const provider = own.doctorBio?.em?.uid;
	const patient =
		own.selectedPatientDetails.patientData ??
		stores.bookings.getSelectedPatient;
	if (!Slot || !provider) return false;
	const { response = [] } =
		await stores.appointments.getMultiPatientAppointments({ upcomming: true });
	const visit = response.find(
		({ uid, status, date, slt_tym, patientList = [] }) =>
			sameId(uid, provider) &&
			Number(status) === UPCOMING &&
			date === Slot.day &&
			slt_tym === Slot.strt_tym &&
			patientList.some(({ rel_id }) => sameId(rel_id, patient.rel_id)),
	);
	// Someone may have gone on to another page meanwhile.
	if (!visit || stores.bookings.current !== own) return false;
	leaveBooking(stores);
	_gotowithparams(navigationRef, "UpcomingScreen", { apnt_id: visit.apnt_id });
	return true;
}
