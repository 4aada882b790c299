import {
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { navigate } from "../../navigation/service";
import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

export interface TermsConsentTextProps {
	/** The wording beside a tick box; otherwise that of a button which agrees. */
	isFromRegister?: boolean;
	/** What leads into the wording beside a tick box. */
	label?: string;
	labelStyle?: StyleProp<TextStyle>;
	loginlabelStyle?: StyleProp<TextStyle>;
	style?: StyleProp<ViewStyle>;
}

/** One sentence that links to the terms and the privacy policy. */
export function TermsConsentText({
	isFromRegister = false,
	label = "",
	labelStyle,
	loginlabelStyle,
	style,
}: TermsConsentTextProps) {
	const { authentication } = useStores();
	const gap = isFromRegister ? " " : "  ";

	const link = (key: string, page: string) => (
		<Text
			accessibilityRole="link"
			onPress={() => {
				authentication.weblinkMethod(page);
				navigate("WebViewFile");
			}}
			style={styles.link}
		>
			{/* Of two words on two lines, each looks like a link of its own. */}
			{getString(key).replaceAll(" ", "\u00a0")}
		</Text>
	);

	return (
		<View style={[!isFromRegister && styles.login, style]}>
			<Text
				allowFontScaling={false}
				style={[styles.text, isFromRegister ? labelStyle : loginlabelStyle]}
			>
				{isFromRegister ? label : getString("by_click_continue")}
				{gap}
				{link("terms_and_conditions", "TermsAndConditions")}
				{gap}
				{getString("and")}
				{isRTL ? "" : gap}
				{link("privacy_Policy", "PrivacyPolicy")}
			</Text>
		</View>
	);
}

const styles = StyleSheet.create({
	login: { marginHorizontal: 22, marginTop: 20 },
	text: {
		fontSize: theme.fonts.font11,
		lineHeight: 32,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
	},
	link: {
		// A browser takes touches on the letters alone, a phone on the whole line.
		paddingVertical: 7,
		color: theme.colors.blueText,
		textDecorationLine: "underline",
	},
});
