import { restart } from "../platform/restart";
import { FailurePage } from "./FailurePage";

/** Takes the place of the whole app after an error while drawing; it must not ask for a store. */
export function ExceptionHandler() {
	return (
		<FailurePage
			picture="sorryIcon"
			title="Something went wrong"
			onRetry={restart}
		/>
	);
}
