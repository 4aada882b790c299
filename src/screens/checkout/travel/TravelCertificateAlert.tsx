import { ScrollView, StyleSheet, View } from "react-native";
import { CModal } from "../../../components/CModal";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";

/** Whether the result shall be certified for travelling. */
export const TravelCertificateAlert = ({
	showPopup,
	isCertificateNeeded,
	closeModal,
}: {
	showPopup: boolean;
	isCertificateNeeded: (needed: boolean) => void;
	closeModal: () => void;
}) => (
	<CModal
		isVisible={showPopup}
		onClose={closeModal}
		onBackButtonPress={closeModal}
	>
		<ScrollView contentContainerStyle={styles.content}>
			<IKON name="travelcon" width={56} height={56} />
			<CText accessibilityRole="header" style={styles.title}>
				{getString("travel_certificate")}
			</CText>
			<CText style={styles.text}>{getString("travel_certificate_info")}</CText>
			<View style={styles.answers}>
				<CommonButton
					primary={false}
					title={getString("no")}
					onPress={() => isCertificateNeeded(false)}
					style={styles.answer}
				/>
				<CommonButton
					title={getString("yes")}
					onPress={() => isCertificateNeeded(true)}
					style={styles.answer}
				/>
			</View>
		</ScrollView>
	</CModal>
);

const styles = StyleSheet.create({
	content: { alignItems: "center", gap: 10, padding: 20 },
	title: {
		fontSize: 18,
		lineHeight: 29,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	text: {
		fontSize: 14,
		lineHeight: 23,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	answers: {
		alignSelf: "stretch",
		flexDirection: "row",
		gap: 12,
		marginTop: 10,
	},
	answer: { flex: 1, marginBottom: 0 },
});
