import { act, createRef } from "react";
import { expect, test, vi } from "vitest";
import { draw, pass, press, text } from "../../../tests/drawn";
import { DateStrip, type DateStripHandle } from "./DateStrip";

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
