import { observer } from "mobx-react-lite";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CButton } from "../CButton";

interface CartFooterProps {
	/** Chooses more. */
	onClick: () => void;
	/** Back to the providers, with what is in the cart now. */
	onContinue: () => void;
	isFromNurseCart?: boolean;
	footerViewStyle?: StyleProp<ViewStyle>;
	footerContainerStyle?: StyleProp<ViewStyle>;
}

/** The ways on from a cart. */
export const CartFooter = observer(function CartFooter({
	onClick,
	onContinue,
	isFromNurseCart,
	footerViewStyle,
	footerContainerStyle,
}: CartFooterProps) {
	const { getTotalSelectedCount } = useStores().bookings;
	const disabled = !isFromNurseCart && !(getTotalSelectedCount > 0);
	return (
		<View style={[styles.bar, footerViewStyle]}>
			<View style={[styles.row, footerContainerStyle]}>
				<CButton
					secondary
					disabled={disabled}
					title={getString(
						isFromNurseCart ? "add_more_tasks" : "add_more_items",
					)}
					onPress={onClick}
					style={styles.button}
					textStyle={styles.more}
				/>
				<CButton
					disabled={disabled}
					title={getString("continue")}
					onPress={onContinue}
					style={styles.button}
				/>
			</View>
		</View>
	);
});

const styles = StyleSheet.create({
	bar: { paddingHorizontal: 20, paddingVertical: 12 },
	row: { flexDirection: "row", gap: 12 },
	button: { flex: 1 },
	more: { color: theme.colors.blueText },
});
