import { StyleSheet, View, type ViewProps } from "react-native";

/** Fills its place and centres what is in it. */
export const ScreenContainer = ({ style, ...rest }: ViewProps) => (
	<View {...rest} style={[styles.container, style]} />
);

export const ScreenNavigationContainer = ScreenContainer;

const styles = StyleSheet.create({
	container: { flex: 1, alignItems: "center", justifyContent: "center" },
});
