import { StyleSheet, View } from "react-native";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { NewRecorderAudio } from "./NewRecorderAudio";

/** What a patient has said of their visit, if they have. */
export const VoiceNote = ({ voice_note }: { voice_note?: string }) =>
	voice_note ? (
		<View style={styles.note}>
			<CText accessibilityRole="header" style={styles.title}>
				{getString("voinote")}
			</CText>
			<NewRecorderAudio path={voice_note} />
		</View>
	) : null;

const styles = StyleSheet.create({
	note: { gap: 8 },
	title: {
		fontSize: theme.fonts.font14,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
});
