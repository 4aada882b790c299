/*
 * Shows the licence banner with and without a licence, and the notification bar in a box of fixed
 * height.
 */
import type { ReactNode } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { isRTL } from "../../platform/direction";
import { NotificationBar } from "../../screens/home/NotificationBar";
import { ProfileLicenseBanner } from "../../screens/home/ProfileLicenseBanner";

/**
 * The banners take an animated scroll value. Nothing here moves this one, so both stay as they
 * look at scroll position 0.
 */
const still = new Animated.Value(0);
const licence = isRTL
	? "مرخص من وزارة الصحة لتقديم الرعاية المنزلية والاستشارات عن بعد"
	: "Licensed by the Ministry of Health for care at home and at a distance";

export const homeSections: Record<string, () => ReactNode> = {
	"Licence banner": () => (
		<View style={styles.list}>
			<ProfileLicenseBanner saudiLicense={{ desc: licence }} ScrollY={still} />
			<ProfileLicenseBanner ScrollY={still} />
		</View>
	),
	"Notification bar": () => (
		<View style={styles.page}>
			<NotificationBar onClose={() => undefined} />
		</View>
	),
};

const styles = StyleSheet.create({
	list: { gap: 12 },
	page: { height: 130 },
});
