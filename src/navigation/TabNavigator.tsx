import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { observer } from "mobx-react-lite";
import { isRTL } from "../platform/direction";
import { NotAvailable } from "../screens/start/NotAvailable";
import { useStores } from "../stores/context";
import { TabMenu, TalvoConfig } from "../utility/constants";
import { TabBar, type TabName } from "./TabBar";

const Tab = createBottomTabNavigator<Record<TabName, undefined>>();

/** The tabs in their order, with the entry of the tab menu that names each. */
const tabs: [name: TabName, title: string][] = [
	["Dashboard", "home"],
	["AppointmentListV3", "appointment"],
	["PatientRecord", "medicalFile"],
	["PharmacyV2", "pharmacy"],
	["Profile", "more"],
];

export const TabNavigator = observer(function TabNavigator() {
	const { authentication } = useStores();
	const shown = tabs.filter(
		([name]) => name !== "PharmacyV2" || TalvoConfig.PHARMACY_TAB,
	);
	return (
		<Tab.Navigator
			key={String(authentication.loggedIn)}
			tabBar={(bar) => <TabBar {...bar} />}
			screenOptions={{ headerShown: false }}
		>
			{shown.map(([name, title]) => (
				<Tab.Screen
					key={name}
					name={name}
					getComponent={() => NotAvailable}
					options={{ title: TabMenu[title]?.[isRTL ? "ar" : "en"] ?? "" }}
				/>
			))}
		</Tab.Navigator>
	);
});
