import {
	memo,
	type Ref,
	useCallback,
	useDeferredValue,
	useEffect,
	useImperativeHandle,
	useMemo,
	useRef,
	useState,
} from "react";
import {
	type NativeScrollEvent,
	type NativeSyntheticEvent,
	Platform,
	Pressable,
	ScrollView,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { isRTL } from "../../platform/direction";
import { fromStart, toOffset } from "../../platform/direction/scroll";
import { useWindow } from "../../platform/window";
import { theme } from "../../theme/theme";
import { addDays, addYears, gregorian, readDay } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { useToday } from "../../utility/useToday";
import { CText } from "../CText";
import { IKON } from "../icons";
import { DatePickerModal } from "./DatePickerModal";

/** Days that can be chosen: the first and 94 more. */
const DAYS = 95;
const CELLS_IN_VIEW = 6.8;
const IN_REACH = 10;
/** The lists move before the strip may. */
const SETTLING = Platform.OS === "android" ? 1500 : 800;

export interface DateStripHandle {
	/** Moves the strip to a day and reports it, as a tap would; without `go` nothing happens. */
	scrollToNextAvailability(day: string, go?: boolean): void;
}

export interface DateStripProps {
	/** The highlighted day, which the owner takes over from `dateChanged`. */
	selectedCalendarDate?: string;
	dateChanged?: (day: string) => void;
	/** Offers the month button, which opens the wheels; the server sends any of these. */
	showCalender?: boolean | number | string;
	/** The month stands above the days in any case, and the wheels open from a button behind them. */
	plainTitle?: boolean;
	/** The highlight moves with a tap, whatever the owner does. */
	keepsChoice?: boolean;
	/** The first day; today when it is missing. */
	startDate?: Date | string;
	/** Lets the wheels go no further than the strip; otherwise they offer the past. */
	maxdate?: boolean;
	autoScroll?: boolean;
	resetAutoscroll?: () => void;
	disable?: boolean;
	/** For low screens: less room around the month. */
	low?: boolean;
	containerStyle?: StyleProp<ViewStyle>;
	ref?: Ref<DateStripHandle>;
}

const monthOf = (day: string) =>
	gregorian.months[isRTL ? "ar" : "en"][gregorian.parts(day).month - 1];
const monthTitle = (day: string) =>
	`${monthOf(day)} ${gregorian.parts(day).year}`;

/** The days of a search in a row. It reports the chosen day; loading its slots is the owner's work. */
export function DateStrip({
	selectedCalendarDate,
	dateChanged,
	showCalender,
	plainTitle,
	keepsChoice,
	startDate,
	maxdate = true,
	autoScroll = false,
	resetAutoscroll,
	disable = false,
	low = false,
	containerStyle,
	ref,
}: DateStripProps) {
	const now = useToday();
	const { width } = useWindow();
	const cell = width / CELLS_IN_VIEW;
	const first = readDay(startDate) ?? now;
	const last = addDays(first, DAYS - 1);
	const days = useMemo(
		() => Array.from({ length: DAYS }, (_, index) => addDays(first, index)),
		[first],
	);

	const [own, setOwn] = useState(selectedCalendarDate ?? now);
	/** A kept choice does not stay behind when its day has passed. */
	const kept = maxdate && own < first ? first : own;
	const chosen = keepsChoice ? kept : (selectedCalendarDate ?? now);
	// The page opens with the days that can be seen; the many others follow right after.
	const drawn = useDeferredValue(DAYS, days.indexOf(chosen) + IN_REACH);
	const [titled, setTitled] = useState(first);
	const [open, setOpen] = useState(false);
	const scroll = useRef<ScrollView>(null);
	const [view, setView] = useState(width);
	const hidden = Math.max(0, DAYS * cell - view);
	const latest = useRef({ dateChanged, resetAutoscroll, own });
	latest.current = { dateChanged, resetAutoscroll, own };

	/** The day before the target stands at the start, so that the target is seen not to be the first. */
	const show = (day: string) => {
		const index = days.indexOf(day);
		if (index < 0) return;
		const distance = Math.min(hidden, Math.max(0, index - 1) * cell);
		scroll.current?.scrollTo({ x: toOffset(distance, hidden), animated: true });
	};
	const showLatest = useRef(show);
	showLatest.current = show;

	const choose = useCallback((day: string) => {
		setOwn(day);
		setTitled(day);
		latest.current.dateChanged?.(day);
	}, []);
	function jump(day: string) {
		show(day);
		choose(day);
	}

	useImperativeHandle(ref, () => ({
		scrollToNextAvailability(day, go) {
			const wanted = readDay(day);
			if (go && wanted) jump(wanted);
		},
	}));

	// biome-ignore lint/correctness/useExhaustiveDependencies: a new row of days is shown from its chosen one
	useEffect(() => {
		if (!autoScroll) return;
		const timer = setTimeout(() => {
			showLatest.current(latest.current.own);
			latest.current.resetAutoscroll?.();
		}, SETTLING);
		return () => clearTimeout(timer);
	}, [autoScroll, first]);

	function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
		const start = fromStart(nativeEvent.contentOffset.x, hidden);
		const third = days[Math.round(start / cell) + 2];
		if (third) setTitled(third);
	}

	const offersMonth = showCalender === true || String(showCalender) === "1";
	return (
		<View
			pointerEvents={disable ? "none" : "auto"}
			style={[styles.container, containerStyle]}
		>
			{plainTitle && (
				<CText allowFontScaling={false} style={styles.plainTitle}>
					{monthTitle(titled)}
				</CText>
			)}
			{offersMonth && !plainTitle && (
				<Pressable
					accessibilityRole="button"
					onPress={() => setOpen(true)}
					hitSlop={4}
					style={[styles.month, low && styles.lowMonth]}
				>
					<CText allowFontScaling={false} style={styles.monthText}>
						{monthTitle(titled)}
					</CText>
					<IKON name="darkDropDownDownArrow" width={15} height={15} />
				</Pressable>
			)}
			<View style={styles.row}>
				<ScrollView
					ref={scroll}
					horizontal
					bounces={false}
					showsHorizontalScrollIndicator={false}
					scrollEnabled={!disable}
					scrollEventThrottle={100}
					onScroll={onScroll}
					onLayout={({ nativeEvent }) => setView(nativeEvent.layout.width)}
				>
					{days.slice(0, drawn).map((day) => (
						<DateStripDay
							key={day}
							item={day}
							today={now}
							width={cell}
							low={low}
							selected={day === chosen}
							onCalendarDayPress={choose}
						/>
					))}
					{drawn < DAYS && <View style={{ width: (DAYS - drawn) * cell }} />}
				</ScrollView>
				{offersMonth && plainTitle && (
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={getString("slct_dt")}
						onPress={() => setOpen(true)}
						style={styles.calendar}
					>
						<IKON name="calendarBlue" width={25} height={35} />
					</Pressable>
				)}
			</View>
			<DatePickerModal
				enabled={open}
				date={own}
				minDate={maxdate === true ? first : addYears(now, -100)}
				maxDate={maxdate === true ? last : now}
				onDateChange={jump}
				disablePicker={() => setOpen(false)}
			/>
		</View>
	);
}

const weekDays = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];

interface DateStripDayProps {
	item: string;
	today: string;
	width: number;
	low?: boolean;
	selected: boolean;
	onCalendarDayPress: (day: string) => void;
}

/** One day. A first day in the past looks like today, where its slots would be. */
export const DateStripDay = memo(function DateStripDay({
	item,
	today,
	width,
	low,
	selected,
	onCalendarDayPress,
}: DateStripDayProps) {
	const reached = item <= today;
	const name = reached
		? isRTL
			? "اليوم"
			: "Today"
		: getString(weekDays[new Date(`${item}T00:00:00Z`).getUTCDay()]);
	const text = selected ? styles.selectedText : undefined;
	const number = (reached ? today : item).slice(-2);
	return (
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={`${name} ${number} ${monthOf(reached ? today : item)}`}
			accessibilityState={{ selected }}
			aria-selected={selected}
			onPress={() => onCalendarDayPress(item)}
			style={({ pressed }) => [
				styles.day,
				{ width: width - GAP },
				low && styles.lowDay,
				selected && styles.selected,
				pressed && styles.pressed,
			]}
		>
			<CText
				allowFontScaling={false}
				numberOfLines={1}
				adjustsFontSizeToFit
				style={[styles.name, text]}
			>
				{name}
			</CText>
			<CText allowFontScaling={false} style={[styles.number, text]}>
				{number}
			</CText>
		</Pressable>
	);
});

const GAP = 6;

const styles = StyleSheet.create({
	container: { marginBottom: 10 },
	month: {
		flexDirection: "row",
		alignItems: "center",
		alignSelf: "flex-start",
		gap: 8,
		minHeight: 36,
		marginBottom: 10,
		marginHorizontal: GAP / 2,
		paddingHorizontal: 12,
		borderWidth: 1,
		borderColor: theme.colors.borderGray,
		borderRadius: 10,
	},
	plainTitle: {
		marginBottom: 8,
		marginHorizontal: GAP / 2,
		fontSize: theme.fonts.font10,
		lineHeight: 22,
		color: theme.colors.newgray,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 8 },
	calendar: {
		alignItems: "center",
		justifyContent: "center",
		width: 46,
		height: 50,
		borderWidth: 2,
		borderColor: theme.colors.border,
		borderRadius: 10,
	},
	lowMonth: { minHeight: 32, marginBottom: 4 },
	monthText: {
		fontSize: 14,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
	day: {
		alignItems: "center",
		justifyContent: "center",
		minHeight: 58,
		marginHorizontal: GAP / 2,
		borderRadius: 10,
	},
	lowDay: { minHeight: 50 },
	selected: { backgroundColor: theme.colors.darkGreen },
	pressed: { opacity: 0.7 },
	name: {
		fontSize: 12,
		fontFamily: theme.fontFamily.light,
		color: theme.colors.black,
	},
	number: {
		fontSize: 16,
		fontFamily: theme.fontFamily.light,
		color: theme.colors.black,
	},
	selectedText: {
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
});
