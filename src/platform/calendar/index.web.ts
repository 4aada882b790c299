import { record } from "../sandbox";
import type { CalendarEvent } from "./event";

export type { CalendarEvent };

const moment = (date: Date) => date.toISOString().replace(/[-:]|\.\d+/g, "");
const text = (words: string) => words.replace(/[\\;,]/g, "\\$&");

/** A browser saves the event as a file, which calendars open. */
export async function addToCalendar(event: CalendarEvent): Promise<boolean> {
	record("calendar", event);
	const lines = [
		"BEGIN:VCALENDAR",
		"VERSION:2.0",
		"PRODID:-//Talvo//EN",
		"BEGIN:VEVENT",
		`UID:${moment(event.start)}@talvo`,
		`DTSTAMP:${moment(new Date())}`,
		`DTSTART:${moment(event.start)}`,
		`DTEND:${moment(event.end)}`,
		`SUMMARY:${text(event.title)}`,
		...(event.place ? [`LOCATION:${text(event.place)}`] : []),
		"END:VEVENT",
		"END:VCALENDAR",
	];
	const file = new Blob([lines.join("\r\n")], { type: "text/calendar" });
	const link = document.createElement("a");
	link.href = URL.createObjectURL(file);
	link.download = "talvo.ics";
	link.click();
	URL.revokeObjectURL(link.href);
	return true;
}
