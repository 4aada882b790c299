import { useState } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
} from "react-native";
import { textStart } from "../platform/direction";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";

interface FoldedTextProps {
	children: string;
	/** How much of a longer text shows at first. */
	lines?: number;
	/** Key of the link's text. */
	more?: string;
	/** With a line height, by which lines are counted. */
	style: StyleProp<TextStyle>;
}

/** A text whose end is unfolded by a link, where there is more of it. */
export function FoldedText({
	children,
	lines = 2,
	more = "more",
	style,
}: FoldedTextProps) {
	const [open, setOpen] = useState(false);
	const [height, setHeight] = useState(0);
	const { lineHeight = 1 } = StyleSheet.flatten(style);
	const text = [styles.text, style];
	return (
		<View>
			<Text
				aria-hidden
				accessible={false}
				allowFontScaling={false}
				onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
				style={[text, styles.measure]}
			>
				{children}
			</Text>
			<Text
				allowFontScaling={false}
				numberOfLines={open ? undefined : lines}
				style={text}
			>
				{children}
			</Text>
			{height > lineHeight * (lines + 0.5) && (
				<Pressable
					accessibilityRole="button"
					hitSlop={10}
					onPress={() => setOpen(!open)}
					style={styles.link}
				>
					<Text allowFontScaling={false} style={[text, styles.linkText]}>
						{getString(open ? "hide_details" : more)}
					</Text>
				</Pressable>
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	text: { textAlign: textStart },
	measure: { position: "absolute", start: 0, end: 0, opacity: 0 },
	link: { alignSelf: "flex-start" },
	linkText: { color: theme.colors.blueText },
});
