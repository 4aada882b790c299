import { longMonths } from "./hijriMonths";

/**
 * A day is a plain "YYYY-MM-DD" text: it belongs to no time zone, so a birthday
 * stays where it is, and days compare as texts do.
 */
export type Day = string;

export interface DayParts {
	year: number;
	/** From 1. */
	month: number;
	day: number;
}

/** What the wheels need to know of a calendar. */
export interface Calendar {
	monthLength(year: number, month: number): number;
	parts(day: Day): DayParts;
	day(parts: DayParts): Day;
	months: { ar: string[]; en: string[] };
}

const MS = 86_400_000;
const digits = (value: number, length: number) =>
	String(value).padStart(length, "0");
const written = ({ year, month, day }: DayParts): Day =>
	`${digits(year, 4)}-${digits(month, 2)}-${digits(day, 2)}`;
const split = (day: Day): DayParts => {
	const [year = 0, month = 0, date = 0] = day.split("-").map(Number);
	return { year, month, day: date };
};
/** Days since 1970-01-01. */
const toNumber = (day: Day) => Date.parse(`${day}T00:00:00Z`) / MS;
const fromNumber = (number: number): Day =>
	new Date(number * MS).toISOString().slice(0, 10);

const ofMoment = (moment: Date): Day =>
	written({
		year: moment.getFullYear(),
		month: moment.getMonth() + 1,
		day: moment.getDate(),
	});

export const today = (): Day => ofMoment(new Date());

export const gregorian: Calendar = {
	monthLength: (year, month) => new Date(Date.UTC(year, month, 0)).getUTCDate(),
	parts: split,
	day: written,
	months: {
		ar: "يناير فبراير مارس أبريل مايو يونيو يوليو أغسطس سبتمبر أكتوبر نوفمبر ديسمبر".split(
			" ",
		),
		en: "January February March April May June July August September October November December".split(
			" ",
		),
	},
};

/**
 * Reads a day from "DD-MM-YYYY", "DD/MM/YYYY" or "YYYY-MM-DD", or the local day
 * of a moment. Anything else, and a day that no month has, is nothing.
 */
export function readDay(value: unknown): Day | undefined {
	if (value instanceof Date)
		return Number.isNaN(value.getTime()) ? undefined : ofMoment(value);
	if (typeof value !== "string") return undefined;
	const found =
		/^(?<day>\d{1,2})[-/](?<month>\d{1,2})[-/](?<year>\d{4})$/.exec(value) ??
		/^(?<year>\d{4})[-/](?<month>\d{1,2})[-/](?<day>\d{1,2})$/.exec(value);
	if (!found?.groups)
		return /^\d{4}-\d\d-\d\dT/.test(value)
			? readDay(new Date(value))
			: undefined;
	const year = Number(found.groups.year);
	const month = Number(found.groups.month);
	const day = Number(found.groups.day);
	const exists =
		month >= 1 &&
		month <= 12 &&
		day >= 1 &&
		day <= gregorian.monthLength(year, month);
	return exists ? written({ year, month, day }) : undefined;
}

/** "DD-MM-YYYY", as most forms keep it. */
export const dayFirst = (day: Day) => day.split("-").reverse().join("-");

/** "DD/MM/YYYY", as people read it, from any of the forms in which it is kept. Arabic lines turn hyphens round. */
export const shownDay = (value: unknown) =>
	readDay(value)?.split("-").reverse().join("/");

export const addDays = (day: Day, count: number) =>
	fromNumber(toNumber(day) + count);

export function addYears(day: Day, count: number): Day {
	const { year, month, day: date } = split(day);
	return written({
		year: year + count,
		month,
		day: Math.min(date, gregorian.monthLength(year + count, month)),
	});
}

export const within = (day: Day, min: Day, max: Day) =>
	day < min ? min : day > max ? max : day;

// The Hijri calendar of Umm al-Qura.

const FIRST_YEAR = 1300;
const hijriMonth = (year: number, month: number) =>
	29 + (((longMonths[year - FIRST_YEAR] ?? 0) >> (month - 1)) & 1);

/** The number of the first day of each year, and after the last one the end of the table. */
let yearStarts: number[] | undefined;
function starts(): number[] {
	if (yearStarts) return yearStarts;
	yearStarts = [toNumber("1882-11-12")];
	for (const [index] of longMonths.entries()) {
		let length = 0;
		for (let month = 1; month <= 12; month += 1)
			length += hijriMonth(FIRST_YEAR + index, month);
		yearStarts.push((yearStarts[index] as number) + length);
	}
	return yearStarts;
}

/** The days that the Hijri table holds. */
export const hijriRange = (): { min: Day; max: Day } => ({
	min: fromNumber(starts()[0] as number),
	max: fromNumber((starts().at(-1) as number) - 1),
});

export const hijri: Calendar = {
	monthLength: hijriMonth,
	parts(gregorianDay) {
		const { min, max } = hijriRange();
		const number = toNumber(within(gregorianDay, min, max));
		const index = starts().findLastIndex((start) => start <= number);
		const year = FIRST_YEAR + index;
		let day = number - (starts()[index] as number) + 1;
		let month = 1;
		while (day > hijriMonth(year, month)) {
			day -= hijriMonth(year, month);
			month += 1;
		}
		return { year, month, day };
	},
	day({ year, month, day }) {
		let number = (starts()[year - FIRST_YEAR] as number) + day - 1;
		for (let before = 1; before < month; before += 1)
			number += hijriMonth(year, before);
		return fromNumber(number);
	},
	months: {
		ar: [
			"محرم",
			"صفر",
			"ربيع الأول",
			"ربيع الآخر",
			"جمادى الأولى",
			"جمادى الآخرة",
			"رجب",
			"شعبان",
			"رمضان",
			"شوال",
			"ذو القعدة",
			"ذو الحجة",
		],
		en: [
			"Muharram",
			"Safar",
			"Rabi I",
			"Rabi II",
			"Jumada I",
			"Jumada II",
			"Rajab",
			"Shaban",
			"Ramadan",
			"Shawwal",
			"Dhu al-Qidah",
			"Dhu al-Hijjah",
		],
	},
};

/** The choices of the three wheels around a day, none of them outside the limits. */
export function wheelsAround(
	calendar: Calendar,
	day: Day,
	min: Day,
	max: Day,
): { picked: DayParts; from: DayParts; to: DayParts } {
	const picked = calendar.parts(within(day, min, max));
	const first = calendar.parts(min);
	const last = calendar.parts(max);
	const inFirstYear = picked.year === first.year;
	const inLastYear = picked.year === last.year;
	return {
		picked,
		from: {
			year: first.year,
			month: inFirstYear ? first.month : 1,
			day: inFirstYear && picked.month === first.month ? first.day : 1,
		},
		to: {
			year: last.year,
			month: inLastYear ? last.month : 12,
			day:
				inLastYear && picked.month === last.month
					? last.day
					: calendar.monthLength(picked.year, picked.month),
		},
	};
}

/** The day after one wheel has moved: a day that its month lacks becomes the month's last. */
export function turnWheel(
	calendar: Calendar,
	picked: DayParts,
	turned: Partial<DayParts>,
	min: Day,
	max: Day,
): Day {
	const { year, month, day } = { ...picked, ...turned };
	const last = calendar.monthLength(year, month);
	return within(
		calendar.day({ year, month, day: Math.min(day, last) }),
		min,
		max,
	);
}
