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

export interface PopOverProps {
	/** What the button is called. */
	label: string;
	button: ReactNode;
	buttonStyle?: StyleProp<ViewStyle>;
	/** Over its button instead of under it. */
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
	above = false,
	backdropColor = "transparent",
	style,
	children,
}: PopOverProps) {
	const view = useRef<View>(null);
	const { height } = useWindow();
	/** Between the button and the window's edge on the side where it does not open. */
	const [taken, setTaken] = useState<number>();
	const close = () => setTaken(undefined);
	const last = useRef(0);
	if (taken !== undefined) last.current = taken;

	return (
		<>
			<Pressable
				ref={view}
				accessibilityRole="button"
				accessibilityLabel={label}
				aria-expanded={taken !== undefined}
				hitSlop={8}
				onPress={() =>
					view.current?.measureInWindow((_x, y, _width, tall) =>
						setTaken(above ? height - y : y + tall),
					)
				}
				style={buttonStyle}
			>
				{button}
			</Pressable>
			<Sheet
				visible={taken !== undefined}
				place="center"
				closesBy={["backdrop", "back"]}
				onClose={close}
				backdropColor={backdropColor}
				frameStyle={[
					styles.frame,
					above
						? { justifyContent: "flex-end", marginBottom: last.current }
						: { justifyContent: "flex-start", marginTop: last.current },
				]}
				style={[styles.opened, style]}
			>
				{children({ close, room: height - EDGE * 2 - last.current })}
			</Sheet>
		</>
	);
}

const styles = StyleSheet.create({
	frame: { alignItems: "flex-end", margin: MARGIN, marginVertical: EDGE },
	opened: { backgroundColor: "transparent", borderRadius: 0 },
});
