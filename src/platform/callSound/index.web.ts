import { Asset } from "expo-asset";
import ringtone from "../../assets/sounds/call_ringtone.wav";

let player: HTMLAudioElement | undefined;

export const callSound = {
	ring(_outgoing = false) {
		callSound.stop();
		player = new Audio(Asset.fromModule(ringtone).uri);
		player.loop = true;
		// A browser stays silent until someone has pressed something.
		player.play()?.catch(() => undefined);
	},
	stop() {
		player?.pause();
		player = undefined;
	},
	/** A browser's page keeps its sound by itself. */
	begin(_title: string, _text: string) {},
	end() {},
};
