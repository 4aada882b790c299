import { useEffect, useRef } from "react";
import { Animated, Platform, StyleSheet, View } from "react-native";

const STEP = 600;
const PAUSE = 200;

/** Breathes between two sizes for as long as it is shown. */
function useBreath(start: number, sizes: [number, number], after: number) {
	const size = useRef(new Animated.Value(start)).current;
	// biome-ignore lint/correctness/useExhaustiveDependencies: a marker keeps its rhythm
	useEffect(() => {
		const to = (toValue: number) =>
			Animated.timing(size, {
				toValue,
				duration: STEP,
				useNativeDriver: Platform.OS !== "web",
			});
		const [first, second] = sizes.map(to);
		const breath = Animated.sequence([
			Animated.delay(after),
			Animated.loop(
				Animated.sequence([
					first,
					Animated.delay(PAUSE),
					second,
					Animated.delay(PAUSE),
				]),
			),
		]);
		breath.start();
		return () => breath.stop();
	}, []);
	return { transform: [{ scale: size }] };
}

const OUTER = 30;
const INNER = 18;

/** Where someone is on a map, who is on the way. */
export function LocationMarker() {
	const outer = useBreath(1, [20 / OUTER, 1], 800);
	const inner = useBreath(16.5 / INNER, [1, 12 / INNER], 800 + STEP);
	return (
		<View style={styles.box}>
			<Animated.View style={[styles.disc, styles.outer, outer]} />
			<Animated.View style={[styles.disc, styles.inner, inner]} />
			<View style={[styles.disc, styles.dot]} />
		</View>
	);
}

export default LocationMarker;

const styles = StyleSheet.create({
	box: {
		width: 60,
		height: 60,
		alignItems: "center",
		justifyContent: "center",
	},
	disc: { position: "absolute", borderWidth: 1 },
	outer: {
		width: OUTER,
		height: OUTER,
		borderRadius: OUTER / 2,
		borderColor: "#51A8FF",
		backgroundColor: "#B8DCFF",
	},
	inner: {
		width: INNER,
		height: INNER,
		borderRadius: INNER / 2,
		borderColor: "#1289FF",
		backgroundColor: "#8EC5FC",
	},
	dot: {
		width: 10,
		height: 10,
		borderRadius: 5,
		borderColor: "#FFFFFF",
		backgroundColor: "#1289FF",
	},
});
