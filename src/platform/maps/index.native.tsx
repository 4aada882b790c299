import { MAP_PROVIDER } from "../../utility/enums";
import { GoogleCanvas } from "./google";
import { MapboxCanvas } from "./mapbox";
import type { MapCanvasProps } from "./props";

export type * from "./props";

export const MapCanvas = (props: MapCanvasProps) =>
	props.provider === MAP_PROVIDER.GOOGLEMAP ? (
		<GoogleCanvas {...props} />
	) : (
		<MapboxCanvas {...props} />
	);
