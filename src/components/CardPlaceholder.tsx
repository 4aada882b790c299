import { Skeleton, type SkeletonProps } from "./Skeleton";

export interface CardPlaceholderProps extends Partial<SkeletonProps> {
	placeholderCount?: number;
	/** Small chips, as patients are listed. */
	isforpatient?: boolean;
	cardWidth?: number;
	cardHeight?: number;
}

const chip: SkeletonProps = {
	width: 100,
	height: 50,
	viewBox: [100, 50],
	speed: 1.2,
	bars: [[5, 4, 86, 40, 6]],
};

const card = {
	viewBox: [380, 90],
	speed: 5,
	bars: [
		[0, 0, 70, 70, 5],
		[80, 17, 300, 13, 4],
		[80, 40, 250, 10, 3],
		[0, 80, 160, 20, 3],
		[200, 80, 180, 20, 3],
	],
} satisfies Partial<SkeletonProps>;

/** Stands in for the cards of a list while it loads. */
export function CardPlaceholder({
	placeholderCount = 3,
	isforpatient = false,
	cardWidth = 250,
	cardHeight = 70,
	backgroundColor,
	foregroundColor,
	...rest
}: CardPlaceholderProps) {
	const colors = { backgroundColor, foregroundColor };
	return Array.from({ length: placeholderCount }, (_, index) =>
		isforpatient ? (
			// biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
			<Skeleton key={index} {...chip} {...colors} {...rest} />
		) : (
			<Skeleton
				// biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
				key={index}
				{...card}
				{...colors}
				width={cardWidth}
				height={cardHeight}
			/>
		),
	);
}
