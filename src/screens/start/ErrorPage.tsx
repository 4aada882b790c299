import { useState } from "react";
import { Pressable, StyleSheet, Text } from "react-native";
import { FailurePage } from "../../components/FailurePage";
import { links } from "../../platform/links";
import { restart } from "../../platform/restart";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { builtInText } from "../../utility/builtInTexts";
import { TalvoLinks } from "../../utility/constants";
import { settings } from "../../utility/settings";

async function writeToSupport() {
	if (!(await links.open(`mailto:${settings.SUPPORT_MAIL}`)))
		links.open(settings.WEBMAIL_URL);
}

/** Shown when the app cannot go on because a server call at the start failed. */
export function ErrorPage() {
	const { common } = useStores();
	// What the page says stays as it was when the page opened.
	const [answered] = useState(common.serverStatus);
	const [title, ...lines] = answered
		? ["oops", "pgdoesntexist", "query"]
		: ["sry", "smethngwrng", "plztryagain", "query"];
	return (
		<FailurePage
			picture={answered ? "404" : "sorryIcon"}
			title={builtInText(title)}
			lines={lines.map(builtInText)}
			onRetry={restart}
		>
			<Pressable accessibilityRole="link" onPress={writeToSupport}>
				<Text allowFontScaling={false} style={styles.contact}>
					{builtInText("plzcntct")}{" "}
					<Text style={styles.address}>{TalvoLinks.mailID}</Text>
				</Text>
			</Pressable>
		</FailurePage>
	);
}

const styles = StyleSheet.create({
	contact: {
		fontSize: 14,
		lineHeight: 24,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	address: { color: "#198CFF" },
});
