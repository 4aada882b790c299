import { useState } from "react";
import {
	Platform,
	Pressable,
	StyleSheet,
	Text,
	TextInput,
	type TextInputProps,
	View,
} from "react-native";
import { isRTL } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { plainDigits } from "../../utility/digits";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { FieldError } from "../FieldError";
import { fieldStyles } from "../fieldStyles";
import { TalvoIcon } from "../icons";
import { type CountryOption, CountrySheet } from "../lists/CountrySheet";

export interface CountryNumberBoxProps<T extends CountryOption>
	extends Pick<TextInputProps, "keyboardType" | "autoFocus"> {
	/** Of the country. */
	label: string;
	countries: T[];
	country?: T;
	/** Of the country, where the number is dialled. */
	code?: string;
	onCountry: (country: T) => void;
	/** What the number is. */
	placeholder: string;
	number: string;
	onNumber: (number: string) => void;
	locked?: boolean;
	errors?: (string | undefined)[];
}

/** A country and a number that belongs to it, in one box: a nationality with its document, a phone. */
export function CountryNumberBox<T extends CountryOption>({
	label,
	countries,
	country,
	code = "",
	onCountry,
	placeholder,
	number,
	onNumber,
	locked,
	errors = [],
	...input
}: CountryNumberBoxProps<T>) {
	const [open, setOpen] = useState(false);
	const faults = errors.filter(Boolean);
	const name = isRTL ? country?.a_name || country?.name : country?.name;
	return (
		<View>
			<View
				style={[
					fieldStyles.box,
					faults.length > 0 && fieldStyles.wrong,
					locked && fieldStyles.readOnly,
				]}
			>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={`${label}: ${name ?? ""} ${code}`.trim()}
					disabled={locked}
					onPress={() => setOpen(true)}
					style={styles.country}
				>
					<View style={styles.name}>
						<CText style={[fieldStyles.label, styles.label]}>{label}</CText>
						<View style={styles.line}>
							{country?.flag ? (
								<Text allowFontScaling={false} style={styles.flag}>
									{country.flag}
								</Text>
							) : null}
							{code ? <CText style={fieldStyles.text}>{code}</CText> : null}
							<CText
								numberOfLines={1}
								style={[fieldStyles.text, !name && fieldStyles.placeholder]}
							>
								{name || getString("select")}
							</CText>
						</View>
					</View>
					{!locked && (
						<TalvoIcon name="greyDropdownArrow" width={14} height={14} />
					)}
				</Pressable>
				<TextInput
					accessibilityLabel={placeholder}
					allowFontScaling={false}
					autoCapitalize="characters"
					autoCorrect={false}
					editable={!locked}
					placeholder={placeholder}
					placeholderTextColor={fieldStyles.placeholder.color}
					{...input}
					value={number}
					onChangeText={(text) => onNumber(plainDigits(text))}
					style={[fieldStyles.typed, styles.input]}
				/>
			</View>
			{faults.map((fault) => (
				<FieldError key={fault} text={fault} />
			))}
			<CountrySheet
				visible={open}
				list={countries}
				onPick={(picked) => {
					setOpen(false);
					onCountry(picked);
				}}
				onClose={() => setOpen(false)}
			/>
		</View>
	);
}

/** Digits that the servers read, on a phone set to Arabic as well. */
export const digitPad = (
	Platform.OS === "ios" ? "ascii-capable-number-pad" : "number-pad"
) as TextInputProps["keyboardType"];

const styles = StyleSheet.create({
	country: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		paddingVertical: 10,
	},
	name: { flex: 1 },
	label: { marginBottom: 0 },
	line: { flexDirection: "row", alignItems: "center", gap: 8 },
	flag: { fontSize: 18 },
	input: {
		height: 50,
		minWidth: 0,
		lineHeight: undefined,
		borderTopWidth: 1,
		borderColor: theme.colors.borderColor,
		outlineWidth: 0,
	},
});
