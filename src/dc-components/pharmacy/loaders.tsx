import { Skeleton, type SkeletonProps } from "../../components/Skeleton";
import { windowWidth } from "../../platform/window";

interface LoaderProps {
	/** Nothing is drawn without it. */
	loader?: boolean;
	cardWidth?: number;
	backgroundColor?: string;
	foregroundColor?: string;
	/** The operator's components may send these; the outline does not depend on them. */
	cardHeight?: number;
	placeholderCount?: number;
	initialLoader?: boolean;
}

const outline = (bars: SkeletonProps["bars"], marginTop: number) =>
	// biome-ignore lint/correctness/noComponentHookFactories: one for each outline, made once
	function Outline({
		loader,
		cardWidth = windowWidth,
		backgroundColor,
		foregroundColor,
	}: LoaderProps) {
		return (
			<Skeleton
				width={cardWidth}
				height={700}
				viewBox={[400, 680]}
				bars={loader ? bars : []}
				speed={1}
				backgroundColor={backgroundColor}
				foregroundColor={foregroundColor}
				style={{ marginTop, marginStart: 5 }}
			/>
		);
	};

/** A row to search in. */
export const SearchLoader = outline(
	[
		[15, 0, 280, 35, 5],
		[305, 2, 35, 30, 4],
		[350, 1, 30, 30, 100],
	],
	10,
);

/** The card of a prescription. */
export const PharmacyPresLoader = outline(
	[
		[10, 20, 250, 12, 5],
		[20, 50, 45, 40, 5],
		[75, 54, 85, 10, 5],
		[75, 73, 70, 10, 5],
		[20, 110, 150, 10, 5],
		[205, 110, 150, 10, 5],
		[20, 130, 145, 10, 5],
	],
	0,
);

/** The top of the catalogue. */
export const PharmacyHeaderLoader = outline(
	[
		[15, 60, 200, 13, 4],
		[15, 86, 175, 70, 4],
		[205, 86, 175, 70, 4],
		[15, 180, 150, 13, 4],
		...[210, 340].flatMap((y) =>
			[15, 140, 265].map((x): SkeletonProps["bars"][number] => [
				x,
				y,
				112,
				115,
				8,
			]),
		),
	],
	-40,
);
