import { useEffect, useRef, useState } from "react";
import type { Point } from "../../platform/maps";
import { directions, type Route } from "../../services/directions";

export interface Leg {
	id: string;
	from?: Point;
	to?: Point;
	color: string;
}

/** The roads of the given legs. Each keeps the last one it had until a newer one is there. */
export function useRoutes(
	legs: Leg[],
	provider?: string,
	/** No road was found for the newest ends of a leg. */
	onNone?: (id: string) => void,
): Partial<Record<string, Route>> {
	const [routes, setRoutes] = useState<Partial<Record<string, Route>>>({});
	const asked = useRef<Record<string, { ends: string; turn: number }>>({});
	const none = useRef(onNone);
	none.current = onNone;
	const wanted = JSON.stringify(legs);

	useEffect(() => {
		for (const { id, from, to } of JSON.parse(wanted) as Leg[]) {
			const ends = JSON.stringify([from, to]);
			const before = asked.current[id];
			if (!from || !to || before?.ends === ends) continue;
			const turn = (before?.turn ?? 0) + 1;
			asked.current[id] = { ends, turn };
			directions(from, to, provider).then((route) => {
				// Another road has been asked for since: its answer may be here already.
				if (asked.current[id].turn !== turn) return;
				if (route) setRoutes((known) => ({ ...known, [id]: route }));
				else none.current?.(id);
			});
		}
	}, [wanted, provider]);

	return routes;
}
