import { useState } from "react";
import { Image, Pressable, StyleSheet, Text, View } from "react-native";
import { ImageAssets } from "../../../assets/images";
import { IKON } from "../../../components/icons";
import { pictureOr } from "../../../components/ProgressiveImage";
import { useWindow } from "../../../platform/window";
import type { ReferralReminder } from "../../../services/bookings";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { Line } from "../Line";
import { PageDots, PagedStrip } from "./PagedStrip";

interface ReferralCarouselProps {
	referalList?: readonly ReferralReminder[];
	onViewDetailsClick?: (referral: ReferralReminder) => void;
}

const MARGIN = 15;

/** What doctors have referred the user to; it can be folded into one line. */
export function ReferralCarousel({
	referalList = [],
	onViewDetailsClick,
}: ReferralCarouselProps) {
	const [isFolded, setFolded] = useState(false);
	const [page, setPage] = useState(1);
	const { width } = useWindow();
	const pages = referalList.length;
	if (!pages) return null;

	function fold(folded: boolean) {
		setPage(1);
		setFolded(folded);
	}

	if (isFolded)
		return (
			<View style={[styles.section, styles.card, styles.folded]}>
				<Image source={ImageAssets.doctorImage} style={styles.doctor} />
				<View style={styles.lines}>
					<Line lines={2}>{getString("You_have_pending_req")}</Line>
				</View>
				<Link title={getString("view")} onPress={() => fold(false)} />
			</View>
		);
	return (
		<View style={styles.section}>
			<PagedStrip
				items={referalList}
				keyOf={({ apnt_id, prescription_id }, index) =>
					`${apnt_id || prescription_id || ""} ${index}`
				}
				width={width - 2 * MARGIN}
				onPage={setPage}
			>
				{(referral) => (
					<View style={[styles.card, pages > 1 && styles.dotted]}>
						<View style={styles.lines}>
							<Line tone="title" lines={2}>
								{referral.title}
							</Line>
							<Line lines={2}>{referral.desc}</Line>
							<Link
								title={referral.button_text}
								onPress={() => onViewDetailsClick?.(referral)}
							/>
						</View>
						<Image
							source={pictureOr(
								{ uri: referral.img },
								ImageAssets.Attplaceholder,
							)}
							resizeMode="cover"
							style={styles.picture}
						/>
						<Pressable
							accessibilityRole="button"
							accessibilityLabel={getString("hide")}
							hitSlop={11}
							onPress={() => fold(true)}
							style={({ pressed }) => [styles.close, pressed && styles.pressed]}
						>
							<IKON name="whiteCrossIcon" width={18} height={18} />
						</Pressable>
					</View>
				)}
			</PagedStrip>
			<View style={styles.dots}>
				<PageDots pages={pages} page={Math.min(page, pages)} />
			</View>
		</View>
	);
}

const Link = ({ title, onPress }: { title?: string; onPress: () => void }) => (
	<Pressable
		accessibilityRole="link"
		hitSlop={8}
		onPress={onPress}
		style={({ pressed }) => [styles.link, pressed && styles.pressed]}
	>
		<Text allowFontScaling={false} style={styles.linkText}>
			{title}
		</Text>
	</Pressable>
);

const styles = StyleSheet.create({
	section: { marginHorizontal: MARGIN, marginTop: 4, marginBottom: 20 },
	card: {
		flexGrow: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		padding: 16,
		borderRadius: 18,
		backgroundColor: theme.colors.newSkyColor,
	},
	dotted: { paddingBottom: 28 },
	folded: { flexGrow: 0, paddingVertical: 10 },
	doctor: { width: 32, height: 32, borderRadius: 10 },
	lines: { flex: 1 },
	link: { alignSelf: "flex-start", minHeight: 30, justifyContent: "flex-end" },
	linkText: {
		fontSize: theme.fonts.font11_5,
		lineHeight: theme.fontFamily.lineHt20,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
		textDecorationLine: "underline",
	},
	pressed: { opacity: 0.6 },
	picture: {
		width: 60,
		height: 60,
		borderRadius: 16,
		marginEnd: 22,
		backgroundColor: theme.colors.white,
	},
	close: {
		position: "absolute",
		top: 10,
		end: 10,
		borderRadius: 12,
		padding: 2,
		backgroundColor: "rgba(0, 49, 94, 0.25)",
	},
	dots: { marginTop: -20, height: 20 },
});
