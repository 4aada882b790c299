/*
 * Shows a strip of days whose chosen day is kept in the state here. The button asks the strip,
 * through its ref, to go to the day after; the state moves only when the strip answers through
 * dateChanged.
 */
import { type ReactNode, useRef, useState } from "react";
import { View } from "react-native";
import { CButton } from "../../components/CButton";
import {
	DateStrip,
	type DateStripHandle,
} from "../../components/dates/DateStrip";
import { addDays, today } from "../../utility/calendars";

function Strip() {
	const [day, setDay] = useState(today);
	const strip = useRef<DateStripHandle>(null);
	return (
		<View>
			<DateStrip
				ref={strip}
				showCalender
				selectedCalendarDate={day}
				dateChanged={setDay}
			/>
			<CButton
				title="Next day"
				onPress={() =>
					strip.current?.scrollToNextAvailability(addDays(day, 1), true)
				}
			/>
		</View>
	);
}

export const daySections: Record<string, () => ReactNode> = {
	"Days of a search": () => <Strip />,
};
