import { StyleSheet, View } from "react-native";
import { theme } from "../theme/theme";

/** The bar that screens draw at the top of bottom sheets of their own. */
export const DragHandle = () => (
	<View style={styles.block}>
		<View style={styles.bar} />
	</View>
);

const styles = StyleSheet.create({
	block: { alignItems: "center", marginTop: 5, paddingTop: 7 },
	bar: {
		width: 90,
		height: 2,
		marginBottom: 15,
		backgroundColor: theme.colors.thinGray,
	},
});
