import { StyleSheet, Text, View } from "react-native";
import { CText } from "../../components/CText";
import { Price } from "../../components/Price";
import type { PriceLine } from "../../services/pharmacy";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { look } from "./styles";

/** What an order costs, line by line; the last one is the amount paid. */
export function PriceListCard({
	priceDetails,
	headerTextColor = theme.colors.blackColor,
}: {
	priceDetails: PriceLine[];
	headerTextColor?: string;
}) {
	const paid = priceDetails.at(-1);
	return (
		<View style={[look.card, styles.card]}>
			<CText
				accessibilityRole="header"
				style={[look.title, { color: headerTextColor }]}
			>
				{getString("price_details")}
			</CText>
			{priceDetails.slice(0, -1).map(({ key, value, isVat }, at) => (
				// biome-ignore lint/suspicious/noArrayIndexKey: they stay as the server has listed them
				<View key={at} style={look.row}>
					<View style={look.fill}>
						<Text allowFontScaling={false} style={look.text}>
							{key}
							{isVat && <Text style={styles.tax}> (+)</Text>}
						</Text>
					</View>
					<Price value={value} style={[look.text, look.value]} />
				</View>
			))}
			{paid && (
				<View style={[look.row, styles.foot]}>
					<View style={look.fill}>
						<CText style={look.name}>{paid.key}</CText>
					</View>
					<Price value={paid.value} style={look.name} />
				</View>
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	card: { overflow: "hidden" },
	tax: { color: theme.colors.red },
	foot: {
		marginTop: 8,
		marginHorizontal: -16,
		marginBottom: -16,
		paddingHorizontal: 16,
		paddingVertical: 12,
		borderTopWidth: 1,
		borderColor: theme.colors.purple,
		backgroundColor: theme.colors.aliceBlue,
	},
});
