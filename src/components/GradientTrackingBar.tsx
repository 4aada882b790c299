import { LinearGradient } from "expo-linear-gradient";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { isRTL } from "../platform/direction";
import type { TrackingStage } from "../services/appointments";
import { theme } from "../theme/theme";

interface TrackingBarProps {
	trackingDataArray: TrackingStage[];
	colors?: [start: string, end: string];
	style?: StyleProp<ViewStyle>;
}

/** How far a visit has come: a piece for each stage, coloured once it is reached. */
export const GradientTrackingBar = ({
	trackingDataArray,
	colors = ["#4FE765", "#26A9E0"],
	style,
}: TrackingBarProps) => (
	<View style={[styles.steps, style]}>
		{trackingDataArray.map(({ completed }, index) =>
			completed === false ? (
				// biome-ignore lint/suspicious/noArrayIndexKey: the stages of a visit keep their order
				<View key={index} style={[styles.step, styles.ahead]} />
			) : (
				<LinearGradient
					// biome-ignore lint/suspicious/noArrayIndexKey: the stages of a visit keep their order
					key={index}
					colors={colors}
					start={{ x: isRTL ? 1 : 0, y: 0 }}
					end={{ x: isRTL ? 0 : 1, y: 1 }}
					style={styles.step}
				/>
			),
		)}
	</View>
);

const styles = StyleSheet.create({
	steps: { flexDirection: "row", gap: 5 },
	step: { flex: 1, height: 5, borderRadius: 3 },
	ahead: { backgroundColor: theme.colors.disable },
});
