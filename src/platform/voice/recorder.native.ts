import {
	AudioModule,
	AudioQuality,
	IOSOutputFormat,
	type RecordingOptions,
	setAudioModeAsync,
} from "expo-audio";
import { Platform } from "react-native";
import type { Recording } from "./recording";

const options = {
	extension: ".m4a",
	sampleRate: 44_100,
	numberOfChannels: Platform.OS === "ios" ? 2 : 1,
	bitRate: 64_000,
	...(Platform.OS === "ios"
		? {
				outputFormat: IOSOutputFormat.MPEG4AAC,
				audioQuality: AudioQuality.HIGH,
			}
		: { outputFormat: "mpeg4", audioEncoder: "aac" }),
} as Partial<RecordingOptions>;

/** As long as something may be recorded, phones play through the earpiece. */
const allow = (allowsRecording: boolean) =>
	setAudioModeAsync({ allowsRecording, playsInSilentMode: true });

/** Phones start a recorder that is paused or only prepared by themselves when the app comes back: each lives no longer than its recording. */
export async function record(): Promise<Recording> {
	await allow(true);
	const recorder = new AudioModule.AudioRecorder(options);
	const close = async () => {
		recorder.release();
		await allow(false).catch(() => undefined);
	};
	try {
		await recorder.prepareToRecordAsync();
		recorder.record();
	} catch (error) {
		await close();
		throw error;
	}
	const began = Date.now();
	return {
		position: () => Date.now() - began,
		async stop() {
			try {
				await recorder.stop();
				return recorder.uri || undefined;
			} finally {
				await close();
			}
		},
	};
}

/** A note is heard in silent mode, too. */
export const openLoudspeaker = () => allow(false);
