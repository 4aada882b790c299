import { twoDigits } from "./twoDigits";

export interface Duration {
	time: string;
	/** Key of its unit. */
	unit: "min" | "hr";
}

/** "12" minutes, or "01:02" hours. */
export function secondsToTime(seconds: number): Duration {
	const hours = Math.floor(seconds / 3600);
	const minutes = twoDigits(Math.floor((seconds % 3600) / 60));
	return hours
		? { time: `${twoDigits(hours)}:${minutes}`, unit: "hr" }
		: { time: minutes, unit: "min" };
}

/** "12" minutes, or "1:2" hours; what only rounds up to an hour is still told in minutes. */
export function convertMinsToTime(minutes: number): Duration {
	const whole = Math.round(minutes);
	return minutes < 60
		? { time: String(whole), unit: "min" }
		: { time: `${Math.floor(whole / 60)}:${whole % 60}`, unit: "hr" };
}
