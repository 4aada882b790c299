import { StyleSheet, View } from "react-native";
import { useWindow } from "../platform/window";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CText } from "./CText";

/** One line in place of a list without entries, also where the server says nothing of it. */
export const EmptyList = ({ msg }: { msg?: string }) => (
	<View style={[styles.box, { height: useWindow().height / 2 }]}>
		<CText style={styles.text}>{msg || getString("no_result")}</CText>
	</View>
);

const styles = StyleSheet.create({
	box: {
		alignSelf: "stretch",
		alignItems: "center",
		justifyContent: "center",
		paddingHorizontal: 30,
	},
	text: {
		fontSize: 15,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
