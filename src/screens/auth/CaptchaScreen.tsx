import { useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Busy } from "../../components/Busy";
import { CommonButton } from "../../components/CommonButton";
import { HeaderTitle } from "../../components/HeaderTitle";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import type { RouteOf } from "./AuthPage";
import { ReCaptcha } from "./captcha/ReCaptcha";
import { useCaptcha } from "./captcha/useCaptcha";

/** Someone who asks for another code reads a picture first; the screen below then asks for the code. */
export function CaptchaScreen({ route }: { route: RouteOf<"CaptchaScreen"> }) {
	const { authentication } = useStores();
	const navigation = useNavigation();
	const captcha = useCaptcha();
	const [sending, setSending] = useState(false);
	const { ph, pc } = route.params;

	async function send() {
		if (!captcha.check()) return;
		setSending(true);
		const result = await authentication.checkuser({
			ph,
			pc,
			...captcha.answer,
		});
		setSending(false);
		if (result.status !== 1000) return captcha.refuse(result);
		// Whoever has gone back asks for a code no longer.
		if (!navigation.isFocused()) return;
		authentication.setisReverify(true);
		navigation.goBack();
	}

	return (
		<View style={styles.page}>
			<HeaderTitle
				leftBtn
				whiteBackgroundContainer
				leftOnpress={() => navigation.goBack()}
				centerText={getString("resend_otp")}
			/>
			<View style={styles.card}>
				<ReCaptcha {...captcha.widget} />
				<CommonButton title={getString("resend_otp")} onPress={send} />
				{sending && <Busy />}
			</View>
		</View>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.searchBarColor },
	card: {
		gap: 20,
		margin: 20,
		padding: 16,
		borderRadius: 16,
		overflow: "hidden",
		backgroundColor: theme.colors.white,
	},
});
