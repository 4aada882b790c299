import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { fromStart } from "../../../platform/direction/scroll";
import { theme } from "../../../theme/theme";

interface PagedStripProps<Item> {
	items: readonly Item[];
	keyOf: (item: Item, index: number) => string;
	/** Of the strip, and so of each page. */
	width: number;
	onPage: (page: number) => void;
	children: (item: Item) => ReactNode;
}

/** The page, from 1, on which a strip stands that has moved so far from its start. */
export function pageAt(moved: number, contentWidth: number, pages: number) {
	const page = Math.floor((moved + 1) / (contentWidth / pages)) + 1;
	return Math.max(1, Math.min(page, pages)) || 1;
}

/** Cards side by side, one to a page. */
export const PagedStrip = <Item,>({
	items,
	keyOf,
	width,
	onPage,
	children,
}: PagedStripProps<Item>) => (
	<ScrollView
		horizontal
		pagingEnabled
		decelerationRate="fast"
		showsHorizontalScrollIndicator={false}
		scrollEnabled={items.length > 1}
		scrollEventThrottle={100}
		onScroll={({ nativeEvent: { contentOffset, contentSize } }) => {
			const moved = fromStart(contentOffset.x, contentSize.width - width);
			onPage(pageAt(moved, contentSize.width, items.length));
		}}
		style={{ width }}
	>
		{items.map((item, index) => (
			<View key={keyOf(item, index)} style={[styles.page, { width }]}>
				{children(item)}
			</View>
		))}
	</ScrollView>
);

interface PageDotsProps {
	pages: number;
	page: number;
}

/** One for each page; a single page needs none. */
export const PageDots = ({ pages, page }: PageDotsProps) =>
	pages > 1 ? (
		<View style={styles.dots}>
			{Array.from({ length: pages }, (_, index) => (
				<View
					// biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
					key={index}
					style={[styles.dot, index + 1 !== page && styles.other]}
				/>
			))}
		</View>
	) : null;

const styles = StyleSheet.create({
	/** All as high as the highest. */
	page: { flexGrow: 1 },
	dots: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 5,
	},
	dot: {
		width: 7,
		height: 7,
		borderRadius: 4,
		backgroundColor: theme.colors.primary,
	},
	other: { opacity: 0.3 },
});
