/*
 * Reports a finger's start, its distance from there and its end. The responder is made once and
 * finds the newest callbacks through a ref, so drawing again doesn't break a hold.
 */
import { useRef, useState } from "react";
import { PanResponder, View } from "react-native";
import type { HoldProps } from "./props";

export function Hold({ children, ...events }: HoldProps) {
	const latest = useRef(events);
	latest.current = events;
	const [{ panHandlers }] = useState(() =>
		PanResponder.create({
			onStartShouldSetPanResponder: () => true,
			// A scrolling parent that asks for the touch is refused.
			onPanResponderTerminationRequest: () => false,
			onPanResponderGrant: () => latest.current.onBegin(),
			onPanResponderMove: (_, { dx, dy }) => latest.current.onMove(dx, dy),
			onPanResponderRelease: () => latest.current.onEnd(),
			onPanResponderTerminate: () => latest.current.onEnd(),
		}),
	);
	return <View {...panHandlers}>{children}</View>;
}
