import { callSound } from "../../platform/callSound";
import { storage } from "../../platform/storage";
import { rejectVideoCall } from "../../services/videoCalls";
import { CallStatus, FIRRemoteConfigParameters } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { firebaseStore } from "../firebaseStore";
import { type CallState, noCall } from "./state";

/** Whoever has talked for so long has an opinion. */
const LONG = 300;

export const ignored = () => undefined;

/** The patient's own call was declined, or nobody took it: it must not just vanish. */
export const sayUnanswered = () =>
	TOAST_REF.ShowToastFunction(getString("call_unanswered"), 3000);

export function callEnding(state: CallState, leaveRoom: () => void) {
	/** The next call may ring at once: nothing that needs time comes before this. */
	function resetCallState() {
		leaveRoom();
		callSound.stop();
		callSound.end();
		Object.assign(state, noCall());
	}

	async function askForRating(seconds: number) {
		if (seconds <= LONG || (await storage.get("isRatingPrompted"))) return;
		await firebaseStore
			.getFIRConfigData(FIRRemoteConfigParameters.RATE_US)
			.catch(ignored);
		state.rateUs = true;
	}

	function finish() {
		const { timer } = state;
		resetCallState();
		askForRating(timer).catch(ignored);
	}

	return {
		resetCallState,
		/** However a call ends that was not this side's to tell of. */
		runDIlerReset: finish,
		/** This side hangs up. */
		endCall() {
			const { callStatus, callDuration, socket } = state;
			const running =
				callStatus === CallStatus.CONNECTING ||
				callStatus === CallStatus.CONNECTED;
			if (!running) return;
			const { doc_id, roomName } = state.videocallPayload ?? {};
			finish();
			state.videocallPayload = undefined;
			if (socket)
				rejectVideoCall({
					uid: doc_id,
					duration: callDuration,
					roomName,
				}).catch(ignored);
		},
	};
}
