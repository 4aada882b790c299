import {
	Pressable,
	type StyleProp,
	StyleSheet,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { theme } from "../theme/theme";
import { CRadioButton } from "./CRadioButton";
import { CText } from "./CText";

/** One choice among several: its mark, and its name beside it. Both take the tap. */
export const RadioRow = ({
	label,
	chosen,
	onPress,
	style,
	labelStyle,
}: {
	label: string;
	chosen: boolean;
	onPress: () => void;
	style?: StyleProp<ViewStyle>;
	labelStyle?: StyleProp<TextStyle>;
}) => (
	<Pressable
		accessibilityRole="radio"
		accessibilityLabel={label}
		accessibilityState={{ checked: chosen }}
		aria-checked={chosen}
		onPress={onPress}
		style={[styles.row, style]}
	>
		<View aria-hidden pointerEvents="none">
			<CRadioButton newUi isState={chosen} />
		</View>
		<CText style={[styles.label, labelStyle]}>{label}</CText>
	</Pressable>
);

const styles = StyleSheet.create({
	row: { flexDirection: "row", alignItems: "center", gap: 10, minHeight: 44 },
	label: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.titleBlue,
	},
});
