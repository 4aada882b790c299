import { useSyncExternalStore } from "react";

/** A value outside of React, and the views that follow it. */
export function held<T>(value: T) {
	const listeners = new Set<() => void>();
	const subscribe = (listener: () => void) => {
		listeners.add(listener);
		return () => {
			listeners.delete(listener);
		};
	};
	return {
		get: () => value,
		set(next: T) {
			value = next;
			for (const listener of listeners) listener();
		},
		use: () => useSyncExternalStore(subscribe, () => value),
		/** Draws again only for another answer. */
		useAnswer: <Answer extends string | number | boolean | undefined>(
			ask: (value: T) => Answer,
		) => useSyncExternalStore(subscribe, () => ask(value)),
	};
}
