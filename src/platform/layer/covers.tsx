import { useId, useLayoutEffect, useMemo, useRef } from "react";
import { View, type ViewProps } from "react-native";
import { onBack } from "../back";
import { held } from "../held";
import { type Level, lay } from "./levels";
import { pauseTouch } from "./TouchPause";

/** What lies over the pages now, the lowest first. */
const covers = held<{ id: string; level: Level; turn: number }[]>([]);
let opened = 0;

export const coverCount = () => covers.get().length;

/**
 * For whatever covers the pages while it is open: the back press is its own, and
 * the second tap of the one that opened or closed it falls on nothing. The answer
 * is whether it lies uppermost; screen readers are to pass over all else. One that is
 * away for a while comes back to its place, below what was opened from it.
 */
export function useCover(
	open: boolean,
	level: Level,
	back: () => void = () => undefined,
	away = false,
): boolean {
	const id = useId();
	const latest = useRef(back);
	latest.current = back;
	const turn = useMemo(() => (open ? ++opened : 0), [open]);
	const covering = open && !away;
	useLayoutEffect(() => {
		if (!covering) return;
		covers.set(lay(covers.get(), { id, level, turn }));
		const release = onBack(() => latest.current(), level, turn);
		pauseTouch();
		return () => {
			covers.set(covers.get().filter((other) => other.id !== id));
			release();
			pauseTouch();
		};
	}, [covering, level, id, turn]);
	return covers.useAnswer((all) => all.at(-1)?.id === id);
}

/** The pages, which screen readers leave alone while something covers them. */
export function Pages(props: ViewProps) {
	const covered = covers.useAnswer((all) => all.length > 0);
	return <View {...props} aria-hidden={covered} />;
}
