import type { NavigationProp } from "@react-navigation/native";
import type { RouteParams } from "../../navigation/params";
import type { LabPackageOrTest } from "../../services/bookings";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import { ServicesType } from "../../utility/enums";

/** What is chosen, as it is told to those who count. */
export function logLabChoice(
	{ bookings }: Pick<Stores, "bookings">,
	/** The way on from it; a look at the choice adds nothing to a visit yet. */
	goesOn = true,
) {
	const chosen: LabPackageOrTest[] = bookings.getSelectedMultiLabList.filter(
		({ count = 0 }) => count > 0,
	);
	LOG_EVENT(
		goesOn && bookings.getSelectedLabtechPatientList.length
			? "event_upcoming_addmore"
			: "event_selected_testorpacakge",
		{
			details: [
				...chosen
					.filter(({ pkg_id }) => pkg_id)
					.map(({ pkg_id, pkg_nm, count }) => ({
						pkg_id,
						count,
						packagename: pkg_nm,
					})),
				...chosen
					.filter(({ pkg_id }) => !pkg_id)
					.map(({ tst_id, tst_nm, count }) => ({
						tst_id,
						count,
						testname: tst_nm,
					})),
			],
		},
	);
}

/** From chosen lab work to the labs, or to whom it is for when a visit is extended. */
export function continueLabBooking(
	{ authentication, bookings }: Stores,
	navigation: Pick<NavigationProp<RouteParams>, "navigate">,
	/** Asks where the visit shall be; the labs follow. */
	askPlace: () => void,
) {
	bookings.setKind(ServicesType.MULTI_LAB);
	if (bookings.getSelectedLabtechPatientList.length)
		navigation.navigate("CommonPatientDetails");
	else if (authentication.masterData.serviceMapSelection) askPlace();
	else navigation.navigate("SearchResults");
}
