import { StyleSheet, View } from "react-native";
import { held } from "../held";
import { levels } from "./levels";

/** Longer than between the taps of a double tap, shorter than anyone needs to find the next thing to press. */
const PAUSE = 400;

let end: ReturnType<typeof setTimeout> | undefined;
const pausing = held(false);

/**
 * Call it when something else has come under the finger: the second tap of a
 * double tap was meant for what stood there before.
 */
export function pauseTouch() {
	clearTimeout(end);
	end = setTimeout(() => pausing.set(false), PAUSE);
	if (!pausing.get()) pausing.set(true);
}

/** Removes a row of a list: the next one comes to where the finger is. */
export async function takeOut(remove: () => unknown) {
	await remove();
	pauseTouch();
}

/** Lies over everything that can be pressed, for as long as touches pause. */
export function TouchPause() {
	const paused = pausing.use();
	// A phone's toolkit leaves out views that draw nothing, unless told otherwise.
	return (
		paused && (
			<View collapsable={false} testID="touch-pause" style={styles.pause} />
		)
	);
}

const styles = StyleSheet.create({
	pause: { ...StyleSheet.absoluteFill, zIndex: levels.pause },
});
