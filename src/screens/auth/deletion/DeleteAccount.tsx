import { type NavigationProp, useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { AboveKeyboard } from "../../../components/AboveKeyboard";
import { AutogrowInput } from "../../../components/AutogrowInput";
import { Busy } from "../../../components/Busy";
import { CInput } from "../../../components/CInput";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { fieldStyles } from "../../../components/fieldStyles";
import { HeaderTitle } from "../../../components/HeaderTitle";
import { PickerComponent } from "../../../components/PickerComponent";
import type { RouteParams } from "../../../navigation/params";
import { _goto } from "../../../navigation/service";
import { textStart } from "../../../platform/direction";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { deleteAccountValidation } from "../../../utility/formChecks";
import { messages } from "../../../utility/formChecks/check";
import { getString } from "../../../utility/language";
import { useFaults } from "../../../utility/useFaults";
import type { RouteOf } from "../AuthPage";
import { CodeSheet } from "../CodeSheet";
import { useDeletionCode } from "./useDeletionCode";

/** Deletes the account from one form: who it is, why, and a code. */
export function DeleteAccount({ route }: { route: RouteOf<"DeleteAccount"> }) {
	const { authentication } = useStores();
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	// Kept: the store forgets the holder before this screen goes.
	const [holder] = useState(
		route.params?.personalData ?? authentication.personalData ?? {},
	);
	const ownName = [holder.fn, holder.ln].filter(Boolean).join(" ");
	const [form, setForm] = useState({
		fullName: ownName,
		email_id: holder.email ?? "",
		reasonId: "",
		comment: "",
	});
	const { faults, check } = useFaults(() => ({
		...messages(deleteAccountValidation(form)),
		// A name that the account already has is right, hyphen and all.
		...(form.fullName && form.fullName === ownName && { fullName: "" }),
	}));
	const { ask, busy, code } = useDeletionCode(holder, () =>
		_goto(navigation, "DeleteAcctSuccess", true),
	);

	const { deleteUserReason: reasons = [] } = authentication.masterData;
	const change = (fields: Partial<typeof form>) =>
		setForm((before) => ({ ...before, ...fields }));
	const typed = (field: keyof typeof form) => ({
		value: form[field],
		onChangeText: (text: string) => {
			if (!text.startsWith(" ")) change({ [field]: text });
		},
	});

	function onClickContinue() {
		if (check()) return;
		ask({
			full_name: form.fullName,
			email: form.email_id,
			reason_ids: [form.reasonId],
			comment: form.comment,
		});
	}

	return (
		<View style={styles.page}>
			<HeaderTitle
				leftBtn
				leftOnpress={() => navigation.goBack()}
				centerText={getString("delete_acct")}
			/>
			<AboveKeyboard style={styles.fill}>
				<ScrollView
					keyboardShouldPersistTaps="handled"
					contentContainerStyle={styles.form}
				>
					<CInput
						label={getString("full_name")}
						{...typed("fullName")}
						errorMessage={faults.fullName}
					/>
					<CInput
						label={getString("email")}
						keyboardType="email-address"
						autoCapitalize="none"
						{...typed("email_id")}
						errorMessage={faults.email_id}
					/>
					<PickerComponent
						textLabel={getString("select_reason")}
						selectLabel={getString("select_reason")}
						pickerData={reasons.map((reason) => ({ ...reason }))}
						sendPickedItem={({ id }) => change({ reasonId: String(id ?? "") })}
						errorMessage={faults.reasonId}
						pickedElementTextProps={{ numberOfLines: 1 }}
					/>
					<View>
						<CText style={fieldStyles.label}>{getString("comments")}</CText>
						<AutogrowInput
							accessibilityLabel={getString("comments")}
							allowFontScaling={false}
							defaultHeight={80}
							placeholder={getString("comment_optional")}
							{...typed("comment")}
							style={[fieldStyles.box, fieldStyles.typed, styles.comment]}
						/>
					</View>
					<Text allowFontScaling={false} style={styles.terms}>
						{getString("by_click_continue")}{" "}
						<Text
							accessibilityRole="link"
							onPress={() => {
								authentication.weblinkMethod("delete");
								navigation.navigate("WebViewFile");
							}}
							style={styles.link}
						>
							{getString("terms_and_conditions")}
						</Text>
					</Text>
				</ScrollView>
				<CommonButton
					title={getString("continue")}
					timer={500}
					onPress={onClickContinue}
					style={styles.button}
				/>
			</AboveKeyboard>
			{busy && <Busy />}
			{code && <CodeSheet {...code} />}
		</View>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	fill: { flex: 1 },
	form: { gap: 18, padding: 20 },
	comment: { maxHeight: 100, paddingTop: 10, textAlignVertical: "top" },
	terms: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	link: { color: theme.colors.blueText, textDecorationLine: "underline" },
	button: { marginHorizontal: 20, marginBottom: 20 },
});
