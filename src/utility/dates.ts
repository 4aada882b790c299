import dayjs from "dayjs";
import arabic from "dayjs/locale/ar-sa";
import { isRTL } from "../platform/direction";
import { getString } from "./language";
import { twoDigits } from "./twoDigits";

export const dateFormat = "YYYY-MM-DD";
export const dateTimeFormat = "YYYY-MM-DD hh:mm A";

type Moment = string | number | Date | dayjs.Dayjs;

export const getDateOf = (date: Moment) => dayjs(date).format(dateFormat);
export const getDateTimeOf = (date: Moment) =>
	dayjs(date).format(dateTimeFormat);

/** Today: the app may run for days. */
export const getDate = () => getDateOf(new Date());
export const getDateTime = () => getDateTimeOf(new Date());

/** "31-12-2012", as forms keep a date, to the "2012-12-31" of the servers; any other text stays. */
export const dayFirstToIso = (date: string) =>
	date.replace(/^(\d{1,2})-(\d{1,2})-(\d{4})$/, (_, day, month, year) =>
		[year, month.padStart(2, "0"), day.padStart(2, "0")].join("-"),
	);

/** "05 Mar 2026", with the month's name in the app's language. */
export function convertDateFormat(date?: Moment | null): string {
	if (!date) return "";
	const day = dayjs(date);
	// A day that the server words itself.
	if (!day.isValid()) return String(date);
	return day.format(
		`DD [${day.locale(isRTL ? arabic : "en").format("MMM")}] YYYY`,
	);
}

/** "Thursday", in the app's language. */
export const weekday = (date: Moment) =>
	dayjs(date)
		.locale(isRTL ? arabic : "en")
		.format("dddd");

/** "13:05" to "01:05 pm", with the app's word for the half of the day. */
export function convertTimeFormat(time: string): string {
	const [hour, minute] = time.split(":");
	const shown = twoDigits(Number(hour) % 12 || 12);
	return `${shown}:${minute} ${getString(Number(hour) < 12 ? "am" : "pm")}`;
}

/** What lies between two "YYYY-MM-DD HH:mm:ss" times, the largest units first. */
export function getTimeDifference(from: string, to: string) {
	let at = dayjs(from);
	const end = dayjs(to);
	const whole = (unit: "year" | "month" | "day" | "hour" | "minute") => {
		const count = end.diff(at, unit);
		at = at.add(count, unit);
		// A difference that rounds to "minus none" is none.
		return count || 0;
	};
	return {
		years: whole("year"),
		months: whole("month"),
		days: whole("day"),
		hours: whole("hour"),
		minutes: whole("minute"),
		seconds: end.diff(at, "second") || 0,
	};
}
