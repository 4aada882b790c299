/*
 * Draws a Mapbox map with lines and markers, and shows an empty view in the same style until the
 * library has taken the access token. The parent steers the camera through the handle; camera
 * events travel back as onMoving and onMoved. Both directions share one ref, which holds whether a
 * finger moved the map and the timer that waits for it to stand still, so a flight can cancel a
 * pending report.
 */
import Mapbox, {
	Camera,
	LineLayer,
	type MapState,
	MapView,
	MarkerView,
	ShapeSource,
} from "@rnmapbox/maps";
import { useEffect, useImperativeHandle, useRef, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { mapAccess } from "./keys";
import type { MapCanvasProps, Point } from "./props";

/**
 * Mapbox takes longitude first: latitude 52, longitude 13 becomes [13, 52].
 */
const at = ({ latitude, longitude }: Point) => [longitude, latitude];

/**
 * Smallest, then largest value. An empty list would give Infinity and -Infinity, so fit needs at
 * least one point.
 */
const edges = (all: number[]) => [Math.min(...all), Math.max(...all)];

/** After this long without a change, and no finger on it, the map stands still. */
const SETTLED = 200;

/**
 * Kept outside the component, so that a later map with the same token is ready on its first
 * render.
 */
let accepted = "";

/** The library takes the access token in its own time, and ends the app when a map is made before. */
function useAccess(token: string): boolean {
	const [ready, setReady] = useState(token === accepted);
	useEffect(() => {
		if (token === accepted) return;
		let open = true;
		Mapbox.setAccessToken(token)
			.then(() => {
				// A late answer still counts for the next map, but sets no state once this one has
				// gone or its token has changed.
				accepted = token;
				if (open) setReady(true);
			})
			.catch(() => undefined);
		return () => {
			open = false;
		};
	}, [token]);
	return ready;
}

export function MapboxCanvas(props: MapCanvasProps) {
	const camera = useRef<Camera>(null);
	const latest = useRef(props);
	// Callbacks read the props through this ref, so a timer set in an earlier render still calls
	// the newest onMoved.
	latest.current = props;
	const hand = useRef({
		moved: false,
		settle: undefined as number | undefined,
	});
	const start = useRef({
		centerCoordinate: at(props.center),
		zoomLevel: props.zoom,
	}).current;
	const ready = useAccess(mapAccess.mapbox);

	useImperativeHandle(
		props.ref,
		() => ({
			moveTo(point, zoomLevel) {
				// A flight drops the unfinished drag first, or the timer would report it as the
				// user's move.
				clearTimeout(hand.current.settle);
				hand.current.moved = false;
				if (!camera.current) {
					// Before the camera exists the target is written into the start object itself,
					// which Camera reads when it is first drawn.
					start.centerCoordinate = at(point);
					start.zoomLevel = zoomLevel ?? start.zoomLevel;
					return;
				}
				camera.current.setCamera({
					centerCoordinate: at(point),
					zoomLevel,
					animationMode: "flyTo",
					animationDuration: 500,
				});
			},
			fit(points, padding) {
				const [west, east] = edges(points.map(({ longitude }) => longitude));
				const [south, north] = edges(points.map(({ latitude }) => latitude));
				camera.current?.fitBounds([east, north], [west, south], padding, 1000);
			},
		}),
		[start],
	);
	useEffect(() => () => clearTimeout(hand.current.settle), []);

	/** A flick goes on after the finger has left; a flight never had one. */
	function onCameraChanged({ properties, gestures }: MapState) {
		const state = hand.current;
		if (gestures.isGestureActive && !state.moved) {
			state.moved = true;
			latest.current.onMoving?.();
		}
		// Changes that no finger began end here. After a drag each change restarts the wait:
		// changes at 0, 100 and 250 ms give a single onMoved at 450 ms, with the last centre.
		if (!state.moved) return;
		clearTimeout(state.settle);
		const [longitude, latitude] = properties.center;
		const settle = () => {
			state.moved = false;
			latest.current.onMoved?.({ latitude, longitude });
		};
		state.settle = setTimeout(settle, SETTLED) as unknown as number;
	}

	if (!ready) return <View style={[styles.map, props.style]} />;
	return (
		<MapView
			surfaceView
			scaleBarEnabled={false}
			logoEnabled={false}
			pitchEnabled={false}
			rotateEnabled={false}
			style={[styles.map, props.style]}
			onCameraChanged={onCameraChanged}
			onDidFinishLoadingMap={() => latest.current.onReady?.()}
			onPress={() => latest.current.onPress?.()}
		>
			<Camera ref={camera} defaultSettings={start} />
			{props.lines?.map(({ id, points, color, width }) => (
				<ShapeSource
					key={id}
					id={id}
					shape={{ type: "LineString", coordinates: points.map(at) }}
				>
					<LineLayer
						id={`${id}-line`}
						style={{
							lineColor: color,
							lineWidth: width ?? 4,
							lineCap: "round",
							lineJoin: "round",
						}}
					/>
				</ShapeSource>
			))}
			{props.markers?.map(({ id, at: point, content, onPress }) => (
				<MarkerView key={id} coordinate={at(point)} allowOverlap>
					{onPress ? (
						<Pressable accessibilityRole="button" onPress={onPress}>
							{content}
						</Pressable>
					) : (
						content
					)}
				</MarkerView>
			))}
		</MapView>
	);
}

const styles = StyleSheet.create({ map: { flex: 1 } });
