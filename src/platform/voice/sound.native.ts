import { createAudioPlayer } from "expo-audio";
import type { PlayerState } from "./state";

export function openSound(
	source: string,
	report: (state: PlayerState) => void,
) {
	const player = createAudioPlayer(source, {
		updateInterval: 100,
		// One that lets go of the phone's sound as it pauses would take a running call's along.
		keepAudioSessionActive: true,
	});
	/** Pressed; the sound itself may still be on its way. */
	let wanted = false;
	player.addListener("playbackStatusUpdate", (status) =>
		report({
			playing:
				status.playing || (wanted && (!status.isLoaded || status.isBuffering)),
			position: status.currentTime * 1000,
			length: status.duration * 1000,
			ended: status.didJustFinish,
			failed: Boolean(status.error),
		}),
	);
	return {
		playing: () => player.playing,
		play() {
			wanted = true;
			player.play();
		},
		pause() {
			wanted = false;
			player.pause();
		},
		seek(milliseconds: number) {
			player.seekTo(milliseconds / 1000).catch(() => undefined);
		},
		close() {
			player.pause();
			player.remove();
		},
	};
}

export type Sound = ReturnType<typeof openSound>;
