import { act, createRef } from "react";
import { expect, test, vi } from "vitest";
import { draw, pass, press, text } from "../../../tests/drawn";
import { DateStrip, type DateStripHandle } from "./DateStrip";
import { FamilyDoctorStrip } from "./FamilyDoctorStrip";

const HOUR = 3_600_000;

test("a strip that stays open past midnight begins with the new day", () => {
	vi.setSystemTime(new Date(2026, 2, 30, 23, 30));
	const dateChanged = vi.fn();
	draw(<DateStrip dateChanged={dateChanged} />);
	press("اليوم");
	expect(dateChanged).toHaveBeenLastCalledWith("2026-03-30");

	pass(HOUR);
	expect(text()).toMatch(/^اليوم31/);
	expect(text().match(/اليوم/g)).toHaveLength(1);
	press("اليوم");
	expect(dateChanged).toHaveBeenLastCalledWith("2026-03-31");
});

test("the owner moves the strip to the next free day, which is reported once", () => {
	vi.setSystemTime(new Date(2026, 2, 30, 10));
	const dateChanged = vi.fn();
	const strip = createRef<DateStripHandle>();
	draw(<DateStrip ref={strip} dateChanged={dateChanged} showCalender="1" />);
	strip.current?.scrollToNextAvailability("2026-04-02");
	expect(dateChanged).not.toHaveBeenCalled();
	act(() => strip.current?.scrollToNextAvailability("2026-04-02", true));
	expect(dateChanged.mock.calls).toEqual([["2026-04-02"]]);
	expect(text()).toMatch(/^أبريل 2026/);
});

test.each([
	["on a page", false],
	["in a dialog", true],
])(
	"the family doctor's days keep what was tapped, and tell when they have settled %s",
	(_, isPopup) => {
		vi.setSystemTime(new Date(2026, 2, 30, 10));
		const dateChanged = vi.fn();
		const scrollOff = vi.fn();
		draw(
			<FamilyDoctorStrip
				showCalender
				isPopup={isPopup}
				dateChanged={dateChanged}
				scrollOff={scrollOff}
			/>,
		);
		expect(text()).toMatch(/^مارس 2026/);
		const marked = () =>
			document.querySelector("[aria-selected=true]")?.textContent;
		press("Tue31");
		expect(dateChanged).toHaveBeenLastCalledWith("2026-03-31");
		expect(marked()).toContain("31");
		expect(
			document.querySelectorAll("[aria-label='Choose a day']"),
		).toHaveLength(isPopup ? 0 : 1);
		pass(3000);
		expect(scrollOff).toHaveBeenCalledTimes(isPopup ? 1 : 0);
		pass(24 * HOUR);
		pass(24 * HOUR);
		expect(marked()).toBe("اليوم01");
	},
);
