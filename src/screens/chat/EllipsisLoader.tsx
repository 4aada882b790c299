import { useEffect, useRef } from "react";
import { Animated, Platform, StyleSheet, View } from "react-native";
import { theme } from "../../theme/theme";

const dots = [
	{ delay: 0, opacity: 1 },
	{ delay: 150, opacity: 0.6 },
	{ delay: 300, opacity: 0.3 },
];
const useNativeDriver = Platform.OS !== "web";

/** The other side is typing. */
export const EllipsisLoader = () => (
	<View style={styles.row}>
		{dots.map((dot) => (
			<Dot key={dot.delay} {...dot} />
		))}
	</View>
);

function Dot({ delay, opacity }: (typeof dots)[number]) {
	const height = useRef(new Animated.Value(0)).current;
	useEffect(() => {
		const move = (toValue: number) =>
			Animated.timing(height, { toValue, duration: 300, useNativeDriver });
		const loop = Animated.loop(
			Animated.sequence([
				Animated.delay(delay),
				move(-5),
				move(0),
				Animated.delay(150),
			]),
		);
		loop.start();
		return () => loop.stop();
	}, [delay, height]);
	return (
		<Animated.View
			style={[styles.dot, { opacity, transform: [{ translateY: height }] }]}
		/>
	);
}

const styles = StyleSheet.create({
	row: { flexDirection: "row", alignItems: "flex-end", gap: 4, height: 20 },
	dot: {
		width: 8,
		height: 8,
		borderRadius: 4,
		backgroundColor: theme.colors.primary,
	},
});
