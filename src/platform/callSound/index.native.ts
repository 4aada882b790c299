import {
	type AudioPlayer,
	createAudioPlayer,
	setAudioModeAsync,
} from "expo-audio";
import ringtone from "../../assets/sounds/call_ringtone.wav";
import { callService } from "./service";

let player: AudioPlayer | undefined;
/** The ringing that there is now, also while the phone gets ready for it. */
let ringing: object | undefined;
let talking = false;

/** How the phone sounds outside of calls, where notes are heard whatever its switch says. */
const sound = (playsInSilentMode: boolean) =>
	setAudioModeAsync({ allowsRecording: false, playsInSilentMode }).catch(
		() => undefined,
	);

export const callSound = {
	/** A silenced phone stays silent, unless it is the patient who calls. */
	async ring(outgoing = false) {
		callSound.stop();
		const own = {};
		ringing = own;
		await sound(outgoing);
		if (ringing !== own) return;
		try {
			// A player that lets go of the phone's sound as it ends would take the call's along.
			player = createAudioPlayer(ringtone, { keepAudioSessionActive: true });
			player.loop = true;
			player.play();
		} catch {
			// A silent call can be taken all the same.
		}
	},
	stop() {
		if (!ringing) return;
		ringing = undefined;
		player?.pause();
		player?.remove();
		player = undefined;
		sound(true);
	},
	/** From here on the other side hears the patient, also while another app is in front. */
	begin(title: string, text: string) {
		talking = true;
		callService?.start(title, text);
	},
	end() {
		if (!talking) return;
		talking = false;
		callService?.stop();
		// Both services leave the phone as it was in the call: notes would play through the earpiece.
		sound(true);
	},
};
