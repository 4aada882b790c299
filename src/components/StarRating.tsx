import { useState } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { isRTL } from "../platform/direction";
import { IKON } from "./icons";

export interface StarRatingProps {
	starCount?: number;
	/** How many are filled at first. */
	starsFill?: number;
	disabled?: boolean;
	height?: number;
	width?: number;
	containerStyle?: StyleProp<ViewStyle>;
	starItemStyle?: StyleProp<ViewStyle>;
	/** Whether a tap moves the fill. */
	updateStarsUI?: boolean;
	/** Receives the number of the tapped star, from 1. */
	getSelectedStars?: (stars: number) => void;
}

export const starsLabel = (stars: number | string, count = 5) =>
	isRTL ? `${stars} من ${count} نجوم` : `${stars} of ${count} stars`;

/** A row of stars: a rating to read, or to give. */
export function StarRating({
	starCount = 5,
	starsFill = 0,
	disabled = false,
	height = 15,
	width = 15,
	containerStyle,
	starItemStyle,
	updateStarsUI = true,
	getSelectedStars,
}: StarRatingProps) {
	const [filled, setFilled] = useState(starsFill);
	const stars = Array.from({ length: starCount }, (_, at) => at + 1);
	const picture = (star: number) => (
		<IKON
			name={star <= filled ? "yellowFilledStarIcon" : "graynonFilledStarIcon"}
			height={height}
			width={width}
		/>
	);
	if (disabled)
		return (
			<View
				role="img"
				aria-label={starsLabel(filled, starCount)}
				style={[styles.row, containerStyle]}
			>
				{stars.map((star) => (
					<View key={star} style={[styles.star, starItemStyle]}>
						{picture(star)}
					</View>
				))}
			</View>
		);
	return (
		<View style={[styles.row, containerStyle]}>
			{stars.map((star) => (
				<Pressable
					key={star}
					accessibilityRole="button"
					accessibilityLabel={starsLabel(star, starCount)}
					accessibilityState={{ selected: star <= filled }}
					hitSlop={{ top: 12, bottom: 12 }}
					onPress={() => {
						if (updateStarsUI) setFilled(star);
						getSelectedStars?.(star);
					}}
					style={[styles.star, starItemStyle]}
				>
					{picture(star)}
				</Pressable>
			))}
		</View>
	);
}

const styles = StyleSheet.create({
	row: { flexDirection: "row" },
	star: { marginHorizontal: 2 },
});
