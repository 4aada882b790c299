import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { Price } from "../Price";
import { type Priced, priceOf } from "./price";

interface ItemPriceProps {
	item: Priced;
	/** How many of it are chosen. */
	count?: number;
	style?: StyleProp<TextStyle>;
}

/** What a package, a test or a vaccine costs. */
export function ItemPrice({ item, count, style }: ItemPriceProps) {
	const price = priceOf(item, count);
	if (!price) return null;
	return (
		<View style={styles.row}>
			{price.least && <CText style={style}>{getString("starting")}</CText>}
			<Price value={price.value} currency={price.currency} style={style} />
		</View>
	);
}

const styles = StyleSheet.create({
	row: {
		flexDirection: "row",
		flexWrap: "wrap",
		alignItems: "center",
		columnGap: 4,
	},
});
