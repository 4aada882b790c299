import {
	type AudioPlayer,
	createAudioPlayer,
	setAudioModeAsync,
} from "expo-audio";
import ringtone from "../../assets/sounds/call_ringtone.wav";
import { callService } from "./service";

let player: AudioPlayer | undefined;
let talking = false;

export const callSound = {
	ring() {
		callSound.stop();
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
		player?.pause();
		player?.remove();
		player = undefined;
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
		setAudioModeAsync({
			allowsRecording: false,
			playsInSilentMode: true,
		}).catch(() => undefined);
	},
};
