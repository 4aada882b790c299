import { memo } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	View,
	type ViewStyle,
} from "react-native";
import { textStart } from "../platform/direction";
import { theme } from "../theme/theme";
import { IKON } from "./icons";

interface CheckBoxProps {
	isState?: boolean;
	label?: string;
	style?: StyleProp<ViewStyle>;
	onPress?: () => void;
}

/** A square that can be ticked. */
export const CheckBox = memo(function CheckBox({
	isState = false,
	label,
	style,
	onPress,
}: CheckBoxProps) {
	return (
		<Pressable
			accessibilityRole="checkbox"
			accessibilityLabel={label}
			accessibilityState={{ checked: isState }}
			aria-checked={isState}
			hitSlop={8}
			onPress={onPress}
			style={[styles.box, isState && styles.full, style]}
		>
			{isState && <IKON name="whiteTickValue" width={12} height={9} />}
		</Pressable>
	);
});

/** The square with its name beside it. Both take the tap. */
export const CheckRow = ({
	label = "",
	isState = false,
	style,
	onPress,
}: CheckBoxProps) => (
	<Pressable
		accessibilityRole="checkbox"
		accessibilityLabel={label}
		accessibilityState={{ checked: isState }}
		aria-checked={isState}
		onPress={onPress}
		style={({ pressed }) => [styles.row, pressed && styles.pressed, style]}
	>
		<View aria-hidden pointerEvents="none">
			<CheckBox isState={isState} />
		</View>
		<Text allowFontScaling={false} style={styles.label}>
			{label}
		</Text>
	</Pressable>
);

const styles = StyleSheet.create({
	box: {
		width: 26,
		height: 26,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1.5,
		borderRadius: 7,
		borderColor: theme.colors.border,
		backgroundColor: theme.colors.white,
	},
	full: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.primary,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 14, minHeight: 48 },
	pressed: { opacity: 0.7 },
	label: {
		flex: 1,
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
});
