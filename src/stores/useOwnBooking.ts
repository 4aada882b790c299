import {
	useFocusEffect,
	useNavigation,
	useRoute,
} from "@react-navigation/native";
import { autorun, intercept } from "mobx";
import { useCallback, useEffect, useRef } from "react";
import { useStores } from "./context";

/** The booking of each open page, by the key of its route. */
const bookingOf = new Map<string, number>();

/** An open page of another booking: it is no way back to the one that is being made. */
export const isAnothers = (routeKey: string, begun: number) =>
	(bookingOf.get(routeKey) ?? begun) !== begun;

/** Those of these open pages that the present booking may lead back to. */
export const pagesOf = <Route extends { key: string }>(
	{ begun }: { begun: number },
	routes: readonly Route[] = [],
) => routes.filter(({ key }) => !isAnothers(key, begun));

/**
 * For a page of a booking. A notification or a link may begin another one over it;
 * once the page is in front again its own is put back. What this returns does the
 * same at once, for whatever runs before that.
 */
export function useOwnBooking() {
	const { authentication, bookings } = useStores();
	const navigation = useNavigation();
	const { key } = useRoute();
	const own = useRef({
		begun: bookings.begun,
		/** Of the booking, as this page shows it: those above count on. */
		step: bookings.getStepIndex,
		/** Who was signed in last: it may name people of their account. */
		uid: undefined as string | undefined,
		putBack: () => {},
	}).current;

	useEffect(() => {
		const stands = () => bookings.begun === own.begun;
		bookingOf.set(key, own.begun);
		const ends = [
			autorun(() => {
				const uid = authentication.personalData?.uid;
				if (stands() && uid) own.uid = uid;
			}),
			autorun(() => {
				const step = bookings.getStepIndex;
				if (stands() && navigation.isFocused()) own.step = step;
			}),
			intercept(bookings, "begun", (change) => {
				if (stands()) own.putBack = bookings.keepContext();
				return change;
			}),
		];
		return () => {
			for (const end of ends) end();
			bookingOf.delete(key);
		};
	}, [authentication, bookings, key, navigation, own]);

	const takeBack = useCallback(() => {
		const isTheirs = !own.uid || own.uid === authentication.personalData?.uid;
		if (bookings.begun === own.begun || !isTheirs) return;
		own.putBack();
		bookings.setStepIndex(own.step);
	}, [authentication, bookings, own]);
	useFocusEffect(takeBack);
	return takeBack;
}
