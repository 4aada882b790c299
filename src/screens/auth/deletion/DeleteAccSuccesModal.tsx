import { Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../../assets/images";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { Sheet } from "../../../components/Sheet";
import { SheetTitle } from "../../../components/SheetTitle";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";

/** Says goodbye. Home is the only way on. */
export const DeleteAccSuccesModal = ({
	deleteSucessModal = false,
	onClickHome,
}: {
	deleteSucessModal?: boolean;
	onClickHome?: () => void;
}) => (
	<Sheet visible={deleteSucessModal} closesBy={[]}>
		<View style={styles.head}>
			<SheetTitle title={getString("acc_removed")} onClose={onClickHome} />
		</View>
		<View style={styles.content}>
			<Image
				source={ImageAssets.confirmationImage}
				resizeMode="contain"
				style={styles.picture}
			/>
			<CText style={styles.heading}>{getString("thanku_app")}</CText>
			<CText style={styles.text}>{getString("sorry_togo")}</CText>
			<CText style={styles.text}>{getString("decide_return")}</CText>
			<CommonButton
				title={getString("done")}
				onPress={onClickHome}
				style={styles.button}
			/>
		</View>
	</Sheet>
);

const styles = StyleSheet.create({
	head: { paddingTop: 12 },
	content: { paddingHorizontal: 20, paddingBottom: 20 },
	picture: { width: 130, height: 130, alignSelf: "center", marginTop: 8 },
	heading: {
		marginTop: 16,
		marginBottom: 8,
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	text: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	button: { marginTop: 24 },
});
