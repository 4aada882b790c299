import {
	memo,
	type ReactNode,
	useEffect,
	useLayoutEffect,
	useMemo,
	useRef,
	useState,
} from "react";
import {
	Animated,
	Easing,
	PanResponder,
	Platform,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { AppErrorBoundary } from "../../../components/AppErrorBoundary";
import { isRTL } from "../../../platform/direction";
import { wantsLessMotion } from "../../../platform/motion";
import { windowWidth } from "../../../platform/window";

interface CardStackProps<Card> {
	cards: readonly Card[];
	keyOf: (card: Card) => string;
	/** Place of the front card; behind the last one once that has left. */
	index: number;
	/** A finger has begun to move the cards. */
	onGrab: () => void;
	onForward: () => void;
	onBackward: () => void;
	cardHeight: number;
	renderCard: (card: Card) => ReactNode;
	/** Over the front card. */
	children?: ReactNode;
}

/** Cards that show at a time. */
const DRAWN = 3;
/** How far each card looks out above the one before it, and how much smaller it is. */
export const PEEK = 10;
const SHRINK = 0.06;
/** Of a stack with cards of this height. */
export const stackHeight = (cardHeight: number) =>
	cardHeight + (DRAWN - 1) * PEEK;
/** A card leaves towards where reading began. */
const AWAY = (isRTL ? 1 : -1) * windowWidth;
const useNativeDriver = Platform.OS !== "web";

/**
 * A stack of cards that are swiped away and brought back. One number moves them all:
 * the place in the list that is in front, in whole numbers when nothing moves.
 */
export function CardStack<Card>({
	cards,
	keyOf,
	index,
	cardHeight,
	renderCard,
	children,
	...ways
}: CardStackProps<Card>) {
	const position = useRef(new Animated.Value(index)).current;
	const [dragging, setDragging] = useState(false);
	const latest = useRef({ index, count: cards.length, ...ways });
	latest.current = { index, count: cards.length, ...ways };

	const settle = useRef((to: number) =>
		Animated.timing(position, {
			toValue: to,
			duration: 260,
			easing: Easing.out(Easing.cubic),
			useNativeDriver,
		}).start(),
	).current;

	// A swipe moves the cards; where the list has changed under them, they stay put.
	const keys = cards.map(keyOf).join("\n");
	const shown = useRef({ index, keys });
	useLayoutEffect(() => {
		const before = shown.current;
		shown.current = { index, keys };
		if (before.keys !== keys) position.setValue(index);
		else if (before.index !== index) settle(index);
	}, [index, keys, position, settle]);

	const drag = useMemo(() => {
		let still: ReturnType<typeof setTimeout> | undefined;
		/** How much of a card the finger has moved the stack on. */
		const moved = (dx: number) => {
			const { index: at, count } = latest.current;
			const cardsOn = dx / AWAY;
			return Math.max(at ? -1 : 0, Math.min(at < count ? 1 : 0, cardsOn));
		};
		const end = (dx: number, vx: number) => {
			const way = moved(dx);
			const flick =
				Math.abs(vx) > 0.4 && Math.sign(vx / AWAY) === Math.sign(way);
			still = setTimeout(() => setDragging(false));
			if (Math.abs(way) < 0.25 && !(flick && way))
				return settle(latest.current.index);
			if (way > 0) latest.current.onForward();
			else latest.current.onBackward();
		};
		return PanResponder.create({
			onMoveShouldSetPanResponder: (_, { dx, dy }) =>
				Math.abs(dx) > 6 && Math.abs(dx) > Math.abs(dy),
			onPanResponderTerminationRequest: () => false,
			onPanResponderGrant: () => {
				// The end of the last swipe may still be on its way.
				clearTimeout(still);
				setDragging(true);
				latest.current.onGrab();
			},
			onPanResponderMove: (_, { dx }) =>
				position.setValue(latest.current.index + moved(dx)),
			onPanResponderRelease: (_, { dx, vx }) => end(dx, vx),
			onPanResponderTerminate: () => end(0, 0),
		});
	}, [position, settle]);

	useEffect(() => () => position.stopAnimation(), [position]);

	return (
		<View
			{...drag.panHandlers}
			style={[styles.stack, { height: stackHeight(cardHeight) }]}
		>
			{/* The press that a drag began with is none. */}
			<View style={[styles.fill, dragging && styles.still]}>
				{cards.map(
					(card, place) =>
						place >= index - 1 &&
						place <= index + DRAWN && (
							<Place
								key={keyOf(card)}
								place={place}
								position={position}
								height={cardHeight}
								isFront={place === index}
							>
								<AppErrorBoundary record={card}>
									<Body card={card} renderCard={renderCard} />
								</AppErrorBoundary>
								{place === index && children}
							</Place>
						),
				)}
			</View>
		</View>
	);
}

interface BodyProps<Card> {
	card: Card;
	renderCard: (card: Card) => ReactNode;
}

/** A card that only changes its place is not drawn again. */
const Body = memo(function Body({ card, renderCard }: BodyProps<unknown>) {
	return renderCard(card);
}) as <Card>(props: BodyProps<Card>) => ReactNode;

interface PlaceProps {
	place: number;
	position: Animated.Value;
	height: number;
	isFront: boolean;
	children: ReactNode;
}

/** Where the card at a place of the list stands while the stack moves. */
function Place({ place, position, height, isFront, children }: PlaceProps) {
	const calm = wantsLessMotion();
	const moving = useMemo(() => {
		const along = (inputRange: number[], outputRange: number[]) =>
			position.interpolate({ inputRange, outputRange, extrapolate: "clamp" });
		const rise = PEEK + (SHRINK * height) / 2;
		const hindmost = place - DRAWN;
		return {
			opacity: along(
				[hindmost, hindmost + 1, place, place + 1],
				[0, 1, 1, calm ? 0 : 0.3],
			),
			transform: [
				{ translateX: along([place, place + 1], [0, calm ? 0 : AWAY]) },
				{ translateY: along([hindmost, place], [-rise * DRAWN, 0]) },
				{ scale: along([hindmost, place], [1 - SHRINK * DRAWN, 1]) },
			],
		};
	}, [place, position, height, calm]);
	return (
		<Animated.View
			aria-hidden={!isFront}
			importantForAccessibility={isFront ? "auto" : "no-hide-descendants"}
			style={[
				styles.card,
				{ height, zIndex: 1000 - place },
				!isFront && styles.still,
				moving,
			]}
		>
			{children}
		</Animated.View>
	);
}

const styles = StyleSheet.create({
	stack: {
		// A mouse that drags a card must not mark its text; a finger scrolls the page up and down.
		userSelect: "none",
		touchAction: "pan-y",
	} as ViewStyle,
	fill: { flex: 1, zIndex: 0 },
	still: { pointerEvents: "none" },
	card: { position: "absolute", start: 0, end: 0, bottom: 0 },
});
