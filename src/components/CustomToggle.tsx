import { useRef, useState } from "react";
import { Animated, Platform, Pressable, StyleSheet } from "react-native";
import { isRTL } from "../platform/direction";
import { theme } from "../theme/theme";

export interface CustomToggleProps {
	/** What it switches, for who does not see the words beside it. */
	label: string | undefined;
	/** The state it starts in; afterwards it keeps its own. */
	isActive?: boolean;
	onToggle: (isActive: boolean) => void;
}

/** Where the knob stands, counted from the start of the track. */
const place = (isActive: boolean) => (isActive ? 28 : 2) * (isRTL ? -1 : 1);

/** An on/off switch. It reports once its knob has arrived. */
export function CustomToggle({
	label,
	isActive: initial = false,
	onToggle,
}: CustomToggleProps) {
	const [isActive, setActive] = useState(initial);
	const heading = useRef(initial);
	const knob = useRef(new Animated.Value(place(initial))).current;

	function toggle() {
		const next = !heading.current;
		heading.current = next;
		Animated.timing(knob, {
			toValue: place(next),
			duration: 300,
			useNativeDriver: Platform.OS !== "web",
		}).start(({ finished }) => {
			// Turned back on the way, it has not changed.
			if (!finished || next === isActive) return;
			setActive(next);
			onToggle(next);
		});
	}

	return (
		<Pressable
			accessibilityRole="switch"
			accessibilityLabel={label}
			accessibilityState={{ checked: isActive }}
			aria-checked={isActive}
			hitSlop={10}
			onPress={toggle}
			style={[styles.track, isActive && styles.on]}
		>
			<Animated.View
				style={[
					styles.knob,
					isActive && styles.knobOn,
					{ transform: [{ translateX: knob }] },
				]}
			/>
		</Pressable>
	);
}

const styles = StyleSheet.create({
	track: {
		width: 50,
		height: 25,
		marginHorizontal: 2,
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 15,
		borderColor: theme.colors.greyText,
		backgroundColor: "#E5EAE9",
	},
	on: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.primary,
	},
	knob: {
		width: 17,
		height: 17,
		borderRadius: 9,
		backgroundColor: theme.colors.greyTwo,
	},
	knobOn: { backgroundColor: theme.colors.white },
});
