import { makeAutoObservable } from "mobx";
import { newNote } from "./common";
import { turns } from "./flow";

/** A written note, the recorded one, or that one of them goes. */
export type Reason = [skipUpload: boolean, isText: boolean, text: string];

/** What someone has written or said for a doctor whom they have asked for. */
const createWords = () =>
	makeAutoObservable(
		{
			/** What was said, until the servers have it. */
			note: newNote(),
			/** What they do not have yet. */
			unsent: {} as { text?: Reason; note?: Reason },
			/** How much of it is on its way. */
			sending: 0,
			/** The recording that is being sent. */
			uploading: "",
			told: { text: turns(), note: turns() },
			/** Reads the request again on whichever of its pages was opened last. */
			reload: async (): Promise<unknown> => undefined,
		},
		{ told: false, reload: false },
	);
export type InstantWords = ReturnType<typeof createWords>;

const all = new Map<string, InstantWords>();

/** One page of a request follows another, and takes over what could not be stored. */
export function wordsFor(apnt_id: string): InstantWords {
	// It comes from an address, from a booking or from a list: not all of them send a text.
	const id = String(apnt_id);
	const words = all.get(id) ?? createWords();
	all.set(id, words);
	return words;
}

/** A page may still be open under the sign-in. */
export function forgetWords() {
	for (const words of all.values()) {
		words.told.text();
		words.told.note();
		Object.assign(words, { note: newNote(), unsent: {} });
	}
}
