import {
	Pressable,
	type StyleProp,
	StyleSheet,
	type ViewStyle,
} from "react-native";
import { isRTL } from "../platform/direction";
import { getString } from "../utility/language";
import { IKON } from "./icons";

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
		<IKON
			name="LeftPointingArrow"
			width={18}
			height={18}
			style={isRTL && styles.turned}
		/>
	</Pressable>
);

const styles = StyleSheet.create({
	touch: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	turned: { transform: [{ rotate: "180deg" }] },
});
