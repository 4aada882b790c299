import { useEffect, useState } from "react";
import { AppState, StyleSheet, Text, View } from "react-native";
import { isRTL } from "../platform/direction";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { secondsToSlot, slotPhase } from "../utility/slotClock";
import { twoDigits } from "../utility/twoDigits";

type Slot = Parameters<typeof slotPhase>[0];

interface SlotClock {
	phase: ReturnType<typeof slotPhase>;
	/** Left until the slot, in the last hour before it. */
	seconds: number;
}

function readClock(slot: Slot, extraTime?: number): SlotClock {
	const phase = slotPhase(slot, extraTime);
	const seconds = phase === "last hour" ? Math.ceil(secondsToSlot(slot)) : 0;
	return { phase, seconds };
}

/** Where the clock stands to a video visit. Draws its caller again whenever that changes. */
export function useSlotClock(slot: Slot, extraTime?: number): SlotClock {
	const [, setClock] = useState<SlotClock>();
	useEffect(() => {
		const tick = () =>
			setClock((known) => {
				const clock = readClock(slot, extraTime);
				return known?.phase === clock.phase && known.seconds === clock.seconds
					? known
					: clock;
			});
		const timer = setInterval(tick, 1000);
		const wakes = AppState.addEventListener("change", tick);
		return () => {
			clearInterval(timer);
			wakes.remove();
		};
	}, [slot, extraTime]);
	return readClock(slot, extraTime);
}

/** The minutes and seconds until a visit begins. */
export const NewCountDown = ({ seconds }: { seconds: number }) => (
	<View accessibilityRole="timer" style={styles.row}>
		<Text allowFontScaling={false} style={styles.label}>
			{getString("start_after")}
		</Text>
		<View style={styles.clock}>
			{[Math.floor(seconds / 60), seconds % 60].map((value, index) => (
				<View key={index ? "seconds" : "minutes"} style={styles.clock}>
					{index > 0 && (
						<Text allowFontScaling={false} style={styles.digits}>
							:
						</Text>
					)}
					<Text allowFontScaling={false} style={[styles.digits, styles.number]}>
						{twoDigits(value)}
					</Text>
				</View>
			))}
		</View>
	</View>
);

const styles = StyleSheet.create({
	row: { flexDirection: "row", alignItems: "center", gap: 8 },
	/** A clock reads from left to right in both languages. */
	clock: { flexDirection: isRTL ? "row-reverse" : "row", alignItems: "center" },
	label: {
		fontSize: theme.fonts.font11,
		lineHeight: theme.fontFamily.lineHt20,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
	},
	digits: {
		fontSize: theme.fonts.font12,
		lineHeight: theme.fontFamily.lineHt20,
		fontFamily: theme.fontFamily.semiBold,
		fontVariant: ["tabular-nums"],
		color: theme.colors.blueText,
	},
	number: { minWidth: 24, textAlign: "center" },
});
