import { StyleSheet, View } from "react-native";
import { BackArrow } from "../../components/BackArrow";
import { IKON } from "../../components/icons";
import { Sheet } from "../../components/Sheet";
import type { PhoneNumber } from "../../services/signIn";
import {
	OtpVerification,
	type OtpVerificationProps,
} from "../auth/OtpVerification";

/** Someone of the family is confirmed with the code that `phone` received. Each opening counts down anew. */
export function CodeSheet({
	phone,
	person,
	onSuccess,
	onResend,
	onClose,
}: {
	phone: PhoneNumber;
	person: Record<string, unknown>;
	onSuccess: OtpVerificationProps["onSuccess"];
	onResend: () => void;
	onClose: () => void;
}) {
	return (
		<Sheet visible duration={500} onClose={onClose}>
			<BackArrow onPress={onClose} style={styles.back} />
			<View style={styles.picture}>
				<IKON name="smsIkon" width={72} height={72} />
			</View>
			<OtpVerification
				isForAddPatient
				phoneCode={phone.pc}
				phoneNumber={phone.ph}
				otpVerifyObj={person}
				onSuccess={onSuccess}
				dissimsModel={onClose}
				resendForAddPatient={onResend}
			/>
		</Sheet>
	);
}

const styles = StyleSheet.create({
	back: { alignSelf: "flex-start", marginStart: 8 },
	picture: { alignItems: "center", marginBottom: 16 },
});
