import { type JsxAST, parse, SvgAst } from "react-native-svg";
import type { DrawingProps } from "./props";

/** By its text: a list draws the same few pictures over and over. */
const parsed = new Map<string, JsxAST | null>();

function read(svg: string) {
	let picture = parsed.get(svg);
	if (picture === undefined) {
		picture = parse(`<svg>${svg}</svg>`);
		parsed.set(svg, picture);
	}
	return picture;
}

/** Draws the inside of an SVG picture, given as text. */
export const Drawing = ({ svg, ...rest }: DrawingProps) => (
	<SvgAst ast={read(svg)} override={rest} />
);
