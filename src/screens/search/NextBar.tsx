import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import {
	CommonButton,
	type CommonButtonProps,
} from "../../components/CommonButton";
import { theme } from "../../theme/theme";

/** The way on from a choice, under the page that scrolls. */
export function NextBar(button: CommonButtonProps) {
	const [visits, setVisits] = useState(0);
	useFocusEffect(useCallback(() => setVisits((count) => count + 1), []));
	return (
		<View style={styles.bar}>
			{/* Whoever comes back and goes on at once has not tapped twice. */}
			<CommonButton key={visits} {...button} style={styles.button} />
		</View>
	);
}

const styles = StyleSheet.create({
	bar: {
		paddingHorizontal: 20,
		paddingVertical: 12,
		borderTopWidth: 1,
		borderColor: "#E4EDF5",
		backgroundColor: theme.colors.white,
	},
	button: { marginBottom: 0 },
});
