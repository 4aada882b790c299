import { StyleSheet, View } from "react-native";
import { Skeleton, type SkeletonProps } from "../../components/Skeleton";
import { windowWidth } from "../../platform/window";

const half = (windowWidth - 60) / 2;
const rows = [50, 170, 290, 410];

const blocks: Pick<SkeletonProps, "height" | "viewBox" | "bars">[] = [
	{
		height: 230,
		viewBox: [380, 230],
		bars: [
			[20, 15, 150, 24, 4],
			[308, 15, 24, 24, 12],
			[343, 15, 24, 24, 12],
			[20, 60, 340, 70, 10],
			[20, 150, 340, 80, 10],
		],
	},
	{
		height: 610,
		viewBox: [windowWidth, 610],
		bars: [
			[20, 10, 200, 24, 4],
			...rows.flatMap<SkeletonProps["bars"][number]>((y) => [
				[20, y, half, 100, 10],
				[40 + half, y, half, 100, 10],
			]),
			[20, 540, windowWidth - 40, 60, 4],
		],
	},
];

/** The outline of the home, until its services are there. */
export const DashboardLoader = () => (
	<View style={styles.page}>
		{blocks.map((block) => (
			<Skeleton
				key={block.height}
				width={windowWidth}
				backgroundColor="#EDF8FF"
				{...block}
			/>
		))}
	</View>
);

const styles = StyleSheet.create({
	page: { flex: 1, gap: 20, paddingTop: 50, overflow: "hidden" },
});
