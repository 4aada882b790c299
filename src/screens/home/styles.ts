import type { TextStyle } from "react-native";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";

/** Above each part of the home. */
export const sectionTitle: TextStyle = {
	fontSize: theme.fonts.font15,
	fontFamily: theme.fontFamily.semiBold,
	color: theme.colors.titleBlue,
	textAlign: textStart,
};
