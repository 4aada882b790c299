import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { ImagePreview } from "../../components/ImagePreview";
import { IKON } from "../../components/icons";
import { Price } from "../../components/Price";
import { SlotRow } from "../../components/SlotChips";
import { textStart } from "../../platform/direction";
import type { Slot } from "../../services/search";
import { theme } from "../../theme/theme";
import { RatingBadge } from "./Badges";
import type { ProviderCardProps } from "./ProviderCard";

/** A doctor who comes home, with the lines that the server has written about them. */
export const ProviderBioCard = observer(function ProviderBioCard({
	listData: row,
	day,
	resetSlotSelection,
	actions,
}: ProviderCardProps) {
	const { em = {}, discounted_price: price } = row;
	const [selected, setSelected] = useState<Slot["slt_id"]>();
	// biome-ignore lint/correctness/useExhaustiveDependencies: each new value is a signal
	useEffect(() => setSelected(undefined), [resetSlotSelection]);
	const name = [em.title, em.nme].filter(Boolean).join(" ");

	return (
		<View style={styles.card}>
			<View style={[styles.row, styles.inset]}>
				<ImagePreview
					source={em.img ? { uri: em.img } : undefined}
					name={name}
					style={styles.portrait}
				/>
				<Pressable
					accessibilityRole="button"
					onPress={() => actions.doctorReview?.(row)}
					style={styles.fill}
				>
					<Text allowFontScaling={false} style={styles.name}>
						{name}
					</Text>
					<Text allowFontScaling={false} style={styles.text}>
						{em.classification_dept}
					</Text>
				</Pressable>
				<RatingBadge
					rating={em.rating_review}
					onPress={() => actions.showRatings({ em })}
				/>
			</View>
			<View style={styles.divider} />
			{em.emp_details?.map(({ icon, label, value, color }) => (
				<View key={`${label}${value}`} style={[styles.row, styles.inset]}>
					<IKON name={icon ?? ""} width={16} height={14} />
					<Text allowFontScaling={false} style={[styles.text, styles.fill]}>
						{label ? (
							<Text style={color ? { color } : undefined}>{label} : </Text>
						) : null}
						{value}
					</Text>
				</View>
			))}
			<View style={[styles.row, styles.inset]}>
				<Text allowFontScaling={false} style={[styles.service, styles.fill]}>
					{em.service_Type}
				</Text>
				{price && (
					<Price
						value={price.fee}
						currency={price.currency}
						style={styles.price}
						size={12}
					/>
				)}
			</View>
			<SlotRow
				slots={row.slots}
				selected={selected}
				onPress={(slot) => {
					setSelected(slot.slt_id);
					actions.onPress(row, slot, day);
				}}
				padding={16}
			/>
		</View>
	);
});

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	card: {
		gap: 10,
		marginHorizontal: 15,
		marginBottom: 12,
		paddingVertical: 14,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	inset: { paddingHorizontal: 16 },
	fill: { flex: 1 },
	portrait: { width: 56, height: 56, borderRadius: 14, overflow: "hidden" },
	name: {
		fontSize: 16,
		lineHeight: 25,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
	divider: {
		height: 1,
		marginHorizontal: 16,
		backgroundColor: colors.cardBorder,
	},
	service: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.medium,
		color: colors.txtGrey,
		textAlign: textStart,
	},
	price: {
		fontSize: 16,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
	},
});
