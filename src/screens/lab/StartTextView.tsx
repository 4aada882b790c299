import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CText } from "../../components/CText";
import { theme } from "../../theme/theme";

interface StartTextViewProps {
	title: string;
	viewStyle?: StyleProp<ViewStyle>;
}

/** A price on a card of lab work. */
export const StartTextView = ({ title, viewStyle }: StartTextViewProps) =>
	title.length > 1 ? (
		<View style={[styles.box, viewStyle]}>
			<CText style={styles.text}>{title}</CText>
		</View>
	) : null;

const styles = StyleSheet.create({
	box: {
		alignSelf: "flex-start",
		paddingHorizontal: 8,
		borderRadius: 7,
		backgroundColor: theme.colors.blue,
	},
	text: {
		fontSize: 13,
		lineHeight: 23,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.white,
	},
});
