import {
	ActivityIndicator,
	type ActivityIndicatorProps,
	StyleSheet,
	View,
} from "react-native";
import { theme } from "../theme/theme";

/** Covers its parent while that loads. */
export const Loader = ({ style, ...indicator }: ActivityIndicatorProps) => (
	<View style={[styles.cover, style]}>
		<ActivityIndicator {...indicator} color={theme.colors.blue} />
	</View>
);

const styles = StyleSheet.create({
	cover: {
		...StyleSheet.absoluteFill,
		zIndex: 10,
		alignItems: "center",
		justifyContent: "center",
	},
});
