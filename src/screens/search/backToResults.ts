import { CommonActions } from "@react-navigation/native";
import type { RouteName } from "../../navigation/names";
import { navigationRef } from "../../navigation/service";
import type { Stores } from "../../stores";
import { pagesOf } from "../../stores/bookingPages";
import { SearchType } from "../../utility/enums";

/**
 * After a time that was taken meanwhile, or a payment that was given up: back to the
 * list it was chosen from, which stays what it was and loads again. A favourite
 * doctor's time was chosen without a list, and gets one of that doctor.
 */
export function backToResults({ bookings }: Pick<Stores, "bookings">) {
	if (!navigationRef.isReady()) return;
	const routes = navigationRef.getRootState()?.routes ?? [];
	const pages = pagesOf(bookings, routes);
	const open = pages.findLast(
		({ name }) => name === "SearchResults" || name === "SelectLab",
	)?.name;
	const used = bookings.serviceUsed || undefined;
	const favourite = !open && used?.employeeId !== undefined;
	// The list is a step more.
	if (favourite && used.booking_steps === 2)
		bookings.serviceUsed = { ...used, booking_steps: 3 };
	const params = {
		paymentFailed: true,
		...(favourite && { searchType: SearchType.FAVOURIT_DOCTOR }),
	};
	const checkout = pages.find(({ name }) => name === "CommonPatientDetails");
	if (open || !checkout)
		return navigationRef.dispatch(
			CommonActions.navigate({
				name: open ?? "SearchResults",
				params,
				merge: true,
			}),
		);
	// A new list takes the place of the pages that follow it; they open again from there.
	const left = [
		...routes.slice(0, routes.indexOf(checkout)),
		{ name: "SearchResults", params },
	] as { name: RouteName }[];
	navigationRef.dispatch(
		CommonActions.reset({ index: left.length - 1, routes: left }),
	);
}
