import { memo } from "react";
import { StyleSheet, Text } from "react-native";
import { textStart } from "../../../platform/direction";
import { theme } from "../../../theme/theme";
import { cutAtMatches, type MatchRule } from "./matches";

interface MatchHighlightTextProps {
	text: string;
	/** What was typed. */
	query: string;
	/** The light style of secondary lines. */
	showLightColor?: boolean;
	color?: string;
	rule?: MatchRule;
}

/** A line of a search result: what is typed already steps back, the rest stands out. */
export const MatchHighlightText = memo(function MatchHighlightText({
	text,
	query,
	showLightColor,
	color = theme.colors.black,
	rule = "wordStart",
}: MatchHighlightTextProps) {
	const match = showLightColor ? styles.typed : undefined;
	const rest = showLightColor || !query ? undefined : styles.rest;
	return (
		<Text allowFontScaling={false} style={[styles.line, { color }]}>
			{cutAtMatches(text, query, rule).map((piece, index) => (
				// biome-ignore lint/suspicious/noArrayIndexKey: the pieces are one text
				<Text key={index} style={index % 2 ? match : rest}>
					{piece}
				</Text>
			))}
		</Text>
	);
});

const styles = StyleSheet.create({
	line: {
		fontSize: theme.fonts.font11_5,
		lineHeight: theme.fontFamily.lineHt20,
		fontFamily: theme.fontFamily.regular,
		textAlign: textStart,
	},
	typed: { color: "#7C7D7D" },
	rest: { fontFamily: theme.fontFamily.bold },
});
