import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { Sheet } from "../../components/Sheet";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface CancelReferalModalProps {
	showModal: boolean;
	closeModal: () => void;
	onContinuePress: () => void;
	referalDesc?: string;
	loading?: boolean;
}

/** Asks once more before a referral is given up. */
export const CancelReferalModal = ({
	showModal,
	closeModal,
	onContinuePress,
	referalDesc,
	loading,
}: CancelReferalModalProps) => (
	<Sheet
		visible={showModal}
		handle
		closesBy={["swipe", "backdrop", "back"]}
		onClose={closeModal}
		backdropColor="rgba(0, 0, 0, 0.5)"
	>
		<View style={styles.content}>
			<CText accessibilityRole="header" style={styles.title}>
				{getString("Cancel_Referral") || "Cancel Referral"}
			</CText>
			<View style={styles.line} />
			<CText style={styles.question}>
				{getString("cancel_doctor") ||
					"Are you sure you want to cancel your doctor referral?"}
			</CText>
			{referalDesc ? <CText style={styles.text}>{referalDesc}</CText> : null}
			<View style={styles.pair}>
				<CommonButton
					primary={false}
					title={getString("no_back") || "No, Go Back"}
					disabled={loading}
					onPress={closeModal}
					style={styles.half}
				/>
				<CommonButton
					title={getString("yes_cancel") || "Yes, Cancel"}
					loading={loading}
					onPress={onContinuePress}
					style={[styles.half, styles.red]}
				/>
			</View>
		</View>
	</Sheet>
);

const styles = StyleSheet.create({
	content: { gap: 12, paddingHorizontal: 20, paddingBottom: 24 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	line: { height: 1, backgroundColor: theme.colors.borderColor },
	question: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	text: {
		fontSize: 14,
		lineHeight: 23,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	pair: { flexDirection: "row", gap: 12, marginTop: 12 },
	half: { flex: 1, marginBottom: 0 },
	red: { backgroundColor: theme.colors.red },
});
