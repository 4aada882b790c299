/*
 * Shows a ringing call over the whole app, with the caller's photo and name and the buttons to
 * answer. Accepting and declining are left to `useAnswers`, which also supplies a notice that is
 * drawn last, above the page. Writing a message answers nothing: it only switches the store to the
 * small ringer and opens the chat.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { Cover } from "../../components/Cover";
import { CText } from "../../components/CText";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { CallType } from "../../utility/enums";
import { getString } from "../../utility/language";
import { BeatingPhoto } from "./BeatingPhoto";
import { answers, RoundButton } from "./RoundButton";
import { useAnswers } from "./useAnswers";
import { useCaller } from "./useCaller";

/** A provider calls: taken, declined, or left ringing while the patient writes to them. */
export const IncomingCallScreen = observer(function IncomingCallScreen() {
	const { videoConsultation } = useStores();
	const { accept, decline, notice } = useAnswers();
	const { name, photo } = useCaller();
	// Without a payload or a type the call counts as video, which changes the subtitle and brings
	// up the message button.
	const voice = videoConsultation.videocallPayload?.type === CallType.AUDIO;

	function write() {
		// The status stays at ringing, so with this flag set `CallLayer` swaps this screen for the
		// small ringer. Without it, this cover would go on lying over the chat that the next line
		// asks for.
		videoConsultation.setEnableMiniRinger(true);
		videoConsultation.onChatFromRinger();
	}

	return (
		<Cover level="call" style={styles.layer}>
			<SafeAreaView style={styles.page}>
				<View style={styles.caller}>
					<BeatingPhoto source={photo} colour="#2DC46C" />
					<CText accessibilityRole="header" style={styles.name}>
						{name}
					</CText>
					<CText style={styles.subTitle}>
						{getString(voice ? "incoming_audiocall" : "incomingcall")}
					</CText>
				</View>
				<View style={styles.answers}>
					<RoundButton
						{...answers.decline}
						name={getString("decline")}
						labelled={theme.colors.titleBlue}
						onPress={decline}
					/>
					<View style={styles.column}>
						{!voice && (
							<RoundButton
								icon="ringerMessageIcon"
								iconSize={25}
								colour="#F0F1F4"
								name={getString("message") || "Message"}
								labelled={theme.colors.titleBlue}
								onPress={write}
							/>
						)}
						<RoundButton
							{...answers.accept}
							name={getString("accept")}
							labelled={theme.colors.titleBlue}
							onPress={accept}
						/>
					</View>
				</View>
			</SafeAreaView>
			{notice}
		</Cover>
	);
});

/**
 * `flex-end` lines up decline and accept along the bottom, although the column on the accept side
 * is taller when the message button stands above it.
 */
const styles = StyleSheet.create({
	layer: { backgroundColor: theme.colors.white },
	page: { flex: 1, justifyContent: "space-between" },
	caller: {
		flex: 1,
		alignItems: "center",
		justifyContent: "center",
		paddingHorizontal: 24,
	},
	name: {
		marginTop: 28,
		fontSize: 22,
		lineHeight: 34,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	subTitle: {
		fontSize: 15,
		lineHeight: 26,
		color: theme.colors.titleBlue,
		opacity: 0.7,
		textAlign: "center",
	},
	answers: {
		flexDirection: "row",
		alignItems: "flex-end",
		justifyContent: "space-between",
		paddingHorizontal: "12%",
		paddingBottom: 64,
	},
	column: { alignItems: "center", gap: 28 },
});
