import { useState } from "react";
import { LayoutAnimation, Pressable, StyleSheet, View } from "react-native";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { IKON } from "../icons";
import { Price } from "../Price";
import { type CartFees, type CartItem, cartSums, cents } from "./cart";

interface CartTotalsProps {
	items: CartItem[];
	fees: CartFees;
	currency?: string;
	/** What the items' own sum is called. */
	label: string;
}

/** What a cart comes to; a tap shows how. */
export function CartTotals({ items, fees, currency, label }: CartTotalsProps) {
	const [open, setOpen] = useState(false);
	const sums = cartSums(items, fees);
	if (sums.due <= 0) return null;

	const line = (text: string, value: number, strong?: boolean) => (
		<View key={text} style={styles.line}>
			<CText style={[styles.text, strong && styles.strong]}>{text}</CText>
			<Price
				value={cents(value)}
				currency={currency}
				icon={strong ? "sarIcon" : "darkSarIcon"}
				style={strong ? styles.due : styles.text}
			/>
		</View>
	);
	return (
		<Pressable
			accessibilityRole="button"
			accessibilityState={{ expanded: open }}
			aria-expanded={open}
			onPress={() => {
				LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
				setOpen(!open);
			}}
			style={styles.panel}
		>
			<View style={styles.fold}>
				<IKON
					name={open ? "darkDropDownDownArrow" : "darkDropDownUpArrow"}
					width={16}
					height={16}
				/>
			</View>
			{open && (
				<>
					{line(label, sums.items)}
					{sums.visit > 0 && line(getString("home_visit_fee"), sums.visit)}
					{fees.tax > 0 && line(`${getString("vat")} (+)`, sums.vat)}
					<View style={styles.divider} />
				</>
			)}
			{line(getString("amount_pay"), sums.due, true)}
		</Pressable>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	panel: { gap: 6, paddingHorizontal: 20, paddingTop: 6 },
	fold: { alignItems: "center", paddingVertical: 4 },
	line: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
	},
	text: { fontSize: 14, lineHeight: 23, color: colors.txtGrey },
	strong: {
		fontSize: 15,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
	},
	due: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
	},
	divider: { height: 1, marginVertical: 4, backgroundColor: colors.cardBorder },
});
