import { useEffect, useRef, useState } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
} from "react-native";
import { isRTL } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { callingCode } from "../../utility/callingCode";
import { getCountry } from "../../utility/deviceSettings";
import { CText } from "../CText";
import { IKON } from "../icons";
import { CountrySheet } from "../lists/CountrySheet";
import { COUNTRY_CODES, type CountryEntry } from "./countryCodes";

export interface CountryPickerProps {
	/** Digits only; with `addDetailCall` it names the first country. Read once. */
	callingCode?: string;
	/** The record has a number already; otherwise the app's country comes first. */
	addDetailCall?: boolean;
	setCountry?: (country: CountryEntry) => void;
	/** Told the first country that is shown. */
	reflectionData?: (country: CountryEntry) => void;
	/** Closed without a choice. */
	dissMissPopup?: () => void;
	/** Holds the list open, even during a call; its owner lowers it again. */
	eanbleModel?: boolean;
	disable?: boolean;
	newLogin?: boolean;
	corporateWellness?: boolean;
	/** Shows the country's name; without `newLogin` it has no effect. */
	name?: boolean;
	flag?: boolean;
	dileCode?: boolean;
	/** Runs from left to right in Arabic, too. */
	flipView?: boolean;
	blueArrow?: boolean;
	dialCodeStyle?: StyleProp<TextStyle>;
}

/** The chosen country, as a flag with its calling code or its name, and the list behind it. */
export function CountryPicker(props: CountryPickerProps) {
	const { newLogin, corporateWellness, eanbleModel = false } = props;
	const [isModal, setModal] = useState(false);
	const [selectedValue, setSelectedValue] = useState(COUNTRY_CODES[0]);

	const first = useRef(props).current;
	useEffect(() => {
		let left = false;
		async function show() {
			const { addDetailCall, reflectionData } = first;
			const key = addDetailCall
				? first.callingCode
				: await getCountry().catch(() => null);
			if (left) return;
			const field = addDetailCall ? "dial_code" : "code";
			const found =
				COUNTRY_CODES.find((country) => country[field] === key) ??
				COUNTRY_CODES[0];
			setSelectedValue(found);
			reflectionData?.(found);
		}
		show();
		return () => {
			left = true;
		};
	}, [first]);

	function pick(country: CountryEntry) {
		setSelectedValue(country);
		setModal(false);
		props.setCountry?.(country);
	}
	function dismiss() {
		props.dissMissPopup?.();
		setModal(false);
	}

	const plain = !newLogin && !corporateWellness;
	const country = isRTL ? selectedValue.a_name : selectedValue.name;
	return (
		<>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={`${country} +${selectedValue.dial_code}`}
				disabled={props.disable}
				hitSlop={8}
				onPress={() => setModal(true)}
				style={[styles.trigger, props.flipView && isRTL && styles.flipped]}
			>
				{(newLogin || (props.dileCode && props.flag)) && (
					<Text allowFontScaling={false} style={styles.flag}>
						{selectedValue.flag}
					</Text>
				)}
				{newLogin && props.name && (
					<View style={styles.name}>
						<CText numberOfLines={1} style={styles.text}>
							{country}
						</CText>
					</View>
				)}
				{!newLogin && props.dileCode && (
					<Text
						allowFontScaling={false}
						style={[styles.text, styles.code, plain && props.dialCodeStyle]}
					>
						{callingCode(selectedValue.dial_code)}
					</Text>
				)}
				{newLogin || (corporateWellness && props.dileCode) ? (
					<IKON name="lightgreyArrow" width={12} height={12} />
				) : (
					plain &&
					props.dileCode && (
						<IKON
							name={props.blueArrow ? "BlueDropDownDownArrow" : "DropDownIcon"}
							width={14}
							height={14}
						/>
					)
				)}
			</Pressable>
			<CountrySheet
				visible={isModal || eanbleModel}
				list={COUNTRY_CODES}
				onPick={pick}
				onClose={dismiss}
			/>
		</>
	);
}

const styles = StyleSheet.create({
	trigger: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		minHeight: 40,
	},
	flipped: { flexDirection: "row-reverse" },
	flag: { fontSize: 20 },
	name: { flexShrink: 1 },
	text: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.black,
	},
	// The plus sign stands before the digits in Arabic, too.
	code: { writingDirection: "ltr" },
});
