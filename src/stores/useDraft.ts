import { useEffect, useRef, useState } from "react";
import { useStores } from "./context";

/** What stood in a form when the session ended under it, and whose it is. */
const interrupted = new Map<string, { uid: string; typed: unknown }>();

/**
 * The state of a form, for an `observer`. Signing in again closes the screens
 * that were open; whoever then comes back to the form finds what they had typed.
 */
export function useDraft<T>(form: string, begin: () => T) {
	const { authentication } = useStores();
	const uid = authentication.personalData?.uid;
	const [draft, setDraft] = useState<T>(() => {
		const kept = interrupted.get(form);
		interrupted.delete(form);
		return kept && kept.uid === uid ? (kept.typed as T) : begin();
	});
	const latest = useRef({ owner: uid, draft, sessionEnded: false }).current;
	latest.draft = draft;
	if (!uid) latest.sessionEnded = true;

	useEffect(
		() => () => {
			if (latest.sessionEnded && latest.owner)
				interrupted.set(form, { uid: latest.owner, typed: latest.draft });
		},
		[form, latest],
	);
	return [draft, setDraft] as const;
}
