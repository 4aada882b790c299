import { useEffect, useRef } from "react";
import { Animated, Easing, Platform, StyleSheet, View } from "react-native";
import { isRTL } from "../platform/direction";
import { Drawing } from "../platform/svg";

/** Where the centre of each dot stands during a round, as parts of the width. */
const times = [0, 0.2, 0.3, 0.5, 0.6, 0.8, 0.9, 1];
const dots = [
	{ radius: 0.1, path: [0.2, 0.2, 0.5, 0.5, 0.8, 0.8, 0.5, 0.2] },
	{ radius: 0.075, path: [0.5, 0.5, 0.2, 0.2, 0.2, 0.2, 0.5, 0.5] },
	{ radius: 0.075, path: [0.8, 0.8, 0.8, 0.8, 0.5, 0.5, 0.8, 0.8] },
];
const line = 0.1;
const turn = isRTL ? -1 : 1;

/** Three dots that keep changing places. */
export function AnimatedLoader({ size = 100 }: { size?: number }) {
	const round = useRef(new Animated.Value(0)).current;

	useEffect(() => {
		const loop = Animated.loop(
			Animated.timing(round, {
				toValue: 1,
				duration: 2000,
				easing: Easing.linear,
				useNativeDriver: Platform.OS !== "web",
			}),
		);
		loop.start();
		return () => loop.stop();
	}, [round]);

	return (
		<View style={styles.middle}>
			<View style={{ width: size, height: size }}>
				{dots.map(({ radius, path }, index) => {
					const reach = (radius + line / 2) * size;
					const translateX = round.interpolate({
						inputRange: times,
						outputRange: path.map((centre) => turn * (centre * size - reach)),
					});
					return (
						<Animated.View
							// biome-ignore lint/suspicious/noArrayIndexKey: the dots are always the same three
							key={index}
							style={[
								styles.dot,
								{ top: size / 2 - reach, transform: [{ translateX }] },
							]}
						>
							<Drawing
								svg={dot}
								viewBox="0 0 2 2"
								width={2 * reach}
								height={2 * reach}
							/>
						</Animated.View>
					);
				})}
			</View>
		</View>
	);
}

const dot =
	'<defs><linearGradient id="dot" x1="0" y1="1" x2="1" y2="0"><stop stop-color="#4FE765"/><stop offset="1" stop-color="#26A9E0"/></linearGradient></defs><circle cx="1" cy="1" r="1" fill="url(#dot)"/>';

const styles = StyleSheet.create({
	middle: { alignItems: "center", justifyContent: "center" },
	dot: { position: "absolute", start: 0 },
});
