import { useFocusEffect, useNavigation } from "@react-navigation/native";
import { autorun, intercept } from "mobx";
import { useCallback, useEffect, useRef } from "react";
import { useStores } from "./context";

/**
 * For a page of a booking. A notification or a link may begin another one over it;
 * once the page is in front again its own is put back. What this returns does the
 * same at once, for whatever runs before that. A page that a later booking may
 * lead back to names what is foreign to it; any other booking becomes its own.
 */
export function useOwnBooking(foreign?: number) {
	const { authentication, bookings } = useStores();
	const navigation = useNavigation();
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
		};
	}, [authentication, bookings, navigation, own]);

	const takeBack = useCallback(() => {
		const isTheirs = !own.uid || own.uid === authentication.personalData?.uid;
		if (bookings.begun === own.begun || !isTheirs) return;
		if (foreign !== undefined && bookings.service !== foreign) {
			own.begun = bookings.begun;
			own.step = bookings.getStepIndex;
			return;
		}
		own.putBack();
		bookings.setStepIndex(own.step);
	}, [authentication, bookings, foreign, own]);
	useFocusEffect(takeBack);
	return takeBack;
}
