import type { Page } from "playwright-core";
import { expect } from "vitest";

const HOUR = 3_600_000;
/** "Wed 23 December" and "2026-12-23": a day as the row of days names it, and as servers do. */
export function day(ahead: number) {
	const moment = new Date(Date.now() + 3 * HOUR + ahead * 24 * HOUR);
	const part = (options: Intl.DateTimeFormatOptions) =>
		moment.toLocaleDateString("en-GB", { ...options, timeZone: "UTC" });
	const date = moment.toISOString().slice(0, 10);
	const name = `${part({ weekday: "short" })} ${date.slice(-2)} ${part({ month: "long" })}`;
	return { name, date };
}
export const pick = (page: Page, ahead: number) =>
	page
		.getByRole("button", { name: day(ahead).name, exact: true })
		.first()
		.click();

/** Those that can be tapped. */
export const times = (page: Page) =>
	page.getByRole("button", { name: /^\d\d:\d\d/, disabled: false });

/** What the booking goes on with. */
export const chosen = (page: Page) =>
	page.evaluate(() => {
		const { bookings, common } = (
			globalThis as never as { stores: typeof import("../src/stores").stores }
		).stores;
		const { Slot } = bookings.doctorsBioData;
		return {
			day: Slot?.day,
			id: String(Slot?.slt_id),
			provider: bookings.doctorBio?.em?.uid,
			afterSignIn: common.navigationScreen,
		};
	});
/** The id of a time that lies on this day. */
export const ofDay = (date: string) =>
	expect.stringContaining(`-${date.replaceAll("-", "")}-`);

/** To the list, from whatever lies above it. */
export const back = (page: Page) =>
	page.evaluate(() =>
		(globalThis as never as { navigate: (name: string) => void }).navigate(
			"SearchResults",
		),
	);
