import { NavigationContext } from "@react-navigation/native";
import { reaction } from "mobx";
import { useContext, useEffect, useRef } from "react";
import { changesOf, type Thing } from "../services/changes";

/**
 * Asks anew once something of this has been changed: at once in front, else on the way
 * `back`, and there once more where `again` has answered with false: nothing came.
 */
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
		async function look(back: boolean) {
			const before = seen;
			const now = count();
			if (before === now || navigation?.isFocused() === false) return;
			seen = now;
			const came = await latest.current.again(back);
			if (came === false && seen === now) seen = before;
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
