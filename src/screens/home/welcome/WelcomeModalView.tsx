import { observer } from "mobx-react-lite";
import { useContext, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { TalvoIcon } from "../../../components/icons";
import { Sheet } from "../../../components/Sheet";
import { isRTL, textStart } from "../../../platform/direction";
import { useWindow } from "../../../platform/window";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { firstName } from "../firstName";

interface WelcomeModalProps {
	/** On the home the user is greeted by name. */
	isfromhome?: boolean;
	/** Closed: the screen that shows it takes it away. */
	enabledMethod: () => void;
}

/**
 * Greets someone who has just signed in or registered, on whichever screen that
 * ended. The screen keeps its own copy of the store's flag, which is lowered here.
 */
export const WelcomeModalView = observer(function WelcomeModalView({
	isfromhome,
	enabledMethod,
}: WelcomeModalProps) {
	const { authentication, common } = useStores();
	const { height } = useWindow();
	const top = useContext(SafeAreaInsetsContext)?.top ?? 0;
	const { personalData, VATError } = authentication;
	const name = personalData ? firstName(personalData) : "";

	useEffect(() => {
		common.showWelcomeDialog = false;
	}, [common]);

	function closemodel() {
		enabledMethod();
		// By then the dialog is gone; the tour for newcomers waits for it.
		setTimeout(() => {
			authentication.newregisterUser = common.isFromSignUp;
		}, 200);
	}

	return (
		<Sheet
			visible
			place="center"
			closesBy={["back"]}
			onClose={enabledMethod}
			backdropColor="rgba(0, 20, 46, 0.5)"
			frameStyle={[
				styles.frame,
				// The greeting takes the place of the one in the home's header.
				{ marginTop: isfromhome ? top + 22 : height * 0.08 },
			]}
			style={[styles.room, { maxHeight: height / 1.5 }]}
		>
			{isfromhome && (
				<CText numberOfLines={1} style={styles.greeting}>
					{[getString("hi"), isRTL ? "، " : ", ", name].join("")}
				</CText>
			)}
			<View style={styles.card}>
				<CText accessibilityRole="header" style={styles.message}>
					{[getString("welcome_msg"), getString("success")].join(" ")}
				</CText>
				<View style={styles.note}>
					<TalvoIcon name="vatIcon" width={37} height={44} />
					{VATError && (
						<View style={styles.fill}>
							<CText style={styles.noteText}>{VATError.message}</CText>
						</View>
					)}
				</View>
				<CommonButton
					title={getString("continue")}
					onPress={closemodel}
					style={styles.button}
				/>
			</View>
		</Sheet>
	);
});

const styles = StyleSheet.create({
	frame: { justifyContent: "flex-start", margin: 15 },
	room: { borderRadius: 0, backgroundColor: "transparent" },
	fill: { flex: 1 },
	greeting: {
		marginBottom: 20,
		marginHorizontal: 5,
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.white,
		textAlign: textStart,
	},
	card: {
		padding: 20,
		borderRadius: 20,
		backgroundColor: theme.colors.white,
	},
	message: {
		fontSize: theme.fonts.font15,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	note: {
		flexDirection: "row",
		alignItems: "center",
		gap: 14,
		marginVertical: 16,
		padding: 14,
		borderRadius: 14,
		backgroundColor: "#F7F7F8",
	},
	noteText: {
		fontSize: theme.fonts.font11,
		lineHeight: theme.fontFamily.lineHt22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	button: { alignSelf: "flex-end", minWidth: 120, marginBottom: 0 },
});
