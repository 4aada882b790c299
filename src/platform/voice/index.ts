import { AppState } from "react-native";
import { openSound, type Sound } from "./sound";
import type { PlayerState } from "./state";

export { openLoudspeaker, record } from "./recorder";
export type { Recording } from "./recording";
export type { PlayerState } from "./state";

export interface NotePlayer {
	play(): void;
	pause(): void;
	seek(milliseconds: number): void;
	/** Lets go of the sound; the next start is at the beginning. */
	stop(): void;
}

/** One note is heard at a time. */
let heard: NotePlayer | undefined;
export const silence = () => heard?.pause();

/** Plays a recording of this phone, or the address of one. Nothing is loaded before it is played. */
export function notePlayer(
	source: string,
	report: (state: PlayerState) => void,
): NotePlayer {
	let sound: Sound | undefined;
	let leaving: { remove(): void } | undefined;
	let position = 0;
	let length = 0;

	const tell = (rest: Partial<PlayerState> = {}) =>
		report({ playing: false, position, length, ...rest });

	function release() {
		leaving?.remove();
		sound?.close();
		sound = undefined;
		if (heard === note) heard = undefined;
	}

	function load() {
		const own = openSound(source, (now) => {
			if (own !== sound) return;
			if (now.failed) {
				release();
				return tell({ failed: true });
			}
			// The first report may come before the length is known, which is no end.
			length = now.length || length;
			position = now.position;
			if (!now.ended) return tell({ playing: now.playing });
			release();
			position = 0;
			tell({ ended: true });
		});
		sound = own;
		if (position) own.seek(position);
		// Phones play on by themselves what was playing when the app was left.
		leaving = AppState.addEventListener("change", (state) => {
			if (state === "active") return;
			release();
			tell();
		});
	}

	const note: NotePlayer = {
		play() {
			if (heard !== note) silence();
			heard = note;
			if (!sound) load();
			sound?.play();
			tell({ playing: true });
		},
		pause() {
			sound?.pause();
			tell();
		},
		seek(milliseconds) {
			position = milliseconds;
			sound?.seek(milliseconds);
			tell({ playing: sound?.playing() });
		},
		stop() {
			release();
			position = 0;
			tell();
		},
	};
	return note;
}
