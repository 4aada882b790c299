import { act } from "react";
import { AppState } from "react-native";
import { expect, test, vi } from "vitest";
import { draw, pass, press, text } from "../../tests/drawn";
import { Pages } from "../platform/layer/covers";
import { stores } from "../stores";
import { today } from "../utility/calendars";
import { CallStatus } from "../utility/enums";
import { CModal } from "./CModal";
import { CountDown, type CountDownProps } from "./CountDown";
import { Counter } from "./Counter";
import { Cover } from "./Cover";
import { CalendarNative } from "./dates/CalendarNative";
import { ROW } from "./dates/Wheel";
import { NetworkConnection } from "./NetworkConnection";
import { PickerComponent } from "./PickerComponent";
import { Sheet } from "./Sheet";
import { SheetTitle } from "./SheetTitle";

/** What the app's state changes tell their listeners. */
function appStates() {
	const listeners = new Set<(state: "active" | "background") => void>();
	vi.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
		listeners.add(listener as never);
		return { remove: () => listeners.delete(listener as never) } as never;
	});
	return (state: "active" | "background") =>
		act(() => {
			for (const listener of listeners) listener(state);
		});
}

function clock(props: CountDownProps) {
	const onFinish = vi.fn();
	const show = (more: CountDownProps = {}) =>
		draw(
			<CountDown
				timeToShow={["M", "S"]}
				timeLabels={{}}
				showSeparator
				onFinish={onFinish}
				{...props}
				{...more}
			/>,
		);
	show();
	return { onFinish, show };
}

test("the countdown shows each second and ends once", () => {
	const { onFinish, show } = clock({ until: 62 });
	expect(text()).toBe("01:02");
	pass(1000);
	expect(text()).toBe("01:01");
	pass(61_000);
	expect([text(), onFinish.mock.calls.length]).toEqual(["00:00", 1]);
	pass(10_000);
	expect(onFinish).toHaveBeenCalledTimes(1);

	// The same length once more, told apart by its name.
	show({ id: "again" });
	pass(62_000);
	expect(onFinish).toHaveBeenCalledTimes(2);
});

test("a countdown that starts at nothing still ends, once", () => {
	const { onFinish } = clock({ until: -5 });
	pass(5000);
	expect(onFinish).toHaveBeenCalledTimes(1);
});

test("time in the background is taken off the countdown once", () => {
	const turn = appStates();
	const { onFinish } = clock({ until: 100 });
	turn("background");
	pass(30_000);
	expect(text()).toBe("01:40");
	turn("active");
	turn("active");
	expect(text()).toBe("01:10");
	turn("background");
	pass(69_500);
	turn("active");
	expect(onFinish).not.toHaveBeenCalled();
	pass(3000);
	expect([text(), onFinish.mock.calls.length]).toEqual(["00:00", 1]);
});

test("a dialog gives way to a call and comes back with what it held", () => {
	const onClose = vi.fn();
	draw(
		<CModal isVisible onClose={onClose}>
			<input aria-label="note" />
		</CModal>,
	);
	const note = document.querySelector("input") as HTMLInputElement;
	note.value = "half a sentence";
	const dialog = () => document.querySelector("[role=dialog]") as HTMLElement;
	const display = () => getComputedStyle(dialog()).display;
	act(() => {
		stores.videoConsultation.callStatus = CallStatus.CONNECTED;
		stores.videoConsultation.showModals = false;
	});
	expect(display()).toBe("none");
	// A small call leaves the app in use.
	act(() => {
		stores.videoConsultation.isThumbnailView = true;
	});
	expect(display()).not.toBe("none");
	expect(document.querySelector("input")?.value).toBe("half a sentence");
	act(() => stores.videoConsultation.resetCallState());
	act(() => {
		window.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape" }));
	});
	expect(onClose).not.toHaveBeenCalled();
});

test("after a call, what was opened from a sheet is still the one in front", () => {
	const outer = vi.fn();
	const inner = vi.fn();
	const page = (open: boolean) =>
		draw(
			<Sheet visible onClose={outer}>
				<SheetTitle title="Form" />
				<Sheet visible={open} onClose={inner}>
					<SheetTitle title="Country" />
				</Sheet>
			</Sheet>,
		);
	page(false);
	page(true);
	for (const status of [CallStatus.RINGING, CallStatus.DISCONNECTED])
		act(() => {
			stores.videoConsultation.callStatus = status;
		});
	act(() => {
		window.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape" }));
	});
	expect([inner.mock.calls.length, outer.mock.calls.length]).toEqual([1, 0]);
});

test("screen readers stay with what lies uppermost, and begin at its heading", () => {
	const page = (sheet: boolean, notice: boolean) =>
		draw(
			<>
				<Pages role="main" />
				<Sheet visible={sheet}>
					<SheetTitle title="Choose" />
				</Sheet>
				{notice && <Cover level="offline" />}
			</>,
		);
	const read = () =>
		["main", "dialog", "alertdialog"].filter((role) => {
			const found = document.querySelector(`[role=${role}], ${role}`);
			return found && !found.closest("[aria-hidden=true]");
		});
	page(false, false);
	expect(read()).toEqual(["main"]);
	page(true, false);
	pass(500);
	expect(read()).toEqual(["dialog"]);
	expect(document.activeElement?.getAttribute("aria-label")).toBe("Choose");
	page(true, true);
	expect(read()).toEqual(["alertdialog"]);
	page(true, false);
	expect(read()).toEqual(["dialog"]);
	page(false, false);
	expect(read()).toEqual(["main"]);
});

test("after a sheet has closed, the keyboard is where it was; a second sheet leads back there, too", () => {
	const page = (first: boolean, second: boolean, third = false) =>
		draw(
			<>
				<button type="button" aria-label="Open" />
				<Sheet visible={first}>
					<input aria-label="note" />
				</Sheet>
				<Sheet visible={second}>
					<SheetTitle title="Next" />
				</Sheet>
				{third && (
					<Sheet visible>
						<SheetTitle title="Taken away" />
					</Sheet>
				)}
			</>,
		);
	const place = () => document.activeElement?.getAttribute("aria-label");
	page(false, false);
	document.querySelector("button")?.focus();
	page(true, false);
	pass(500);
	document.querySelector("input")?.focus();
	page(false, true);
	pass(500);
	expect(place()).toBe("Next");
	page(false, false);
	pass(500);
	expect(place()).toBe("Open");
	page(false, false, true);
	pass(500);
	expect(place()).toBe("Taken away");
	page(false, false);
	expect(place()).toBe("Open");
});

test("the counter stops at its bounds, asks before nothing is left, and waits for its owner", () => {
	const onChange = vi.fn();
	const showRemoveAlert = vi.fn();
	draw(
		<Counter
			start={1}
			max={2}
			onChange={onChange}
			shouldCountUpdate
			showRemoveAlert={showRemoveAlert}
		/>,
	);
	press("-");
	expect([showRemoveAlert.mock.calls.length, text()]).toEqual([1, "-1+"]);
	press("+");
	press("+");
	expect(onChange.mock.calls).toEqual([[2, "+"]]);

	let proceed = () => {};
	draw(
		<Counter
			start={5}
			onChange={onChange}
			onChangeBefore={(go) => {
				proceed = go;
			}}
		/>,
	);
	press("+");
	press("+");
	expect(text()).toBe("-5+");
	act(() => proceed());
	expect([text(), onChange.mock.calls.length]).toEqual(["-6+", 2]);
});

test("the option field reports a confirmed choice, never a tick alone", () => {
	const picked = vi.fn();
	draw(
		<PickerComponent
			selectLabel="Why?"
			pickerData={[
				{ id: 1, name: "Moved" },
				{ id: 2, name: "Other" },
			]}
			sendPickedItem={picked}
		/>,
	);
	press("Why?");
	press("Done");
	expect(text()).toContain("Please choose one");
	press("Other");
	press("Cancel");
	expect(picked).not.toHaveBeenCalled();
	press("Why?");
	press("Other");
	press("Done");
	expect(picked).toHaveBeenLastCalledWith({ id: 2, name: "Other" });
	press("Other");
	press("Other");
	press("Done");
	expect(picked).toHaveBeenLastCalledWith({ id: "" });
	expect(text()).toContain("Why?");
});

test.each([
	["a prompt opens on today", "Select", [], today],
	["slashes", "07/03/1988", [], () => "1988-03-07"],
	["another day", "07-03-1988", ["21"], () => "1988-03-21"],
	["a shorter month", "31-03-1988", ["فبراير"], () => "1988-02-29"],
	// 18 Rajab 1408, then 18 Shaban.
	["the Hijri wheels", "07-03-1988", ["Hijri", "شعبان"], () => "1988-04-05"],
	[
		"a look at the other calendar keeps the day",
		"07-03-1988",
		["21", "Hijri", "Gregorian"],
		() => "1988-03-21",
	],
])("the date field: %s", (_, newValue, presses, day) => {
	const onDateChange = vi.fn();
	draw(
		<CalendarNative
			newValue={newValue}
			showCalendereType
			onDateChange={onDateChange}
		/>,
	);
	press(newValue.replaceAll("-", "/"));
	pass(500);
	for (const content of presses) press(content);
	pass(500);
	press("Select");
	expect(onDateChange.mock.calls).toEqual([[day()]]);
	expect(document.querySelector("[role=dialog]")).toBeNull();
});

test("a date is taken from wheels that still turn; a short month in passing shortens nothing", () => {
	const onDateChange = vi.fn();
	draw(<CalendarNative newValue="31-01-1988" onDateChange={onDateChange} />);
	press("31/01/1988");
	pass(500);
	const months = document.querySelector("[aria-label=شهر]") as HTMLElement;
	for (const row of [1, 2]) {
		months.scrollTop = row * ROW;
		act(() => void months.dispatchEvent(new Event("scroll")));
		pass(20);
	}
	press("Select");
	expect(onDateChange.mock.calls).toEqual([["1988-03-31"]]);
});

test("the banner stays for as long as there is no connection", async () => {
	vi.useRealTimers();
	const line = vi.spyOn(navigator, "onLine", "get");
	draw(<NetworkConnection />);
	for (const [onLine, said] of [
		[true, ""],
		[false, "No Internet Connection"],
		[true, ""],
	] as const) {
		line.mockReturnValue(onLine);
		window.dispatchEvent(new Event(onLine ? "online" : "offline"));
		await act(() => new Promise((done) => setTimeout(done, 50)));
		expect(text()).toBe(said);
	}
	line.mockRestore();
});
