import type { ReactNode } from "react";
import {
	Pressable,
	type PressableProps,
	type StyleProp,
	StyleSheet,
	type ViewStyle,
} from "react-native";
import { theme } from "../../theme/theme";

interface ServiceCardProps extends Omit<PressableProps, "style" | "children"> {
	style?: StyleProp<ViewStyle>;
	children: ReactNode;
}

/** The white card that every service of the home stands on; it yields a little under the finger. */
export const ServiceCard = ({ style, children, ...rest }: ServiceCardProps) => (
	<Pressable
		accessibilityRole="button"
		android_ripple={{ color: "rgba(0, 0, 0, 0.1)" }}
		style={({ pressed }) => [styles.card, style, pressed && styles.pressed]}
		{...rest}
	>
		{children}
	</Pressable>
);

const styles = StyleSheet.create({
	card: {
		flexDirection: "row",
		alignItems: "center",
		borderRadius: 12,
		borderWidth: 2,
		borderColor: "#F5F7F8",
		backgroundColor: theme.colors.white,
		boxShadow: "0 3px 10px rgba(0, 32, 75, 0.05)",
	},
	pressed: { opacity: 0.7, transform: [{ scale: 0.98 }] },
});
