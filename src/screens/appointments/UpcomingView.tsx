import { StyleSheet, View } from "react-native";
import { CardButton } from "../../components/CardButton";
import { IKON } from "../../components/icons";
import { NewCountDown, useSlotClock } from "../../components/NewCountDown";
import type { AppointmentRecord } from "../../services/appointments";
import { theme } from "../../theme/theme";

interface UpcomingViewProps {
	listData: AppointmentRecord;
	/** Seconds after the start in which one can still join. */
	timestamp?: number;
	/** The doctor has opened the consultation, whatever the clock says. */
	enableChat?: boolean;
	icon?: string;
	onChatPress: (appointment: AppointmentRecord) => void;
}

/** The way into a video consultation: counted down to in its last hour, open from its start. */
export function UpcomingView({
	listData,
	timestamp,
	enableChat,
	icon = "newVideoIkon",
	onChatPress,
}: UpcomingViewProps) {
	const { phase, seconds } = useSlotClock(listData, timestamp);
	if (enableChat || phase === "open")
		return (
			<CardButton
				tall
				icon={icon}
				title={listData.chat_label ?? ""}
				onPress={() => onChatPress(listData)}
				style={styles.wide}
			/>
		);
	// What can still be moved is not counted down.
	if (phase !== "last hour" || listData.isReschedule) return null;
	return (
		<View style={[styles.wide, styles.waiting]}>
			<IKON name="stopWatchIKON" width={20} height={20} />
			<NewCountDown seconds={seconds} />
		</View>
	);
}

const styles = StyleSheet.create({
	wide: { flexGrow: 1, flexBasis: "100%" },
	waiting: {
		height: 42,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		borderRadius: 12,
		backgroundColor: theme.colors.grey,
	},
});
