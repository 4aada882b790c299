import { StyleSheet, View } from "react-native";
import { settings } from "../../settings";
import { GoogleCanvas } from "./google";
import { mapAccess } from "./keys";
import { MapboxCanvas } from "./mapbox";
import type { MapCanvasProps } from "./props";

export type * from "./props";

/** Either service's map ends the app when it has no key: the other one takes its place, or an empty panel. */
export function MapCanvas(props: MapCanvasProps) {
	const google = Boolean(settings.GOOGLE_MAP_KEY);
	const mapbox = Boolean(mapAccess.mapbox);
	if (google && (props.provider === "googlemap" || !mapbox))
		return <GoogleCanvas {...props} />;
	if (mapbox) return <MapboxCanvas {...props} />;
	return <View style={[styles.panel, props.style]} />;
}

const styles = StyleSheet.create({ panel: { flex: 1 } });
