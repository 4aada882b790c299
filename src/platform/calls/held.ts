/*
 * Keeps one value outside React and redraws the components that follow it through use, while get
 * reads it without subscribing.
 */
import { useSyncExternalStore } from "react";

/** Something that a service knows and its pictures follow. */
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
		// React compares by identity: changing the value in place redraws nothing.
		use: () => useSyncExternalStore(subscribe, () => value),
	};
}
