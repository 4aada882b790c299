/** The colours that all pictures share. */
export const ink = {
	navy: "#00315E",
	blue: "#26A9E0",
	deep: "#137FB8",
	light: "#A9DDF4",
	pale: "#D3EEF9",
	sky: "#EAF7FC",
	green: "#4FE765",
	leaf: "#19BA8A",
	mint: "#D6F8DC",
	white: "#FFFFFF",
	grey: "#C3D5E2",
	mist: "#E3EDF4",
	sand: "#F7E2CB",
	sun: "#FFC65C",
	coral: "#FF8874",
	red: "#E5484D",
	night: "#23304A",
};

/** Moves and scales a piece into a picture. */
export const at = (x: number, y: number, piece: string, scale = 1, turn = 0) =>
	`<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ""}${scale === 1 ? "" : ` scale(${scale})`}">${piece}</g>`;

/**
 * Scaling by -1 throws the piece to the left of zero, and the move by its width brings it back.
 * With a width of 100, a point at x 10 goes to -10 and then to 90.
 */
export const mirrored = (width: number, piece: string) =>
	`<g transform="translate(${width} 0) scale(-1 1)">${piece}</g>`;

/**
 * An open path would be filled with black by default, hence the fill of none. Attributes in the
 * last argument must not repeat those already written, as XML allows each only once.
 */
export const line = (d: string, colour: string, width: number, more = "") =>
	`<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

export const shape = (d: string, fill: string, more = "") =>
	`<path d="${d}" fill="${fill}" ${more}/>`;

export const box = (
	x: number,
	y: number,
	width: number,
	height: number,
	radius: number,
	fill: string,
	more = "",
) =>
	`<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${more}/>`;

export const disc = (
	x: number,
	y: number,
	radius: number,
	fill: string,
	more = "",
) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;

/**
 * Shared by all callers of blend in the run, so two gradients within one picture get different
 * ids.
 */
let gradients = 0;
/** A gradient between two colours; gives its definition and the paint that names it. */
export function blend(from: string, to: string, direction = "0 0 1 1") {
	const id = `blend${gradients++}`;
	// Needs four numbers with single spaces between them; a double space would give an empty piece
	// and shift the rest.
	const [x1, y1, x2, y2] = direction.split(" ");
	return {
		defs: `<defs><linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>`,
		paint: `url(#${id})`,
	};
}
