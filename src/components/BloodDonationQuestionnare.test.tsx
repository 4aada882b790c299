import { act } from "react";
import { afterEach, expect, test, vi } from "vitest";
import { draw, find, press, text } from "../../tests/drawn";
import { stores } from "../stores";
import { BloodDonationQuestionnare } from "./BloodDonationQuestionnare";

const { bookings } = stores;
const quest = ["a", "b", "c"].map((id) => ({ id, name: `Question ${id}` }));
const patient = { rel_id: "7", fn: "Huda" };

afterEach(() => {
	vi.restoreAllMocks();
});

test.each([
	["may", 1000],
	["may not", 1001],
])("who %s give blood is told so, by the answers alone", async (_, status) => {
	const loads = vi
		.spyOn(bookings, "getBloodQuestionList")
		.mockResolvedValueOnce({ status: 3000, error: true, message: "Offline" })
		.mockResolvedValue({
			status: 1000,
			error: false,
			response: { title: "Can you?", quest },
		});
	const saves = vi
		.spyOn(bookings, "saveBloodQuestionnaire")
		.mockResolvedValueOnce({ status: 3000, error: true, message: "Offline" })
		.mockResolvedValue({
			status,
			error: false,
			response: { title: "Verdict" },
		});
	const onContinue = vi.fn();
	const closeModel = vi.fn();
	await act(async () =>
		draw(
			<BloodDonationQuestionnare
				selectedPatient={patient}
				onContinue={onContinue}
				closeModel={closeModel}
			/>,
		),
	);
	expect(text()).toContain("Offline");
	await act(async () => find("Try again").click());
	expect(loads).toHaveBeenCalledTimes(2);

	const answer = (index: number, name: string) =>
		act(() =>
			[...document.querySelectorAll<HTMLElement>("[role=radiogroup]")][index]
				.querySelectorAll<HTMLElement>("[role=radio]")
				[name === "Yes" ? 0 : 1].click(),
		);
	answer(0, "Yes");
	answer(1, "Yes");
	answer(1, "No");
	press("Done");
	expect(saves).not.toHaveBeenCalled();
	answer(2, "Yes");
	// A failure costs nothing but another press.
	await act(async () => find("Done").click());
	await act(async () => find("Done").click());
	expect(saves).toHaveBeenLastCalledWith({ a: true, b: false, c: true });
	expect(text()).toContain("Verdict");
	expect(onContinue).not.toHaveBeenCalled();

	press("OK");
	const answered = {
		...patient,
		questionnaires: { a: true, b: false, c: true },
	};
	if (status === 1000) {
		expect(onContinue).toHaveBeenCalledWith(answered);
		expect(closeModel).not.toHaveBeenCalled();
	} else {
		expect(closeModel).toHaveBeenCalledWith(false, answered);
		expect(onContinue).not.toHaveBeenCalled();
	}
});
