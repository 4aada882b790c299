import type { ReactNode } from "react";
import { StyleSheet, Text, type TextStyle } from "react-native";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";

const tones = {
	title: {
		fontFamily: theme.fontFamily.semiBold,
		fontSize: theme.fonts.font12,
		color: theme.colors.titleBlue,
	},
	plain: { color: theme.colors.newgray },
	strong: {
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
	news: { fontFamily: theme.fontFamily.medium, color: theme.colors.blueText },
	good: { fontFamily: theme.fontFamily.medium, color: theme.colors.goodNews },
	bad: { fontFamily: theme.fontFamily.medium, color: theme.colors.red },
} satisfies Record<string, TextStyle>;

/** A line of a card; a long one is cut at its end. */
export const Line = ({
	tone = "plain",
	lines = 1,
	children,
}: {
	tone?: keyof typeof tones;
	/** How many it may take. */
	lines?: number;
	children: ReactNode;
}) =>
	children ? (
		<Text
			allowFontScaling={false}
			numberOfLines={lines}
			style={[styles.line, tones[tone]]}
		>
			{children}
		</Text>
	) : null;

const styles = StyleSheet.create({
	line: {
		fontSize: theme.fonts.font11,
		lineHeight: theme.fontFamily.lineHt20,
		fontFamily: theme.fontFamily.regular,
		textAlign: textStart,
	},
});
