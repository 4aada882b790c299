import {
	createEventInCalendarAsync,
	requestCalendarPermissionsAsync,
} from "expo-calendar/legacy";
import { Platform } from "react-native";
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
		// The form is free to open since iOS 17; before, it wants the whole calendar.
		if (
			Platform.OS === "ios" &&
			Number.parseInt(String(Platform.Version), 10) < 17
		)
			await requestCalendarPermissionsAsync();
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
