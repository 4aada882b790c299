import type { NavigationProp, RouteProp } from "@react-navigation/native";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ImageAssets } from "../../assets/images";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { device } from "../../platform/device";
import { links } from "../../platform/links";
import { storage } from "../../platform/storage";
import { settings } from "../../settings";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/** A new version may be rated anew. */
async function openStore() {
	await storage.remove("isRatingPrompted").catch(() => undefined);
	await links.open(
		device.os === "ios" ? settings.APP_STORE_URL : settings.PLAY_STORE_URL,
	);
}

interface Props {
	navigation: NavigationProp<RouteParams>;
	route: RouteProp<RouteParams, "AppUpdateScreen">;
}

/** Asks for a newer version of the app; one that must be installed leaves no other way. */
export function AppUpdateScreen({ navigation, route }: Props) {
	return (
		<SafeAreaView style={styles.page}>
			<ScrollView contentContainerStyle={styles.content}>
				<CText accessibilityRole="header" style={styles.title}>
					{getString("new_upd_available") || "New Update Available"}
				</CText>
				<Image
					source={ImageAssets.Rocket}
					resizeMode="contain"
					style={styles.picture}
				/>
				<CText style={styles.heading}>
					{getString("imp_upd_available") ||
						"We have an important update available!"}
				</CText>
				<CText style={styles.text}>
					{getString("update_app_feature") ||
						"Please update the app to access new features and improvements."}
				</CText>
				<CText style={[styles.text, styles.closing]}>
					{getString("exp_matters") || "Your experience matter to us!"}
				</CText>
			</ScrollView>
			<View style={styles.bar}>
				<CommonButton title={getString("updateNow")} onPress={openStore} />
				{!route.params?.forceupdate && (
					<CommonButton
						primary={false}
						title={getString("later")}
						onPress={() => leaveToTabs(navigation)}
					/>
				)}
			</View>
		</SafeAreaView>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	content: {
		flexGrow: 1,
		alignItems: "center",
		justifyContent: "center",
		paddingHorizontal: 24,
		paddingVertical: 20,
	},
	title: {
		fontSize: 22,
		lineHeight: 34,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	picture: { width: 280, height: 280, marginVertical: 20 },
	heading: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	text: {
		marginTop: 6,
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	closing: { color: theme.colors.blueText },
	bar: { width: "90%", alignSelf: "center", gap: 12, marginBottom: 20 },
});
