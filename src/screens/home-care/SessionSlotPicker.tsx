import { useEffect, useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { DateStrip } from "../../components/dates/DateStrip";
import { Loader } from "../../components/Loader";
import { RetryNote } from "../../components/RetryNote";
import { NoSlots, SlotChip } from "../../components/SlotChips";
import { useNewDay } from "../../navigation/useNewDay";
import { isRTL } from "../../platform/direction";
import { toOffset } from "../../platform/direction/scroll";
import type { Slot } from "../../services/search";
import { turns } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { today } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { care } from "./CareCard";
import type { PlannedSession } from "./series";

interface SessionSlotPickerProps {
	item: PlannedSession;
	ask: (day: string) => Promise<{ slots?: Slot[]; message?: string }>;
	onClose: () => void;
	/** Another day: the time that was chosen goes with the old one. */
	onUpdateDate: (day: string, slots: Slot[]) => void;
	updateSlots: (slot: Slot, day: string) => void;
}

/** Day and time of one visit of a series. */
export function SessionSlotPicker({
	item,
	ask,
	onClose,
	onUpdateDate,
	updateSlots,
}: SessionSlotPickerProps) {
	const [day, setDay] = useState(item.date || today());
	const [phase, setPhase] = useState<"loading" | "failed">();
	/** Its day may lie far along the strip. */
	const [autoScroll, setAutoScroll] = useState(true);
	const turn = useRef(turns()).current;
	const open = useRef(true);
	useEffect(() => {
		open.current = true;
		return () => {
			open.current = false;
		};
	}, []);

	async function changeDay(next: string) {
		const newest = turn();
		setDay(next);
		setPhase("loading");
		const { slots, message } = await ask(next);
		if (!newest() || !open.current) return;
		setPhase(slots ? undefined : "failed");
		if (slots) onUpdateDate(next, slots);
		else TOAST_REF.ShowToastFunction(message, 2000);
	}

	useNewDay(day, changeDay);

	const { slot: slots = [] } = item;
	return (
		<View style={[care.card, styles.card]}>
			<View style={styles.head}>
				<View style={styles.fill}>
					<CText style={care.title}>
						{[getString("select"), item.timng_lbl].filter(Boolean).join(" ")}
					</CText>
				</View>
				<Pressable accessibilityRole="button" hitSlop={12} onPress={onClose}>
					<CText style={styles.link}>{getString("close")}</CText>
				</Pressable>
			</View>
			<DateStrip
				showCalender
				selectedCalendarDate={day}
				dateChanged={changeDay}
				autoScroll={autoScroll}
				resetAutoscroll={() => setAutoScroll(false)}
				containerStyle={styles.days}
			/>
			<View style={styles.times}>
				{phase === "loading" ? (
					<Loader size="large" />
				) : phase === "failed" ? (
					<RetryNote again={() => changeDay(day)} />
				) : slots.length ? (
					<Times
						key={day}
						slots={slots}
						chosen={item.slct_slt_id}
						onPress={(slot) => updateSlots(slot, day)}
					/>
				) : (
					<View style={styles.none}>
						<NoSlots />
					</View>
				)}
			</View>
		</View>
	);
}

interface TimesProps {
	slots: Slot[];
	chosen?: Slot["slt_id"];
	onPress: (slot: Slot) => void;
}

/** All times of a day, from the one that was chosen on. */
function Times({ slots, chosen, onPress }: TimesProps) {
	const scroll = useRef<ScrollView>(null);
	const [start] = useState(chosen);
	const [view, setView] = useState(0);
	const [content, setContent] = useState(0);
	const [chip, setChip] = useState<{ x: number; width: number }>();

	useEffect(() => {
		if (!view || !content || !chip) return;
		const hidden = Math.max(0, content - view);
		const before = isRTL ? content - chip.x - chip.width : chip.x;
		const distance = Math.min(hidden, Math.max(0, before - PADDING));
		scroll.current?.scrollTo({ x: toOffset(distance, hidden), animated: true });
	}, [view, content, chip]);

	return (
		<ScrollView
			ref={scroll}
			horizontal
			showsHorizontalScrollIndicator={false}
			onLayout={({ nativeEvent }) => setView(nativeEvent.layout.width)}
			onContentSizeChange={setContent}
			contentContainerStyle={styles.row}
		>
			{slots.map((slot) => (
				<View
					key={slot.slt_id}
					onLayout={
						start && slot.slt_id === start
							? ({ nativeEvent: { layout } }) =>
									setChip((before) => before ?? layout)
							: undefined
					}
				>
					<SlotChip
						slot={slot}
						selected={slot.slt_id === chosen}
						onPress={onPress}
					/>
				</View>
			))}
		</ScrollView>
	);
}

const PADDING = 14;

const styles = StyleSheet.create({
	fill: { flex: 1 },
	card: { gap: 10, paddingVertical: 14, borderStyle: "dashed" },
	head: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingHorizontal: PADDING,
	},
	link: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.blueText,
		textDecorationLine: "underline",
	},
	// In line with the words above; the days run out at the other edge.
	days: { marginStart: PADDING - 3 },
	none: { paddingHorizontal: PADDING },
	times: { justifyContent: "center", minHeight: 48 },
	row: { gap: 8, paddingHorizontal: PADDING },
});
