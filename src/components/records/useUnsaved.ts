import { useEffect, useState } from "react";
import { useDraft } from "../../stores/useDraft";

interface Unsaved<T> {
	typed?: T;
	hold: (typed: T) => void;
}

/**
 * For a page with a form about one patient, which stands only while someone is signed in.
 * What an ended session kept from being saved comes back to the same person, about the same patient.
 */
export function useUnsaved<T>(form: string, subject?: string): Unsaved<T> {
	const [held, setHeld] = useDraft<{ subject?: string; typed?: T }>(
		form,
		() => ({}),
	);
	return {
		typed: held.subject === subject ? held.typed : undefined,
		hold: (typed) => setHeld({ subject, typed }),
	};
}

/** The state of that form. */
export function useUnsavedState<T>(
	{ typed, hold }: Unsaved<T>,
	begin: () => T,
) {
	const [state, setState] = useState(() => typed ?? begin());
	// biome-ignore lint/correctness/useExhaustiveDependencies: held with each change
	useEffect(() => hold(state), [state]);
	return [state, setState] as const;
}
