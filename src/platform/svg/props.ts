import type { StyleProp, ViewStyle } from "react-native";

export interface DrawingProps {
	svg: string;
	viewBox: string;
	width: number | string;
	height: number | string;
	/** Paint that the drawing inherits: parts with a colour of their own keep it. */
	fill?: string;
	stroke?: string;
	strokeWidth?: number | string;
	opacity?: number;
	style?: StyleProp<ViewStyle>;
}
