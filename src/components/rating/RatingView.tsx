/*
 * Draws a card with two faces, and `isRated` alone decides which. Rated, it shows a title and a
 * disabled `StarRating` filled with `rating`; otherwise the whole content is one button that calls
 * `onRatingPress`. It keeps no state, so one face gives way to the other only when the owner
 * passes new props.
 */
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { IKON } from "../icons";
import { StarRating } from "../StarRating";

interface RatingViewProps {
	/**
	 * Absent counts as not rated, even when `rating` holds a number.
	 */
	isRated?: boolean;
	/** The stars that were given. */
	rating?: number;
	onRatingPress: () => void;
	/**
	 * Comes after the card's own style in the array, so it wins where both set the same property.
	 */
	containerStyle?: StyleProp<ViewStyle>;
}

/** Invites people to rate what they have received, or shows what they gave. */
export const RatingView = ({
	isRated,
	rating,
	onRatingPress,
	containerStyle,
}: RatingViewProps) => (
	<View style={[styles.card, containerStyle]}>
		{isRated ? (
			<View style={styles.content}>
				<CText style={styles.title}>{getString("experience_rated")}</CText>
				<StarRating
					key={rating}
					disabled
					starsFill={rating}
					width={26}
					height={26}
				/>
			</View>
		) : (
			<Pressable
				accessibilityRole="button"
				onPress={onRatingPress}
				style={({ pressed }) => [styles.content, pressed && styles.pressed]}
			>
				<IKON name="RateserviceIKON" width={48} height={48} />
				<CText style={styles.title}>{getString("rate_the_service")}</CText>
				<CText style={styles.text}>{getString("rate_service_desc")}</CText>
			</Pressable>
		)}
	</View>
);

const styles = StyleSheet.create({
	card: {
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	content: { alignItems: "center", gap: 8, padding: 20 },
	pressed: { opacity: 0.6 },
	title: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	text: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
