import { useEffect, useRef } from "react";
import { Animated, Easing, Platform, StyleSheet, Text } from "react-native";
import { theme } from "../theme/theme";
import { TalvoIcon } from "./icons";

/** The product's mark, beating softly like the heart it is. */
export function NewTalvoSplash() {
	const beat = useRef(new Animated.Value(0)).current;

	useEffect(() => {
		const to = (toValue: number, duration: number) =>
			Animated.timing(beat, {
				toValue,
				duration,
				easing: Easing.inOut(Easing.ease),
				useNativeDriver: Platform.OS !== "web",
			});
		const loop = Animated.loop(
			Animated.sequence([to(1, 260), to(0, 260), Animated.delay(480)]),
		);
		loop.start();
		return () => loop.stop();
	}, [beat]);

	const scale = beat.interpolate({
		inputRange: [0, 1],
		outputRange: [1, 1.08],
	});
	return (
		<>
			<Animated.View style={{ transform: [{ scale }] }}>
				<TalvoIcon name="talvoIcon" width={112} height={108} />
			</Animated.View>
			<Text allowFontScaling={false} style={styles.name}>
				Talvo
			</Text>
		</>
	);
}

const styles = StyleSheet.create({
	name: {
		marginTop: 14,
		fontSize: 34,
		lineHeight: 48,
		letterSpacing: 0.5,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
});
