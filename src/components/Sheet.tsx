import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useContext, useEffect, useRef, useState } from "react";
import {
	Animated,
	PanResponder,
	Platform,
	Pressable,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { useInFront } from "../navigation/useInFront";
import { DirectionRoot } from "../platform/direction/DirectionRoot";
import { Layer } from "../platform/layer";
import { useCover } from "../platform/layer/covers";
import { levels } from "../platform/layer/levels";
import { wantsLessMotion } from "../platform/motion";
import { readFrom } from "../platform/screenReader";
import { useWindow } from "../platform/window";
import { useBookingWhileOpen } from "../stores/bookingPages";
import { useStores } from "../stores/context";
import { theme } from "../theme/theme";
import { AboveKeyboard } from "./AboveKeyboard";
import { closingHandle } from "./DragHandle";
import { Heading, useHeading } from "./Heading";
import { usePlaceKept } from "./usePlaceKept";

export type ClosePath = "backdrop" | "back" | "swipe";

export interface SheetProps {
	visible: boolean;
	/** Asked to close; the owner decides. Only the paths in `closesBy` ask. */
	onClose?: (path: ClosePath) => void;
	closesBy?: ClosePath[];
	/** How far down the handle is dragged before the sheet asks to close. */
	swipeDistance?: number;
	place?: "bottom" | "center" | "full";
	/** Opened by the call itself, above which it lies. All others are away while a call fills the window. */
	ofCall?: boolean;
	duration?: number;
	backdropColor?: string;
	/** A drag handle at the top; a bottom sheet that a drag closes has one. */
	handle?: boolean;
	avoidKeyboard?: boolean;
	onHidden?: () => void;
	/** Of the sheet itself. */
	style?: StyleProp<ViewStyle>;
	/** Of the room in which it stands. */
	frameStyle?: StyleProp<ViewStyle>;
	children?: ReactNode;
}

const useNativeDriver = Platform.OS !== "web";

/** For owners that keep a callback for each way of closing: only the ways they gave are open. */
export function closingBy(
	ways: Partial<Record<ClosePath, (() => void) | undefined>>,
): Pick<SheetProps, "closesBy" | "onClose"> {
	return {
		closesBy: (Object.keys(ways) as ClosePath[]).filter((path) => ways[path]),
		onClose: (path) => ways[path]?.(),
	};
}

/**
 * The one presenter under all sheets and dialogs. A sheet belongs to its page:
 * it is away while another page is in front, and goes for good with the session.
 */
export const Sheet = observer(function Sheet({
	visible: asked,
	onClose,
	closesBy = ["backdrop", "back", "swipe"],
	swipeDistance = 100,
	place = "bottom",
	ofCall = false,
	duration = 250,
	backdropColor = "rgba(0, 20, 46, 0.5)",
	handle = place === "bottom" && closesBy.includes("swipe"),
	avoidKeyboard = true,
	onHidden,
	style,
	frameStyle,
	children,
}: SheetProps) {
	const { authentication, videoConsultation } = useStores();
	const inFront = useInFront();
	const { height } = useWindow();
	const insets = useContext(SafeAreaInsetsContext);
	/** Its handle stays below the status bar, however much it holds. */
	const above = Math.max(30, (insets?.top ?? 0) + 10);
	const [outdated, setOutdated] = useState(false);
	const visible = asked && !outdated;
	const [mounted, setMounted] = useState(visible);
	const shown = useRef(new Animated.Value(0)).current;
	const dragged = useRef(new Animated.Value(0)).current;
	const latest = useRef({ onClose, onHidden, closesBy, swipeDistance });
	latest.current = { onClose, onHidden, closesBy, swipeDistance };
	const away = !inFront || (!ofCall && videoConsultation.fillsWindow);
	const view = useRef<View>(null);
	const [heading, found] = useHeading();

	const ask = useRef((path: ClosePath) => {
		if (latest.current.closesBy.includes(path)) latest.current.onClose?.(path);
	}).current;

	/** For who sees neither what lies around the sheet nor its handle. */
	const close = useRef(() => {
		const [path] = latest.current.closesBy;
		if (path) ask(path);
	}).current;

	// What it shows is one person's, and some owners cannot be asked to close it.
	useEffect(() => {
		if (!asked) return;
		const stop = reaction(
			() => authentication.loggedIn,
			(signedIn) => {
				if (signedIn) return;
				setOutdated(true);
				close();
			},
		);
		return () => {
			stop();
			setOutdated(false);
		};
	}, [asked, authentication, close]);

	useBookingWhileOpen(visible);

	useEffect(() => {
		// A sheet that was never opened has nothing to fade.
		if (!visible && !mounted) return;
		if (visible) {
			setMounted(true);
			dragged.setValue(0);
		}
		const fade = Animated.timing(shown, {
			toValue: visible ? 1 : 0,
			duration,
			useNativeDriver,
		});
		fade.start(({ finished }) => {
			if (!finished) return;
			if (visible) return readFrom(view.current, heading.current);
			setMounted(false);
			latest.current.onHidden?.();
		});
		return () => fade.stop();
	}, [visible, mounted, duration, shown, dragged, heading]);

	usePlaceKept(visible || mounted);
	const uppermost = useCover(visible, "sheet", () => ask("back"), away);

	const drag = useRef(
		PanResponder.create({
			onStartShouldSetPanResponder: () => true,
			onPanResponderTerminationRequest: () => false,
			onPanResponderMove: (_, { dy }) => dragged.setValue(Math.max(0, dy)),
			onPanResponderRelease: (_, { dy }) => {
				if (dy > latest.current.swipeDistance) ask("swipe");
				Animated.timing(dragged, {
					toValue: 0,
					duration: 150,
					useNativeDriver,
				}).start();
			},
		}),
	).current;

	if (!visible && !mounted) return null;
	const calm = wantsLessMotion();
	const rise = shown.interpolate({
		inputRange: [0, 1],
		outputRange: [calm ? 0 : place === "center" ? 24 : height, 0],
	});
	return (
		<Layer>
			<DirectionRoot fill={false}>
				<View
					ref={view}
					accessibilityViewIsModal
					aria-hidden={!uppermost}
					aria-modal
					role="dialog"
					tabIndex={-1}
					onAccessibilityEscape={close}
					pointerEvents={visible ? "auto" : "none"}
					style={[styles.layer, away && styles.hidden]}
				>
					<Animated.View
						style={[
							styles.backdrop,
							{ backgroundColor: backdropColor, opacity: shown },
						]}
					>
						<Pressable
							accessible={false}
							style={styles.fill}
							onPress={() => ask("backdrop")}
						/>
					</Animated.View>
					<AboveKeyboard
						pointerEvents="box-none"
						enabled={avoidKeyboard}
						style={[
							styles.fill,
							styles[place],
							place === "bottom" && { paddingTop: above },
							frameStyle,
						]}
					>
						<Animated.View
							style={[
								cards[place],
								place === "bottom" &&
									Platform.OS === "ios" && { paddingBottom: insets?.bottom },
								{ transform: [{ translateY: Animated.add(rise, dragged) }] },
								(calm || place === "center") && { opacity: shown },
								style,
							]}
						>
							{handle && (
								<View
									{...drag.panHandlers}
									{...closingHandle(close)}
									style={styles.grip}
								>
									<View style={styles.handle} />
								</View>
							)}
							<Heading value={found}>{children}</Heading>
						</Animated.View>
					</AboveKeyboard>
				</View>
			</DirectionRoot>
		</Layer>
	);
});

const styles = StyleSheet.create({
	layer: { ...StyleSheet.absoluteFill, zIndex: levels.sheet },
	// Browsers may paint it once more behind a moving box without a ground, unless it is painted apart.
	backdrop: { ...StyleSheet.absoluteFill, willChange: "opacity" } as ViewStyle,
	hidden: { display: "none" },
	fill: { flex: 1 },
	bottom: { justifyContent: "flex-end" },
	center: { justifyContent: "center", margin: 20 },
	full: {},
	grip: {
		alignItems: "center",
		paddingTop: 10,
		paddingBottom: 14,
		// A mouse that drags the sheet must not mark its text.
		userSelect: "none",
	},
	handle: {
		width: 50,
		height: 6,
		borderRadius: 3,
		backgroundColor: theme.colors.disable,
	},
});

/** They give way where the room is less than they ask for. */
const cards = StyleSheet.create({
	bottom: {
		flexShrink: 1,
		backgroundColor: theme.colors.white,
		borderTopLeftRadius: 24,
		borderTopRightRadius: 24,
		overflow: "hidden",
	},
	center: {
		flexShrink: 1,
		backgroundColor: theme.colors.white,
		borderRadius: 20,
		overflow: "hidden",
	},
	full: { flex: 1, backgroundColor: theme.colors.white },
});
