import { StyleSheet, View } from "react-native";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CommonButton } from "./CommonButton";
import { CText } from "./CText";
import { IKON } from "./icons";
import { useConnectionHint } from "./useConnectionHint";

/** In place of a screen's content that did not load. */
export const APIErrorComponent = ({
	message,
	action,
	fetchDataAgain,
}: {
	/** Why, where the server has told it. */
	message?: string;
	/** What the button says when trying again would not help. */
	action?: string;
	fetchDataAgain: () => void;
}) => {
	const hint = useConnectionHint(message);
	return (
		<View style={styles.box}>
			<IKON name="sorryIcon" width={170} height={136} />
			<CText style={styles.text}>{message || getString("smethngwrng")}</CText>
			{hint && !action ? <CText style={styles.hint}>{hint}</CText> : null}
			{/* The Arabic texts that ship with the app have no word of their own for it. */}
			<CommonButton
				title={action || getString("retry") || getString("tryagain")}
				onPress={fetchDataAgain}
				style={styles.button}
			/>
		</View>
	);
};

const styles = StyleSheet.create({
	box: {
		flex: 1,
		alignItems: "center",
		justifyContent: "center",
		padding: 30,
	},
	text: {
		marginTop: 16,
		marginBottom: 12,
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	hint: {
		marginBottom: 16,
		fontSize: 15,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	button: { minWidth: 160 },
});
