import { useEffect, useRef, useState } from "react";
import {
	Animated,
	PanResponder,
	Platform,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
} from "react-native";
import { isRTL } from "../platform/direction";
import { theme } from "../theme/theme";

export interface ToggleSwitchProps {
	/** The state it starts in. */
	active?: boolean;
	isArabic?: boolean;
	/** Of the room for each label. */
	width: number;
	/** The scale of the knob, and of the switch around it. */
	radius: number;
	text: {
		on?: string;
		off?: string;
		activeTextColor: string;
		inactiveTextColor: string;
	};
	color: {
		active: string;
		inactive: string;
		indicator: string;
		activeBorder: string;
		inactiveBorder: string;
	};
	textStyle?: StyleProp<TextStyle>;
	disabled?: boolean;
	onValueChange: (active: boolean) => void;
}

const BORDER = 2;
const PADDING = 2;
const TEXT_MARGIN = 8;

/** A pill that shows one of two labels beside its knob. A tap turns it, or a drag. */
export function ToggleSwitch({
	active = false,
	width,
	radius,
	text,
	color,
	textStyle,
	disabled,
	onValueChange,
}: ToggleSwitchProps) {
	const [isActive, setActive] = useState(active);
	/** How far the strip of label, knob and label has moved: nothing when on, all the way when off. */
	const reach = width + TEXT_MARGIN;
	const strip = useRef(new Animated.Value(active ? 0 : reach)).current;

	function settle(next: boolean) {
		Animated.timing(strip, {
			toValue: next ? 0 : reach,
			duration: 200,
			useNativeDriver: Platform.OS !== "web",
		}).start();
	}
	function updateState(next: boolean) {
		settle(next);
		setActive(next);
		onValueChange(next);
	}

	const latest = useRef({ isActive, disabled, reach, updateState });
	useEffect(() => {
		latest.current = { isActive, disabled, reach, updateState };
	});
	const pan = useRef(
		PanResponder.create({
			onStartShouldSetPanResponder: () => !latest.current.disabled,
			onPanResponderMove: (_, { dx }) => strip.setValue(moved(dx)),
			onPanResponderRelease: (_, { dx }) => {
				const { isActive, reach, updateState } = latest.current;
				updateState(Math.abs(dx) < 4 ? !isActive : moved(dx) < reach / 2);
			},
			onPanResponderTerminate: () => settle(latest.current.isActive),
		}),
	).current;
	function moved(dx: number) {
		const { isActive, reach } = latest.current;
		const from = isActive ? 0 : reach;
		return Math.min(reach, Math.max(0, from + (isRTL ? dx : -dx)));
	}

	const label = (value: string, marginStart: number, marginEnd: number) => (
		<Text
			allowFontScaling={false}
			numberOfLines={1}
			style={[
				styles.label,
				{ width, marginStart, marginEnd },
				{ color: isActive ? text.activeTextColor : text.inactiveTextColor },
				textStyle,
			]}
		>
			{value}
		</Text>
	);
	return (
		<View
			{...pan.panHandlers}
			accessible
			accessibilityRole="switch"
			accessibilityState={{ checked: isActive, disabled }}
			aria-checked={isActive}
			accessibilityActions={[{ name: "activate" }]}
			onAccessibilityAction={() => !disabled && updateState(!isActive)}
			style={[
				styles.window,
				{
					width: width + 2 * radius + 2 * PADDING + TEXT_MARGIN,
					height: 2 * radius + 2 * BORDER,
					borderRadius: radius + PADDING,
					borderColor: isActive ? color.activeBorder : color.inactiveBorder,
					backgroundColor: isActive ? color.active : color.inactive,
				},
			]}
		>
			<Animated.View
				style={[
					styles.strip,
					{
						transform: [
							{ translateX: Animated.multiply(strip, isRTL ? 1 : -1) },
						],
					},
				]}
			>
				{label(text.on ?? "ON", 5, 3)}
				<View
					style={{
						width: 1.5 * radius,
						height: 1.5 * radius,
						margin: PADDING,
						borderRadius: radius,
						// In the colour of the label it stands out from any ground.
						backgroundColor: isActive
							? color.indicator
							: text.inactiveTextColor,
					}}
				/>
				{label(text.off ?? "OFF", 3, 5)}
			</Animated.View>
		</View>
	);
}

const styles = StyleSheet.create({
	window: {
		overflow: "hidden",
		borderWidth: BORDER,
		justifyContent: "center",
		userSelect: "none",
	},
	strip: { flexDirection: "row", alignItems: "center" },
	label: {
		flexShrink: 0,
		fontFamily: theme.fontFamily.medium,
		textAlign: "center",
	},
});
