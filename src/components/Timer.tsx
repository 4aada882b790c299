import { useEffect, useRef, useState } from "react";
import { type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { theme } from "../theme/theme";
import { twoDigits } from "../utility/twoDigits";

interface TimerProps {
	initialMinute: number;
	initialSeconds: number;
	/** At the moment that the count reaches its end. */
	callback?: () => void;
	textStyle?: StyleProp<TextStyle>;
}

/** Counts minutes and seconds down, after a dash. */
export function Timer({
	initialMinute,
	initialSeconds,
	callback,
	textStyle,
}: TimerProps) {
	const [left, setLeft] = useState(initialMinute * 60 + initialSeconds);
	const latest = useRef(callback);
	latest.current = callback;
	const end = useRef(Date.now() + left * 1000).current;

	useEffect(() => {
		const timer = setInterval(() => {
			// By the clock: a phone that sleeps leaves ticks out.
			const now = Math.max(0, Math.round((end - Date.now()) / 1000));
			setLeft(now);
			if (now > 0) return;
			clearInterval(timer);
			latest.current?.();
		}, 1000);
		return () => clearInterval(timer);
	}, [end]);

	return (
		<Text allowFontScaling={false} style={[styles.text, textStyle]}>
			{`- ${twoDigits(Math.floor(left / 60))}:${twoDigits(left % 60)}`}
		</Text>
	);
}

const styles = StyleSheet.create({
	text: {
		fontSize: 20,
		fontFamily: theme.fontFamily.semiBold,
		writingDirection: "ltr",
	},
});
