import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { Counter } from "../../components/Counter";
import { IKON } from "../../components/icons";
import { LabDetails } from "../../components/LabFlow/LabDetails";
import { textStart } from "../../platform/direction";
import { pauseTouch } from "../../platform/layer/TouchPause";
import type { LabPackageOrTest } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { StartTextView } from "./StartTextView";

interface TestCardProps {
	item: LabPackageOrTest;
	/** Opens what is told of it; without that the card unfolds to tell it. */
	selectTest?: (item: LabPackageOrTest) => void;
}

/** A single lab test in a list, with its number once it is chosen. */
export const TestCard = observer(function TestCard({
	item,
	selectTest,
}: TestCardProps) {
	const { bookings } = useStores();
	const [open, setOpen] = useState(false);
	const count = bookings.countOf(item);
	const folds = !selectTest;

	/** What is chosen here shows how to prepare for it. */
	function choose(next: number) {
		bookings.choose(item, next);
		setOpen(next > 0);
	}
	return (
		<View style={[styles.card, count > 0 && styles.chosen]}>
			<View style={styles.row}>
				<Pressable
					accessibilityRole="button"
					aria-expanded={folds ? open : undefined}
					onPress={() => (selectTest ? selectTest(item) : setOpen(!open))}
					style={styles.test}
				>
					{folds && (
						<IKON
							name={open ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
							width={15}
							height={16}
						/>
					)}
					<View style={styles.words}>
						<Text allowFontScaling={false} style={styles.name}>
							{item.tst_nm}
						</Text>
						<StartTextView item={item} count={count} />
					</View>
				</Pressable>
				{count > 0 ? (
					<Counter
						of={item.tst_nm}
						start={count}
						onChange={folds ? choose : (next) => bookings.choose(item, next)}
					/>
				) : (
					// Whoever has closed the sheet may press again at once.
					<Pressable
						accessibilityRole="button"
						hitSlop={6}
						onPress={() => {
							if (selectTest) return selectTest(item);
							pauseTouch();
							choose(1);
						}}
						style={({ pressed }) => [styles.select, pressed && styles.pressed]}
					>
						<Text allowFontScaling={false} style={styles.selectText}>
							{getString("select")}
						</Text>
					</Pressable>
				)}
			</View>
			{open && folds && (
				<View style={styles.details}>
					<LabDetails item={item} />
				</View>
			)}
		</View>
	);
});

interface FeaturedTestCardProps {
	item: LabPackageOrTest;
	enablePopup: (item: LabPackageOrTest) => void;
	bgColor?: string;
}

/** A single lab test among packages. */
export const FeaturedTestCard = observer(function FeaturedTestCard({
	item,
	enablePopup,
	bgColor = theme.colors.white,
}: FeaturedTestCardProps) {
	const count = useStores().bookings.countOf(item);
	return (
		<Pressable
			accessibilityRole="button"
			onPress={() => enablePopup(item)}
			style={[
				styles.card,
				styles.row,
				{ backgroundColor: bgColor },
				count > 0 && styles.chosen,
			]}
		>
			<View style={styles.words}>
				<Text allowFontScaling={false} style={styles.name}>
					{item.tst_nm}
				</Text>
				<StartTextView item={item} count={count} />
			</View>
			<IKON name="labTestIcon" width={30} height={30} />
		</Pressable>
	);
});

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	card: {
		paddingHorizontal: 14,
		paddingVertical: 12,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	chosen: { borderColor: colors.blue },
	row: { flexDirection: "row", alignItems: "center", gap: 12 },
	test: { flex: 1, flexDirection: "row", alignItems: "center", gap: 10 },
	words: { flex: 1, gap: 4 },
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	select: {
		alignItems: "center",
		justifyContent: "center",
		minWidth: 76,
		height: 36,
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 18,
		borderColor: colors.primary,
	},
	pressed: { opacity: 0.6 },
	selectText: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
	},
	details: {
		gap: 12,
		marginTop: 12,
		paddingTop: 12,
		borderTopWidth: 1,
		borderColor: colors.cardBorder,
	},
});
