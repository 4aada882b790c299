import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { IKON } from "../../components/icons";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { textStart } from "../../platform/direction";
import { share } from "../../platform/share";
import type { ProviderPerson, RatingReview } from "../../services/search";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { RatingBadge } from "./Badges";
import { AboutDoctorComponent, ReviewAndRatingList } from "./Reviews";

interface DoctorHeadProps {
	img?: string;
	name?: string;
	/** Empty ones are left out. */
	lines: (string | undefined)[];
	rating?: RatingReview;
	showRatings: () => void;
	share_link?: string;
	/** Among the favourites. */
	heart: boolean;
	/** Without it nobody can change that. */
	favour?: () => void;
	say: (text?: string) => void;
	children?: ReactNode;
}

/** Who a doctor is, at the top of their profile. */
export const DoctorHead = observer(function DoctorHead({
	img,
	name,
	lines,
	rating,
	showRatings,
	share_link,
	heart,
	favour,
	say,
	children,
}: DoctorHeadProps) {
	const { authentication } = useStores();
	const shares = authentication.masterData.is_share_link && share_link;

	async function shareLink() {
		const outcome = await share(share_link ?? "").catch(() => "failed");
		if (outcome === "copied") say(getString("link_copied"));
		else if (outcome === "failed") say(getString("smethngwrng"));
	}

	return (
		<View style={[styles.card, styles.who]}>
			<View style={styles.head}>
				<ProgressiveImage
					source={img ? { uri: img } : undefined}
					containerStyle={styles.portrait}
					style={styles.picture}
				/>
				<View style={styles.words}>
					<Text
						accessibilityRole="header"
						allowFontScaling={false}
						style={styles.name}
					>
						{name}
					</Text>
					{lines.map((line) =>
						line ? (
							<Text key={line} allowFontScaling={false} style={styles.subtitle}>
								{line}
							</Text>
						) : null,
					)}
				</View>
			</View>
			<View style={styles.actions}>
				<View style={styles.fill}>
					<RatingBadge detailed rating={rating} onPress={showRatings} />
				</View>
				{shares && (
					<RoundButton label={getString("share")} onPress={shareLink}>
						<IKON name="greyShareIcon" width={20} height={20} />
					</RoundButton>
				)}
				{favour && (
					<RoundButton
						label={getString("favorite")}
						selected={heart}
						onPress={favour}
					>
						<IKON
							name={heart ? "MedicalHeartIcon" : "greyHeartIcon"}
							width={20}
							height={20}
						/>
					</RoundButton>
				)}
			</View>
			{children}
		</View>
	);
});

interface RoundButtonProps {
	label: string;
	selected?: boolean;
	disabled?: boolean;
	onPress: () => void;
	children: ReactNode;
}

export const RoundButton = ({
	label,
	selected,
	disabled,
	onPress,
	children,
}: RoundButtonProps) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={label}
		aria-selected={selected}
		disabled={disabled}
		onPress={onPress}
		style={({ pressed }) => [styles.round, pressed && styles.pressed]}
	>
		{children}
	</Pressable>
);

interface AboutProps {
	doctor: Pick<ProviderPerson, "c2" | "rating_review">;
	viewAllRating: boolean;
	showRatings: () => void;
}

const tabs = ["about_doctor", "rate_and_review"];

/** What they tell of themselves, and what their patients say. */
export function About({ doctor, viewAllRating, showRatings }: AboutProps) {
	const { status, reviews } = doctor.rating_review ?? {};
	const [tab, setTab] = useState(0);
	return (
		<View style={styles.card}>
			{status && (
				<View role="tablist" style={styles.tabs}>
					{tabs.map((title, index) => (
						<Pressable
							key={title}
							accessibilityRole="tab"
							aria-selected={index === tab}
							onPress={() => setTab(index)}
							style={[styles.tab, index === tab && styles.chosenTab]}
						>
							<Text
								allowFontScaling={false}
								style={[styles.tabText, index === tab && styles.chosenText]}
							>
								{getString(title)}
							</Text>
						</Pressable>
					))}
				</View>
			)}
			{status && tab === 1 ? (
				<ReviewAndRatingList
					data={reviews}
					itemSeperator
					viewAllRating={viewAllRating}
					navigateToRating={showRatings}
					listItemStyle={styles.review}
				/>
			) : (
				<AboutDoctorComponent doctorsBioData={doctor} />
			)}
		</View>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	card: {
		overflow: "hidden",
		borderRadius: 18,
		backgroundColor: colors.white,
	},
	fill: { flex: 1, alignItems: "flex-start" },
	pressed: { opacity: 0.6 },
	who: { padding: 16, gap: 14 },
	head: { flexDirection: "row", gap: 14, paddingEnd: 40 },
	portrait: {
		width: 76,
		height: 76,
		overflow: "hidden",
		borderRadius: 20,
	},
	picture: { width: 76, height: 76 },
	words: { flex: 1, justifyContent: "center", gap: 2 },
	name: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	subtitle: {
		fontSize: 13.5,
		lineHeight: 22,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
	actions: { flexDirection: "row", alignItems: "center", gap: 10 },
	round: {
		width: 42,
		height: 42,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 21,
		backgroundColor: colors.searchBarColor,
	},
	tabs: {
		flexDirection: "row",
		borderBottomWidth: 1,
		borderColor: colors.borderColor,
	},
	tab: {
		flex: 1,
		alignItems: "center",
		justifyContent: "center",
		minHeight: 50,
		borderBottomWidth: 3,
		borderColor: colors.transparent,
	},
	chosenTab: { borderColor: colors.primary },
	tabText: {
		fontSize: 14.5,
		lineHeight: 24,
		fontFamily: fontFamily.medium,
		color: colors.newgray,
	},
	chosenText: { fontFamily: fontFamily.semiBold, color: colors.titleBlue },
	review: { backgroundColor: colors.white },
});
