import { StyleSheet, View } from "react-native";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CommonButton } from "./CommonButton";
import { CText } from "./CText";
import { useConnectionHint } from "./useConnectionHint";

/** Part of a page or sheet did not come; the rest stays as it is. */
export const RetryNote = ({
	message,
	again,
}: {
	message?: string;
	again: () => void;
}) => {
	const hint = useConnectionHint(message);
	return (
		<View style={styles.box}>
			<CText style={styles.text}>
				{[message || getString("smethngwrng"), hint].filter(Boolean).join("\n")}
			</CText>
			<CommonButton
				primary={false}
				title={getString("retry") || getString("tryagain")}
				onPress={again}
				style={styles.button}
			/>
		</View>
	);
};

const styles = StyleSheet.create({
	box: { alignItems: "center", gap: 12, paddingVertical: 8 },
	text: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	button: { minWidth: 160, marginBottom: 0 },
});
