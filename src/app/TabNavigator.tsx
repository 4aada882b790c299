import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { observer } from "mobx-react-lite";
import type { FunctionComponent } from "react";
import { PharmacyTab } from "../dc-components/pharmacy/PharmacyTab";
import { isRTL } from "../platform/direction";
import { Dashboard } from "../screens/home/Dashboard";
import { NotAvailable } from "../screens/start/NotAvailable";
import { useStores } from "../stores/context";
import { TabMenu, TalvoConfig } from "../utility/constants";
import { type RouteEntry, routes } from "./routes";
import { TabBar, type TabName } from "./TabBar";

const Tab = createBottomTabNavigator<Record<TabName, undefined>>();

interface TabEntry {
	/** The entry of the tab menu that names it. */
	title: string;
	screen?: RouteEntry["screen"];
}

/** The appointments tab keeps its name, whichever of the two lists it shows. */
const tabs = (grouped = false): Record<TabName, TabEntry> => ({
	Dashboard: { title: "home", screen: () => Dashboard },
	AppointmentListV3: {
		title: "appointment",
		screen: (grouped ? routes.AppointmentListV4 : routes.AppointmentListV3)
			.screen,
	},
	PatientRecord: { title: "medicalFile" },
	PharmacyV2: { title: "pharmacy", screen: () => PharmacyTab },
	Profile: { title: "more", screen: routes.NewProfileScreen.screen },
});

export const TabNavigator: FunctionComponent = observer(() => {
	const { authentication } = useStores();
	const entries = Object.entries(
		tabs(authentication.masterData.appointment_grouping),
	) as [TabName, TabEntry][];
	return (
		<Tab.Navigator
			backBehavior="firstRoute"
			tabBar={(bar) => <TabBar {...bar} />}
			screenOptions={{ headerShown: false }}
		>
			{entries
				.filter(([name]) => name !== "PharmacyV2" || TalvoConfig.PHARMACY_TAB)
				.map(([name, { title, screen = () => NotAvailable }]) => (
					<Tab.Screen
						key={name}
						name={name}
						getComponent={screen}
						options={{ title: TabMenu[title]?.[isRTL ? "ar" : "en"] ?? "" }}
					/>
				))}
		</Tab.Navigator>
	);
});
