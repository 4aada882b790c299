import type { ReactNode } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { theme } from "../../theme/theme";

/** Holds the button that ends a form, below its scrolling part. */
export const BottomBar = ({ children }: { children: ReactNode }) => (
	<View style={styles.bar}>{children}</View>
);

const styles = StyleSheet.create({
	bar: {
		paddingTop: 12,
		paddingHorizontal: 20,
		// There the button keeps its own distance.
		paddingBottom: Platform.OS === "android" ? 0 : 12,
		borderTopWidth: 1,
		borderColor: theme.colors.borderColor,
		backgroundColor: theme.colors.white,
	},
});
