import { SvgXml } from "react-native-svg";
import type { DrawingProps } from "./props";

/** Draws the inside of an SVG picture, given as text. */
export function Drawing({ svg, viewBox, ...rest }: DrawingProps) {
	return <SvgXml xml={`<svg viewBox="${viewBox}">${svg}</svg>`} {...rest} />;
}
