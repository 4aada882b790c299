import type { ReactNode } from "react";
import { View, type ViewStyle } from "react-native";

/** The browser animates by itself: no script runs while the app is getting ready. */
const beating = {
	animationDuration: "1s",
	animationIterationCount: "infinite",
	animationTimingFunction: "ease-in-out",
	animationKeyframes: {
		"0%": { transform: "scale(1)" },
		"26%": { transform: "scale(1.08)" },
		"52%": { transform: "scale(1)" },
	},
} as ViewStyle;

/** Lets its content beat softly, once a second. */
export const Pulse = ({ children }: { children: ReactNode }) => (
	<View style={beating}>{children}</View>
);
