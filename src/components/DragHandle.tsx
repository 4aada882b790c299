import { Platform, StyleSheet, View, type ViewProps } from "react-native";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";

/** A handle is dragged to close what it belongs to; screen readers press it. */
export const closingHandle = (close?: () => void): ViewProps | undefined =>
	close && Platform.OS !== "web"
		? {
				accessible: true,
				accessibilityRole: "button",
				accessibilityLabel: getString("close"),
				accessibilityActions: [{ name: "activate" }],
				onAccessibilityAction: close,
			}
		: undefined;

/** The bar that screens draw at the top of bottom sheets of their own. */
export const DragHandle = ({ onClose }: { onClose?: () => void }) => (
	<View {...closingHandle(onClose)} style={styles.block}>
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
