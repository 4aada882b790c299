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
	above,
	children,
	...button
}: CommonButtonProps & {
	/** What one agrees to by going on. */
	above?: ReactNode;
	/** What has been chosen so far, beside the button. */
	children?: ReactNode;
}) {
	const [visits, setVisits] = useState(0);
	useFocusEffect(useCallback(() => setVisits((count) => count + 1), []));
	return (
		<View style={styles.bar}>
			{above}
			<View style={styles.row}>
				{children}
				{/* Whoever comes back and goes on at once has not tapped twice. */}
				<CommonButton key={visits} {...button} style={styles.button} />
			</View>
		</View>
	);
}

const styles = StyleSheet.create({
	bar: {
		paddingHorizontal: theme.pageMargin,
		paddingVertical: 12,
		borderTopWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 12 },
	button: { flex: 1, marginBottom: 0 },
});
