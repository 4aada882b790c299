import type { StyleProp, TextStyle } from "react-native";
import { useAnnounced } from "../platform/screenReader/useAnnounced";
import { CText, type CTextProps } from "./CText";
import { fieldStyles } from "./fieldStyles";

/** What is wrong, under the field that it is about. Nothing without a text. */
export function FieldError({
	text,
	style,
	...rest
}: CTextProps & { text?: string; style?: StyleProp<TextStyle> }) {
	useAnnounced(text);
	return text ? (
		<CText
			accessibilityLiveRegion="polite"
			{...rest}
			style={[fieldStyles.error, style]}
		>
			{text}
		</CText>
	) : null;
}
