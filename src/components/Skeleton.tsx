import { LinearGradient } from "expo-linear-gradient";
import { useEffect, useRef } from "react";
import {
	Animated,
	Easing,
	Platform,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { isRTL } from "../platform/direction";
import { theme } from "../theme/theme";

export interface SkeletonProps {
	width: number;
	height: number;
	/** The bars' own units across and down; they are scaled to the size. */
	viewBox: [width: number, height: number];
	bars: [x: number, y: number, width: number, height: number, radius: number][];
	/** Seconds that the sheen takes to pass. */
	speed?: number;
	backgroundColor?: string;
	foregroundColor?: string;
	style?: StyleProp<ViewStyle>;
}

const AnimatedGradient = Animated.createAnimatedComponent(LinearGradient);

/** The outline of content that is on its way, with a sheen that passes over it. */
export function Skeleton({
	width,
	height,
	viewBox,
	bars,
	speed = 2,
	backgroundColor = theme.colors.grey,
	foregroundColor = theme.colors.white,
	style,
}: SkeletonProps) {
	const passed = useRef(new Animated.Value(0)).current;
	useEffect(() => {
		const loop = Animated.loop(
			Animated.timing(passed, {
				toValue: 1,
				duration: speed * 1000,
				easing: Easing.linear,
				useNativeDriver: Platform.OS !== "web",
			}),
		);
		loop.start();
		return () => loop.stop();
	}, [passed, speed]);

	const across = width / viewBox[0];
	const down = height / viewBox[1];
	const sheen = width / 2;
	// The same colour without any opacity: plain "transparent" leaves a grey edge.
	const clear = /^#.{6}$/.test(foregroundColor)
		? `${foregroundColor}00`
		: "transparent";
	return (
		<View
			aria-hidden
			importantForAccessibility="no-hide-descendants"
			style={[{ width, height }, style]}
		>
			{bars.map(([x, y, barWidth, barHeight, radius]) => {
				const start = x * across;
				const turn = isRTL ? -1 : 1;
				return (
					<View
						key={`${x} ${y}`}
						style={[
							styles.bar,
							{
								start,
								top: y * down,
								width: barWidth * across,
								height: barHeight * down,
								borderRadius: radius,
								backgroundColor,
							},
						]}
					>
						<AnimatedGradient
							colors={[clear, foregroundColor, clear]}
							start={{ x: 0, y: 0 }}
							end={{ x: 1, y: 0 }}
							style={[
								styles.sheen,
								{
									width: sheen,
									transform: [
										{
											translateX: passed.interpolate({
												inputRange: [0, 1],
												outputRange: [
													turn * (-sheen - start),
													turn * (width - start),
												],
											}),
										},
									],
								},
							]}
						/>
					</View>
				);
			})}
		</View>
	);
}

const styles = StyleSheet.create({
	bar: { position: "absolute", overflow: "hidden" },
	sheen: { position: "absolute", top: 0, bottom: 0, start: 0, opacity: 0.8 },
});
