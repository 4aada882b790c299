import { StyleSheet, Text, View } from "react-native";
import { CText } from "../../components/CText";
import { Price } from "../../components/Price";
import type { DrugLine, KeyedValue } from "../../services/pharmacy";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { Lines } from "./PrescriptionHead";
import { look } from "./styles";

/** What an order was, under the number of its medicines. */
export const OrderDetails = ({
	details,
	medCount,
}: {
	details?: KeyedValue[];
	medCount?: number;
}) => (
	<View style={look.card}>
		<Text
			accessibilityRole="header"
			allowFontScaling={false}
			style={[look.title, styles.primary]}
		>
			{medCount} {getString((medCount ?? 0) > 1 ? "medicines" : "medicine")}
		</Text>
		<Lines rows={details} />
	</View>
);

/** One medicine of an order. */
export const DrugDetails = ({ item }: { item: DrugLine }) => {
	const counts: [string, string | number | undefined][] = [
		["ordered", item.ordered],
		["bal_quantity", item.balance],
		["total_quantity", item.total],
	];
	return (
		<View style={look.card}>
			<View style={[look.row, styles.top]}>
				<View style={styles.name}>
					<CText style={look.name}>{item.drugName}</CText>
				</View>
				<View style={styles.price}>
					<CText style={[look.name, styles.small]}>
						{getString("price")} :
					</CText>
					<Price
						value={item.price}
						style={[look.name, styles.small, styles.primary]}
					/>
				</View>
			</View>
			<View style={styles.counts}>
				{counts.map(([label, value]) => (
					<Text
						key={label}
						allowFontScaling={false}
						style={[look.text, styles.count]}
					>
						{getString(label)} : <Text style={look.value}>{value}</Text>
					</Text>
				))}
			</View>
		</View>
	);
};

const styles = StyleSheet.create({
	primary: { color: theme.colors.blueText },
	top: { alignItems: "flex-start" },
	name: { flex: 6 },
	price: {
		flex: 4,
		flexDirection: "row",
		flexWrap: "wrap",
		justifyContent: "flex-end",
		columnGap: 6,
	},
	small: { fontSize: 13 },
	counts: { flexDirection: "row", flexWrap: "wrap", columnGap: 16 },
	count: { fontSize: 13 },
});
