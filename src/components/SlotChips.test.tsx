import { expect, test, vi } from "vitest";
import { draw, text } from "../../tests/drawn";
import { SlotRow } from "./SlotChips";

/** "-" stands for a taken time, "+" for a free one; they begin at eight. */
const slots = (times: string) =>
	[...times].map((sign, index) => ({
		slt_id: `${index}`,
		strt_tym: `${String(8 + index).padStart(2, "0")}:00`,
		end_tym: "",
		available: sign === "+",
	}));

test.each([
	["the first free time comes first", "--+-+", "", "10:00 AM11:00 AM12:00 PM"],
	["a full day gives way to the next", "---", "+", "No free times on this day"],
	[
		"a full day without a next one says so",
		"--",
		"",
		"No free times on this day",
	],
])("%s", (_, own, next, expected) => {
	draw(
		<SlotRow
			slots={slots(own)}
			nextSlots={slots(next)}
			nextLabel="Tomorrow"
			onPress={() => undefined}
		/>,
	);
	expect(text()).toBe(expected + (next && "Tomorrow08:00 AM"));
});

test("where many times fit side by side, more are drawn than fit", () => {
	const width = vi.spyOn(document.body, "clientWidth", "get");
	width.mockReturnValue(800);
	draw(<SlotRow slots={slots("+".repeat(12))} onPress={() => undefined} />);
	width.mockRestore();
	expect(text().match(/:00/g)?.length).toBeGreaterThan(800 / 100);
});
