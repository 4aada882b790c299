import { expect, test } from "vitest";
import { stores } from "../../stores";
import { severalPatients } from "./severalPatients";
import { checkoutState } from "./state";

test("what was taken out of a visit stays out when its people are asked for again", async () => {
	const note = "https://files.example/note.aac";
	stores.bookings.setSelectedLabtechPatientList([
		{ rel_id: "0", reason: "Fever", voice_note: note },
	]);
	const state = checkoutState(stores);
	const several = severalPatients(state, stores, {
		emptied() {},
		failed() {},
	});
	await several.getPatientList();
	expect([state.aboutSymptom, state.voiceNoteUrl]).toEqual(["Fever", note]);

	state.aboutSymptom = "";
	state.voiceNoteUrl = "";
	await several.getPatientList(true);
	expect([state.aboutSymptom, state.voiceNoteUrl]).toEqual(["", ""]);
});
