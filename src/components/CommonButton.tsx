import { memo, useRef } from "react";
import {
	ActivityIndicator,
	Platform,
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	type ViewStyle,
} from "react-native";
import { theme } from "../theme/theme";

export interface CommonButtonProps {
	title?: string;
	onPress?: () => void;
	/** Length of the quiet period after a press, in milliseconds. */
	timer?: number;
	primary?: boolean;
	loading?: boolean;
	disabled?: boolean;
	/** Under the look's own style; `styleButton` takes its place altogether. */
	buttonStyle?: StyleProp<ViewStyle>;
	styleButton?: StyleProp<ViewStyle>;
	/** Under and over the look's own title style; `styleTitle` takes its place altogether. */
	titleStyle?: StyleProp<TextStyle>;
	fontStyle?: StyleProp<TextStyle>;
	styleTitle?: StyleProp<TextStyle>;
	containerStyle?: StyleProp<ViewStyle>;
	style?: StyleProp<ViewStyle>;
}

/** Runs the action at the first press and is quiet for a while. Who keeps pressing is heard again afterwards. */
export function useSinglePress(
	action: (() => void) | undefined,
	quiet = 2000,
): () => void {
	const latest = useRef(action);
	latest.current = action;
	const pressedAt = useRef(Number.NEGATIVE_INFINITY);
	return useRef(() => {
		// The phone's clock may be set back meanwhile.
		const now = performance.now();
		const ready = now - pressedAt.current >= (quiet || 2000);
		if (!ready) return;
		pressedAt.current = now;
		latest.current?.();
	}).current;
}

/** The app's standard button: an impatient double tap runs its action once. */
export const CommonButton = memo(function CommonButton({
	title = "Save",
	primary = true,
	timer,
	onPress,
	loading,
	disabled,
	...styled
}: CommonButtonProps) {
	const press = useSinglePress(onPress, timer);
	const look = primary ? looks.primary : looks.secondary;
	const titleLook = primary ? looks.primaryTitle : looks.secondaryTitle;
	return (
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={title}
			accessibilityState={{ disabled, busy: loading }}
			disabled={disabled || loading}
			onPress={press}
			style={({ pressed }) => [
				looks.button,
				...(styled.styleButton
					? [styled.styleButton]
					: [styled.buttonStyle, look]),
				styled.containerStyle,
				styled.style,
				disabled && looks.disabled,
				pressed && looks.pressed,
			]}
		>
			{loading ? (
				<ActivityIndicator
					color={primary ? theme.colors.white : theme.colors.primary}
				/>
			) : (
				<Text
					allowFontScaling={false}
					style={
						styled.styleTitle ?? [
							looks.title,
							styled.titleStyle,
							titleLook,
							disabled && looks.disabledTitle,
							styled.fontStyle,
						]
					}
				>
					{title || "pay in cash"}
				</Text>
			)}
		</Pressable>
	);
});

const marginBottom = Platform.OS === "android" ? 20 : 0;

const looks = StyleSheet.create({
	button: {
		minHeight: 48,
		borderRadius: 10,
		paddingVertical: 10,
		paddingHorizontal: 16,
		alignItems: "center",
		justifyContent: "center",
	},
	primary: { backgroundColor: theme.colors.primary, marginBottom },
	secondary: {
		backgroundColor: theme.colors.white,
		borderWidth: 1,
		borderColor: theme.colors.borderGray,
		marginBottom,
	},
	disabled: {
		backgroundColor: theme.colors.disable,
		borderColor: theme.colors.disable,
	},
	pressed: { opacity: 0.75 },
	title: { textAlign: "center" },
	primaryTitle: {
		color: theme.colors.white,
		fontFamily: theme.fontFamily.medium,
		fontSize: theme.fonts.font12,
	},
	secondaryTitle: {
		color: theme.colors.blueText,
		fontFamily: theme.fontFamily.medium,
		fontSize: theme.fonts.font12,
	},
	disabledTitle: { color: theme.colors.greyTwo },
});
