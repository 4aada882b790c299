import { memo } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	View,
	type ViewStyle,
} from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { StarRating } from "../../components/StarRating";
import { textEnd, textStart } from "../../platform/direction";
import type { ProviderPerson, Review } from "../../services/search";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/** What a doctor tells of themselves, section by section. */
export function AboutDoctorComponent({
	doctorsBioData,
}: {
	doctorsBioData?: Pick<ProviderPerson, "c2">;
}) {
	const plain = [getString("abutdr"), getString("medical_licence_no")];
	return (
		<View style={styles.about}>
			{(doctorsBioData?.c2 ?? []).map(
				({ label = "", content, imageType }, index) => (
					<View key={label || content.join()}>
						{index > 0 && label ? (
							<CText accessibilityRole="header" style={styles.label}>
								{label}
							</CText>
						) : null}
						{content.map((line) => (
							<View key={line} style={styles.line}>
								{plain.includes(label) ? null : imageType ? (
									<View style={styles.mark}>
										<IKON name={imageType} width={15} height={15} />
									</View>
								) : (
									<View style={[styles.mark, styles.dot]} />
								)}
								<Text allowFontScaling={false} style={styles.content}>
									{line}
								</Text>
							</View>
						))}
					</View>
				),
			)}
		</View>
	);
}

interface ReviewRowProps {
	item: Review;
	style?: StyleProp<ViewStyle>;
}

/** One patient's word. */
export const ReviewRow = memo(function ReviewRow({
	item: { rating = 0, review, talvoUserName, date },
	style,
}: ReviewRowProps) {
	return (
		<View style={[styles.review, style]}>
			<View style={styles.stars}>
				<StarRating
					key={rating}
					disabled
					starsFill={Math.round(rating)}
					containerStyle={styles.row}
				/>
				<Text allowFontScaling={false} style={styles.rating}>
					{rating}
				</Text>
			</View>
			{review ? (
				<Text allowFontScaling={false} style={styles.words}>
					{review}
				</Text>
			) : null}
			<View style={styles.signature}>
				<Text allowFontScaling={false} numberOfLines={1} style={styles.who}>
					{talvoUserName}
				</Text>
				<Text allowFontScaling={false} style={styles.when}>
					{date}
				</Text>
			</View>
		</View>
	);
});

export const NoReviews = () => (
	<CText style={styles.none}>{getString("no_reviews_found")}</CText>
);

interface ReviewAndRatingListProps {
	data?: Review[];
	/** Draws rules between the reviews, and the way to all of them where there are more. */
	itemSeperator?: boolean;
	viewAllRating?: boolean;
	navigateToRating?: () => void;
	style?: StyleProp<ViewStyle>;
	listItemStyle?: StyleProp<ViewStyle>;
}

/** The few reviews that a provider's own page shows. */
export const ReviewAndRatingList = ({
	data = [],
	itemSeperator,
	viewAllRating,
	navigateToRating,
	style,
	listItemStyle,
}: ReviewAndRatingListProps) => (
	<View style={style}>
		{data.length === 0 && <NoReviews />}
		{data.map((item, index) => (
			// biome-ignore lint/suspicious/noArrayIndexKey: reviews have no id and never move
			<View key={index}>
				{itemSeperator && index > 0 && <View style={styles.rule} />}
				<ReviewRow item={item} style={listItemStyle} />
			</View>
		))}
		{itemSeperator && viewAllRating && (
			<Pressable
				accessibilityRole="button"
				onPress={navigateToRating}
				style={styles.all}
			>
				<Text allowFontScaling={false} style={styles.allText}>
					{getString("view_all")}
				</Text>
			</Pressable>
		)}
	</View>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	about: { padding: 16, gap: 16 },
	label: {
		marginBottom: 4,
		fontSize: 15,
		lineHeight: 25,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	line: { flexDirection: "row", gap: 10, paddingVertical: 2 },
	mark: { marginTop: 5 },
	dot: {
		width: 7,
		height: 7,
		marginTop: 9,
		borderRadius: 4,
		backgroundColor: colors.primary,
	},
	content: {
		flex: 1,
		fontSize: 14,
		lineHeight: 25,
		fontFamily: fontFamily.regular,
		color: colors.txtGrey,
		textAlign: textStart,
	},

	review: {
		gap: 6,
		padding: 16,
		borderRadius: 12,
		backgroundColor: colors.aliceBlue,
	},
	stars: { flexDirection: "row", alignItems: "center", gap: 6 },
	row: { marginStart: -2 },
	rating: {
		fontSize: 13,
		lineHeight: 20,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
	},
	words: {
		fontSize: 14.5,
		lineHeight: 25,
		fontFamily: fontFamily.regular,
		color: colors.txtGrey,
		textAlign: textStart,
	},
	signature: {
		flexDirection: "row",
		justifyContent: "space-between",
		gap: 12,
	},
	who: {
		flexShrink: 1,
		fontSize: 12.5,
		lineHeight: 20,
		fontFamily: fontFamily.medium,
		color: colors.newgray,
		textAlign: textStart,
	},
	when: {
		fontSize: 12.5,
		lineHeight: 20,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textEnd,
	},
	none: {
		marginVertical: 40,
		fontSize: 15,
		lineHeight: 24,
		color: colors.newgray,
		textAlign: "center",
	},
	rule: {
		height: 1,
		marginHorizontal: 16,
		backgroundColor: colors.borderColor,
	},
	all: {
		alignSelf: "flex-end",
		justifyContent: "center",
		minHeight: 44,
		paddingHorizontal: 16,
	},
	allText: {
		fontSize: 14,
		lineHeight: 23,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
		textDecorationLine: "underline",
	},
});
