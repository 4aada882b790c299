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
import { theme } from "../../theme/theme";
import { CText } from "../CText";
import { FieldError } from "../FieldError";
import { fieldStyles } from "../fieldStyles";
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
				<CText style={[fieldStyles.label, more.labelStyle]}>{label}</CText>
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
					fieldStyles.box,
					styles.box,
					more.boxStyle,
					Boolean(errorMessage) && fieldStyles.wrong,
					readOnly && fieldStyles.readOnly,
				]}
			>
				{lead}
				<View style={styles.value}>
					<CText
						numberOfLines={1}
						{...more.textProps}
						style={[
							fieldStyles.text,
							!text && [fieldStyles.placeholder, more.placeholderStyle],
							more.textProps?.style,
						]}
					>
						{text || placeholder}
					</CText>
				</View>
				{!readOnly && icon}
			</Pressable>
			<FieldError
				{...more.errorProps}
				text={errorMessage}
				style={[more.errorStyle, more.errorProps?.style]}
			/>
		</View>
	);
}

const styles = StyleSheet.create({
	box: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		paddingVertical: 10,
	},
	value: { flex: 1 },
});
