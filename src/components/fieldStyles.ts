import { StyleSheet } from "react-native";
import { fieldStart, textStart } from "../platform/direction";
import { theme } from "../theme/theme";

const text = {
	fontSize: theme.fonts.font12,
	lineHeight: 26,
	fontFamily: theme.fontFamily.regular,
	color: theme.colors.black,
	textAlign: textStart,
};

/** What all fields of a form share, whether something is typed, picked or dated in them. */
export const fieldStyles = StyleSheet.create({
	label: {
		marginBottom: 6,
		fontSize: theme.fonts.font11,
		lineHeight: 22,
		fontWeight: "400",
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	box: {
		minHeight: 50,
		paddingHorizontal: 12,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.border,
		backgroundColor: theme.colors.white,
	},
	wrong: { borderColor: theme.colors.red },
	readOnly: { backgroundColor: theme.colors.lightGreyBlue },
	text,
	/** What is typed; the other is for what is only shown. */
	typed: { ...text, textAlign: fieldStart },
	placeholder: { color: theme.colors.newgray },
	error: {
		marginTop: 4,
		fontSize: theme.fonts.font10,
		lineHeight: 20,
		color: theme.colors.red,
		textAlign: textStart,
	},
});
