import type { Socket as Connection } from "socket.io-client";
import { callSound } from "../../platform/callSound";
import {
	type CallPayload,
	getAccessToken,
	initiateVideoCall,
	type RoomAccess,
	rejectVideoCall,
} from "../../services/videoCalls";
import { CallStatus, CallType } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { authentication } from "../authentication";
import { flowFlags, serverFlow } from "../flow";
import { socket } from "../socket";
import { ignored, sayUnanswered } from "./ending";
import { manners, serviceOf } from "./services";
import type { Callee, CallState } from "./state";

/** It rings again in case the first requests got lost. */
const REPEATS = [9000, 16_000, 23_000];
const GIVES_UP = 25_000;

interface Road {
	enter: () => void;
	resetCallState: () => void;
}

/** Calls that the patient begins: they ring at the provider's side until someone answers. */
export function outgoingCalls(state: CallState, road: Road) {
	let timers: ReturnType<typeof setTimeout>[] = [];
	let asking = false;

	function stopTimers() {
		for (const timer of timers) clearTimeout(timer);
		timers = [];
	}

	/** Nothing comes back when the server refuses or cannot be reached, which the patient hears. */
	async function access(username: string | undefined, roomname: string) {
		const { error, message, response } = await serverFlow<RoomAccess>(
			flowFlags(),
			() => getAccessToken({ username, roomname }),
			{ failure: { message: getString("smethngwrng") } },
		);
		if (!error) return response ?? {};
		TOAST_REF.ShowToastFunction(message || getString("smethngwrng"));
		return undefined;
	}

	const isRingingAt = (callee: Callee) =>
		state.callStatus === CallStatus.USERCALL && state.callee === callee;

	/** The patient hangs up, or nobody has answered. */
	function giveUp() {
		if (state.callStatus !== CallStatus.USERCALL) return;
		const { doc_id, roomName } = state.callee ?? {};
		stopTimers();
		road.resetCallState();
		rejectVideoCall({ uid: doc_id, isMissedCall: true, roomName }).catch(
			ignored,
		);
	}

	function answered() {
		if (state.callStatus !== CallStatus.USERCALL) return;
		stopTimers();
		callSound.stop();
		state.messageId = state.videocallPayload?.roomName ?? "";
		road.enter();
	}

	return {
		giveUp,

		/** Answers with whether it rings. While there is a call, nothing happens. */
		async callProvider(callee: Callee): Promise<boolean> {
			const isFree = () => state.callStatus === CallStatus.DISCONNECTED;
			if (asking || !isFree()) return false;
			asking = true;
			const { uid, fn, ln, img = "" } = authentication.personalData ?? {};
			const { type, roomName, doc_id, name, photo = "" } = callee;
			const own = await access(uid, roomName);
			asking = false;
			// Someone may have called meanwhile, or the patient may have left their account.
			const isSame = authentication.personalData?.uid === uid;
			if (!own || !isFree() || !isSame) return false;

			const voice = type === CallType.AUDIO;
			const { provider = "", providerId = "" } = own;
			const call: CallPayload = {
				type,
				roomName,
				token: own.token,
				docName: name,
				docProfile: voice ? photo : img,
				...(voice && { userImg: img }),
				name: `${fn ?? ""} ${ln ?? ""}`,
				sid: socket.socketId,
				uid,
				provider,
				providerId,
				virtualBGDoc: (!voice && own.virtualBGDoc) || "false",
				virtualBGUsr: (!voice && own.virtualBGUsr) || "false",
				...(!voice && { doc_id }),
			};
			state.videocallPayload = { ...call, doc_id, docProfile: photo };
			state.callee = callee;
			state.callStatus = CallStatus.USERCALL;
			state.showModals = false;
			callSound.ring(true);
			stopTimers();
			timers = [
				setTimeout(() => {
					if (!isRingingAt(callee)) return;
					giveUp();
					sayUnanswered();
				}, GIVES_UP),
			];

			if (manners[serviceOf(provider)].takesTheirName) {
				const theirs = await access(doc_id, roomName);
				if (!isRingingAt(callee)) return false;
				if (!theirs) {
					road.resetCallState();
					return false;
				}
				state.videocallPayload = {
					...state.videocallPayload,
					token: theirs.token,
				};
			}

			const ring = () =>
				initiateVideoCall({ type, uid, doc_id, data: call }).catch(ignored);
			ring();
			timers.push(
				...REPEATS.map((time) =>
					setTimeout(() => isRingingAt(callee) && ring(), time),
				),
			);
			return true;
		},

		/** Handed over at every connection; the same one may come again. */
		listenForAnswers(connection: Connection) {
			connection.off("CALL_ACCEPTED", answered).on("CALL_ACCEPTED", answered);
		},
	};
}
