import { observer } from "mobx-react-lite";
import {
	type ColorValue,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
} from "react-native";
import { isRTL } from "../platform/direction";
import { useStores } from "../stores/context";
import { theme } from "../theme/theme";
import { isolated } from "../utility/isolated";
import { getString } from "../utility/language";
import { CText } from "./CText";
import { TalvoIcon } from "./icons";

export interface PriceFilledProps {
	priceValue?: string | number;
	/** In place of the usual currency's name. */
	currency?: string;
	sarTextStyle?: StyleProp<TextStyle>;
	/** The currency's sign, where the operator has switched signs on. */
	iconName?: string;
	iconHeight?: number;
	iconWith?: number;
	/** The sign has one of its own, unless it is to look like the letters. */
	iconColor?: ColorValue;
	textStyle?: StyleProp<TextStyle>;
}

/** An amount with its currency, which stands left of it in both languages. */
export const PriceFilled = observer(function PriceFilled(
	props: PriceFilledProps,
) {
	const { show_currency_icon } = useStores().authentication.masterData;
	const { priceValue } = props;
	return (
		<View style={styles.row}>
			{show_currency_icon ? (
				<TalvoIcon
					name={props.iconName}
					width={props.iconWith}
					height={props.iconHeight}
					stroke={props.iconColor as string | undefined}
				/>
			) : (
				<CText style={props.sarTextStyle}>
					{props.currency || getString("sar")}
				</CText>
			)}
			<Text
				allowFontScaling={false}
				accessibilityLabel={
					show_currency_icon && priceValue !== undefined
						? spoken(priceValue)
						: undefined
				}
				style={[styles.amount, props.textStyle]}
			>
				{/^[+−-]/.test(String(priceValue)) ? isolated(priceValue) : priceValue}
			</Text>
		</View>
	);
});

/** The sign is a picture: without words the amount would be a bare number. */
const spoken = (amount: string | number) =>
	isRTL ? `${amount} ريال سعودي` : `${amount} Saudi riyals`;

export default PriceFilled;

const styles = StyleSheet.create({
	row: {
		flexDirection: isRTL ? "row-reverse" : "row",
		alignItems: "center",
		marginHorizontal: 5,
	},
	amount: {
		marginHorizontal: 5,
		fontFamily: theme.fontFamily.regular,
		lineHeight: theme.fontFamily.lineHt20,
	},
});
