/*
 * Shows a connected voice call over the whole window: the other side's name and photo, how long
 * the call has lasted, and buttons for microphone, hanging up and loudspeaker. Until the store
 * says the call is connected, the connecting page stands in its place. The buttons keep no state
 * of their own: a press goes to the store, and the page redraws from the flags found there.
 */
import { observer } from "mobx-react-lite";
import { Image, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ImageAssets } from "../../assets/images";
import { Cover } from "../../components/Cover";
import { CText } from "../../components/CText";
import { useAwake } from "../../platform/awake";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { CallStatus } from "../../utility/enums";
import { getString } from "../../utility/language";
import { BeatingPhoto } from "./BeatingPhoto";
import { CallDurationText } from "./CallDurationText";
import { ConnectingView } from "./ConnectingView";
import { RoundButton } from "./RoundButton";
import { useCaller } from "./useCaller";
import { words } from "./words";

/** A call without pictures. */
export const VoiceCallView = observer(function VoiceCallView() {
	const { videoConsultation: call } = useStores();
	const { name, photo } = useCaller();
	// Stands above the early return, so it holds while connecting as well and the order of hooks
	// stays the same.
	useAwake();

	// Any status other than connected leads here, not just the first moments of a call.
	if (call.status !== CallStatus.CONNECTED) return <ConnectingView />;
	// Both switches read their flag the other way round: with mute false the microphone is
	// announced as on, and with audio true the loudspeaker is announced as off. The sign for
	// hanging up is 60 wide, as large as the button's default disc, where the others take the
	// default half of 30.
	return (
		<Cover level="call" role="none" style={styles.layer}>
			<SafeAreaView style={styles.page}>
				<View>
					<CText accessibilityRole="header" style={styles.name}>
						{name}
					</CText>
					<CText style={styles.state}>{getString("curr_speaking")}</CText>
				</View>
				<BeatingPhoto
					source={photo}
					ring={0.6}
					colour={theme.colors.secondary}
				/>
				<CallDurationText
					changeTextColor={theme.colors.white}
					changeFontSize={theme.fonts.font14}
				/>
				<View style={styles.buttons}>
					<RoundButton
						icon={call.mute ? "audioDisableIcon" : "audioEnableIcon"}
						name={words.microphone}
						isOn={!call.mute}
						onPress={() => call.controls("MUTE")}
					/>
					<RoundButton
						icon="RejectCallIcon"
						iconSize={60}
						name={getString("end")}
						onPress={() => call.endCall()}
					/>
					<RoundButton
						icon={call.audio ? "speakerDisableIcon" : "speakerEnableIcon"}
						name={words.loudspeaker}
						isOn={!call.audio}
						onPress={() => call.controls("AUDIO")}
					/>
				</View>
				<Image
					source={ImageAssets.newLogo}
					resizeMode="contain"
					style={styles.logo}
				/>
			</SafeAreaView>
		</Cover>
	);
});

/**
 * Spare height is shared out between the blocks of the page, so they move apart on a tall phone
 * and closer on a short one.
 */
const styles = StyleSheet.create({
	layer: { backgroundColor: theme.colors.black },
	page: {
		flex: 1,
		alignItems: "center",
		justifyContent: "space-between",
		paddingVertical: 40,
	},
	name: {
		fontSize: 20,
		lineHeight: 32,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.white,
		textAlign: "center",
	},
	state: {
		fontSize: theme.fonts.font11,
		color: theme.colors.white,
		textAlign: "center",
	},
	buttons: { flexDirection: "row", gap: 36 },
	logo: { width: 110, height: 45 },
});
