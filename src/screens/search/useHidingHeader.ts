import { useEffect, useMemo, useRef, useState } from "react";
import {
	Animated,
	type LayoutChangeEvent,
	Platform,
	type ViewStyle,
} from "react-native";

const above: ViewStyle = {
	position: "absolute",
	top: 0,
	start: 0,
	end: 0,
	zIndex: 1,
};

/** A header above a list: it slides away as the list goes up, and is back with the first pull down. */
export function useHidingHeader(loading: boolean) {
	const [height, setHeight] = useState(0);
	const scrolled = useRef(new Animated.Value(0)).current;
	const translateY = useMemo(
		() =>
			Animated.multiply(
				Animated.diffClamp(
					scrolled.interpolate({
						inputRange: [0, 1],
						outputRange: [0, 1],
						extrapolateLeft: "clamp",
					}),
					0,
					height || 1,
				),
				-1,
			),
		[scrolled, height],
	);
	// A new list begins at its top, below the whole header.
	useEffect(() => {
		if (loading) scrolled.setValue(0);
	}, [loading, scrolled]);
	const onScroll = useRef(
		Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], {
			useNativeDriver: Platform.OS !== "web",
		}),
	).current;

	return {
		height,
		onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
			setHeight(nativeEvent.layout.height),
		style: [above, { transform: [{ translateY }] }],
		/** For the list. */
		scroll: { scrollEventThrottle: 16, onScroll },
	};
}
