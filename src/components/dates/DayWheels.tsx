import { useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { isRTL } from "../../platform/direction";
import {
	type Calendar,
	type Day,
	type DayParts,
	turnWheel,
	wheelsAround,
} from "../../utility/calendars";
import { Wheel, Wheels } from "./Wheel";

export interface DayWheelsProps {
	calendar: Calendar;
	/** The day to open on; read once. */
	day: Day;
	min: Day;
	max: Day;
	/** Receives the day in the middle of the wheels, also while they turn. */
	onChange: (day: Day) => void;
}

/** Day, month and year of one calendar, side by side. Only days within the limits are there. */
export function DayWheels({
	calendar,
	day,
	min,
	max,
	onChange,
}: DayWheelsProps) {
	/** Where the wheels last stood still: what one passes moves no other. */
	const [still, setStill] = useState(day);
	const passing = useRef<Partial<DayParts>>({}).current;
	const { picked, from, to } = wheelsAround(calendar, still, min, max);
	const months = calendar.months[isRTL ? "ar" : "en"];
	const turned = (parts: Partial<DayParts>) =>
		turnWheel(calendar, picked, parts, min, max);
	const wheel = (part: keyof DayParts, label: string) => ({
		label,
		from: from[part],
		to: to[part],
		value: picked[part],
		onPass(value: number) {
			passing[part] = value;
			onChange(turned(passing));
		},
		onChange(value: number) {
			delete passing[part];
			setStill(turned({ [part]: value }));
			onChange(turned({ ...passing, [part]: value }));
		},
	});
	return (
		<Wheels style={styles.wheels}>
			<Wheel {...wheel("day", isRTL ? "يوم" : "Day")} />
			<Wheel
				{...wheel("month", isRTL ? "شهر" : "Month")}
				text={(month) => months[month - 1] ?? ""}
				flex={1.7}
			/>
			<Wheel {...wheel("year", isRTL ? "سنة" : "Year")} flex={1.2} />
		</Wheels>
	);
}

const styles = StyleSheet.create({
	wheels: { paddingHorizontal: 10 },
});
