import { Pressable, StyleSheet, View } from "react-native";
import { IKON } from "../../components/icons";
import { Sheet } from "../../components/Sheet";
import { isRTL } from "../../platform/direction";
import type { PhoneNumber } from "../../services/signIn";
import { getString } from "../../utility/language";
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
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("back")}
				onPress={onClose}
				style={styles.back}
			>
				<IKON
					name="LeftPointingArrow"
					width={18}
					height={18}
					style={isRTL && styles.turned}
				/>
			</Pressable>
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
	back: {
		alignSelf: "flex-start",
		width: 44,
		height: 44,
		marginStart: 8,
		alignItems: "center",
		justifyContent: "center",
	},
	turned: { transform: [{ rotate: "180deg" }] },
	picture: { alignItems: "center", marginBottom: 16 },
});
