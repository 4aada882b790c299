import dayjs from "dayjs";
import { isRTL } from "../../platform/direction";
import { getString } from "../../utility/language";

/** A birthday that falls tomorrow is not counted yet. */
export const completedYears = (day: string) =>
	String(dayjs().diff(day, "year"));

/** "1 year", "4 years". Arabic counts its years anew after ten. */
export function countedYears(years: string | number): string {
	const count = Number(years);
	const one = isRTL ? count < 3 || count > 10 : count === 1;
	return `${years} ${getString(one ? "year" : "years")}`;
}

/** "Under one year", "1 year", "30 years old". */
export function ageText(age?: string | number): string {
	const years = Number(age);
	if (age === undefined || age === "" || Number.isNaN(years)) return "";
	if (years === 0) return getString("baby");
	const counted = countedYears(years);
	return isRTL || years === 1 ? counted : `${counted} ${getString("old")}`;
}
