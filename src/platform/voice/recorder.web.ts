import type { Recording } from "./recording";

export async function record(): Promise<Recording> {
	const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
	const recorder = new MediaRecorder(stream);
	const ended = new Promise<Blob>((done) => {
		recorder.ondataavailable = ({ data }) => done(data);
	});
	recorder.start();
	const began = Date.now();
	return {
		position: () => Date.now() - began,
		async stop() {
			recorder.stop();
			for (const track of stream.getTracks()) track.stop();
			return URL.createObjectURL(await ended);
		},
	};
}

export async function openLoudspeaker() {}
