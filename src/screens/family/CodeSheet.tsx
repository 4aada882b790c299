import type { PatientForm } from "../../services/family";
import type { PhoneNumber } from "../../services/signIn";
import { CodeSheet as AnyCodeSheet } from "../auth/CodeSheet";
import type { OtpVerificationProps } from "../auth/OtpVerification";

/** Someone of the family is confirmed with the code that `phone` received. */
export const CodeSheet = ({
	phone,
	person,
	onSuccess,
	onResend,
	onClose,
}: {
	phone: PhoneNumber;
	person: PatientForm;
	onSuccess: OtpVerificationProps["onSuccess"];
	onResend: () => void;
	onClose: () => void;
}) => (
	<AnyCodeSheet
		isForAddPatient
		phoneCode={phone.pc}
		phoneNumber={phone.ph}
		otpVerifyObj={person}
		onSuccess={onSuccess}
		dissimsModel={onClose}
		resendForAddPatient={onResend}
	/>
);
