import { type ReactNode, useRef, useState } from "react";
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

/** Pages side by side, changed by their tabs or with a swipe. */
export function TabPages({
	pages,
	start = 0,
	barStyle,
}: {
	pages: TabPage[];
	/** The page to open on. */
	start?: number;
	barStyle?: StyleProp<ViewStyle>;
}) {
	const { width } = useWindow();
	const [index, setIndex] = useState(start);
	const [seen, setSeen] = useState(() => new Set([start]));
	const [height, setHeight] = useState(0);
	const pager = useRef<ScrollView>(null);
	const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
	const hidden = (pages.length - 1) * width;
	const offsetOf = (page: number) => toOffset(page * width, hidden);

	function show(page: number) {
		setIndex(page);
		setSeen((before) => new Set(before).add(page));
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
			<View accessibilityRole="tablist" style={[styles.bar, barStyle]}>
				{pages.map(({ key, title }, page) => {
					const selected = page === index;
					return (
						<Pressable
							key={key}
							accessibilityRole="tab"
							accessibilityState={{ selected }}
							onPress={() => press(page)}
							style={styles.tab}
						>
							<Text
								allowFontScaling={false}
								numberOfLines={1}
								style={[styles.label, !selected && styles.faint]}
							>
								{title}
							</Text>
							<View style={[styles.mark, !selected && styles.none]} />
						</Pressable>
					);
				})}
			</View>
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
						{seen.has(page) && render()}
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
	faint: { color: "rgba(255, 255, 255, 0.7)" },
	mark: {
		width: "70%",
		height: 4,
		borderTopLeftRadius: 4,
		borderTopRightRadius: 4,
		backgroundColor: theme.colors.yellow,
	},
	none: { backgroundColor: "transparent" },
});
