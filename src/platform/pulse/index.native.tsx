/*
 * Scales its children through an endless animation on the native side, which starts on mount and
 * stops on unmount.
 */
import { type ReactNode, useEffect, useRef } from "react";
import { Animated, Easing } from "react-native";

/** Lets its content beat softly, once a second. */
export function Pulse({ children }: { children: ReactNode }) {
	const beat = useRef(new Animated.Value(1)).current;

	useEffect(() => {
		const to = (toValue: number) =>
			Animated.timing(beat, {
				toValue,
				duration: 260,
				easing: Easing.inOut(Easing.ease),
				useNativeDriver: true,
			});
		// One round takes 260 + 260 + 480 = 1000 ms and ends at scale 1, where the next begins
		// without a jump.
		const loop = Animated.loop(
			Animated.sequence([to(1.08), to(1), Animated.delay(480)]),
		);
		loop.start();
		return () => loop.stop();
	}, [beat]);

	return (
		<Animated.View style={{ transform: [{ scale: beat }] }}>
			{children}
		</Animated.View>
	);
}
