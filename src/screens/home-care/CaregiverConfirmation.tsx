import type { NavigationProp } from "@react-navigation/native";
import { useRef } from "react";
import {
	Platform,
	Pressable,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import type { RouteParams } from "../../navigation/params";
import { toHome } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { textStart } from "../../platform/direction";
import { sharePicture } from "../../platform/share/picture";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { leaveBooking } from "../payment/leaveBooking";

/** A caregiver has been asked for; someone of the operator calls back. */
export function CaregiverConfirmation({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const stores = useStores();
	const picture = useRef<View>(null);
	function home() {
		leaveBooking(stores);
		stores.common.navigationScreen = "";
		toHome(navigation);
	}
	useBackPress(home);

	return (
		<SafeAreaView style={styles.page}>
			<ScrollView bounces={false} contentContainerStyle={styles.scroll}>
				<View ref={picture} collapsable={false} style={styles.picture}>
					<View style={styles.head}>
						<CText accessibilityRole="header" style={styles.title}>
							{getString("confirmation")}
						</CText>
						<Pressable
							accessibilityRole="button"
							hitSlop={10}
							onPress={() =>
								sharePicture(picture, "Talvo").catch((failure) =>
									console.warn(failure),
								)
							}
							style={styles.share}
						>
							<IKON name="shareIcon" width={18} height={18} />
							<CText style={styles.shareText}>{getString("share")}</CText>
						</Pressable>
					</View>
					<View style={styles.message}>
						<IKON name="confirmationCircleIcon" width={80} height={80} />
						<CText style={styles.sent}>{getString("your_request_sent")}</CText>
						<CText style={styles.received}>{getString("successfully")}</CText>
					</View>
					<View style={styles.note}>
						<CText style={styles.noteText}>{getString("talvo_contact")}</CText>
					</View>
				</View>
			</ScrollView>
			<CommonButton
				primary={false}
				title={getString("home")}
				onPress={home}
				style={styles.button}
			/>
		</SafeAreaView>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: colors.white },
	scroll: { flexGrow: 1 },
	picture: { gap: 28, padding: 20, backgroundColor: colors.white },
	head: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		marginTop: Platform.OS === "android" ? 40 : 0,
	},
	title: {
		fontSize: 20,
		lineHeight: 31,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	share: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		minHeight: 44,
	},
	shareText: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
	},
	message: { alignItems: "center", gap: 16, paddingTop: 40 },
	sent: {
		fontSize: 20,
		lineHeight: 32,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: "center",
	},
	received: {
		marginTop: -8,
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: "center",
	},
	note: { padding: 16, borderRadius: 14, backgroundColor: colors.aliceBlue },
	noteText: {
		fontSize: 14.5,
		lineHeight: 24,
		color: colors.titleBlue,
		textAlign: "center",
	},
	button: { marginHorizontal: 20, marginBottom: 16 },
});
