import type { ReactElement, Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export interface Point {
	latitude: number;
	longitude: number;
}

export interface MapMarker {
	id: string;
	at: Point;
	/** What stands there; its middle is on the point. */
	content: ReactElement;
	onPress?: () => void;
}

export interface MapLine {
	id: string;
	points: Point[];
	color: string;
	width?: number;
}

export interface MapHandle {
	/** Flies there; a newer flight or the user's hand ends it. */
	moveTo(point: Point, zoom?: number): void;
	/** Shows all of them, with so much room on each side. A single one has no size to fit: move to it. */
	fit(points: Point[], padding: number): void;
}

export interface MapCanvasProps {
	ref?: Ref<MapHandle>;
	/** "googlemap" or "mapbox", which stands for every other value. */
	provider?: string;
	/** Where it opens; later values change nothing. Zoom levels are those of 512-point tiles. */
	center: Point;
	zoom: number;
	markers?: MapMarker[];
	lines?: MapLine[];
	/** The user's hand has begun to move the map. */
	onMoving?: () => void;
	/** The map stands still again. Only for moves that the user made, never for flights or a new size. */
	onMoved?: (center: Point) => void;
	onReady?: () => void;
	onPress?: () => void;
	style?: StyleProp<ViewStyle>;
}
