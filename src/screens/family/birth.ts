import dayjs from "dayjs";
import { isRTL } from "../../platform/direction";
import { getString } from "../../utility/language";

/** A chosen day, "YYYY-MM-DD", as forms keep it: day first, with the completed years since. */
export const birthFields = (day: string) => ({
	dob: dayjs(day).format("DD-MM-YYYY"),
	age: String(dayjs().diff(day, "year")),
});

/** What a date field shows. */
export const shownDate = (dob?: string) => dob || getString("select");

/** "Under one year", "1 year", "30 years old". Arabic counts its years anew after ten. */
export function ageText(age?: string | number): string {
	const years = Number(age);
	if (age === undefined || age === "" || Number.isNaN(years)) return "";
	if (years === 0) return getString("baby");
	if (isRTL)
		return `${years} ${getString(years > 2 && years < 11 ? "years" : "year")}`;
	return years > 1
		? `${years} ${getString("years")} ${getString("old")}`
		: `${years} ${getString("year")}`;
}
