import type { ReactNode } from "react";
import { Sheet } from "./Sheet";

/** A sheet as tall as its content, open for as long as it is mounted. */
export const ModalView = ({
	closeModal,
	children,
}: {
	closeModal?: () => void;
	isVisible?: boolean;
	children?: ReactNode;
}) => (
	<Sheet visible onClose={closeModal}>
		{children}
	</Sheet>
);
