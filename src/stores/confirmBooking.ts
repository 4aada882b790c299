import { storage } from "../platform/storage";
import type { ConfirmationRecord } from "../services/bookings";
import { ServicesType as Service } from "../utility/enums";
import type { Stores } from ".";

export interface Confirmed {
	error: boolean;
	status?: number;
	message?: string;
	record?: ConfirmationRecord;
}

/** What a confirmation has to know of its booking. */
interface Booked {
	id?: string;
	source?: unknown;
	service?: number;
	slotFirst: boolean;
	referred: boolean;
	/** To a family doctor, whatever was booked before. */
	subscription?: string;
}

const UNANSWERED = 3000;

function booked({ bookings, familyDoctor }: Stores): Booked {
	const { service } = bookings;
	// A refill's time comes first as well, and yet it is confirmed as any consultation.
	const slotFirst = bookings.getNewDoctorFlow && !bookings.getforPharamacy;
	return {
		id: bookings.bookingId,
		source: bookings.trackingIdSource,
		// The hub of the sessions has booked it.
		service:
			slotFirst && service === Service.PHYSIOTHERAPIST
				? Service.PHYSIOTHERAPIST_SESSION
				: service,
		slotFirst,
		referred: bookings.getinsuranceReferalFlow,
		...(familyDoctor.getFamilyDocBookingStatus && {
			// The id is that of a booking before it.
			id: undefined,
			subscription: familyDoctor.subscription_id,
		}),
	};
}

/** Each kind of booking is confirmed by the hub that has booked it. */
async function askHub(
	{ bookings, familyDoctor }: Stores,
	{ id: ref_id, source, service, slotFirst, referred, subscription }: Booked,
): Promise<Confirmed> {
	if (subscription !== undefined) {
		const { error, status, message, response } =
			await familyDoctor.packagePostbook({ sub_id: subscription });
		return { error, status, message, record: response };
	}

	const byId = { bookingid: ref_id, source };
	const home = service === Service.HOME_VISIT_PROVIDER;

	function ofReferral() {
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

	const answer = (await (referred ? ofReferral() : direct())) as Confirmed & {
		data?: ConfirmationRecord;
	};
	return { ...answer, record: answer.data };
}

async function ask(stores: Stores, booking: Booked): Promise<Confirmed> {
	const answer = await askHub(stores, booking);
	// Some calls tell no status at all when nothing has come.
	return answer.error
		? { ...answer, status: answer.status ?? UNANSWERED }
		: answer;
}

/**
 * Asks the servers for the booking that has been paid, or that costs nothing. Asked
 * again, they answer the same.
 */
export async function confirmBooking(stores: Stores): Promise<Confirmed> {
	const booking = booked(stores);
	const answer = await ask(stores, booking);
	if (!answer.error) forgetUnconfirmed(booking.id).catch(() => undefined);
	return answer;
}

// The app may end while someone pays. What has been paid by then is confirmed at the next start.

const KEY = "unconfirmed_booking";

interface Kept {
	uid: string;
	booking: Booked;
}

export async function keepUnconfirmed(stores: Stores, id?: string) {
	const uid = stores.authentication.personalData?.uid;
	// A subscription is the only thing to pay for that is not a booking yet.
	const subscription = id
		? undefined
		: stores.familyDoctor.subscription_id || undefined;
	if (!uid || !(id || subscription)) return;
	const booking = { ...booked(stores), id, subscription };
	await storage.setJson(KEY, { uid, booking } satisfies Kept);
}

/** Without an id: whatever it is. */
export async function forgetUnconfirmed(id?: string) {
	const kept = id && (await storage.readJson<Kept>(KEY));
	if (!kept || kept.booking.id === id) await storage.remove(KEY);
}

/** Sends it once; only without any answer it waits for another start. Tells what was confirmed. */
export async function confirmInterrupted(
	stores: Stores,
): Promise<ConfirmationRecord | undefined> {
	const kept = await storage.readJson<Kept>(KEY);
	if (!kept) return undefined;
	const { uid, booking } = kept;
	if (uid !== stores.authentication.personalData?.uid) {
		await forgetUnconfirmed();
		return undefined;
	}
	const { error, status, record } = await ask(stores, booking);
	if (status !== UNANSWERED) await forgetUnconfirmed(booking.id);
	if (error) return undefined;
	stores.bookings.setAppointmentListStatus(true);
	stores.bookings.setrefreshRecentList(true);
	stores.common.refreshList = true;
	return record;
}
