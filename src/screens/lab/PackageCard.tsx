import { observer } from "mobx-react-lite";
import { Image, Pressable, StyleSheet, Text, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { Counter } from "../../components/Counter";
import { testCount } from "../../components/LabFlow/PackageModalView";
import { priceOf } from "../../components/LabFlow/price";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { textStart } from "../../platform/direction";
import type { LabPackageOrTest } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { PRODUCT_ID } from "../../utility/enums";
import { StartTextView } from "./StartTextView";

interface PackageCardProps {
	item: LabPackageOrTest;
	bgColor?: string;
	/** A press opens what is told of it. */
	updateCount: (item: LabPackageOrTest) => void;
	/** Across the page, with its picture above and, once chosen, its number. */
	wide?: boolean;
	/** One of them is chosen in its sheet: neither a price nor a number. */
	single?: boolean;
}

/** A package of lab tests in a list. */
export const PackageCard = observer(function PackageCard({
	item,
	bgColor = theme.colors.white,
	updateCount,
	wide,
	single,
}: PackageCardProps) {
	const { bookings } = useStores();
	const count = single ? 0 : bookings.countOf(item);
	const open = {
		accessibilityRole: "button",
		accessibilityLabel: item.pkg_nm,
		onPress: () => updateCount(item),
	} as const;
	const card = [
		styles.card,
		{ backgroundColor: bgColor },
		count > 0 && styles.chosen,
	];

	if (!wide)
		return (
			<Pressable {...open} style={[...card, styles.narrow]}>
				<Text allowFontScaling={false} numberOfLines={3} style={styles.title}>
					{item.pkg_nm}
				</Text>
				<View style={styles.foot}>
					{!single && (
						<StartTextView item={item} count={count} viewStyle={styles.price} />
					)}
					<Image
						source={item.pck_img ? { uri: item.pck_img } : undefined}
						style={styles.sign}
					/>
				</View>
			</Pressable>
		);
	const counted = bookings.productId !== PRODUCT_ID.COVID_TEST;
	return (
		<View style={card}>
			<Pressable {...open}>
				<ProgressiveImage
					thumbnailSource={ImageAssets.MY_HEALTH_BANNER_PLACEHOLDER}
					source={
						item.pck_img
							? { uri: item.pck_img }
							: ImageAssets.MY_HEALTH_BANNER_PLACEHOLDER
					}
					containerStyle={{ aspectRatio: item.dimension || 3 }}
					style={styles.picture}
				/>
				<View style={styles.words}>
					<Text allowFontScaling={false} style={styles.name}>
						{item.pkg_nm}
						{counted && (
							<Text style={styles.text}> {testCount(item, !single)}</Text>
						)}
					</Text>
					{item.desc ? (
						<Text allowFontScaling={false} style={styles.text}>
							{item.desc}
						</Text>
					) : null}
				</View>
			</Pressable>
			{/* Beside what can be pressed: on phones a dead button lets the tap through. */}
			{!single && (priceOf(item) || count > 0) && (
				<View style={[styles.foot, styles.wideFoot]}>
					<StartTextView item={item} count={count} />
					{count > 0 && (
						<Counter
							of={item.pkg_nm}
							start={count}
							onChange={(next) => bookings.choose(item, next)}
						/>
					)}
				</View>
			)}
		</View>
	);
});

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	card: {
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		overflow: "hidden",
	},
	chosen: { borderColor: colors.blue },
	narrow: { flex: 1, gap: 10, minHeight: 122, padding: 12 },
	title: {
		flexGrow: 1,
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	foot: {
		flexDirection: "row",
		alignItems: "flex-end",
		justifyContent: "space-between",
		gap: 8,
	},
	price: { flexShrink: 1 },
	sign: { width: 38, height: 38, marginStart: "auto", borderRadius: 8 },
	picture: { width: "100%", height: "100%" },
	words: { gap: 2, paddingHorizontal: 16, paddingVertical: 12 },
	name: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 13,
		lineHeight: 22,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
	wideFoot: {
		alignItems: "center",
		minHeight: 36,
		paddingHorizontal: 16,
		paddingBottom: 14,
	},
});
