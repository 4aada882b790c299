import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, Text, View } from "react-native";
import type { AppointmentRecord } from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { CardBody, Line } from "./cardParts";
import type { OngoingActivity } from "./deckState";

interface LaboratoryStatusProps
	extends Pick<AppointmentRecord, "trackingData" | "noTrackingData"> {
	item: OngoingActivity;
	trackingStatus?: string;
	onAppointmentPress: () => void;
}

/** A visit at home: how far the provider has come, or when they will come. */
export const LaboratoryStatus = ({
	item,
	trackingData = [],
	trackingStatus,
	noTrackingData,
	onAppointmentPress,
}: LaboratoryStatusProps) => (
	<>
		<CardBody img={item.product_icon} onPress={onAppointmentPress}>
			<Line tone="title">{item.e_info?.prod_name}</Line>
			<Line>{item.e_info?.nme}</Line>
			{trackingData.length > 0 && (
				<>
					<View style={styles.steps}>
						{trackingData.map(({ completed }, index) =>
							completed === false ? (
								// biome-ignore lint/suspicious/noArrayIndexKey: the steps of a visit keep their order
								<View key={index} style={[styles.step, styles.ahead]} />
							) : (
								<LinearGradient
									// biome-ignore lint/suspicious/noArrayIndexKey: the steps of a visit keep their order
									key={index}
									colors={["#2AF598", "#08B3E5"]}
									start={{ x: 0, y: 0 }}
									end={{ x: 1, y: 1 }}
									style={styles.step}
								/>
							),
						)}
					</View>
					<Line tone="news">{trackingStatus}</Line>
				</>
			)}
		</CardBody>
		{noTrackingData && (
			<View style={styles.date}>
				<Line tone="strong">{noTrackingData.title}</Line>
				<Text allowFontScaling={false} numberOfLines={1} style={styles.time}>
					{[noTrackingData.date, noTrackingData.time]
						.filter(Boolean)
						.join(" | ")}
				</Text>
			</View>
		)}
	</>
);

const styles = StyleSheet.create({
	steps: { flexDirection: "row", gap: 5, marginVertical: 5 },
	step: { flex: 1, height: 5, borderRadius: 3 },
	ahead: { backgroundColor: theme.colors.disable },
	date: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 10,
		// Below the badge there is room again.
		marginEnd: -38,
		paddingVertical: 6,
		paddingHorizontal: 12,
		borderRadius: 10,
		backgroundColor: theme.colors.aliceBlue,
	},
	time: {
		fontSize: theme.fonts.font11,
		lineHeight: theme.fontFamily.lineHt20,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.primary,
	},
});
