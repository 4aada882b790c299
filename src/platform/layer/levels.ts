/**
 * What lies above what, from the pages up. A call lies below the sheets that it
 * opens itself; the pages' own sheets are away while it fills the window. A call that
 * rings on while someone writes can be taken over any sheet.
 */
export const levels = {
	page: 0,
	call: 70,
	sheet: 80,
	ringer: 85,
	offline: 90,
	session: 100,
	pause: 200,
};
export type Level = keyof typeof levels;

/** Puts something above all that lies as high or lower. */
export function lay<Thing extends { level: Level }>(
	things: Thing[],
	thing: Thing,
) {
	const below = things.findLastIndex(
		({ level }) => levels[level] <= levels[thing.level],
	);
	return things.toSpliced(below + 1, 0, thing);
}
