import { useId } from "react";
import { unstable_createElement as createElement } from "react-native-web";
import type { DrawingProps } from "./props";

/** Draws the inside of an SVG picture, given as text. */
export function Drawing({ svg, viewBox, ...rest }: DrawingProps) {
	const id = useId();
	// Names inside a drawing hold for the whole page, so each drawn picture gets its own.
	const inside = svg.includes("url(#")
		? svg.replace(/id="|url\(#/g, (mark) => mark + id)
		: svg;
	return createElement("svg", {
		viewBox,
		...rest,
		"aria-hidden": true,
		dangerouslySetInnerHTML: { __html: inside },
	});
}
