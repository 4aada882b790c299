import {
	type ImageSourcePropType,
	Pressable,
	StyleSheet,
	View,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { FieldError } from "../FieldError";
import { Grid } from "../Grid";
import { IKON } from "../icons";
import { ProgressiveImage } from "../ProgressiveImage";
import { StarRating } from "../StarRating";

/** What can be said of a service beside its stars. */
export interface RatingOption {
	id: string | number;
	title?: string;
}

export interface RatingDoctorProps {
	image?: ImageSourcePropType;
	service_title?: string;
	selectedRating?: number;
	getSelectedStars: (stars: number) => void;
	ratingList?: RatingOption[];
	/** The options that are ticked. */
	selectedId?: RatingOption[];
	addId: (option: RatingOption) => void;
	IderrorMsg?: string;
}

/** Who is rated, with how many stars, and for what. */
export function RatingDoctor({
	image,
	service_title,
	selectedRating,
	getSelectedStars,
	ratingList = [],
	selectedId = [],
	addId,
	IderrorMsg,
}: RatingDoctorProps) {
	const isChosen = ({ id }: RatingOption) =>
		selectedId.some((one) => String(one.id) === String(id));
	return (
		<View style={styles.content}>
			<ProgressiveImage
				source={image}
				thumbnailSource={ImageAssets.DefaultUserImg}
				style={styles.picture}
				containerStyle={styles.frame}
			/>
			<View>
				<CText accessibilityRole="header" style={styles.title}>
					{getString("rate_service")}
				</CText>
				<CText style={styles.service}>{service_title}</CText>
			</View>
			<StarRating
				starsFill={selectedRating}
				width={36}
				height={36}
				starItemStyle={styles.star}
				getSelectedStars={getSelectedStars}
			/>
			<FieldError text={IderrorMsg} style={styles.error} />
			<Grid columns={2} gap={8}>
				{ratingList.map((option) => {
					const chosen = isChosen(option);
					return (
						<Pressable
							key={option.id}
							role="checkbox"
							aria-checked={chosen}
							onPress={() => addId(option)}
							style={({ pressed }) => [
								styles.option,
								chosen && styles.chosen,
								pressed && styles.pressed,
							]}
						>
							<IKON
								name={chosen ? "RatingsBlueIcon" : "RatingsIcon"}
								width={20}
								height={20}
							/>
							<CText style={[styles.optionText, chosen && styles.chosenText]}>
								{option.title}
							</CText>
						</Pressable>
					);
				})}
			</Grid>
		</View>
	);
}

const styles = StyleSheet.create({
	content: { alignItems: "center", gap: 14 },
	frame: { borderRadius: 36, overflow: "hidden" },
	picture: { width: 72, height: 72 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	service: { fontSize: 14, color: theme.colors.newgray, textAlign: "center" },
	star: { marginHorizontal: 5 },
	error: { textAlign: "center" },
	option: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		minHeight: 48,
		paddingHorizontal: 12,
		paddingVertical: 6,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.borderGray,
	},
	chosen: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.newSkyColor,
	},
	pressed: { opacity: 0.6 },
	optionText: { flexShrink: 1, fontSize: 13, color: theme.colors.newgray },
	chosenText: { color: theme.colors.blueText },
});
