import { ActivityIndicator, StyleSheet } from "react-native";
import { Sheet } from "./Sheet";

/** Holds the whole app still while something must finish. It goes when the work is done, not by a press. */
export const Loader = ({ loading = false }: { loading?: boolean }) => (
	<Sheet
		visible={loading}
		place="center"
		closesBy={[]}
		duration={100}
		backdropColor="#00000030"
		style={styles.box}
	>
		<ActivityIndicator size="large" color="#999999" />
	</Sheet>
);

const styles = StyleSheet.create({
	box: {
		width: 100,
		height: 100,
		borderRadius: 10,
		alignSelf: "center",
		alignItems: "center",
		justifyContent: "center",
	},
});
