import { makeAutoObservable, observableRef } from "mobx";
import type { ChatAttachment, ChatMessage } from "../../services/chat";

/** What someone has for a room and the other side does not have yet. */
const createDesk = () =>
	makeAutoObservable(
		{
			text: "",
			/** Uploaded, and not sent yet. */
			files: [] as ChatAttachment[],
			waiting: [] as ChatMessage[],
		},
		{ files: observableRef, waiting: observableRef },
	);
export type Desk = ReturnType<typeof createDesk>;

const desks = new Map<string, Desk>();

/**
 * There for as long as the app runs, by person and room: closing a chat loses nothing.
 * What a patient tells a doctor is not written to the phone's own storage.
 */
export function deskOf(uid: string | undefined, room: string): Desk {
	const key = `${uid} ${room}`;
	const desk = desks.get(key) ?? createDesk();
	desks.set(key, desk);
	return desk;
}
