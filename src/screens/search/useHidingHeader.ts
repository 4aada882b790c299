import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import {
	Animated,
	type LayoutChangeEvent,
	type NativeScrollEvent,
	type NativeSyntheticEvent,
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

/**
 * A header above a list: it slides away as the list goes up, and is back with the first
 * pull down, or with the page.
 */
export function useHidingHeader(loading: boolean) {
	const [height, setHeight] = useState(0);
	const scrolled = useRef(new Animated.Value(0)).current;
	const offset = useRef(0);
	/** How far the list had gone when the page came to the front. */
	const [start, setStart] = useState({ y: 0 });
	useFocusEffect(useCallback(() => setStart({ y: offset.current }), []));
	const translateY = useMemo(
		() =>
			Animated.multiply(
				Animated.diffClamp(
					Animated.subtract(
						scrolled.interpolate({
							inputRange: [0, 1],
							outputRange: [0, 1],
							extrapolateLeft: "clamp",
						}),
						start.y,
					),
					0,
					height || 1,
				),
				-1,
			),
		[scrolled, height, start],
	);
	// A new list begins at its top, below the whole header.
	useEffect(() => {
		if (!loading) return;
		scrolled.setValue(0);
		offset.current = 0;
	}, [loading, scrolled]);
	const onScroll = useRef(
		Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], {
			useNativeDriver: Platform.OS !== "web",
			listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
				offset.current = nativeEvent.contentOffset.y;
			},
		}),
	).current;

	return {
		height,
		// A covered page has none in a browser, and its list would lose its place.
		onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
			setHeight((known) => nativeEvent.layout.height || known),
		style: [above, { transform: [{ translateY }] }],
		/** For the list. */
		scroll: { scrollEventThrottle: 16, onScroll },
	};
}
