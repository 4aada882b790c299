import { useRef } from "react";
import { Animated, PanResponder } from "react-native";
import { isRTL } from "../../platform/direction";
import { useWindow } from "../../platform/window";

/** How far a small picture keeps from the edges of the window, and how large it is. */
interface Room {
	width: number;
	height: number;
	side: number;
	top: number;
	bottom: number;
}

/** `start` counts from the side where lines begin, in both directions. */
interface Spot {
	start: number;
	top: number;
}

/** A shorter way is a tap. */
const TAP = 5;
/** A browser tells of a press where a drag has ended, and right after it. */
const AFTERWARDS = 300;

/** A small picture that a finger drags, and that comes to rest in the nearest corner. */
export function useFloating(room: Room, begins: Spot, canMove = true) {
	const window = useWindow();
	const latest = useRef({ room, window, canMove });
	latest.current = { room, window, canMove };
	const at = useRef({
		start: new Animated.Value(begins.start),
		top: new Animated.Value(begins.top),
	}).current;

	const dropped = useRef(0);

	const drag = useRef(
		(() => {
			const moves = { start: begins.start, top: begins.top };
			at.start.addListener(({ value }) => {
				moves.start = value;
			});
			at.top.addListener(({ value }) => {
				moves.top = value;
			});
			let from = { ...moves };
			return PanResponder.create({
				onMoveShouldSetPanResponder: (_, { dx, dy }) =>
					latest.current.canMove && Math.max(Math.abs(dx), Math.abs(dy)) > TAP,
				onPanResponderTerminationRequest: () => false,
				onPanResponderGrant() {
					at.start.stopAnimation();
					at.top.stopAnimation();
					from = { ...moves };
				},
				onPanResponderMove(_, { dx, dy }) {
					at.start.setValue(from.start + (isRTL ? -dx : dx));
					at.top.setValue(from.top + dy);
				},
				onPanResponderRelease(_, { moveX, moveY }) {
					dropped.current = Date.now();
					const { room, window } = latest.current;
					const left = moveX < window.width / 2;
					const rest = (value: Animated.Value, toValue: number) =>
						Animated.spring(value, {
							toValue,
							friction: 6,
							tension: 40,
							useNativeDriver: false,
						});
					Animated.parallel([
						rest(
							at.start,
							left === isRTL
								? window.width - room.width - room.side
								: room.side,
						),
						rest(
							at.top,
							moveY < window.height / 2
								? room.top
								: window.height - room.height - room.bottom,
						),
					]).start();
				},
			});
		})(),
	).current;

	return {
		at,
		panHandlers: drag.panHandlers,
		/** For what a tap does: a drag does not. */
		tapped: (act: () => void) => () => {
			if (Date.now() - dropped.current > AFTERWARDS) act();
		},
	};
}
