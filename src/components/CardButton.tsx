import {
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	type ViewStyle,
} from "react-native";
import { theme } from "../theme/theme";
import { useSinglePress } from "./CommonButton";
import { IKON } from "./icons";

interface CardButtonProps {
	title: string;
	/** Before the title. */
	icon?: string;
	outlined?: boolean;
	/** On cards that have the room for it. */
	tall?: boolean;
	onPress: () => void;
	style?: StyleProp<ViewStyle>;
}

/** A card's own button; an impatient double tap runs its action once. */
export function CardButton({
	title,
	icon,
	outlined,
	tall,
	onPress,
	style,
}: CardButtonProps) {
	const press = useSinglePress(onPress);
	return (
		<Pressable
			accessibilityRole="button"
			hitSlop={tall ? 2 : 6}
			onPress={press}
			style={({ pressed }) => [
				styles.button,
				tall && styles.tall,
				outlined && styles.outlined,
				pressed && styles.pressed,
				style,
			]}
		>
			{icon && (
				<IKON
					name={icon}
					width={18}
					height={18}
					// Many signs are blue of themselves, as a filled button is.
					fill={outlined ? undefined : theme.colors.white}
				/>
			)}
			<Text
				allowFontScaling={false}
				numberOfLines={1}
				style={[styles.title, outlined && styles.outlinedTitle]}
			>
				{title}
			</Text>
		</Pressable>
	);
}

const styles = StyleSheet.create({
	button: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		minWidth: 96,
		height: 34,
		paddingHorizontal: 16,
		borderRadius: 17,
		borderWidth: 1,
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.primary,
	},
	tall: { height: 42, borderRadius: 12 },
	outlined: { backgroundColor: theme.colors.white },
	pressed: { opacity: 0.6 },
	title: {
		flexShrink: 1,
		fontSize: theme.fonts.font11,
		lineHeight: theme.fontFamily.lineHt20,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.white,
	},
	outlinedTitle: { color: theme.colors.blueText },
});
