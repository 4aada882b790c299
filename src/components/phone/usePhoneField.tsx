import { useState } from "react";
import { callingCode } from "../../utility/callingCode";
import { getString } from "../../utility/language";
import {
	nationalNumber,
	typedNumber,
	validatePhoneNumber,
} from "../../utility/phoneNumber";
import { useFaults } from "../../utility/useFaults";
import { CountryNumberBox, digitPad } from "../person/CountryNumberBox";
import { COUNTRY_CODES } from "./countryCodes";

/** A phone number with its country. `read` answers one that can be called, or says under the field what is wrong. */
export function usePhoneField(begin: { pc?: string; ph?: string }) {
	const [country, setCountry] = useState(
		() =>
			COUNTRY_CODES.find(({ dial_code }) => dial_code === begin.pc) ??
			COUNTRY_CODES[0],
	);
	const [number, setNumber] = useState(begin.ph ?? "");
	const { faults, check } = useFaults(() => ({
		number: !number
			? getString("please_enter_digits")
			: validatePhoneNumber(country.dial_code, number)
				? ""
				: getString("invalidPh"),
	}));
	return {
		field: (
			<CountryNumberBox
				label={getString("country_code")}
				countries={COUNTRY_CODES}
				country={country}
				code={callingCode(country.dial_code)}
				onCountry={setCountry}
				placeholder={getString("mobile_number")}
				number={number}
				onNumber={(text) => setNumber(typedNumber(text))}
				keyboardType={digitPad}
				errors={[faults.number]}
			/>
		),
		read() {
			if (check()) return undefined;
			const pc = country.dial_code;
			return { pc, ph: nationalNumber(pc, number) };
		},
	};
}
