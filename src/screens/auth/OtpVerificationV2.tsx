import { StackActions, useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { IKON } from "../../components/icons";
import { useStay } from "../../navigation/useStay";
import type { Profile } from "../../services/account";
import type { InsuranceCheck, PhoneNumber } from "../../services/signIn";
import { useStores } from "../../stores/context";
import { type ActionResult, heard, once } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { InsuranceErrorModels } from "../insurance/InsuranceErrorModels";
import { useMembershipCheck } from "../insurance/useMembershipCheck";
import { RemoveSuccessModal } from "../profile/RemoveSuccessModal";
import { AuthPage, type RouteOf } from "./AuthPage";
import { ResendSheet } from "./captcha/ResendSheet";
import { CodeForm } from "./code/CodeForm";
import { useCodeEntry } from "./code/useCodeEntry";
import { useCountdown } from "./code/useCountdown";
import { useSignInCompletion } from "./useSignInCompletion";

interface Props {
	route: RouteOf<"OtpVerificationV2">;
	/** The code of a registration may already be there; it can be sent once more at once. */
	registers?: boolean;
}

const say = (message?: string) =>
	TOAST_REF.ShowToastFunction(message, 3000, "top");

/** A code from the phone confirms a sign-in, a registration, a new number, or leaving another's account. */
export const OtpVerificationV2 = observer(function OtpVerificationV2({
	route,
	registers = false,
}: Props) {
	const { authentication, common } = useStores();
	const navigation = useNavigation();
	const { fromManageAccount, providerCode } = route.params ?? {};
	const phone: PhoneNumber = fromManageAccount ?? authentication.getautheData;
	const stay = useStay();
	const countdown = useCountdown({ waits: registers });
	const [busy, setBusy] = useState(false);
	const [asksCaptcha, setAsksCaptcha] = useState(false);
	const [leavesAccount, setLeavesAccount] = useState(false);
	const { completeLogin, completeSignUp } = useSignInCompletion();

	/** Someone new, until the question of their insurance is settled. */
	const [newcomer, setNewcomer] = useState<Profile>();
	const settled = useRef(false);
	const [registerOnce] = useState(() => once());
	const membership = useMembershipCheck(
		{
			rel_id: newcomer?.personal.rel_id,
			identity: newcomer?.personal.identity,
			prov_code: providerCode,
		},
		goOn,
	);

	function goOn() {
		if (!newcomer || settled.current) return;
		settled.current = true;
		membership.close();
		completeSignUp(newcomer);
	}

	/** Asked only when a registration was not answered: whoever has an account is sent a code to sign in with. */
	async function hasAccount() {
		const { pc, ph } = phone;
		const result = await authentication.checkuser({ pc, ph });
		heard(result);
		return !result.error || undefined;
	}

	async function register(code: string, verified: boolean) {
		const details = authentication.getautheData;
		const { pc, ph, email } = details;
		const registration = {
			otp: { pc, ph, email, code },
			reg: {
				pc,
				ph,
				fn: verified ? details.first_name : details.fn,
				ln: verified ? details.last_name : details.ln,
				sn: details.sn,
				gnd: details.gender,
				natio: details.natio_id,
				identity: details.identity,
				dob: details.dob,
				is_yakeen: verified,
				email,
				provider_code: verified ? providerCode : "",
			},
		};
		const result: ActionResult & { found?: true } = await registerOnce(
			() => authentication.registerNewUser(registration),
			hasAccount,
		);
		if (result.found) {
			authentication.isFromLogin = true;
			countdown.restart();
			return { error: true, message: getString("account_made") };
		}
		const answer = result.response as Profile | undefined;
		if (result.error || !answer) return result;

		common.showWelcomeDialog = true;
		common.isFromSignUp = true;
		const unlinked =
			verified &&
			answer.insurance?.data &&
			membership.report(answer.insurance as InsuranceCheck);
		if (unlinked) setNewcomer(answer);
		else await completeSignUp(answer);
		return result;
	}

	async function changeNumber(code: string) {
		const { pc, ph } = phone;
		const result = await stay(authentication.verifyOtp({ pc, ph, code }));
		if (!result.error) say(result.message);
		else if (!(await stay(hasNumber()))) return result;
		authentication.askForCode();
		// From here, not from whatever a notification has brought over it.
		navigation.dispatch({
			...StackActions.pop(3),
			target: navigation.getState()?.key,
		});
		return { error: false };
	}
	/** An earlier try may have changed it, and only its answer was lost. */
	async function hasNumber() {
		const { error, response } = await authentication.getProfile();
		const own = error ? undefined : response?.personal;
		return sameId(own?.ph, phone.ph) && sameId(own?.pc, phone.pc);
	}

	async function leaveAccount(code: string) {
		if (!fromManageAccount) return { error: true };
		setLeavesAccount(true);
		const result = await authentication.deletePatient({
			...fromManageAccount,
			code,
		});
		if (!result.error || (await hasLeft())) return { error: false };
		setLeavesAccount(false);
		return result;
	}
	/** An earlier try may have done it, as with a new number. */
	async function hasLeft() {
		const { error, response } = await authentication.getUserAccounts();
		return !(
			error ||
			response?.list?.some(({ relative_id }) =>
				sameId(relative_id, fromManageAccount?.rel_id),
			)
		);
	}

	async function confirm(code: string): Promise<ActionResult> {
		if (authentication.isFromLogin) {
			const { pc, ph } = phone;
			const result = await authentication.VerifyCode({ code, ph, pc });
			if (!result.error) await completeLogin();
			return result;
		}
		if (authentication.IsFromYakeenNewUser) return register(code, true);
		if (authentication.isFromNewRegisterUser) return register(code, false);
		if (authentication.isForupdateNumber) return changeNumber(code);
		return leaveAccount(code);
	}

	const entry = useCodeEntry({
		async verify(code) {
			const { error, message } = await confirm(code);
			if (error) say(message);
			return !error;
		},
	});

	async function send(request: () => Promise<ActionResult>) {
		setBusy(true);
		const result = await request();
		setBusy(false);
		return result;
	}

	async function resend() {
		const { pc, ph } = phone;
		const { IsFromYakeenNewUser, isFromNewRegisterUser } = authentication;
		const signsIn = authentication.isFromLogin;
		if (!signsIn && (IsFromYakeenNewUser || isFromNewRegisterUser))
			return setAsksCaptcha(true);

		countdown.restart();
		const { error, message } = await send(() =>
			signsIn
				? authentication.checkuser({ pc, ph })
				: authentication.sendOtp({ pc, ph }),
		);
		if (signsIn || !authentication.isForupdateNumber) say(message);
		else if (error) TOAST_REF.ShowToastFunction(message, 2000);
	}

	async function sendFirst() {
		const { pc, ph } = phone;
		const { error, message } = await send(() =>
			authentication.sendOtp({ pc, ph, is_from_register: true }),
		);
		if (error) return TOAST_REF.ShowToastFunction(message, 2000);
		say(message);
		countdown.restart();
	}

	return (
		<AuthPage
			overlay={
				<>
					<InsuranceErrorModels
						{...membership.sheet}
						isFromYakeenRegisterUser
						dismissModel={goOn}
						navigateBack={goOn}
					/>
					{asksCaptcha && (
						<ResendSheet
							onWait={countdown.restart}
							onClose={() => setAsksCaptcha(false)}
						/>
					)}
					<RemoveSuccessModal
						isVisible={leavesAccount}
						isLoading={entry.checking}
					/>
				</>
			}
		>
			<View style={styles.icon}>
				<IKON name="smsIkon" width={71} height={71} fill={theme.colors.white} />
			</View>
			<CodeForm
				entry={entry}
				countdown={countdown}
				phoneCode={phone.pc}
				phoneNumber={phone.ph}
				reason={
					registers && !authentication.isFromLogin
						? getString("code_creates_account")
						: undefined
				}
				busy={entry.checking || (busy && countdown.started)}
				onResend={resend}
				resend={
					countdown.started ? undefined : (
						<CommonButton
							title={getString("send_otp")}
							loading={busy}
							onPress={sendFirst}
							style={styles.send}
						/>
					)
				}
			/>
		</AuthPage>
	);
});

export const RegisterOtpVerify = (props: Props) => (
	<OtpVerificationV2 {...props} registers />
);

const styles = StyleSheet.create({
	icon: { alignItems: "center" },
	send: { marginTop: 30, borderRadius: 8 },
});
