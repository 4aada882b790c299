/*
 * Checks the rating sheet and the rating card by drawing them and pressing what they show. `rate`
 * draws the sheet with props that allow sending, and each test overrides just what it is about.
 * The mocks in `calls` are shared, and nothing in this file resets them, so their counts add up.
 */
import { expect, test, vi } from "vitest";
import { draw, find, pass, press, text } from "../../../tests/drawn";
import { RatingModalView } from "./RatingModalView";
import { RatingView } from "./RatingView";

const calls = {
	closeModal: vi.fn(),
	getSelectedStars: vi.fn(),
	addId: vi.fn(),
	onChangeText: vi.fn(),
	submitRating: vi.fn(),
	navigateToMyAppointments: vi.fn(),
};
const rate = (values = {}) =>
	draw(
		<RatingModalView
			selectService
			feedbackGiven={false}
			commentSectionEnable
			selectedRating={5}
			{...calls}
			{...values}
		/>,
	);

test("a rating is sent once, and only when there is one", () => {
	// Neither no stars nor a missing comment section may send, though the other condition is met
	// each time.
	rate({ selectedRating: 0 });
	press("Send");
	rate({ commentSectionEnable: false });
	press("Send");
	expect(calls.submitRating).not.toHaveBeenCalled();
	rate();
	press("Send");
	pass(1000);
	press("Send");
	expect(calls.submitRating).toHaveBeenCalledOnce();
	rate({ feedbackGiven: true, name: "Sara" });
	expect(text()).toContain("Sara");
	expect(text()).not.toContain("Tell us more");
});

test("an option is ticked by its id, whatever form that has", () => {
	const kind = { id: 3, title: "Kindness" };
	// One id is the number 3 and the other the string "3": a strict comparison would tick nothing.
	rate({
		ratingList: [kind, { id: 4, title: "Explanation" }],
		selectedId: [{ id: "3" }],
	});
	const ticked = (title: string) =>
		find(title).closest("[role=checkbox]")?.getAttribute("aria-checked");
	expect([ticked("Kindness"), ticked("Explanation")]).toEqual([
		"true",
		"false",
	]);
	press("Kindness");
	expect(calls.addId).toHaveBeenCalledWith(kind);
});

test("given stars can only be read", () => {
	const open = vi.fn();
	draw(<RatingView isRated rating={4} onRatingPress={open} />);
	press("Your rating");
	expect(document.querySelectorAll("[role=button]")).toHaveLength(0);
	expect(open).not.toHaveBeenCalled();
});
