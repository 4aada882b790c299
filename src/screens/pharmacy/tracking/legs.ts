import { useEffect, useRef, useState } from "react";
import type { Point } from "../../../platform/maps";
import { directions, type Route } from "../../../services/directions";

export interface Leg {
	id: string;
	from?: Point;
	to?: Point;
	color: string;
}

const AHEAD = "#1983FA";
const BEHIND = "#A9A9A9";

/** The stretches of road that an order has still to travel, or has behind it. */
export function legsOf({
	pickup,
	pharmacy,
	address,
	driver,
	own,
	directed,
}: {
	pickup: boolean;
	pharmacy?: Point;
	address?: Point;
	driver?: Point;
	/** Where the user is. */
	own?: Point;
	/** The user has asked for the way. */
	directed: boolean;
}): Leg[] {
	const legs: Leg[] = pickup
		? directed
			? [{ id: "pickup", from: own, to: pharmacy, color: AHEAD }]
			: []
		: driver
			? [
					{ id: "behind", from: pharmacy, to: driver, color: BEHIND },
					{ id: "ahead", from: driver, to: address, color: AHEAD },
				]
			: [{ id: "planned", from: pharmacy, to: address, color: AHEAD }];
	return legs.filter(({ from, to }) => from && to);
}

/** The roads of the given legs. Each keeps the last one it had until a newer one is there. */
export function useRoutes(
	legs: Leg[],
	provider?: string,
): Partial<Record<string, Route>> {
	const [routes, setRoutes] = useState<Partial<Record<string, Route>>>({});
	const asked = useRef<Record<string, { ends: string; turn: number }>>({});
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
				if (route && asked.current[id].turn === turn)
					setRoutes((known) => ({ ...known, [id]: route }));
			});
		}
	}, [wanted, provider]);

	return routes;
}
