import { Pressable, StyleSheet, Text } from "react-native";
import { links } from "../platform/links";
import { settings } from "../settings";
import { theme } from "../theme/theme";
import { builtInText } from "../utility/builtInTexts";
import { TalvoLinks } from "../utility/constants";
import { getString } from "../utility/language";

export const mailbox = () => TalvoLinks.mailID || settings.SUPPORT_MAIL;

export async function writeToSupport() {
	if (!(await links.open(`mailto:${mailbox()}`)))
		links.open(settings.WEBMAIL_URL);
}

/** Where to write when nothing else helps; `lead` is what it says first. The mail goes to the address that is shown. */
export const SupportContact = ({
	lead = getString("plzcntct") || builtInText("plzcntct"),
}) => (
	<Pressable accessibilityRole="link" hitSlop={10} onPress={writeToSupport}>
		<Text allowFontScaling={false} style={styles.text}>
			{lead} <Text style={styles.address}>{mailbox()}</Text>
		</Text>
	</Pressable>
);

const styles = StyleSheet.create({
	text: {
		fontSize: 14,
		lineHeight: 24,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	address: { color: theme.colors.blueText },
});
