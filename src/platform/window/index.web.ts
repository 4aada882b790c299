import { useWindowDimensions } from "react-native";

/** The app draws in the page body, which a wide browser window narrows to a phone's width. */
const measure = () => ({
	width: document.body.clientWidth || 390,
	height: document.body.clientHeight || 844,
});

export const { width: windowWidth, height: windowHeight } = measure();

export function useWindow(): { width: number; height: number } {
	useWindowDimensions();
	return measure();
}
