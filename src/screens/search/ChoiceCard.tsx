import type { ReactNode } from "react";
import { Image, Pressable, StyleSheet, Text, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { IKON } from "../../components/icons";
import { ProgressiveImage, pictureOr } from "../../components/ProgressiveImage";
import { isRTL, textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";

interface ChoiceCardProps {
	img?: string;
	/** The picture is a photo that fills its place, not a sign on a ground. */
	photo?: boolean;
	title?: string;
	/** Under the title. */
	children?: ReactNode;
	/** Half as wide, with the name alone. */
	compact?: boolean;
	/** Nothing follows that could be pointed to. */
	arrow?: boolean;
	/** Stands out among the others. */
	highlighted?: boolean;
	chosen?: boolean;
	/** Takes the taps at the end of the card, in place of the whole card. */
	mark?: ReactNode;
	/** Under all of it. */
	foot?: ReactNode;
	onPress?: () => void;
}

/** A speciality, a clinic or a task to choose. */
export function ChoiceCard({
	img,
	photo,
	title,
	children,
	compact = false,
	mark,
	arrow = !compact && !mark,
	highlighted,
	chosen,
	foot,
	onPress,
}: ChoiceCardProps) {
	const look = [
		styles.card,
		compact && styles.compact,
		highlighted && styles.highlighted,
		chosen && styles.chosen,
	];
	const content = (
		<>
			<View style={[styles.row, compact && styles.smallRow]}>
				{photo ? (
					<ProgressiveImage
						source={img ? { uri: img } : undefined}
						style={styles.photo}
					/>
				) : (
					<View style={[styles.field, compact && styles.smallField]}>
						<Image
							source={pictureOr({ uri: img }, ImageAssets.Attplaceholder)}
							resizeMode="contain"
							style={compact ? styles.smallPicture : styles.picture}
						/>
					</View>
				)}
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
				{mark}
				{arrow && (
					<IKON
						name="rigntArrowCircleIcon"
						width={28}
						height={28}
						style={isRTL && styles.mirrored}
					/>
				)}
			</View>
			{foot}
		</>
	);
	return onPress ? (
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={({ pressed }) => [...look, pressed && styles.pressed]}
		>
			{content}
		</Pressable>
	) : (
		<View style={look}>{content}</View>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	card: {
		justifyContent: "center",
		gap: 12,
		minHeight: 76,
		marginBottom: 10,
		paddingHorizontal: 14,
		paddingVertical: 12,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	compact: {
		flex: 1,
		maxWidth: "48.5%",
		minHeight: 68,
		paddingHorizontal: 10,
		paddingVertical: 10,
	},
	highlighted: { borderColor: "#BFE6F8", backgroundColor: "#EAF7FD" },
	chosen: { borderColor: colors.primary },
	pressed: { opacity: 0.7 },
	row: { flexDirection: "row", alignItems: "center", gap: 14 },
	smallRow: { gap: 8 },
	photo: { width: 55, height: 55, borderRadius: 8 },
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
