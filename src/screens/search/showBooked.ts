import { _gotowithparams, navigationRef } from "../../navigation/service";
import type { AppointmentRecord } from "../../services/appointments";
import type { Stores } from "../../stores";
import type { Booking } from "../../stores/bookings/state";
import { sameId, samePerson } from "../../utility/sameId";
import { leaveBooking } from "../payment/leaveBooking";

const UPCOMING = 0;

/**
 * A time that is taken may be this patient's own: it was booked by an earlier try, whose
 * answer was lost. Opens that visit, and tells whether there is one.
 */
export async function showBooked(stores: Stores, own: Booking) {
	const { Slot } = own.doctorsBioData;
	const { em, hp } = own.doctorBio ?? {};
	/** Labs and nurses are booked by their company. */
	const isProvider = ({ uid, eid }: AppointmentRecord) =>
		em?.uid ? sameId(uid, em.uid) : sameId(eid, hp?.eid);
	const { getSelectedPatient: chosen } = stores.bookings;
	const patient =
		own.selectedPatientDetails.patientData ??
		(chosen.rel_id ? chosen : stores.authentication.getProfileData);
	if (!Slot) return false;
	const { response = [] } =
		await stores.appointments.getMultiPatientAppointments({ upcomming: true });
	const visit = response.find(
		(one) =>
			isProvider(one) &&
			Number(one.status) === UPCOMING &&
			one.date === Slot.day &&
			one.slt_tym === Slot.strt_tym &&
			one.patientList?.some((person) => samePerson(person, patient)),
	);
	// Someone may have gone on to another page meanwhile.
	if (!visit || stores.bookings.current !== own) return false;
	leaveBooking(stores);
	_gotowithparams(navigationRef, "UpcomingScreen", { apnt_id: visit.apnt_id });
	return true;
}
