import { type ReactNode, useEffect, useRef } from "react";
import type { ViewStyle } from "react-native";
import { type StyleProp, StyleSheet, View } from "react-native";
import { useCover } from "../platform/layer/covers";
import { type Level, levels } from "../platform/layer/levels";
import { readFrom } from "../platform/screenReader";
import { Heading, useHeading } from "./Heading";

/**
 * Fills the screen until what it says is settled: no touch, no back press and no
 * screen reader gets past it.
 */
export function Cover({
	level,
	role = "alertdialog",
	style,
	children,
}: {
	level: Level;
	role?: "alertdialog" | "none";
	style?: StyleProp<ViewStyle>;
	children?: ReactNode;
}) {
	const uppermost = useCover(true, level);
	const view = useRef<View>(null);
	const [heading, found] = useHeading();
	useEffect(() => {
		if (uppermost) readFrom(view.current, heading.current);
	}, [uppermost, heading]);
	return (
		<View
			ref={view}
			accessibilityViewIsModal
			aria-hidden={!uppermost}
			role={role}
			tabIndex={-1}
			style={[StyleSheet.absoluteFill, { zIndex: levels[level] }, style]}
		>
			<Heading value={found}>{children}</Heading>
		</View>
	);
}
