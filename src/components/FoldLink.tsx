import { Pressable, StyleSheet, Text } from "react-native";
import { textStart } from "../platform/direction";
import { theme } from "../theme/theme";
import { IKON } from "./icons";

interface FoldLinkProps {
	title: string;
	open: boolean;
	onPress: () => void;
}

/** Under a section: shows the rest of it, or hides that again. */
export const FoldLink = ({ title, open, onPress }: FoldLinkProps) => (
	<Pressable
		accessibilityRole="button"
		accessibilityState={{ expanded: open }}
		onPress={onPress}
		style={({ pressed }) => [styles.link, pressed && styles.pressed]}
	>
		<Text allowFontScaling={false} style={styles.title}>
			{title}
		</Text>
		<IKON
			name={open ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
			width={14}
			height={9}
		/>
	</Pressable>
);

const styles = StyleSheet.create({
	link: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		minHeight: 44,
	},
	pressed: { opacity: 0.6 },
	title: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
		textAlign: textStart,
	},
});
