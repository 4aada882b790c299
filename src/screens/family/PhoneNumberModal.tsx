import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import {
	CountryNumberBox,
	digitPad,
} from "../../components/person/CountryNumberBox";
import { COUNTRY_CODES } from "../../components/phone/countryCodes";
import { Sheet } from "../../components/Sheet";
import type { RelativeRecord } from "../../services/account";
import { theme } from "../../theme/theme";
import { validatePhoneNumber } from "../../utility/formChecks";
import { getString } from "../../utility/language";
import { useFaults } from "../../utility/useFaults";

export interface PhoneNumberModalProps {
	showPhoneModal: boolean;
	personalData: RelativeRecord;
	/** A number that can be called; its owner saves it. */
	updateValues: (code: string, number: string) => void;
	dismissModel: () => void;
	swipeThreshold?: number;
}

/** The phone of someone in the family. Mounted only while it is shown. */
export function PhoneNumberModal({
	showPhoneModal,
	personalData,
	updateValues,
	dismissModel,
	swipeThreshold,
}: PhoneNumberModalProps) {
	const [country, setCountry] = useState(
		() =>
			COUNTRY_CODES.find(({ dial_code }) => dial_code === personalData.empc) ??
			COUNTRY_CODES[0],
	);
	const [number, setNumber] = useState(personalData.emph ?? "");
	const { faults, check } = useFaults(() => ({
		number: !number
			? getString("please_enter_digits")
			: validatePhoneNumber(country.dial_code, number)
				? ""
				: getString("invalidPh"),
	}));
	const save = () => check() || updateValues(country.dial_code, number);

	return (
		<Sheet
			visible={showPhoneModal}
			swipeDistance={swipeThreshold}
			onClose={dismissModel}
		>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.content}
			>
				<CText accessibilityRole="header" style={styles.title}>
					{getString("mobile_number")}
				</CText>
				<CountryNumberBox
					label={getString("country_code")}
					countries={COUNTRY_CODES}
					country={country}
					onCountry={setCountry}
					placeholder={getString("mobile_number")}
					number={number}
					onNumber={setNumber}
					keyboardType={digitPad}
					errors={[faults.number]}
				/>
				<CommonButton title={getString("save")} timer={500} onPress={save} />
			</ScrollView>
		</Sheet>
	);
}

const styles = StyleSheet.create({
	content: { gap: 18, paddingHorizontal: 20, paddingBottom: 24 },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
