import { type ReactNode, useEffect, useRef, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";

interface RoomProps {
	open: boolean;
	/** Told when what lies below begins to move, and once it has come to rest. */
	onMove: (moves: boolean) => void;
	children: ReactNode;
}

const MOVES = 250;
/** A finger that was on its way has landed by then. */
const RESTS = 300;

/** Opens and closes softly around what it shows; a room that is open from the start is just there. */
export function Room({ open, onMove, children }: RoomProps) {
	const share = useRef(new Animated.Value(Number(open))).current;
	const height = useRef(new Animated.Value(0)).current;
	const [shown, setShown] = useState({ open, moves: false });
	const latest = useRef({ onMove, children });
	latest.current.onMove = onMove;
	// What leaves stays as it was until it has gone.
	if (open) latest.current.children = children;

	if (shown.open !== open) setShown({ open, moves: true });
	const { moves } = shown;

	useEffect(() => {
		if (!moves) return;
		latest.current.onMove(true);
		Animated.timing(share, {
			toValue: Number(open),
			duration: MOVES,
			useNativeDriver: false,
		}).start();
		const timer = setTimeout(() => {
			setShown({ open, moves: false });
			latest.current.onMove(false);
		}, MOVES + RESTS);
		return () => {
			clearTimeout(timer);
			latest.current.onMove(false);
		};
	}, [open, moves, share]);

	if (!open && !moves) return null;
	return (
		<Animated.View
			style={
				moves && [
					styles.moving,
					{ opacity: share, height: Animated.multiply(share, height) },
				]
			}
		>
			<View
				onLayout={({ nativeEvent }) =>
					height.setValue(nativeEvent.layout.height)
				}
			>
				{latest.current.children}
			</View>
		</Animated.View>
	);
}

const styles = StyleSheet.create({
	moving: { overflow: "hidden", pointerEvents: "none" },
});
