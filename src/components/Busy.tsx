import { Loader } from "./Loader";

/** Covers a page while it saves, and takes its touches. */
export const Busy = () => (
	<Loader
		size="large"
		style={{ backgroundColor: "rgba(255, 255, 255, 0.6)" }}
	/>
);
