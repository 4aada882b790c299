import type { PlayerState } from "./state";

const STEP = 100;

export function openSound(
	source: string,
	report: (state: PlayerState) => void,
) {
	const media = new Audio(source);
	const tell = () =>
		report({
			playing: !media.paused,
			position: media.currentTime * 1000,
			// What a browser has recorded does not tell its length.
			length: Number.isFinite(media.duration) ? media.duration * 1000 : 0,
			ended: media.ended,
			failed: Boolean(media.error),
		});
	media.onended = tell;
	media.onerror = tell;
	const ticker = setInterval(() => !media.paused && tell(), STEP);
	return {
		playing: () => !media.paused,
		play() {
			media.play()?.catch(() => undefined);
		},
		pause: () => media.pause(),
		seek(milliseconds: number) {
			media.currentTime = milliseconds / 1000;
		},
		close() {
			clearInterval(ticker);
			media.onended = null;
			media.onerror = null;
			media.pause();
		},
	};
}

export type Sound = ReturnType<typeof openSound>;
