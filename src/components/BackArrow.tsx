import {
	Pressable,
	type StyleProp,
	StyleSheet,
	type ViewStyle,
} from "react-native";
import { getString } from "../utility/language";
import { BackSign } from "./BackSign";

/** The way back at the head of a sheet. */
export const BackArrow = ({
	onPress,
	style,
}: {
	onPress: () => void;
	style?: StyleProp<ViewStyle>;
}) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={getString("back")}
		onPress={onPress}
		style={[styles.touch, style]}
	>
		<BackSign />
	</Pressable>
);

const styles = StyleSheet.create({
	touch: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
});
