import { settings } from "../../settings";
import { GoogleCanvas } from "./google";
import { MapboxCanvas } from "./mapbox";
import type { MapCanvasProps } from "./props";

export type * from "./props";

/** This service's map ends the app when the build has no key for it. */
const hasGoogle = Boolean(settings.GOOGLE_MAP_KEY);

export const MapCanvas = (props: MapCanvasProps) =>
	props.provider === "googlemap" && hasGoogle ? (
		<GoogleCanvas {...props} />
	) : (
		<MapboxCanvas {...props} />
	);
