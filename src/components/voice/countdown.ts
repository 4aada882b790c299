import { isRTL } from "../../platform/direction";

/** Without the mark an Arabic line would put the minus behind the digits. */
const forward = isRTL ? "\u200e" : "";

/** Seconds that are left of a voice note. */
export const countdown = (seconds: number) =>
	`${forward}-00:${String(Math.max(0, seconds)).padStart(2, "0").slice(0, 2)}`;
