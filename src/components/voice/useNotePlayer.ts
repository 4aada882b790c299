import { reaction } from "mobx";
import { useEffect, useState } from "react";
import { useLeaving } from "../../navigation/useLeaving";
import {
	notePlayer,
	openLoudspeaker,
	type PlayerState,
} from "../../platform/voice";
import { onCall } from "../../stores/voiceNote";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";

const idle: PlayerState = { playing: false, position: 0, length: 0 };

/** One note and where it is being played; it falls silent with its component, and when the page around it is left. */
export function useNotePlayer(path: string) {
	const [state, setState] = useState(idle);
	const [player] = useState(() =>
		notePlayer(path, (next) => {
			setState(next);
			if (next.failed)
				TOAST_REF.ShowToastFunction(getString("smethngwrng"), 2000);
		}),
	);
	useEffect(() => () => player.stop(), [player]);
	useLeaving(player.stop);
	// Nothing sounds over a call that comes in; during one it can be played again.
	useEffect(
		() => reaction(onCall, (called) => called && player.pause()),
		[player],
	);
	async function play() {
		// A running call has settled how the phone sounds.
		if (!onCall()) await openLoudspeaker().catch(() => undefined);
		player.play();
	}
	return {
		...state,
		toggle: () => (state.playing ? player.pause() : play()),
		/** One that has been heard to its end starts again from there; a paused one stays paused. */
		seek(milliseconds: number) {
			const rests = !state.playing && !state.position;
			player.seek(milliseconds);
			if (rests) play();
		},
	};
}
