import type { Socket as Connection } from "socket.io-client";
import { callChat } from "./chat";
import { callEnding } from "./ending";
import { incomingCalls } from "./incoming";
import { outgoingCalls } from "./outgoing";
import { callRoom } from "./room";
import { createCallState } from "./state";

export type { Callee } from "./state";

function createCalls() {
	const state = createCallState();
	const { enter, leave, media } = callRoom(state);
	const ending = callEnding(state, leave);
	const road = { ...ending, enter: () => enter(ending.endCall) };
	const incoming = incomingCalls(state, road);
	const outgoing = outgoingCalls(state, road);
	return Object.assign(
		state,
		media,
		ending,
		incoming,
		outgoing,
		callChat(state),
		{
			/** Handed over at every connection; the same one may come again. */
			videocallEventListner(given: { socket: Connection }) {
				incoming.videocallEventListner(given);
				outgoing.listenForAnswers(given.socket);
			},
		},
	);
}

export const videoConsultation = createCalls();
