import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Sheet } from "../../../components/Sheet";
import { textStart } from "../../../platform/direction";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";

/** This account cannot be deleted here. */
export const DeleteAcctErrModal = ({
	showModal,
	closeModal,
	onClickClose,
}: {
	showModal: boolean;
	closeModal: () => void;
	onClickClose: () => void;
}) => (
	<Sheet visible={showModal} onClose={closeModal}>
		<View style={styles.content}>
			<View style={styles.head}>
				<IKON name="warnIcon" width={28} height={28} />
				<CText accessibilityRole="header" style={styles.title}>
					{getString("error")}
				</CText>
			</View>
			<CText style={styles.text}>{getString("cant_delete_acct")}</CText>
			<CommonButton title={getString("close")} onPress={onClickClose} />
		</View>
	</Sheet>
);

const styles = StyleSheet.create({
	content: { gap: 14, paddingHorizontal: 20, paddingBottom: 20 },
	head: { flexDirection: "row", alignItems: "center", gap: 10 },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	text: {
		marginBottom: 10,
		fontSize: theme.fonts.font11_5,
		lineHeight: 26,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
