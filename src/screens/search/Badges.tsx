import type { ReactNode } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { IKON } from "../../components/icons";
import type { RatingReview } from "../../services/search";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface RatingBadgeProps {
	rating?: RatingReview;
	/** After the number: the scale, or how many have rated. */
	children?: ReactNode;
	onPress?: () => void;
}

/** A provider's stars, once anyone has given some. */
export function RatingBadge({ rating, children, onPress }: RatingBadgeProps) {
	if (!rating?.status || !rating.rating) return null;
	return (
		<Pressable
			accessibilityRole="button"
			hitSlop={12}
			onPress={onPress}
			style={styles.badge}
		>
			<IKON name="filledStarIcon" width={13} height={13} />
			<Text allowFontScaling={false} style={styles.rating}>
				{rating.rating}
				{children}
			</Text>
		</Pressable>
	);
}

/** The patient's insurance pays. */
export const CoveredBadge = () => (
	<View style={[styles.badge, styles.covered]}>
		<IKON name="insuranceNew" width={14} height={14} />
		<Text allowFontScaling={false} style={styles.coveredText}>
			{getString("covered") || "Covered"}
		</Text>
	</View>
);

const styles = StyleSheet.create({
	badge: {
		flexDirection: "row",
		alignItems: "center",
		gap: 4,
		paddingHorizontal: 8,
		paddingVertical: 2,
		borderRadius: 8,
		backgroundColor: theme.colors.aliceBlue,
	},
	rating: {
		fontSize: 13,
		lineHeight: 20,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	covered: { backgroundColor: theme.colors.bannerColor },
	coveredText: {
		fontSize: 12,
		lineHeight: 20,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.emeraldGreen,
	},
});
