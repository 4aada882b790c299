/** Chosen places in a list whose first entry stands for all the others. */
export function toggleReason(
	chosen: readonly boolean[],
	at: number,
): boolean[] {
	if (at === 0) return chosen.map(() => !chosen[0]);
	const next = chosen.map((one, index) => (index === at ? !one : one));
	next[0] = next.slice(1).every(Boolean);
	return next;
}
