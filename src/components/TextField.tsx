import { StyleSheet, Text, type TextProps } from "react-native";
import { theme } from "../theme/theme";

/** Plain text in the app's face. */
export const TextField = ({
	bold,
	style,
	...rest
}: TextProps & { bold?: boolean }) => (
	<Text
		allowFontScaling={false}
		{...rest}
		style={[styles.text, style, bold && styles.bold]}
	/>
);

const styles = StyleSheet.create({
	text: {
		fontFamily: theme.fontFamily.regular,
		lineHeight: theme.fontFamily.lineHt20,
	},
	bold: {
		// The bold face itself; a weight on top would thicken it once more.
		fontFamily: theme.fontFamily.bold,
		fontWeight: "normal",
		lineHeight: theme.fontFamily.lineHt20,
	},
});
