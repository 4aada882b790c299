import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";

/** Cells of one width, in rows that grow with the page. */
export const Grid = ({
	columns,
	children,
}: {
	columns: number;
	children: ReactNode;
}) =>
	Children.count(children) ? (
		<View style={styles.grid}>
			{Children.map(children, (cell) => (
				<View style={{ width: `${100 / columns}%` }}>{cell}</View>
			))}
		</View>
	) : null;

const styles = StyleSheet.create({
	grid: { flexDirection: "row", flexWrap: "wrap" },
});
