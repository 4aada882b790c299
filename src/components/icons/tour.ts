import { drawn } from "./draw";
import type { IconTable } from "./entry";

/**
 * The button that leads to the next step of the tour: its ring fills from the top, clockwise where
 * people read from the left, and the other way round for those who read from the right.
 */
const step = (
	width: number,
	height: number,
	x: number,
	y: number,
	degrees: number,
	mirrored = false,
) =>
	drawn(`0 0 ${width} ${height}`, () => {
		const turn = (degrees * Math.PI) / 180;
		const end = `${(23 * Math.sin(turn)).toFixed(2)} ${(-23 * Math.cos(turn)).toFixed(2)}`;
		return `<g transform="${mirrored ? `matrix(-1 0 0 1 ${width - x} ${y})` : `translate(${x} ${y})`}"><defs><linearGradient id="arc" x1="1" y1="1" x2="0" y2="0"><stop stop-color="#4BE172"/><stop offset="1" stop-color="#27AAE1"/></linearGradient><linearGradient id="disc" x1="0" y1="1" x2="1" y2="0"><stop stop-color="#4BE172"/><stop offset="1" stop-color="#27AAE1"/></linearGradient></defs><g fill="none" stroke-width="4"><circle r="23" stroke="#F7F7F8"/><path d="M0-23A23 23 0 ${degrees > 180 ? 1 : 0} 1 ${end}" stroke="url(#arc)" stroke-linecap="round"/></g><path fill="url(#disc)" fill-rule="evenodd" d="M0-9.5a9.5 9.5 0 1 1 0 19 9.5 9.5 0 0 1 0-19zM-.8-4.1l3.5 3.5a.9.9 0 0 1 0 1.2l-3.5 3.5a.9.9 0 0 1-1.3-1.2L.8 0l-2.9-2.9a.9.9 0 0 1 1.3-1.2z"/></g>`;
	});

export const tour: IconTable = {
	order1Icon: step(76, 78, 25, 53, 60),
	order2Icon: step(79, 89, 32, 53, 130),
	order3Icon: step(89, 97, 41, 50, 220),
	order4Icon: step(98, 97, 49, 48.5, 280),
	orderAr1icon: step(76, 78, 25, 53, 60, true),
	orderAr2icon: step(79, 89, 32, 53, 130, true),
	orderAr3icon: step(89, 97, 41, 50, 220, true),
	orderAr4icon: step(98, 97, 49, 48.5, 280, true),
};
