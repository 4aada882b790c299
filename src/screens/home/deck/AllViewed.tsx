import { useEffect, useRef } from "react";
import {
	Animated,
	Platform,
	Pressable,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { AnimatedLoader } from "../../../components/AnimatedLoader";
import { Drawing } from "../../../platform/svg";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import type { Deck, DeckAction } from "./deckState";

interface AllViewedProps {
	phase: Deck["phase"];
	dispatch: (action: DeckAction) => void;
}

/** In place of the cards once each has been ticked off; brings them back on request. */
export function AllViewed({ phase, dispatch }: AllViewedProps) {
	const tick = useRef(new Animated.Value(1)).current;

	useEffect(() => {
		if (phase === "restoring") {
			const timer = setTimeout(() => dispatch({ type: "deal" }), 1500);
			return () => clearTimeout(timer);
		}
		if (phase !== "viewed") return;
		const fade = Animated.timing(tick, {
			toValue: 0,
			delay: 1000,
			duration: 1000,
			useNativeDriver: Platform.OS !== "web",
		});
		fade.start(({ finished }) => finished && dispatch({ type: "offer" }));
		return () => fade.stop();
	}, [phase, dispatch, tick]);

	return (
		<View style={styles.panel}>
			{phase === "viewed" && (
				<Animated.View style={{ opacity: tick }}>
					<Drawing viewBox="0 0 36 36" width={35} height={35} svg={doneTick} />
				</Animated.View>
			)}
			<View style={styles.row}>
				{phase === "restoring" ? (
					<AnimatedLoader size={40} />
				) : (
					<Text allowFontScaling={false} style={styles.text}>
						{getString("all_act_view") || "All Activities Viewed"}
					</Text>
				)}
				{phase === "restart" && (
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={getString("show_again")}
						hitSlop={6}
						onPress={() => dispatch({ type: "restore" })}
						style={({ pressed }) => [styles.restart, pressed && styles.pressed]}
					>
						<Drawing viewBox="0 0 24 24" width={18} height={18} svg={restart} />
					</Pressable>
				)}
			</View>
		</View>
	);
}

const doneTick =
	'<defs><linearGradient id="done" x1="0" y1="1" x2="1" y2="0"><stop stop-color="#4FE765"/><stop offset="1" stop-color="#26A9E0"/></linearGradient></defs><circle cx="18" cy="18" r="18" fill="url(#done)"/><path d="m10.5 18.8 5 4.9 10-10.6" fill="none" stroke="#fff" stroke-width="3.2" stroke-linecap="round" stroke-linejoin="round"/>';
const restart =
	'<path d="M4.5 12a7.5 7.5 0 1 0 2.4-5.5M6.4 2.8v4.2h4.2" fill="none" stroke="#26A9E0" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"/>';

const styles = StyleSheet.create({
	panel: {
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		minHeight: 68,
		marginHorizontal: 35,
		paddingVertical: 14,
		paddingHorizontal: 16,
		borderRadius: 18,
		backgroundColor: theme.colors.aliceBlue,
	},
	row: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 14,
	},
	text: {
		fontSize: theme.fonts.font12,
		lineHeight: theme.fontFamily.lineHt24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
	restart: {
		width: 38,
		height: 38,
		borderRadius: 12,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.white,
	},
	pressed: { opacity: 0.6 },
});
