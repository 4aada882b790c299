import type { StackNavigationProp } from "@react-navigation/stack";
import { useMemo } from "react";
import type { RouteParams } from "../../navigation/params";
import { leaveSignInRoad } from "../../navigation/service";
import { beginVaccination } from "../../screens/vaccination/beginVaccination";
import { InBooking, useBookingPage } from "../../stores/bookingPages";
import { useStores } from "../../stores/context";
import { deliveredScreen } from "../deliveredScreen";
import { detailModules, listModules } from "./modules";

interface ScreenProps {
	navigation: StackNavigationProp<RouteParams>;
	route: unknown;
}

const List = deliveredScreen<ScreenProps>({
	title: "kids_vacc",
	componentName: "DCKidsVaccination",
	dependencyList: listModules,
});

/** The packages of vaccines, by age. */
export function DCKidsVaccination({ navigation, route }: ScreenProps) {
	// It counts the screens of a sign-in that lie below; how many there are is known here.
	const own = useMemo(
		() => ({
			...navigation,
			pop: (steps = 1) => leaveSignInRoad(steps, navigation),
		}),
		[navigation],
	);
	return <List navigation={own} route={route} />;
}

const Detail = deliveredScreen<ScreenProps>({
	title: "kids_vaccination_details",
	componentName: "KidsVaccinationDetail",
	dependencyList: detailModules,
});

/** One package. It sets the package, the service and the account holder; the rest of the booking is made here. */
export function KidsVaccinationDetail(props: ScreenProps) {
	const stores = useStores();
	// Only whoever is insured comes any further.
	useBookingPage(() => beginVaccination(stores, undefined, [], true));
	return (
		<InBooking value={true}>
			<Detail {...props} />
		</InBooking>
	);
}
