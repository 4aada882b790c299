import { useFocusEffect } from "@react-navigation/native";
import { type ReactNode, useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import {
	CommonButton,
	type CommonButtonProps,
} from "../../components/CommonButton";
import { theme } from "../../theme/theme";

/** The way on from a choice, under the page that scrolls. */
export function NextBar({
	children,
	...button
}: CommonButtonProps & {
	/** What has been chosen so far, beside the button. */
	children?: ReactNode;
}) {
	const [visits, setVisits] = useState(0);
	useFocusEffect(useCallback(() => setVisits((count) => count + 1), []));
	return (
		<View style={styles.bar}>
			{children}
			{/* Whoever comes back and goes on at once has not tapped twice. */}
			<CommonButton key={visits} {...button} style={styles.button} />
		</View>
	);
}

const styles = StyleSheet.create({
	bar: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingHorizontal: theme.pageMargin,
		paddingVertical: 12,
		borderTopWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	button: { flex: 1, marginBottom: 0 },
});
