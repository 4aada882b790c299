import { StyleSheet } from "react-native";

/** Layouts that screens combine with their own styles. */
export const helper = StyleSheet.create({
	row: { flexDirection: "row" },
	column: { flexDirection: "column" },
	fill: { flex: 1 },
	center: { alignItems: "center", justifyContent: "center" },
	mainCenter: { justifyContent: "center" },
	crossCenter: { alignItems: "center" },
	mainSpaceBetween: { justifyContent: "space-between" },
	scrollSpaceBetween: { flexGrow: 1, justifyContent: "space-between" },
	textCenter: { textAlign: "center" },
});
