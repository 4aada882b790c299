import { Fragment, useEffect, useReducer, useRef } from "react";
import {
	AppState,
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { isRTL } from "../platform/direction";
import { theme } from "../theme/theme";
import { twoDigits } from "../utility/twoDigits";

type Unit = "D" | "H" | "M" | "S";

export interface CountDownProps {
	/** The seconds to count down. A new value, or a new `id`, starts a new count. */
	until?: number;
	id?: string;
	running?: boolean;
	timeToShow?: Unit[];
	timeLabels?: Partial<Record<"d" | "h" | "m" | "s", string>>;
	showSeparator?: boolean;
	digitTxtStyle?: StyleProp<TextStyle>;
	separatorStyle?: StyleProp<TextStyle>;
	timeLabelStyle?: StyleProp<TextStyle>;
	digitStyle?: StyleProp<ViewStyle>;
	size?: number;
	style?: StyleProp<ViewStyle>;
	onChange?: (seconds: number) => void;
	/** Once for each count. */
	onFinish?: () => void;
	onPress?: () => void;
}

function useCount({
	until = 0,
	id,
	running = true,
	onChange,
	onFinish,
}: CountDownProps): number {
	const [, draw] = useReducer((drawn: number) => drawn + 1, 0);
	const count = useRef({ left: 0, finished: false, awaySince: 0 }).current;
	const latest = useRef({ running, onChange, onFinish });
	latest.current = { running, onChange, onFinish };

	const started = useRef<{ until: number; id?: string }>(undefined);
	if (started.current?.until !== until || started.current.id !== id) {
		started.current = { until, id };
		count.left = Math.max(0, until);
		count.finished = false;
		if (count.awaySince) count.awaySince = Date.now();
	}

	useEffect(() => {
		const timer = setInterval(() => {
			const { running, onChange, onFinish } = latest.current;
			// A browser goes on ticking in the background; that time is taken off on the return.
			if (count.finished || !running || count.awaySince) return;
			const { left } = count;
			count.left = Math.max(0, left - 1);
			count.finished = left === 0 || left === 1;
			draw();
			if (count.finished) onFinish?.();
			onChange?.(left);
		}, 1000);
		const appState = AppState.addEventListener("change", (state) => {
			if (state === "background") count.awaySince = Date.now();
			if (state !== "active" || !count.awaySince) return;
			const away = (Date.now() - count.awaySince) / 1000;
			count.awaySince = 0;
			if (!latest.current.running) return;
			count.left = Math.max(0, count.left - away);
			draw();
		});
		return () => {
			clearInterval(timer);
			appState.remove();
		};
	}, [count]);

	return count.left;
}

/** Counts seconds down. A stay in the background counts too. */
export function CountDown(props: CountDownProps) {
	const {
		timeToShow = ["D", "H", "M", "S"],
		timeLabels = { d: "Days", h: "Hours", m: "Minutes", s: "Seconds" },
		showSeparator = false,
		onPress,
	} = props;
	const left = useCount(props);
	const units: [Unit, string, string?][] = [
		["D", String(Math.floor(left / 86400)), timeLabels.d],
		["H", twoDigits((left / 3600) % 24), timeLabels.h],
		["M", twoDigits((left / 60) % 60), timeLabels.m],
		["S", twoDigits(left % 60), timeLabels.s],
	];
	const shows = (index: number) =>
		timeToShow.includes(units[index]?.[0] as Unit);
	return (
		<View style={props.style}>
			<Pressable
				accessibilityRole={onPress ? "button" : "timer"}
				disabled={!onPress}
				onPress={onPress}
				style={[styles.clock, !showSeparator && styles.apart]}
			>
				{units.map(
					([unit, digits, label], index) =>
						shows(index) && (
							<Fragment key={unit}>
								{showSeparator && shows(index - 1) && (
									<Text
										allowFontScaling={false}
										style={[
											styles.digits,
											styles.separator,
											props.separatorStyle,
										]}
									>
										:
									</Text>
								)}
								<View style={styles.unit}>
									<Text
										allowFontScaling={false}
										style={[styles.digits, props.digitTxtStyle]}
									>
										{digits}
									</Text>
									{label ? (
										<Text
											allowFontScaling={false}
											style={[styles.label, props.timeLabelStyle]}
										>
											{label}
										</Text>
									) : null}
								</View>
							</Fragment>
						),
				)}
			</Pressable>
		</View>
	);
}

const styles = StyleSheet.create({
	clock: {
		// A clock reads from left to right in both languages.
		flexDirection: isRTL ? "row-reverse" : "row",
		justifyContent: "center",
	},
	apart: { gap: 14 },
	unit: { alignItems: "center" },
	digits: {
		fontSize: theme.fonts.font14,
		fontFamily: theme.fontFamily.medium,
		fontVariant: ["tabular-nums"],
		color: theme.colors.blueText,
	},
	separator: { marginHorizontal: 5 },
	label: {
		fontSize: theme.fonts.font10,
		fontFamily: theme.fontFamily.regular,
		color: "#000",
	},
});
