import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";

/** Cells of one width, in rows that grow with the page. */
export const Grid = ({
	columns,
	gap = 0,
	children,
}: {
	columns: number;
	/** Between the cells; the outer ones stand in line with what is above and below. */
	gap?: number;
	children: ReactNode;
}) =>
	Children.count(children) ? (
		<View style={[styles.grid, { marginHorizontal: -gap / 2 }]}>
			{Children.map(children, (cell) => (
				<View style={{ width: `${100 / columns}%`, padding: gap / 2 }}>
					{cell}
				</View>
			))}
		</View>
	) : null;

const styles = StyleSheet.create({
	grid: { alignSelf: "stretch", flexDirection: "row", flexWrap: "wrap" },
});
