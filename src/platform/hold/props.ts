import type { ReactNode } from "react";

/** A finger that stays down, wherever it moves meanwhile. */
export interface HoldProps {
	onBegin: () => void;
	/** How far it is from where it began, in points. */
	onMove: (dx: number, dy: number) => void;
	/** It has lifted, or something else has taken it over. */
	onEnd: () => void;
	children: ReactNode;
}
