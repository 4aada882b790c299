import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import type { Duration } from "../../utility/travelTime";
import { FontStableText } from "../FixedFontText";

const TIP = 8;
/** Clear of the dot that the tip points to. */
const GAP = 16;

/** Stands on its tip above a place of the map; the middle of a marker is on its point. */
export const OnTip = ({
	height,
	color = theme.colors.white,
	children,
}: {
	/** Of what stands on it. */
	height: number;
	color?: string;
	children: ReactNode;
}) => (
	<View style={[styles.above, { paddingBottom: height + TIP + 2 * GAP }]}>
		{children}
		<View style={[styles.tip, { borderTopColor: color }]} />
	</View>
);

/** How long someone on the way still needs, above where they are. */
export const ArrivalBubble = ({
	arrival: { time, unit },
	note,
}: {
	arrival: Duration;
	note?: string;
}) => (
	<OnTip height={BUBBLE}>
		<View style={styles.bubble}>
			<View style={styles.clock}>
				<FontStableText style={styles.time}>{time}</FontStableText>
				<FontStableText style={styles.unit}>{getString(unit)}</FontStableText>
			</View>
			<View>
				<FontStableText style={styles.arriving}>
					{getString("arriving_soon")}
				</FontStableText>
				{note ? (
					<FontStableText style={styles.note}>{note}</FontStableText>
				) : null}
			</View>
		</View>
	</OnTip>
);

const BUBBLE = 58;

const styles = StyleSheet.create({
	above: { alignItems: "center" },
	bubble: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		height: BUBBLE,
		paddingStart: 6,
		paddingEnd: 16,
		borderRadius: BUBBLE / 2,
		backgroundColor: theme.colors.white,
		boxShadow: "0 4px 14px rgba(0, 32, 75, 0.2)",
	},
	clock: {
		width: 46,
		height: 46,
		borderRadius: 23,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.primary,
	},
	time: {
		fontSize: 14,
		lineHeight: 18,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.white,
	},
	unit: { fontSize: 10, lineHeight: 15, color: theme.colors.white },
	arriving: {
		fontSize: 13,
		lineHeight: 20,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	note: { fontSize: 11, lineHeight: 17, color: theme.colors.newgray },
	tip: {
		width: 0,
		height: 0,
		borderLeftWidth: TIP,
		borderRightWidth: TIP,
		borderTopWidth: TIP,
		borderColor: "transparent",
	},
});
