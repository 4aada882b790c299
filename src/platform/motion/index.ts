import { AccessibilityInfo } from "react-native";

let calm = false;

const ask = () =>
	AccessibilityInfo.isReduceMotionEnabled().then(
		(wanted) => {
			calm = wanted;
		},
		() => undefined,
	);

/** Movement makes some people dizzy, who tell their phone so. What would slide then only fades. */
export const wantsLessMotion = () => calm;

/** Keeps the answer up to date. */
export function followMotion() {
	ask();
	const changes = AccessibilityInfo.addEventListener(
		"reduceMotionChanged",
		ask,
	);
	// A browser that cannot tell offers nothing to end.
	return () => changes?.remove();
}
