import { Keyboard, Pressable, StyleSheet } from "react-native";
import { CText } from "../../components/CText";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import type { ChatPartner } from "../../services/chat";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { partnerName } from "./partner";

/** Who comes to the home, and what the chat with them is for. */
export const ProfileCard = ({ user }: { user: ChatPartner }) => (
	<Pressable accessible={false} onPress={Keyboard.dismiss} style={styles.card}>
		<ProgressiveImage
			source={user.img ? { uri: user.img } : undefined}
			style={styles.picture}
		/>
		{user.name ? <CText style={styles.name}>{partnerName(user)}</CText> : null}
		<CText numberOfLines={3} style={styles.note}>
			{getString("chat_note")}
		</CText>
	</Pressable>
);

const styles = StyleSheet.create({
	card: { alignItems: "center", padding: 20, gap: 4 },
	picture: { width: 64, height: 64, borderRadius: 20, marginBottom: 6 },
	name: {
		fontSize: 16,
		lineHeight: 25,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	note: {
		fontSize: 13,
		lineHeight: 21,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
