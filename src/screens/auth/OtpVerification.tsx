import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { navigate } from "../../navigation/service";
import type { deleteAccount } from "../../services/profile";
import type { PhoneNumber, SavedMember } from "../../services/signIn";
import { useStores } from "../../stores/context";
import { endSession } from "../../stores/endSession";
import { once } from "../../stores/flow";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { InsuranceErrorModels } from "../insurance/InsuranceErrorModels";
import { CodeForm } from "./code/CodeForm";
import { useCodeEntry } from "./code/useCodeEntry";
import { useCountdown } from "./code/useCountdown";

type Deletion = Omit<Parameters<typeof deleteAccount>[0], "otp">;

export interface OtpVerificationProps {
	/** The code confirms a member of the family, who travels with it in `otpVerifyObj`. */
	isForAddPatient?: boolean;
	otpVerifyObj?: Record<string, unknown>;
	onSuccess?: (
		status: number | boolean | undefined,
		message?: string,
		response?: SavedMember,
	) => void;
	resendForAddPatient?: () => void;

	/** The code confirms that the account is deleted, for the reasons in `deleteUser`. */
	isForDelete?: boolean;
	deleteUser?: Deletion;
	userDetails?: PhoneNumber;
	/** The account is gone, and nobody is signed in any more. */
	deleteSucessModal?: () => void;

	/** The phone that received the code. */
	phoneCode?: string;
	phoneNumber?: string;
	/** Closes the sheet around this before another code is asked for. */
	dissimsModel?: () => void;
	/** Told when a code begins to be checked, and when that is over. */
	onChecking?: (checking: boolean) => void;
	/** Of the screen around it. */
	navigation?: {
		addListener?: (event: "focus", run: () => void) => () => void;
	};
}

/** Asks for a code inside a sheet and sends it with what it confirms. */
export const OtpVerification = observer(function OtpVerification(
	props: OtpVerificationProps,
) {
	const stores = useStores();
	const { authentication, patients } = stores;
	const [message, setMessage] = useState<string>();
	const [deleting, setDeleting] = useState(false);
	const [deleteOnce] = useState(() => once());
	const countdown = useCountdown({ countsBackground: true });

	async function addPatient(code: string) {
		const { error, message, status, response } =
			await authentication.verifyAddPatientOtp({ code, ...props.otpVerifyObj });
		if (!error) props.onSuccess?.(status, message, response);
		return { error, message };
	}

	/** An account takes its session with it. */
	async function isGone() {
		const { unanswered } = await authentication.getProfile();
		if (unanswered) throw new Error();
		if (!authentication.sessionExpired) return undefined;
		authentication.resetSession();
		return true as const;
	}

	async function deleteUser(code: string) {
		setDeleting(true);
		await patients.resetPatientList();
		const deletion = { ...(props.deleteUser as Deletion), otp: code };
		const { error, message } = await deleteOnce(
			() => authentication.deleteAccount(deletion),
			isGone,
		);
		if (error) patients.setRefreshPatientStatus(true);
		else await endSession(stores, { leaving: true });
		setDeleting(false);
		if (!error) props.deleteSucessModal?.();
		return { error, message };
	}

	const entry = useCodeEntry({
		focusAfter: 500,
		forgivesOnTyping: true,
		keepsFocus: true,
		async verify(code) {
			props.onChecking?.(true);
			const { error, message } = await (props.isForAddPatient
				? addPatient(code)
				: deleteUser(code));
			props.onChecking?.(false);
			if (error) {
				setMessage(message);
				TOAST_REF.ShowToastFunction(message, 2000, "top");
			}
			return !error;
		},
	});

	const { navigation } = props;
	const { restart } = countdown;
	useEffect(
		() =>
			navigation?.addListener?.("focus", () => {
				if (authentication.getResetTimer) restart();
			}),
		[navigation, authentication, restart],
	);

	function navigateToReSendOtp() {
		entry.clear();
		restart();
		props.dissimsModel?.();
		if (props.isForAddPatient) props.resendForAddPatient?.();
		else
			navigate("CaptchaScreen", {
				ph: props.userDetails?.ph,
				pc: props.userDetails?.pc,
				isForLogin: true,
			});
	}

	return (
		<>
			<CodeForm
				entry={entry}
				countdown={countdown}
				phoneCode={props.phoneCode}
				phoneNumber={props.phoneNumber}
				message={entry.wrong ? message : undefined}
				suggests={false}
				busy={entry.checking || authentication.loading}
				onResend={navigateToReSendOtp}
			/>
			<InsuranceErrorModels
				enableModel={deleting}
				showView="loader"
				title={getString("acc_removing")}
			/>
		</>
	);
});
