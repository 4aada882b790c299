import { memo, use } from "react";
import { StyleSheet, Text, type TextProps, View } from "react-native";
import { theme } from "../theme/theme";
import { Heading } from "./Heading";

export interface CTextProps extends TextProps {
	fontFamily?: string;
}

/** Nearly every text of the app. It is a block of its own; nest platform texts for inline runs. */
export const CText = memo(function CText({
	style,
	fontFamily,
	children,
	...rest
}: CTextProps) {
	const { fontSize = 0, flex, flexShrink } = StyleSheet.flatten(style) ?? {};
	// Lines grow with large letters, unless the caller sets their height.
	const tall = fontSize * 1.42 > theme.fontFamily.lineHt18;
	const isHeading = rest.accessibilityRole === "header";
	return (
		<View
			style={[
				rest.numberOfLines ? styles.room : undefined,
				// The block stands in the row, so it is the one to give way there.
				flex || flexShrink ? { flexGrow: flex, flexShrink: 1 } : undefined,
			]}
		>
			<Text
				ref={isHeading ? use(Heading) : undefined}
				allowFontScaling={false}
				style={[
					styles.text,
					tall && { lineHeight: Math.ceil(fontSize * 1.42) },
					fontFamily ? { fontFamily } : undefined,
					style,
				]}
				{...rest}
			>
				{children}
			</Text>
		</View>
	);
});

const styles = StyleSheet.create({
	/** Without it a line that is to end in dots runs out of its row instead. */
	room: { maxWidth: "100%" },
	text: {
		lineHeight: theme.fontFamily.lineHt18,
		fontFamily: theme.fontFamily.regular,
	},
});
