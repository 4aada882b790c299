import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { textStart } from "../platform/direction";
import { useWindow } from "../platform/window";
import type { ReferralItem } from "../services/search";
import { theme } from "../theme/theme";
import { amountOf } from "../utility/amounts";
import { getString } from "../utility/language";
import { CommonButton } from "./CommonButton";
import { CText } from "./CText";
import { InstructionItemView } from "./InstructionsList";
import { IKON } from "./icons";
import { Price } from "./Price";
import { Sheet } from "./Sheet";

export interface ReferralItemsModalProps {
	isVisible: boolean;
	coverlist: ReferralItem[];
	uncoverlist: ReferralItem[];
	currency?: string;
	closeModel: () => void;
	/** Told the ids of what is to be booked; the caller closes the sheet. */
	onContinue: (ids: string[]) => void;
}

const written = (price: number) => price.toFixed(2);
const priceOf = ({ price }: ReferralItem) => amountOf(price) ?? 0;

/**
 * Which items of a partly approved referral are booked. It begins with the lists that it is
 * opened with: create it anew each time.
 */
export function ReferralItemsModal({
	isVisible,
	coverlist,
	uncoverlist,
	currency,
	closeModel,
	onContinue,
}: ReferralItemsModalProps) {
	const { height } = useWindow();
	const [lists, setLists] = useState({
		covered: coverlist,
		uncovered: uncoverlist,
	});
	const chosen = [...lists.covered, ...lists.uncovered].filter(
		({ isSelected, available }) => isSelected && available,
	);

	const flip = (
		list: keyof typeof lists,
		{ id }: ReferralItem,
		field: "isSelected" | "isExpand",
	) =>
		setLists((known) => ({
			...known,
			[list]: known[list].map((item) =>
				item.id === id ? { ...item, [field]: !item[field] } : item,
			),
		}));

	const section = (list: keyof typeof lists, title: string) =>
		lists[list].length > 0 && (
			<View style={styles.section}>
				<CText accessibilityRole="header" style={styles.heading}>
					{title}
				</CText>
				{lists[list].map((item) => (
					<ItemBox
						key={item.id}
						item={item}
						currency={currency}
						priced={list === "uncovered" && item.available === true}
						onSelect={() => flip(list, item, "isSelected")}
						onExpand={() => flip(list, item, "isExpand")}
					/>
				))}
			</View>
		);

	return (
		<Sheet
			visible={isVisible}
			handle
			swipeDistance={50}
			closesBy={["swipe", "backdrop", "back"]}
			onClose={closeModel}
			style={{ height: height / 1.1 }}
		>
			<ScrollView
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.content}
			>
				{section(
					"covered",
					getString("covered_items") ||
						"Your insurance has approved for the following item(s)",
				)}
				{section(
					"uncovered",
					getString("uncovered_items") || "Uncovered item(s)",
				)}
			</ScrollView>
			<View style={styles.foot}>
				<View accessibilityLiveRegion="polite" style={styles.total}>
					<CText style={styles.label}>
						{getString("total_amount") || "Total Amount"}
					</CText>
					<Price
						value={written(
							chosen.reduce((sum, item) => sum + priceOf(item), 0),
						)}
						currency={currency}
						style={styles.sum}
						size={16}
					/>
				</View>
				<CommonButton
					title={getString("continue")}
					disabled={!chosen.length}
					onPress={() => onContinue(chosen.map(({ id }) => id))}
					style={styles.continue}
				/>
			</View>
		</Sheet>
	);
}

interface ItemBoxProps {
	item: ReferralItem;
	currency?: string;
	priced: boolean;
	onSelect: () => void;
	onExpand: () => void;
}

function ItemBox({ item, currency, priced, onSelect, onExpand }: ItemBoxProps) {
	const { name, available, isSelected = false, isExpand = false } = item;
	return (
		<View style={[styles.box, isSelected && available && styles.chosen]}>
			<View style={styles.row}>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={name}
					accessibilityState={{ expanded: isExpand }}
					aria-expanded={isExpand}
					onPress={onExpand}
					style={styles.arrow}
				>
					<IKON
						name={isExpand ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
						width={14}
						height={14}
					/>
				</Pressable>
				<View style={styles.fill}>
					<CText style={styles.name}>{name}</CText>
					{priced && (
						<Price
							value={written(priceOf(item))}
							currency={currency}
							style={styles.price}
							size={15}
						/>
					)}
				</View>
				{available ? (
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={`${getString(isSelected ? "un_select" : "select")} ${name ?? ""}`}
						accessibilityState={{ selected: isSelected }}
						hitSlop={6}
						onPress={onSelect}
						style={({ pressed }) => [
							styles.select,
							isSelected && styles.selected,
							pressed && styles.pressed,
						]}
					>
						<CText
							style={[styles.selectText, isSelected && styles.selectedText]}
						>
							{isSelected
								? getString("un_select") || "UnSelect"
								: getString("select")}
						</CText>
					</Pressable>
				) : (
					<CText style={styles.gone}>
						{getString("un_avl") || "Un Avilable"}
					</CText>
				)}
			</View>
			{isExpand && (
				<View style={styles.more}>
					<CText style={styles.name}>{name}</CText>
					{item.sample ? (
						<View>
							<CText style={styles.part}>{getString("smpl") || "Sample"}</CText>
							<CText style={styles.text}>{item.sample}</CText>
						</View>
					) : null}
					{item.insts?.length ? (
						<View>
							<CText style={styles.part}>{getString("instructions")}</CText>
							{item.insts.map((line) => (
								<InstructionItemView key={line} data={line} />
							))}
						</View>
					) : null}
				</View>
			)}
		</View>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	content: { gap: 24, paddingHorizontal: 16, paddingBottom: 100 },
	section: { gap: 12 },
	heading: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	box: {
		gap: 12,
		padding: 12,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	chosen: { borderColor: colors.primary },
	row: { flexDirection: "row", alignItems: "center", gap: 8 },
	arrow: {
		width: 36,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	fill: { flex: 1 },
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	price: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.newgray,
	},
	select: {
		minWidth: 80,
		minHeight: 36,
		paddingHorizontal: 12,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 18,
		borderColor: colors.primary,
		backgroundColor: colors.primary,
	},
	selected: { backgroundColor: colors.white },
	pressed: { opacity: 0.7 },
	selectText: {
		fontSize: 13,
		lineHeight: 20,
		fontFamily: fontFamily.medium,
		color: colors.white,
	},
	selectedText: { color: colors.blueText },
	gone: {
		fontSize: 13,
		lineHeight: 20,
		fontFamily: fontFamily.medium,
		color: colors.red,
	},
	more: {
		gap: 8,
		padding: 12,
		borderRadius: 10,
		backgroundColor: colors.aliceBlue,
	},
	part: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
		textAlign: textStart,
	},
	text: {
		fontSize: 14,
		lineHeight: 22,
		color: colors.newgray,
		textAlign: textStart,
	},
	foot: {
		flexDirection: "row",
		alignItems: "center",
		gap: 16,
		padding: 16,
		borderTopWidth: 1,
		borderColor: colors.borderColor,
		backgroundColor: colors.white,
	},
	total: { flex: 1 },
	label: {
		fontSize: 13,
		lineHeight: 20,
		color: colors.newgray,
		textAlign: textStart,
	},
	sum: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
	},
	continue: { flex: 1, marginBottom: 0 },
});
