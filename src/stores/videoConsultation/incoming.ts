import type { Socket as Connection } from "socket.io-client";
import { openAbove } from "../../navigation/service";
import { callSound } from "../../platform/callSound";
import { device } from "../../platform/device";
import {
	type CallPayload,
	RespondToVideocall,
} from "../../services/videoCalls";
import { CallStatus } from "../../utility/enums";
import { getToken } from "../../utility/tokenUtil";
import { ignored, sayUnanswered } from "./ending";
import type { CallState } from "./state";

/** How long calls are ignored after one was answered or ended. */
const QUIET = 3000;
/** How long the push message of a call may come behind its answer or its end. */
const LATE = 30_000;
/** How long the calling service may need to tell that the other side has left. */
const LEAVES = 2000;
/** A caller who has gone where the network did not tell it: the phone must not ring for ever. */
const RINGS = 60_000;

interface Answer {
	uid?: string;
	/** The call that was on the screen when the button was pressed; the present one unless given. */
	call?: CallPayload;
}

const same = (one: unknown, other: unknown) =>
	String(one ?? "") === String(other ?? "");

interface Road {
	enter: () => void;
	resetCallState: () => void;
	runDIlerReset: () => void;
}

/** Calls of a provider: they ring here, and are taken or declined. */
export function incomingCalls(state: CallState, road: Road) {
	let quiet: ReturnType<typeof setTimeout> | undefined;
	let ringing: ReturnType<typeof setTimeout> | undefined;
	/** The last call that was answered, or that its caller has given up. */
	let settled: { call: CallPayload; at: number } | undefined;
	/** Who else has called during the present call; each of them gives up some time. */
	const others = {
		during: undefined as CallPayload | undefined,
		rooms: [] as string[],
	};

	function ignore({ roomName }: CallPayload) {
		const { videocallPayload: during } = state;
		if (same(roomName, during?.roomName)) return;
		if (others.during !== during) Object.assign(others, { during, rooms: [] });
		if (roomName && !others.rooms.includes(roomName))
			others.rooms.push(roomName);
	}

	function setBlockBuffer() {
		state.blockBuffer = true;
		clearTimeout(quiet);
		quiet = setTimeout(() => {
			state.blockBuffer = false;
		}, QUIET);
	}

	function limitRinging() {
		clearTimeout(ringing);
		ringing = setTimeout(() => {
			if (state.callStatus === CallStatus.RINGING) road.resetCallState();
		}, RINGS);
	}

	function setVideocallPayload(call: CallPayload) {
		const { callStatus, videocallPayload: present } = state;
		// Whoever rings first is answered first.
		if (callStatus === CallStatus.RINGING) {
			if (same(call.roomName, present?.roomName)) limitRinging();
			else ignore(call);
			return;
		}
		// Two who call each other would both wait for the other to answer.
		if (
			callStatus === CallStatus.USERCALL &&
			!same(call.roomName, present?.roomName)
		)
			return ignore(call);
		// Nobody breaks into a conversation. One whose other side has gone gives way: they may be back.
		if (state.peerIds.length > 0) return ignore(call);
		road.resetCallState();
		state.videocallPayload = call;
		state.callStatus = CallStatus.RINGING;
		state.showModals = false;
		callSound.ring();
		limitRinging();
	}

	function callArrived(call: CallPayload) {
		if (state.blockBuffer) ignore(call);
		else setVideocallPayload(call);
	}
	/** It is not said whose call has ended: that of someone who was ignored ends nothing here. */
	function callEnded() {
		const { videocallPayload: present } = state;
		const goesOn = () =>
			state.callStatus === CallStatus.CONNECTING || state.peerIds.length > 0;
		const another = others.during === present && others.rooms.pop();
		if (!another || !goesOn()) return end();
		setTimeout(() => {
			if (state.videocallPayload === present && !goesOn()) end();
		}, LEAVES);
	}
	function end() {
		const { videocallPayload: call } = state;
		if (call) settled = { call, at: Date.now() };
		if (state.callStatus === CallStatus.USERCALL) sayUnanswered();
		setBlockBuffer();
		road.runDIlerReset();
	}

	/** Whether the press was meant for the call that rings now. */
	const rings = (call?: CallPayload) =>
		state.callStatus === CallStatus.RINGING &&
		(!call || call === state.videocallPayload);

	async function tell(
		socket: Connection,
		event: "ACCEPT_CALL" | "REJECT_CALL",
		{ sid: dsid, roomName }: CallPayload,
	) {
		const [did, headerToken] = await Promise.all([
			device.uniqueId(),
			getToken(),
		]);
		const answer = { did, headerToken, dsid, roomName };
		socket.emit(event, JSON.stringify(answer), ignored);
	}

	return {
		setBlockBuffer,
		setVideocallPayload,

		/** The same call may come as a push message, too, and later than its answer or its end. */
		callPushed(call: CallPayload) {
			const known =
				settled &&
				Date.now() - settled.at < LATE &&
				same(call.roomName, settled.call.roomName) &&
				same(call.token, settled.call.token);
			if (!known) setVideocallPayload(call);
		},

		/** Handed over at every connection; the same one may come again. */
		videocallEventListner({ socket }: { socket: Connection }) {
			state.socket = socket;
			socket.off("VIDEO_CALL", callArrived).on("VIDEO_CALL", callArrived);
			socket.off("CALL_REJECTED", callEnded).on("CALL_REJECTED", callEnded);
		},

		async acceptCall({
			uid,
			call,
			notifyOnAccept = false,
		}: Answer & { notifyOnAccept?: boolean }) {
			if (!rings(call)) return;
			const { socket, videocallPayload: taken = {} } = state;
			settled = { call: taken, at: Date.now() };
			setBlockBuffer();
			callSound.stop();
			state.enableMiniRinger = false;
			state.messageId = taken.roomName ?? "";
			road.enter();
			if (!socket) return;
			if (notifyOnAccept)
				RespondToVideocall({ uid, roomName: taken.sid }).catch(ignored);
			await tell(socket, "ACCEPT_CALL", {
				...taken,
				roomName: taken.roomName ?? "",
			});
		},

		async declineCall({
			uid,
			call,
			notifyOnDecline = false,
		}: Answer & { notifyOnDecline?: boolean }) {
			if (!rings(call)) return;
			const { socket, videocallPayload: declined = {} } = state;
			settled = { call: declined, at: Date.now() };
			setBlockBuffer();
			road.runDIlerReset();
			if (!socket) return;
			await tell(socket, "REJECT_CALL", declined);
			if (notifyOnDecline)
				await RespondToVideocall({
					uid,
					roomName: declined.roomName,
				}).catch(ignored);
		},

		/** The appointment of a call that was missed, unless there is a call now. */
		handleMissedCall({ roomName }: CallPayload) {
			if (state.callInProgress || !roomName) return;
			openAbove("UpcomingScreen", {
				apnt_id: roomName,
				notificationKey: true,
				key: "Upcoming",
			});
		},
	};
}
