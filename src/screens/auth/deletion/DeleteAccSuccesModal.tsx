import { Image, Pressable, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../../assets/images";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Sheet } from "../../../components/Sheet";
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
		<View style={styles.content}>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("close")}
				onPress={onClickHome}
				style={styles.close}
			>
				<IKON name="CloseIcon" width={20} height={20} />
			</Pressable>
			<CText accessibilityRole="header" style={styles.title}>
				{getString("acc_removed")}
			</CText>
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
	content: { padding: 20 },
	close: {
		position: "absolute",
		top: 12,
		start: 8,
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
		zIndex: 1,
	},
	title: {
		fontSize: theme.fonts.font12,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	picture: { width: 130, height: 130, alignSelf: "center", marginTop: 20 },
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
