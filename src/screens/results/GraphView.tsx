import { useMemo, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { LeftToRight } from "../../platform/direction/LeftToRight";
import { Drawing } from "../../platform/svg";
import { useWindow } from "../../platform/window";
import type { LabHistoryPoint } from "../../services/appointments";
import { theme } from "../../theme/theme";
import { CHART_HEIGHT, chartOf, drawChart } from "./chart";

/** How a value has moved: from the left in every language, the newest at the right. */
export function GraphView({ reports }: { reports: LabHistoryPoint[] }) {
	const window = useWindow().width;
	const scroll = useRef<ScrollView>(null);
	const { chart, svg } = useMemo(() => {
		const chart = chartOf(reports, window);
		return { chart, svg: drawChart(chart, theme.fontFamily.regular) };
	}, [reports, window]);
	const picture = (
		<Drawing
			svg={svg}
			viewBox={`0 0 ${chart.width} ${CHART_HEIGHT}`}
			width={chart.width}
			height={CHART_HEIGHT}
		/>
	);
	return (
		<View style={styles.card}>
			<LeftToRight style={!chart.scrolls && styles.middle}>
				{chart.scrolls ? (
					<ScrollView
						ref={scroll}
						horizontal
						showsHorizontalScrollIndicator={false}
						// It opens on the newest.
						onContentSizeChange={() =>
							scroll.current?.scrollToEnd({ animated: false })
						}
					>
						{picture}
					</ScrollView>
				) : (
					picture
				)}
			</LeftToRight>
		</View>
	);
}

const styles = StyleSheet.create({
	middle: { alignItems: "center" },
	card: {
		marginVertical: 10,
		padding: 10,
		borderRadius: 16,
		overflow: "hidden",
		backgroundColor: theme.colors.white,
		boxShadow: "0 4px 14px rgba(0, 32, 75, 0.06)",
	},
});
