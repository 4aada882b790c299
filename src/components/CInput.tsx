import { useState } from "react";
import {
	Platform,
	type StyleProp,
	StyleSheet,
	TextInput,
	type TextInputProps,
	type TextStyle,
	View,
} from "react-native";
import { isRTL, textStart } from "../platform/direction";
import { theme } from "../theme/theme";
import { textWidth } from "../utility/textWidth";
import { CText } from "./CText";

export interface CInputProps extends TextInputProps {
	label?: string;
	labelStyle?: StyleProp<TextStyle>;
	errorMessage?: string;
	inputStyle?: StyleProp<TextStyle>;
	/** The field's width in points; see `aligned`. */
	width?: number;
	disabled?: boolean;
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
			{label ? <CText style={[styles.label, labelStyle]}>{label}</CText> : null}
			<TextInput
				accessibilityLabel={label}
				placeholderTextColor={theme.colors.labelTxtGrey}
				editable={!disabled}
				{...input}
				allowFontScaling={false}
				autoCorrect={false}
				onContentSizeChange={measureTextWidth}
				style={[
					styles.text,
					aligned && inputStyle,
					styles.box,
					Boolean(errorMessage) && styles.wrong,
					disabled && styles.disabled,
				]}
			/>
			{errorMessage ? (
				<CText accessibilityLiveRegion="polite" style={styles.error}>
					{errorMessage}
				</CText>
			) : null}
		</View>
	);
}

export default CInput;

const styles = StyleSheet.create({
	field: { alignSelf: "stretch", marginBottom: 1 },
	label: {
		marginBottom: 6,
		fontSize: theme.fonts.font11,
		fontWeight: "400",
		color: theme.colors.labelTxtGrey,
		textAlign: textStart,
	},
	text: {
		fontFamily: theme.fontFamily.regular,
		fontSize: theme.fonts.font12,
		color: theme.colors.black,
		textAlign: textStart,
	},
	box: {
		height: 50,
		paddingHorizontal: 12,
		borderWidth: 1,
		borderRadius: 6,
		borderColor: theme.colors.border,
		backgroundColor: theme.colors.white,
	},
	wrong: { borderColor: theme.colors.error },
	disabled: { backgroundColor: theme.colors.grey },
	error: {
		marginTop: 4,
		fontSize: theme.fonts.font9,
		color: theme.colors.error,
		textAlign: textStart,
	},
});
