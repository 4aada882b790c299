import { observer } from "mobx-react-lite";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { IKON, TalvoIcon } from "../icons";
import { countdown } from "./countdown";
import { SeekBar } from "./SeekBar";
import { useNotePlayer } from "./useNotePlayer";

export interface PlayerProps {
	/** A recording of this phone, or the address of one. */
	path: string;
	/** With the time that is left in place of a bar to seek with. */
	isNewUi?: boolean;
	/** Its length in seconds, where it is known; else that of the last one that was recorded. */
	durationofAudio?: number;
	/** Offers to remove the note. */
	removeRecorder?: () => void;
}

/** Plays one voice note. */
export const Player = (props: PlayerProps) => (
	<Note key={props.path} {...props} />
);

const Note = observer(function Note({
	path,
	isNewUi,
	durationofAudio,
	removeRecorder,
}: PlayerProps) {
	const { common } = useStores();
	const { toggle, seek, playing, position, length, ended } =
		useNotePlayer(path);

	if (!isNewUi)
		return (
			<View style={styles.bar}>
				<PlayButton playing={playing} onPress={toggle} />
				<SeekBar
					value={position}
					maximum={length}
					step={1000}
					label={getString("voice_note") || "Voice note"}
					onSeek={seek}
				/>
			</View>
		);

	// Some recordings do not tell their length.
	const whole = length || (durationofAudio || common.audioDur) * 1000;
	const played = ended ? whole : Math.min(position, whole);
	return (
		<View style={styles.note}>
			<PlayButton playing={playing} onPress={toggle} />
			<View style={styles.line}>
				<View
					style={[styles.played, { width: `${(played / whole) * 100}%` }]}
				/>
			</View>
			<Text allowFontScaling={false} style={styles.time}>
				{countdown(Math.floor((whole - played) / 1000))}
			</Text>
			{removeRecorder && (
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("remove") || "Remove"}
					hitSlop={10}
					onPress={removeRecorder}
				>
					<TalvoIcon name="redCrossCircleIcon" width={24} height={24} />
				</Pressable>
			)}
		</View>
	);
});

const PlayButton = ({
	playing,
	onPress,
}: {
	playing: boolean;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={
			playing ? getString("pause") || "Pause" : getString("play") || "Play"
		}
		hitSlop={6}
		onPress={onPress}
		style={({ pressed }) => [styles.button, pressed && styles.pressed]}
	>
		<IKON
			name={playing ? "pauseIcon" : "playIcon"}
			width={12}
			height={12}
			style={!playing && isRTL && styles.mirrored}
		/>
	</Pressable>
);

const styles = StyleSheet.create({
	bar: {
		flexDirection: "row",
		alignItems: "center",
		gap: 14,
		height: 50,
		paddingHorizontal: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.white,
	},
	note: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 52,
		paddingHorizontal: 10,
		borderRadius: 26,
		backgroundColor: theme.colors.searchBarColor,
	},
	button: {
		width: 34,
		height: 34,
		borderRadius: 17,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.primary,
	},
	pressed: { opacity: 0.7 },
	mirrored: { transform: [{ scaleX: -1 }] },
	line: {
		flex: 1,
		height: 3,
		borderRadius: 2,
		backgroundColor: "#DCE3EA",
	},
	played: {
		height: 3,
		borderRadius: 2,
		backgroundColor: theme.colors.primary,
	},
	time: {
		fontSize: 13,
		lineHeight: 20,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		fontVariant: ["tabular-nums"],
	},
});
