/** The clock on a wall in Riyadh, which keeps no summer time. */
const AHEAD = 3 * 60 * 60_000;
const DAY = 24 * 60 * 60_000;

const wall = () => new Date(Date.now() + AHEAD);

export const today = () => wall().toISOString().slice(0, 10);

/** Minutes since midnight. */
export const minutesNow = () =>
	wall().getUTCHours() * 60 + wall().getUTCMinutes();

export const plusDays = (day: string, days: number) =>
	new Date(Date.parse(day) + days * DAY).toISOString().slice(0, 10);

export const daysFromToday = (day: string) =>
	Math.round((Date.parse(day) - Date.parse(today())) / DAY);

const two = (value: number) => String(value).padStart(2, "0");

export const timeOf = (minutes: number) =>
	`${two(Math.floor(minutes / 60) % 24)}:${two(minutes % 60)}`;

export const minutesOf = (time: string) => {
	const [hours, minutes] = time.split(":").map(Number);
	return hours * 60 + minutes;
};

/** A day and time so many minutes from now. */
export function fromNow(minutes: number) {
	const moment = new Date(wall().getTime() + minutes * 60_000).toISOString();
	return { date: moment.slice(0, 10), slt_tym: moment.slice(11, 16) };
}

/** The first day on which the next visit of a series can be, as servers tell it. */
export const seriesGoesOn = () => reversed(plusDays(today(), 2));

export const reversed = (day: string) => day.split("-").reverse().join("-");

/** As forms and insurance cards write a day. */
export const slashed = (day: string) => reversed(day).replaceAll("-", "/");

/** "Tuesday, 22 December" with Western digits in either language. */
export const longDay = (day: string, arabic: boolean) =>
	new Intl.DateTimeFormat(arabic ? "ar-SA-u-ca-gregory-nu-latn" : "en-GB", {
		weekday: "long",
		day: "numeric",
		month: "long",
		timeZone: "UTC",
	}).format(new Date(day));

export function clockTime(time: string, arabic: boolean) {
	const minutes = minutesOf(time);
	const half = minutes < 720 ? (arabic ? "ص" : "AM") : arabic ? "م" : "PM";
	return `${timeOf(((minutes + 660) % 720) + 60)}\u00a0${half}`;
}
