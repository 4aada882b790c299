/** What a caller may set on a drawing. */
export interface Paint {
	fill?: string;
	stroke?: string;
	strokeWidth?: number | string;
	fillRule?: string;
}

const own = (group: string, attribute: string) =>
	new RegExp(`\\s${attribute}="([^"]*)"`).exec(group)?.[1];

/**
 * Gives a drawing its caller's paint, which takes the place of what the outermost group sets;
 * parts with a paint of their own keep it. Lines drawn in `currentColor` follow the colour that
 * the outermost group has, or is given, as its fill or stroke.
 */
export function painted(
	svg: string,
	{ fill, stroke, strokeWidth, fillRule }: Paint,
) {
	const given = Object.entries({
		fill,
		stroke,
		"stroke-width": strokeWidth,
		"fill-rule": fillRule,
	}).filter(([, value]) => value !== undefined);
	const lines = svg.includes("currentColor");
	if (!given.length && !lines) return svg;

	const hasGroup = svg.startsWith("<g") && /[\s>]/.test(svg[2]);
	const end = hasGroup ? svg.indexOf(">") + 1 : 0;
	let group = hasGroup ? svg.slice(0, end) : "<g>";
	const ink =
		fill ??
		stroke ??
		[own(group, "fill"), own(group, "stroke")].find(
			(colour) => colour && colour !== "none",
		) ??
		// Phones take an open colour for none.
		"black";
	for (const [attribute, value] of given) {
		group = group
			.replace(new RegExp(`\\s${attribute}="[^"]*"`), "")
			.replace("<g", `<g ${attribute}="${value}"`);
	}
	const inside = svg.slice(end);
	return `${group}${inside.replaceAll("currentColor", ink)}${hasGroup ? "" : "</g>"}`;
}
