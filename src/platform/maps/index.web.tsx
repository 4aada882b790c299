import { useEffect, useImperativeHandle, useRef } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { isRTL } from "../direction";
import { atOffset, drawCity, type Sight, toScreen } from "./drawing";
import type { MapCanvasProps, Point } from "./props";

export type * from "./props";

const FLIGHT = 500;
/** Less is a tap. */
const DRAG = 4;
const limit = (zoom: number) => Math.min(18, Math.max(5, zoom));

/** The browser has no map service to ask: a small Riyadh of our own, moved with a mouse or fingers. */
export function MapCanvas(props: MapCanvasProps) {
	const frame = useRef<View>(null);
	const latest = useRef(props);
	latest.current = props;
	const sight = useRef<Sight>({
		center: props.center,
		zoom: props.zoom,
		width: 0,
		height: 0,
	}).current;
	const map = useRef({
		draw() {},
		moveTo(_point: Point, _zoom?: number) {},
		fit(_points: Point[], _padding: number) {},
	}).current;

	useImperativeHandle(
		props.ref,
		() => ({
			moveTo: (point, zoom) => map.moveTo(point, zoom),
			fit: (points, padding) => map.fit(points, padding),
		}),
		[map],
	);

	useEffect(() => {
		const box = frame.current as unknown as HTMLElement;
		const canvas = box.querySelector("canvas") as HTMLCanvasElement;
		const context = canvas.getContext("2d");
		if (!context) return;
		let asked = 0;
		let flight = 0;

		function paint() {
			asked = 0;
			const ratio = window.devicePixelRatio || 1;
			const [width, height] = [sight.width * ratio, sight.height * ratio];
			if (canvas.width !== width || canvas.height !== height)
				Object.assign(canvas, { width, height });
			if (!context || !width || !height) return;
			drawCity(context, sight, {
				arabic: isRTL,
				lines: latest.current.lines,
				ratio,
			});
			for (const { id, at } of latest.current.markers ?? []) {
				const marker = box.querySelector<HTMLElement>(
					`[data-testid="marker-${CSS.escape(id)}"]`,
				);
				const [x, y] = toScreen(at, sight);
				if (marker)
					marker.style.transform = `translate(${x}px, ${y}px) translate(-50%, -50%)`;
			}
		}
		map.draw = () => {
			asked ||= requestAnimationFrame(paint);
		};
		map.moveTo = (point, zoom = sight.zoom) => {
			cancelAnimationFrame(flight);
			const from = { center: sight.center, zoom: sight.zoom };
			const start = performance.now();
			const fly = (now: number) => {
				const part = Math.min(1, Math.max(0, (now - start) / FLIGHT));
				const eased = part * part * (3 - 2 * part);
				const mix = (a: number, b: number) => a + (b - a) * eased;
				sight.zoom = mix(from.zoom, limit(zoom));
				sight.center =
					part === 1
						? point
						: {
								latitude: mix(from.center.latitude, point.latitude),
								longitude: mix(from.center.longitude, point.longitude),
							};
				map.draw();
				if (part < 1) flight = requestAnimationFrame(fly);
			};
			flight = requestAnimationFrame(fly);
		};

		map.fit = (points, padding) => {
			const [width, height] = [box.clientWidth, box.clientHeight];
			const seen = { ...sight, width, height };
			const edges = [0, 1].map((axis) => {
				const all = points.map((point) => toScreen(point, seen)[axis]);
				return [Math.min(...all), Math.max(...all)];
			});
			const closer = [width, height].map((side, axis) => {
				const [from, to] = edges[axis];
				const room = Math.max(side - 2 * padding, side / 5);
				return Math.log2(room / Math.max(1, to - from));
			});
			const [x, y] = edges.map(([from, to]) => (from + to) / 2);
			map.moveTo(
				atOffset(x - width / 2, y - height / 2, seen),
				sight.zoom + Math.min(...closer),
			);
		};

		const size = new ResizeObserver(() => {
			sight.width = box.clientWidth;
			sight.height = box.clientHeight;
			map.draw();
		});
		size.observe(box);
		// Names are written in the app's own face, which may still be on its way.
		document.fonts?.ready.then(() => map.draw());

		const fingers = new Map<number, [x: number, y: number]>();
		let pressed: [x: number, y: number] | undefined;
		let dragging = false;
		const middle = () => {
			const all = [...fingers.values()];
			return [0, 1].map(
				(axis) => all.reduce((sum, one) => sum + one[axis], 0) / all.length,
			);
		};
		const apart = () => {
			const [a, b] = [...fingers.values()];
			return b ? Math.hypot(a[0] - b[0], a[1] - b[1]) : 0;
		};
		const onDown = (event: PointerEvent) => {
			// A marker that can be pressed is no place to drag the map by.
			if ((event.target as HTMLElement).closest("[role=button]")) return;
			box.setPointerCapture(event.pointerId);
			fingers.set(event.pointerId, [event.clientX, event.clientY]);
			pressed ??= [event.clientX, event.clientY];
		};
		const onMove = (event: PointerEvent) => {
			if (!fingers.has(event.pointerId) || !pressed) return;
			const [before, wide] = [middle(), apart()];
			fingers.set(event.pointerId, [event.clientX, event.clientY]);
			const far = Math.hypot(
				event.clientX - pressed[0],
				event.clientY - pressed[1],
			);
			if (!dragging) {
				if (far < DRAG) return;
				dragging = true;
				cancelAnimationFrame(flight);
				latest.current.onMoving?.();
			}
			const after = middle();
			sight.center = atOffset(
				before[0] - after[0],
				before[1] - after[1],
				sight,
			);
			if (wide) sight.zoom = limit(sight.zoom + Math.log2(apart() / wide));
			map.draw();
		};
		const onUp = (event: PointerEvent) => {
			if (!fingers.delete(event.pointerId) || fingers.size) return;
			pressed = undefined;
			if (dragging) latest.current.onMoved?.(sight.center);
			else if (event.type === "pointerup") latest.current.onPress?.();
			dragging = false;
		};
		const onWheel = (event: WheelEvent) => {
			event.preventDefault();
			cancelAnimationFrame(flight);
			sight.zoom = limit(sight.zoom - event.deltaY / 300);
			map.draw();
		};
		const closer = () => map.moveTo(sight.center, sight.zoom + 1);
		box.addEventListener("pointerdown", onDown);
		box.addEventListener("pointermove", onMove);
		box.addEventListener("pointerup", onUp);
		box.addEventListener("pointercancel", onUp);
		box.addEventListener("wheel", onWheel, { passive: false });
		box.addEventListener("dblclick", closer);
		latest.current.onReady?.();
		return () => {
			size.disconnect();
			cancelAnimationFrame(asked);
			cancelAnimationFrame(flight);
		};
	}, [map, sight]);

	useEffect(() => map.draw());

	return (
		<View ref={frame} testID="map" style={[styles.frame, props.style]}>
			<canvas style={{ width: "100%", height: "100%", display: "block" }} />
			{props.markers?.map(({ id, content, onPress }) => (
				<Pressable
					key={id}
					accessibilityRole={onPress ? "button" : undefined}
					disabled={!onPress}
					onPress={onPress}
					testID={`marker-${id}`}
					style={[styles.marker, { pointerEvents: onPress ? "auto" : "none" }]}
				>
					{content}
				</Pressable>
			))}
		</View>
	);
}

const styles = StyleSheet.create({
	frame: {
		flex: 1,
		overflow: "hidden",
		touchAction: "none",
		cursor: "grab",
		userSelect: "none",
	} as object,
	marker: { position: "absolute", left: 0, top: 0 },
});
