import { useEffect, useRef } from "react";
import {
	Animated,
	type ImageSourcePropType,
	type ImageStyle,
	Platform,
	StyleSheet,
	View,
} from "react-native";
import { isRTL } from "../../platform/direction";

type Way = "translateX" | "translateY" | "scale" | "opacity";
type Motion = [way: Way, from: number, to: number, milliseconds: number];

export interface Layer {
	source: ImageSourcePropType;
	width: number;
	height: number;
	/** From the edges of the main picture; left out, the layer lies on its start and top edge. */
	place?: Pick<ImageStyle, "top" | "bottom" | "start" | "end">;
	turn?: string;
	motions?: Motion[];
}

interface Props {
	/** Later ones lie over earlier ones; the main one gives the picture its size. */
	layers: Layer[];
	main: number;
	/** The slide is in front; the first time that happens, the layers come in. */
	shouldAnimate: boolean;
}

export function SlidePicture({ layers, main, shouldAnimate }: Props) {
	const played = useRef(false);
	/** From 0 to 1, one for each motion. */
	const values = useRef(
		layers.map(({ motions = [] }) => motions.map(() => new Animated.Value(0))),
	).current;

	useEffect(() => {
		if (!shouldAnimate || played.current) return;
		const entrance = Animated.parallel(
			layers.flatMap(({ motions = [] }, layer) =>
				motions.map(([, , , duration], motion) => {
					values[layer]?.[motion]?.setValue(0);
					return Animated.timing(
						values[layer]?.[motion] ?? new Animated.Value(0),
						{ toValue: 1, duration, useNativeDriver: Platform.OS !== "web" },
					);
				}),
			),
		);
		entrance.start(({ finished }) => {
			if (finished) played.current = true;
		});
	}, [shouldAnimate, layers, values]);

	const { width, height } = layers[main] ?? { width: 0, height: 0 };
	return (
		<View style={[styles.picture, { width, height }]}>
			{layers.map((layer, index) => {
				const { motions = [], turn, place } = layer;
				const moved = motions.map(([way, from, to], motion) => {
					// Sideways is towards the line's end in either direction.
					const side = way === "translateX" && isRTL ? -1 : 1;
					const value = values[index]?.[motion]?.interpolate({
						inputRange: [0, 1],
						outputRange: [from * side, to * side],
					});
					return { way, value };
				});
				const opacity = moved.find(({ way }) => way === "opacity")?.value ?? 1;
				const transform = [
					...moved
						.filter(({ way }) => way !== "opacity")
						.map(({ way, value }) => ({ [way]: value })),
					...(turn ? [{ rotate: turn }] : []),
				] as never;
				return (
					<Animated.Image
						// biome-ignore lint/suspicious/noArrayIndexKey: the layers never change
						key={index}
						source={layer.source}
						resizeMode="contain"
						style={[
							styles.layer,
							{ width: layer.width, height: layer.height, opacity, transform },
							place ?? styles.corner,
						]}
					/>
				);
			})}
		</View>
	);
}

const styles = StyleSheet.create({
	picture: { alignSelf: "center" },
	layer: { position: "absolute" },
	corner: { top: 0, start: 0 },
});
