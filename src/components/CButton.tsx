import {
	ActivityIndicator,
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { theme } from "../theme/theme";

export interface CButtonProps {
	title: string;
	onPress?: () => void;
	disabled?: boolean;
	disabledTitleStyle?: StyleProp<TextStyle>;
	/** A busy indicator in place of the title. */
	loading?: boolean;
	secondary?: boolean;
	primary?: boolean;
	style?: StyleProp<ViewStyle>;
	buttonStyle?: StyleProp<ViewStyle>;
	textStyle?: StyleProp<TextStyle>;
}

/** The full-width button. It does not guard against double presses; `CommonButton` does. */
export function CButton(props: CButtonProps) {
	const { title, disabled, loading, secondary } = props;
	const titleColor = secondary ? theme.colors.text_common : theme.colors.white;
	return (
		<View style={[styles.container, props.style]}>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={title}
				accessibilityState={{ disabled, busy: loading }}
				disabled={disabled || loading}
				onPress={props.onPress}
				style={({ pressed }) => [
					styles.face,
					secondary ? styles.secondary : styles.primary,
					props.buttonStyle,
					disabled && styles.disabled,
					pressed && styles.pressed,
				]}
			>
				{loading ? (
					<ActivityIndicator color={titleColor} />
				) : (
					<Text
						allowFontScaling={false}
						style={[
							styles.title,
							{ color: titleColor },
							props.textStyle,
							disabled && styles.disabledTitle,
							disabled && props.disabledTitleStyle,
						]}
					>
						{title}
					</Text>
				)}
			</Pressable>
		</View>
	);
}

const styles = StyleSheet.create({
	container: { alignSelf: "stretch", marginVertical: 5 },
	face: {
		minHeight: 48,
		paddingVertical: 8,
		paddingHorizontal: 16,
		borderRadius: 10,
		alignItems: "center",
		justifyContent: "center",
	},
	primary: { backgroundColor: theme.colors.primary },
	secondary: {
		backgroundColor: theme.colors.white,
		borderWidth: 1,
		borderColor: theme.colors.boarderBlue,
	},
	disabled: {
		backgroundColor: theme.colors.disable,
		borderColor: theme.colors.disable,
	},
	pressed: { opacity: 0.75 },
	title: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.medium,
		textAlign: "center",
	},
	disabledTitle: { color: theme.colors.greyTwo },
});
