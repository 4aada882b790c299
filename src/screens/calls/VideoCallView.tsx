/*
 * Shows a connected video call, either over the whole window or as a small floating picture, and
 * the connecting page until then. One set of animated values holds place and size: the effect
 * moves them when the mode or the window changes, and useFloating moves the place while a finger
 * drags. The isLocal flag chooses whose picture is drawn, and the caller's photo stands in while
 * the other side has none to show. The controls belong to the large form; the small one has a sign
 * for enlarging instead.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useRef } from "react";
import { Animated, Keyboard, Pressable, StyleSheet, View } from "react-native";
import { IKON } from "../../components/icons";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { useAwake } from "../../platform/awake";
import { OthersPicture, OwnPicture } from "../../platform/calls";
import { useCover } from "../../platform/layer/covers";
import { levels } from "../../platform/layer/levels";
import { useWindow } from "../../platform/window";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { CallStatus } from "../../utility/enums";
import { BeatingPhoto, round } from "./BeatingPhoto";
import { CallControls } from "./CallControls";
import { ConnectingView } from "./ConnectingView";
import { useCaller } from "./useCaller";
import { useFloating } from "./useFloating";
import { words } from "./words";

/**
 * Used both for the size the animation ends at and for the corners a drag may end in, so the two
 * agree.
 */
const small = { width: 150, height: 250 };
const DURATION = 500;

/**
 * A call with pictures. It fills the window, or floats above the rest of the
 * app as a small picture that can be moved from corner to corner.
 */
export const VideoCallView = observer(function VideoCallView() {
	const { videoConsultation: call } = useStores();
	const { status, isThumbnailView, isLocal, isPaused } = call;
	const { photo } = useCaller();
	const connected = status === CallStatus.CONNECTED;
	const window = useWindow();
	// The window's size counts here for the first render alone; later changes reach these values
	// through the effect below.
	const size = useRef({
		width: new Animated.Value(window.width),
		height: new Animated.Value(window.height),
	}).current;
	// On a window of 390 by 844 a drag comes to rest with start at 20 or 390 - 150 - 20 = 220, and
	// top at 60 or 844 - 250 - 30 = 564. The wrapper tapped drops a press that comes within 300 ms
	// of the end of a drag, so that letting go does not also enlarge the call.
	const { at, panHandlers, tapped } = useFloating(
		{ ...small, side: 20, top: 60, bottom: 30 },
		{ start: 0, top: 0 },
		isThumbnailView,
	);
	const drawn = useRef(false);
	// While connecting, or when small, the call does not count as a cover.
	useCover(connected && !isThumbnailView, "call");
	useAwake();

	useEffect(() => {
		const first = !drawn.current;
		drawn.current = true;
		// A call that opens large already has its place and size, so there is nothing to move. One
		// that opens small shrinks from the full window.
		if (first && !isThumbnailView) return;
		Keyboard.dismiss();
		// Width and height are layout properties, which the native driver cannot animate.
		const to = (value: Animated.Value, toValue: number) =>
			Animated.timing(value, {
				toValue,
				duration: DURATION,
				useNativeDriver: false,
			});
		// Small, on a window 844 high, the top goes to 544, which leaves 50 free below the
		// picture's 250. Large, everything returns to the window's own edges.
		const moving = Animated.parallel([
			to(at.start, isThumbnailView ? 20 : 0),
			to(at.top, isThumbnailView ? window.height - 300 : 0),
			to(size.width, isThumbnailView ? small.width : window.width),
			to(size.height, isThumbnailView ? small.height : window.height),
		]);
		moving.start();
		// Stops a movement under way before the next one starts on the same values.
		return () => moving.stop();
	}, [isThumbnailView, window.width, window.height, at, size]);

	// This return has to stay below the hooks, which React needs in the same order on every
	// render.
	if (!connected) return <ConnectingView />;
	// Frame and picture both get the rounded corners; when large this is false, which a style list
	// skips.
	const corner = isThumbnailView && styles.corners;
	return (
		<Animated.View
			{...panHandlers}
			style={[
				styles.frame,
				corner,
				isThumbnailView && styles.floating,
				at,
				size,
			]}
			testID="call"
		>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={words.larger}
				disabled={!isThumbnailView}
				onPress={tapped(call.onChat)}
				style={[styles.picture, corner]}
			>
				{!isLocal && !isThumbnailView && call.peerIds.length === 0 && (
					<View style={styles.awaited}>
						<BeatingPhoto source={photo} colour={theme.colors.secondary} />
					</View>
				)}
				{!isLocal && isThumbnailView && (isPaused || !call.peerIds.length) && (
					<View style={styles.awaited}>
						<ProgressiveImage source={photo} style={face} styleThumb={face} />
					</View>
				)}
				{isLocal ? (
					<OwnPicture small={isThumbnailView} />
				) : (
					!isPaused && <OthersPicture small={isThumbnailView} />
				)}
			</Pressable>
			{isThumbnailView ? (
				<View pointerEvents="none" style={styles.sign}>
					<IKON name="maximizeIcon" width={20} height={20} />
				</View>
			) : (
				<CallControls />
			)}
		</Animated.View>
	);
});

/** Stands for them in the small picture while there is none of theirs. */
const face = round(80);

const styles = StyleSheet.create({
	frame: {
		position: "absolute",
		zIndex: levels.call,
		overflow: "hidden",
		backgroundColor: theme.colors.callBackground,
	},
	corners: { borderRadius: 15 },
	floating: {
		borderWidth: 2,
		borderColor: theme.colors.white,
		boxShadow: "0 4px 16px #00000040",
	},
	picture: { flex: 1, backgroundColor: theme.colors.callBackground },
	/** They are not there yet, or will be back. */
	awaited: {
		...StyleSheet.absoluteFill,
		alignItems: "center",
		justifyContent: "center",
	},
	sign: {
		position: "absolute",
		top: 10,
		end: 10,
		width: 30,
		height: 30,
		borderRadius: 15,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: "#1A1A1A99",
	},
});
