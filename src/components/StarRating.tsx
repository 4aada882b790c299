import { useState } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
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
	return (
		<View style={[styles.row, containerStyle]}>
			{Array.from({ length: starCount }, (_, at) => at + 1).map((star) => (
				<Pressable
					key={star}
					accessibilityRole="button"
					accessibilityLabel={String(star)}
					accessibilityState={{ selected: star <= filled, disabled }}
					disabled={disabled}
					hitSlop={{ top: 12, bottom: 12 }}
					onPress={() => {
						if (updateStarsUI) setFilled(star);
						getSelectedStars?.(star);
					}}
					style={[styles.star, starItemStyle]}
				>
					<IKON
						name={
							star <= filled ? "yellowFilledStarIcon" : "graynonFilledStarIcon"
						}
						height={height}
						width={width}
					/>
				</Pressable>
			))}
		</View>
	);
}

const styles = StyleSheet.create({
	row: { flexDirection: "row" },
	star: { marginHorizontal: 2 },
});
