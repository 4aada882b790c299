import { StyleSheet } from "react-native";
import { textStart } from "../../../platform/direction";
import { theme } from "../../../theme/theme";

/** What the cards of an appointment's page have in common. */
export const cards = StyleSheet.create({
	card: {
		padding: 16,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	title: {
		fontSize: 16,
		lineHeight: 25,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	label: {
		fontSize: 12.5,
		lineHeight: 20,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	value: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	link: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
		textAlign: textStart,
	},
	/** What can be done now, on a band that stays in reach. */
	foot: {
		gap: 10,
		paddingVertical: 12,
		paddingHorizontal: 16,
		borderTopWidth: 1,
		borderColor: theme.colors.borderColor,
		backgroundColor: theme.colors.white,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 12 },
	fill: { flex: 1 },
	pressed: { opacity: 0.6 },
	/** The ground of a white icon. */
	sign: {
		width: 38,
		height: 38,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 12,
		backgroundColor: theme.colors.primary,
	},
});
