/*
 * Draws a visit as a card body with the product and a name, and adds a progress bar with a status
 * line once there are tracking steps. A separate row below gives a title with date and time. The
 * two additions are tested independently, so a card can show both, one or neither.
 */
import { StyleSheet, Text, View } from "react-native";
import { GradientTrackingBar } from "../../../components/GradientTrackingBar";
import type { AppointmentRecord } from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { Line } from "../Line";
import { CardBody } from "./cardParts";
import type { OngoingActivity } from "./deckState";

/**
 * The tracking fields are read from these props and not from item, so a caller has to pass them
 * besides the record.
 */
interface LaboratoryStatusProps
	extends Pick<AppointmentRecord, "trackingData" | "noTrackingData"> {
	item: OngoingActivity;
	/**
	 * Stands under the bar and is therefore left out while trackingData is empty, even if it has a
	 * text.
	 */
	trackingStatus?: string;
	/**
	 * Belongs to the card body; the date row lies outside it and has no press of its own.
	 */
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
		<CardBody
			img={item.product_icon}
			label={[item.e_info?.prod_name, item.e_info?.nme].join(" ")}
			onPress={onAppointmentPress}
		>
			<Line tone="title">{item.e_info?.prod_name}</Line>
			<Line>{item.e_info?.nme}</Line>
			{trackingData.length > 0 && (
				<>
					<GradientTrackingBar
						trackingDataArray={trackingData}
						colors={["#2AF598", "#08B3E5"]}
						style={styles.steps}
					/>
					<Line tone="news">{trackingStatus}</Line>
				</>
			)}
		</CardBody>
		{noTrackingData && (
			<View style={styles.date}>
				<View style={styles.title}>
					<Line tone="strong">{noTrackingData.title}</Line>
				</View>
				<Text allowFontScaling={false} numberOfLines={1} style={styles.time}>
					{[noTrackingData.date, noTrackingData.time]
						.filter(Boolean)
						.join(" | ")}
				</Text>
			</View>
		)}
	</>
);

/**
 * In a narrow row the title shrinks first. As the time does not shrink, maxWidth is what keeps a
 * long one from running past the row.
 */
const styles = StyleSheet.create({
	steps: { marginVertical: 5 },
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
	/** Gives way to the time. */
	title: { flexShrink: 1 },
	time: {
		flexShrink: 0,
		maxWidth: "100%",
		fontSize: theme.fonts.font11,
		lineHeight: theme.fontFamily.lineHt20,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
});
