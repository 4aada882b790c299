import { Pressable, StyleSheet, Text } from "react-native";
import { IKON } from "../../../components/icons";
import { cards } from "./styles";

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
		style={({ pressed }) => [styles.link, pressed && cards.pressed]}
	>
		<Text allowFontScaling={false} style={cards.link}>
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
});
