/**
 * One named vector drawing: the inside of an SVG picture, and its coordinate box.
 *
 * A caller's fill or stroke takes the place of the one on the outermost group. So what screens
 * recolour has one group around it that carries the paint; its lines are drawn with
 * `stroke="currentColor"`, which is that group's colour.
 */
export interface IconEntry {
	svg: string;
	viewBox: string;
}

export type IconTable = Record<string, IconEntry>;

/** Names are compared exactly, and a table's inherited properties are no names. */
export const entryOf = (table: IconTable, name = ""): IconEntry | undefined =>
	Object.hasOwn(table, name) ? table[name] : undefined;
