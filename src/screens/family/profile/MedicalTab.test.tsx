/*
 * Draws the medical tab with two questions answered yes, types into the sheet of one, leaves it,
 * opens the other and saves. The store's save method is replaced by a spy, whose first argument
 * shows what would have been sent.
 */
import { act } from "react";
import { expect, test, vi } from "vitest";
import { draw, press } from "../../../../tests/drawn";
import { stores } from "../../../stores";
import { getString } from "../../../utility/language";
import { groups } from "../../../utility/medicalHistory";
import { MedicalTab } from "./MedicalTab";

const typeInto = (input: HTMLInputElement, text: string) =>
	act(() => {
		// React puts its own value property on the input to track changes. Setting through the
		// prototype goes round it, so the event that follows counts as a real change.
		Object.getOwnPropertyDescriptor(
			HTMLInputElement.prototype,
			"value",
		)?.set?.call(input, text);
		input.dispatchEvent(new Event("input", { bubbles: true }));
	});

test("what is typed into one question's sheet counts there, however it is left, and nowhere else", async () => {
	const { authentication } = stores;
	// One question for each group, in the groups' order, because the tab pairs them by index.
	authentication.masterData = {
		medical: groups.map(({ answer }) => ({
			title: `${answer}?`,
			subtext: answer,
			list: [],
		})),
	};
	const save = vi
		.spyOn(authentication, "upDatePersonalDetails")
		.mockResolvedValue({ error: false });
	draw(
		<MedicalTab
			medicalDetails={{ have_allergy: true, have_injury: true }}
			relationId="7"
		/>,
	);
	const add = (index: number) =>
		act(() =>
			[...document.querySelectorAll<HTMLElement>("[role=button]")]
				.filter(({ textContent }) => textContent === getString("add"))
				[index].click(),
		);
	const field = () =>
		document.querySelector("[role=dialog] input") as HTMLInputElement;

	// The injuries come first.
	add(1);
	typeInto(field(), "Penicillin");
	// Beside the sheet.
	await act(async () =>
		document.querySelector<HTMLElement>("[role=dialog] [tabindex]")?.click(),
	);
	add(0);
	expect(field().value).toBe("");
	press(getString("done"));
	await act(async () => press(getString("save")));
	expect(save.mock.calls[0][0]).toMatchObject({
		other_allergies: ["Penicillin"],
	});
	// Pressing done on an empty field must add no entry, not even an empty list.
	expect(save.mock.calls[0][0]).not.toHaveProperty("other_injuries");
});
