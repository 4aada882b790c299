import type { StackNavigationProp } from "@react-navigation/stack";
import { useRef, useState } from "react";
import {
	Keyboard,
	Platform,
	ScrollView,
	StyleSheet,
	type TextInput,
	type TextInputProps,
	View,
} from "react-native";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { CInput, type CInputProps } from "../../components/CInput";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { useLater } from "../../navigation/useLater";
import { useStay } from "../../navigation/useStay";
import { isRTL, textStart } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { heard, once } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { plainDigits } from "../../utility/digits";
import { saveCardValidation } from "../../utility/formChecks";
import { getString } from "../../utility/language";
import { textWrapper } from "../../utility/textWrapper";
import { TOAST_REF } from "../../utility/toastRef";

const withoutBlanks = (text: string) => plainDigits(text).replace(/\s/g, "");

/** What a field keeps of what is typed, and when the next one takes over. */
const fields = {
	card_name: {
		check: "cName",
		keep: (text: string) => text.replace(/\s{2,}/g, " "),
	},
	card_num: {
		check: "cNum",
		keep: (text: string) => withoutBlanks(text).replace(/\d{4}/g, "$& ").trim(),
		full: 19,
		next: "expiryMonth",
	},
	expiryMonth: {
		check: "expiryMonth",
		keep: withoutBlanks,
		full: 2,
		next: "expiryYear",
	},
	expiryYear: {
		check: "expiryYear",
		keep: withoutBlanks,
		full: 2,
		next: "cvv",
	},
	cvv: { check: "cvv", keep: withoutBlanks },
} as const;
type Field = keyof typeof fields;

const empty = {
	card_name: "",
	card_num: "",
	expiryMonth: "",
	expiryYear: "",
	cvv: "",
};

const latin: TextInputProps["keyboardType"] =
	Platform.OS === "ios" ? "ascii-capable" : "default";

/** A payment card for the account. What is typed here is kept nowhere else. */
export function AddCardDetales({
	navigation,
}: {
	navigation: StackNavigationProp<RouteParams>;
}) {
	const { authentication, more } = useStores();
	const [typed, setTyped] = useState(empty);
	const [errorMsgs, setErrorMsgs] = useState<Partial<typeof empty>>({});
	const [loading, setLoading] = useState(false);
	const inputs = useRef<Partial<Record<Field, TextInput | null>>>({}).current;
	const later = useLater();
	const stay = useStay();
	const [keepOnce] = useState(once);
	const note = (authentication.masterData.saved_card_note_app ?? "")
		.replace(/<[^>]*>?/g, "")
		.trim();

	function change(field: Field, text: string) {
		const rule = fields[field];
		const kept = rule.keep(text);
		setTyped((now) => ({ ...now, [field]: kept }));
		if ("next" in rule && kept.length === rule.full) inputs[rule.next]?.focus();
	}

	/** Of a number the list tells no more than its end. */
	async function isKept() {
		const cards = heard(await more.getSavedCardsList());
		return cards?.some(
			({ cardNo = "", expiryMonth, expiryYear }) =>
				cardNo.slice(-4) === withoutBlanks(typed.card_num).slice(-4) &&
				Number(expiryMonth) === Number(typed.expiryMonth) &&
				Number(expiryYear) % 100 === Number(typed.expiryYear) % 100,
		);
	}

	async function save() {
		Keyboard.dismiss();
		const { error: wrong, fields: found } = await saveCardValidation({
			cName: typed.card_name,
			cNum: typed.card_num,
			expiryMonth: typed.expiryMonth,
			expiryYear: typed.expiryYear,
			cvv: typed.cvv,
		});
		setErrorMsgs(
			Object.fromEntries(
				Object.entries(fields).map(([field, { check }]) => [
					field,
					found[check].message,
				]),
			),
		);
		if (wrong) return;
		setLoading(true);
		const { error, message } = await stay(
			keepOnce(
				() =>
					more.saveCardDetails({
						cardName: typed.card_name.trim(),
						number: withoutBlanks(typed.card_num),
						expiry_month: typed.expiryMonth,
						expiry_year: typed.expiryYear,
						cvv: typed.cvv,
					}),
				isKept,
				typed,
			),
		);
		if (error || message) TOAST_REF.ShowToastFunction(message, 4000);
		if (error) setLoading(false);
		// A press before the form has closed would save the card twice.
		else later(2000, () => navigation.goBack());
	}

	const input = (field: Field, more: Omit<CInputProps, "ref">) => (
		<CInput
			ref={(box) => {
				inputs[field] = box;
			}}
			value={typed[field]}
			errorMessage={errorMsgs[field]}
			editable={!loading}
			onChangeText={(text) => change(field, text)}
			{...more}
		/>
	);
	const digits = (placeholder: string, maxLength: number) =>
		({ placeholder, maxLength, keyboardType: "number-pad" }) as const;

	return (
		<PageView pageTitle={isRTL ? "إضافة بطاقة" : "Add card"} showShadow>
			<AboveKeyboard style={styles.fill}>
				<ScrollView
					keyboardShouldPersistTaps="handled"
					contentContainerStyle={styles.page}
				>
					<View style={styles.card}>
						<CText accessibilityRole="header" style={styles.title}>
							{getString("Addnewcard")}
						</CText>
						{input("card_name", {
							label: getString("NameOntheCard"),
							placeholder: getString("CardHolderName"),
							keyboardType: latin,
							autoComplete: "cc-name",
						})}
						{input("card_num", {
							label: getString("CardNumber"),
							...digits("0000 0000 0000 0000", 19),
							autoComplete: "cc-number",
						})}
						<View style={styles.row}>
							<View style={styles.expiry}>
								<CText style={styles.label}>
									{textWrapper(getString("Expirydate"), 12)}
								</CText>
								<View style={styles.pair}>
									<View style={styles.fill}>
										{input("expiryMonth", {
											accessibilityLabel: "MM",
											...digits("MM", 2),
											inputStyle: styles.centred,
										})}
									</View>
									<View style={styles.fill}>
										{input("expiryYear", {
											accessibilityLabel: "YY",
											...digits("YY", 2),
											inputStyle: styles.centred,
										})}
									</View>
								</View>
							</View>
							<View style={styles.cvv}>
								<CText style={styles.label}>{getString("CVV")}</CText>
								{input("cvv", {
									accessibilityLabel: getString("CVV"),
									...digits("CVV/CID", 4),
									inputStyle: styles.centred,
								})}
							</View>
						</View>
					</View>
					{note ? (
						<View style={styles.note}>
							<CText style={styles.noteText}>{note}</CText>
						</View>
					) : null}
					<CommonButton
						title={getString("save")}
						loading={loading}
						onPress={save}
					/>
				</ScrollView>
			</AboveKeyboard>
		</PageView>
	);
}

const styles = StyleSheet.create({
	fill: { flex: 1 },
	page: { gap: 16, padding: 15, paddingBottom: 32 },
	card: {
		gap: 14,
		padding: 16,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	title: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	label: {
		marginBottom: 6,
		fontSize: theme.fonts.font11,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	row: { flexDirection: "row", alignItems: "flex-start", gap: 16 },
	expiry: { flex: 3 },
	cvv: { flex: 2 },
	centred: { textAlign: "center" },
	pair: { flexDirection: "row", gap: 8 },
	note: {
		padding: 14,
		borderRadius: 12,
		backgroundColor: theme.colors.lightYellow,
	},
	noteText: {
		fontSize: 13,
		lineHeight: 21,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
