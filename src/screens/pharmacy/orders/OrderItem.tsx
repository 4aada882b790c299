import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import type { PharmacyOrder } from "../../../services/pharmacy";
import { orderView } from "../../../stores/pharmacyOrder";
import { getString } from "../../../utility/language";
import { look } from "../styles";

/** A prescription, and how far its order has come. */
export const OrderItem = memo(function OrderItem({
	item,
	onPress,
}: {
	item: PharmacyOrder;
	onPress: (item: PharmacyOrder) => void;
}) {
	const { icon, label } = orderView(item.status);
	return (
		<View style={[look.card, styles.card]}>
			<CText style={look.name}>{item.emp_name}</CText>
			<CText style={look.text}>{item.ptnt_nm}</CText>
			<View style={[look.row, styles.facts]}>
				<View style={look.fill}>
					<CText style={[look.text, look.value]}>{item.issue_date}</CText>
				</View>
				<IKON name="mytalvoPresciption" width={18} height={18} />
				<CText style={look.text}>{item.drugs}</CText>
			</View>
			<View style={look.divider} />
			<View style={look.row}>
				<IKON name={icon} width={18} height={18} />
				<View style={look.fill}>
					<CText style={[look.text, look.value]}>{item.status_lable}</CText>
				</View>
				<CommonButton
					title={getString(label)}
					onPress={() => onPress(item)}
					style={styles.button}
				/>
			</View>
		</View>
	);
});

const styles = StyleSheet.create({
	card: { gap: 2, boxShadow: "0 4px 14px rgba(0, 32, 75, 0.05)" },
	facts: { marginTop: 6 },
	button: { minHeight: 40, minWidth: 110, marginBottom: 0, paddingVertical: 6 },
});
