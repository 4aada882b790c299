import { AppState } from "react-native";
import type { Room } from "./room";

/** Nobody is filmed while they look at another app: the camera rests until they are back. */
export function resting(room: Room): Room {
	let on = false;
	let rests = false;
	const away = AppState.addEventListener("change", (state) => {
		if (state === "background" && on) {
			rests = true;
			room.setCamera(false);
		}
		if (state === "active" && rests) {
			rests = false;
			if (on) room.setCamera(true);
		}
	});
	return {
		...room,
		leave() {
			away.remove();
			room.leave();
		},
		async setCamera(wanted) {
			on = wanted;
			const done = await room.setCamera(wanted);
			if (!done) on = false;
			return done;
		},
	};
}
