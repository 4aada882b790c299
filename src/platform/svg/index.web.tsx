import { useId, useMemo } from "react";
import { unstable_createElement as createElement } from "react-native-web";
import type { DrawingProps } from "./props";

/** Draws the inside of an SVG picture, given as text. */
export function Drawing({ svg, viewBox, ...rest }: DrawingProps) {
	const id = useId();
	// React draws a new object anew, and a press is lost when what it began on has gone.
	const inside = useMemo(
		() => ({
			// Names inside a drawing hold for the whole page, so each drawn picture gets its own.
			__html: svg.includes("url(#")
				? svg.replace(/id="|url\(#/g, (mark) => mark + id)
				: svg,
		}),
		[svg, id],
	);
	return createElement("svg", {
		viewBox,
		...rest,
		"aria-hidden": true,
		dangerouslySetInnerHTML: inside,
	});
}
