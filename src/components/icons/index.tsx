import type { StyleProp, ViewStyle } from "react-native";
import { View } from "react-native";
import { Drawing } from "../../platform/svg";
import type { IconTable } from "./entry";
import { ExtraIconSet } from "./extraIconSet";
import { IconSet } from "./iconSet";

export interface IconProps {
	name?: string;
	width?: number | string;
	height?: number | string;
	fill?: string;
	stroke?: string;
	strokeWidth?: number | string;
	style?: StyleProp<ViewStyle>;
}

function draw(
	table: IconTable,
	{ name = "", width, height, ...paint }: IconProps,
) {
	const entry = Object.hasOwn(table, name) ? table[name] : undefined;
	const [, , boxWidth, boxHeight] = (entry?.viewBox ?? "0 0 0 0")
		.split(" ")
		.map(Number);
	const size = {
		width: Number(width ?? boxWidth),
		height: Number(height ?? boxHeight),
	};
	// A name that the table lacks leaves its place empty.
	if (!entry) return <View style={[size, paint.style]} />;
	return (
		<Drawing svg={entry.svg} viewBox={entry.viewBox} {...size} {...paint} />
	);
}

/** Draws an icon of the main table by its name. */
export const IKON = (props: IconProps) => draw(IconSet, props);

/** The same over the smaller table. */
export const TalvoIcon = (props: IconProps) => draw(ExtraIconSet, props);
