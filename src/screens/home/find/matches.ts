import { isRTL } from "../../../platform/direction";
import { typedPattern } from "../../../utility/typedText";

/** Where a match counts in texts that run from the right: anywhere, or at the start of a word. */
export type MatchRule = "anywhere" | "wordStart";

const before: Record<MatchRule, string> = {
	anywhere: "",
	wordStart: "(?<=^|\\s)",
};

/**
 * Cuts a text at what was typed: every second piece is a match. From the left, only
 * the beginnings of words count.
 */
export function cutAtMatches(
	text: string,
	query: string,
	rule: MatchRule,
	rightToLeft = isRTL,
): string[] {
	if (!query) return [text];
	const place = rightToLeft ? before[rule] : "\\b";
	return text.split(new RegExp(`(${place}${typedPattern(query)})`, "gi"));
}
