import { StyleSheet } from "react-native";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";

/** The cards of which the page is made. */
export const cards = StyleSheet.create({
	card: {
		marginHorizontal: 15,
		paddingVertical: 16,
		paddingHorizontal: 20,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	title: {
		fontSize: theme.fonts.font12,
		lineHeight: 25,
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
	strong: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	error: {
		marginTop: 8,
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.red,
		textAlign: textStart,
	},
});
