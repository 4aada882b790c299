import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { Loader } from "../../../components/Loader";
import { CommentSection } from "../../../components/rating/CommentSection";
import { RatingFooterButtonView } from "../../../components/rating/RatingFooterButtonView";
import { Sheet } from "../../../components/Sheet";
import { StarRating } from "../../../components/StarRating";
import { useWindow } from "../../../platform/window";
import type {
	OrderId,
	RatingReason,
	RatingRequest,
} from "../../../services/pharmacy";
import { useDraft } from "../../../stores/useDraft";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { look } from "../styles";
import { toggleReason } from "./reasons";

interface OrderRatingModalProps {
	orderId: OrderId;
	isVisible: boolean;
	reasons: RatingReason[];
	/** What it opens with. */
	ratingGiven: number;
	/** A rating is on its way. */
	busy?: boolean;
	closeModal?: () => void;
	submitRating: (given: Omit<RatingRequest, "order_id">) => void;
}

/** Of the button, which stays in sight while the rest scrolls. */
const FOOTER = 80;

const levelOf = (stars: number) =>
	stars <= 3 ? "average" : stars === 4 ? "good" : "excellent";

/** Rates an order. What was chosen and written stays while the page is open, whether or not it was sent. */
export const OrderRatingModal = observer(function OrderRatingModal({
	orderId,
	isVisible,
	reasons,
	ratingGiven,
	busy,
	closeModal,
	submitRating,
}: OrderRatingModalProps) {
	const { width, height } = useWindow();
	const [rating, setRating] = useState(ratingGiven);
	const [{ chosen, comment }, setTyped] = useDraft(
		`OrderRatingModal ${orderId}`,
		() => ({ chosen: reasons.map(() => false), comment: "" }),
	);
	useEffect(() => {
		if (isVisible) setRating(ratingGiven);
	}, [isVisible, ratingGiven]);

	return (
		<Sheet visible={isVisible} onClose={closeModal}>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				style={{ maxHeight: height / 1.6 - FOOTER }}
				contentContainerStyle={styles.content}
			>
				<CText accessibilityRole="header" style={[look.title, look.centred]}>
					{getString("order_exp")}
				</CText>
				<CText style={[look.text, look.centred]}>{getString("your_exp")}</CText>
				<StarRating
					key={String(isVisible)}
					starsFill={ratingGiven}
					width={40}
					height={40}
					getSelectedStars={setRating}
					containerStyle={styles.stars}
				/>
				<CText style={styles.level}>{getString(levelOf(rating))}</CText>
				{rating <= 3 && reasons.length > 0 && (
					<>
						<CText style={look.name}>
							{getString("select_reason_optional")}
						</CText>
						<View style={styles.reasons}>
							{reasons.map(({ key }, at) => (
								<Pressable
									key={key}
									accessibilityRole="checkbox"
									aria-checked={chosen[at]}
									onPress={() =>
										setTyped({ chosen: toggleReason(chosen, at), comment })
									}
									style={[
										styles.reason,
										{ width: (width - 70) / 3 },
										chosen[at] && styles.chosen,
									]}
								>
									<CText
										style={[styles.reasonText, chosen[at] && styles.chosenText]}
									>
										{key}
									</CText>
								</Pressable>
							))}
						</View>
					</>
				)}
				<CommentSection
					title="add_comment"
					written={comment}
					onChangeText={(text) => setTyped({ chosen, comment: text })}
				/>
			</ScrollView>
			<View style={styles.footer}>
				<RatingFooterButtonView
					commentSectionEnable
					submitRating={() =>
						submitRating({
							rating,
							reasons: reasons
								.filter((_, at) => chosen[at])
								.map(({ key }) => key),
							comment,
						})
					}
				/>
			</View>
			{busy && <Loader size="large" />}
		</Sheet>
	);
});

const styles = StyleSheet.create({
	content: { gap: 8, paddingHorizontal: 20, paddingBottom: 16 },
	footer: { paddingHorizontal: 20, paddingBottom: 16 },
	stars: { alignSelf: "center", gap: 10, marginTop: 12 },
	level: {
		marginBottom: 12,
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.blueText,
		textAlign: "center",
	},
	reasons: { flexDirection: "row", flexWrap: "wrap", gap: 10, marginBottom: 8 },
	reason: {
		minHeight: 48,
		alignItems: "center",
		justifyContent: "center",
		padding: 6,
		borderRadius: 12,
		borderWidth: 1,
		borderColor: theme.colors.primary,
	},
	chosen: { backgroundColor: theme.colors.primary },
	reasonText: {
		fontSize: 12.5,
		lineHeight: 20,
		color: theme.colors.blueText,
		textAlign: "center",
	},
	chosenText: { color: theme.colors.white },
});
