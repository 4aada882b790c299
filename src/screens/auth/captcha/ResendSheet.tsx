import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { Sheet } from "../../../components/Sheet";
import { SheetTitle } from "../../../components/SheetTitle";
import { useStores } from "../../../stores/context";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";
import { ReCaptcha } from "./ReCaptcha";
import { useCaptcha } from "./useCaptcha";

export interface ResendSheetProps {
	onClose: () => void;
	/** No other code can be asked for until the countdown has run once more. */
	onWait: () => void;
}

/** Before a registration gets another code, someone has to read a picture. */
export function ResendSheet({ onClose, onWait }: ResendSheetProps) {
	const { authentication } = useStores();
	const captcha = useCaptcha(onWait);
	const [sending, setSending] = useState(false);

	async function submit() {
		const { ph, pc, email } = authentication.getautheData;
		if (!captcha.check()) return;
		setSending(true);
		const result = await authentication.verifyNewUser({
			ph,
			pc,
			email,
			...captcha.answer,
			resend: true,
		});
		setSending(false);
		if (result.error) return captcha.refuse(result);
		onClose();
		TOAST_REF.ShowToastFunction(result.message, 3000, "top");
		authentication.setResetTimer(true);
		onWait();
	}

	return (
		<Sheet visible closesBy={["back", "backdrop"]} handle onClose={onClose}>
			<SheetTitle
				title={
					getString("fetching_personal_information") ||
					" Fetching personal information"
				}
				onClose={onClose}
			/>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.form}
			>
				<ReCaptcha {...captcha.widget} />
				<CommonButton
					title={getString("submit")}
					timer={500}
					loading={sending || captcha.widget.loader}
					onPress={submit}
				/>
			</ScrollView>
		</Sheet>
	);
}

const styles = StyleSheet.create({
	form: { gap: 20, paddingHorizontal: 20, paddingBottom: 20 },
});
