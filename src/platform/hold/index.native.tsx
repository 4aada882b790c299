import { useRef, useState } from "react";
import { View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import type { HoldProps } from "./props";

/** A page that scrolls would take any other kind of touch over as soon as the finger moves. */
export function Hold({ children, ...events }: HoldProps) {
	const latest = useRef(events);
	latest.current = events;
	const [gesture] = useState(() =>
		Gesture.Pan()
			.minDistance(0)
			.shouldCancelWhenOutside(false)
			.runOnJS(true)
			.onBegin(() => latest.current.onBegin())
			.onUpdate(({ translationX, translationY }) =>
				latest.current.onMove(translationX, translationY),
			)
			.onFinalize(() => latest.current.onEnd()),
	);
	return (
		<GestureDetector gesture={gesture}>
			<View collapsable={false}>{children}</View>
		</GestureDetector>
	);
}
