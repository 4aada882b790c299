import { Image, Pressable, StyleSheet, View } from "react-native";
import { textStart } from "../../platform/direction";
import { takeOut } from "../../platform/layer/TouchPause";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { Counter } from "../Counter";
import { CText } from "../CText";
import { IKON } from "../icons";
import { Price } from "../Price";
import { type CartItem, cents } from "./cart";

interface CartItemsProps {
	items: CartItem[];
	/** How many of one may be changed, not only whether it stays. */
	counted?: boolean;
	/** A row tells the price of all of one item, not of one. */
	multiplied?: boolean;
	onChange: (item: CartItem, count: number) => void;
}

/** What is in a cart, each with its price and, where it can be had more than once, its number. */
export const CartItems = ({
	items,
	counted,
	multiplied,
	onChange,
}: CartItemsProps) =>
	items.map((item) => (
		<View key={item.id} style={styles.item}>
			{item.image ? (
				<Image source={{ uri: item.image }} style={styles.image} />
			) : (
				item.icon && <IKON name={item.icon} width={28} height={28} />
			)}
			<View style={styles.what}>
				<View style={styles.line}>
					<CText style={styles.name}>{item.name}</CText>
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={[getString("remove_item"), item.name].join(" ")}
						hitSlop={14}
						onPress={() => takeOut(() => onChange(item, 0))}
						style={styles.remove}
					>
						<IKON name="greyCrossIcon" width={12} height={12} />
					</Pressable>
				</View>
				<View style={styles.line}>
					<View>
						{!item.unpriced && (
							<Price
								value={cents(item.price * (multiplied ? item.count : 1))}
								currency={item.currency}
								style={styles.amount}
							/>
						)}
					</View>
					{counted && (
						<View style={styles.quantity}>
							<CText style={styles.label}>
								{[getString("qty") || "Qty", ":"].join(" ")}
							</CText>
							<Counter
								of={item.name}
								start={item.count}
								onChange={(count) =>
									count
										? onChange(item, count)
										: takeOut(() => onChange(item, 0))
								}
							/>
						</View>
					)}
				</View>
			</View>
		</View>
	));

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	item: {
		flexDirection: "row",
		gap: 12,
		paddingVertical: 14,
		borderTopWidth: 1,
		borderColor: colors.cardBorder,
	},
	image: { width: 44, height: 44, borderRadius: 10 },
	what: { flex: 1, gap: 8 },
	line: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 12,
	},
	name: {
		flex: 1,
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	remove: { padding: 6 },
	quantity: { flexDirection: "row", alignItems: "center", gap: 8 },
	label: { fontSize: 13, lineHeight: 21, color: colors.newgray },
	amount: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
	},
});
