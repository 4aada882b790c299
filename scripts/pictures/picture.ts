/** What a picture is drawn from. Sizes are in points, as screens ask for them. */
export interface Picture {
	size: [width: number, height: number];
	/** Pixels to a point; 2 unless the picture is small. */
	scale?: number;
	svg: string;
	/** A moving picture draws itself for each moment from 0 to 1. */
	frames?: {
		count: number;
		milliseconds: number;
		draw(moment: number): string;
	};
}

export type Pictures = Record<string, Omit<Picture, "svg"> & { svg?: string }>;

let cuts = 0;
/** Shows only what lies inside an outline. */
export const cut = (outline: string, inside: string) => {
	const id = `cut${cuts++}`;
	return `<defs><clipPath id="${id}">${outline}</clipPath></defs><g clip-path="url(#${id})">${inside}</g>`;
};

/** People who look out of a round window, their heads above its rim. */
export const window = (x: number, y: number, radius: number, inside: string) =>
	cut(
		`<path d="M${x - radius}-200V${y}a${radius} ${radius} 0 0 0 ${2 * radius} 0V-200z"/>`,
		inside,
	);
