import { useRef, useState } from "react";
import { PanResponder, StyleSheet, View } from "react-native";
import { isRTL } from "../../platform/direction";
import { theme } from "../../theme/theme";

/** A track that a finger moves along, from where lines begin. */
export function SeekBar({
	value,
	maximum,
	step,
	label,
	onSeek,
}: {
	value: number;
	/** Without one there is nowhere to go. */
	maximum: number;
	/** How far a screen reader moves at a time. */
	step: number;
	label: string;
	onSeek: (value: number) => void;
}) {
	const latest = useRef({ maximum, onSeek, width: 0 });
	Object.assign(latest.current, { maximum, onSeek });
	const [{ panHandlers }] = useState(() => {
		let from = 0;
		const seek = (x: number) => {
			const { maximum, onSeek, width } = latest.current;
			if (!maximum || !width) return;
			const share = Math.min(1, Math.max(0, x / width));
			onSeek(Math.round((isRTL ? 1 - share : share) * maximum));
		};
		return PanResponder.create({
			onStartShouldSetPanResponder: () => true,
			onPanResponderTerminationRequest: () => false,
			onPanResponderGrant({ nativeEvent }) {
				from = nativeEvent.locationX;
				seek(from);
			},
			onPanResponderMove: (_, { dx }) => seek(from + dx),
		});
	});
	const share = maximum ? Math.min(1, value / maximum) : 0;
	return (
		<View
			{...panHandlers}
			accessible
			accessibilityRole="adjustable"
			accessibilityLabel={label}
			accessibilityValue={{ min: 0, max: maximum, now: value }}
			accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
			onAccessibilityAction={({ nativeEvent: { actionName } }) =>
				onSeek(
					Math.min(
						maximum,
						Math.max(0, value + (actionName === "increment" ? step : -step)),
					),
				)
			}
			onLayout={({ nativeEvent }) => {
				latest.current.width = nativeEvent.layout.width;
			}}
			style={styles.room}
		>
			<View pointerEvents="none" style={styles.track}>
				<View style={[styles.played, { width: `${share * 100}%` }]} />
				<View style={[styles.thumb, { start: `${share * 100}%` }]} />
			</View>
		</View>
	);
}

const styles = StyleSheet.create({
	room: { flex: 1, height: 40, justifyContent: "center" },
	track: { height: 4, borderRadius: 2, backgroundColor: "#DADADA" },
	played: {
		height: 4,
		borderRadius: 2,
		backgroundColor: theme.colors.primary,
	},
	thumb: {
		position: "absolute",
		top: -5,
		width: 14,
		height: 14,
		marginStart: -7,
		borderRadius: 7,
		backgroundColor: theme.colors.primary,
	},
});
