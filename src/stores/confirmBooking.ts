import { storage } from "../platform/storage";
import type { ConfirmationRecord } from "../services/bookings";
import type { ServicesType } from "../utility/enums";
import type { Stores } from ".";
import { kindOf } from "./bookings/kinds";
import { UNANSWERED } from "./forms";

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
	service?: ServicesType;
	slotFirst: boolean;
	referred: boolean;
	/** To a visit that stands already. */
	adds: boolean;
	/** To a family doctor, whatever was booked before. */
	subscription?: string;
}

function booked({ bookings, familyDoctor }: Stores): Booked {
	return {
		id: bookings.bookingId,
		source: bookings.trackingIdSource,
		service: bookings.service,
		// A refill's time comes first as well, and yet it is confirmed as any consultation.
		slotFirst: bookings.getNewDoctorFlow && !bookings.getforPharamacy,
		referred: bookings.getinsuranceReferalFlow,
		adds: bookings.isAddmore,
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

	const kind = kindOf(service);
	const hub = referred ? kind.referral : (slotFirst && kind.slotFirst) || kind;
	const asked =
		hub?.confirm?.(bookings, { ref_id, source }) ??
		bookings.postBookAppointment({ bookingid: ref_id, source });
	const answer = (await asked) as Confirmed & { data?: ConfirmationRecord };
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
	if (!answer.error)
		await forgetUnconfirmed(nameOf(booking)).catch(() => undefined);
	return answer;
}

// The app or the session may end while someone pays. What has been paid by then is confirmed at the next start or sign-in.

const KEY = "unconfirmed_bookings";

/** For so long a bank may still be at it: until then "not paid" is not the last word. */
const SETTLES = 3_600_000;

interface Kept {
	uid: string;
	/** When its payment was opened. */
	at: number;
	booking: Booked;
}

const nameOf = ({ id, subscription }: Pick<Booked, "id" | "subscription">) =>
	id ?? subscription;

let written: Promise<unknown> = Promise.resolve();
/** One after the other: each begins with what the one before has left. */
function change(step: (kept: Kept[]) => Kept[]) {
	const next = written.then(async () =>
		storage.setJson(KEY, step((await storage.readJson<Kept[]>(KEY)) ?? [])),
	);
	written = next.catch(() => undefined);
	return next;
}

export async function keepUnconfirmed(stores: Stores, id?: string) {
	const uid = stores.authentication.personalData?.uid;
	// A subscription is the only thing to pay for that is not a booking yet.
	const subscription = id
		? undefined
		: stores.familyDoctor.subscription_id || undefined;
	const name = id || subscription;
	if (!uid || !name) return;
	const booking = { ...booked(stores), id, subscription };
	await change((kept) => [
		...kept.filter((one) => nameOf(one.booking) !== name),
		{ uid, at: Date.now(), booking },
	]);
}

/** By the id of a booking or a subscription. */
export const forgetUnconfirmed = (id?: string) =>
	change((kept) => kept.filter(({ booking }) => nameOf(booking) !== id));

/** Whoever signs out on purpose leaves nothing behind. */
export const forgetUnconfirmedOf = (uid?: string) =>
	change((kept) => kept.filter((one) => one.uid !== uid));

/** Asks for each; what is neither confirmed nor refused for good waits for another time. Tells what was confirmed last. */
export async function confirmInterrupted(
	stores: Stores,
): Promise<ConfirmationRecord | undefined> {
	await written;
	const { uid } = stores.authentication.personalData ?? {};
	const kept = (await storage.readJson<Kept[]>(KEY)) ?? [];
	let confirmed: ConfirmationRecord | undefined;
	for (const { at, booking } of kept.filter((one) => one.uid === uid)) {
		const { error, status, record } = await ask(stores, booking);
		// Nor is it an answer that the session has ended.
		if (stores.authentication.sessionExpired) break;
		const refused = error && status !== UNANSWERED;
		if (!error || (refused && Date.now() - at > SETTLES))
			await forgetUnconfirmed(nameOf(booking));
		// Of a visit that stood before, it is no news that it is booked: perhaps nothing more was paid for.
		if (!error && !booking.adds) confirmed = record;
	}
	if (!confirmed) return undefined;
	stores.bookings.setAppointmentListStatus(true);
	stores.bookings.setrefreshRecentList(true);
	stores.common.refreshList = true;
	return confirmed;
}
