import { useEffect, useRef, useState } from "react";
import { Animated, Platform } from "react-native";
import { isRTL } from "../../platform/direction";
import { common } from "../../stores/common";
import { voiceNote } from "../../stores/voiceNote";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";

/** How long a finger rests on the button before it records. */
const PRESS = 1000;
/** How long the bin shows what was thrown into it. */
const BINNED = 2000;
/** How far the button follows the finger, and from where on that means something. */
const SIDE = 90;
const CANCELS = 87;
const UP = 45;
const LOCKS = 35;

const useNativeDriver = Platform.OS !== "web";

export const sayHold = () =>
	TOAST_REF.ShowToastFunction(
		getString("Hold_to_Record,_Release_to_Send") ||
			"Hold to Record, Release to Send",
		2000,
	);

/** The button that records while it is held: aside cancels, up goes on without the finger. */
export function useHoldToRecord(begin: () => Promise<void>) {
	const [holding, setHolding] = useState(false);
	/** It records on its own. */
	const [locked, setLocked] = useState(false);
	const [binned, setBinned] = useState(false);
	/** Whether letting go would throw the note away. */
	const [cancelling, setCancelling] = useState(false);
	const at = useRef({
		x: new Animated.Value(0),
		y: new Animated.Value(0),
	}).current;
	const finger = useRef({ down: false, x: 0, y: 0 }).current;
	const waits = useRef<ReturnType<typeof setTimeout>[]>([]).current;

	const stopWaits = () => waits.splice(0).forEach(clearTimeout);
	useEffect(
		() => () => {
			for (const wait of waits) clearTimeout(wait);
		},
		[waits],
	);

	function rest(stays = false) {
		finger.down = false;
		setHolding(false);
		setCancelling(false);
		for (const value of [at.x, at.y])
			if (stays)
				Animated.spring(value, { toValue: 0, useNativeDriver }).start();
			// Without the button its way back would end where it went.
			else value.setValue(0);
	}

	// At the limit, by a call or by leaving the app, the recording ends under the finger.
	const recording = Boolean(common.isAudioRecording);
	const ran = useRef(false);
	useEffect(() => {
		if (ran.current && !recording && finger.down) rest();
		ran.current = recording;
	});

	/** Where nothing can be recorded, holding on changes nothing; why is told already. */
	async function start() {
		await begin();
		if (finger.down && !common.isAudioRecording) rest(true);
	}

	return {
		holding,
		locked,
		binned,
		cancelling,
		at,
		setLocked,
		onBegin() {
			if (finger.down || locked) return;
			stopWaits();
			setBinned(false);
			Object.assign(finger, { down: true, x: 0, y: 0 });
			setHolding(true);
			waits.push(setTimeout(start, PRESS));
		},
		/** Aside is where lines end on; down and the other side are nowhere. */
		onMove(dx: number, dy: number) {
			if (!finger.down) return;
			const aside = Math.abs(dx) > Math.abs(dy);
			const back = isRTL ? dx : -dx;
			finger.x = aside ? Math.min(SIDE, Math.max(0, back)) : 0;
			finger.y = aside ? 0 : Math.max(-UP, Math.min(0, dy));
			at.x.setValue(isRTL ? finger.x : -finger.x);
			at.y.setValue(finger.y);
			setCancelling(finger.x > CANCELS);
		},
		onEnd() {
			if (!finger.down) return;
			stopWaits();
			const { x, y } = finger;
			const running = common.isAudioRecording;
			const locks = running && y < -LOCKS;
			const heard = running && voiceNote.count() > 0;
			rest(x > CANCELS || !(locks || heard));
			if (x > CANCELS) {
				voiceNote.forget();
				setBinned(true);
				waits.push(setTimeout(() => setBinned(false), BINNED));
			} else if (locks) setLocked(true);
			else if (heard) voiceNote.keep();
			else {
				voiceNote.forget();
				sayHold();
			}
		},
	};
}
