import { StyleSheet } from "react-native";
import { CText } from "../../../components/CText";
import { textStart } from "../../../platform/direction";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { LAST_STEP } from "./steps";

/** How far the tour has come. */
export const StepCount = ({ step }: { step: number }) => (
	<CText style={styles.count}>
		{[step, getString("of"), LAST_STEP].join(" ")}
	</CText>
);

const styles = StyleSheet.create({
	count: {
		fontSize: theme.fonts.font11,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
		textAlign: textStart,
	},
});
