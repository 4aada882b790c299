import { StyleSheet, View } from "react-native";
import { getString } from "../utility/language";
import { CommonButton } from "./CommonButton";
import { CText } from "./CText";

/** In place of a screen's content that did not load. */
export const APIErrorComponent = ({
	message,
	fetchDataAgain,
}: {
	/** Why, where the server has told it. */
	message?: string;
	fetchDataAgain: () => void;
}) => (
	<View style={styles.box}>
		<CText style={styles.text}>{message || getString("smethngwrng")}</CText>
		{/* The Arabic texts that ship with the app have no word of their own for it. */}
		<CommonButton
			title={getString("retry") || getString("tryagain")}
			onPress={fetchDataAgain}
			style={styles.button}
		/>
	</View>
);

const styles = StyleSheet.create({
	box: {
		flex: 1,
		alignItems: "center",
		justifyContent: "center",
		padding: 30,
	},
	text: { marginBottom: 12, fontSize: 18, lineHeight: 28, textAlign: "center" },
	button: { minWidth: 160 },
});
