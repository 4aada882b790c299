import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { Animated, Image, StyleSheet, Text, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { useLeaving } from "../../navigation/useLeaving";
import { isRTL } from "../../platform/direction";
import { Hold } from "../../platform/hold";
import type { Note } from "../../stores/common";
import { useStores } from "../../stores/context";
import { LIMIT, voiceNote } from "../../stores/voiceNote";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TalvoIcon } from "../icons";
import { PermissionModal } from "../PermissionModal";
import { countdown } from "./countdown";
import { LockedRecorder } from "./LockedRecorder";
import { Player } from "./Player";
import { ReasonText } from "./ReasonText";
import { sayHold, useHoldToRecord } from "./useHoldToRecord";

export interface AudioPlayerProps {
	/** What was written before. */
	symptomReason?: string;
	/** Told of every change of the text. */
	aboutSymptom?: (text: string) => void;
	/** Address of a note that is stored already; removing it is told. */
	storedNote?: string;
	onRemoveStored?: () => void;
	/** Where each change is saved by itself: told of a text that is finished, of a note that is kept, and of one that is removed. */
	updateReasons?: (
		skipUpload: boolean,
		isText: boolean,
		reason: string,
	) => void;
	/** Where what is said is kept; with the booking in front unless given. */
	note?: Note;
	/** In place of the usual heading. */
	title?: string;
	/** What is worth telling. */
	guidance?: string;
}

/** The first refusal is left at that; who tries again is shown where it changes. Counted for as long as the app runs. */
let refusals = 0;

/** Why someone wants to be seen: in writing, in their own voice, or both. */
export const AudioPlayer = observer(function AudioPlayer(
	props: AudioPlayerProps,
) {
	const { symptomReason = "", aboutSymptom, updateReasons } = props;
	const { common } = useStores();
	const [text, setText] = useState(symptomReason);
	const [blocked, setBlocked] = useState(false);
	const [removed, setRemoved] = useState("");
	const hold = useHoldToRecord(record);
	const latest = useRef(props);
	latest.current = props;

	const stored = props.storedNote !== removed ? props.storedNote : undefined;
	const own = props.note ?? common.note;
	const recording = Boolean(own.isAudioRecording);
	const path = own.AudioPath || stored;
	const kept = !recording && !hold.holding && !hold.locked && path;

	async function record() {
		const refusal = await voiceNote.start();
		if (refusal === "denied") refusals += 1;
		if (refusal === "blocked" || (refusal && refusals > 1)) setBlocked(true);
	}

	// What was there before the page is known where it is saved.
	const told = useRef({ text: symptomReason.trim(), note: own.AudioPath });
	const tellNote = useRef(() => {
		// Another page may lie above, with a note of its own.
		const { AudioPath } = latest.current.note ?? common.note;
		if (!AudioPath || AudioPath === told.current.note) return;
		told.current.note = AudioPath;
		latest.current.updateReasons?.(false, false, "");
	}).current;
	useEffect(() => {
		if (kept) tellNote();
	});
	useLeaving(() => {
		voiceNote.keep();
	});
	const tellText = useRef(leaveText);
	tellText.current = leaveText;
	// Whoever goes back, or is taken on, while writing or talking finds what they said.
	useEffect(
		() => () => {
			tellText.current();
			voiceNote.keep().then(tellNote);
		},
		[tellNote],
	);

	function leaveText() {
		const reason = text.trim();
		if (!reason && text) {
			setText("");
			aboutSymptom?.("");
		}
		if (reason === told.current.text) return;
		told.current.text = reason;
		updateReasons?.(true, true, reason && text);
	}

	function removeNote() {
		voiceNote.forget();
		if (stored) {
			setRemoved(stored);
			props.onRemoveStored?.();
		}
		told.current.note = "";
		updateReasons?.(true, false, "");
	}

	async function onLocked(step: "pause" | "send" | "delete") {
		if (step === "delete") voiceNote.forget();
		else await voiceNote.keep();
		const nothing = !common.AudioPath;
		if (nothing && step !== "delete") sayHold();
		if (nothing || step === "send") hold.setLocked(false);
	}

	const label =
		props.title || getString("describe_ur_issue") || "Describe your issue";
	const words = (
		<ReasonText
			label={label}
			text={text}
			onChange={(next) => {
				setText(next);
				aboutSymptom?.(next);
			}}
			onLeave={leaveText}
		/>
	);

	function note() {
		if (hold.locked)
			return (
				<LockedRecorder
					onPause={() => onLocked("pause")}
					onSend={() => onLocked("send")}
					onDelete={() => onLocked("delete")}
					onRecord={record}
				/>
			);
		if (kept)
			return (
				<Player
					isNewUi
					path={kept}
					durationofAudio={own.AudioPath ? own.audioDur : undefined}
					removeRecorder={removeNote}
				/>
			);
		return null;
	}

	const panel = note();
	const talking = hold.holding || recording;
	return (
		<View style={styles.all}>
			<View>
				<Text
					allowFontScaling={false}
					accessibilityRole="header"
					style={styles.heading}
				>
					{label} <Text style={styles.optional}>{getString("optional")}</Text>
				</Text>
				{props.guidance ? (
					<Text allowFontScaling={false} style={styles.optional}>
						{props.guidance}
					</Text>
				) : null}
			</View>
			{panel}
			{panel ? (
				words
			) : (
				<View style={styles.row}>
					{talking || hold.binned ? <Strip {...hold} /> : words}
					{hold.holding && (
						<View style={styles.lock}>
							<TalvoIcon name="lockUpIcon" width={15} height={12} />
							<TalvoIcon name="upArrowIcon" width={15} height={15} />
						</View>
					)}
					<Hold {...hold}>
						<Animated.View
							accessible
							accessibilityRole="button"
							accessibilityLabel={getString("record_voice_note")}
							accessibilityHint={getString("Hold_to_Record,_Release_to_Send")}
							// Where nothing can be held, a press records until the next one.
							accessibilityActions={[{ name: "activate" }]}
							onAccessibilityAction={async () => {
								await record();
								if (common.isAudioRecording) hold.setLocked(true);
							}}
							style={[
								styles.button,
								{
									transform: [
										{ translateX: hold.at.x },
										{ translateY: hold.at.y },
									],
								},
							]}
						>
							<TalvoIcon name="audioIcon" width={22} height={18} />
						</Animated.View>
					</Hold>
				</View>
			)}
			{blocked && (
				<PermissionModal
					requiredPermissions
					microphone={false}
					clickFN
					goToSetting={() => setBlocked(false)}
					onBackdropPress={() => setBlocked(false)}
				/>
			)}
		</View>
	);
});

/** What shows beside the finger while someone talks. */
const Strip = observer(function Strip({
	at,
	binned,
	cancelling,
}: Pick<ReturnType<typeof useHoldToRecord>, "at" | "binned" | "cancelling">) {
	const bin = binned || cancelling;
	return (
		<View style={styles.strip}>
			<Image
				source={bin ? ImageAssets.dustbinGif : ImageAssets.micBlinkGif}
				style={styles.moving}
				resizeMode="contain"
			/>
			{!bin && (
				<>
					<Text allowFontScaling={false} style={styles.time}>
						{countdown(LIMIT - voiceNote.seconds)}
					</Text>
					<Animated.View
						style={[
							styles.slide,
							{
								opacity: at.x.interpolate({
									inputRange: [-60, 0, 60],
									outputRange: [0, 1, 0],
									extrapolate: "clamp",
								}),
								transform: [{ translateX: at.x }],
							},
						]}
					>
						<TalvoIcon
							name="leftArrow"
							width={15}
							height={12}
							style={isRTL && styles.mirrored}
						/>
						<Text allowFontScaling={false} style={styles.optional}>
							{getString("slide_to_cancel") || "Slide to cancel"}
						</Text>
					</Animated.View>
				</>
			)}
		</View>
	);
});

const BUTTON = 48;

const styles = StyleSheet.create({
	all: { gap: 12 },
	heading: {
		fontSize: theme.fonts.font12,
		lineHeight: 25,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	optional: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
	},
	// Above what follows: the lock rises out of it.
	row: { flexDirection: "row", alignItems: "flex-end", gap: 10, zIndex: 1 },
	strip: {
		flex: 1,
		height: 50,
		paddingHorizontal: 18,
		borderRadius: 25,
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		backgroundColor: theme.colors.searchBarColor,
	},
	moving: { width: 24, height: 24 },
	time: {
		fontSize: 15,
		lineHeight: 22,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		fontVariant: ["tabular-nums"],
	},
	slide: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		marginStart: "auto",
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	lock: {
		position: "absolute",
		end: 0,
		bottom: 0,
		width: BUTTON,
		height: 112,
		gap: 8,
		paddingTop: 14,
		borderRadius: BUTTON / 2,
		alignItems: "center",
		backgroundColor: "#E6EEF5",
	},
	button: {
		width: BUTTON,
		height: BUTTON,
		marginBottom: 1,
		borderRadius: BUTTON / 2,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.primary,
	},
});

export default AudioPlayer;
