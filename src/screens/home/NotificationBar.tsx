import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { links } from "../../platform/links";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/** Someone who refused notifications would miss a doctor's call. */
export function NotificationBar({ onClose }: { onClose: () => void }) {
	function goToSetting() {
		onClose();
		links.openSettings().catch(() => undefined);
	}

	return (
		<View style={styles.bar}>
			<View style={styles.words}>
				<CText style={styles.text}>
					{getString("enable_ntf_txt") ||
						"Please enable notification to receive notification for call and chat"}
				</CText>
			</View>
			<Pressable
				accessibilityRole="button"
				onPress={goToSetting}
				style={({ pressed }) => [styles.button, pressed && styles.pressed]}
			>
				<CText style={styles.title}>{getString("settingTitle")}</CText>
			</Pressable>
		</View>
	);
}

const styles = StyleSheet.create({
	bar: {
		position: "absolute",
		top: 50,
		start: 15,
		end: 15,
		zIndex: 10,
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		paddingVertical: 6,
		paddingStart: 16,
		paddingEnd: 6,
		borderRadius: 12,
		backgroundColor: theme.colors.veryDarkGray,
	},
	words: { flex: 1 },
	text: { fontSize: theme.fonts.font11, color: theme.colors.white },
	button: { minHeight: 44, paddingHorizontal: 12, justifyContent: "center" },
	pressed: { opacity: 0.6 },
	title: {
		fontSize: theme.fonts.font11_5,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.newsecondary,
	},
});
