import { makeAutoObservable, observableRef } from "mobx";
import type { ChatMessage } from "../../services/chat";

/** What someone has written to a room and the other side does not have yet. */
const createDesk = () =>
	makeAutoObservable(
		{ text: "", waiting: [] as ChatMessage[] },
		{ waiting: observableRef },
	);
export type Desk = ReturnType<typeof createDesk>;

const desks = new Map<string, Desk>();

/** There for as long as the app runs, by person and room: closing a chat loses nothing. */
export function deskOf(uid: string | undefined, room: string): Desk {
	const key = `${uid} ${room}`;
	const desk = desks.get(key) ?? createDesk();
	desks.set(key, desk);
	return desk;
}
