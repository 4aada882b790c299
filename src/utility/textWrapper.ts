/** Cuts a long text and marks the cut, where the text goes on. */
export function textWrapper(
	text: string | undefined,
	longest: number,
): string | undefined {
	if (!text) return undefined;
	return text.length <= longest ? text : `${text.slice(0, longest)}..`;
}
