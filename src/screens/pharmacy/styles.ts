import { StyleSheet } from "react-native";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";

export const line = theme.colors.cardBorder;

/** What the cards and lines of the pharmacy's pages have in common. */
export const look = StyleSheet.create({
	fill: { flex: 1 },
	scroll: { gap: 12, padding: 16, paddingBottom: 32 },
	card: {
		gap: 6,
		padding: 16,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: line,
		backgroundColor: theme.colors.white,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	title: {
		fontSize: 16,
		lineHeight: 25,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	value: { color: theme.colors.titleBlue },
	link: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
		textAlign: textStart,
	},
	divider: { height: 1, marginVertical: 6, backgroundColor: line },
	foot: {
		gap: 12,
		paddingTop: 14,
		paddingHorizontal: 16,
		paddingBottom: 16,
		borderTopWidth: 1,
		borderColor: line,
		backgroundColor: theme.colors.white,
	},
	buttons: { flexDirection: "row", gap: 12 },
	button: { flex: 1, marginBottom: 0 },
	pressed: { opacity: 0.6 },
	centred: { textAlign: "center" },
	mirrored: { transform: [{ scaleX: -1 }] },
});
