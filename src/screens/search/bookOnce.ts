import { _gotowithparams, navigationRef } from "../../navigation/service";
import type { AppointmentRecord } from "../../services/appointments";
import type { Stores } from "../../stores";
import type { Booking } from "../../stores/bookings/state";
import { findSoon, heard, once } from "../../stores/flow";
import { UNANSWERED } from "../../stores/forms";
import { sameId } from "../../utility/sameId";
import { leaveBooking } from "../payment/leaveBooking";
import { newVisit } from "./newVisit";

type FindVisit = ReturnType<typeof newVisit>;

/** Looks for what is being booked now, whatever is chosen later. Answers what opens it. */
function finder(stores: Stores, own: Booking, find: FindVisit) {
	const { authentication, pharmacy } = stores;
	const open =
		(name: "UpcomingScreen" | "WaitingToAccept", params: object) => () => {
			leaveBooking(stores);
			_gotowithparams(navigationRef, name, params);
		};

	/** A doctor right now has no time, and stands only among what is going on. */
	const requests = () =>
		pharmacy.ongoingOrders.filter(
			({ type_of_booking }) => type_of_booking === "INSTANT",
		);
	const earlier = requests().map(({ apnt_id }) => apnt_id);
	async function findRequest() {
		heard(await pharmacy.getRecentOrdersList({ upcomming: true }));
		const made = requests().find(({ apnt_id }) => !earlier.includes(apnt_id));
		return made && open("WaitingToAccept", { app_id: made.apnt_id });
	}

	const { Slot } = own.doctorsBioData;
	const { em, hp } = own.doctorBio ?? {};
	/** Labs and nurses are booked by their company, and who renews a prescription is not told before. */
	const isProvider = ({ uid, eid, stid }: AppointmentRecord) =>
		em?.uid
			? sameId(uid, em.uid)
			: own.forPharamacy
				? sameId(stid, own._serviceId)
				: sameId(eid, hp?.eid);
	const { peopleOf, selectedPatientDetails, selectedPatientInfo: fixed } = own;
	const { rel_id } =
		selectedPatientDetails.patientData ??
		(fixed.fn || own.isForInsuranceReferal
			? fixed
			: (authentication.getProfileData ?? {}));
	const people = Object.values(peopleOf).flat();
	if (!people.length && rel_id) people.push(rel_id);
	/** Whom a referral or a follow-up is for, perhaps only the servers know. */
	const isFor = ({ patientList = [] }: AppointmentRecord) =>
		!people.length ||
		patientList.some((one) => people.some((id) => sameId(id, one.rel_id)));
	const time = { date: Slot?.day, strt_tym: Slot?.strt_tym };
	async function findVisit() {
		const visit = await find(time, (one) => isProvider(one) && isFor(one));
		return visit && open("UpcomingScreen", { apnt_id: visit.apnt_id });
	}

	if (own.instuntconsultation_prd_id) return findRequest;
	return Slot ? findVisit : async () => undefined;
}

interface Tries {
	sendOnce: ReturnType<typeof once<() => void>>;
	/** Among what has been booked since the first of them. */
	find: FindVisit;
	/** Looks for what the latest of them may have booked. */
	look: ReturnType<typeof finder>;
}
const tries = new WeakMap<Booking, Tries>();

/**
 * Books, unless an earlier try of this booking has done so already, and only its answer
 * was lost: then `found` opens what was booked, in place of a result.
 */
export function bookOnce<
	Result extends { status?: number | boolean; dataStatus?: number },
>(stores: Stores, own: Booking, send: () => Promise<Result>) {
	const { sendOnce, find } = tries.get(own) ?? {
		sendOnce: once<() => void>(),
		find: newVisit(stores),
	};
	const look = finder(stores, own, find);
	tries.set(own, { sendOnce, find, look });
	return sendOnce(async () => {
		const answer = await send();
		// Where `status` tells only whether it went well, this is the server's own.
		const { dataStatus = answer.status } = answer;
		return { ...answer, unanswered: dataStatus === UNANSWERED };
	}, look);
}

/**
 * For a payment that failed: the card may have been charged all the same. Before this
 * booking is sent again, also for another time, the visit is looked for.
 */
export function lookFirst(own: Booking) {
	const tried = tries.get(own);
	if (!tried) return;
	// Nearly always the card was declined: that nobody can tell keeps no one from another try.
	const sendOnce = once(() => findSoon(tried.look));
	tries.set(own, { ...tried, sendOnce });
}
