import { type Ref, useState } from "react";
import {
	Platform,
	type StyleProp,
	StyleSheet,
	TextInput,
	type TextInputProps,
	type TextStyle,
	View,
} from "react-native";
import { isRTL } from "../platform/direction";
import { theme } from "../theme/theme";
import { textWidth } from "../utility/textWidth";
import { CText } from "./CText";
import { FieldError } from "./FieldError";
import { fieldStyles } from "./fieldStyles";

export interface CInputProps extends TextInputProps {
	label?: string;
	labelStyle?: StyleProp<TextStyle>;
	errorMessage?: string;
	inputStyle?: StyleProp<TextStyle>;
	/** The field's width in points; see `aligned`. */
	width?: number;
	disabled?: boolean;
	ref?: Ref<TextInput>;
}

/** On iOS a right-aligned text that outgrows its field hides what is being typed. */
const mayHideText = Platform.OS === "ios" && isRTL;

/** A form's one-line text field: a label, the box, and what is wrong with its text. */
export function CInput({
	label,
	labelStyle,
	errorMessage,
	inputStyle,
	width,
	disabled,
	...input
}: CInputProps) {
	const [measuredWidth, setMeasuredWidth] = useState(0);
	const aligned =
		Platform.OS === "ios"
			? mayHideText && width !== undefined && measuredWidth < width / 2 - 30
			: true;

	function measureTextWidth() {
		if (mayHideText)
			setMeasuredWidth(textWidth(input.value ?? "", theme.fonts.font16));
	}

	return (
		<View style={styles.field}>
			{label ? (
				<CText style={[fieldStyles.label, labelStyle]}>{label}</CText>
			) : null}
			<TextInput
				accessibilityLabel={label}
				placeholderTextColor={fieldStyles.placeholder.color}
				editable={!disabled}
				{...input}
				allowFontScaling={false}
				autoCorrect={false}
				onContentSizeChange={measureTextWidth}
				style={[
					fieldStyles.typed,
					styles.text,
					aligned && inputStyle,
					fieldStyles.box,
					styles.box,
					Boolean(errorMessage) && fieldStyles.wrong,
					disabled && fieldStyles.readOnly,
				]}
			/>
			<FieldError text={errorMessage} />
		</View>
	);
}

export default CInput;

const styles = StyleSheet.create({
	field: { alignSelf: "stretch", marginBottom: 1 },
	// A line height of its own would push a typed text out of the middle on iOS.
	text: { lineHeight: undefined },
	box: { height: 50, minWidth: 0 },
});
