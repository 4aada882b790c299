import { observer } from "mobx-react-lite";
import { StyleSheet, Text, View } from "react-native";
import { CText } from "../../components/CText";
import { fieldStyles } from "../../components/fieldStyles";
import { COUNTRY_CODES } from "../../components/phone/countryCodes";
import { isRTL, textEnd, textStart } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { callingCode } from "../../utility/callingCode";
import { getString } from "../../utility/language";

/** From this age on people have a phone of their own. */
const ADULT = 18;

/** The age is unknown until there is a date of birth. */
export const isMinor = (age?: string | number) =>
	age !== undefined && age !== "" && Number(age) < ADULT;

/** The account holder's number, which stands for a child's. */
export const HolderPhone = observer(function HolderPhone() {
	const holder = useStores().authentication.personalData;
	const flag =
		COUNTRY_CODES.find(({ dial_code }) => dial_code === holder?.pc)?.flag ??
		"🇸🇦";
	const number = `${callingCode(holder?.pc ?? "")} ${holder?.ph}`;
	return (
		<View>
			{holder?.pc ? (
				<View style={[fieldStyles.box, fieldStyles.readOnly, styles.box]}>
					<Text allowFontScaling={false} style={styles.flag}>
						{flag}
					</Text>
					<CText style={[fieldStyles.text, styles.number]}>{number}</CText>
				</View>
			) : null}
			<CText style={styles.note}>
				{getString("patient_below_age") ||
					"For patients under 18 years old, we will use the primary account holder's phone number."}
			</CText>
		</View>
	);
});

const styles = StyleSheet.create({
	// A number runs from left to right, and its flag stands before it.
	box: {
		flexDirection: isRTL ? "row-reverse" : "row",
		alignItems: "center",
		gap: 8,
	},
	flag: { fontSize: 18 },
	number: { writingDirection: "ltr", textAlign: isRTL ? textEnd : textStart },
	note: {
		marginTop: 6,
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
