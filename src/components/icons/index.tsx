import type { StyleProp, ViewStyle } from "react-native";
import { View } from "react-native";
import { Drawing } from "../../platform/svg";
import { entryOf, type IconEntry } from "./entry";
import { ExtraIconSet } from "./extraIconSet";
import { findIcon } from "./iconSet";
import { logo } from "./logo";
import { type Paint, painted } from "./paint";

export interface IconProps extends Paint {
	name?: string;
	width?: number | string;
	height?: number | string;
	style?: StyleProp<ViewStyle>;
}

/** Sizes come as numbers, as texts that hold a number, and as shares of the holder. */
const length = (size: number | string) =>
	(String(size).endsWith("%") ? size : Number(size)) as number | `${number}%`;

function draw(
	entry: IconEntry | undefined,
	{ name: _, width, height, style, ...paint }: IconProps,
) {
	const [, , boxWidth, boxHeight] = (entry?.viewBox ?? "0 0 0 0").split(" ");
	const size = {
		width: length(width ?? boxWidth),
		height: length(height ?? boxHeight),
	};
	// A name that the table lacks leaves its place empty.
	if (!entry) return <View style={[size, style]} />;
	return (
		<Drawing
			svg={painted(entry.svg, paint)}
			viewBox={entry.viewBox}
			style={style}
			{...size}
		/>
	);
}

/** Draws an icon of the main table by its name. */
export const IKON = (props: IconProps) => draw(findIcon(props.name), props);

/** The same over the smaller table. The first page needs only the logo of it. */
export const TalvoIcon = (props: IconProps) =>
	draw(entryOf(logo, props.name) ?? entryOf(ExtraIconSet, props.name), props);
