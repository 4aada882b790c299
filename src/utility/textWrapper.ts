import { isRTL } from "../platform/direction";

/** Cuts a long text and marks the cut, where the line of the app's language ends. */
export function textWrapper(
	text: string | undefined,
	longest: number,
): string | undefined {
	if (!text) return undefined;
	if (text.length <= longest) return text;
	const start = text.slice(0, longest);
	return isRTL ? `..${start}` : `${start}..`;
}
