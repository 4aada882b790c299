import type { ReactNode } from "react";

/** A phone's toolkit turns the layout by itself. */
export const DirectionRoot = ({
	children,
}: {
	children: ReactNode;
	fill?: boolean;
}) => children;
