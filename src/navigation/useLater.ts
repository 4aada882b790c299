import { useNavigation } from "@react-navigation/native";
import { useEffect, useRef } from "react";

/**
 * Takes a step after a while. If another screen has come to the front by then,
 * the step waits until this one is back; if this one has gone, it is dropped.
 */
export function useLater() {
	const navigation = useNavigation();
	const pending = useRef(new Set<() => void>()).current;
	const gone = useRef(false);
	useEffect(() => {
		gone.current = false;
		return () => {
			gone.current = true;
			for (const cancel of pending) cancel();
		};
	}, [pending]);
	return useRef((delay: number, step: () => void) => {
		// An answer may come when the part of the page that waited for it has ended.
		if (gone.current) return;
		const timer = setTimeout(() => {
			pending.delete(cancelTimer);
			if (navigation.isFocused()) return step();
			const stopWaiting = navigation.addListener("focus", () => {
				pending.delete(stopWaiting);
				stopWaiting();
				step();
			});
			pending.add(stopWaiting);
		}, delay);
		const cancelTimer = () => clearTimeout(timer);
		pending.add(cancelTimer);
	}).current;
}
