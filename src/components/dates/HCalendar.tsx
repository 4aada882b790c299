import { useEffect, useRef, useState } from "react";
import {
	dayFirst,
	hijri,
	hijriRange,
	readDay,
	today,
	within,
} from "../../utility/calendars";
import { DayWheels } from "./DayWheels";

export interface HCalendarProps {
	/** The Gregorian day to open on, "DD-MM-YYYY"; read once. */
	selectedDate?: string;
	/** Receives the Gregorian day as "DD-MM-YYYY": the one it opens on, and each new one. */
	onDateChange: (text: string) => void;
}

/** Picks a past day in the Hijri calendar. */
export function HCalendar({ selectedDate, onDateChange }: HCalendarProps) {
	const min = hijriRange().min;
	const max = today();
	const [day, setDay] = useState(() =>
		within(readDay(selectedDate) ?? max, min, max),
	);
	const report = useRef(onDateChange);
	report.current = onDateChange;
	useEffect(() => report.current(dayFirst(day)), [day]);

	return (
		<DayWheels
			calendar={hijri}
			day={day}
			min={min}
			max={max}
			onChange={setDay}
		/>
	);
}
