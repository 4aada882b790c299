import { type ReactNode, useState } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { announce } from "../platform/screenReader";
import { theme } from "../theme/theme";

type Step = "-" | "+";

export interface CounterProps {
	/** What is counted, for those who only hear the buttons. */
	of?: string | string[];
	/** The count; a new one takes the place of what was counted. */
	start?: number;
	min?: number;
	max?: number;
	onChange?: (count: number, type: Step) => void;
	/** The step is taken when the owner calls what it is given. */
	onChangeBefore?: (proceed: () => void) => void;
	/** Asks before a step to nothing, in place of taking it. */
	shouldCountUpdate?: boolean;
	showRemoveAlert?: () => void;
	minus?: string;
	plus?: string;
	minusIcon?: (disabled: boolean) => ReactNode;
	plusIcon?: (disabled: boolean) => ReactNode;
	buttonStyle?: StyleProp<ViewStyle>;
	buttonTextStyle?: StyleProp<TextStyle>;
	countTextStyle?: StyleProp<TextStyle>;
	mainContainer?: StyleProp<ViewStyle>;
}

/** Minus, a count, and plus. */
export function Counter(props: CounterProps) {
	const { start = 0, min = 0, max = 10, onChangeBefore } = props;
	const [count, setCount] = useState(start);
	const [beforeLoading, setBeforeLoading] = useState(false);
	const [started, setStarted] = useState(start);
	if (started !== start) {
		setStarted(start);
		setCount(start);
	}

	function step(next: number, type: Step) {
		if (props.shouldCountUpdate && next === 0) return props.showRemoveAlert?.();
		const accept = () => {
			setCount(next);
			announce(String(next));
			setBeforeLoading(false);
			props.onChange?.(next, type);
		};
		if (!onChangeBefore) return accept();
		setBeforeLoading(true);
		onChangeBefore(accept);
	}

	const button = (type: Step) => (
		<CounterButton
			type={type}
			of={props.of}
			label={type === "-" ? (props.minus ?? "-") : (props.plus ?? "+")}
			icon={type === "-" ? props.minusIcon : props.plusIcon}
			disabled={beforeLoading || (type === "-" ? count <= min : count >= max)}
			onPress={() => step(type === "-" ? count - 1 : count + 1, type)}
			buttonStyle={props.buttonStyle}
			buttonTextStyle={props.buttonTextStyle}
		/>
	);
	return (
		<View style={props.mainContainer ?? styles.row}>
			{button("-")}
			<Text
				allowFontScaling={false}
				accessibilityLiveRegion="polite"
				style={[styles.count, props.countTextStyle]}
			>
				{count}
			</Text>
			{button("+")}
		</View>
	);
}

interface CounterButtonProps
	extends Pick<CounterProps, "of" | "buttonStyle" | "buttonTextStyle"> {
	type: Step;
	label: string;
	icon?: (disabled: boolean) => ReactNode;
	disabled: boolean;
	onPress: () => void;
}

export function CounterButton({
	type,
	of,
	label,
	icon,
	disabled,
	onPress,
	buttonStyle,
	buttonTextStyle,
}: CounterButtonProps) {
	return (
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={of ? `${type} ${of}` : type}
			accessibilityState={{ disabled }}
			disabled={disabled}
			hitSlop={5}
			onPress={onPress}
			style={[styles.button, disabled && styles.disabled, buttonStyle]}
		>
			{icon ? (
				icon(disabled)
			) : (
				<Text
					allowFontScaling={false}
					style={[styles.buttonText, buttonTextStyle]}
				>
					{label}
				</Text>
			)}
		</Pressable>
	);
}

const styles = StyleSheet.create({
	row: { flexDirection: "row", alignItems: "center" },
	count: {
		marginHorizontal: 10,
		minWidth: 18,
		fontSize: 14,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
		textAlign: "center",
	},
	button: {
		minWidth: 35,
		minHeight: 35,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 5,
		borderColor: theme.colors.primary,
	},
	disabled: { opacity: 0.2 },
	buttonText: {
		fontSize: 18,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
	},
});
