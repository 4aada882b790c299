/*
 * Draws a picture with a line of text below it: `text` where it is given, otherwise the general
 * `no_result`. An empty string counts as given, since `??` passes over null and undefined only.
 */
import { StyleSheet, View } from "react-native";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { IKON } from "../icons";

/** In place of the records of someone who has none. */
export const NoRecords = ({ text }: { text?: string }) => (
	<View style={styles.none}>
		<IKON name="noappointments" width={80} height={80} />
		<CText style={styles.text}>{text ?? getString("no_result")}</CText>
	</View>
);

const styles = StyleSheet.create({
	none: { alignItems: "center", gap: 20, marginTop: 120 },
	text: {
		fontSize: 15,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
