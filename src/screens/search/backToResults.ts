import { CommonActions } from "@react-navigation/native";
import { navigationRef } from "../../navigation/service";
import type { Stores } from "../../stores";
import { pagesOf } from "../../stores/useOwnBooking";
import { SearchType } from "../../utility/enums";

/**
 * After a time that was taken meanwhile, or a payment that was given up: back to the
 * list it was chosen from, which stays what it was and loads again. A favourite
 * doctor's time was chosen without a list, and gets one of that doctor.
 */
export function backToResults({ bookings }: Pick<Stores, "bookings">) {
	if (!navigationRef.isReady()) return;
	const open = pagesOf(bookings, navigationRef.getRootState()?.routes).findLast(
		({ name }) => name === "SearchResults" || name === "SelectLab",
	)?.name;
	const favourite =
		!open && (bookings.serviceUsed || undefined)?.employeeId !== undefined;
	navigationRef.dispatch(
		CommonActions.navigate({
			name: open ?? "SearchResults",
			params: {
				paymentFailed: true,
				...(favourite && { searchType: SearchType.FAVOURIT_DOCTOR }),
			},
			merge: true,
		}),
	);
}
