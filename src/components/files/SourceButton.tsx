import { Pressable, StyleSheet } from "react-native";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { TalvoIcon } from "../icons";

const sources = {
	medicalFile: {
		icon: "chooseIcon",
		title: () => getString("choose_from") || "Choose from medical file",
	},
	device: {
		icon: "uploadIcon",
		title: () => getString("upload_from") || "Upload from device",
	},
};

/** Where the next file of a booking comes from. */
export function SourceButton({
	source,
	onPress,
}: {
	source: keyof typeof sources;
	onPress: () => void;
}) {
	return (
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={({ pressed }) => [styles.button, pressed && styles.pressed]}
		>
			<TalvoIcon name={sources[source].icon} width={18} height={18} />
			<CText style={styles.title}>{sources[source].title()}</CText>
		</Pressable>
	);
}

const styles = StyleSheet.create({
	button: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		minHeight: 44,
		paddingHorizontal: 16,
		borderRadius: 22,
		backgroundColor: theme.colors.grey,
	},
	pressed: { opacity: 0.6 },
	title: {
		flexShrink: 1,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
});
