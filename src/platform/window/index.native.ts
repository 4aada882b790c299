import { Dimensions, useWindowDimensions } from "react-native";

export const { width: windowWidth, height: windowHeight } =
	Dimensions.get("window");

export function useWindow(): { width: number; height: number } {
	const { width, height } = useWindowDimensions();
	return { width, height };
}
