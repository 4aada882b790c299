import { useEffect } from "react";
import { announce } from ".";

/** For a text that appears by itself, and must not be missed by who cannot see it. */
export function useAnnounced(text?: string | false | null) {
	useEffect(() => {
		if (text) announce(text);
	}, [text]);
}
