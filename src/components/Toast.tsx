import {
	useContext,
	useEffect,
	useImperativeHandle,
	useRef,
	useState,
} from "react";
import { Animated, Platform, StyleSheet, Text } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { useAnnounced } from "../platform/screenReader/useAnnounced";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import type { ToastHandle } from "../utility/toastRef";
import { TalvoIcon } from "./icons";

export interface ToastProps {
	/** Given the toast when it is there, and null when it goes. */
	onRef: (toast: ToastHandle | null) => void;
	backgroundColor?: string;
	textColor?: string;
	position?: "top" | "bottom" | "middle";
}

interface Message {
	text: string;
	duration: number;
	/** Nothing: at the upper edge. Lower down it would cover a form's first field. */
	top?: `${number}%`;
	tick: boolean;
}

const places: Record<string, Message["top"]> = {
	top: undefined,
	middle: "50%",
	bottom: "80%",
};
const useNativeDriver = Platform.OS !== "web";

/** A short message that goes by itself. A new one takes the place of the one shown. */
export function Toast({
	onRef,
	backgroundColor = "#666666",
	textColor = "#fff",
}: ToastProps) {
	const [message, setMessage] = useState<Message>();
	const opacity = useRef(new Animated.Value(0)).current;
	const edge = (useContext(SafeAreaInsetsContext)?.top ?? 0) + 8;

	useImperativeHandle(
		onRef,
		() => ({
			ShowToastFunction(
				text,
				duration = 4000,
				showPosition = "",
				showTick = false,
			) {
				setMessage({
					// What went well may come without a word of the server's.
					text: String(text || getString(showTick ? "done" : "smethngwrng")),
					duration,
					top: places[showPosition in places ? showPosition : "bottom"],
					tick: showTick,
				});
			},
			hide: () => setMessage(undefined),
		}),
		[],
	);

	useEffect(() => {
		if (!message) return;
		const fade = (toValue: number) =>
			Animated.timing(opacity, { toValue, duration: 500, useNativeDriver });
		opacity.setValue(0);
		fade(1).start();
		const timer = setTimeout(
			() => fade(0).start(({ finished }) => finished && setMessage(undefined)),
			message.duration,
		);
		return () => {
			clearTimeout(timer);
			opacity.stopAnimation();
		};
	}, [message, opacity]);

	useAnnounced(message?.text);

	if (!message) return null;
	return (
		<Animated.View
			accessibilityLiveRegion="polite"
			pointerEvents="none"
			style={[
				styles.box,
				{ backgroundColor, top: message.top ?? edge, opacity },
			]}
		>
			{message.tick && (
				<TalvoIcon name="greenFilledTickIcon" width={20} height={20} />
			)}
			<Text
				allowFontScaling={false}
				numberOfLines={3}
				style={[styles.text, { color: textColor }]}
			>
				{message.text}
			</Text>
		</Animated.View>
	);
}

const styles = StyleSheet.create({
	box: {
		position: "absolute",
		alignSelf: "center",
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		marginHorizontal: 30,
		paddingHorizontal: 25,
		paddingVertical: 10,
		borderRadius: 10,
		zIndex: 99999,
	},
	text: {
		flexShrink: 1,
		fontSize: theme.fonts.font11,
		fontFamily: theme.fontFamily.regular,
		lineHeight: theme.fontFamily.lineHt22,
		textAlign: "center",
		marginHorizontal: 10,
	},
});
