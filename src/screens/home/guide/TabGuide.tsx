import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { UserGuide } from "./UserGuide";

/** The tabs that the tour ends with. */
export const TabGuide = observer(function TabGuide({
	tab,
	children,
}: {
	tab: string;
	children: (isHighlighted: boolean) => ReactNode;
}) {
	const { bookings } = useStores();
	const isAppointments = tab === "AppointmentListV3";
	if (!isAppointments && tab !== "PatientRecord") return children(false);
	const isVisible = isAppointments ? bookings.appTab : bookings.medFile;
	return (
		<UserGuide
			order={isAppointments ? 4 : 5}
			isVisible={isVisible}
			childrenWrapperStyle={styles.copy}
		>
			{children(isVisible)}
		</UserGuide>
	);
});

const styles = StyleSheet.create({
	copy: {
		borderRadius: 4,
		backgroundColor: theme.colors.white,
		boxShadow: "0 0 0 8px #FFFFFF",
	},
});
