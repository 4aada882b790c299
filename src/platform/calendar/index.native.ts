import { createEventInCalendarAsync } from "expo-calendar/legacy";
import type { CalendarEvent } from "./event";

export type { CalendarEvent };

/** Opens the phone's own form, filled in; false when there is no calendar to open. */
export async function addToCalendar({
	title,
	start,
	end,
	place,
}: CalendarEvent): Promise<boolean> {
	try {
		await createEventInCalendarAsync({
			title,
			startDate: start,
			endDate: end,
			location: place,
		});
		return true;
	} catch {
		return false;
	}
}
