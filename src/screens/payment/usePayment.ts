import { useIsFocused } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useEffect, useRef, useState } from "react";
import type { RouteParams } from "../../navigation/params";
import { _goto, _gotowithparams } from "../../navigation/service";
import { pagesOf } from "../../stores/bookingPages";
import type { Booking } from "../../stores/bookings/state";
import {
	confirmBooking,
	forgetUnconfirmed,
	keepUnconfirmed,
} from "../../stores/confirmBooking";
import { useStores } from "../../stores/context";
import { UNANSWERED } from "../../stores/forms";
import { LOG_EVENT } from "../../utility/analytics";
import { ServicesType as Service } from "../../utility/enums";
import { languagePart } from "../../utility/webAddress";
import { backToResults } from "../search/backToResults";
import { lookFirst } from "../search/bookOnce";
import { leaveBooking, leaveToBelow } from "./leaveBooking";
import { consultationIn, isTerms, outcomeOf } from "./outcome";

/** "leaving": it has an outcome, and no press or address changes that. */
type Phase = "paying" | "asking" | "leaving";

/** Takes a booking from its payment page to whatever becomes of it, once. */
export function usePayment(
	navigation: StackNavigationProp<RouteParams>,
	{
		paymentUrl = "",
		bookingid,
		ref_id,
		isPharmacy,
		isOrder,
		alone,
	}: NonNullable<RouteParams["Payment"]>,
) {
	const stores = useStores();
	const { authentication, bookings, familyDoctor, patients, pharmacy, talvo } =
		stores;
	const focused = useIsFocused();
	/** What is opened over the page may choose another service. */
	const [ofOrder] = useState(
		() => isOrder || bookings.service === Service.PHARMACY,
	);
	const [address] = useState(
		() => paymentUrl + languagePart(talvo.getLanguage),
	);
	const [phase, setPhase] = useState<Phase>(paymentUrl ? "paying" : "leaving");
	const [attempt, setAttempt] = useState(0);
	const reading = useRef(false);
	const settled = useRef(false);
	const lastSeen = useRef("");

	useEffect(() => {
		patients.setRefreshPatientStatus(true);
	}, [patients]);

	/** What the shop sells holds no time that could be given back, and is ordered once it is paid for. */
	const ofVisit = !ofOrder && !isPharmacy;
	/** Of a doctor right now no confirmation is asked for. */
	const isConfirmed = () => ofVisit && !bookings.instuntconsultation_prd_id;

	// Another booking that was made over the page was kept in its place.
	// biome-ignore lint/correctness/useExhaustiveDependencies: as the booking is when its page comes to the front
	useEffect(() => {
		if (focused && !settled.current && paymentUrl && isConfirmed())
			keepUnconfirmed(stores, bookingid).catch(() => undefined);
	}, [focused]);

	const forget = () =>
		forgetUnconfirmed(bookingid ?? familyDoctor.subscription_id).catch(
			() => undefined,
		);

	function settle() {
		settled.current = true;
		setPhase("leaving");
	}

	function toConfirmation(subscription: boolean) {
		familyDoctor.setFamilyDocBookingStatus(subscription);
		bookings.setConsultDoctor(false);
		bookings.setWeightLoss(false);
		bookings.setConsultPatient({});
		bookings.setMedicalPresc({});
		_goto(navigation, "NewConfirmation", true);
	}

	function paid(page: string) {
		settle();
		LOG_EVENT("event_payment_success", { bookingId: bookingid });
		goOn(page);
	}

	function goOn(page: string) {
		bookings.setAppointmentListStatus(true);
		if (ofOrder) {
			pharmacy.isFromDashboard = false;
			if (bookingid) pharmacy.setOrderId(bookingid);
			return _gotowithparams(navigation, "OrderSuccessScreen", {
				order_id: bookingid,
			});
		}
		bookings.bookingId = bookingid;
		if (bookings.instuntconsultation_prd_id) {
			const app_id = consultationIn(page) || bookingid;
			navigation.navigate("WaitingToAccept", { app_id });
		} else toConfirmation(page.includes("family=true"));
	}

	/** The same ways back as from a time that was taken meanwhile. */
	function chooseAgain() {
		settle();
		// An order has no times to choose from. It can be paid for from its card.
		if (ofOrder) return leave();
		forget();
		const pages = pagesOf(bookings, navigation.getState().routes);
		const checkout = pages.find(({ name }) => name === "CommonPatientDetails");
		const timed =
			checkout ??
			pages.find(
				({ name }) => name === "SearchResults" || name === "SelectLab",
			);
		// A subscription, a doctor right now, what comes with another visit or was sold by a web page has no time.
		if (
			!bookingid ||
			!timed ||
			bookings.isAddmore ||
			bookings.instuntconsultation_prd_id
		)
			return navigation.canGoBack() ? navigation.goBack() : leave();

		/** The visits of a series keep the times that they were given. */
		const planned = pages.some(({ name }) => name === "NurseSessionDetails");
		const { isFromFamilyDoctor } = (checkout?.params ?? {}) as {
			isFromFamilyDoctor?: boolean;
		};
		if (checkout && (bookings.getNewDoctorFlow || bookings.getforPharamacy)) {
			bookings.paymentFailed = true;
			navigation.pop(2);
		} else if (isFromFamilyDoctor) navigation.popTo("FamilyDoctor");
		else if (planned) {
			bookings.refreshPage = true;
			navigation.popTo("NurseSessionDetails");
		} else backToResults(stores);
	}

	function follow(page: string) {
		lastSeen.current = page;
		// Under another screen it waits: what is paid now must not be missed later.
		if (settled.current || !navigation.isFocused()) return;
		reading.current = isTerms(page, authentication.masterData.tamara_url);
		if (reading.current) return;
		const outcome = outcomeOf(page, paymentUrl);
		if (outcome === "paid") paid(page);
		else if (outcome === "another time") chooseAgain();
		else if (outcome === "failed") failed();
	}

	function failed() {
		settle();
		forget();
		// What stood before tells nothing of what was added to it.
		if (!bookings.isAddmore) lookFirst(bookings.current);
		LOG_EVENT("event_payment_failed", { bookingId: bookingid });
		// What lies below still holds the booking, for another try.
		navigation.replace("PaymentFailedScreen", {
			alone,
			// An order keeps its address until it is paid for.
			...(alone &&
				ofOrder && {
					again: { paymentUrl, bookingid, isOrder: true, alone },
				}),
		});
	}

	function goOnWith(own: Booking) {
		// Another booking may have begun over the page meanwhile.
		if (bookings.current !== own) bookings.goOnWith(own);
		toConfirmation(false);
	}

	function leave() {
		// One that a card or a notification has opened came over something else.
		if ((isPharmacy || alone) && navigation.canGoBack()) {
			leaveBooking(stores);
			navigation.goBack();
		} else
			leaveToBelow(stores, navigation, isPharmacy ? "PharmacyV2" : undefined);
	}

	// biome-ignore lint/correctness/useExhaustiveDependencies: once for each time it comes to the front
	useEffect(() => {
		if (!focused) return;
		// Back from what the payment has led to: there is nothing here any more.
		if (settled.current) leave();
		else if (lastSeen.current) follow(lastSeen.current);
	}, [focused]);

	// biome-ignore lint/correctness/useExhaustiveDependencies: decided as it opens
	useEffect(() => {
		if (paymentUrl) return;
		settle();
		// There is no page to pay on. Whether the booking stands is the servers' to say, and only visits ask them.
		if (ofOrder) leave();
		else goOn("");
	}, []);

	/** From its start: sending a half-finished page again could charge twice. */
	function reopen() {
		reading.current = false;
		setAttempt((count) => count + 1);
	}

	/** That the session has ended is no answer either. */
	const isOpen = (status?: number) =>
		status === UNANSWERED || authentication.sessionExpired;

	/** Whether the booking has been paid, as the servers say. Where nobody can tell, the next start asks again. */
	async function stands(own: Booking) {
		if (bookings.inBooking(own, isConfirmed)) {
			own.bookingId = bookingid;
			const { error, status } = await bookings.inBooking(own, () =>
				confirmBooking(stores),
			);
			if (!error) return true;
			if (isOpen(status)) return false;
		}
		forget();
		return false;
	}

	async function cancel() {
		if (settled.current) return;
		settle();
		const own = bookings.current;
		const reference = ref_id ?? bookingid;
		if (reference && ofVisit && !bookings.isAddmore) {
			const released = await bookings.UnblockPrebookBookingSlot({
				ref_id: reference,
				prd_id: bookings.productId,
			});
			if (!released.error) forget();
			// The server keeps the time only of a booking that is paid, perhaps in the moment before it was given up.
			else if (!isOpen(released.status) && (await stands(own)))
				return goOnWith(own);
		}
		// Under another page that has come meanwhile it leaves once it is in front again.
		if (navigation.isFocused()) leave();
	}

	return {
		address,
		phase,
		attempt,
		follow,
		cancel,
		stay: () => setPhase("paying"),
		back() {
			if (settled.current) return;
			if (reading.current) reopen();
			else setPhase("asking");
		},
	};
}
