import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { navigate } from "../../navigation/service";
import type { PatientForm } from "../../services/family";
import type { deleteAccount } from "../../services/profile";
import type { PhoneNumber, SavedMember } from "../../services/signIn";
import { useStores } from "../../stores/context";
import { endSession } from "../../stores/endSession";
import { heard, once } from "../../stores/flow";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { InsuranceErrorModels } from "../insurance/InsuranceErrorModels";
import { CodeForm } from "./code/CodeForm";
import { useCodeEntry } from "./code/useCodeEntry";
import { useCountdown } from "./code/useCountdown";

const SAVED = 1000;

type Deletion = Omit<Parameters<typeof deleteAccount>[0], "otp">;

export interface OtpVerificationProps {
	/** The code confirms a member of the family, who travels with it in `otpVerifyObj`. */
	isForAddPatient?: boolean;
	otpVerifyObj?: PatientForm;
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
	const [addOnce] = useState(() => once<SavedMember>());
	const countdown = useCountdown({ countsBackground: true });

	async function addPatient(code: string) {
		const result = await addOnce(
			() => authentication.verifyAddPatientOtp({ code, ...props.otpVerifyObj }),
			inFamily,
		);
		const { error, message } = result;
		if ("found" in result) props.onSuccess?.(SAVED, message, result.found);
		else if (!error) props.onSuccess?.(result.status, message, result.response);
		return { error, message };
	}

	/** Whoever was to be added, or has the new number, as the family lists them. */
	async function inFamily() {
		const { rel_id, identity, emph } = props.otpVerifyObj ?? {};
		const family = heard(
			await patients.getPatiensList(authentication.personalInfoRequestBody()),
		);
		const member = family?.find((one) =>
			rel_id
				? sameId(one.rel_id, rel_id) && one.emph === emph
				: sameId(one.identity, identity),
		);
		return member && { ...member, id: member.rel_id };
	}

	/** An account takes its session with it. */
	async function isGone() {
		heard(await authentication.getProfile());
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
