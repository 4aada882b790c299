import type { PrescribedDrug } from "../../services/pharmacy";
import { type Day, gregorian } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { twoDigits } from "../../utility/twoDigits";

/** One of the times at which a medicine is reminded of. */
export interface ReminderSlot {
	/** Its position, from 1. */
	id: number;
	label: string;
	day?: Day;
	/** 0 is Sunday. */
	week?: number;
	/** Minutes since midnight. */
	time?: number;
}

/** How the server repeats the reminders of a medicine. */
const DAILY = 1;
const WEEKLY = 3;
const ON_DATES = 4;

export type View = "dayModal" | "weekmodal" | "timemodal" | "schedulemodal";

const positions = [
	["first_time", "First time"],
	["sec_time", "Second time"],
	["third_time", "Third time"],
	["fourt_time", "Fourth time"],
	["fiv_time", "Fifth time"],
	["six_time", "Sixth time"],
	["sev_time", "Seventh time"],
	["eig_time", "Eighth time"],
	["nine_time", "Nineth time"],
	["ten_time", "Tenth time"],
];

const weekDays = [
	["sunday", "Sunday"],
	["monday", "Monday"],
	["tuesday", "Tuesday"],
	["wednesday", "Wednesday"],
	["thursday", "Thursday"],
	["friday", "Friday"],
	["saturday", "Saturday"],
];

const wordOf = ([key = "", fallback = ""]: string[] = []) =>
	getString(key) || fallback;
export const weekDayName = (id: number) => wordOf(weekDays[id]);

export const slotsFor = ({ times }: PrescribedDrug): ReminderSlot[] =>
	Array.from({ length: Math.max(1, times || 1) }, (_, at) => ({
		id: at + 1,
		label: positions[at] ? wordOf(positions[at]) : String(at + 1),
	}));

/** "20:05" */
export const convertTo24Hour = (time: number) =>
	`${twoDigits(Math.floor(time / 60))}:${twoDigits(time % 60)}`;

/** "08:05 PM" */
export const formatTo12Hour = (
	time: number,
	[am, pm]: string[] = ["AM", "PM"],
) =>
	`${twoDigits(Math.floor(time / 60) % 12 || 12)}:${twoDigits(time % 60)} ${time < 720 ? am : pm}`;

/** "5/3/2025" */
export function dayText(day: Day) {
	const { year, month, day: date } = gregorian.parts(day);
	return `${date}/${month}/${year}`;
}

const isType = ({ type }: PrescribedDrug, wanted: number) => type === wanted;

/** What is asked first about a time that is chosen again. */
export const reopened = (medicine: PrescribedDrug): View =>
	isType(medicine, WEEKLY)
		? "weekmodal"
		: isType(medicine, ON_DATES)
			? "dayModal"
			: "timemodal";

export const afterDay = (medicine: PrescribedDrug): View =>
	isType(medicine, WEEKLY) ? "weekmodal" : "timemodal";

/** Only the dates of the times are shown, not the day on which a schedule begins. */
export const showsDates = (medicine: PrescribedDrug) =>
	isType(medicine, ON_DATES);

/** Why a choice does not go with those of the other times; nothing when it does. */
export function conflict(
	medicine: PrescribedDrug,
	slots: ReminderSlot[],
	{ id }: ReminderSlot,
	choice: Pick<ReminderSlot, "day" | "week" | "time">,
): string | undefined {
	const others = slots.filter((slot) => slot.id !== id);
	const { day, week, time } = choice;
	if (day !== undefined && others.some((slot) => slot.day === day))
		return getString("diff_date") || "please select different date";
	if (week !== undefined && others.some((slot) => slot.week === week))
		return getString("diff_week") || "please select other week day";
	if (
		time !== undefined &&
		isType(medicine, DAILY) &&
		others.some(
			(slot) => slot.id < id && slot.time !== undefined && slot.time >= time,
		)
	)
		return getString("diff_time") || "please select different time";
	return undefined;
}

/** What the server is sent. Each time has been chosen by then. */
export function reminderRequest(
	medicine: PrescribedDrug,
	slots: ReminderSlot[],
) {
	const { med_id, register_number, presc_id, type } = medicine;
	const start_date = slots[0]?.day ?? "";
	const times = slots.map(({ time = 0 }) => convertTo24Hour(time));
	const each = (key: "week" | "day") =>
		Object.fromEntries(slots.map((slot, at) => [slot[key], [times[at]]]));
	return {
		med_id: med_id || register_number,
		presc_id,
		type,
		start_date,
		med_schedule: isType(medicine, DAILY)
			? { [start_date]: times }
			: isType(medicine, WEEKLY)
				? each("week")
				: isType(medicine, ON_DATES)
					? each("day")
					: {},
	};
}
