import { memo, useState } from "react";
import {
	Pressable,
	ScrollView,
	type StyleProp,
	StyleSheet,
	Text,
	View,
	type ViewStyle,
} from "react-native";
import { textStart } from "../platform/direction";
import { useWindow } from "../platform/window";
import type { Slot } from "../services/search";
import { theme } from "../theme/theme";
import { convertTimeFormat } from "../utility/dates";
import { getString } from "../utility/language";
import { IKON } from "./icons";

interface SlotChipProps {
	slot: Slot;
	selected: boolean;
	/** The day the time lies on, where that is not the day of the list. */
	day?: string;
	/** A taken time can be asked for as well. */
	alwaysOpen?: boolean;
	onPress: (slot: Slot, day?: string) => void;
	style?: StyleProp<ViewStyle>;
}

/** A time to book, or a taken one, which stays dead. */
export const SlotChip = memo(function SlotChip({
	slot,
	selected: marked,
	day,
	alwaysOpen = false,
	onPress,
	style,
}: SlotChipProps) {
	const free = slot.available === true;
	// Someone else was faster: what was chosen is no longer theirs.
	const selected = marked && (free || alwaysOpen);
	return (
		<Pressable
			accessibilityRole="button"
			aria-selected={selected}
			disabled={!free && !alwaysOpen}
			onPress={() => onPress(slot, day)}
			style={({ pressed }) => [
				styles.chip,
				free ? styles.free : styles.taken,
				(selected || pressed) && styles.selected,
				style,
			]}
		>
			<Text
				allowFontScaling={false}
				numberOfLines={1}
				style={[
					styles.time,
					free ? styles.freeTime : styles.takenTime,
					selected && styles.selectedTime,
				]}
			>
				{slot.ampm_time || convertTimeFormat(slot.strt_tym)}
			</Text>
		</Pressable>
	);
});

interface SlotRowProps {
	slots?: Slot[];
	/** The times of the next day that has any. */
	nextSlots?: Slot[];
	nextDate?: string;
	/** That day's name, as the server words it. */
	nextLabel?: string;
	/** `slt_id` of the chosen time. */
	selected?: Slot["slt_id"];
	onPress: (slot: Slot, day?: string) => void;
	/** Room at the row's ends, which times pass through as they scroll. */
	padding?: number;
}

const CHIP = 88;
const GAP = 8;

/** A day's times in one row, and behind them those of the next day that has any. */
export function SlotRow({
	slots: all = [],
	nextSlots: next = [],
	nextDate,
	nextLabel,
	selected,
	onPress,
	padding = 0,
}: SlotRowProps) {
	const style = { paddingHorizontal: padding };
	const [moved, setMoved] = useState(false);
	const { width } = useWindow();
	// More than fit; the others are drawn once the row moves.
	const atFirst = Math.ceil(width / (CHIP + GAP));
	// Taken times at the start would hide the free ones behind them.
	const firstFree = all.findIndex(({ available }) => available);
	const full = firstFree < 0;
	const own = full ? [] : all.slice(firstFree);
	const chip = (slot: Slot, day?: string) => (
		<SlotChip
			key={slot.slt_id}
			slot={slot}
			day={day}
			selected={slot.slt_id === selected}
			onPress={onPress}
		/>
	);
	if (full && !next.length)
		return (
			<View style={style}>
				<NoSlots />
			</View>
		);
	return (
		<View style={styles.times}>
			{full && (
				<Text allowFontScaling={false} style={[styles.noneText, style]}>
					{getString("no_slots_available")}
				</Text>
			)}
			<ScrollView
				horizontal
				showsHorizontalScrollIndicator={false}
				scrollEventThrottle={100}
				onScroll={moved ? undefined : () => setMoved(true)}
				contentContainerStyle={[styles.row, style]}
			>
				{(moved ? own : own.slice(0, atFirst)).map((slot) => chip(slot))}
				{next.length > 0 && (moved || own.length <= atFirst) && (
					<View style={styles.next}>
						<View style={styles.day}>
							<IKON name="nextDaySlotCalendarIcon" width={14} height={14} />
							<Text allowFontScaling={false} style={styles.dayText}>
								{nextLabel}
							</Text>
						</View>
						<View style={styles.nextSlots}>
							{next.map((slot) => chip(slot, nextDate))}
						</View>
					</View>
				)}
			</ScrollView>
		</View>
	);
}

/** In place of the times of a day without any. */
export const NoSlots = ({ reason = "" }: { reason?: string }) => (
	<View style={styles.none}>
		<Text allowFontScaling={false} style={styles.noneText}>
			{reason.length > 1 ? reason : getString("no_slots_available")}
		</Text>
	</View>
);

const styles = StyleSheet.create({
	chip: {
		minWidth: CHIP,
		height: 42,
		paddingHorizontal: 12,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 10,
	},
	free: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.white,
	},
	taken: {
		borderColor: theme.colors.grey,
		backgroundColor: theme.colors.grey,
	},
	selected: { backgroundColor: theme.colors.primary },
	time: { fontSize: 14, lineHeight: 22, fontFamily: theme.fontFamily.semiBold },
	freeTime: { color: theme.colors.titleBlue },
	takenTime: {
		color: theme.colors.greyText,
		fontFamily: theme.fontFamily.regular,
	},
	selectedTime: { color: theme.colors.white },
	times: { gap: 6 },
	row: { gap: GAP, alignItems: "flex-end" },
	next: {
		gap: 6,
		padding: 8,
		borderRadius: 12,
		backgroundColor: theme.colors.skyBlue,
	},
	day: { flexDirection: "row", alignItems: "center", gap: 6 },
	dayText: {
		fontSize: 13.5,
		lineHeight: 21,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	nextSlots: { flexDirection: "row", gap: 8 },
	none: {
		alignItems: "center",
		padding: 10,
		borderRadius: 10,
		backgroundColor: theme.colors.grey,
	},
	noneText: {
		fontSize: 13,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
