import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useRef, useState } from "react";
import {
	Animated,
	Image,
	Platform,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import { PageView } from "../../components/PageView";
import { isRTL, textStart } from "../../platform/direction";
import type { ProviderRecord, RatingDetails } from "../../services/search";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { type ServicesType, USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { lookOf } from "./kinds";
import { NoReviews, ReviewRow } from "./Reviews";

/** A doctor is rated in person, everyone else as the facility that sends them. */
export function ratingsOf({ em, hp }: ProviderRecord, service?: ServicesType) {
	const { rated: utid, person } = lookOf(service);
	if (person === "doctor") return { uid: em?.uid, utid };
	if (hp?.eid || !em?.uid) return { eid: hp?.eid, utid };
	return { uid: em.uid, utid: utid ?? USER_TYPE.DOCTOR };
}

interface AddRatingsAndReviewsProps {
	route: { params?: { clickedItem?: ProviderRecord } };
}

/** Everything that patients have said of one provider. */
export const AddRatingsAndReviews = observer(function AddRatingsAndReviews({
	route: { params },
}: AddRatingsAndReviewsProps) {
	const { authentication, bookings } = useStores();
	const [details, setDetails] = useState<RatingDetails>();
	const [loading, setLoading] = useState(true);
	const provider = useRef(
		ratingsOf(params?.clickedItem ?? {}, bookings.service),
	).current;

	const loadInitialData = useCallback(async () => {
		setLoading(true);
		const { error, message, response } =
			await authentication.getAllRatingDetails(provider);
		if (error) TOAST_REF.ShowToastFunction(message, 2000);
		else setDetails(response ?? {});
		setLoading(false);
	}, [authentication, provider]);
	useEffect(() => {
		loadInitialData();
	}, [loadInitialData]);

	return (
		<PageView pageTitle={getString("all_rating_and_review")} showShadow>
			{loading ? (
				<Loader size="large" />
			) : details ? (
				<Ratings {...details} />
			) : (
				<APIErrorComponent fetchDataAgain={loadInitialData} />
			)}
		</PageView>
	);
});

/** A pull of so many points adds the score's own size to it. */
const PULL = 400;

function Ratings({
	avgRating,
	ratingCount,
	reviews,
	reviewCount,
}: RatingDetails) {
	const title = `${reviewCount ?? reviews?.length} ${getString("ratings_and_reviews")}`;
	const offset = useRef(new Animated.Value(0)).current;
	/** The score stays where it is while the reviews slide over it. */
	const held = {
		transform: [
			{
				translateY: offset.interpolate({
					inputRange: [0, 1],
					outputRange: [0, 1],
					extrapolateLeft: "clamp",
				}),
			},
			{
				scale: offset.interpolate({
					inputRange: [-PULL, 0],
					outputRange: [2, 1],
					extrapolateRight: "clamp",
				}),
			},
		],
	};
	return (
		<Animated.FlatList
			data={reviews ?? []}
			keyExtractor={(_, index) => String(index)}
			renderItem={({ item }) => (
				<View style={styles.sheet}>
					<ReviewRow item={item} />
				</View>
			)}
			ListHeaderComponent={
				<>
					{ratingCount && (
						<Animated.View style={[styles.top, held]}>
							<OverallRating data={ratingCount} averageRating={avgRating} />
						</Animated.View>
					)}
					{reviews && (
						<View style={[styles.sheet, styles.heading]}>
							{reviews.length > 0 && (
								<CText accessibilityRole="header" style={styles.title}>
									{title}
								</CText>
							)}
						</View>
					)}
				</>
			}
			ListEmptyComponent={
				reviews ? (
					<View style={styles.sheet}>
						<NoReviews />
					</View>
				) : null
			}
			ListFooterComponent={<View style={[styles.sheet, styles.end]} />}
			showsVerticalScrollIndicator={false}
			scrollEventThrottle={16}
			onScroll={Animated.event(
				[{ nativeEvent: { contentOffset: { y: offset } } }],
				{
					useNativeDriver: Platform.OS !== "web",
				},
			)}
		/>
	);
}

interface OverallRatingProps {
	data: NonNullable<RatingDetails["ratingCount"]>;
	averageRating?: number;
}

/** The average, and how many gave each number of stars. */
export const OverallRating = ({ data, averageRating }: OverallRatingProps) => (
	<View style={styles.overall}>
		<Image
			source={ImageAssets.RatingBackground}
			style={[styles.ornament, isRTL && styles.mirrored]}
		/>
		<View style={styles.average}>
			<Text allowFontScaling={false} style={styles.score}>
				{averageRating}
			</Text>
			<CText style={styles.scale}>{getString("out_of_number")}</CText>
		</View>
		<View style={styles.levels}>
			{data.map(({ rating, progress, fillColor, unfilledColor }) => (
				<View key={rating} style={styles.level}>
					<Text allowFontScaling={false} style={styles.levelText}>
						{rating}
					</Text>
					<IKON name="nonFilledStarIcon" width={15} height={15} />
					<View
						accessibilityRole="progressbar"
						accessibilityValue={{ min: 0, max: 100, now: progress }}
						style={[styles.bar, { backgroundColor: unfilledColor }]}
					>
						<View
							style={[
								styles.bar,
								{ width: `${progress}%`, backgroundColor: fillColor },
							]}
						/>
					</View>
				</View>
			))}
		</View>
	</View>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	top: { paddingHorizontal: 20, paddingVertical: 20 },
	sheet: {
		paddingHorizontal: 20,
		paddingBottom: 10,
		backgroundColor: colors.white,
	},
	heading: { paddingTop: 14, borderTopStartRadius: 20, borderTopEndRadius: 20 },
	title: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	end: { height: 30 },

	overall: {
		flexDirection: "row",
		alignItems: "center",
		gap: 16,
		padding: 20,
		borderRadius: 16,
		backgroundColor: colors.white,
		shadowColor: "#5B7C99",
		shadowOffset: { width: 0, height: 4 },
		shadowOpacity: 0.12,
		shadowRadius: 12,
		elevation: 4,
	},
	ornament: {
		position: "absolute",
		top: -10,
		start: 0,
		width: 150,
		height: 100,
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	average: { flex: 1, alignItems: "center" },
	score: {
		fontSize: 44,
		lineHeight: 60,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
	},
	scale: { fontSize: 14, lineHeight: 23, color: colors.newgray },
	levels: { gap: 8 },
	level: { flexDirection: "row", alignItems: "center", gap: 6 },
	levelText: {
		width: 12,
		fontSize: 13,
		lineHeight: 20,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		textAlign: "center",
	},
	bar: { width: 110, height: 4, borderRadius: 2 },
});
