import { useIsFocused } from "@react-navigation/native";
import { useEffect, useRef } from "react";
import { AppState } from "react-native";
import { useStores } from "../../stores/context";

/**
 * Asks whenever the page comes to the front, and whenever news may have been missed:
 * the app was away, or the live connection was lost. For observers.
 */
export function useFresh(ask: () => void) {
	const { socket } = useStores();
	const focused = useIsFocused();
	const latest = useRef(ask);
	latest.current = ask;

	useEffect(() => {
		if (!focused) return;
		latest.current();
		let away = false;
		const app = AppState.addEventListener("change", (state) => {
			if (state === "active" && away) latest.current();
			away = state !== "active";
		});
		return () => app.remove();
	}, [focused]);

	/** Each connection has an id of its own. */
	const { socketId } = socket;
	const connection = useRef(socketId);
	useEffect(() => {
		const back = connection.current && connection.current !== socketId;
		connection.current = socketId;
		if (back && focused) latest.current();
	}, [socketId, focused]);

	return focused;
}
