/*
 * A sheet with a picture, a short text and one button that leads to the system settings. It holds
 * no state: the host decides through `permissionGrant` whether it shows, and pressing the button
 * does not hide it.
 */
import { Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { Sheet } from "../../components/Sheet";
import { links } from "../../platform/links";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/**
 * Settings open a second after the press, and the timer runs on even if the sheet is closed
 * meanwhile. A failure to open them is ignored.
 */
const openSettings = () =>
	setTimeout(() => links.openSettings().catch(() => undefined), 1000);

/** Asks to turn notifications on in the system settings; its host hides it once they are, or when asked to. */
export const NotificationPermissionModal = ({
	permissionGrant,
	onClose,
}: {
	/**
	 * True shows the sheet, so it stands for the need to ask, not for a permission that has been
	 * given.
	 */
	permissionGrant: boolean;
	onClose: () => void;
}) => (
	<Sheet
		visible={permissionGrant}
		onClose={onClose}
		frameStyle={styles.frame}
		style={styles.card}
	>
		<Image
			source={ImageAssets.no_notificationImg}
			resizeMode="contain"
			style={styles.picture}
		/>
		<CText accessibilityRole="header" style={styles.title}>
			{getString("notif_permission_title")}
		</CText>
		<CText style={styles.message}>
			{getString("notif_permission_message")}
		</CText>
		<View style={styles.button}>
			<CommonButton
				title={getString("notif_permission_button_txt")}
				onPress={openSettings}
			/>
		</View>
	</Sheet>
);

/**
 * The card centres its children, so the button needs `alignSelf` to take the full width.
 */
const styles = StyleSheet.create({
	frame: { marginTop: 50 },
	card: { alignItems: "center", padding: 20 },
	picture: { width: 150, height: 150 },
	title: {
		marginTop: 8,
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	message: {
		marginTop: 4,
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	button: { alignSelf: "stretch", marginTop: 20 },
});
