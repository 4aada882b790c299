import type { Level } from "../layer/levels";
import { pressBack, takeBack } from "./takers";

if (typeof window !== "undefined") {
	// A text field lets no key through to what is around it, so this listens before the field does.
	window.addEventListener(
		"keydown",
		(event) => {
			if (event.key === "Escape") pressBack();
		},
		true,
	);
}

/** The Escape key stands in for a phone's back press. The uppermost taker goes first, then the latest. */
export const onBack: (
	handler: () => void,
	level?: Level,
	turn?: number,
) => () => void = takeBack;
