import { Animated, Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { theme } from "../../theme/theme";

interface ProfileLicenseBannerProps {
	saudiLicense?: { img?: string; desc?: string };
	/** Moves the banner down, and follows as it changes. */
	ScrollY: Animated.Value;
}

/** The licence under which the operator works. */
export const ProfileLicenseBanner = ({
	saudiLicense: { img, desc = "" } = {},
	ScrollY,
}: ProfileLicenseBannerProps) => (
	<Animated.View
		style={[styles.band, { transform: [{ translateY: ScrollY }] }]}
	>
		<View style={styles.holder}>
			<Image
				source={img ? { uri: img } : ImageAssets.DefaultUserImg}
				resizeMode="contain"
				style={styles.picture}
			/>
		</View>
		<View style={styles.words}>
			<CText style={styles.text}>{desc}</CText>
		</View>
	</Animated.View>
);

const styles = StyleSheet.create({
	band: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.bannerColor,
	},
	holder: {
		flex: 1,
		alignItems: "center",
		paddingVertical: 4,
		borderRadius: 8,
		backgroundColor: theme.colors.white,
	},
	picture: { width: 30, height: 45 },
	words: { flex: 6 },
	text: { fontSize: theme.fonts.font11, color: theme.colors.titleBlue },
});
