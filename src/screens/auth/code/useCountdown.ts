import { useCallback, useEffect, useRef, useState } from "react";
import { AppState } from "react-native";
import { TimeoutFile } from "../../../components/TimeoutFile";
import { twoDigits } from "../../../utility/twoDigits";

const SECONDS = 300;
const clock = new TimeoutFile();

/** How long until another code may be asked for. */
export function useCountdown({
	waits = false,
	countsBackground = false,
}: {
	/** Starts with the first `restart` instead of at once. */
	waits?: boolean;
	/** The time that the app spends in the background counts, too. */
	countsBackground?: boolean;
} = {}) {
	const [seconds, setSeconds] = useState(SECONDS);
	const [round, setRound] = useState(waits ? 0 : 1);
	const hiddenAt = useRef<number>(undefined);

	useEffect(() => {
		if (!round) return;
		const tick = setInterval(
			() =>
				setSeconds((left) => {
					const next = clock.timeInterValValue(true, left);
					return next < 0 ? left : next;
				}),
			1000,
		);
		return () => clearInterval(tick);
	}, [round]);

	useEffect(() => {
		if (!countsBackground) return;
		const state = AppState.addEventListener("change", (next) => {
			if (next === "background") hiddenAt.current = Date.now();
			if (next !== "active" || !hiddenAt.current) return;
			const away = Math.floor((Date.now() - hiddenAt.current) / 1000);
			hiddenAt.current = undefined;
			setSeconds((left) => Math.max(0, left - away));
		});
		return () => state.remove();
	}, [countsBackground]);

	const restart = useCallback(() => {
		setSeconds(SECONDS);
		setRound((last) => last + 1);
	}, []);

	return {
		started: round > 0,
		over: seconds === 0,
		text: `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`,
		restart,
	};
}

export type Countdown = ReturnType<typeof useCountdown>;
