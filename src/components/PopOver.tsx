import { type ReactNode, useRef, useState } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	type View,
	type ViewStyle,
} from "react-native";
import { useWindow } from "../platform/window";
import { Sheet } from "./Sheet";

const MARGIN = 15;
const EDGE = 30;
/** With less than that beneath the button, there is more above it. */
const ENOUGH = 200;

export interface PopOverProps {
	/** What the button is called. */
	label: string;
	button: ReactNode;
	buttonStyle?: StyleProp<ViewStyle>;
	/** Over its button instead of under it; unless given, only where there is no room. */
	above?: boolean;
	backdropColor?: string;
	/** Of what opens. */
	style?: StyleProp<ViewStyle>;
	/** `room` is how tall it may be. */
	children: (open: { close: () => void; room: number }) => ReactNode;
}

/** A button, and something small that opens right beside it; a press anywhere else closes it. */
export function PopOver({
	label,
	button,
	buttonStyle,
	above,
	backdropColor = "transparent",
	style,
	children,
}: PopOverProps) {
	const view = useRef<View>(null);
	const { height } = useWindow();
	/** Where it opens: over the button or not, and what lies on the other side of that line. */
	const [place, setPlace] = useState({ up: false, taken: 0 });
	const [open, setOpen] = useState(false);
	const close = () => setOpen(false);

	const measure = () =>
		view.current?.measureInWindow((_x, y, _width, tall) => {
			const up = above ?? (height - y - tall < ENOUGH && y > ENOUGH);
			setPlace({ up, taken: up ? height - y : y + tall });
			setOpen(true);
		});

	return (
		<>
			<Pressable
				ref={view}
				accessibilityRole="button"
				accessibilityLabel={label}
				aria-expanded={open}
				hitSlop={8}
				onPress={measure}
				style={buttonStyle}
			>
				{button}
			</Pressable>
			<Sheet
				visible={open}
				place="center"
				closesBy={["backdrop", "back"]}
				onClose={close}
				backdropColor={backdropColor}
				frameStyle={[
					styles.frame,
					place.up
						? { justifyContent: "flex-end", marginBottom: place.taken }
						: { justifyContent: "flex-start", marginTop: place.taken },
				]}
				style={[styles.opened, style]}
			>
				{children({ close, room: height - EDGE * 2 - place.taken })}
			</Sheet>
		</>
	);
}

const styles = StyleSheet.create({
	frame: { alignItems: "flex-end", margin: MARGIN, marginVertical: EDGE },
	opened: { backgroundColor: "transparent", borderRadius: 0 },
});
