import { useNavigation } from "@react-navigation/native";
import { useEffect, useRef } from "react";

/** Takes a step after a while, if its screen is still the one in front by then. */
export function useLater() {
	const navigation = useNavigation();
	const timers = useRef(new Set<ReturnType<typeof setTimeout>>()).current;
	useEffect(() => () => timers.forEach(clearTimeout), [timers]);
	return useRef((delay: number, step: () => void) => {
		const timer = setTimeout(() => {
			timers.delete(timer);
			if (navigation.isFocused()) step();
		}, delay);
		timers.add(timer);
	}).current;
}
