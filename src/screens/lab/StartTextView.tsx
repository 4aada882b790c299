import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { ItemPrice } from "../../components/LabFlow/ItemPrice";
import { type Priced, priceOf } from "../../components/LabFlow/price";
import { theme } from "../../theme/theme";

interface StartTextViewProps {
	item: Priced;
	count?: number;
	viewStyle?: StyleProp<ViewStyle>;
}

/** A price on a card of lab work. */
export const StartTextView = ({
	item,
	count,
	viewStyle,
}: StartTextViewProps) =>
	priceOf(item) ? (
		<View style={[styles.box, viewStyle]}>
			<ItemPrice item={item} count={count} style={styles.text} />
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
