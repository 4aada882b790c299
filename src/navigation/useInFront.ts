import { NavigationContext } from "@react-navigation/native";
import { useCallback, useContext, useSyncExternalStore } from "react";

/** Whether the page is the one in front. What belongs to no page always is. */
export function useInFront(): boolean {
	const navigation = useContext(NavigationContext);
	const subscribe = useCallback(
		(listener: () => void) => {
			const ends = [
				navigation?.addListener("focus", listener),
				navigation?.addListener("blur", listener),
			];
			return () => {
				for (const end of ends) end?.();
			};
		},
		[navigation],
	);
	return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
