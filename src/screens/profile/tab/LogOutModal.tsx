/*
 * Asks for confirmation before signing out, in a card in the middle of the screen. It keeps no
 * state: the parent says whether it is open and whether the sign-out is running, and gets the
 * answer through callbacks.
 */
import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { Sheet } from "../../../components/Sheet";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";

/** Asks before someone signs out. Whoever has said yes can only wait. */
export const LogOutModal = ({
	enablePopUp,
	leaving,
	closeModel,
	onClickYes,
}: {
	/**
	 * Stays true while leaving, so that the loading button can be seen.
	 */
	enablePopUp: boolean;
	/** The session is ending. */
	leaving: boolean;
	/**
	 * Serves the "no" button as well as the backdrop and the back button.
	 */
	closeModel: () => void;
	/**
	 * Starts the sign-out; the parent should then set leaving, which locks the card.
	 */
	onClickYes: () => void;
}) => (
	<Sheet
		visible={enablePopUp}
		place="center"
		closesBy={leaving ? [] : ["backdrop", "back"]}
		onClose={closeModel}
		style={styles.card}
	>
		<CText accessibilityRole="header" style={styles.question}>
			{getString("logoutwarning")}
		</CText>
		<View style={styles.answers}>
			<CommonButton
				primary={false}
				title={getString("yes")}
				loading={leaving}
				onPress={onClickYes}
				style={styles.answer}
			/>
			<CommonButton
				title={getString("no")}
				disabled={leaving}
				onPress={closeModel}
				style={styles.answer}
			/>
		</View>
	</Sheet>
);

/**
 * Equal flex gives both answers the same width.
 */
const styles = StyleSheet.create({
	card: { padding: 20 },
	question: {
		marginTop: 4,
		fontSize: theme.fonts.font12,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	answers: { flexDirection: "row", gap: 12, marginTop: 20 },
	answer: { flex: 1, marginBottom: 0 },
});
