import { useIsFocused } from "@react-navigation/native";
import { LinearGradient } from "expo-linear-gradient";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useReducer, useRef, useState } from "react";
import {
	Animated,
	Platform,
	Pressable,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { Skeleton } from "../../../components/Skeleton";
import { Drawing } from "../../../platform/svg";
import { useStores } from "../../../stores/context";
import { theme, vw } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { AllViewed } from "./AllViewed";
import { type CardHandlers, renderCards } from "./activities";
import { CardStack, stackHeight } from "./CardStack";
import {
	cardsOf,
	deckReducer,
	getVisibleDots,
	idOf,
	type OngoingActivity,
	startDeck,
} from "./deckState";
import { canJoin } from "./OngoingAppointmentCard";

interface CardSwiperProps extends CardHandlers {
	data?: readonly OngoingActivity[];
}

const CARD_HEIGHT = Math.round(38 * vw);
const STACK_HEIGHT = stackHeight(CARD_HEIGHT);
const differ = (a: readonly unknown[], b: readonly unknown[]) =>
	a.length !== b.length || a.some((entry, index) => entry !== b[index]);

/** In which of them somebody waits for the patient. A visit begins without any news of it. */
function useWaiting(entries: readonly OngoingActivity[], extraTime?: number) {
	const read = () =>
		entries.filter((entry) => canJoin(entry, extraTime)).map(idOf);
	const latest = useRef(read);
	latest.current = read;
	const [, setKnown] = useState("");
	useEffect(() => {
		const timer = setInterval(
			() => setKnown(latest.current().join("\n")),
			1000,
		);
		return () => clearInterval(timer);
	}, []);
	return read();
}

/** All that is going on right now, one card over the other. */
export const CardSwiper = observer(function CardSwiper({
	data = [],
	...handlers
}: CardSwiperProps) {
	// Entries leave the very list that is shown, so each of them is looked at.
	const { authentication } = useStores();
	const entries = data.slice();
	const waiting = useWaiting(entries, authentication.timestamp);
	const news = { entries, waiting };
	const [deck, dispatch] = useReducer(deckReducer, news, startDeck);
	if (differ(entries, deck.entries) || differ(waiting, deck.waiting))
		dispatch({ type: "list", ...news });

	const focused = useIsFocused();
	useEffect(() => {
		if (focused) dispatch({ type: "look" });
	}, [focused]);

	const cards = cardsOf(deck);
	const { index, phase, dealt } = deck;
	const front = cards[index];
	const frontId = front && idOf(front);
	const isClicked = deck.clicked.includes(frontId ?? "");

	const latest = useRef(handlers);
	latest.current = handlers;
	const renderCard = useCallback(
		(card: OngoingActivity) => (
			<View style={styles.card}>{renderCards(card, latest.current)}</View>
		),
		[],
	);

	// The last card flies out before the pass ends.
	const isPassed = phase === "browsing" && index >= cards.length;
	useEffect(() => {
		if (!isPassed) return;
		const timer = setTimeout(() => dispatch({ type: "passed" }), 260);
		return () => clearTimeout(timer);
	}, [isPassed]);

	// An acknowledged card goes by itself, unless the user has moved the cards meanwhile.
	const [leaving, setLeaving] = useState<string>();
	useEffect(() => {
		if (!leaving) return;
		if (leaving !== frontId) return setLeaving(undefined);
		const timer = setTimeout(() => dispatch({ type: "forward" }), 800);
		return () => clearTimeout(timer);
	}, [leaving, frontId]);

	function handleCountPress() {
		if (!frontId) return;
		dispatch({ type: "click", id: frontId });
		// A doctor who is waiting must not slide out of reach.
		if (!waiting.includes(frontId)) setLeaving(frontId);
	}

	if (phase !== "browsing")
		return <AllViewed phase={phase} dispatch={dispatch} />;
	const dots = getVisibleDots(cards.length, index);
	return (
		<FadeIn key={dealt}>
			<CardStack
				cards={cards}
				keyOf={idOf}
				index={index}
				cardHeight={CARD_HEIGHT}
				renderCard={renderCard}
				onGrab={() => setLeaving(undefined)}
				onForward={() => dispatch({ type: "forward" })}
				onBackward={() => dispatch({ type: "backward" })}
			>
				<CountBadge
					count={cards.length - index}
					isClicked={isClicked}
					onPress={handleCountPress}
				/>
			</CardStack>
			{/* Screen readers keep swipes for themselves; this is how theirs turns the cards. */}
			<View
				accessible
				accessibilityRole="adjustable"
				accessibilityLabel={`${getString("card")} ${Math.min(index + 1, cards.length)} ${getString("of")} ${cards.length}`}
				accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
				onAccessibilityAction={({ nativeEvent }) => {
					setLeaving(undefined);
					dispatch({
						type:
							nativeEvent.actionName === "increment" ? "forward" : "backward",
					});
				}}
				aria-valuemin={1}
				aria-valuemax={cards.length}
				aria-valuenow={Math.min(index + 1, cards.length)}
				hitSlop={12}
				style={styles.dots}
			>
				{Array.from({ length: dots.count }, (_, dot) => (
					<View
						// biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
						key={dot}
						style={[styles.dot, dot === dots.active && styles.active]}
					/>
				))}
			</View>
		</FadeIn>
	);
});

/** Keeps the place of the cards until they are known. */
export const DeckPlaceholder = () => (
	<View aria-hidden style={styles.deck}>
		<View style={styles.awaited}>
			<View style={[styles.card, styles.middle]}>
				<Skeleton
					width={OUTLINE[0]}
					height={OUTLINE[1]}
					viewBox={OUTLINE}
					bars={[
						[0, 7, 46, 46, 12],
						[58, 12, 130, 14, 4],
						[58, 36, 90, 12, 4],
					]}
				/>
			</View>
		</View>
		<View style={styles.dots}>
			<View style={styles.dot} />
		</View>
	</View>
);
const OUTLINE: [width: number, height: number] = [240, 60];

/** A stack that is dealt anew comes softly. */
function FadeIn({ children }: { children: React.ReactNode }) {
	const opacity = useRef(
		new Animated.Value(Platform.OS === "android" ? 1 : 0),
	).current;
	useEffect(() => {
		Animated.timing(opacity, {
			toValue: 1,
			duration: 800,
			useNativeDriver: Platform.OS !== "web",
		}).start();
	}, [opacity]);
	return (
		<Animated.View style={[styles.deck, { opacity }]}>{children}</Animated.View>
	);
}

interface CountBadgeProps {
	count: number;
	isClicked: boolean;
	onPress: () => void;
}

/** How many cards are left from here on; pressing it ticks off the one in front. */
const CountBadge = ({ count, isClicked, onPress }: CountBadgeProps) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={`${getString("mark_viewed")} ${count}`}
		hitSlop={10}
		onPress={onPress}
		style={styles.badge}
	>
		{isClicked && (
			<LinearGradient
				colors={["#4FE765", "#26A9E0"]}
				start={{ x: 0, y: 0.5 }}
				end={{ x: 1, y: 0.5 }}
				style={StyleSheet.absoluteFill}
			/>
		)}
		<View>
			<Drawing
				viewBox="0 0 24 24"
				width={15}
				height={15}
				svg={tick(isClicked ? "#fff" : theme.colors.goodNews)}
			/>
		</View>
		<Text
			allowFontScaling={false}
			style={[styles.count, isClicked && styles.clicked]}
		>
			{count}
		</Text>
		<Text
			allowFontScaling={false}
			style={[styles.left, isClicked && styles.clicked]}
		>
			{getString("cards_left")}
		</Text>
	</Pressable>
);

const tick = (colour: string) =>
	`<path d="m4 12.8 5.3 5.2L20 6.5" fill="none" stroke="${colour}" stroke-width="3.2" stroke-linecap="round" stroke-linejoin="round"/>`;

const styles = StyleSheet.create({
	deck: { marginHorizontal: 15 },
	card: {
		flex: 1,
		padding: 14,
		paddingEnd: 52,
		borderRadius: 18,
		borderWidth: 1,
		borderColor: "#E3F0F7",
		backgroundColor: theme.colors.white,
		boxShadow: "0 4px 14px rgba(0, 32, 75, 0.08)",
	},
	awaited: {
		height: STACK_HEIGHT,
		paddingTop: STACK_HEIGHT - CARD_HEIGHT,
	},
	middle: { justifyContent: "center" },
	badge: {
		position: "absolute",
		top: 8,
		end: 8,
		minWidth: 40,
		height: 58,
		paddingHorizontal: 5,
		borderRadius: 10,
		alignItems: "center",
		justifyContent: "center",
		overflow: "hidden",
		backgroundColor: "#4FE76533",
	},
	count: {
		fontSize: theme.fonts.font11,
		lineHeight: theme.fontFamily.lineHt18,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.goodNews,
	},
	left: {
		fontSize: 10,
		lineHeight: 14,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.goodNews,
	},
	clicked: { color: theme.colors.white },
	dots: {
		alignSelf: "center",
		flexDirection: "row",
		alignItems: "center",
		gap: 5,
		marginTop: 10,
		paddingVertical: 4,
		paddingHorizontal: 8,
		borderRadius: 10,
		backgroundColor: "rgba(0, 49, 94, 0.06)",
	},
	dot: {
		width: 7,
		height: 7,
		borderRadius: 4,
		backgroundColor: "rgba(38, 169, 224, 0.35)",
	},
	active: { width: 18, backgroundColor: theme.colors.primary },
});
