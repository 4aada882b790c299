import { useEffect } from "react";
import { restart } from "../platform/restart";
import { splash } from "../platform/splash";
import { builtInText } from "../utility/builtInTexts";
import { FailurePage } from "./FailurePage";

/** Takes the place of the whole app after an error while drawing; it must not ask for a store. */
export function ExceptionHandler() {
	// The error may have come before the first page.
	useEffect(splash.hide, []);
	return (
		<FailurePage
			picture="sorryIcon"
			title={builtInText("smethngwrng")}
			onRetry={restart}
		/>
	);
}
