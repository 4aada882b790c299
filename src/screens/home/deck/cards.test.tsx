/*
 * Draws cards and a timer, moves the faked clock and compares the text that is then visible. pass
 * takes milliseconds, and text runs the pieces together without a separator, hence expectations
 * such as "Dr. KhalidJoin". Within a test the steps build on each other: each pass starts from the
 * moment that the one before it reached.
 */
import { expect, test, vi } from "vitest";
import { draw, pass, text } from "../../../../tests/drawn";
import { Timer } from "../../../components/Timer";
import { stores } from "../../../stores";
import { CardStack } from "./CardStack";
import { InsuranceReferralCard } from "./InsuranceReferralCard";
import { OngoingAppointmentCard } from "./OngoingAppointmentCard";

const MINUTE = 60_000;

test("a consultation is counted down, joined and closed by the clock alone", () => {
	// Has to be set before drawing, as the card hands it to the clock.
	stores.authentication.timestamp = 600;
	vi.setSystemTime("2026-12-22T06:00:00Z");
	// Nine o'clock in Riyadh.
	const item = {
		stid: "ST1",
		status: 0,
		date: "2026-12-22",
		slt_tym: "10:30",
		chat_label: "Join",
		dr_name: "Dr. Khalid",
	};
	draw(<OngoingAppointmentCard item={item} />);
	// At nine the slot is ninety minutes away, too early to count. The dot after "Today" matches
	// whichever comma the language uses.
	expect(text()).toMatch(/^Dr. KhalidToday. 10:30 AM$/);
	// Now it is 09:31, which leaves 59 minutes.
	pass(31 * MINUTE);
	expect(text()).toBe("Dr. KhalidStarts in59:00");
	pass(1000);
	expect(text()).toContain("58:59");
	// From 09:31:01 this leads to 10:30:01, just after the start.
	pass(59 * MINUTE);
	expect(text()).toBe("Dr. KhalidJoin");
	// At 10:41:01 joining is over, and the day and time return.
	pass(11 * MINUTE);
	expect(text()).toMatch(/^Dr. KhalidToday. 10:30 AM$/);
});

// The last row has the same status as the first; only is_insurance makes the difference.
test.each([
	["is awaited", { insStatusCode: 1, is_insurance: true }, "Details"],
	["is there in part", { insStatusCode: 2, is_insurance: true }, "Book now"],
	["is there", { insStatusCode: 3, is_insurance: true }, "Book now"],
	["is not needed", { insStatusCode: 1, is_insurance: false }, "Book now"],
])("an approval that %s offers: %s", (_, referral, button) => {
	const nothing = () => {};
	draw(
		<InsuranceReferralCard
			pendingData={referral}
			refferalModal={nothing}
			bookNowBtn={nothing}
			detailsBtn={nothing}
		/>,
	);
	// The referrals carry no texts, so the button's title is all there is.
	expect(text()).toBe(button);
});

// The third number is the wait in seconds. A timer of 0:00 still takes one second.
test.each([
	[0, 0, 1],
	[0, 2, 2],
	[1, 0, 60],
])(
	"a timer of %i:%i calls back after %i seconds, once",
	(minutes, seconds, after) => {
		const callback = vi.fn();
		draw(
			<Timer
				initialMinute={minutes}
				initialSeconds={seconds}
				callback={callback}
			/>,
		);
		// One millisecond too early nothing may have happened yet.
		pass(after * 1000 - 1);
		expect(callback).not.toHaveBeenCalled();
		pass(1);
		expect(callback).toHaveBeenCalledTimes(1);
		pass(5000);
		expect(callback).toHaveBeenCalledTimes(1);
		expect(text()).toBe("- 00:00");
	},
);

test("a card that cannot be drawn is empty, until it comes with something else", () => {
	// React logs an error thrown while drawing; this keeps the expected one out of the output.
	vi.spyOn(console, "error").mockImplementation(() => {});
	const stack = (first: { id: string; steps?: string[] }) =>
		draw(
			<CardStack
				cards={[first, { id: "b", steps: ["On the way"] }]}
				keyOf={({ id }) => id}
				index={0}
				cardHeight={100}
				onGrab={() => {}}
				onForward={() => {}}
				onBackward={() => {}}
				renderCard={drawSteps}
			/>,
		);
	// The cast hides missing steps from the type checker, so that join throws on the first card as
	// the test needs.
	const drawSteps = ({ steps }: { steps?: string[] }) =>
		(steps as string[]).join(", ");
	stack({ id: "a" });
	expect(text()).toBe("On the way");
	// The id is the same as before; only the steps are new.
	stack({ id: "a", steps: ["At the door"] });
	expect(text()).toBe("At the doorOn the way");
	vi.restoreAllMocks();
});
