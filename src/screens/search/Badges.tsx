import { Pressable, StyleSheet, Text, View } from "react-native";
import { IKON } from "../../components/icons";
import { starsLabel } from "../../components/StarRating";
import type { RatingReview } from "../../services/search";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface RatingBadgeProps {
	rating?: RatingReview;
	/** Tells the scale as well, and how many have rated. */
	detailed?: boolean;
	onPress?: () => void;
}

/** A provider's stars, once anyone has given some. */
export function RatingBadge({ rating, detailed, onPress }: RatingBadgeProps) {
	if (!rating?.status || !rating.rating) return null;
	const reviews = detailed
		? `${rating.reviews_count ?? 0} ${getString("reviews")}`
		: "";
	return (
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={`${starsLabel(rating.rating)} ${reviews}`.trim()}
			hitSlop={12}
			onPress={onPress}
			style={styles.badge}
		>
			<IKON name="filledStarIcon" width={13} height={13} />
			<Text allowFontScaling={false} style={styles.rating}>
				{rating.rating}
				{detailed && (
					<>
						/5<Text style={styles.count}>{`  ${reviews}`}</Text>
					</>
				)}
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
	count: { fontFamily: theme.fontFamily.regular, color: theme.colors.newgray },
	covered: { backgroundColor: theme.colors.bannerColor },
	coveredText: {
		fontSize: 12,
		lineHeight: 20,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.emeraldGreen,
	},
});
