import { NavigationContext } from "@react-navigation/native";
import { act } from "react";
import { expect, test, vi } from "vitest";
import { draw, pass, press, text } from "../../../tests/drawn";
import { stores } from "../../stores";
import { DashboardSessionModal } from "./DashboardSessionModal";
import { SessionScheduleModal } from "./SessionScheduleModal";

const { appointments, bookings } = stores;
const slots = [
	{ slt_id: "1", strt_tym: "08:00", end_tym: "08:30", available: false },
	{ slt_id: "2", strt_tym: "09:00", end_tym: "09:30" },
];
const session = { sub_id: "s1", utid: "3", eid: "e1", gnd: "F" };

function serve() {
	const selectDate = vi
		.spyOn(bookings, "selectDate")
		.mockResolvedValue({ status: true, error: false, response: slots });
	let answer = (_answer: { status: boolean; error: boolean }) => {};
	const bookSlots = vi.spyOn(bookings, "bookSlots").mockImplementation(
		() =>
			new Promise((resolve) => {
				answer = resolve as never;
			}),
	);
	return {
		selectDate,
		bookSlots,
		answer: (error: boolean) =>
			act(async () => answer({ status: !error, error })),
	};
}

test("a tap on a free time books the next visit, once, and stays for a refusal", async () => {
	vi.setSystemTime(new Date(2026, 2, 30, 10));
	const { selectDate, bookSlots, answer } = serve();
	const closeModel = vi.fn();
	const navigate = vi.fn();
	const navigation = {
		navigate,
		isFocused: () => true,
		addListener: () => () => undefined,
	} as never;
	await act(async () =>
		draw(
			<NavigationContext value={navigation}>
				<DashboardSessionModal
					sessionData={session}
					closeModel={closeModel}
					navigation={navigation}
				/>
			</NavigationContext>,
		),
	);
	const date = "2026-03-30";
	expect(selectDate).toHaveBeenCalledWith(
		{ date, ...session, utid: undefined },
		"3",
	);
	press("08:00 AM");
	expect(bookSlots).not.toHaveBeenCalled();
	press("09:00 AM");
	press("09:00 AM");
	expect(bookSlots.mock.calls).toEqual([
		[{ date, strt_tym: "09:00", end_tym: "09:30", sub_id: "s1" }, "3"],
	]);
	await answer(true);
	expect(closeModel).not.toHaveBeenCalled();
	press("09:00 AM");
	await answer(false);
	pass(1);
	expect(navigate.mock.calls[0][0]).toBe("UpcomingScreen");
	expect(closeModel).toHaveBeenCalledOnce();
});

test("whoever has waited is offered days from today on; the sheet stays until its booking is answered", async () => {
	vi.setSystemTime(new Date(2026, 2, 30, 10));
	const { selectDate, answer } = serve();
	const onclose = vi.fn();
	await act(async () =>
		draw(
			<SessionScheduleModal
				isVisible
				empDetail={session}
				bookFromDate="2026-02-01"
				onclose={onclose}
			/>,
		),
	);
	expect(selectDate.mock.calls.at(-1)?.[0]).toMatchObject({
		date: "2026-03-30",
	});
	expect(text()).not.toContain("08:00");
	press("09:00 AM");
	press("Confirm");
	act(() => {
		document.querySelector<HTMLElement>("[aria-label=Back]")?.click();
	});
	expect(onclose).not.toHaveBeenCalled();
	await answer(true);
	expect(onclose).toHaveBeenCalledOnce();
});

test("a sheet that is looked at again the next day no longer offers the day before", async () => {
	vi.setSystemTime(new Date(2026, 2, 30, 15));
	const { selectDate, bookSlots } = serve();
	bookSlots.mockClear();
	await act(async () =>
		draw(
			<SessionScheduleModal isVisible empDetail={session} onclose={vi.fn()} />,
		),
	);
	press("09:00 AM");
	vi.setSystemTime(new Date(2026, 2, 31, 8));
	await act(async () => {
		document.dispatchEvent(new Event("visibilitychange"));
	});
	const date = "2026-03-31";
	expect(selectDate.mock.calls.at(-1)?.[0]).toMatchObject({ date });
	// A time of the day that has passed is chosen no longer.
	press("Confirm");
	expect(bookSlots).not.toHaveBeenCalled();
	press("09:00 AM");
	press("Confirm");
	expect(bookSlots.mock.calls).toMatchObject([[{ date }, "3"]]);
});

test("a visit that was booked unheard is not booked again, though the sheet was closed meanwhile", async () => {
	vi.setSystemTime(new Date(2026, 2, 30, 10));
	const { bookSlots } = serve();
	const lost = { status: false, error: true, unanswered: true };
	bookSlots.mockReset().mockResolvedValue(lost as never);
	const visits = vi.fn();
	Object.assign(appointments, { getMultiPatientAppointments: visits });
	const confirm = async () => {
		const sheet = (
			<SessionScheduleModal isVisible empDetail={session} onclose={vi.fn()} />
		);
		await act(async () => draw(sheet));
		press("09:00 AM");
		await act(async () => press("Confirm"));
	};
	visits.mockResolvedValue({ error: true });
	await confirm();
	const visit = { status: 0, date: "2026-03-30", slt_tym: "09:00", eid: "e1" };
	visits.mockResolvedValue({ error: false, response: [visit] });
	await confirm();
	expect(bookSlots).toHaveBeenCalledOnce();
});
