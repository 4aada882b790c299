import {
	type NavigationProp,
	useNavigation,
	useRoute,
} from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import type { RouteParams } from "../../navigation/params";
import { toHome } from "../../navigation/service";
import { emptyRegistration } from "../../stores/authentication/signInFields";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { nationalNumber } from "../../utility/phoneNumber";
import { TOAST_REF } from "../../utility/toastRef";
import { AuthPage, type RouteOf } from "./AuthPage";
import { PhoneNumberInput } from "./PhoneNumberInput";
import { TermsConsentText } from "./TermsConsentText";

const KNOWN = 1000;
const UNKNOWN = 1002;

/** The one door into an account: a number that is known gets a code, any other one registers. */
export function AuthFlow() {
	const { authentication, common } = useStores();
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	const route = useRoute<RouteOf<"AuthFlow">>();
	const [loaderState, setLoaderState] = useState(false);
	const busy = useRef(false);

	// Who turns back has nowhere to resume after a later sign-in.
	useEffect(
		() => () => {
			if (authentication.loggedIn)
				authentication.registrationDraft = emptyRegistration();
			else common.navigationScreen = "";
		},
		[authentication, common],
	);

	// The screens below still show what the last person had.
	useEffect(() => {
		if (!route.params?.isFromSession) return;
		return navigation.addListener("beforeRemove", (event) => {
			const back = ["GO_BACK", "POP"].includes(event.data.action.type);
			if (authentication.loggedIn || !back) return;
			event.preventDefault();
			toHome(navigation);
		});
	}, [authentication, navigation, route.params]);

	async function check(phone: { phoneNumber: string; countryCode: string }) {
		// A second check would send a second code.
		if (busy.current) return;
		busy.current = true;
		setLoaderState(true);
		const pc = phone.countryCode;
		const number = { pc, ph: nationalNumber(pc, phone.phoneNumber) };
		const { status, message } = await authentication.checkuser(number);
		busy.current = false;
		setLoaderState(false);
		if (!navigation.isFocused()) return;

		if (status === KNOWN) {
			authentication.setAuthDetails(number);
			authentication.isFromLogin = true;
			authentication.newregisterUser = false;
			authentication.IsFromYakeenNewUser = false;
			navigation.navigate("OtpVerificationV2");
		} else if (status === UNKNOWN) {
			authentication.isFromLogin = false;
			authentication.setAuthDetails(number);
			const owner = `+${number.pc} ${number.ph}`;
			if (authentication.registrationDraft.number !== owner)
				authentication.registrationDraft = emptyRegistration(owner);
			navigation.navigate("Registration");
		} else TOAST_REF.ShowToastFunction(message, 3000);
	}

	return (
		<AuthPage
			first
			title={getString("enter_your_phone_number") || "Enter your phone number"}
		>
			<PhoneNumberInput loaderState={loaderState} onContinue={check} />
			<TermsConsentText style={styles.terms} loginlabelStyle={styles.consent} />
		</AuthPage>
	);
}

const styles = StyleSheet.create({
	terms: { marginHorizontal: 0, marginTop: 12 },
	consent: { fontSize: theme.fonts.font10_2, textAlign: "center" },
});
