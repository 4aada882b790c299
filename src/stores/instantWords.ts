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

/**
 * One page of a request follows another, and takes over what could not be stored. So does
 * the one that the same person opens after their session has ended; nobody else finds it.
 */
export function wordsFor(
	uid: string | undefined,
	apnt_id: string,
): InstantWords {
	// The number comes from an address, a booking or a list: not all of them send a text.
	const key = `${uid} ${apnt_id}`;
	const words = all.get(key) ?? createWords();
	all.set(key, words);
	return words;
}
