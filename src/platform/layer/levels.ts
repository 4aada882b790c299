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

interface Laid {
	level: Level;
	/** Its turn among those of its level; the latest unless given. */
	turn?: number;
}

/** Puts something above all that lies as high or lower. What was away for a while finds its place again. */
export function lay<Thing extends Laid>(things: Thing[], thing: Thing) {
	const { level, turn = Number.POSITIVE_INFINITY } = thing;
	const below = things.findLastIndex((other) =>
		other.level === level
			? (other.turn ?? 0) <= turn
			: levels[other.level] <= levels[level],
	);
	return things.toSpliced(below + 1, 0, thing);
}
