import { type Level, lay } from "../layer/levels";

interface Taker {
	handler: () => void;
	level: Level;
	turn?: number;
}

let takers: Taker[] = [];

export function takeBack(
	handler: () => void,
	level: Level = "page",
	turn?: number,
) {
	const taker = { handler, level, turn };
	takers = lay(takers, taker);
	return () => {
		takers = takers.filter((other) => other !== taker);
	};
}

export const pressBack = () => takers.at(-1)?.handler();
