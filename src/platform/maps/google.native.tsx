/*
 * Shows the map through react-native-maps with Google as provider, and turns its region events
 * into `onMoving` and `onMoved`. Both report moves made by hand, not those started through the
 * handle; the `moving` flag, shared by the handle and the events, tells them apart.
 */
import { useImperativeHandle, useRef } from "react";
import { StyleSheet } from "react-native";
import MapView, {
	type Details,
	Marker,
	Polyline,
	PROVIDER_GOOGLE,
	type Region,
} from "react-native-maps";
import type { MapCanvasProps } from "./props";

/** This service counts its zoom levels in tiles half as wide. */
const levelOf = (zoom: number) => zoom + 1;

export function GoogleCanvas(props: MapCanvasProps) {
	const map = useRef<MapView>(null);
	// Handlers read the props from here, so they call the newest callbacks.
	const latest = useRef(props);
	latest.current = props;
	const moving = useRef(false);
	// Kept from the first render: later changes of `center` or `zoom` don't move the map, `moveTo`
	// does.
	const start = useRef({
		center: props.center,
		zoom: levelOf(props.zoom),
		heading: 0,
		pitch: 0,
	}).current;

	useImperativeHandle(
		props.ref,
		() => ({
			moveTo(center, zoom) {
				// Cleared first, so the end of this flight isn't reported as a move by hand.
				moving.current = false;
				map.current?.animateCamera(
					zoom === undefined ? { center } : { center, zoom: levelOf(zoom) },
					{ duration: 500 },
				);
			},
			fit(points, padding) {
				moving.current = false;
				map.current?.fitToCoordinates(points, {
					edgePadding: {
						top: padding,
						bottom: padding,
						left: padding,
						right: padding,
					},
					animated: false,
				});
			},
		}),
		[],
	);

	function onRegionChange(_: Region, { isGesture }: Details) {
		// Fires repeatedly during a drag; the flag lets `onMoving` through once.
		if (!isGesture || moving.current) return;
		moving.current = true;
		latest.current.onMoving?.();
	}
	function onRegionChangeComplete({ latitude, longitude }: Region) {
		if (!moving.current) return;
		moving.current = false;
		latest.current.onMoved?.({ latitude, longitude });
	}

	return (
		<MapView
			ref={map}
			provider={PROVIDER_GOOGLE}
			initialCamera={start}
			zoomEnabled
			rotateEnabled={false}
			pitchEnabled={false}
			toolbarEnabled={false}
			showsMyLocationButton={false}
			style={[styles.map, props.style]}
			onMapReady={() => latest.current.onReady?.()}
			onRegionChange={onRegionChange}
			onRegionChangeComplete={onRegionChangeComplete}
			onPress={() => latest.current.onPress?.()}
		>
			{props.lines?.map(({ id, points, color, width }) => (
				<Polyline
					key={id}
					coordinates={points}
					strokeColor={color}
					strokeWidth={width ?? 4}
				/>
			))}
			{props.markers?.map(({ id, at, content, onPress }) => (
				<Marker
					key={id}
					coordinate={at}
					anchor={{ x: 0.5, y: 0.5 }}
					onPress={onPress}
				>
					{content}
				</Marker>
			))}
		</MapView>
	);
}

const styles = StyleSheet.create({ map: { flex: 1 } });
