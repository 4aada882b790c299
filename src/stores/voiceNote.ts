import { makeAutoObservable, when } from "mobx";
import { AppState } from "react-native";
import { device } from "../platform/device";
import { permissions } from "../platform/permissions";
import { type Recording, record, silence } from "../platform/voice";
import { UploadImage } from "../services/shared";
import { CallStatus } from "../utility/enums";
import { getString } from "../utility/language";
import { TOAST_REF } from "../utility/toastRef";
import { common, type Note } from "./common";
import { videoConsultation } from "./videoConsultation";

/** Whole seconds that a note may last. */
export const LIMIT = 30;

const say = (text: string) => TOAST_REF.ShowToastFunction(text, 2000);

export const onCall = () =>
	videoConsultation.status !== CallStatus.DISCONNECTED;

let recording: { sound: Recording; note: Note } | undefined;
let end = () => {};
/** A microphone that opens after its press has ended finds that its turn has passed. */
let turn = 0;
/** Which take of a note is being stored; forgetting it meanwhile takes its place. */
const storing = new WeakMap<Note, object>();

async function microphone() {
	const status = await permissions.check("microphone");
	return status === "denied" ? permissions.request("microphone") : status;
}

/** Closes the microphone at once, whatever becomes of the recording. */
function close() {
	turn++;
	end();
	const running = recording;
	recording = undefined;
	return running?.sound.stop().catch(() => undefined);
}

/**
 * The one recorder of the app. What it has kept waits in the Common store until
 * it has been sent: `AudioPath`, and `audioDur`, its length. One who is called or
 * leaves the app while talking keeps what was said until then.
 */
export const voiceNote = makeAutoObservable({
	/** Whole seconds of the running recording. */
	seconds: 0,

	/** Counts them anew: a busy phone lags behind what was said. Of one that is being stored they stay. */
	count(): number {
		if (recording) {
			const spoken = Math.floor(recording.sound.position() / 1000);
			voiceNote.seconds = Math.min(LIMIT, spoken);
		}
		return voiceNote.seconds;
	},

	/** Answers why the microphone may not be used, where it may not. */
	async start(): Promise<"denied" | "blocked" | undefined> {
		if (onCall()) {
			say(getString("no_recording_in_call"));
			return undefined;
		}
		const { noteInFront: note } = common;
		const closed = close();
		const own = turn;
		await closed;
		if (own !== turn) return undefined;
		storing.delete(note);
		voiceNote.seconds = 0;
		silence();
		const status = await microphone();
		if (own !== turn) return undefined;
		if (status === "denied" || status === "blocked") return status;
		const opened = await record().catch(() => undefined);
		// Whoever has left the app meanwhile is not listened to.
		if (own !== turn || AppState.currentState === "background") {
			opened?.stop().catch(() => undefined);
			return undefined;
		}
		if (!opened) {
			say(getString("not_on_this_device"));
			return undefined;
		}
		recording = { sound: opened, note };
		note.isRecorded = false;
		note.isAudioRecording = true;

		const ticker = setInterval(() => {
			voiceNote.count();
			if (opened.position() > LIMIT * 1000) voiceNote.keep();
		}, 200);
		const app = AppState.addEventListener("change", (state) => {
			if (state !== "active") voiceNote.keep();
		});
		const called = when(onCall, () => {
			voiceNote.keep();
		});
		// Another booking has begun, or the session has ended: neither is for the next one's ears.
		const left = when(
			() => common.noteInFront !== note,
			() => {
				voiceNote.keep();
			},
		);
		end = () => {
			left();
			clearInterval(ticker);
			app.remove();
			called();
			end = () => {};
		};
		return undefined;
	},

	/** Ends the recording and keeps it; one without a whole second is none. Without a recording nothing changes. */
	async keep(): Promise<void> {
		if (!recording) return;
		const { note } = recording;
		const seconds = voiceNote.count();
		const take = {};
		storing.set(note, take);
		const path = await close();
		if (storing.get(note) !== take) return;
		if (seconds && path) {
			note.audioDur = seconds;
			note.AudioPath = path;
		} else if (seconds) say(getString("smethngwrng"));
		note.isRecorded = Boolean(note.AudioPath);
		// Until here it counts as running: nobody may book without it.
		note.isAudioRecording = false;
		voiceNote.seconds = 0;
	},

	/** Neither the running recording nor a kept one is left. */
	forget() {
		silence();
		close();
		storing.delete(common.noteInFront);
		common.isAudioRecording = false;
		common.setAudioPath("");
		common.isRecorded = false;
		voiceNote.seconds = 0;
	},

	/** The address of the kept note, for whatever it goes along with. One that cannot be sent stays here. */
	async upload({ AudioPath: uri } = common.noteInFront): Promise<string> {
		if (!uri) return "";
		try {
			const { status, data } = await UploadImage({
				uri,
				type: device.os === "ios" ? "aac" : "audio/aac",
				name: `/audio${Date.now()}${Math.floor(Math.random() * 1e6)}1.aac`,
			});
			const url = data.data?.[0]?.url;
			if (status === 200 && data.status === "success" && url) return url;
		} catch {
			// Said below, as a refusal is.
		}
		say(getString("audio_upload_failed"));
		return "";
	},
});
