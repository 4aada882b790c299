/** One named vector drawing: the inside of an SVG picture, and its coordinate box. */
export interface IconEntry {
	svg: string;
	viewBox: string;
}

export type IconTable = Record<string, IconEntry>;
