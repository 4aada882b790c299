import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/** A day's times did not come; the day above stays chosen. */
export const TimesFailed = ({ again }: { again: () => void }) => (
	<View style={styles.box}>
		<CText style={styles.text}>{getString("smethngwrng")}</CText>
		<CommonButton
			primary={false}
			title={getString("retry") || getString("tryagain")}
			onPress={again}
			style={styles.button}
		/>
	</View>
);

const styles = StyleSheet.create({
	box: { alignItems: "center", gap: 12, paddingVertical: 8 },
	text: { fontSize: 14, lineHeight: 22, color: theme.colors.newgray },
	button: { minWidth: 160, marginBottom: 0 },
});
