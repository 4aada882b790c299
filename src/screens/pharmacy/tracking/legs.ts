import type { Leg } from "../../../components/tracking/useRoutes";
import type { Point } from "../../../platform/maps";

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
