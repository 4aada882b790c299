import { type ReactNode, useContext, useEffect, useRef, useState } from "react";
import {
	Keyboard,
	type KeyboardEvent,
	Platform,
	type StyleProp,
	View,
	type ViewStyle,
} from "react-native";
import { SafeAreaFrameContext } from "react-native-safe-area-context";

/** An iPhone tells beforehand, so that the page moves together with its keyboard. */
const [SHOWS, HIDES] =
	Platform.OS === "ios"
		? (["keyboardWillShow", "keyboardWillHide"] as const)
		: (["keyboardDidShow", "keyboardDidHide"] as const);

/** A page that came from below may rest so far under the app's lower edge. */
const BELOW = 10;

/**
 * Keeps what it holds above the phone's keyboard, wherever on the screen it
 * ends. The toolkit's own view counts from its parent's top and does nothing
 * on an Android whose app reaches under the keyboard.
 */
export function AboveKeyboard({
	enabled = true,
	pointerEvents,
	style,
	children,
}: {
	enabled?: boolean;
	pointerEvents?: "box-none";
	style?: StyleProp<ViewStyle>;
	children?: ReactNode;
}) {
	const view = useRef<View>(null);
	/** The keyboard's upper edge in the window, while it is there. */
	const keyboard = useRef<number>(undefined);
	const [covered, setCovered] = useState(0);
	const last = useRef(covered);
	const frame = useContext(SafeAreaFrameContext);
	const lowest = useRef(Infinity);
	lowest.current = frame ? frame.y + frame.height + BELOW : Infinity;

	const cover = useRef((points: number, event?: KeyboardEvent) => {
		if (points === last.current) return;
		last.current = points;
		if (event) Keyboard.scheduleLayoutAnimation(event);
		setCovered(points);
	}).current;
	const measure = useRef((event?: KeyboardEvent) => {
		const top = keyboard.current;
		// Where phones fade their keyboard, they may not say where it stands.
		if (!top) return cover(0, event);
		view.current?.measureInWindow((_x, y, _width, height) => {
			// A page on its way up is measured far below its place.
			const edge = Math.min(y + height, lowest.current);
			cover(Math.max(0, edge - top), event);
		});
	}).current;

	useEffect(() => {
		if (!enabled || Platform.OS === "web") return;
		const follow = (event: KeyboardEvent, top?: number) => {
			keyboard.current = top;
			measure(event);
		};
		const listeners = [
			Keyboard.addListener(SHOWS, (event) =>
				follow(event, event.endCoordinates.screenY),
			),
			Keyboard.addListener(HIDES, (event) => follow(event)),
		];
		keyboard.current = Keyboard.metrics()?.screenY;
		measure();
		return () => {
			for (const listener of listeners) listener.remove();
		};
	}, [enabled, measure]);

	return (
		<View
			ref={view}
			pointerEvents={pointerEvents}
			onLayout={() => keyboard.current && measure()}
			style={[style, enabled && covered > 0 && { paddingBottom: covered }]}
		>
			{children}
		</View>
	);
}
