import { Fragment, type ReactNode, useRef, useState } from "react";
import {
	Pressable,
	ScrollView,
	type StyleProp,
	StyleSheet,
	Text,
	View,
	type ViewStyle,
} from "react-native";
import { fromStart, toOffset } from "../platform/direction/scroll";
import { useWindow } from "../platform/window";
import { theme } from "../theme/theme";

export interface TabPage {
	key: string;
	title: string;
	/** Runs when the page is first shown; the page then keeps what it holds. */
	render: () => ReactNode;
}

interface TabStripProps {
	tabs: Pick<TabPage, "key" | "title">[];
	index: number;
	onPress: (index: number) => void;
	/** On white, as on pages whose header is white. */
	light?: boolean;
	/** Wide tabs that scroll, where there may be many. */
	scrolls?: boolean;
	style?: StyleProp<ViewStyle>;
}

/** The tabs alone, over whatever their page shows. */
export function TabStrip({
	tabs,
	index,
	onPress,
	light,
	scrolls,
	style,
}: TabStripProps) {
	const strip = (
		<View
			accessibilityRole="tablist"
			style={[
				styles.bar,
				light && styles.lightBar,
				scrolls && styles.grows,
				style,
			]}
		>
			{tabs.map(({ key, title }, at) => {
				const selected = at === index;
				return (
					<Pressable
						key={key}
						accessibilityRole="tab"
						accessibilityState={{ selected }}
						onPress={() => onPress(at)}
						style={[styles.tab, scrolls && styles.wide]}
					>
						<Text
							allowFontScaling={false}
							numberOfLines={1}
							style={[
								styles.label,
								light && (selected ? styles.lightLabel : styles.lightFaint),
							]}
						>
							{title}
						</Text>
						<View
							style={[
								styles.mark,
								light && styles.lightMark,
								!selected && styles.none,
							]}
						/>
					</Pressable>
				);
			})}
		</View>
	);
	if (!scrolls) return strip;
	return (
		<ScrollView
			horizontal
			showsHorizontalScrollIndicator={false}
			style={styles.strip}
			contentContainerStyle={styles.stripContent}
		>
			{strip}
		</ScrollView>
	);
}

/** Pages side by side, changed by their tabs or with a swipe. */
export function TabPages({
	pages,
	start = 0,
	light,
	anew,
	barStyle,
}: {
	pages: TabPage[];
	/** The page to open on. */
	start?: number;
	light?: boolean;
	/** A page begins again whenever it is chosen. */
	anew?: boolean;
	barStyle?: StyleProp<ViewStyle>;
}) {
	const { width } = useWindow();
	const [index, setIndex] = useState(start);
	/** Which pages have been shown, and how often one had been chosen by then. */
	const [seen, setSeen] = useState<Record<number, number>>({ [start]: 0 });
	const [height, setHeight] = useState(0);
	const pager = useRef<ScrollView>(null);
	const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
	const hidden = (pages.length - 1) * width;
	const offsetOf = (page: number) => toOffset(page * width, hidden);

	function show(page: number) {
		if (page === index) return;
		setIndex(page);
		setSeen((before) => ({ ...before, [page]: (before[page] ?? 0) + 1 }));
	}
	function press(page: number) {
		show(page);
		pager.current?.scrollTo({ x: offsetOf(page), animated: true });
	}
	/** Browsers do not tell when a swipe has come to rest. */
	function scrolled(x: number) {
		clearTimeout(settling.current);
		settling.current = setTimeout(() => {
			const page = Math.round(fromStart(x, hidden) / width);
			if (pages[page]) show(page);
		}, 120);
	}

	return (
		<View style={styles.fill}>
			<TabStrip
				tabs={pages}
				index={index}
				onPress={press}
				light={light}
				style={barStyle}
			/>
			<ScrollView
				ref={pager}
				horizontal
				pagingEnabled
				keyboardShouldPersistTaps="handled"
				showsHorizontalScrollIndicator={false}
				scrollEventThrottle={16}
				onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
				onContentSizeChange={() =>
					pager.current?.scrollTo({ x: offsetOf(index), animated: false })
				}
				onScroll={({ nativeEvent }) => scrolled(nativeEvent.contentOffset.x)}
			>
				{pages.map(({ key, render }, page) => (
					<View
						key={key}
						aria-hidden={page !== index}
						style={{ width, height }}
					>
						{page in seen && (
							<Fragment key={anew ? seen[page] : 0}>{render()}</Fragment>
						)}
					</View>
				))}
			</ScrollView>
		</View>
	);
}

const styles = StyleSheet.create({
	fill: { flex: 1 },
	bar: { flexDirection: "row", backgroundColor: theme.colors.primary },
	tab: {
		flex: 1,
		minHeight: 48,
		alignItems: "center",
		justifyContent: "flex-end",
	},
	label: {
		marginBottom: 8,
		fontSize: 14,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.white,
		textAlign: "center",
		textTransform: "capitalize",
	},
	mark: {
		width: "70%",
		height: 4,
		borderTopLeftRadius: 4,
		borderTopRightRadius: 4,
		backgroundColor: theme.colors.yellow,
	},
	none: { backgroundColor: "transparent" },
	lightBar: {
		backgroundColor: theme.colors.white,
		borderBottomWidth: 1,
		borderColor: theme.colors.borderGray,
	},
	lightLabel: { color: theme.colors.blueText },
	lightFaint: {
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
	},
	lightMark: { width: "92%", height: 3, backgroundColor: theme.colors.primary },
	grows: { flexGrow: 1 },
	strip: { flexGrow: 0, backgroundColor: theme.colors.white },
	stripContent: { flexGrow: 1 },
	wide: { flexGrow: 0, flexBasis: "auto", width: 140 },
});
