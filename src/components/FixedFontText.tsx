import { Text, type TextProps } from "react-native";
import { theme } from "../theme/theme";

/** A text that may grow a little with the system's letters. */
export const FixedFontText = ({ style, children, ...rest }: TextProps) => (
	<Text
		maxFontSizeMultiplier={1.125}
		style={[{ fontFamily: theme.fontFamily.regular, fontSize: 16 }, style]}
		{...rest}
	>
		{children ?? ""}
	</Text>
);

/** A text that keeps its size whatever the system's letters are. */
export const FontStableText = ({ style, ...rest }: TextProps) => (
	<Text
		allowFontScaling={false}
		style={[{ fontFamily: theme.fontFamily.regular }, style]}
		{...rest}
	/>
);
