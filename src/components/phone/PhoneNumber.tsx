import { useState } from "react";
import {
	type KeyboardTypeOptions,
	Platform,
	type StyleProp,
	StyleSheet,
	TextInput,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { isRTL } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { typedNumber } from "../../utility/phoneNumber";
import { CText } from "../CText";
import { FieldError } from "../FieldError";
import { fieldStyles } from "../fieldStyles";
import { CountryPicker } from "./CountryPicker";
import type { CountryEntry } from "./countryCodes";

export interface PhoneNumberProps {
	label?: string;
	labelStyle?: StyleProp<TextStyle>;
	containerStyle?: StyleProp<ViewStyle>;
	/** The calling code of the number that the record has, for `addDetailPage`. */
	callingCode?: string;
	addDetailPage?: boolean;
	/** With `numberValue` the owner keeps the number. */
	valueNumber?: string;
	numberValue?: boolean;
	phoneNumberChange?: (text: string) => void;
	/** A country that was picked. */
	onCodeChange?: (country: CountryEntry) => void;
	/** Told once with which calling code the field starts. */
	initialValue?: (dialCode: string) => void;
	errorMessage?: string;
	disable?: boolean;
	/** Country and number in one box. */
	corporateWellness?: boolean;
	placeholderTextColor?: string;
}

/** Servers read ASCII digits; an Arabic phone's usual pad may give others. */
const numberPad = (
	Platform.OS === "ios" ? "ascii-capable-number-pad" : "number-pad"
) as KeyboardTypeOptions;

/** Digits of a number with its calling code. */
const LONGEST = 15;

/** A mobile number with its country. It checks nothing: its owner says what is wrong. */
export function PhoneNumber(props: PhoneNumberProps) {
	const { corporateWellness: boxed, disable, errorMessage } = props;
	const [number, setNumber] = useState("");
	const [placeHolder, setPlaceHolder] = useState("");

	const error = <FieldError text={errorMessage} />;
	const box = [
		fieldStyles.box,
		Boolean(errorMessage) && fieldStyles.wrong,
		disable && fieldStyles.readOnly,
	];

	const country = (
		<CountryPicker
			corporateWellness
			flag
			dileCode
			flipView
			disable={disable}
			callingCode={props.callingCode}
			addDetailCall={props.addDetailPage}
			setCountry={(picked) => {
				setPlaceHolder(picked.numberFormat);
				props.onCodeChange?.(picked);
			}}
			reflectionData={(first) => {
				setPlaceHolder(first.numberFormat);
				props.initialValue?.(first.dial_code);
			}}
		/>
	);
	const input = (
		<TextInput
			accessibilityLabel={props.label}
			allowFontScaling={false}
			editable={!disable}
			keyboardType={numberPad}
			returnKeyType="done"
			placeholder={placeHolder}
			placeholderTextColor={
				props.placeholderTextColor ?? fieldStyles.placeholder.color
			}
			value={props.numberValue ? (props.valueNumber ?? "") : number}
			onChangeText={(typed) => {
				// Cut only now: a pasted number may come with blanks.
				const text = typedNumber(typed).slice(0, LONGEST);
				props.phoneNumberChange?.(text);
				setNumber(text);
			}}
			style={[fieldStyles.typed, styles.input]}
		/>
	);

	return (
		<View style={[styles.field, props.containerStyle]}>
			{props.label ? (
				<CText style={[fieldStyles.label, props.labelStyle]}>
					{props.label}
				</CText>
			) : null}
			{boxed ? (
				<>
					<View style={[styles.row, box]}>
						{country}
						<View style={styles.divider} />
						{input}
					</View>
					{error}
				</>
			) : (
				<View style={[styles.row, styles.apart]}>
					<View style={[box, styles.country]}>{country}</View>
					<View style={styles.number}>
						<View style={box}>{input}</View>
						{error}
					</View>
				</View>
			)}
		</View>
	);
}

export default PhoneNumber;

const styles = StyleSheet.create({
	field: { alignSelf: "stretch" },
	/** A number reads from left to right, and its country stands before it, in Arabic as well. */
	row: { flexDirection: isRTL ? "row-reverse" : "row", alignItems: "center" },
	apart: { alignItems: "flex-start", gap: 10 },
	country: { flex: 4, justifyContent: "center", paddingHorizontal: 10 },
	number: { flex: 9 },
	divider: {
		width: 1,
		height: 24,
		marginHorizontal: 12,
		backgroundColor: theme.colors.border,
	},
	input: {
		flex: 1,
		minWidth: 0,
		height: 48,
		lineHeight: undefined,
		textAlign: "left",
	},
});
