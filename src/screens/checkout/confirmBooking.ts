import type { ConfirmationRecord } from "../../services/bookings";
import type { Stores } from "../../stores";
import { ServicesType as Service } from "../../utility/enums";

export interface Confirmed {
	error: boolean;
	message?: string;
	record?: ConfirmationRecord;
}

/**
 * Asks the servers for the booking that has been paid, or that costs nothing. Each
 * kind of booking has a call of its own; asked again, it answers the same.
 */
export async function confirmBooking({
	bookings,
	familyDoctor,
}: Pick<Stores, "bookings" | "familyDoctor">): Promise<Confirmed> {
	if (familyDoctor.getFamilyDocBookingStatus) {
		const { error, message, response } = await familyDoctor.packagePostbook({
			sub_id: familyDoctor.subscription_id,
		});
		return { error, message, record: response };
	}

	const { bookingId: ref_id, trackingIdSource: source, service } = bookings;
	const byId = { bookingid: ref_id, source };
	const slotFirst = bookings.getNewDoctorFlow;
	const home = service === Service.HOME_VISIT_PROVIDER;

	function referred() {
		if (service === Service.LAB_TECHNICIAN)
			return bookings.insRefPostBookApi({ ref_id });
		return home
			? bookings.multipostBookAppointment({ ref_id, source }, true)
			: bookings.postBookAppointment(byId);
	}

	function direct() {
		if (service === Service.VIDEO_CONSULTATION && !slotFirst)
			return bookings.videopostBookAppointment({ ref_id });
		switch (service) {
			case Service.CAREGIVER:
				return bookings.careGiverConfirmation({ ref_id });
			case Service.MULTI_LAB:
			case Service.HOME_VISIT_PROVIDER:
				return bookings.multipostBookAppointment({ ref_id, source }, home);
			case Service.COVID_VACCINE:
				return bookings.vaccinepostBookAppointment({ ref_id, source });
			case Service.BLOOD_DONATION:
				return bookings.postBookBdp({ ref_id });
			case Service.KIDS_VACCINATION:
				return bookings.kvsPostBookAppointment({ ref_id });
			case Service.PHARMA_ECOMMERCE:
				return bookings.pharmacyBookConfirmation({ ref_id });
			case Service.PHYSIOTHERAPIST_SESSION:
			case Service.NURSE_SESSION:
				return bookings.postBookSlot({ ref_id }, service);
			default:
				return slotFirst
					? bookings.postBookSlot({ ref_id }, service)
					: bookings.postBookAppointment(byId);
		}
	}

	const answer = (await (bookings.getinsuranceReferalFlow
		? referred()
		: direct())) as Confirmed & { data?: ConfirmationRecord };
	return { ...answer, record: answer.data };
}
