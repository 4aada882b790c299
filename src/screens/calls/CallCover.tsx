import { type ReactNode, useEffect } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { onBack } from "../../platform/back";

/** A back press during a call closes none of the pages beneath it. */
export const useBackHeld = (held: boolean) =>
	useEffect(() => (held ? onBack(() => undefined) : undefined), [held]);

/** A page of a call, above all others. */
export function CallCover({
	role = "alertdialog",
	style,
	children,
}: {
	role?: "alertdialog" | "none";
	style?: StyleProp<ViewStyle>;
	children: ReactNode;
}) {
	useBackHeld(true);
	return (
		<View
			accessibilityViewIsModal
			role={role}
			style={[StyleSheet.absoluteFill, style]}
		>
			{children}
		</View>
	);
}
