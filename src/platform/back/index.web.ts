const takers: (() => void)[] = [];

if (typeof window !== "undefined") {
	// A text field lets no key through to what is around it, so this listens before the field does.
	window.addEventListener(
		"keydown",
		(event) => {
			if (event.key === "Escape") takers.at(-1)?.();
		},
		true,
	);
}

/** The Escape key stands in for a phone's back press. The latest taker goes first. */
export function onBack(handler: () => void): () => void {
	takers.push(handler);
	return () => {
		takers.splice(takers.lastIndexOf(handler), 1);
	};
}
