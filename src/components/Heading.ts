import { createContext, useRef } from "react";
import type { Text } from "react-native";

const nowhere = (_text: Text | null): undefined | (() => void) => undefined;

/** Where the headings of a sheet or notice make themselves known. */
export const Heading = createContext(nowhere);

/** The first heading of what stands inside, from which screen readers go on reading, and what to provide for it. */
export function useHeading() {
	const first = useRef<Text>(undefined);
	const found = useRef<typeof nowhere>((text) => {
		if (!text || first.current) return;
		first.current = text;
		return () => {
			first.current = undefined;
		};
	}).current;
	return [first, found] as const;
}
