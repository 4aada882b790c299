/*
 * Draws the controls over a running call: a header, a bar of switches, the small picture, and
 * notices for a paused video or a lost line. The parts read the call store themselves and send
 * their taps back to it, so a change there redraws the parts that depend on it without passing
 * through props. The header and the switches share one animated offset from `useBars`, which a
 * press on the strip at the bottom toggles.
 */
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useRef, useState } from "react";
import {
	ActivityIndicator,
	Animated,
	type ImageSourcePropType,
	Platform,
	Pressable,
	StyleSheet,
	View,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { OthersPicture, OwnPicture } from "../../platform/calls";
import { textStart } from "../../platform/direction";
import { network } from "../../platform/network";
import { useAnnounced } from "../../platform/screenReader/useAnnounced";
import { useWindow } from "../../platform/window";
import { useStores } from "../../stores/context";
import { manners, serviceOf } from "../../stores/videoConsultation/services";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { round } from "./BeatingPhoto";
import { CallDurationText } from "./CallDurationText";
import { answers, RoundButton } from "./RoundButton";
import { useCaller } from "./useCaller";
import { useFloating } from "./useFloating";
import { words } from "./words";

/** Everything that lies over a call's pictures while it fills the window. */
export const CallControls = observer(function CallControls() {
	const { videoConsultation: call } = useStores();
	const { height } = useWindow();
	const insets = useSafeAreaInsets();
	// One value drives both bars: the switches move down by `slide`, the header up by the same
	// amount.
	const { slide, toggle } = useBars();
	// The bars keep clear of notches and system bars but never sit closer than a fixed margin: a
	// top inset of 47 gives 55, an inset of 0 gives 35.
	const top = Math.max(35, insets.top + 8);
	const bottom = Math.max(25, insets.bottom + 8);

	// Order matters here, as later children lie on top: the switches come after the strip, so
	// their buttons get their own presses. With `box-none` this full-size view takes no touches
	// itself, so those that miss its children reach what is beneath. The strip covers 22.5 % of
	// the height, 180 of 800.
	return (
		<View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
			{call.isPaused && !call.isLocal && <Paused />}
			<LineNotice />
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={words.buttons}
				onPress={toggle}
				style={[styles.strip, { height: height * 0.225 }]}
			/>
			<SmallPicture />
			<Animated.View
				style={[
					styles.header,
					{ top, transform: [{ translateY: Animated.multiply(slide, -1) }] },
				]}
			>
				<Header />
			</Animated.View>
			<Animated.View
				style={[styles.bar, { bottom, transform: [{ translateY: slide }] }]}
			>
				<Switches />
			</Animated.View>
		</View>
	);
});

/** The two bars leave the window, and come back, together. */
function useBars() {
	// Kept in a ref, so that a render does not put the bars back to their starting place.
	const slide = useRef(new Animated.Value(0)).current;
	// A ref is enough, because nothing drawn depends on it; only the next toggle reads it.
	const hidden = useRef(false);
	return {
		slide,
		toggle() {
			hidden.current = !hidden.current;
			// Hiding waits 300 ms and then moves the bars by 180; showing waits 500 ms and brings
			// them back to 0. Starting an animation stops the one already running on the same
			// value, so a quick second press turns the bars round from where they are. The web has
			// no native driver, hence the check.
			Animated.timing(slide, {
				toValue: hidden.current ? 180 : 0,
				duration: 500,
				delay: hidden.current ? 300 : 500,
				useNativeDriver: Platform.OS !== "web",
			}).start();
		},
	};
}

const Header = observer(function Header() {
	const { videoConsultation: call } = useStores();
	const { width } = useWindow();
	const { name, photo } = useCaller();
	const unread = call.getNewMessageArr.length;
	// The header's buttons grow with the window: 48 across in a window 400 wide.
	const size = width * 0.12;
	// `call.audio` is true while the loudspeaker is off, so `isOn` negates it. The count of new
	// messages disappears at zero. Pressing the caller's part runs `onChat`, not a setting of the
	// call.
	return (
		<>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={words.smaller}
				onPress={call.onChat}
				style={styles.caller}
			>
				<IKON name="whiteDownIcon" width={22} height={22} />
				{unread > 0 && (
					<View style={styles.unread}>
						<CText style={styles.count}>{unread}</CText>
					</View>
				)}
				<ProgressiveImage
					source={photo}
					thumbnailSource={ImageAssets.ProfileImage}
					style={face}
				/>
				<View style={styles.names}>
					<CText numberOfLines={1} style={styles.name}>
						{name}
					</CText>
					<CallDurationText
						changeTextColor={theme.colors.white}
						changeFontSize={theme.fonts.font9_7}
					/>
				</View>
			</Pressable>
			<RoundButton
				icon={call.audio ? "speakerOffIcon" : "speakerOnIcon"}
				size={size}
				iconSize={27}
				colour={theme.colors.white}
				name={words.loudspeaker}
				isOn={!call.audio}
				onPress={() => call.controls("AUDIO")}
			/>
			<RoundButton
				{...answers.decline}
				size={size}
				iconSize={25}
				colour={theme.colors.red}
				name={getString("end")}
				onPress={() => call.endCall()}
			/>
		</>
	);
});

const Switches = observer(function Switches() {
	const { videoConsultation: call } = useStores();
	// The local `hidden` means that the white background is on, not that anything on this bar is
	// hidden.
	const { blurVirtualBGEnabled: blurred, whiteVirtualBGEnabled: hidden } = call;
	// The last two digits are opacity: E6 is 230 of 255, about 90 % white behind an active button,
	// and 33 is 51 of 255, or 20 %, behind an inactive one.
	const veil = (on: boolean) => (on ? "#FFFFFFE6" : "#FFFFFF33");
	// `call.video` and `call.mute` are true when the camera or the microphone is off, so both are
	// negated for `isOn`, while the two background flags are passed as they are. Those last two
	// buttons appear only where the provider's service has backgrounds.
	return (
		<>
			<RoundButton
				icon={call.video ? "disabledVideoIcon" : "enabledVideoIcon"}
				size={50}
				iconSize={call.video ? 20 : 25}
				colour={theme.colors.white}
				name={words.camera}
				isOn={!call.video}
				onPress={() => call.controls("VIDEO")}
			/>
			<RoundButton
				icon="cameraFlippIcon"
				size={50}
				iconSize={18}
				name={words.flip}
				onPress={() => call.controls("CAMERA")}
			/>
			<RoundButton
				icon={call.mute ? "microPhoneDisableIcon" : "microPhoneEnableIcon"}
				size={50}
				iconSize={18}
				name={words.microphone}
				isOn={!call.mute}
				onPress={() => call.controls("MUTE")}
			/>
			{manners[serviceOf(call.videocallPayload?.provider)].hasBackgrounds && (
				<>
					<RoundButton
						icon={blurred ? "backgroundBlurAcive" : "backgroundBlur"}
						size={50}
						colour={veil(blurred)}
						name={words.blur}
						isOn={blurred}
						onPress={call.blurVirtualBG}
					/>
					<RoundButton
						icon={hidden ? "backgroundWhiteActive" : "backgroundWhite"}
						size={50}
						colour={veil(hidden)}
						ink={hidden ? undefined : theme.colors.white}
						name={words.background}
						isOn={hidden}
						onPress={call.whiteVirtualBG}
					/>
				</>
			)}
		</>
	);
});

/**
 * Shared by the style and by the floating logic, which must agree on the size or the picture would
 * be placed by the wrong measure.
 */
const picture = { width: 120, height: 160 };

/** Whichever picture is not the large one; a tap swaps the two. */
const SmallPicture = observer(function SmallPicture() {
	const { authentication, videoConsultation: call } = useStores();
	const { photo } = useCaller();
	const { height } = useWindow();
	// It starts low in the window, just above the bottom margin of 140: in a window 800 high, the
	// top is at 800 - 140 - 160 = 500.
	const { at, panHandlers, tapped } = useFloating(
		{ ...picture, side: 25, top: 120, bottom: 140 },
		{ start: 25, top: height - 140 - picture.height },
	);
	const { img } = authentication.personalData ?? {};

	let content: ReactNode;
	// `isLocal` means the patient's own picture is the large one, so the small one shows the other
	// side, or their photo while their video is paused. Otherwise it shows the patient, or their
	// profile photo while the camera is off.
	if (call.isLocal)
		content = call.isPaused ? (
			<Still source={photo} instead={ImageAssets.ProfileImage} />
		) : (
			<OthersPicture small />
		);
	else
		content = call.video ? (
			<Still
				source={img ? { uri: img } : undefined}
				instead={ImageAssets.userImg}
			/>
		) : (
			<OwnPicture small />
		);

	// The caption appears only when the small picture is the patient's own, and so changes along
	// with a swap.
	return (
		<Animated.View {...panHandlers} style={[styles.small, at]}>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={words.swap}
				onPress={tapped(call.switchVideo)}
				style={styles.fill}
			>
				{content}
				{!call.isLocal && (
					<View style={styles.caption}>
						<CText style={styles.you}>{getString("you") || "You"}</CText>
					</View>
				)}
			</Pressable>
		</Animated.View>
	);
});

const Still = ({
	source,
	instead,
}: {
	/**
	 * May be missing; `instead` then serves as the picture itself.
	 */
	source?: ImageSourcePropType;
	/**
	 * Doubles as the thumbnail, even when there is a `source`.
	 */
	instead: ImageSourcePropType;
}) => (
	<ProgressiveImage
		source={source ?? instead}
		thumbnailSource={instead}
		resizeMode="cover"
		containerStyle={styles.still}
		style={styles.whole}
	/>
);

/**
 * Shown only while the other side's picture is the large one; in the small picture a photo stands
 * in for the paused video. It takes no touches, so the controls around it stay within reach. The
 * text scales with the window: size 20 at a width of 400.
 */
const Paused = () => {
	const { width } = useWindow();
	return (
		<View pointerEvents="none" style={styles.middle}>
			<CText style={[styles.paused, { fontSize: width * 0.05 }]}>
				{getString("video_pause")}
			</CText>
		</View>
	);
};

/** Whether the line is gone, or only being mended. */
const LineNotice = observer(function LineNotice() {
	const { videoConsultation: call } = useStores();
	// Assumes a connection until the network reports otherwise, so no notice flashes up at the
	// start.
	const [online, setOnline] = useState(true);
	// What `subscribe` returns becomes the effect's cleanup, run when the notice unmounts.
	useEffect(() => network.subscribe(setOnline), []);
	// Being offline wins over a broken call: with both, the text says there is no connection, and
	// "connecting" appears only while the network is there.
	const state = online
		? getString("connecting_init") || "Connecting"
		: getString("no_connection") || "No Connection";
	const away = !online || call.isBroken;
	// Has to stay above the early return, because hooks must run in the same order on every
	// render. It gets false while the line is fine.
	useAnnounced(away && state);
	if (!away) return null;
	return (
		<View
			accessibilityLiveRegion="polite"
			pointerEvents="none"
			style={[styles.middle, styles.line]}
		>
			<View style={styles.notice}>
				{online ? (
					<ActivityIndicator size="large" color={theme.colors.primary} />
				) : (
					<IKON name="connectionWarningIcon" width={28} height={28} />
				)}
				<CText style={styles.noticeText}>{state}</CText>
				<CText style={styles.noticeText}>
					{online
						? getString("consider_moving") ||
							"Consider moving to better signal area"
						: getString("check_internet") ||
							"Check your internet and try again"}
				</CText>
			</View>
		</View>
	);
});

/**
 * The caller's photo in the header, 40 across with a radius of 20.
 */
const face = round(40);
/**
 * 20 % black on iOS, a solid dark grey elsewhere.
 */
const dark = Platform.OS === "ios" ? "#00000033" : "#1A1A1A";

/**
 * `line` follows `middle` in the style array and lifts its lower edge by 30 %. The notice is thus
 * centred in the upper 70 %, at 35 % of the height: 280 of 800.
 */
const styles = StyleSheet.create({
	fill: { flex: 1 },
	strip: { position: "absolute", bottom: 0, start: 0, end: 0 },
	header: {
		position: "absolute",
		start: 25,
		end: 25,
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		padding: 10,
		borderRadius: 40,
		backgroundColor: dark,
	},
	caller: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
	unread: {
		minWidth: 18,
		height: 18,
		borderRadius: 9,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.newsecondary,
	},
	count: { fontSize: 11, lineHeight: 18, color: theme.colors.white },
	names: { flex: 1 },
	name: {
		fontSize: 14,
		lineHeight: 20,
		textAlign: textStart,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.white,
	},
	bar: {
		position: "absolute",
		start: 25,
		end: 25,
		flexDirection: "row",
		justifyContent: "space-evenly",
		paddingVertical: 10,
		borderRadius: 40,
		backgroundColor: dark,
	},
	small: {
		position: "absolute",
		...picture,
		overflow: "hidden",
		borderWidth: 1,
		borderRadius: Platform.OS === "android" ? 0 : 10,
		borderColor: theme.colors.disable,
		backgroundColor: theme.colors.disable,
	},
	caption: {
		position: "absolute",
		top: 0,
		start: 0,
		end: 0,
		paddingVertical: 2,
		backgroundColor: "#00000033",
	},
	you: {
		fontSize: 12,
		lineHeight: 20,
		color: theme.colors.white,
		textAlign: "center",
	},
	still: { flex: 1 },
	whole: { width: "100%", height: "100%" },
	middle: {
		...StyleSheet.absoluteFill,
		alignItems: "center",
		justifyContent: "center",
	},
	paused: {
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.white,
	},
	line: { bottom: "30%" },
	notice: {
		alignItems: "center",
		gap: 4,
		paddingVertical: 16,
		paddingHorizontal: 22,
		borderRadius: 18,
		backgroundColor: "#1A1A1AD9",
	},
	noticeText: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.thinGray,
		textAlign: "center",
	},
});
