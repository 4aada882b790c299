import { Pressable, StyleSheet, Text, View } from "react-native";
import { isRTL } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { addDays, type Day, gregorian, today } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { IKON } from "../icons";

export interface MonthCalendarProps {
	/** Any day of the month that is shown. */
	month: Day;
	selected?: Day;
	min: Day;
	max: Day;
	onMonth: (month: Day) => void;
	onSelect: (day: Day) => void;
}

const weekdays = ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"];
const firstOf = (day: Day) => `${day.slice(0, 8)}01`;
const { monthLength, parts, months } = gregorian;

/** The days of a month, week by week from Monday; places before the first are empty. */
function daysOf(month: Day): (Day | undefined)[] {
	const first = firstOf(month);
	const { year, month: number } = parts(first);
	const before = (new Date(`${first}T00:00:00Z`).getUTCDay() + 6) % 7;
	return [
		...Array.from({ length: before }, () => undefined),
		...Array.from({ length: monthLength(year, number) }, (_, index) =>
			addDays(first, index),
		),
	];
}

/** A month of which one day is picked. */
export function MonthCalendar({
	month,
	selected,
	min,
	max,
	onMonth,
	onSelect,
}: MonthCalendarProps) {
	const { year, month: number } = parts(month);
	const first = firstOf(month);
	const next = addDays(first, monthLength(year, number));
	return (
		<View>
			<View style={styles.header}>
				<Turn
					label={getString("previous_month")}
					disabled={first <= firstOf(today())}
					onPress={() => onMonth(firstOf(addDays(first, -1)))}
				/>
				<CText accessibilityRole="header" style={styles.title}>
					{[months[isRTL ? "ar" : "en"][number - 1], year].join(" ")}
				</CText>
				<Turn
					forward
					label={getString("next_month")}
					disabled={next > max}
					onPress={() => onMonth(next)}
				/>
			</View>
			<View style={styles.grid}>
				{weekdays.map((name) => (
					<View key={name} style={styles.cell}>
						<Text
							allowFontScaling={false}
							numberOfLines={1}
							adjustsFontSizeToFit
							style={styles.weekday}
						>
							{getString(name)}
						</Text>
					</View>
				))}
				{daysOf(month).map((day, place) =>
					day ? (
						<DayCell
							key={day}
							day={day}
							isSelected={day === selected}
							disabled={day < min || day > max}
							onSelect={onSelect}
						/>
					) : (
						// biome-ignore lint/suspicious/noArrayIndexKey: an empty place is its place
						<View key={place} style={styles.cell} />
					),
				)}
			</View>
		</View>
	);
}

interface DayCellProps {
	day: Day;
	isSelected: boolean;
	disabled: boolean;
	onSelect: (day: Day) => void;
}

const DayCell = ({ day, isSelected, disabled, onSelect }: DayCellProps) => (
	<Pressable
		accessibilityRole="button"
		accessibilityState={{ selected: isSelected, disabled }}
		disabled={disabled}
		onPress={() => onSelect(day)}
		style={styles.cell}
	>
		<View style={[styles.day, isSelected && styles.selected]}>
			<Text
				allowFontScaling={false}
				style={[
					styles.number,
					disabled && styles.closed,
					isSelected && styles.selectedNumber,
				]}
			>
				{parts(day).day}
			</Text>
		</View>
	</Pressable>
);

interface TurnProps {
	label: string;
	forward?: boolean;
	disabled: boolean;
	onPress: () => void;
}

const Turn = ({ label, forward = false, disabled, onPress }: TurnProps) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={label}
		accessibilityState={{ disabled }}
		disabled={disabled}
		onPress={onPress}
		style={styles.turn}
	>
		<IKON
			name="backBtnIcon"
			width={15}
			height={15}
			fill={disabled ? theme.colors.newdisable : theme.colors.black}
			style={forward !== isRTL && styles.mirrored}
		/>
	</Pressable>
);

const styles = StyleSheet.create({
	header: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
	},
	title: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.newtextColor,
	},
	turn: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	grid: { flexDirection: "row", flexWrap: "wrap" },
	cell: {
		width: `${100 / 7}%`,
		height: 40,
		alignItems: "center",
		justifyContent: "center",
	},
	weekday: {
		fontSize: 11,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
	},
	day: {
		width: 36,
		height: 36,
		borderRadius: 18,
		alignItems: "center",
		justifyContent: "center",
	},
	selected: { backgroundColor: theme.colors.primary },
	number: {
		fontSize: theme.fonts.font10_6,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.newtextColor,
	},
	closed: {
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newdisable,
	},
	selectedNumber: { color: theme.colors.white },
});
