import type { ReactNode } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	type TextProps,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { CText } from "../CText";
import { Glyph } from "../Glyph";

export interface SelectFieldProps {
	label?: string;
	labelStyle?: StyleProp<TextStyle>;
	/** What was chosen; the placeholder stands there until then. */
	text?: string;
	textProps?: TextProps;
	placeholder?: string;
	placeholderStyle?: StyleProp<TextStyle>;
	/** Before the text. */
	lead?: ReactNode;
	/** At the end of the box; a small arrow unless given. */
	icon?: ReactNode;
	/** Shows a value that cannot be changed here. */
	readOnly?: boolean;
	disabled?: boolean;
	errorMessage?: string;
	errorStyle?: StyleProp<TextStyle>;
	errorProps?: TextProps;
	onPress?: () => void;
	/** Of the box. */
	boxStyle?: StyleProp<ViewStyle>;
	style?: StyleProp<ViewStyle>;
}

/** A form's field whose value is picked from a list. */
export function SelectField({
	label,
	text,
	placeholder,
	lead,
	icon = <Glyph name="chevron-down" size={20} color={theme.colors.greyText} />,
	readOnly,
	disabled,
	errorMessage,
	...more
}: SelectFieldProps) {
	return (
		<View style={more.style}>
			{label ? (
				<CText style={[styles.label, more.labelStyle]}>{label}</CText>
			) : null}
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={[label, text || placeholder]
					.filter(Boolean)
					.join(": ")}
				accessibilityState={{ disabled: disabled || readOnly }}
				disabled={disabled || readOnly}
				onPress={more.onPress}
				style={[
					styles.box,
					more.boxStyle,
					Boolean(errorMessage) && styles.wrong,
					readOnly && styles.readOnly,
				]}
			>
				{lead}
				<View style={styles.value}>
					<CText
						numberOfLines={1}
						{...more.textProps}
						style={[
							styles.text,
							!text && [styles.placeholder, more.placeholderStyle],
							more.textProps?.style,
						]}
					>
						{text || placeholder}
					</CText>
				</View>
				{!readOnly && icon}
			</Pressable>
			{errorMessage ? (
				<CText
					accessibilityLiveRegion="polite"
					{...more.errorProps}
					style={[styles.error, more.errorStyle, more.errorProps?.style]}
				>
					{errorMessage}
				</CText>
			) : null}
		</View>
	);
}

const styles = StyleSheet.create({
	label: {
		marginBottom: 6,
		fontSize: theme.fonts.font11,
		fontWeight: "400",
		color: theme.colors.labelTxtGrey,
		textAlign: textStart,
	},
	box: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		minHeight: 50,
		paddingVertical: 10,
		paddingHorizontal: 12,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
	},
	wrong: { borderColor: theme.colors.error },
	readOnly: { backgroundColor: theme.colors.lightGreyBlue },
	value: { flex: 1 },
	text: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		color: theme.colors.black,
		textAlign: textStart,
	},
	placeholder: { color: theme.colors.labelTxtGrey },
	error: {
		marginTop: 4,
		fontSize: theme.fonts.font10,
		color: theme.colors.error,
		textAlign: textStart,
	},
});
