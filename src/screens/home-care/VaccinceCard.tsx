import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { Counter } from "../../components/Counter";
import { InstructionsList } from "../../components/InstructionsList";
import { IKON } from "../../components/icons";
import { Price } from "../../components/Price";
import { textStart } from "../../platform/direction";
import { pauseTouch } from "../../platform/layer/TouchPause";
import type { NurseTask } from "../../services/bookings";
import { theme } from "../../theme/theme";
import { timesPrice } from "../../utility/amounts";
import { getString } from "../../utility/language";

interface VaccinceCardProps {
	item: NurseTask;
	updateCount: (task: NurseTask, count: number) => void;
}

function TaskPrice({ item }: { item: NurseTask }) {
	const { fee, count, starting_price, currency } = item;
	if (!fee && !starting_price) return null;
	return (
		<View style={styles.price}>
			{!fee && (
				<>
					<IKON name="pricetag" width={15} height={15} />
					<Text allowFontScaling={false} style={styles.label}>
						{getString("starting")}
					</Text>
				</>
			)}
			<Price
				value={fee ? timesPrice(fee.val, count || 1) : starting_price}
				currency={fee ? String(fee.tst_price ?? "") : currency}
				style={styles.amount}
				size={14}
			/>
		</View>
	);
}

/** A nurse's task or a vaccine, and how many people are to have it. */
export function VaccinceCard({ item, updateCount }: VaccinceCardProps) {
	const [open, setOpen] = useState(false);
	const { tsk_nm, tst_inst = [], count = 0 } = item;
	return (
		<View style={[styles.card, count > 0 && styles.chosen]}>
			<View style={styles.row}>
				{tst_inst.length > 0 && (
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={`${tsk_nm}, ${getString("instructions")}`}
						accessibilityState={{ expanded: open }}
						hitSlop={8}
						onPress={() => setOpen(!open)}
						style={styles.arrow}
					>
						<IKON
							name={open ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
							width={15}
							height={15}
						/>
					</Pressable>
				)}
				<Text allowFontScaling={false} style={styles.name}>
					{tsk_nm}
				</Text>
				{count > 0 ? (
					<Counter
						of={tsk_nm}
						start={count}
						min={0}
						max={10}
						onChange={(next) => updateCount(item, next)}
					/>
				) : (
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={`${getString("select")} ${tsk_nm}`}
						onPress={() => {
							// The counter's "+" comes under the finger.
							pauseTouch();
							updateCount(item, 1);
						}}
						style={({ pressed }) => [styles.select, pressed && styles.pressed]}
					>
						<Text allowFontScaling={false} style={styles.selectText}>
							{getString("select")}
						</Text>
					</Pressable>
				)}
			</View>
			{open && (
				<InstructionsList
					title={getString("instructions")}
					instructions={tst_inst}
				/>
			)}
			<TaskPrice item={item} />
		</View>
	);
}

export default VaccinceCard;

const styles = StyleSheet.create({
	card: {
		gap: 10,
		marginBottom: 12,
		padding: 14,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	chosen: { borderColor: theme.colors.primary },
	row: { flexDirection: "row", alignItems: "center", gap: 10, minHeight: 44 },
	arrow: {
		width: 28,
		height: 28,
		alignItems: "center",
		justifyContent: "center",
	},
	name: {
		flex: 1,
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	select: {
		minHeight: 36,
		justifyContent: "center",
		paddingHorizontal: 16,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.primary,
	},
	selectText: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
	pressed: { opacity: 0.6 },
	price: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
	},
	label: {
		fontSize: 13,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
	},
	amount: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
});
