import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { isRTL } from "../platform/direction";
import { plainAmount, written } from "../utility/amounts";
import { CText } from "./CText";
import { PriceFilled } from "./PriceFilled";

interface PriceProps {
	value?: string | number;
	/** In place of the usual currency's name. */
	currency?: string;
	/** Of the amount and its currency alike. */
	style?: StyleProp<TextStyle>;
	/** The currency's sign. */
	icon?: "sarIcon" | "darkSarIcon" | "walletSarIcon";
	/** Of the sign, where it does not follow from the letters. */
	size?: number;
}

/** A price wherever the app shows one. It takes its own room only, so it ends where its row ends. */
export function Price({
	value,
	currency,
	style,
	icon = "sarIcon",
	size = Math.round((StyleSheet.flatten(style)?.fontSize ?? 14) * 0.85),
}: PriceProps) {
	const amount = plainAmount(value);
	const told = String(amount ?? "");
	// "Free", "15 %" and "-" have no currency, and "from 80 SAR a month" brings its own.
	if (!/\p{Nd}/u.test(told) || /[\p{L}\p{Sc}%٪]/u.test(told))
		return <CText style={style}>{amount}</CText>;
	const { color } = StyleSheet.flatten(style) ?? {};
	return (
		<View style={styles.flush}>
			<PriceFilled
				priceValue={written(amount)}
				currency={currency}
				iconName={icon}
				iconColor={color}
				iconWith={size}
				iconHeight={size}
				sarTextStyle={style}
				textStyle={style}
			/>
		</View>
	);
}

const styles = StyleSheet.create({
	/** `PriceFilled` keeps 5 before the sign and 10 after the amount, and the sign stands left in
	 * both languages. */
	flush: {
		alignItems: "flex-start",
		marginStart: isRTL ? -10 : -5,
		marginEnd: isRTL ? -5 : -10,
	},
});
