import { useState } from "react";
import { Pressable, StyleSheet, TextInput, View } from "react-native";
import { AnimatedLoader } from "../../components/AnimatedLoader";
import { fieldStyles } from "../../components/fieldStyles";
import { TalvoIcon } from "../../components/icons";
import { digitPad } from "../../components/person/CountryNumberBox";
import { CountryPicker } from "../../components/phone/CountryPicker";
import { isRTL } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { loginValidation } from "../../utility/formChecks";
import { getString } from "../../utility/language";
import { typedNumber } from "../../utility/phoneNumber";
import { TOAST_REF } from "../../utility/toastRef";

export interface PhoneNumberInputProps {
	/** The number is being checked. */
	loaderState?: boolean;
	onContinue: (number: { phoneNumber: string; countryCode: string }) => void;
}

/** A mobile number with its country, and the way on. */
export function PhoneNumberInput({
	loaderState,
	onContinue,
}: PhoneNumberInputProps) {
	const [phoneNumber, setPhoneNumber] = useState("");
	const [callingCode, setCallingCode] = useState("966");
	const [placeholder, setPlaceholder] = useState("5XXXXXXXX");

	function submit() {
		if (loaderState) return;
		const { error, fields } = loginValidation({
			phoneNumber,
			countryCode: callingCode,
		});
		TOAST_REF.hide();
		if (error)
			TOAST_REF.ShowToastFunction(fields.phoneNumber.message, 3000, "top");
		else onContinue({ phoneNumber, countryCode: callingCode });
	}

	return (
		<View style={styles.row}>
			<CountryPicker
				addDetailCall
				callingCode={callingCode}
				flag
				dileCode
				flipView
				blueArrow
				dialCodeStyle={styles.code}
				setCountry={({ dial_code, numberFormat }) => {
					setCallingCode(dial_code);
					setPlaceholder(numberFormat);
				}}
			/>
			<TextInput
				accessibilityLabel={getString("enter_your_phone_number")}
				allowFontScaling={false}
				autoFocus
				keyboardType={digitPad}
				placeholder={placeholder}
				placeholderTextColor={fieldStyles.placeholder.color}
				value={phoneNumber}
				onChangeText={(typed) => setPhoneNumber(typedNumber(typed))}
				onSubmitEditing={submit}
				style={styles.input}
			/>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("continue")}
				accessibilityState={{ busy: loaderState }}
				onPress={submit}
				style={({ pressed }) => [styles.next, pressed && styles.pressed]}
			>
				{loaderState ? (
					<AnimatedLoader size={30} />
				) : (
					<TalvoIcon name="NextIcon" width={28} height={28} />
				)}
			</Pressable>
		</View>
	);
}

const styles = StyleSheet.create({
	/** Country, number and button stand in this order in Arabic, too. */
	row: {
		flexDirection: isRTL ? "row-reverse" : "row",
		alignItems: "center",
		height: 65,
		[isRTL ? "paddingEnd" : "paddingStart"]: 14,
		borderRadius: 14,
		backgroundColor: theme.colors.white,
		boxShadow: "0 4px 18px rgba(0, 49, 94, 0.12)",
	},
	code: { color: theme.colors.blueText, fontFamily: theme.fontFamily.medium },
	input: {
		flex: 1,
		minWidth: 0,
		height: "100%",
		marginHorizontal: 12,
		fontSize: theme.fonts.font13,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.black,
		textAlign: "left",
		writingDirection: "ltr",
		outlineWidth: 0,
	},
	next: {
		width: 60,
		height: "100%",
		alignItems: "center",
		justifyContent: "center",
	},
	pressed: { opacity: 0.6 },
});
