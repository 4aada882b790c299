import { observer } from "mobx-react-lite";
import { Pressable, StyleSheet, View } from "react-native";
import { useStores } from "../../stores/context";
import { voiceNote } from "../../stores/voiceNote";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { IKON } from "../icons";
import { LockedRecorder } from "./LockedRecorder";

/** Records at a press, without holding. */
export const Recorder = observer(function Recorder() {
	const { common } = useStores();
	const there = common.isAudioRecording || common.AudioPath;
	return (
		<View style={styles.all}>
			<View style={styles.row}>
				<IKON name="micorphoneIKon" width={21} height={21} />
				<CText>{getString("voice_note")}</CText>
				<CText style={styles.quiet}>{getString("optional")}</CText>
				<Pressable
					accessibilityRole="button"
					hitSlop={10}
					onPress={there ? voiceNote.forget : voiceNote.start}
					style={styles.end}
				>
					<CText style={there ? styles.remove : styles.add}>
						{getString(there ? "remove" : "add")}
					</CText>
				</Pressable>
			</View>
			{there ? (
				<LockedRecorder
					onDelete={voiceNote.forget}
					onPause={voiceNote.keep}
					onRecord={voiceNote.start}
					onSend={voiceNote.keep}
				/>
			) : null}
		</View>
	);
});

const styles = StyleSheet.create({
	all: { gap: 12 },
	row: { flexDirection: "row", alignItems: "center", gap: 8 },
	quiet: { color: theme.colors.newgray },
	end: { marginStart: "auto" },
	add: { color: theme.colors.blueText },
	remove: { color: "tomato" },
});
