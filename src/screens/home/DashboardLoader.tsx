import { type Animated, StyleSheet, View } from "react-native";
import { Skeleton, type SkeletonProps } from "../../components/Skeleton";
import { windowWidth } from "../../platform/window";
import { HeaderFrame } from "./DashboardHeader";

const half = (windowWidth - 60) / 2;
const rows = [50, 170, 290, 410];

const blocks: Pick<SkeletonProps, "height" | "viewBox" | "bars">[] = [
	{
		height: 150,
		viewBox: [windowWidth, 150],
		bars: [[15, 0, windowWidth - 30, 150, 18]],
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
export const DashboardLoader = ({ down }: { down: Animated.Value }) => (
	<View style={styles.page}>
		<HeaderFrame down={down} card={<View style={styles.insurance} />}>
			<Skeleton
				width={windowWidth}
				height={44}
				viewBox={[windowWidth, 44]}
				backgroundColor="rgba(255, 255, 255, 0.25)"
				bars={[
					[20, 10, 130, 24, 6],
					[windowWidth - 130, 10, 24, 24, 12],
					[windowWidth - 88, 10, 24, 24, 12],
					[windowWidth - 46, 10, 24, 24, 12],
				]}
			/>
		</HeaderFrame>
		<View style={styles.below} />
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
	page: { flex: 1, gap: 20, overflow: "hidden" },
	insurance: { height: 60 },
	/** Half of the insurance card. */
	below: { height: 10 },
});
