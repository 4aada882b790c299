import { ActivityIndicator, StyleSheet, View } from "react-native";
import { theme } from "../../theme/theme";

/**
 * Foot of a list that loads page by page. It takes the same room whether or not
 * a page is on its way: a list that grows and shrinks reports its end each time,
 * and would ask again without a pause while the server refuses.
 */
export const NextPage = ({ loading }: { loading: boolean }) => (
	<View style={styles.foot}>
		{loading && <ActivityIndicator size="large" color={theme.colors.primary} />}
	</View>
);

const styles = StyleSheet.create({
	foot: { height: 48, alignItems: "center", justifyContent: "center" },
});
