import { type NavigationProp, useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { CInput } from "../../components/CInput";
import { CommonButton } from "../../components/CommonButton";
import { TalvoIcon } from "../../components/icons";
import type { RouteParams } from "../../navigation/params";
import { textStart } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { patterns } from "../../utility/patterns";
import { TOAST_REF } from "../../utility/toastRef";
import { useFaults } from "../../utility/useFaults";
import { AuthPage } from "./AuthPage";
import { ReCaptcha } from "./captcha/ReCaptcha";
import { useCaptcha } from "./captcha/useCaptcha";
import { TermsConsentText } from "./TermsConsentText";

const SAMPLE = "name@example.com";

/** The last form of a registration. The servers check it and send a code to the phone. */
export const EmailCapchaForm = observer(function EmailCapchaForm() {
	const { authentication } = useStores();
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	const draft = authentication.registrationDraft;
	const captcha = useCaptcha();
	const { faults, check } = useFaults(() => ({
		email: patterns.email.test(draft.email)
			? undefined
			: getString("please_enter_email") || "Please enter email",
	}));
	const [agreed, setAgreed] = useState(false);
	const [loading, setLoading] = useState(false);

	async function next() {
		const captchaIsRight = captcha.check();
		if (check() || !captchaIsRight) return;
		if (!agreed)
			return TOAST_REF.ShowToastFunction(
				getString("please_accept_term_and_conditions") ||
					"Please Accept Term and Conditions",
				3000,
			);

		const { ph, pc } = authentication.getautheData;
		const body = { ph, pc, email: draft.email, ...captcha.answer };
		setLoading(true);
		const result = await authentication.verifyNewUser(body);
		setLoading(false);
		if (result.error) return captcha.refuse(result);

		// The picture is used up: whoever comes back needs another one.
		captcha.refresh();
		authentication.setResetTimer(true);
		authentication.setAuthDetails({ ...authentication.getautheData, ...body });
		if (!navigation.isFocused()) return;
		if (authentication.IsFromYakeenNewUser)
			navigation.navigate("LinkMedicalInsurance");
		else if (authentication.isFromNewRegisterUser)
			navigation.navigate("RegisterOtpVerify");
	}

	return (
		<AuthPage
			title={getString("almost_done")}
			foot={
				<CommonButton
					title={getString("Next")}
					timer={500}
					loading={loading}
					onPress={next}
				/>
			}
		>
			<CInput
				label={getString("emailRegistration")}
				placeholder={getString(SAMPLE) || "Name@Example.com"}
				keyboardType="email-address"
				autoCapitalize="none"
				autoComplete="email"
				value={draft.email}
				onChangeText={(email) => {
					draft.email = email.trim();
				}}
				errorMessage={faults.email}
			/>
			<ReCaptcha {...captcha.widget} />
			<View style={styles.consent}>
				<Pressable
					accessibilityRole="checkbox"
					accessibilityState={{ checked: agreed }}
					aria-checked={agreed}
					accessibilityLabel={getString("agree_to_our") || "Agree to our"}
					hitSlop={12}
					onPress={() => setAgreed(!agreed)}
					style={[styles.box, agreed && styles.ticked]}
				>
					{agreed && <TalvoIcon name="acceptTerms" width={22} height={22} />}
				</Pressable>
				<TermsConsentText
					isFromRegister
					label={getString("agree_to_our") || "Agree to our"}
					labelStyle={{ textAlign: textStart }}
					style={styles.terms}
				/>
			</View>
		</AuthPage>
	);
});

const styles = StyleSheet.create({
	consent: { flexDirection: "row", alignItems: "center", gap: 12 },
	box: {
		width: 22,
		height: 22,
		borderWidth: 1,
		borderRadius: 5,
		borderColor: theme.colors.labelTxtGrey,
	},
	ticked: { borderWidth: 0 },
	terms: { flex: 1 },
});
