import { NavigationContext } from "@react-navigation/native";
import { reaction } from "mobx";
import { useContext, useEffect, useRef } from "react";
import { changesOf, type Thing } from "../services/changes";

/** Asks anew once something of this has been changed: at once in front, else on the way `back`. */
export function useChanges(
	of: readonly Thing[],
	again: (back: boolean) => unknown,
) {
	const navigation = useContext(NavigationContext);
	const latest = useRef({ of, again });
	latest.current = { of, again };
	useEffect(() => {
		const count = () => changesOf(latest.current.of);
		let seen = count();
		function look(back: boolean) {
			if (seen === count() || navigation?.isFocused() === false) return;
			seen = count();
			latest.current.again(back);
		}
		const ends = [
			reaction(count, () => look(false)),
			navigation?.addListener("focus", () => look(true)),
		];
		return () => {
			for (const end of ends) end?.();
		};
	}, [navigation]);
}
