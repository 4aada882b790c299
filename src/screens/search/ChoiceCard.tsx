import type { ReactNode } from "react";
import {
	Image,
	type ImageSourcePropType,
	Pressable,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { IKON } from "../../components/icons";
import { pictureOr } from "../../components/ProgressiveImage";
import { isRTL, textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";

interface ChoiceCardProps {
	img?: string;
	title?: string;
	/** Under the title. */
	children?: ReactNode;
	/** Half as wide, with the name alone. */
	compact?: boolean;
	/** Nothing follows that could be pointed to. */
	arrow?: boolean;
	/** Stands out among the others. */
	highlighted?: boolean;
	onPress: () => void;
}

/** A speciality or a clinic to choose. */
export function ChoiceCard({
	img,
	title,
	children,
	compact = false,
	arrow = !compact,
	highlighted,
	onPress,
}: ChoiceCardProps) {
	const source: ImageSourcePropType = pictureOr(
		{ uri: img },
		ImageAssets.Attplaceholder,
	);
	return (
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={({ pressed }) => [
				styles.card,
				compact && styles.compact,
				highlighted && styles.highlighted,
				pressed && styles.pressed,
			]}
		>
			<View style={[styles.field, compact && styles.smallField]}>
				<Image
					source={source}
					resizeMode="contain"
					style={compact ? styles.smallPicture : styles.picture}
				/>
			</View>
			<View style={styles.words}>
				<Text
					allowFontScaling={false}
					numberOfLines={2}
					style={[styles.title, compact && styles.smallTitle]}
				>
					{title}
				</Text>
				{children}
			</View>
			{arrow && (
				<IKON
					name="rigntArrowCircleIcon"
					width={28}
					height={28}
					style={isRTL && styles.mirrored}
				/>
			)}
		</Pressable>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	card: {
		flexDirection: "row",
		alignItems: "center",
		gap: 14,
		minHeight: 76,
		marginBottom: 10,
		paddingHorizontal: 14,
		paddingVertical: 12,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: "#E4EDF5",
		backgroundColor: colors.white,
	},
	compact: { flex: 1, maxWidth: "48.5%", gap: 8, minHeight: 68, padding: 10 },
	highlighted: { borderColor: "#BFE6F8", backgroundColor: "#EAF7FD" },
	pressed: { opacity: 0.7 },
	field: {
		width: 48,
		height: 48,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 14,
		backgroundColor: colors.aliceBlue,
	},
	smallField: { width: 40, height: 40, borderRadius: 20 },
	picture: { width: 32, height: 32 },
	smallPicture: { width: 26, height: 26 },
	words: { flex: 1, gap: 1 },
	title: {
		fontSize: 15.5,
		lineHeight: 25,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	smallTitle: { fontSize: theme.fonts.font10_6, lineHeight: 21 },
	mirrored: { transform: [{ scaleX: -1 }] },
});
