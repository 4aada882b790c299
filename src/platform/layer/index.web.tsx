import type { ReactNode } from "react";
import { createPortal } from "react-dom";

/** Draws its content above every screen, wherever it stands in the tree. */
export const Layer = ({ children }: { children: ReactNode }) =>
	createPortal(children, document.body);

/** Where the layers are drawn; in a browser the page itself. */
export const LayerHost = () => null;
