import dayjs from "dayjs";
import { isRTL } from "../../platform/direction";
import { convertDateFormat } from "../../utility/dates";
import { getString } from "../../utility/language";

/** A date, or milliseconds, which may come as a text. */
const momentOf = (time?: string | number) => dayjs(Number(time) || time);

/** "09:05 PM", with the app's word for the half of the day. */
export function getSentTime(time?: string | number): string {
	const at = momentOf(time);
	if (!time || !at.isValid()) return "";
	const morning = at.hour() < 12;
	const half = isRTL
		? getString(morning ? "am" : "pm") || (morning ? "صباحًا" : "مساءًا")
		: morning
			? "AM"
			: "PM";
	return `${at.format("hh:mm")} ${half}`;
}

/** When the doctor was here last, in calendar days. */
export function lastSeen(time?: string | number): string {
	const at = momentOf(time);
	if (!time || !at.isValid()) return "";
	const days = dayjs().startOf("day").diff(at.startOf("day"), "day");
	if (days === 0) {
		const clock = `${at.hour() % 12 || 12}:${at.format("mm")} ${getString(at.hour() < 12 ? "am" : "pm")}`;
		return `${getString("last_seen_at") || (isRTL ? "آخر ظهور الساعة" : "Last seen at")} ${clock}`;
	}
	if (days === 1) return getString("last_seen_yesterday");
	if (days > 1 && days <= 7)
		return [
			getString("last") || "Last",
			getString("seen") || "Seen",
			days,
			getString("dayss") || "days",
			getString("ago") || "ago",
		].join(" ");
	return `${getString("last_seen_on") || (isRTL ? "آخر ظهور في" : "Last seen on")} ${convertDateFormat(at)}`;
}
