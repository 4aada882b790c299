import { memo, type ReactNode, useEffect, useRef, useState } from "react";
import {
	type NativeScrollEvent,
	type NativeSyntheticEvent,
	Platform,
	Pressable,
	ScrollView,
	StyleSheet,
	Text,
	View,
	type ViewStyle,
} from "react-native";
import { theme } from "../../theme/theme";

export const ROW = 44;
const BESIDE = 2;
const WHEEL_HEIGHT = ROW * (2 * BESIDE + 1);

/** Browsers snap by style; phones by interval. */
const web = Platform.OS === "web";
const snaps = (web ? { scrollSnapType: "y mandatory" } : {}) as ViewStyle;
const snapped = (web ? { scrollSnapAlign: "center" } : {}) as ViewStyle;

export interface WheelProps {
	label: string;
	from: number;
	to: number;
	value: number;
	text?: (value: number) => string;
	/** Called when the wheel has come to rest. */
	onChange: (value: number) => void;
	/** Called with each row that a finger brings to the middle. */
	onPass: (value: number) => void;
	flex?: number;
}

/** A column of numbers that turns under the finger; a tap on a row brings it to the middle. */
export function Wheel({
	label,
	from,
	to,
	value,
	text = String,
	onChange,
	onPass,
	flex = 1,
}: WheelProps) {
	const scroll = useRef<ScrollView>(null);
	const [middle, setMiddle] = useState(value);
	const offset = useRef<number>(undefined);
	const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
	/** On its way to a value that its owner knows. */
	const led = useRef(false);
	const latest = useRef({ value, onChange });
	latest.current = { value, onChange };

	const target = (value - from) * ROW;
	function settle(animated: boolean) {
		setMiddle(value);
		if (offset.current !== undefined && Math.abs(offset.current - target) < 1)
			return;
		led.current = animated;
		scroll.current?.scrollTo({ y: target, animated });
	}
	const settleLatest = useRef(settle);
	settleLatest.current = settle;

	// biome-ignore lint/correctness/useExhaustiveDependencies: the wheel follows its value and its first row
	useEffect(() => {
		settleLatest.current(offset.current !== undefined);
	}, [value, from, to]);
	useEffect(() => () => clearTimeout(rest.current), []);

	function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
		const { y } = nativeEvent.contentOffset;
		offset.current = y;
		const under = Math.min(to, Math.max(from, from + Math.round(y / ROW)));
		setMiddle(under);
		if (!led.current) onPass(under);
		clearTimeout(rest.current);
		rest.current = setTimeout(() => {
			const turned = !led.current || under !== latest.current.value;
			led.current = false;
			if (turned) latest.current.onChange(under);
			if (under === latest.current.value) settleLatest.current(true);
		}, 120);
	}

	const pick = useRef((row: number) => latest.current.onChange(row)).current;
	const rows = Array.from({ length: to - from + 1 }, (_, at) => from + at);
	return (
		<ScrollView
			ref={scroll}
			accessible
			accessibilityRole="adjustable"
			accessibilityLabel={label}
			accessibilityValue={{ text: text(value) }}
			accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
			onAccessibilityAction={({ nativeEvent }) => {
				const next = value + (nativeEvent.actionName === "increment" ? 1 : -1);
				if (next >= from && next <= to) onChange(next);
			}}
			contentOffset={{ x: 0, y: target }}
			onLayout={() => settle(false)}
			onScroll={onScroll}
			onScrollBeginDrag={() => {
				led.current = false;
			}}
			scrollEventThrottle={16}
			snapToInterval={ROW}
			decelerationRate="fast"
			nestedScrollEnabled
			showsVerticalScrollIndicator={false}
			style={[styles.wheel, { flex }, snaps]}
			contentContainerStyle={styles.rows}
		>
			{rows.map((row) => (
				<Row
					key={row}
					value={row}
					text={text(row)}
					far={Math.min(2, Math.abs(row - middle))}
					onPress={pick}
				/>
			))}
		</ScrollView>
	);
}

/** Wheels side by side, and the band behind what is chosen on them. */
export const Wheels = ({
	style,
	children,
}: {
	style?: ViewStyle;
	children: ReactNode;
}) => (
	<View style={[styles.wheels, style]}>
		<View style={styles.band} />
		{children}
	</View>
);

/** A turning wheel draws only the rows around its middle anew. */
const Row = memo(function Row({
	value,
	text,
	far,
	onPress,
}: {
	value: number;
	text: string;
	/** From the middle: none, one row, or more. */
	far: number;
	onPress: (value: number) => void;
}) {
	return (
		<Pressable onPress={() => onPress(value)} style={[styles.row, snapped]}>
			<Text
				allowFontScaling={false}
				numberOfLines={1}
				adjustsFontSizeToFit
				style={[styles.text, far === 0 && styles.middle, far > 1 && styles.far]}
			>
				{text}
			</Text>
		</Pressable>
	);
});

const styles = StyleSheet.create({
	wheels: { flexDirection: "row", height: WHEEL_HEIGHT },
	band: {
		position: "absolute",
		top: (WHEEL_HEIGHT - ROW) / 2,
		start: 0,
		end: 0,
		height: ROW,
		borderRadius: 10,
		backgroundColor: theme.colors.purple,
	},
	wheel: { height: WHEEL_HEIGHT },
	rows: { paddingVertical: ROW * BESIDE },
	row: { height: ROW, alignItems: "center", justifyContent: "center" },
	text: {
		fontSize: 16,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
	},
	middle: {
		fontSize: 17,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	far: { opacity: 0.45 },
});
