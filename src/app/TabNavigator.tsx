import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { observer } from "mobx-react-lite";
import type { ComponentType, FunctionComponent } from "react";
import { PharmacyTab } from "../dc-components/pharmacy/PharmacyTab";
import { isRTL } from "../platform/direction";
import {
	AppointmentListV3,
	AppointmentListV4,
} from "../screens/appointments/AppointmentListV3";
import { Dashboard } from "../screens/home/Dashboard";
import { MedicalFile } from "../screens/medical-file/MedicalFile";
import { NewProfileScreen } from "../screens/profile/tab/NewProfileScreen";
import { useStores } from "../stores/context";
import { TabMenu, TalvoConfig } from "../utility/constants";
import { TabBar, type TabName } from "./TabBar";

const Tab = createBottomTabNavigator<Record<TabName, undefined>>();

interface TabEntry {
	/** The entry of the tab menu that names it. */
	title: string;
	// biome-ignore lint/suspicious/noExplicitAny: each screen states its own properties
	screen: () => ComponentType<any>;
}

/** The appointments tab keeps its name, whichever of the two lists it shows. */
const tabs = (grouped = false): Record<TabName, TabEntry> => ({
	Dashboard: { title: "home", screen: () => Dashboard },
	AppointmentListV3: {
		title: "appointment",
		screen: () => (grouped ? AppointmentListV4 : AppointmentListV3),
	},
	PatientRecord: { title: "medicalFile", screen: () => MedicalFile },
	PharmacyV2: { title: "pharmacy", screen: () => PharmacyTab },
	Profile: { title: "more", screen: () => NewProfileScreen },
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
				.map(([name, { title, screen }]) => (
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
