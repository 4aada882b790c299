import { observer } from "mobx-react-lite";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { isRTL } from "../../platform/direction";
import { common } from "../../stores/common";
import { LIMIT, voiceNote } from "../../stores/voiceNote";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TalvoIcon } from "../icons";
import { countdown } from "./countdown";
import { Player } from "./Player";

/** Records on without a finger; stopped, it plays what there is and can begin anew. */
export const LockedRecorder = observer(function LockedRecorder({
	onDelete,
	onPause,
	onRecord,
	onSend,
}: {
	onDelete: () => void;
	onPause: () => void;
	onRecord: () => void;
	onSend: () => void;
}) {
	const running = common.isAudioRecording;
	return (
		<View style={styles.panel}>
			{running || !common.AudioPath ? (
				<View style={styles.progress}>
					<View style={styles.line}>
						<View
							style={[
								styles.spoken,
								{ width: `${(voiceNote.seconds / LIMIT) * 100}%` },
							]}
						/>
					</View>
					<Text allowFontScaling={false} style={styles.time}>
						{countdown(LIMIT - voiceNote.seconds)}
					</Text>
				</View>
			) : (
				<Player
					isNewUi
					path={common.AudioPath}
					durationofAudio={common.audioDur}
				/>
			)}
			<View style={styles.buttons}>
				<Step
					icon="deleteIcon"
					label={getString("delete") || "Delete"}
					onPress={onDelete}
				/>
				{running ? (
					<Step
						icon="redPauseIcon"
						label={getString("pause") || "Pause"}
						onPress={onPause}
					/>
				) : (
					<Step
						icon="micIcon"
						label={getString("record_again")}
						onPress={onRecord}
					/>
				)}
				<Step
					icon="sendIcon"
					label={getString("keep")}
					onPress={onSend}
					turns
				/>
			</View>
		</View>
	);
});

const Step = ({
	icon,
	label,
	turns,
	onPress,
}: {
	icon: string;
	label: string;
	/** It points to where lines end. */
	turns?: boolean;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={label}
		onPress={onPress}
		style={({ pressed }) => [styles.step, pressed && styles.pressed]}
	>
		<TalvoIcon
			name={icon}
			width={20}
			height={20}
			style={turns && isRTL && styles.mirrored}
		/>
	</Pressable>
);

const styles = StyleSheet.create({
	panel: { gap: 12 },
	progress: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		height: 52,
		paddingHorizontal: 18,
		borderRadius: 26,
		backgroundColor: theme.colors.searchBarColor,
	},
	line: {
		flex: 1,
		height: 3,
		borderRadius: 2,
		backgroundColor: "#DCE3EA",
	},
	spoken: {
		height: 3,
		borderRadius: 2,
		backgroundColor: theme.colors.primary,
	},
	time: {
		fontSize: 14,
		lineHeight: 20,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		fontVariant: ["tabular-nums"],
	},
	buttons: { flexDirection: "row", justifyContent: "space-between" },
	step: {
		width: 48,
		height: 48,
		borderRadius: 24,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: "#F0F6FB",
	},
	pressed: { opacity: 0.6 },
	mirrored: { transform: [{ scaleX: -1 }] },
});
