import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { Sheet } from "../../components/Sheet";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/** Asks before a booking is given up. Only its buttons answer. */
export const CancelQuestion = ({
	visible,
	onStay,
	onCancel,
}: {
	visible: boolean;
	onStay: () => void;
	onCancel: () => void;
}) => (
	<Sheet visible={visible} place="center" closesBy={[]} style={styles.card}>
		<CText accessibilityRole="header" style={styles.title}>
			{getString("leave_payment")}
		</CText>
		<CText style={styles.text}>{getString("cancel_payment_alertTxt")}</CText>
		<View style={styles.ways}>
			<CommonButton
				title={getString("keep_paying")}
				onPress={onStay}
				style={styles.way}
			/>
			<CommonButton
				primary={false}
				title={getString("leave")}
				onPress={onCancel}
				style={styles.way}
			/>
		</View>
	</Sheet>
);

const styles = StyleSheet.create({
	card: { padding: 24 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	text: {
		marginTop: 8,
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	ways: { flexDirection: "row", gap: 12, marginTop: 24 },
	way: { flex: 1, marginBottom: 0 },
});
