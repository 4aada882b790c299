import type { ReactNode } from "react";
import { View, type ViewProps } from "react-native";
import { isRTL } from ".";

/** In a browser the root view carries the direction, and every style below resolves by it. */
export function DirectionRoot({
	children,
	fill = true,
}: {
	children: ReactNode;
	fill?: boolean;
}) {
	const direction = { dir: isRTL ? "rtl" : "ltr" } as ViewProps;
	return (
		<View {...direction} style={fill ? { flex: 1 } : { position: "static" }}>
			{children}
		</View>
	);
}
