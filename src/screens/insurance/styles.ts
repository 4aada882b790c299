import { StyleSheet } from "react-native";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";

/** Shared by the sides of a linked insurance. */
export const insuranceStyles = StyleSheet.create({
	fill: { flex: 1 },
	list: { gap: 14, padding: 18, paddingBottom: 32 },
	line: { flexDirection: "row", alignItems: "center", gap: 10 },
	card: {
		paddingHorizontal: 14,
		borderRadius: 14,
		backgroundColor: theme.colors.white,
		boxShadow: "0 2px 10px rgba(0, 32, 75, 0.08)",
	},
	ruled: { borderTopWidth: 1, borderColor: "#EAF7FC" },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	strong: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 26,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: "#706E7C",
		textAlign: textStart,
	},
	chip: {
		alignItems: "center",
		paddingHorizontal: 10,
		paddingVertical: 3,
		borderRadius: 12,
	},
	chipText: {
		fontSize: theme.fonts.font10,
		lineHeight: 20,
		fontFamily: theme.fontFamily.medium,
	},
});
