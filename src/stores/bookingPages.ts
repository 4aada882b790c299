import {
	NavigationContext,
	useIsFocused,
	useRoute,
} from "@react-navigation/native";
import { autorun } from "mobx";
import { createContext, useContext, useEffect } from "react";
import type { Booking } from "./bookings/state";
import { useStores } from "./context";

/** The booking of each open page of one, by the key of its route. */
const bookingOf = new Map<string, Booking>();

/** An open page of another booking: it is no way back to the one that is being made. */
export const isAnothers = (routeKey: string, current: Booking) =>
	(bookingOf.get(routeKey) ?? current) !== current;

/** Those of these open pages that the present booking may lead back to. */
export const pagesOf = <Route extends { key: string }>(
	{ current }: { current: Booking },
	routes: readonly Route[] = [],
) => routes.filter(({ key }) => !isAnothers(key, current));

/**
 * How many pages lie above the topmost one of another booking; 0 without any. What the
 * page in front belongs to is left together with the present booking.
 */
export function pagesAboveAnothers(
	{ current }: { current: Booking },
	routes: readonly { key: string }[] = [],
) {
	const left = [current, bookingOf.get(routes.at(-1)?.key ?? "")];
	const below = routes.findLastIndex(({ key }) => {
		const its = bookingOf.get(key);
		return its && !left.includes(its);
	});
	return below < 0 ? 0 : routes.length - 1 - below;
}

/**
 * For a page of a booking. A notification, a link or another visit may begin another
 * one over it; once it is in front again its own goes on. `begin` is for a page that
 * begins it by itself.
 */
export function useBookingPage(begin?: () => void) {
	const { authentication, bookings } = useStores();
	const { key } = useRoute();
	const focused = useIsFocused();

	// biome-ignore lint/correctness/useExhaustiveDependencies: a page opens once
	useEffect(() => {
		begin?.();
		bookingOf.set(key, bookings.current);
		// It may name people of their account.
		const end = autorun(() => {
			const uid = authentication.personalData?.uid;
			if (uid && bookings.current === bookingOf.get(key))
				bookings.current.owner = uid;
		});
		return () => {
			end();
			bookingOf.delete(key);
		};
	}, []);

	// An effect, not a listener: those run only after the effects of the page itself.
	// biome-ignore lint/correctness/useExhaustiveDependencies: once for each time it comes to the front
	useEffect(() => {
		const own = bookingOf.get(key);
		const uid = authentication.personalData?.uid;
		if (!focused || !own || own === bookings.current) return;
		if (!own.owner || own.owner === uid) bookings.goOnWith(own);
		else if (uid) {
			// Whoever has signed in since begins anew here.
			begin?.();
			bookingOf.set(key, bookings.current);
		}
	}, [focused]);
}

/**
 * For what is open over a page, also one that is no page of a booking: what is chosen
 * there goes to the booking that it was opened for. Under another page it opens for none.
 */
export function useBookingWhileOpen(open: boolean) {
	const { bookings } = useStores();
	const navigation = useContext(NavigationContext);
	useEffect(() => {
		if (!open || !navigation?.isFocused()) return;
		const own = bookings.current;
		return navigation.addListener("focus", () => {
			if (own !== bookings.current) bookings.goOnWith(own);
		});
	}, [open, navigation, bookings]);
}

/** Whether what is drawn belongs to a page of a booking. */
export const InBooking = createContext(false);

/** Stands before a page and draws nothing: its steps run before those of the page itself. */
export function OwnBooking() {
	useBookingPage();
	return null;
}

/** The page is a step of its booking until it closes. Whoever opens it has counted it, unless it counts itself. */
export function useStepUntilClosed({ countsItself = false } = {}) {
	const { bookings } = useStores();
	useEffect(() => {
		const own = bookings.current;
		if (countsItself) own.stepIndex += 1;
		return () => {
			own.stepIndex -= 1;
		};
	}, [bookings, countsItself]);
}
